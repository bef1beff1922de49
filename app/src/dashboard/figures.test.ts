import { expect, test } from 'vitest';
import { fmtHrs, ringDegrees, shares } from './activity-view';
import { mealLine } from './meal-line';

test('durations are hours with a decimal, or whole minutes', () => {
  expect([5400, 3600, 1500, 29, undefined].map(fmtHrs)).toEqual(['1.5h', '1.0h', '25m', '0m', '0m']);
});

test('the bar shows shares, and stays empty without any time', () => {
  expect(shares({ productiveSeconds: 30, distractingSeconds: 10 })).toEqual([75, 25, 0]);
  expect(shares({})).toEqual([0, 0, 0]);
  expect([0, 50, 71].map(ringDegrees)).toEqual([0, 180, 256]);
});

test.each([
  [1, '1 thing to buy of 14 · about $52.50'],
  [5, '5 things to buy of 14 · about $52.50'],
  [0, 'All 14 ticked off · about $52.50'],
])('a week with %i things left reads "%s"', (left, line) => {
  expect(mealLine({ items: 14, left, totalUsd: 52.5 }).join('')).toBe(line);
});
