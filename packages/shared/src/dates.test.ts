/*
 * Checks day arithmetic across month, year and leap-day borders, the device's own calendar day and
 * the Monday of a week.
 */
import { expect, test } from 'vitest';
import { addDaysIso, daysBetween, localDay, weekStart } from './dates';

test.each([
  ['2024-02-28', 2, '2024-03-01'],
  ['2026-12-31', 1, '2027-01-01'],
  ['2024-01-01', -1, '2023-12-31'],
  ['2026-03-01', -1, '2026-02-28'],
])('%s and %i days make %s', (day, days, expected) => {
  expect(addDaysIso(day, days)).toBe(expected);
  expect(daysBetween(day, expected)).toBe(days);
});

test('the day of this device goes from midnight to midnight', () => {
  const days = [new Date(2026, 0, 5), new Date(2026, 0, 5, 23, 59, 59), new Date(2026, 11, 31, 12)];
  expect(days.map(localDay)).toEqual(['2026-01-05', '2026-01-05', '2026-12-31']);
});

// Sunday closes its week: for 2024-03-10 getUTCDay gives 0, and (0 + 6) % 7 goes 6 days back.
test.each([
  ['2024-03-04', '2024-03-04'],
  ['2024-03-10', '2024-03-04'],
  ['2026-03-01', '2026-02-23'],
])('the week of %s begins on %s', (day, monday) => {
  expect(weekStart(day)).toBe(monday);
});
