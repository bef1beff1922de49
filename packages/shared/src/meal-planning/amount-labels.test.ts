/*
 * Checks grocery labels where rounding, plurals and the move to a larger or smaller unit meet.
 */
import { expect, it } from 'vitest';
import { mealAmountLabel } from './amount-labels';

// 60 tsp passes through two larger units: 60 / 3 = 20 tbsp, then 20 / 16 = 1.25 cups, read as "1¼
// cups".
it.each<[number, string, string]>([
  [1.5, 'cups', '1½ cups'],
  [0.2, 'cup', '¼ cup'],
  [0.1, 'cup', '1.6 tbsp'],
  [0.03, 'cup', '1.4 tsp'],
  [1.05, 'cup', '1 cup'],
  [2, 'bunch', '2 bunches'],
  [2, 'box', '2 boxes'],
  [3, 'Loaf', '3 loaves'],
  [2, 'dozen', '2 dozen'],
  [2.75, 'can', '2¾ cans'],
  [2 / 3, 'cup', '⅔ cup'],
  [12, '', '12'],
  [2, 'large', '2 large'],
  [0.25, 'teaspoon', '0.25 tsp'],
  [12, 'tsp', '4 tbsp'],
  [60, 'tsp', '1¼ cups'],
  [4 / 3, 'lb', '1.3 lb'],
  [12.4, 'oz', '12 oz'],
  [0.2, 'g', '1 g'],
  [999.6, 'g', '1 kg'],
  [1250, 'ml', '1.3 l'],
  [0, 'can', '0 can'],
])('%s %s reads "%s"', (amount, unit, label) => {
  expect(mealAmountLabel(amount, unit)).toBe(label);
});
