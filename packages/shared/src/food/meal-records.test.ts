/*
 * Checks the limits of a request to log a meal, whose single required field here is the date.
 */
import { expect, it } from 'vitest';
import { FUEL_PHOTO_MAX_CHARS, FuelLogMealRequestSchema } from './meal-records';

it('takes a meal of any form, but none beyond its bounds', () => {
  const item = { name: 'Egg', kcal: 70, proteinG: 6, carbsG: 0, fatG: 5 };
  const accepts = (rest: object) =>
    FuelLogMealRequestSchema.safeParse({ date: '2026-03-01', ...rest }).success;
  // A food key with its grams is enough, without name or macros.
  expect(accepts({ foodKey: 'usda:1', grams: 50 })).toBe(true);
  expect(accepts({ items: Array(30).fill(item), photo: 'x'.repeat(FUEL_PHOTO_MAX_CHARS) })).toBe(true);
  expect(accepts({ items: Array(31).fill(item) })).toBe(false);
  expect(accepts({ photo: 'x'.repeat(FUEL_PHOTO_MAX_CHARS + 1) })).toBe(false);
  expect(accepts({ name: '' })).toBe(false);
  // Grams must be above zero if given at all.
  expect(accepts({ grams: 0 })).toBe(false);
});
