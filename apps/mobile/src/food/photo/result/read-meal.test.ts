/*
 * Pins down the arithmetic of a read meal: scaling by amount, stepping and typing weights, adding
 * and removing foods, and what is finally logged. A meal keeps its foods at their base size beside
 * an amount, and shownItems applies that amount. Most cases build a meal from two fixed foods and
 * compare the result with sums worked out by hand.
 */
import type { FuelPhotoItem } from '@brovik/shared';
import { expect, test } from 'vitest';

import { rounded } from '../../log/item-amounts';
import {
  afterEditing,
  amountFor,
  byHand,
  changeItem,
  mealToLog,
  type ReadMeal,
  shownItems,
  stepAmount,
  stepOf,
  topText,
  totalsOf,
  withItems,
  withoutItem,
  withWeight,
} from './read-meal';

/**
 * Known by weight alone, whereas the eggs have a count and a weight for each, so steps can be
 * tried in grams and in pieces.
 */
const rice: FuelPhotoItem = { name: 'Rice', grams: 200, kcal: 260, proteinG: 5, carbsG: 56, fatG: 0.6 };
const eggs: FuelPhotoItem = {
  name: 'Egg',
  count: 2,
  each: 50,
  grams: 100,
  kcal: 140,
  proteinG: 12,
  carbsG: 1,
  fatG: 10,
};
const mealOf = (items: FuelPhotoItem[], amount = 1): ReadMeal => ({ name: 'Lunch', items, amount });
/**
 * Rounds each food before adding, as the rows show them.
 */
const sums = (meal: ReadMeal) => totalsOf(shownItems(meal).map(rounded));

test('a typed total rescales the whole meal, and nothing is no total', () => {
  const meal = mealOf([rice, eggs]);
  // Rice and eggs come to 400 kcal and 17 g of protein, so 300 kcal means 300 / 400 = 0.75 and 34
  // g means 2. A typed amount of 55 is held at 10. A sum of 0 gives nothing to scale from.
  const from = { amount: 1, sums: sums(meal) };
  expect(amountFor('kcal', '300', from)).toBe(0.75);
  expect(amountFor('proteinG', '34', from)).toBe(2);
  expect(amountFor('amount', '55', from)).toBe(10);
  for (const text of ['', '0', '.']) expect(amountFor('kcal', text, from)).toBeUndefined();
  expect(amountFor('fatG', '5', { amount: 1, sums: { ...from.sums, fatG: 0 } })).toBeUndefined();
  expect(sums(mealOf([rice, eggs], 0.75)).kcal).toBe(300);
});

test('a step of one food at twice the amount leaves the others as they look', () => {
  const meal = mealOf([rice, eggs], 2);
  const items = shownItems(meal);
  // At twice the amount 4 eggs are on show, and one more makes 5 of 50 g. Baking the shown foods
  // in first brings the amount back to 1; otherwise the rice would change along with the eggs.
  const stepped = changeItem(withItems(meal, items), 1, stepOf(items[1] as FuelPhotoItem, true, 'g') ?? {});
  expect(stepped).toMatchObject({
    amount: 1,
    items: [
      { grams: 400, kcal: 520 },
      { count: 5, grams: 250 },
    ],
  });
});

test.each([
  [{ ...eggs, count: 1 }, undefined],
  [{ ...rice, grams: 5 }, undefined],
  [rice, { grams: 175 }],
])('there is less of a food only while there is some', (item, less) => {
  // One piece or 5 g can't go lower, so no step is offered; 200 g goes down by 25.
  expect(stepOf(item, false, 'g')).toEqual(less);
});

test('the amount goes in halves from ½ to 10', () => {
  // A value between halves goes to the next half in that direction: 0.3 up to 0.5, 1.25 down to 1.
  // At either end the answer is undefined.
  expect([0.3, 1, 9.5, 10].map((amount) => stepAmount(amount, true))).toEqual([0.5, 1.5, 10, undefined]);
  expect([0.5, 1.25].map((amount) => stepAmount(amount, false))).toEqual([undefined, 1]);
});

test('a typed weight is that of what was eaten; an emptied field keeps the food', () => {
  // Half of 200 g shows as 100 g. Typing 150 must show 150 and 260 × 150 / 200 = 195 kcal, not be
  // halved again.
  const half = mealOf([rice], 0.5);
  expect(shownItems(withWeight(half, { index: 0, text: '150' }, 'g'))[0]).toMatchObject({
    grams: 150,
    kcal: 195,
  });
  // Checks identity, so an emptied field has to return the very same meal.
  expect(withWeight(half, { index: 0, text: '' }, 'g')).toBe(half);
});

test('a food added by hand needs a name or something in it', () => {
  // A name of spaces counts as none. Without amounts the food is dropped when its editing ends;
  // with 50 g it stays and gets a name.
  const blank = mealOf([rice, byHand(' ')]);
  expect(afterEditing(blank, 1)).toMatchObject({ name: 'Lunch', items: [rice] });
  expect(afterEditing(changeItem(blank, 1, { grams: 50 }), 1).items[1]).toMatchObject({
    name: 'Food',
    grams: 50,
  });
});

test('a meal isn’t called by a food that was taken out', () => {
  // The old name mentions the egg, so taking that out has the name rebuilt from the foods left.
  const meal = { ...mealOf([eggs, rice, { ...eggs, name: 'Toast' }]), name: 'Egg fried rice' };
  expect(withoutItem(meal, 0).name).toBe('Rice and toast');
});

test('a meal has on show what it is logged with', () => {
  // Adds up to 5.5, shown as 6. Rounding each food first would give 5 + 0 + 0 = 5 and disagree
  // with what is logged.
  const toast = [5.1, 0.1, 0.3].map((proteinG) => ({ ...rice, proteinG }));
  expect(topText('proteinG', 1, totalsOf(toast))).toBe('6');
  expect(mealToLog('Toast', toast).proteinG).toBe(5.5);
});

test('a meal of very many foods can be logged, with the totals of all of them', () => {
  const { items, ...meal } = mealToLog(
    ' ',
    Array.from({ length: 40 }, () => eggs),
  );
  // 40 times 140 kcal is 5600: the totals cover all the foods although the list stops at 30.
  expect(meal).toEqual({ source: 'photo', name: 'Meal', kcal: 5600, proteinG: 480, carbsG: 40, fatG: 400 });
  expect(items).toHaveLength(30);
  expect(items?.[0]?.name).toBe('Egg (2)');
});
