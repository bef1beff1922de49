/*
 * Checks the arithmetic behind saying how much of a food is at home, without rendering anything.
 * One base food is varied and taken from grams to levels, then through the foods that moved to
 * what the pantry is given.
 */
import type { PantryItem } from '@brovik/shared';
import { expect, test } from 'vitest';

import { type HomeFood, levelsOf, movedFoods, pantryFood, toPantry, weekText } from './at-home';

const rice: HomeFood = {
  key: 'rice',
  name: 'Rice',
  aisle: 'pantry',
  unit: 'cup',
  gPerUnit: 200,
  packG: 1000,
  haveG: 480,
  needG: 400,
};

test('only foods whose level moved go to the pantry, and what is out leaves it', () => {
  // Oats keep their level, so they are missing from the result altogether. Rice at 'little' is 15%
  // of its 1000 g pack, hence 150 g.
  const foods = [rice, { ...rice, key: 'oats' }, { ...rice, key: 'oil' }];
  const before = levelsOf(foods);
  expect(before.rice).toBe('half');
  const now = { ...before, rice: 'little', oil: 'none' } as const;
  expect(toPantry(movedFoods(foods, before, now), now)).toEqual({
    rice: { name: 'Rice', aisle: 'pantry', grams: 150, packGrams: 1000, unit: 'cup', gPerUnit: 200 },
    oil: null,
  });
});

// 20 g of a 1000 g pack still counts as 'little', so choosing 'none' is a move and gets saved.
test('the last of a food can be said to be out', () => {
  const foods = [{ ...rice, haveG: 20 }];
  const before = levelsOf(foods);
  expect(before).toEqual({ rice: 'little' });
  const now = { rice: 'none' } as const;
  expect(toPantry(movedFoods(foods, before, now), now)).toEqual({ rice: null });
  expect(levelsOf([{ ...rice, haveG: 0.1 }])).toEqual({ rice: 'none' });
});

test('a food that turns up later has not been moved', () => expect(movedFoods([rice], {}, {})).toEqual([]));

// With 400 g needed, 388 g (97%) is enough and 387 g is not. Nothing at all isn't marked short.
test.each([
  [388, 'Covers the week · off the list', false],
  [387, 'Not enough for 2 cups · stays on the list', true],
  [0, 'This week uses 2 cups', false],
])('%d g of the 400 that the week needs', (grams, text, isShort) =>
  expect(weekText(rice, grams)).toEqual({ text, isShort }),
);

test('a food without a known pack is full as it is', () => {
  // There is no packGrams here, so the 300 g at hand serve as the pack and the share is 1.
  const item: PantryItem = { ...rice, grams: 300, updatedAt: '' };
  expect(levelsOf(pantryFood({ rice: item }, 'rice'))).toEqual({ rice: 'full' });
  expect(pantryFood({ rice: item }, 'gone')).toEqual([]);
});
