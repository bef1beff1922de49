/*
 * Checks the scaling of a food per 100 g to a portion, and that a food needs a serving.
 */
import { expect, it } from 'vitest';
import { type FuelFood, FuelFoodSchema, macrosFor } from './food-records';

const apple: FuelFood = {
  key: 'usda:1',
  source: 'usda',
  name: 'Apple',
  per100g: { kcal: 52, proteinG: 0.26, carbsG: 13.81, fatG: 0.17, sodiumMg: 1 },
  servings: [{ label: 'medium', grams: 182 }],
};

it('scales a food to its grams, and leaves out what is not known', () => {
  // The factor is 1.5: 0.26 g of protein gives 0.39, rounded to 0.4, and 52 kcal gives 78.
  expect(macrosFor(apple, 150)).toEqual({ kcal: 78, proteinG: 0.4, carbsG: 20.7, fatG: 0.3, sodiumMg: 1.5 });
});

it('refuses a food without a serving', () => {
  expect(FuelFoodSchema.safeParse(apple).success).toBe(true);
  expect(FuelFoodSchema.safeParse({ ...apple, servings: [] }).success).toBe(false);
});
