import * as z from 'zod';
import { DayDateSchema } from '../date-schemas';
import type { MealMacros } from '../meal-planning/plan-records';
import { sumOfTenths } from '../numbers';
import { WorkoutSchema } from '../workouts/workout-log';
import { FuelMealLogSchema } from './meal-records';
import { BodyweightSchema, NutritionSettingsSchema, WaterLogSchema } from './nutrition-log';

export const NutritionDayResponseSchema = z.object({
  meals: z.array(FuelMealLogSchema),
  water: WaterLogSchema,
  weight: BodyweightSchema.optional(),
  workout: WorkoutSchema.optional(),
  /** The day's sums. */
  totals: z.object({ kcal: z.number(), proteinG: z.number(), carbsG: z.number(), fatG: z.number() }),
  targets: NutritionSettingsSchema,
});
export type NutritionDay = z.infer<typeof NutritionDayResponseSchema>;

export function totalMacros(meals: readonly MealMacros[]): MealMacros {
  const sum = (name: keyof MealMacros) => sumOfTenths(meals, (meal) => meal[name]);
  return { kcal: sum('kcal'), proteinG: sum('proteinG'), carbsG: sum('carbsG'), fatG: sum('fatG') };
}

/** The days that an average is of. Today is still being eaten: it counts only where it is alone. */
export function daysToAverage<Day>(logged: readonly Day[], isToday: (day: Day) => boolean): readonly Day[] {
  const past = logged.filter((day) => !isToday(day));
  return past.length > 0 ? past : logged;
}

/** The day with these meals in place of its own. */
export const withMeals = (day: NutritionDay, meals: NutritionDay['meals']): NutritionDay => ({
  ...day,
  meals,
  totals: totalMacros(meals),
});

export const NutritionTrendResponseSchema = z.object({
  /** Each day's weight with its average over 7 days. */
  days: z.array(z.object({ date: DayDateSchema, weightLb: z.number(), avg7Lb: z.number() })),
  weekly: z.array(z.object({ weekStart: DayDateSchema, avgLb: z.number(), deltaLb: z.number().optional() })),
  suggestion: z
    .object({ deltaKcal: z.number(), suggestedKcalTarget: z.number(), reason: z.string() })
    .nullable(),
});
export type NutritionTrend = z.infer<typeof NutritionTrendResponseSchema>;
