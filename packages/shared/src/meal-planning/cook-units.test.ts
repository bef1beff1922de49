/*
 * Checks how recipe units and numbers are read, how amounts are written for the steps, and how
 * they convert. Conversion between volume, weight and pieces depends on what one ingredient's
 * grams reveal, so those cases build a weight first.
 */
import { describe, expect, it } from 'vitest';
import { cookConvert, cookLabel, cookNumber, cookUnit, cookUnits, cookWeight } from './cook-units';
import { food } from './test-meals';

it.each([
  ['Cups', 'cup'],
  [' tbsp. ', 'tbsp'],
  ['Tbs', 'tbsp'],
  ['kilos', 'kg'],
  ['packages', 'package'],
  ['pinches', 'pinch'],
  ['Large', 'large'],
  ['', ''],
])('reads the unit "%s" as "%s"', (text, unit) => {
  expect(cookUnit(text)).toBe(unit);
});

// Blank text reads as 0 and words as NaN, so a caller has to tell the two apart.
it.each([
  ['1 1/2', 1.5],
  ['3/4', 0.75],
  ['1½', 1.5],
  [' 1 ½', 1.5],
  ['⅔', 2 / 3],
  ['1.25', 1.25],
  ['', 0],
  ['some', Number.NaN],
])('reads the number "%s"', (text, number) => {
  // `toBe` compares with `Object.is`, so NaN equals NaN here.
  expect(cookNumber(text)).toBe(number);
});

// Unlike grocery labels, these keep a small amount in its own unit: 0.05 cup becomes "¼ cup", not
// teaspoons.
it.each([
  [0.1, 'tsp', '⅛ tsp'],
  [0.2, 'tsp', '¼ tsp'],
  [0.4, 'tsp', '½ tsp'],
  [0.05, 'cup', '¼ cup'],
  [1.5, 'cups', '1½ cups'],
  [1.1, 'cup', '1 cup'],
  [1 / 3, 'can', '⅓ can'],
  [15 / 8, 'cup', '2 cups'],
  [5 / 3, 'cup', '1⅔ cups'],
  [3, 'clove', '3 cloves'],
  [2, 'bunch', '2 bunches'],
  [2, 'tablespoons', '2 tbsp'],
  [12.4, 'oz', '12 oz'],
  [1.5, 'kg', '1½ kg'],
  [2, 'large', '2 large'],
  [3, '', '3'],
  [1250, 'g', '1.3 kg'],
  [1500, 'g', '1.5 kg'],
  [2000, 'ml', '2 l'],
  [0.4, 'g', '1 g'],
])('writes %d %s as %s', (amount, unit, label) => {
  expect(cookLabel(amount, unit)).toBe(label);
});

describe('with a cup of 185 g', () => {
  // 370 g over 2 cups is 185 g a cup, stored as grams per millilitre.
  const weight = cookWeight(food('Rice', { amount: 2, unit: 'cups', grams: 370 }));

  // A can has no fixed size and this weight knows none, hence undefined.
  it.each([
    ['cup', 'tbsp', 15.99995],
    ['cup', 'g', 185],
    ['lb', 'cup', 2.45185],
    ['cup', 'can', undefined],
  ])('converts one %s to %s', (from, to, expected) => {
    const converted = cookConvert(1, from, to, weight);
    if (expected === undefined) expect(converted).toBeUndefined();
    else expect(converted).toBeCloseTo(expected, 4);
  });

  // 1 cup is 48 tsp, above the handy limit of 12, so teaspoons are left out.
  it('offers the units in which an amount is handy', () => {
    expect(cookUnits(1, 'cup', weight)).toEqual(['cup', 'tbsp', 'ml', 'g', 'oz']);
    expect(cookUnits(1, 'cup')).toEqual(['cup', 'tbsp', 'ml']);
    expect(cookUnits(1.5, 'kg')).toEqual(['g', 'lb', 'oz']);
  });

  // 5.5 oz is about 0.34 lb, more than a tenth away from its label, while 8 oz is exactly ½ lb.
  it('offers no unit whose label would be a quarter off', () => {
    expect(cookUnits(5.5, 'oz')).toEqual(['oz', 'g']);
    expect(cookUnits(8, 'oz')).toEqual(['oz', 'lb', 'g']);
  });
});

// 200 g for 4 large eggs makes 50 g each, which says nothing about a clove.
it('knows the weight of what is counted, by its own unit', () => {
  const weight = cookWeight(food('Eggs', { amount: 4, unit: 'large', grams: 200 }));
  expect(cookConvert(2, 'large', 'g', weight)).toBe(100);
  expect(cookConvert(100, 'g', 'large', weight)).toBe(2);
  expect(cookConvert(2, 'clove', 'g', weight)).toBeUndefined();
  for (const grams of [undefined, 0]) expect(cookWeight(food('Eggs', { grams }))).toEqual({});
  // An amount of 0 would mean dividing by zero, so no weight is derived.
  expect(cookWeight(food('Eggs', { amount: 0, grams: 50 }))).toEqual({});
  expect(cookWeight()).toEqual({});
});
