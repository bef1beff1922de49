/*
 * Guides the cooking of a week: the steps of the prep day to tick off or edit, the portions of
 * each batch, and the meals cooked on their own day. PrepDayScreen mounts PrepDay only for a plan
 * that has prep steps. PrepDay owns the ticks and the draft; while there is a draft, the editor
 * stands in for the checklist. Two sets of ticks run side by side: prep steps go by their place
 * alone, steps of other meals by meal id and place.
 */
import {
  cookFoods,
  counted,
  type DayDate,
  dotted,
  MEAL_DAY_LABEL,
  type Meal,
  type MealPlan,
  mealFreezerPlan,
  mealWeekday,
  mealWeekOrder,
  SUNDAY,
  sumOf,
} from '@brovik/shared';
import { router } from 'expo-router';
import { type ReactNode, useMemo } from 'react';
import { StyleSheet } from 'react-native';

import { Card, Empty, haptic, LoadError, Page, ProgressBar, Skeleton, T } from '@/ui';

import { mealHref } from '../plan/hrefs';
import { aboutLength, cookedIn, inSlotOrder, isBatch, slotLabel } from '../plan/meals';
import { useAskedPlan } from '../plan/use-asked-plan';
import { ofPlan, prepDayText } from '../plan/weeks';
import { PortionBatches } from './portion-batches';
import { usePrepTicks } from './prep-ticks';
import { StepChecklist } from './step-checklist';
import { StepsHint } from './step-text';
import { StepsEditor } from './steps-editor';
import { useStepsEdit } from './use-steps-edit';

/**
 * Passed to the editor as the most steps a prep day may have.
 */
const MAX_STEPS = 40;

/** The cooking of a week, to be ticked off. */
export function PrepDayScreen() {
  const { week, plan, failed, retry } = useAskedPlan();
  // An empty list of steps counts as no prep at all, which also keeps Progress from dividing by
  // zero. When the value of cookedIn changes, the key remounts PrepDay with fresh local state.
  if (plan?.prep?.steps.length) {
    return <PrepDay key={cookedIn(plan)} week={week} plan={plan} prep={plan.prep} />;
  }
  const other = (children: ReactNode) => <Page title="Prep steps">{children}</Page>;
  // Reached with a plan that has no prep steps, and before failed is looked at, so a plan that is
  // there is not hidden by an error.
  if (plan !== undefined) {
    return other(
      <Empty
        icon="list"
        title="No prep steps this week"
        sub="A week built as Prep for the week lists every batch's steps here, in order."
      />,
    );
  }
  if (failed) return other(<LoadError what="the prep steps" onRetry={retry} />);
  return other(
    <>
      <Skeleton height={110} />
      <Skeleton height={300} />
    </>,
  );
}

interface PrepDayProps {
  week: DayDate;
  plan: MealPlan;
  prep: NonNullable<MealPlan['prep']>;
}

function PrepDay({ week, plan, prep }: PrepDayProps) {
  const { steps } = prep;
  const { done, toggle, isFreshDone, toggleFresh } = usePrepTicks(plan);
  // The draft doubles as the mode of the screen: it decides between Edit and Done in the corner
  // and between checklist and editor below.
  const { draft, setDraft, isSaving, begin, save } = useStepsEdit(plan, steps);
  const batches = useMemo(() => plan.meals.filter(isBatch), [plan]);
  // Steps of the prep day can belong to any batch, so their amounts are matched against the foods
  // of all batches together.
  const foods = useMemo(() => cookFoods(batches), [batches]);
  const tick = (place: number) => {
    // Worked out before the toggle, while done is still the old list. With 4 of 5 steps ticked,
    // pressing the open one gives the success haptic; taking a tick away never does.
    const isLast = !done.includes(place) && done.length + 1 === steps.length;
    haptic[isLast ? 'success' : 'tick']();
    toggle(place);
  };
  return (
    <Page
      title="Prep steps"
      gap={12}
      right={
        draft
          ? { label: 'Done', bold: true, busy: isSaving, onPress: () => void save() }
          : { label: 'Edit', onPress: begin }
      }
    >
      <Progress week={week} plan={plan} prep={prep} batches={batches.length} done={done.length} />
      {draft ? (
        <>
          <StepsEditor draft={draft} onChange={setDraft} max={MAX_STEPS} />
          <T v="cap" muted center>
            {ofPlan("Edits are saved to this week's prep day.", week)}
          </T>
        </>
      ) : (
        <>
          <StepChecklist
            steps={steps}
            foods={foods}
            week={week}
            isOn={(place) => done.includes(place)}
            onToggle={tick}
          />
          <StepsHint />
        </>
      )}
      <PortionBatches meals={batches} onOpen={({ id }) => router.push(mealHref(week, id))} />
      <CookedThatDay week={week} plan={plan} isOn={isFreshDone} onToggle={toggleFresh} />
    </Page>
  );
}

interface ProgressProps extends PrepDayProps {
  batches: number;
  /**
   * How many steps are ticked, not their places.
   */
  done: number;
}

function Progress({ week, plan, prep, batches, done }: ProgressProps) {
  const { day = SUNDAY, minutes, steps } = prep;
  // Minutes that are missing or 0 give way to the sum of the steps, where a step without a time
  // counts as 0: 10, none and 25 make 35.
  const length = minutes || sumOf(steps, (step) => step.minutes ?? 0);
  const isAll = done === steps.length;
  // Names the freezer only if the plan puts something in it.
  const places = mealFreezerPlan(plan).freezer.length > 0 ? 'fridge and freezer' : 'fridge';
  // A length of 0 or no batches hands over false in place of a text.
  const facts = dotted(
    length > 0 && aboutLength(length),
    counted(steps.length, 'step'),
    batches > 0 && (batches === 1 ? '1 batch' : `${batches} batches`),
  );
  return (
    <Card level={2} style={styles.progress}>
      <T v="h2" role="heading" aria-level={2}>{`Prep day · ${prepDayText(week, day)}`}</T>
      <T v="sub" muted>
        {facts}
      </T>
      <ProgressBar wide value={done / steps.length} label="Steps done" />
      <T v="sub" muted={!isAll} accent={isAll} aria-live="polite" style={isAll && styles.strong}>
        {isAll ? `All done. Into the ${places} it goes.` : `${done} of ${steps.length} done`}
      </T>
    </Card>
  );
}

interface CookedThatDayProps {
  week: DayDate;
  plan: MealPlan;
  isOn: (mealId: string, place: number) => boolean;
  onToggle: (mealId: string, place: number) => void;
}

/** The meals of the week that are cooked when they are eaten. */
function CookedThatDay({ week, plan, isOn, onToggle }: CookedThatDayProps) {
  // Filtering by day keeps the order it is given, so sorting by slot first and then walking the
  // days yields day by day, and by slot within each. The days start from the weekday of this
  // week's date. Each meal gets its own foods, so an amount in its steps can't be matched to
  // another dish.
  const meals = useMemo(() => {
    const cooked = inSlotOrder(plan.meals.filter((meal) => !isBatch(meal) && meal.steps.length > 0));
    return mealWeekOrder(mealWeekday(week))
      .flatMap((day) => cooked.filter((meal) => meal.day === day))
      .map((meal) => ({ meal, foods: cookFoods([meal]) }));
  }, [plan, week]);
  if (meals.length === 0) return null;
  const tick = ({ id, steps }: Meal, place: number) => {
    // The pressed step is taken as done, since its toggle comes afterwards. With steps 0 and 2 of
    // three ticked, pressing 1 is the last one.
    const isLast = !isOn(id, place) && steps.every((_, other) => other === place || isOn(id, other));
    haptic[isLast ? 'success' : 'tick']();
    onToggle(id, place);
  };
  return (
    <>
      <T v="cap" muted role="heading" aria-level={2} style={styles.caption}>
        Cooked that day
      </T>
      {meals.map(({ meal, foods }) => (
        <StepChecklist
          key={meal.id}
          title={`${MEAL_DAY_LABEL[meal.day]} ${slotLabel(meal).toLowerCase()}`}
          name={meal.name}
          steps={meal.steps}
          foods={foods}
          week={week}
          isOn={(place) => isOn(meal.id, place)}
          onToggle={(place) => tick(meal, place)}
        />
      ))}
    </>
  );
}

const styles = StyleSheet.create({
  progress: { gap: 8 },
  strong: { fontWeight: '600' },
  caption: { marginHorizontal: 16, marginTop: 6 },
});
