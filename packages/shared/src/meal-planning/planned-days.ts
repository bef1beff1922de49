import { clamp, sumOf } from '../numbers';
import { MEAL_BUDGET_MAX_USD, MEAL_SLOT_IDS, MEAL_SLOT_WEIGHT } from './choices';
import type { MealPrefs, MealSlot, MealSlotDays } from './plan-records';
import { MONDAY, SUNDAY, sortedDays } from './weekdays';

/** The weekday on which a plan's week opens: the prep day, or Monday when nothing is cooked ahead. */
export const mealWeekOpens = (prefs?: Pick<MealPrefs, 'style' | 'prepDay'> | null): number =>
  prefs?.style === 'prep' ? (prefs.prepDay ?? SUNDAY) : MONDAY;

export const mealSlots = (prefs: Pick<MealPrefs, 'meals' | 'days'>): MealSlotDays =>
  prefs.meals ?? { breakfast: [], lunch: [], dinner: prefs.days, snack: [] };

export const mealCount = (slots: MealSlotDays): number => sumOf(MEAL_SLOT_IDS, (slot) => slots[slot].length);

const daysOf = (slots: MealSlotDays) => sortedDays(MEAL_SLOT_IDS.flatMap((slot) => slots[slot]));

export const mealPlannedDays = (prefs: Pick<MealPrefs, 'meals' | 'days'>): number[] =>
  daysOf(mealSlots(prefs));

/** What the planned meals cost, in dinners. */
export const mealLoad = (slots: MealSlotDays): number =>
  sumOf(MEAL_SLOT_IDS, (slot) => slots[slot].length * MEAL_SLOT_WEIGHT[slot]);

/** The settings with other meals: the budget grows and shrinks with what they cost. */
export function mealPrefsWith(prefs: MealPrefs, meals: MealSlotDays): MealPrefs {
  const growth = mealLoad(meals) / (mealLoad(mealSlots(prefs)) || 1e-9);
  const budgetUsd = clamp(Math.round(prefs.budgetUsd * growth), 1, MEAL_BUDGET_MAX_USD);
  return { ...prefs, meals, days: daysOf(meals), budgetUsd };
}

/** The settings moved to other days: a day that had no meal takes every slot that is in use. */
export function mealPrefsOn(prefs: MealPrefs, days: readonly number[]): MealPrefs {
  const slots = mealSlots(prefs);
  const planned = daysOf(slots);
  const wanted = sortedDays(days).filter((day) => day >= MONDAY && day <= SUNDAY);
  const moved = (slot: MealSlot) =>
    slots[slot].length === 0
      ? []
      : wanted.filter((day) => slots[slot].includes(day) || !planned.includes(day));
  return mealPrefsWith(prefs, {
    breakfast: moved('breakfast'),
    lunch: moved('lunch'),
    dinner: moved('dinner'),
    snack: moved('snack'),
  });
}
