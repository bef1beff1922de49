/*
 * Runs the whole food table and the drawings through the rules that lookups rely on. The table is
 * parsed once on import, so these tests see the finished foods and the maps built from them.
 */
import { FOOD_KIND_IDS, FuelAisleSchema, FuelFoodSchema } from '@brovik/shared';
import { expect, test } from 'vitest';
import { drawingOfKind } from './drawings';
import { FOODS, foodNamed, foodOfKind } from './foods';

test('every food can be sent, has a kind and an aisle, and energy that fits its macros', () => {
  for (const food of FOODS) {
    expect(FuelFoodSchema.safeParse(food).error, food.name).toBeUndefined();
    expect(FOOD_KIND_IDS).toContain(food.kind);
    expect(FuelAisleSchema.options).toContain(food.aisle);
    const { kcal, proteinG, carbsG, fatG } = food.per100g;
    // Macros are grams in 100 g of food, so 101 leaves one gram for rounding.
    expect(proteinG + carbsG + fatG, food.name).toBeLessThanOrEqual(101);
    // Pure fat has about 900 kcal in 100 g, which no food exceeds.
    expect(kcal, food.name).toBeLessThan(910);
  }
  // Keys flatten punctuation in names, so two different names could still collide.
  expect(new Set(FOODS.map(({ key }) => key)).size).toBe(FOODS.length);
});

test('a kind means its usual food', () => {
  // The first row of a kind in the table wins, so row order matters.
  expect(foodOfKind('rice')?.name).toBe('White rice, cooked');
  expect(foodNamed('white rice, dry')?.per100g.kcal).toBeGreaterThan(300);
  expect(foodOfKind('brick')).toBeUndefined();
});

test('every kind has a picture', async () => {
  for (const kind of FOOD_KIND_IDS) expect(await drawingOfKind(kind), kind).toMatch(/^<svg.*<\/svg>$/s);
  expect(await drawingOfKind('brick')).toBeUndefined();
});

test('seeds are not drawn as nuts, which somebody allergic leaves in the store', async () => {
  expect(await drawingOfKind('sunflower_seeds')).not.toBe(await drawingOfKind('nuts'));
});
