/*
 * Defines the shapes of logged meals, water, body weight, batch-cooked meals and nutrition
 * settings, and the requests and responses that carry them. The request schemas are mostly cut
 * from the record schemas, leaving out fields such as the user id, so a tighter limit on a record
 * also tightens its requests. Types are inferred from the schemas and cannot drift from them. The
 * one calculation fills in the fat and carbohydrate targets that the settings leave open.
 */
import * as z from 'zod';
import { DayDateSchema, ISODateSchema } from '../date-schemas';
import { changesOf } from '../schemas';

/**
 * Zero is a valid amount; a negative one is refused.
 */
const AmountSchema = z.number().min(0);
/**
 * Spread into both logged and batch-cooked meals, so that the same limits hold for the two.
 */
const MacroSchemas = { kcal: AmountSchema, proteinG: AmountSchema, carbsG: AmountSchema, fatG: AmountSchema };

export const MealLogSchema = z.object({
  id: z.string(),
  userId: z.string(),
  date: DayDateSchema,
  /** The quick-log meal that it came from. */
  presetId: z.string().optional(),
  name: z.string().min(1),
  ...MacroSchemas,
  createdAt: ISODateSchema,
});
export type MealLog = z.infer<typeof MealLogSchema>;

/**
 * Shared by the water log and the settings, so that both start from the same goal.
 */
const DEFAULT_WATER_GOAL_OZ = 192;

export const WaterLogSchema = z.object({
  userId: z.string(),
  date: DayDateSchema,
  ounces: AmountSchema.default(0),
  goalOz: z.number().positive().default(DEFAULT_WATER_GOAL_OZ),
});
export type WaterLog = z.infer<typeof WaterLogSchema>;
export type WaterResponse = { water: WaterLog };

export const BodyweightSchema = z.object({
  userId: z.string(),
  date: DayDateSchema,
  weightLb: z.number().positive(),
});
export type Bodyweight = z.infer<typeof BodyweightSchema>;
export type BodyweightResponse = { weight: Bodyweight };

/** A batch-cooked meal, with the macros of one serving. */
export const MealPrepSchema = z.object({
  id: z.string(),
  userId: z.string(),
  name: z.string().min(1),
  ...MacroSchemas,
  servingsTotal: z.int().positive(),
  servingsLeft: z.int().min(0),
  createdAt: ISODateSchema,
});
export type MealPrep = z.infer<typeof MealPrepSchema>;

/**
 * Parsing just a user id gives complete settings, except that the carbs and fat targets stay
 * absent. That absence carries meaning, so giving them a default here would switch off their
 * derivation.
 */
export const NutritionSettingsSchema = z.object({
  userId: z.string(),
  kcalTarget: z.number().positive().default(2500),
  proteinTargetG: z.number().positive().default(200),
  /** Absent, these two follow from the calories: see `effectiveMacroTargets`. */
  carbsTargetG: z.number().positive().optional(),
  fatTargetG: z.number().positive().optional(),
  waterGoalOz: z.number().positive().default(DEFAULT_WATER_GOAL_OZ),
  bottleOz: z.number().min(8).max(64).default(40),
  /** Planned change of body weight, in pounds a week. */
  goalRateLbPerWk: z.number().default(0.5),
  shareFuelWithFriends: z.boolean().default(true),
  trackingRemindersEnabled: z.boolean().default(true),
});
export type NutritionSettings = z.infer<typeof NutritionSettingsSchema>;

/** The fat and carbohydrate targets that apply: the set ones, else what the calories leave for them. */
export function effectiveMacroTargets(
  settings: Pick<NutritionSettings, 'kcalTarget' | 'proteinTargetG' | 'carbsTargetG' | 'fatTargetG'>,
): { carbsTargetG: number; fatTargetG: number } {
  const { kcalTarget, proteinTargetG } = settings;
  // A quarter of the calories goes to fat, at 9 kcal per gram: 2500 kcal gives 69 g.
  const fatTargetG = settings.fatTargetG ?? Math.round((kcalTarget * 0.25) / 9);
  // Carbs take the rest at 4 kcal per gram, counted from the fat target that applies, set or
  // rounded. With fat set to 50 g, (2500 - 800 - 450) / 4 is 312.5, so 313 g.
  const leftForCarbs = Math.round((kcalTarget - proteinTargetG * 4 - fatTargetG * 9) / 4);
  // Protein and fat can exceed the calories, so the derived carbs stop at 0. A set carbs target is
  // returned as it is, and fat does not shift to make room for it.
  return { carbsTargetG: settings.carbsTargetG ?? Math.max(0, leftForCarbs), fatTargetG };
}

/** A meal of the quick-log presets needs no more than its id. */
export const LogMealRequestSchema = changesOf(
  MealLogSchema.pick({ presetId: true, name: true, kcal: true, proteinG: true, carbsG: true, fatG: true }),
).extend({ date: DayDateSchema });
export type LogMealRequest = z.infer<typeof LogMealRequestSchema>;

/** `addOz` may be negative: it takes a mistaken entry back. */
export const AddWaterRequestSchema = z.object({
  date: DayDateSchema,
  addOz: z.number().min(-1000).max(1000),
});
export type AddWaterRequest = z.infer<typeof AddWaterRequestSchema>;

export const UpsertWeightRequestSchema = BodyweightSchema.omit({ userId: true });
export type UpsertWeightRequest = z.infer<typeof UpsertWeightRequestSchema>;

/** Null clears a target, so that it follows from the calories again. */
export const UpdateNutritionSettingsRequestSchema = changesOf(
  NutritionSettingsSchema.omit({ userId: true }),
).extend({
  carbsTargetG: z.number().positive().nullable().optional(),
  fatTargetG: z.number().positive().nullable().optional(),
});
export type UpdateNutritionSettingsRequest = z.infer<typeof UpdateNutritionSettingsRequestSchema>;

/**
 * The servings left are no part of the request: z.object drops unknown keys, so a count sent along
 * does not get through.
 */
export const CreateMealPrepRequestSchema = MealPrepSchema.omit({
  id: true,
  userId: true,
  servingsLeft: true,
  createdAt: true,
});
export type CreateMealPrepRequest = z.infer<typeof CreateMealPrepRequestSchema>;

/**
 * Unlike creation, an update may set the servings left, from 0 upwards.
 */
export const UpdateMealPrepRequestSchema = changesOf(
  MealPrepSchema.omit({ id: true, userId: true, createdAt: true }),
);
export type UpdateMealPrepRequest = z.infer<typeof UpdateMealPrepRequestSchema>;

/**
 * Only the day is sent; the name and macros are not part of this request.
 */
export const EatMealPrepRequestSchema = z.object({ date: DayDateSchema });
export type EatMealPrepRequest = z.infer<typeof EatMealPrepRequestSchema>;

export const MealPrepListResponseSchema = z.object({ preps: z.array(MealPrepSchema) });
export type MealPrepListResponse = z.infer<typeof MealPrepListResponseSchema>;
export type MealPrepResponse = { prep: MealPrep };
