/*
 * Lists the meals of a planned week in the shapes the week can take: dinners as cards, every meal
 * by day, or a prep week split into batches and what is cooked fresh. Each list takes its meals
 * from the caller and hands a tapped one back through `onMeal`. They share one way of marking
 * changed meals as new, read from the plan store by week.
 */
import {
  counted,
  type DayDate,
  dotted,
  localDay,
  MEAL_DAY_LABEL,
  type Meal,
  type MealPlan,
  mealWeekday,
  mealWeekOrder,
  sumOf,
} from '@brovik/shared';
import { StyleSheet, View } from 'react-native';

import { BrovikIcon, IconTile, light, T } from '@/ui';

import { MealCard } from '../plan/cards/meal-card';
import { mealMeta } from '../plan/cards/meal-look';
import { MealGroup, MealRow } from '../plan/cards/meal-row';
import {
  aboutLength,
  dayList,
  eatenOn,
  inSlotOrder,
  isBatch,
  mealsOn,
  prepDayOf,
  slotLabel,
} from '../plan/meals';
import { useMealPlan } from '../plan/plan-store';
import { mealDate, monthDay, perPerson, prepDayText } from '../plan/weeks';
import { WeekAction } from './week-action';

/**
 * Shared by the lists that take plain meals. `week` serves both to work out the dates of the days
 * and to look up the week's changes in the store.
 */
interface ListProps {
  week: DayDate;
  meals: readonly Meal[];
  onMeal: (meal: Meal) => void;
}

/** Marks the meals that the last changes brought and that haven't been opened yet. */
function useNews(week: DayDate): (overline: string, meal: Meal) => string {
  const changed = useMealPlan((state) => state.changed[week]);
  // Without a list of changes for the week, or with an id that isn't in it, no 'new' is passed on
  // and the overline stands alone.
  return (overline, { id }) => dotted(overline, changed?.includes(id) && 'new');
}

interface DayHeaderProps {
  week: DayDate;
  day: number;
  /**
   * Shown only when the header's date is today.
   */
  now?: string;
  /**
   * Gets the finished date line. `DinnerList` puts its 'new' here, while the other lists put it
   * over each meal's row.
   */
  withNews?: (date: string) => string;
}

function DayHeader({ week, day, now = 'tonight', withNews = (text) => text }: DayHeaderProps) {
  const date = mealDate(week, day);
  return (
    <View role="heading" aria-level={2} style={styles.dayHeader}>
      <T v="h2">{MEAL_DAY_LABEL[day]}</T>
      <T v="sub" muted>
        {withNews(dotted(monthDay(date), date === localDay() && now))}
      </T>
    </View>
  );
}

/** Of a week with dinners only: each as a card under its day. */
export function DinnerList({ week, meals, onMeal }: ListProps) {
  const withNews = useNews(week);
  // The cards keep the order of `meals`, and each brings its own day header, so two meals on one
  // day would show that day twice.
  return meals.map((meal) => (
    <View key={meal.id} style={styles.day}>
      <DayHeader week={week} day={meal.day} withNews={(date) => withNews(date, meal)} />
      <MealCard meal={meal} onPress={() => onMeal(meal)} />
    </View>
  ));
}

/** Every meal, day by day. */
export function DayMealList({ week, meals, onMeal }: ListProps) {
  const withNews = useNews(week);
  // The order of days follows from the weekday of `week`, not from a fixed first day. Days without
  // a meal are left out, header included.
  return mealWeekOrder(mealWeekday(week))
    .filter((day) => mealsOn(meals, day).length > 0)
    .map((day) => (
      <View key={day} style={styles.day}>
        <DayHeader week={week} day={day} now="today" />
        <MealGroup>
          {mealsOn(meals, day).map((meal, index) => (
            <MealRow
              key={meal.id}
              meal={meal}
              divider={index > 0}
              overline={withNews(slotLabel(meal), meal)}
              sub={mealMeta(meal)}
              trailText={perPerson(meal)}
              trail={
                <T v="sub" num style={styles.price}>
                  {perPerson(meal)}
                </T>
              }
              onPress={() => onMeal(meal)}
            />
          ))}
        </MealGroup>
      </View>
    ));
}

interface PrepBatchesProps {
  plan: MealPlan;
  onMeal: (meal: Meal) => void;
  onSteps: () => void;
}

/** What is cooked on the prep day. */
export function PrepBatches({ plan, onMeal, onSteps }: PrepBatchesProps) {
  const { weekStart, prep } = plan;
  const withNews = useNews(weekStart);
  // Only batches, in the order of their slots. `CookedThatDay` takes exactly the meals left out
  // here, so none stands in both lists.
  const batches = inSlotOrder(plan.meals.filter(isBatch));
  // One container for each serving: batches that serve 4 and 6 make 10 containers.
  const containers = sumOf(batches, ({ serves }) => serves);
  // A plan without `prep` has no length to tell, so the line then starts with the number of
  // batches.
  const sub = dotted(
    prep && aboutLength(prep.minutes),
    batches.length === 1 ? '1 batch' : `${batches.length} batches`,
    counted(containers, 'container'),
  );
  // Every row has a divider, the first too, because the head stands above it in the same group.
  // The button for the steps needs a `prep` with at least one step, or it would lead to an empty
  // list.
  return (
    <MealGroup>
      <GroupHead icon="chef" title={`Prep day · ${prepDayText(weekStart, prepDayOf(plan))}`} sub={sub} />
      {batches.map((meal) => (
        <MealRow
          key={meal.id}
          divider
          meal={meal}
          overline={withNews(slotLabel(meal), meal)}
          sub={dayList(eatenOn(meal), false, mealWeekday(weekStart))}
          trailText={`× ${meal.serves}`}
          trail={
            <T v="h3" num accent>
              {`× ${meal.serves}`}
            </T>
          }
          onPress={() => onMeal(meal)}
        />
      ))}
      {prep && prep.steps.length > 0 && (
        <View style={styles.steps}>
          <WeekAction tinted icon="list" height={44} label="Prep steps, in order" onPress={onSteps} />
        </View>
      )}
    </MealGroup>
  );
}

/**
 * The head of a group of rows, with a heading role so that screen readers can jump to it. Without
 * `sub` the second line is left out.
 */
export const GroupHead = ({
  icon,
  title,
  sub,
}: {
  icon: 'chef' | 'droplet';
  title: string;
  sub?: string;
}) => (
  <View style={styles.groupHead}>
    <IconTile name={icon} size={36} />
    <View style={styles.texts}>
      <T v="h3" role="heading" aria-level={2}>
        {title}
      </T>
      {sub && (
        <T v="cap" muted>
          {sub}
        </T>
      )}
    </View>
  </View>
);

/** Of a prep week: what is cooked fresh. */
export function CookedThatDay({ week, meals, onMeal }: ListProps) {
  const withNews = useNews(week);
  // Goes through the days in the week's order and sorts by slot within each, so a Tuesday lunch
  // comes before a Tuesday dinner, whatever the order in `meals`.
  const fresh = mealWeekOrder(mealWeekday(week)).flatMap((day) =>
    inSlotOrder(meals.filter((meal) => !isBatch(meal) && meal.day === day)),
  );
  // When every meal is a batch, the caption would stand over an empty group.
  if (fresh.length === 0) return null;
  return (
    <View style={styles.day}>
      <T v="cap" muted role="heading" aria-level={2} style={styles.caption}>
        Cooked that day
      </T>
      <MealGroup>
        {fresh.map((meal, index) => (
          <MealRow
            key={meal.id}
            meal={meal}
            divider={index > 0}
            overline={withNews(`${MEAL_DAY_LABEL[meal.day]} ${slotLabel(meal).toLowerCase()}`, meal)}
            sub={mealMeta(meal)}
            trail={<BrovikIcon name="chev" size={16} color={light.text3} />}
            onPress={() => onMeal(meal)}
          />
        ))}
      </MealGroup>
    </View>
  );
}

const styles = StyleSheet.create({
  day: { gap: 8 },
  dayHeader: { flexDirection: 'row', alignItems: 'baseline', gap: 8, paddingHorizontal: 4 },
  price: { fontWeight: '700' },
  groupHead: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 14 },
  texts: { flex: 1, minWidth: 0 },
  steps: { flexDirection: 'row', padding: 12, paddingTop: 4 },
  caption: { marginLeft: 16, fontWeight: '600' },
});
