import { expect, test } from 'vitest';
import { mealLine } from './meal-line';

test.each([
  [1, '1 thing to buy of 14 · about $52.50'],
  [5, '5 things to buy of 14 · about $52.50'],
  [0, 'All 14 ticked off · about $52.50'],
])('a week with %i things left reads "%s"', (left, line) => {
  expect(mealLine({ items: 14, left, totalUsd: 52.5 }).join('')).toBe(line);
});
