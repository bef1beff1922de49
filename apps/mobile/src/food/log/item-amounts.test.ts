/*
 * Pins down how a food is rescaled while a meal is corrected, how weights step up and down, and in
 * what form a food leaves. Three fixtures cover the cases that the functions tell apart: egg comes
 * in pieces with figures for 100 g, rice has only a weight, and sauce has neither. The tests can
 * share them because the functions return new objects, or the given one untouched.
 */
import type { FuelPhotoItem } from '@brovik/shared';
import { expect, test } from 'vitest';

import {
  atAmount,
  type ItemChange,
  loggedItem,
  per100Of,
  priorItem,
  recompute,
  rounded,
  stepGrams,
  stepWeight,
  tenths,
  totals,
} from './item-amounts';

const per100g = { kcal: 140, proteinG: 12, carbsG: 1, fatG: 10 };
/**
 * Two pieces of 50 g weigh 100 g, so its totals equal the figures for 100 g.
 */
const egg: FuelPhotoItem = { name: 'Egg', count: 2, each: 50, grams: 100, ...per100g, per100g };
const rice: FuelPhotoItem = {
  name: 'Rice',
  grams: 200,
  kcal: 260,
  proteinG: 5,
  carbsG: 56,
  fatG: 0.6,
  ironMg: 2,
};
const sauce: FuelPhotoItem = { name: 'Sauce', kcal: 90, proteinG: 0, carbsG: 2, fatG: 9 };

// Expected are count, each, grams and kcal. 1.5 × 2 pieces is a whole 3, so the count changes;
// 1.25 × 2 would be 2.5, so two pieces stay and grow to 62.5 g each.
test.each<[string, FuelPhotoItem, (number | undefined)[]]>([
  ['1½ times', atAmount(egg, 1.5), [3, 50, 150, 210]],
  ['half', atAmount(egg, 0.5), [1, 50, 50, 70]],
  ['1¼ times', atAmount(egg, 1.25), [2, 62.5, 125, 175]],
  ['120 g', recompute(egg, { grams: 120 }), [2, 60, 120, 168]],
  ['55 g each', recompute(egg, { each: 55 }), [2, 55, 110, 154]],
  ['richer', recompute(egg, { per100g: { kcal: 200 } }), [2, 50, 100, 200]],
])('two eggs, %s', (_, { count, each, grams, kcal, proteinG }, expected) => {
  expect([count, each, grams, Math.round(kcal)]).toEqual(expected);
  // Holds for the richer egg too: changing kcal alone leaves the other figures for 100 g as they
  // were.
  expect(proteinG).toBeCloseTo((12 * (grams ?? 0)) / 100);
});

test('a food without figures for 100 g has them from its weight, and one without a weight scales as it is', () => {
  expect(rounded(atAmount(rice, 0.5))).toMatchObject({ grams: 100, kcal: 130, carbsG: 28, ironMg: 1 });
  expect(per100Of(atAmount(rice, 0.5))).toMatchObject({ kcal: 130, proteinG: 2.5, ironMg: 1 });
  expect(atAmount(sauce, 2)).toEqual({ ...sauce, kcal: 180, carbsG: 4, fatG: 18 });
  expect(atAmount(sauce, 1)).toBe(sauce);
  // With no earlier weight there is no density to scale by, so a first weight is only noted and
  // the 90 kcal stay.
  expect(recompute(sauce, { grams: 30 })).toEqual({ ...sauce, grams: 30 });
});

test('a food set to nothing still knows what it is', () => {
  // The first recompute stores 130 kcal for 100 g in the item, which is how 200 g brings back 260.
  const back = (change: ItemChange) => recompute(recompute(rice, { grams: 0 }), change);
  expect(back({})).toMatchObject({ grams: 0, kcal: 0 });
  expect(back({ grams: 200 }).kcal).toBeCloseTo(260);
  expect(per100Of({ ...rice, grams: 0 })).toBeUndefined();
});

test('weights go to the next that reads well', () => {
  // Each pair is the next weight up and down. At a boundary the way down takes the finer step: 150
  // rises by 25 to 175 but falls by 10 to 140. Down from 3 gives 5, the least weight.
  const steps = [3, 47, 50, 148, 150, 400, 1000].map((grams) => [
    stepGrams(grams, true),
    stepGrams(grams, false),
  ]);
  expect(steps).toEqual([
    [5, 5],
    [50, 45],
    [60, 45],
    [150, 140],
    [175, 140],
    [450, 375],
    [1050, 950],
  ]);
  const inUnit = (value: number, unit: 'oz' | 'lb', gramsOf: number) =>
    [true, false].map((up) => Number((stepWeight(value * gramsOf, up, unit) / gramsOf).toFixed(3)));
  const [oz, lb] = [28.3495, 453.592];
  // 8 oz is such a boundary, up by 1 and down by 0.5. 100 g is about 3.53 oz, so it goes to the
  // nearest half on either side.
  expect([
    inUnit(100 / oz, 'oz', oz),
    inUnit(8, 'oz', oz),
    inUnit(250 / oz, 'oz', oz),
    inUnit(0.5, 'oz', oz),
  ]).toEqual([
    [4, 3.5],
    [9, 7.5],
    [9, 8],
    [1, 0.5],
  ]);
  expect([inUnit(1, 'lb', lb), inUnit(100 / lb, 'lb', lb), inUnit(0.05, 'lb', lb)]).toEqual([
    [1.1, 0.95],
    [0.25, 0.2],
    [0.1, 0.05],
  ]);
});

test('a corrected food goes into the meal, and back to the reader', () => {
  const three = { ...atAmount(egg, 1.5), x: 0.2, y: 0.4, foodKey: '', imageUrl: 'https://a.b/c' };
  expect(loggedItem(three)).toEqual({
    name: 'Egg (3)',
    grams: 150,
    kcal: 210,
    proteinG: 18,
    carbsG: 1.5,
    fatG: 15,
  });
  expect(loggedItem({ ...egg, count: 0 }).name).toBe('Egg');
  // Unlike the logged form, this one keeps the count apart from the name, and the position in the
  // photo.
  expect(priorItem(three)).toEqual({
    name: 'Egg',
    grams: 150,
    kcal: 210,
    proteinG: 18,
    carbsG: 1.5,
    fatG: 15,
    x: 0.2,
    y: 0.4,
    count: 3,
    each: 50,
    per100g,
  });
  // Pieces without a weight of their own are left out.
  expect(priorItem({ ...egg, each: 0 })).not.toHaveProperty('count');
  expect(totals([egg, sauce])).toEqual({ kcal: 230, proteinG: 12, carbsG: 3, fatG: 19 });
  expect([12.34, 12, 0.05].map(tenths)).toEqual(['12.3', '12', '0.1']);
});
