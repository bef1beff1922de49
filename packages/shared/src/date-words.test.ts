import { expect, test } from 'vitest';
import { clockLabel, monthName, shortDate, weekdayDate } from './date-words';

test('a calendar day keeps its date in every time zone', () => {
  expect([shortDate('2026-12-07'), weekdayDate('2026-12-07'), monthName('2026-12-01')]).toEqual([
    'Dec 7',
    'Mon, Dec 7',
    'December',
  ]);
});

test.each([
  [0, 5, '12:05 am'],
  [12, 30, '12:30 pm'],
  [21, 7, '9:07 pm'],
])('the clock at %i:%i', (hour, minute, label) => {
  expect(clockLabel(new Date(2026, 2, 2, hour, minute))).toBe(label);
});
