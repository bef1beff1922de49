import * as z from 'zod';
import { FuelMicrosSchema, scaleMicros } from '../meal-planning/micros';
import { roundTo } from '../numbers';

const amount = z.number().min(0);

/** Kilocalories and grams, with the micronutrients that are known. */
export const FuelMacrosSchema = FuelMicrosSchema.extend({
  kcal: amount,
  proteinG: amount,
  carbsG: amount,
  fatG: amount,
});
export type FuelMacros = z.infer<typeof FuelMacrosSchema>;

export const FuelFoodSourceSchema = z.enum(['usda', 'off', 'custom', 'restaurant']);
export type FuelFoodSource = z.infer<typeof FuelFoodSourceSchema>;
export const FUEL_SOURCE_LABEL: Record<FuelFoodSource, string> = {
  usda: 'USDA',
  off: 'Open Food Facts',
  custom: 'My foods',
  restaurant: 'Restaurant',
};

export const FuelFoodSchema = z.object({
  /** The same in every answer that has this food. */
  key: z.string(),
  source: FuelFoodSourceSchema,
  name: z.string(),
  brand: z.string().optional(),
  per100g: FuelMacrosSchema,
  /** Lists show the first one. */
  servings: z.array(z.object({ label: z.string(), grams: z.number().positive() })).min(1),
  imageUrl: z.url().optional(),
});
export type FuelFood = z.infer<typeof FuelFoodSchema>;

export const FuelSearchResponseSchema = z.object({
  foods: z.array(FuelFoodSchema),
  cached: z.boolean().optional(),
  pending: z.boolean().optional(),
  /** The restaurant chain that the query names: its menu is worth a search of its own. */
  chain: z.string().optional(),
});
export type FuelSearchResponse = z.infer<typeof FuelSearchResponseSchema>;

/** null: no product has the code. */
export const FuelBarcodeResponseSchema = z.object({ food: FuelFoodSchema.nullable() });
export type FuelBarcodeResponse = z.infer<typeof FuelBarcodeResponseSchema>;

/** What so many grams of a food hold. */
export function macrosFor({ per100g }: Pick<FuelFood, 'per100g'>, grams: number): FuelMacros {
  const factor = grams / 100;
  return {
    kcal: Math.round(per100g.kcal * factor),
    proteinG: roundTo(per100g.proteinG * factor, 1),
    carbsG: roundTo(per100g.carbsG * factor, 1),
    fatG: roundTo(per100g.fatG * factor, 1),
    ...scaleMicros(per100g, factor),
  };
}
