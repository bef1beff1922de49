import { expect, test } from 'vitest';
import { fmtHrs, ringDegrees, shares } from './activity-view';

test('durations are hours with a decimal, or whole minutes', () => {
  expect([5400, 3600, 1500, 29, undefined].map(fmtHrs)).toEqual(['1.5h', '1.0h', '25m', '0m', '0m']);
});

test('the bar shows shares, and stays empty without any time', () => {
  expect(shares({ productiveSeconds: 30, distractingSeconds: 10 })).toEqual([75, 25, 0]);
  expect(shares({})).toEqual([0, 0, 0]);
  expect([0, 50, 71].map(ringDegrees)).toEqual([0, 180, 256]);
});
