/*
 * Checks which unit a press on an amount brings and the words that tell of it, with amounts read
 * from step texts as in real steps.
 */
import { cookFoods, stepAmounts } from '@brovik/shared';
import { expect, test } from 'vitest';

import { unitSwitch } from './unit-switch';

const foods = cookFoods([
  {
    id: 'a',
    name: 'Rice bowl',
    ingredients: [
      { name: 'White rice', amount: 2, unit: 'cup', grams: 370, aisle: 'pantry', costUsd: 1 },
      { name: 'Eggs', amount: 3, unit: 'large', aisle: 'dairy', costUsd: 1 },
    ],
  },
]);

// A null `unit` means back to the amount's own: after lb, the cups of the text return.
test.each([
  ['2 cups white rice', undefined, 'ml', 'White rice in ml from now on'],
  ['2 cups white rice', 'lb', null, 'White rice in cups from now on'],
  ['3 eggs', undefined, null, 'Eggs in its own unit from now on'],
  ['2 tbsp', undefined, 'tsp', 'This amount in tsp from now on'],
])('a press on "%s", shown in %s', (text, current, unit, said) => {
  // Without an amount, `undefined` fails the comparison.
  const [amount] = stepAmounts(text, foods);
  expect(amount && unitSwitch(amount, current)).toEqual({ unit, said });
});
