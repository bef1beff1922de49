/*
 * Checks when a plan is named as covering part of its week, and when the store's price is over
 * budget.
 */
import { expect, test } from 'vitest';

import { onlyDays, overBudget } from './week-budget';

test('a week that began on a Saturday says so', () => {
  const prefs = { days: [0, 1, 2, 3, 4, 5, 6] };
  const weekStart = '2027-01-04';
  expect(onlyDays({ weekStart, days: [5, 6] }, prefs)).toBe('Sat, Sun');
  expect(onlyDays({ weekStart, days: prefs.days }, prefs)).toBeUndefined();
  expect(onlyDays({ weekStart }, prefs)).toBeUndefined();
});

test('packs are paid from the budget of the whole week', () => {
  // The larger budget counts, here 80: 82.03 is 2.03 over and reads $2. Without a week budget,
  // 273.6 - 245 = 28.6 rounds to $29.
  const weekend = { budgetUsd: 53, weekBudgetUsd: 80 };
  expect(overBudget(75.82, weekend)).toBeUndefined();
  expect(overBudget(82.03, weekend)).toBe("$2 over the week's $80 at the store");
  expect(overBudget(273.6, { budgetUsd: 245 })).toBe("$29 over the week's $245 at the store");
});
