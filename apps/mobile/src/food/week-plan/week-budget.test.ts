import { expect, test } from 'vitest';

import { onlyDays, overBudget } from './week-budget';

test('a week that began on a Saturday says so, and its packs are paid from the whole budget', () => {
  const prefs = { days: [0, 1, 2, 3, 4, 5, 6], budgetUsd: 80 };
  const weekStart = '2027-01-04';
  expect(onlyDays({ weekStart, days: [5, 6] }, prefs)).toBe('Sat, Sun');
  expect(onlyDays({ weekStart, days: prefs.days }, prefs)).toBeUndefined();
  expect(onlyDays({ weekStart }, prefs)).toBeUndefined();
  const weekend = { weekStart, days: [5, 6], budgetUsd: 53 };
  expect(overBudget(75.82, weekend, prefs)).toBeUndefined();
  expect(overBudget(82.03, weekend, prefs)).toBe("$2 over the week's $80 at the store");
});

test('another budget for later weeks leaves this one its own', () => {
  const plan = { weekStart: '2027-01-10', budgetUsd: 245 };
  const prefs = { days: [0, 1, 2, 3, 4, 5, 6], budgetUsd: 262 };
  expect(overBudget(273.6, plan, prefs)).toBe("$29 over the week's $245 at the store");
});
