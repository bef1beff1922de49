/*
 * Turns a plan and its edits into short texts and into settings. Days are handled as one list per
 * meal slot: planSlots reads them from a plan, sameSlots tells whether an edit changed them, and
 * prefsForLater carries them into the saved settings. The rest is wording: wishes to tap, a meal's
 * days, and the toast after a change.
 */
import {
  counted,
  MEAL_DAY_LABEL,
  MEAL_SLOT_IDS,
  type Meal,
  type MealPlan,
  type MealPrefs,
  type MealSlot,
  type MealSlotDays,
  mealPrefsWith,
  mealSlots,
  mealWeekday,
  sortedDays,
} from '@brovik/shared';

import { dayList, eatenOn, isBatch, prepDayOf, renamedMeals, slotLabel, slotOf } from '../plan/meals';
import { EVERY_DAY } from './meals-grid';

/**
 * The first of these that is planned is offered: with lunch and dinner planned it is dinner.
 * Without meals it is dinner too.
 */
const OTHER_FIRST: readonly MealSlot[] = ['breakfast', 'dinner', 'lunch', 'snack'];

/** Ready-made wishes, by the plan's own kind and meals. */
export function readyWishes(isPrepped: boolean, meals: readonly Pick<Meal, 'slot'>[] = []) {
  const planned = meals.map(slotOf);
  const slot = OTHER_FIRST.find((each) => planned.includes(each)) ?? 'dinner';
  return [
    { label: 'Cheaper', text: 'Make it cheaper' },
    isPrepped
      ? { label: 'Less prep time', text: 'Less prep time' }
      : { label: 'Quicker meals', text: 'Quicker meals' },
    { label: 'More variety', text: 'More variety across the week' },
    { label: `Different ${slot}`, text: `A different ${slot}` },
  ];
}

/** On which days the plan has which meals. */
export function planSlots(plan: Pick<MealPlan, 'slots' | 'meals'>): MealSlotDays {
  // Slots that the plan carries are taken as they are; otherwise they are gathered meal by meal.
  if (plan.slots) return plan.slots;
  const slots: MealSlotDays = { breakfast: [], lunch: [], dinner: [], snack: [] };
  for (const meal of plan.meals) slots[slotOf(meal)] = sortedDays([...slots[slotOf(meal)], ...eatenOn(meal)]);
  return slots;
}

/**
 * The order counts, so both sides have to be sorted alike: 1,3 and 3,1 are different.
 */
export const sameSlots = (one: MealSlotDays, other: MealSlotDays): boolean =>
  MEAL_SLOT_IDS.every((slot) => one[slot].join() === other[slot].join());

/** The settings that plan later weeks as this one; days that it wasn't built for stay as they are. */
export function prefsForLater(
  prefs: MealPrefs,
  plan: Pick<MealPlan, 'days'>,
  edited: MealSlotDays,
): MealPrefs {
  const saved = mealSlots(prefs);
  // A plan without days counts as built for the whole week, so nothing saved is kept beside the
  // edit.
  const built = plan.days ?? EVERY_DAY;
  const merged = (slot: keyof MealSlotDays) =>
    sortedDays([...saved[slot].filter((day) => !built.includes(day)), ...edited[slot]]);
  return mealPrefsWith(prefs, {
    breakfast: merged('breakfast'),
    lunch: merged('lunch'),
    dinner: merged('dinner'),
    snack: merged('snack'),
  });
}

/** "Dinner · Mon to Wed" */
export function mealWhen(meal: Meal, week: string): string {
  // For a batch, three days are named, five become "5 days" and seven "every day".
  const days = eatenOn(meal);
  const when = !isBatch(meal)
    ? MEAL_DAY_LABEL[meal.day]
    : days.length >= 7
      ? 'every day'
      : days.length <= 3
        ? dayList(days, false, mealWeekday(week))
        : `${days.length} days`;
  return `${slotLabel(meal)} · ${when}`;
}

const TOAST_LENGTH = 84;

/** What a toast says of a changed week. */
export function changedText(before: readonly Meal[], after: MealPlan, summary: string): string {
  const changed = renamedMeals(before, after.meals);
  if (changed.length === 0 && summary) return summary;
  const head = `Updated. ${summary || 'Your week is changed.'}`;
  const prepDay = MEAL_DAY_LABEL[prepDayOf(after)];
  const tail = changed.some(isBatch)
    ? `The grocery list and ${prepDay}'s prep steps changed with it.`
    : 'The grocery list changed with it.';
  // Takes the fullest text within 84 characters: with the tail, without it, or else just a count
  // of the changed meals.
  const fitting = [`${head} ${tail}`, head].find((text) => text.length <= TOAST_LENGTH);
  return fitting ?? `Updated. ${counted(changed.length, 'meal')} changed, marked new below.`;
}
