import * as z from 'zod';
import { textUpTo } from '../schemas';

const unit = textUpTo(12);

/** How far an amount may be from the planned one. */
export const MAX_AMOUNT_RATIO = 20;
export const MAX_COOK_AMOUNTS = 80;

/** The user's own amount of a food in a dish, for the next time that it is planned. */
export const MealCookAmountSchema = z.object({
  dish: textUpTo(100).min(1),
  food: textUpTo(80).min(1),
  /** The new amount over the planned one. */
  ratio: z.number().positive().max(MAX_AMOUNT_RATIO),
  /** The change in words. */
  said: textUpTo(120),
  at: z.string(),
});
export type MealCookAmount = z.infer<typeof MealCookAmountSchema>;

/** How the user cooks. */
export const MealCookSchema = z.object({
  /** The preferred unit of each food, by food key. */
  units: z.record(textUpTo(60), unit).default({}),
  amounts: z.array(MealCookAmountSchema).max(MAX_COOK_AMOUNTS).default([]),
});
export type MealCook = z.infer<typeof MealCookSchema>;

/** null drops the preference. */
export const MealCookUnitSchema = z.object({
  key: textUpTo(60, z.string().trim().min(1)),
  unit: unit.nullable(),
});
export type MealCookUnit = z.infer<typeof MealCookUnitSchema>;
