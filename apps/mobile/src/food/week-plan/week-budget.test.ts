import { expect, test } from 'vitest';

import { onlyDays, overBudget } from './week-budget';

test('a week that began on a Saturday says so, and its packs are paid from the whole budget', () => {
  const prefs = { days: [0, 1, 2, 3, 4, 5, 6] };
  const weekStart = '2027-01-04';
  expect(onlyDays({ weekStart, days: [5, 6] }, prefs)).toBe('Sat, Sun');
  expect(onlyDays({ weekStart, days: prefs.days }, prefs)).toBeUndefined();
  expect(onlyDays({ weekStart }, prefs)).toBeUndefined();
  expect(overBudget(35.82, 15, 95)).toBeUndefined();
  expect(overBudget(82.03, 53, 80)).toBe("$2 over the week's $80 at the store");
});
