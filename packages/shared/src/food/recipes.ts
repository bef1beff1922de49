import * as z from 'zod';
import { FuelAisleSchema } from '../meal-planning/food-tables';
import { changesOf } from '../schemas';
import { MealPrepSchema } from './nutrition-log';
import { FuelRecipeStepSchema } from './recipe-steps';

export const FuelIngredientSchema = z.object({
  name: z.string().min(1),
  amount: z.number().positive().optional(),
  /** "g", "can", "head" …; without one the amount counts pieces. */
  unit: z.string().optional(),
  aisle: FuelAisleSchema.default('other'),
  /** The food that it was picked from. */
  foodKey: z.string().optional(),
});
export type FuelIngredient = z.infer<typeof FuelIngredientSchema>;

/** A recipe of the user's own: cooked ahead, eaten over several meals. */
export const FuelRecipeSchema = MealPrepSchema.extend({
  ingredients: z.array(FuelIngredientSchema).optional(),
  steps: z.array(FuelRecipeStepSchema).optional(),
  /** What one batch makes. */
  servings: z.int().positive().optional(),
  /** The starter recipe that it was made from. */
  starterId: z.string().optional(),
});
export type FuelRecipe = z.infer<typeof FuelRecipeSchema>;

export type FuelRecipesResponse = { preps: FuelRecipe[] };
export type FuelRecipeResponse = { prep: FuelRecipe };

export const FuelCreateRecipeRequestSchema = MealPrepSchema.pick({
  name: true,
  kcal: true,
  proteinG: true,
  carbsG: true,
  fatG: true,
}).extend({
  servings: z.int().min(1).max(30),
  ingredients: z.array(FuelIngredientSchema).max(60).default([]),
  steps: z.array(FuelRecipeStepSchema).max(40).default([]),
  starterId: z.string().optional(),
});
export type FuelCreateRecipeRequest = z.infer<typeof FuelCreateRecipeRequestSchema>;

export const FuelUpdateRecipeRequestSchema = changesOf(FuelCreateRecipeRequestSchema);
export type FuelUpdateRecipeRequest = z.infer<typeof FuelUpdateRecipeRequestSchema>;

export const FuelCookedRequestSchema = z.object({ servings: z.int().min(1).max(60) });
export type FuelCookedRequest = z.infer<typeof FuelCookedRequestSchema>;
