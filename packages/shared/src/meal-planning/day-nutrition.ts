import { roundTo, sumOf } from '../numbers';
import { MEAL_SLOT_IDS } from './choices';
import { type FuelMicros, MICROS, type Micro, type MicroKey, sumMicros } from './micros';
import type { Meal, MealMacros, MealPlan, MealSlot, MealSlotDays } from './plan-records';

/** The part of a day's nutrition that each slot carries when all four are planned. */
export const MEAL_SLOT_SHARE: Record<MealSlot, number> = {
  breakfast: 0.25,
  lunch: 0.3,
  dinner: 0.35,
  snack: 0.1,
};

export const MEAL_MICRO_TARGETS = MICROS.filter(
  (micro): micro is Micro & { dv: number } => micro.dv !== undefined,
);

/** Each slot's part of the day. Without a snack the other meals carry its part too. */
export function mealSlotShares(slots: readonly MealSlot[] | MealSlotDays): Record<MealSlot, number> {
  const isPlanned = (slot: MealSlot) => ('dinner' in slots ? slots[slot].length > 0 : slots.includes(slot));
  const stretch = isPlanned('snack') ? 1 : 1 / (1 - MEAL_SLOT_SHARE.snack);
  const share = (slot: MealSlot) => (isPlanned(slot) ? MEAL_SLOT_SHARE[slot] * stretch : 0);
  return {
    breakfast: share('breakfast'),
    lunch: share('lunch'),
    dinner: share('dinner'),
    snack: share('snack'),
  };
}

/** A micronutrient as a fraction of its daily value. */
export function microOfDv(micros: FuelMicros | undefined, key: MicroKey): number | undefined {
  const dv = MEAL_MICRO_TARGETS.find((micro) => micro.key === key)?.dv;
  const value = micros?.[key];
  return dv === undefined || value === undefined ? undefined : value / dv;
}

/** The days on which a meal is eaten. */
export const mealDays = (meal: Pick<Meal, 'day' | 'days'>): readonly number[] =>
  meal.days?.length ? meal.days : [meal.day];

export interface DayNutrition {
  macros: MealMacros;
  micros: FuelMicros;
  /** The part of the day's targets that these meals are meant to cover. */
  share: number;
  meals: number;
}

/** What one serving of each of a day's planned meals adds up to. */
export function mealDayNutrition(plan: Pick<MealPlan, 'meals'>, weekday: number): DayNutrition {
  const shares = mealSlotShares(
    MEAL_SLOT_IDS.filter((slot) => plan.meals.some((meal) => meal.slot === slot)),
  );
  const meals = plan.meals.filter((meal) => mealDays(meal).includes(weekday));
  const sum = (partOf: (meal: Meal) => number) => sumOf(meals, partOf);
  const macro = (key: keyof MealMacros) =>
    roundTo(
      sum((meal) => meal.perServing[key]),
      1,
    );
  return {
    macros: {
      kcal: Math.round(macro('kcal')),
      proteinG: macro('proteinG'),
      carbsG: macro('carbsG'),
      fatG: macro('fatG'),
    },
    micros: sumMicros(meals.map((meal) => meal.micros ?? {})),
    share: roundTo(
      sum((meal) => shares[meal.slot]),
      3,
    ),
    meals: meals.length,
  };
}
