/*
 * Shows the meals of one day, or of one slot of it, under a ring of the whole day, and lets them
 * be opened, added to and removed. The route's `date` and `slot` choose what is shown; `useDay`
 * supplies the record, from the store for today and from a read of its own for another day. A tap
 * hands the meal to the food screen or opens the editor in place of the list. Removal goes from a
 * row through a confirmation back to `useDay`, which hides the meal before the backend has
 * answered.
 */
import {
  counted,
  type DayDate,
  DayDateSchema,
  effectiveMacroTargets,
  FUEL_SLOT_LABEL,
  FUEL_SLOTS,
  type FuelMealLog,
  type FuelSlot,
  fmt,
  isMacroSaid,
  kcalTargetWithBurned,
  localDay,
  mealSlot,
  type NutritionDay,
  shortDate,
  sumOfTenths,
  withMeals,
} from '@brovik/shared';
import { router, useFocusEffect, useLocalSearchParams } from 'expo-router';
import { usePreventRemove } from 'expo-router/react-navigation';
import { useCallback, useRef, useState } from 'react';

import { api } from '@/api/account';
import { useStore } from '@/store';
import { useFresh } from '@/store/use-fresh';
import {
  Btn,
  Card,
  Empty,
  Group,
  haptic,
  IconBtn,
  LoadError,
  Page,
  Row,
  Skeleton,
  showConfirm,
  showFailure,
  useToday,
} from '@/ui';

import { DayRing } from '../fuel/day-ring';
import { dateParam, dayTitle } from '../fuel/days';
import { forgetLostMeals } from '../fuel/fuel-api';
import { useFuel } from '../fuel/fuel-store';
import { type FoodToMeasure, openFood } from '../fuel/hand-over';
import { SLOT_ICON } from '../fuel/icons';
import { isToCome } from '../fuel/underway';
import { useWeightUnit, type WeightUnit, weightText } from '../fuel/weight-unit';
import { keepTogether, SEPARATOR } from '../log/item-amounts';
import { placeQuery } from '../log/slot-and-date';
import { useBurnedDay } from './burned';
import { type EditedMeal, EditMeal } from './edit-meal';
import { mealAsFood } from './meal-as-food';
import { readToday, useThisDay } from './use-day-read';

/** What was logged on a day, or in one slot of it. */
export function MealsScreen() {
  const { date: given, slot: named } = useLocalSearchParams<{ date?: string; slot?: string }>();
  // An unknown or absent name gives undefined, and the screen then shows every slot.
  const slot = FUEL_SLOTS.find((each) => each === named);
  const today = useToday();
  // A missing or malformed date falls back to today. Dates are ISO days, so the footer's `date <=
  // today` compares them as text, and a day to come gets no add button.
  const date = DayDateSchema.safeParse(given).data ?? today;
  const { day, failed, refresh, remove } = useDay(date);
  const [edited, setEdited] = useState<EditedMeal>();
  // The editor stands in the list's place: going back leads to the list.
  usePreventRemove(edited !== undefined, () => setEdited(undefined));

  if (edited) {
    return <EditMeal {...edited} onDone={() => setEdited(undefined)} />;
  }
  const open = (meal: FuelMealLog) => {
    const handed = mealAsFood(meal);
    // A meal that can't be handed over as a food goes straight to the editor, without an amount or
    // slot chosen beforehand.
    if (!handed) return setEdited({ meal });
    // Called from the food screen with what was chosen there. This screen is still mounted beneath
    // it, so going back and setting `edited` brings up the editor with that amount and slot.
    const details: FoodToMeasure['details'] = (amount, slot) => {
      router.back();
      setEdited({ meal, amount, slot });
    };
    const { food, slot, ...options } = handed;
    // `details` goes along only for a weightless food; the spread of a falsy value adds nothing.
    openFood(food, slot, { ...options, ...(options.weightless && { details }) });
    router.push('/fuel/food');
  };
  // Empty when the day needs no naming: the button then says "today", unless a slot gives it its
  // name, and the log screen gets no date.
  const other = dateParam(date);
  const target = slot ? FUEL_SLOT_LABEL[slot] : other ? shortDate(other) : 'today';
  return (
    <Page
      title={slot ? FUEL_SLOT_LABEL[slot] : dayTitle(date)}
      footer={
        date <= today && (
          <Btn
            icon="plus"
            label={`Add to ${target}`}
            onPress={() => router.push(`/fuel/log?${placeQuery({ slot, date: other })}`)}
          />
        )
      }
    >
      {day ? (
        <Meals date={date} day={day} slot={slot} onOpen={open} onRemove={remove} />
      ) : failed ? (
        <LoadError what="this day" onRetry={refresh} />
      ) : (
        <Skeleton height={200} />
      )}
    </Page>
  );
}

/** The record of a day. Today's is the store's; another one is read for this screen. */
function useDay(date: DayDate) {
  const isToday = date === localDay();
  const today = useThisDay();
  const hasFailed = useStore((state) => state.nutritionError);
  // Kept with its date, so that after a change of `date` the old record isn't taken for the new
  // day. An entry without `day` stands for a read that failed.
  const [other, setOther] = useState<{ date: DayDate; day?: NutritionDay }>();
  /** Off the day at once, whatever a read that is under way still holds. */
  const [removed, setRemoved] = useState<readonly string[]>([]);
  // Numbers the reads, so that a slow answer can't overwrite a newer one: if read 1 arrives after
  // read 2 was started, 1 is no longer current and its result is dropped.
  const reads = useRef(0);
  const refresh = useCallback(() => {
    if (isToday) return void readToday();
    const read = ++reads.current;
    // A failure doesn't take away a day that is already shown: the error entry is set only when
    // nothing is held for this date.
    api.getNutritionDay(date).then(
      (day) => {
        // Stands before the check on purpose of order: it runs for an outdated answer too, while
        // the record below is taken from the latest read alone.
        forgetLostMeals();
        if (read === reads.current) setOther({ date, day });
      },
      () => read === reads.current && setOther((known) => (known?.date === date ? known : { date })),
    );
  }, [date, isToday]);
  useFresh(refresh);
  useFocusEffect(
    useCallback(() => {
      // Such as a log that is undone from its toast. Of today the store itself reads it.
      return isToday
        ? undefined
        : useFuel.subscribe((now, before) => {
            // The store also tells of changes that don't touch what was logged; reading again on
            // those would be wasted. The subscription lasts while the screen is in focus, and ends
            // when it loses it.
            if (now.changes !== before.changes) refresh();
          });
    }, [isToday, refresh]),
  );

  // Hides the meal first, then asks the backend. On success the id stays in `removed`, so a read
  // begun earlier can't bring the meal back; on failure it is taken out again and the row returns.
  const remove = async (meal: FuelMealLog) => {
    setRemoved((ids) => [...ids, meal.id]);
    try {
      await useFuel.getState().remove(meal);
      haptic.success();
    } catch (error) {
      setRemoved((ids) => ids.filter((id) => id !== meal.id));
      haptic.warning();
      showFailure("Couldn't remove it", error);
    }
  };
  // Three cases for another day: read gives the record, failed gives true, and no entry for this
  // date leaves both undefined, which the screen shows as a skeleton.
  const [known, failed] = isToday ? [today, hasFailed] : other?.date === date ? [other.day, !other.day] : [];
  const left = known?.meals.filter(({ id }) => !removed.includes(id));
  return { day: known && left && withMeals(known, left), failed, refresh, remove };
}

type MealsProps = {
  date: DayDate;
  day: NutritionDay;
  slot?: FuelSlot;
  onOpen: (meal: FuelMealLog) => void;
  onRemove: (meal: FuelMealLog) => void;
};

function Meals({ date, day, slot, onOpen, onRemove }: MealsProps) {
  const unit = useWeightUnit();
  // Narrows the rows and the caption to the slot. `day` itself goes on to the ring unfiltered.
  const meals = day.meals.filter((meal) => !slot || mealSlot(meal) === slot);
  if (meals.length === 0) return <Empty icon={slot ? SLOT_ICON[slot] : 'utensils'} title="Nothing logged" />;

  // Nothing is removed until the confirmation's button is pressed.
  const askToRemove = (meal: FuelMealLog) => {
    const { name, kcal } = meal;
    const day = date === localDay() ? 'today' : dayTitle(date);
    showConfirm(`Remove ${name}?`, `${fmt(kcal)} kcal comes off ${day}.`, {
      text: 'Remove',
      style: 'destructive',
      onPress: () => onRemove(meal),
    });
  };
  return (
    <>
      <Ring date={date} day={day} meals={meals} slot={slot} />
      {FUEL_SLOTS.map((each) => {
        // Groups follow the order of `FUEL_SLOTS`, not the order of logging, and a slot without
        // meals gets no group.
        const ofSlot = meals.filter((meal) => mealSlot(meal) === each);
        if (ofSlot.length === 0) return null;
        return (
          <Group key={each} header={slot ? undefined : FUEL_SLOT_LABEL[each]}>
            {ofSlot.map((meal) => (
              <Row
                key={meal.id}
                icon={SLOT_ICON[each]}
                label={meal.name}
                sub={mealSub(meal, unit)}
                value={fmt(meal.kcal)}
                chevron={false}
                {...(!isToCome(meal) && {
                  // A meal still on its way gets neither a tap nor a remove button, as there is
                  // nothing yet to edit or delete.
                  onPress: () => onOpen(meal),
                  button: (
                    <IconBtn icon="x" label={`Remove ${meal.name}`} onPress={() => askToRemove(meal)} />
                  ),
                })}
              />
            ))}
          </Group>
        );
      })}
    </>
  );
}

function mealSub({ proteinG, items = [] }: FuelMealLog, unit: WeightUnit): string | undefined {
  if (!isMacroSaid(proteinG, items)) return undefined;
  const grams = items[0]?.grams;
  // Several items give their count, a single one its weight if known: 23.6 g of protein in three
  // items reads "24 g protein · 3 items".
  const more = items.length > 1 ? ` · ${items.length} items` : grams ? ` · ${weightText(grams, unit)}` : '';
  return `${Math.round(proteinG)} g protein${more}`;
}

type RingProps = Pick<MealsProps, 'date' | 'day' | 'slot'> & { meals: readonly FuelMealLog[] };

/** The whole day against its targets; the caption sums up the meals below. */
function Ring({ date, day: { totals, targets }, meals, slot }: RingProps) {
  const burned = useBurnedDay(date);
  const { carbsTargetG, fatTargetG } = effectiveMacroTargets(targets);
  // Adds up the meals that are listed, whereas the ring takes the day's totals. With a slot chosen
  // the two differ: the caption may say 390 kcal while the ring stands at the whole day's figure.
  const sum = (number: 'kcal' | 'proteinG') => sumOfTenths(meals, (meal) => meal[number]);
  return (
    <Card level={2}>
      <DayRing
        compact
        isPast={date !== localDay()}
        eaten={totals.kcal}
        target={kcalTargetWithBurned(targets.kcalTarget, burned.kcal, burned.counts)}
        protein={{ value: totals.proteinG, target: targets.proteinTargetG }}
        carbs={{ value: totals.carbsG, target: carbsTargetG }}
        fat={{ value: totals.fatG, target: fatTargetG }}
        caption={[
          `${slot ? `${FUEL_SLOT_LABEL[slot]}: ` : ''}${fmt(sum('kcal'))} kcal`,
          `${Math.round(sum('proteinG'))} g protein`,
          // All that stands in one slot is one meal.
          ...(slot ? [] : [counted(meals.length, 'meal')]),
        ]
          .map(keepTogether)
          .join(SEPARATOR)}
      />
    </Card>
  );
}
