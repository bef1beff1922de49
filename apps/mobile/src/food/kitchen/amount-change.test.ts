/*
 * Checks that an amount opens exactly as the step says it, moves in sensible steps, and survives a
 * change of unit. What counts as changed is judged on the value converted back to the step's unit,
 * just as the screen does it.
 */
import { expect, test } from 'vitest';

import { type AmountEdit, changedTo, isOther, startAmount, stepAmount, withUnit } from './amount-change';

/**
 * These weights fix the conversions: 185 g to a cup of rice, 6 g to a teaspoon of salt.
 */
const rice = { amount: 2, unit: 'cup', grams: 370 };
const salt = { amount: 0.25, unit: 'tsp', grams: 1.5 };
const isChanged = (edit: AmountEdit, food = rice) => isOther(changedTo(edit, food), edit.from);

// Opening must not round: 2 g stays 2 g although the step there is 5 g. A preferred unit that
// isn't among the choices, like `lb` here, falls back to the step's own.
test.each([
  ['2 g, less than a step', salt, 2, 'g', undefined, 2],
  ['a third', rice, 1 / 3, 'cup', undefined, 1 / 3],
  ['another unit, chosen earlier', rice, 1, 'cup', 'g', 185],
  ['a unit that no longer fits', rice, 1, 'cup', 'lb', 1],
])('opens with just what the step says: %s', (_, food, from, unit, preferred, value) => {
  const edit = startAmount(food, from, unit, preferred);
  expect(edit.value).toBeCloseTo(value);
  expect(isChanged(edit, food)).toBe(false);
});

test('a unit alone changes nothing, and never leaves nothing', () => {
  const pinch = withUnit(startAmount(salt, 0.25, 'tsp'), salt, 'g');
  expect(pinch.value).toBeCloseTo(1.5);
  expect(isChanged(pinch, salt)).toBe(false);
  // A step takes ¼ tsp to ½ tsp, which is 3 g.
  const more = stepAmount(startAmount(salt, 0.25, 'tsp'), 1);
  expect(withUnit(more, salt, 'g')).toMatchObject({ value: 3, unit: 'g' });
});

// The step depends on the value before the move: 5 g below 60, then 10 g. A quarter cup can't go
// lower, while ⅓ cup drops to ¼ instead of rounding to zero.
test.each([
  [45, 'g', 1, 50],
  [60, 'g', 1, 70],
  [60, 'g', -1, 50],
  [0.25, 'cup', -1, 0.25],
  [1 / 3, 'cup', -1, 0.25],
  [9.75, 'tbsp', 1, 10],
  [10, 'tbsp', 1, 11],
] as const)('%d %s one step on (%d) is %d', (from, unit, sign, value) =>
  expect(stepAmount(startAmount(rice, from, unit), sign).value).toBe(value),
);

test('a change made in one unit is saved in the unit of the step', () => {
  // 185 g plus 10 is 195, rounded to 200 g.
  const grams = stepAmount(withUnit(startAmount(rice, 1, 'cup'), rice, 'g'), 1);
  expect(grams.value).toBe(200);
  expect(changedTo(grams, rice)).toBeCloseTo(200 / 185);
  const cups = stepAmount(startAmount(rice, 1, 'cup'), 1);
  expect(changedTo(withUnit(cups, rice, 'g'), rice)).toBeCloseTo(1.25);
});
