/*
 * Checks weekday numbers and distances, including those that wrap past Sunday.
 */
import { expect, it } from 'vitest';
import { mealDayOffset, mealDaysSincePrep, mealWeekday, mealWeekOrder } from './weekdays';

it('counts from Monday', () => {
  expect(mealWeekday('2024-01-01')).toBe(0);
  expect(mealWeekday('2026-03-01')).toBe(6);
  expect(mealDayOffset(0, 6)).toBe(1);
  expect(mealWeekOrder(6)).toEqual([6, 0, 1, 2, 3, 4, 5]);
});

// Tuesday after a Sunday prep is 1 + 7 − 6 = 2 days on; after a Friday prep in a Monday week it is
// 1 − 4 = −3.
it.each([
  { day: 1, prepDay: 6, opens: 0, since: 2 },
  { day: 1, prepDay: 4, opens: 0, since: -3 },
  { day: 1, prepDay: 6, opens: 6, since: 2 },
  { day: 1, prepDay: 3, opens: 3, since: 5 },
])('$since days from a prep on $prepDay to $day in a week from $opens', ({ day, prepDay, opens, since }) => {
  expect(mealDaysSincePrep(day, prepDay, opens)).toBe(since);
});
