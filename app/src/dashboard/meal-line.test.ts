/*
 * Checks the joined text of the line, not where its bold part ends.
 */
import { expect, test } from 'vitest';
import { mealLine } from './meal-line';

// Nov 14 is the week's seventh day and still counts; on Nov 15 the week is over, although five
// things are left.
test.each([
  [1, '2026-11-14', '1 thing to buy of 14 · about $52.50'],
  [5, '2026-11-07', '5 things to buy of 14 · about $52.50'],
  [0, '2026-11-14', 'All 14 ticked off · about $52.50'],
  [5, '2026-11-15', 'Was for Nov 8 – 14 · about $52.50'],
])('a week from Nov 8 with %i things left reads on %s "%s"', (left, today, line) => {
  expect(mealLine({ week: '2026-11-08', items: 14, left, totalUsd: 52.5 }, today).join('')).toBe(line);
});
