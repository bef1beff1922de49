/*
 * Checks that ingredients from two dishes merge by cleaned name and unit, and that the lines come
 * out in aisle order.
 */
import { expect, it } from 'vitest';
import { mealGroceryList } from './grocery-list';
import { food, meal } from './test-meals';

it('lists groceries by aisle, one line for a food and unit', () => {
  const list = mealGroceryList({
    meals: [
      meal({
        name: 'Pasta',
        ingredients: [
          food('Olive oil', { amount: 2, unit: 'tablespoons', costUsd: 0.105 }),
          food('Beef', { aisle: 'meat', amount: 1.5, unit: 'lbs', costUsd: 9 }),
        ],
      }),
      meal({
        name: 'Salad',
        ingredients: [
          food(' olive  oil', { amount: 1, unit: 'Tbsp', costUsd: 0.1 }),
          food('Olive oil', { amount: 1, unit: 'cup' }),
          food('Basil', { aisle: 'produce', unit: 'bunch' }),
        ],
      }),
    ],
  });
  // Olive oil in tablespoons sums to 3, and 0.105 + 0.1 rounds to 0.21. Cups keep a line of their
  // own; with aisle and name equal, the stable sort leaves it after the tablespoons, which came
  // first.
  expect(list.map(({ key, label, costUsd, meals }) => [key, label, costUsd, meals])).toEqual([
    ['beef:lb', '1.5 lb', 9, ['Pasta']],
    ['basil:bunch', '1 bunch', 1, ['Salad']],
    ['olive oil:tbsp', '3 tbsp', 0.21, ['Pasta', 'Salad']],
    ['olive oil:cup', '1 cup', 1, ['Salad']],
  ]);
});
