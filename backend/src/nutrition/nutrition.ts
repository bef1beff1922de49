/*
 * Keeps meals, water, weights and nutrition settings for each account, and puts them together into
 * a day. Meals are stored under ids that begin with their date, water and weights under the date
 * itself, and settings once per account. The day for its owner and the one for friends are both
 * added up from these records when asked for, so no total is stored that could fall behind a
 * changed meal.
 */
import {
  BodyweightSchema,
  type DayDate,
  effectiveMacroTargets,
  type FriendFuelSummary,
  type FuelMealLog,
  FuelMealLogSchema,
  FuelRecipeSchema,
  MEAL_PRESETS,
  type MealMacros,
  type NutritionDay,
  type NutritionSettings,
  NutritionSettingsSchema,
  roundTo,
  totalMacros,
  type WaterLog,
  WaterLogSchema,
} from '@brovik/shared';
import { z } from 'zod';
import { newId } from '../store/ids';
import { kind, type Records } from '../store/records';
import { iso } from '../time';
import { workoutsOf } from '../workouts/workouts';
import { sharesWithFriends } from '../you/settings';

/**
 * The figures that change with the amount eaten, kept apart from the meal's own so that one
 * serving is still known after the portion was changed.
 */
const MealServingSchema = FuelMealLogSchema.pick({
  kcal: true,
  proteinG: true,
  carbsG: true,
  fatG: true,
  items: true,
});
export type MealServing = z.infer<typeof MealServingSchema>;
/** Meals by an id that begins with their day, so that a day's are read together. */
const MEAL = kind(
  'meal',
  FuelMealLogSchema.extend({
    foodKey: z.string().optional(),
    minute: z.int().optional(),
    serving: MealServingSchema.optional(),
  }),
);
/**
 * A logged meal with what a later one asks for: the food that it was, the minute of the eater's own day, and what one
 * serving of it is once the meal was changed.
 */
export type StoredMeal = FuelMealLog & { foodKey?: string; minute?: number; serving?: MealServing };
const WATER = kind('water', WaterLogSchema);
const WEIGHT = kind('weight', BodyweightSchema);
const SETTINGS = kind('nutrition-settings', NutritionSettingsSchema);
export const MEAL_PREP = kind('meal-prep', FuelRecipeSchema);

/** What a meal adds up to; absent figures count as none. */
export const macrosOf = (meal: Partial<MealMacros>): MealMacros => ({
  kcal: meal.kcal ?? 0,
  proteinG: meal.proteinG ?? 0,
  carbsG: meal.carbsG ?? 0,
  fatG: meal.fatG ?? 0,
});

/**
 * An id that matches no preset, or none at all, gives undefined and not an empty meal, so the
 * caller can tell the two apart.
 */
export const presetMeal = (id: string | undefined) => {
  const preset = MEAL_PRESETS.find((each) => each.id === id);
  return preset && { ...macrosOf(preset), name: preset.label };
};

export type Nutrition = ReturnType<typeof createNutrition>;

/** What accounts eat, drink and weigh, day by day. */
export function createNutrition(records: Records, now: () => number) {
  // An account that has saved nothing gets the schema's defaults; they are not stored by reading
  // them.
  const settings = (userId: string): NutritionSettings =>
    records.of(userId).get(SETTINGS) ?? NutritionSettingsSchema.parse({ userId });
  // Ids go on after the date, as in 2026-06-01-x, and so sort after the bare date. The highest
  // code point at the end lets the range take in every id of the last day; without it that day
  // would be missing.
  const meals = (userId: string, from: DayDate, to = from) =>
    records.of(userId).list(MEAL, { from, to: `${to}\u{10ffff}` });

  function water(userId: string, date: DayDate): WaterLog {
    const ounces = records.of(userId).get(WATER, date)?.ounces ?? 0;
    // The goal is the one in the settings now, not the one stored with the day, so a new goal also
    // applies to earlier days.
    return { userId, date, ounces, goalOz: settings(userId).waterGoalOz };
  }

  return {
    settings,
    meals,

    // The changes are laid over the present settings and the whole is parsed before it is written,
    // so a value that the schema refuses leaves the old settings in place.
    changeSettings: (userId: string, changes: object) =>
      records.of(userId).put(SETTINGS, NutritionSettingsSchema.parse({ ...settings(userId), ...changes })),

    day(userId: string, date: DayDate): NutritionDay {
      const eaten = meals(userId, date);
      return {
        meals: eaten,
        water: water(userId, date),
        weight: records.of(userId).get(WEIGHT, date),
        workout: workoutsOf(records, userId).findLast((workout) => workout.date === date),
        totals: totalMacros(eaten),
        targets: settings(userId),
      };
    },

    /** The day as friends see it, when they may. */
    forFriends(userId: string, date: DayDate): FriendFuelSummary | null {
      const targets = settings(userId);
      // Two switches must both be on: the one in these settings and the one for meals in the
      // privacy settings. Either one off gives null.
      if (!targets.shareFuelWithFriends || !sharesWithFriends(records, userId, 'meals')) return null;
      const { ounces, goalOz } = water(userId, date);
      return {
        ...totalMacros(meals(userId, date)),
        ...effectiveMacroTargets(targets),
        kcalTarget: targets.kcalTarget,
        proteinTargetG: targets.proteinTargetG,
        waterOz: ounces,
        waterGoalOz: goalOz,
      };
    },

    logMeal(userId: string, meal: Omit<StoredMeal, 'id' | 'userId' | 'createdAt'>): StoredMeal {
      // The date has to come first, as meals finds a day by the start of the id. A later change
      // keeps the id, so a meal given another date would still be read with its first day.
      const id = `${meal.date}-${newId(now())}`;
      const createdAt = iso(now());
      return records.of(userId).put(MEAL, { ...meal, id, userId, createdAt }, id);
    },
    meal: (userId: string, id: string) => records.of(userId).get(MEAL, id),
    // Writes the whole meal, not just what changed: callers spread the stored one first, or its
    // other fields are lost.
    changeMeal: (meal: StoredMeal) => records.of(meal.userId).put(MEAL, meal, meal.id),
    removeMeal: (userId: string, id: string) => records.of(userId).remove(MEAL, id),

    addWater(userId: string, date: DayDate, addOz: number): WaterLog {
      const before = water(userId, date);
      // Taking away more than was drunk ends at 0: 40 and then -60 gives -20, which is stored as
      // 0.
      const ounces = Math.max(0, roundTo(before.ounces + addOz, 1));
      return records.of(userId).put(WATER, { ...before, ounces }, date);
    },

    setWeight: (userId: string, date: DayDate, weightLb: number) =>
      records.of(userId).put(WEIGHT, { userId, date, weightLb }, date),
    // There is no last day here; a caller that needs one filters the result itself.
    weights: (userId: string, from: DayDate) => records.of(userId).list(WEIGHT, { from }),
  };
}
