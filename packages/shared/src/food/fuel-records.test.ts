/*
 * Exercises the food and meal modules together through their pure functions and schemas: portion
 * scaling, meal slots, calorie targets, request limits and the reading of meal posts. The tests
 * share only the constant apple and can run in any order.
 */
import { expect, it } from 'vitest';
import { type FuelFood, FuelFoodSchema, macrosFor } from './food-records';
import { kcalTargetWithBurned, mealSlot, slotForHour } from './meal-day';
import { fuelPostItems } from './meal-posts';
import { FUEL_PHOTO_MAX_CHARS, FuelLogMealRequestSchema } from './meal-records';
import { FuelPhotoReadRequestSchema } from './photo-reading';

const apple: FuelFood = {
  key: 'usda:1',
  source: 'usda',
  name: 'Apple',
  per100g: { kcal: 52, proteinG: 0.26, carbsG: 13.81, fatG: 0.17, sodiumMg: 1 },
  servings: [{ label: 'medium', grams: 182 }],
};

it('scales a food to its grams, and leaves out what is not known', () => {
  // Calories round to whole numbers and macros to one decimal: 13.81 g of carbs times 1.5 is
  // 20.715, so 20.7.
  expect(macrosFor(apple, 150)).toEqual({ kcal: 78, proteinG: 0.4, carbsG: 20.7, fatG: 0.3, sodiumMg: 1.5 });
});

it('refuses a food without a serving', () => {
  expect(FuelFoodSchema.safeParse(apple).success).toBe(true);
  expect(FuelFoodSchema.safeParse({ ...apple, servings: [] }).success).toBe(false);
});

it('gives each hour its meal', () => {
  const hours = [3, 4, 10, 11, 15, 16, 21, 22];
  // The hours sit on both sides of each boundary, at 4, 11, 16 and 22.
  expect(hours.map(slotForHour)).toEqual([
    'snack',
    'breakfast',
    'breakfast',
    'lunch',
    'lunch',
    'dinner',
    'dinner',
    'snack',
  ]);
});

it.each([
  { createdAt: '2026-03-01T07:30:00', slot: 'dinner', expected: 'dinner' },
  { createdAt: '2026-03-01T07:30:00', slot: 'brunch', expected: 'breakfast' },
  { createdAt: '2026-03-01T07:30:00', expected: 'breakfast' },
  { createdAt: 'some day', expected: 'lunch' },
])('puts a meal of $createdAt and slot $slot under $expected', ({ expected, ...meal }) => {
  // A known slot wins over the time. "brunch" is no slot, so hour 7 decides; an unreadable date
  // counts as noon, hence lunch.
  expect(mealSlot(meal)).toBe(expected);
});

it.each([
  [2500, 312.6, true, 2813],
  [2500, 312.6, false, 2500],
  [2500.4, 0, true, 2500.4],
  [2500, undefined, true, 2500],
])('makes of %d kcal and %d burned (counted: %s) %d', (target, burned, counts, expected) => {
  // Only a sum is rounded: 2812.6 becomes 2813, but with nothing burned 2500.4 comes back
  // untouched.
  expect(kcalTargetWithBurned(target, burned, counts)).toBe(expected);
});

it('takes a meal of any form, but none beyond its bounds', () => {
  const item = { name: 'Egg', kcal: 70, proteinG: 6, carbsG: 0, fatG: 5 };
  const accepts = (rest: object) =>
    FuelLogMealRequestSchema.safeParse({ date: '2026-03-01', ...rest }).success;
  expect(accepts({ foodKey: 'usda:1', grams: 50 })).toBe(true);
  // Both limits are inclusive, so 30 items and a photo of exactly the maximum length pass.
  expect(accepts({ items: Array(30).fill(item), photo: 'x'.repeat(FUEL_PHOTO_MAX_CHARS) })).toBe(true);
  expect(accepts({ items: Array(31).fill(item) })).toBe(false);
  expect(accepts({ photo: 'x'.repeat(FUEL_PHOTO_MAX_CHARS + 1) })).toBe(false);
  expect(accepts({ name: '' })).toBe(false);
  expect(accepts({ grams: 0 })).toBe(false);
});

it('trims what the user says about a photo, and refuses a blank note', () => {
  const image = 'x'.repeat(100);
  expect(FuelPhotoReadRequestSchema.parse({ image, hint: ' half eaten ' }).hint).toBe('half eaten');
  // Trimming comes before the length check, or two spaces would count as a note.
  expect(FuelPhotoReadRequestSchema.safeParse({ image, note: '  ' }).success).toBe(false);
});

it('reads the foods of a meal post and drops what is none', () => {
  const eggs = { name: 'Eggs', kcal: 140 };
  const read = (items: unknown) => fuelPostItems({ items: JSON.stringify(items) });
  expect(read([eggs, { name: 'Toast' }, 7, null])).toEqual([eggs]);
  // A bad optional field costs only that field, not the food, and grams is not carried over.
  expect(read([{ ...eggs, imageUrl: 5, kind: null, grams: 100 }])).toEqual([eggs]);
  expect(read([{ ...eggs, imageUrl: 'https://a.b/c.jpg', kind: 'eggs' }])).toEqual([
    { ...eggs, imageUrl: 'https://a.b/c.jpg', kind: 'eggs' },
  ]);
  expect(read({ 0: eggs })).toEqual([]);
  // Broken JSON and a value that is not text both give an empty list instead of throwing.
  for (const items of ['[{', 3]) expect(fuelPostItems({ items })).toEqual([]);
  expect(fuelPostItems({})).toEqual([]);
});
