/*
 * Checks how edits of a meal turn into the change that is saved. The cases go from startEdit
 * through the with… functions, and all of them end in changeOf.
 */
import type { FuelMealItem } from '@brovik/shared';
import { expect, test } from 'vitest';

import { changeOf, startEdit, withAmount, withNumber, withServings } from './meal-edit';

const item = (name: string, kcal: number): FuelMealItem => ({
  name,
  kcal,
  proteinG: 10,
  carbsG: 5.25,
  fatG: 2,
  grams: 100,
  ironMg: 1.5,
});
/**
 * The foods add up to 412 kcal, not 412.5, so a result shows whether it came from the foods or
 * from the meal's own total.
 */
const meal = {
  name: 'Lunch',
  kcal: 412.5,
  proteinG: 20,
  carbsG: 10.46,
  fatG: 4,
  items: [item('Rice', 250), item('Egg', 162)],
};
const start = startEdit(meal);
const change = (edit = start) => changeOf(meal, edit, ' Brunch ', 'lunch');

test('a new name changes nothing else, whatever fractions the meal has', () => {
  // 10.46 g of carbs shows as 10.5 in its field. That rounding alone mustn't count as a change.
  expect(change()).toEqual({ name: 'Brunch', slot: 'lunch' });
});

test('twice the meal is twice of everything in it; typed totals then take the place of the foods', () => {
  const twice = withAmount(meal, start, 2);
  // 824 is 500 + 324 from the foods; twice the meal's own number would be 825.
  expect(change(twice)).toMatchObject({
    kcal: 824,
    carbsG: 21,
    items: [{ grams: 200, kcal: 500, ironMg: 3 }, { kcal: 324 }],
  });
  expect(change(withNumber(twice, 'kcal', '900,5'))).toMatchObject({ kcal: 900.5, carbsG: 21, items: [] });
});

test('one food set for itself leaves the others at the amount they had', () => {
  const edit = withServings(meal, withAmount(meal, start, 2), 1, 0.5);
  // Rice takes over the factor 2 as its own, and the whole meal returns to 1.
  expect(edit).toMatchObject({ scales: [2, 0.5], amount: 1 });
  expect(change(edit)).toMatchObject({ kcal: 581, items: [{ kcal: 500 }, { kcal: 81 }] });
});

test('a food that counts its pieces counts what is left of them', () => {
  const eggs = { ...meal, items: [item('Egg (4)', 288), item('Taco (3)', 630)] };
  const { items } = changeOf(eggs, withAmount(eggs, startEdit(eggs), 0.5), 'Eggs', 'lunch');
  // Half of three is 1.5 pieces, so the taco loses its count.
  expect(items).toMatchObject([{ name: 'Egg (2)' }, { name: 'Taco' }]);
});

test('a meal without a list of foods scales by its own numbers', () => {
  const { items: _, ...plain } = meal;
  const edit = withAmount(plain, startEdit(plain), 0.5);
  // 206.25 rounds to 206.3, and no items are sent.
  expect(changeOf(plain, edit, 'Tea', 'snack')).toEqual({
    name: 'Tea',
    slot: 'snack',
    kcal: 206.3,
    proteinG: 10,
    carbsG: 5.2,
    fatG: 2,
  });
});
