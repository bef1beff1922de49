import * as z from 'zod';
import { DayDateSchema, MinuteOfDaySchema } from '../date-schemas';
import { FuelSlotSchema } from '../meal-planning/food-tables';
import { FuelMicrosSchema } from '../meal-planning/micros';
import { changesOf } from '../schemas';
import { FuelMacrosSchema } from './food-records';
import { MealLogSchema } from './nutrition-log';

/** Where a logged meal came from. */
export const FuelMealSourceSchema = z.enum([
  'usda',
  'off',
  'custom',
  'prep',
  'preset',
  'recent',
  'photo',
  'plan',
  'restaurant',
]);
export type FuelMealSource = z.infer<typeof FuelMealSourceSchema>;

/** One food of a logged meal. */
export const FuelMealItemSchema = FuelMacrosSchema.extend({
  name: z.string(),
  grams: z.number().min(0).optional(),
  foodKey: z.string().optional(),
  imageUrl: z.url().optional(),
});
export type FuelMealItem = z.infer<typeof FuelMealItemSchema>;

export const MAX_MEAL_ITEMS = 30;

const origin = {
  slot: FuelSlotSchema.optional(),
  source: FuelMealSourceSchema.optional(),
  /** The own recipe that a portion was taken from. */
  prepId: z.string().optional(),
};

export const FuelMealLogSchema = MealLogSchema.extend({
  ...origin,
  items: z.array(FuelMealItemSchema).optional(),
  /** The squad post of the meal. */
  postId: z.string().optional(),
});
export type FuelMealLog = z.infer<typeof FuelMealLogSchema>;
export type FuelMealResponse = { meal: FuelMealLog };

/** Of any photo that is sent as text. */
export const FUEL_PHOTO_MAX_CHARS = 2_000_000;

export const FuelLogMealRequestSchema = changesOf(
  MealLogSchema.pick({ name: true, kcal: true, proteinG: true, carbsG: true, fatG: true }),
).extend({
  date: DayDateSchema,
  ...origin,
  items: z.array(FuelMealItemSchema).max(MAX_MEAL_ITEMS).optional(),
  /** Of a single food. */
  foodKey: z.string().optional(),
  grams: z.number().positive().optional(),
  photo: z.string().max(FUEL_PHOTO_MAX_CHARS).optional(),
  /** Post the meal to the user's feed, too. */
  share: z.boolean().optional(),
});
export type FuelLogMealRequest = z.infer<typeof FuelLogMealRequestSchema>;

const macros = { kcal: z.number(), proteinG: z.number(), carbsG: z.number(), fatG: z.number() };

/** Something logged before, ready to be logged again. */
export const FuelRecentSchema = FuelMicrosSchema.extend({
  key: z.string(),
  name: z.string(),
  /** The second line. */
  sub: z.string().optional(),
  ...macros,
  grams: z.number().optional(),
  source: FuelMealSourceSchema.optional(),
  prepId: z.string().optional(),
  usedAt: z.string(),
  /** How often it was used. */
  count: z.int().default(1),
});
export type FuelRecent = z.infer<typeof FuelRecentSchema>;
export type FuelRecentsResponse = { recents: FuelRecent[] };

/** What the user tends to eat at this time of the day. */
export const FuelUsualMealSchema = z.object({
  key: z.string(),
  kind: z.enum(['repeat', 'yesterday']),
  name: z.string(),
  ...macros,
  items: z.array(FuelMealItemSchema).optional(),
  prepId: z.string().optional(),
  timesLogged: z.int(),
  lastLogged: DayDateSchema,
  usualHour: z.int().min(0).max(23),
  usualMinute: MinuteOfDaySchema,
  yesterday: z.boolean().optional(),
});
export type FuelUsualMeal = z.infer<typeof FuelUsualMealSchema>;

export const FuelUsualResponseSchema = z.object({ meals: z.array(FuelUsualMealSchema) });
export type FuelUsualResponse = z.infer<typeof FuelUsualResponseSchema>;

/** The most meals that one answer looks back on. */
export const FUEL_PAST_MAX = 100;
export const FuelPastResponseSchema = z.object({ meals: z.array(FuelMealLogSchema) });
export type FuelPastResponse = z.infer<typeof FuelPastResponseSchema>;

export const FuelDiaryDaySchema = z.object({
  date: DayDateSchema,
  kcal: z.number(),
  proteinG: z.number(),
  /** How many were logged, and how many of those were portions of own recipes. */
  meals: z.int(),
  fromPrep: z.int(),
  weightLb: z.number().optional(),
});
export type FuelDiaryDay = z.infer<typeof FuelDiaryDaySchema>;

export const FuelDiaryResponseSchema = z.object({ month: z.string(), days: z.array(FuelDiaryDaySchema) });
export type FuelDiaryResponse = z.infer<typeof FuelDiaryResponseSchema>;
