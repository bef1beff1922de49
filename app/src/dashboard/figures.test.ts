/*
 * Checks the helpers that turn figures into the wording and proportions on the cards.
 */
import { expect, test } from 'vitest';
import { fmtHrs, ringDegrees, shares } from './activity-view';
import { mealLine } from './meal-line';
import { tlLength, tlState } from './timelapse-view';

test('durations are hours with a decimal, or whole minutes', () => {
  // 5400 seconds are 1.5 hours and 1500 are 25 minutes; 29 seconds, or no value, give 0m.
  expect([5400, 3600, 1500, 29, undefined].map(fmtHrs)).toEqual(['1.5h', '1.0h', '25m', '0m', '0m']);
});

test('the bar shows shares, and stays empty without any time', () => {
  // 30 of 40 seconds make 75 percent, and the figure that isn't given counts as zero.
  expect(shares({ productiveSeconds: 30, distractingSeconds: 10 })).toEqual([75, 25, 0]);
  expect(shares({})).toEqual([0, 0, 0]);
  // A percent is 3.6 degrees: 71 make 255.6, rounded to 256.
  expect([0, 50, 71].map(ringDegrees)).toEqual([0, 180, 256]);
});

test.each([
  [1, '1 thing to buy of 14 · about $52.50'],
  [5, '5 things to buy of 14 · about $52.50'],
  [0, 'All 14 ticked off · about $52.50'],
])('a week with %i things left reads "%s"', (left, line) => {
  expect(mealLine({ items: 14, left, totalUsd: 52.5 }).join('')).toBe(line);
});

test.each([
  [{ state: 'soon', posted: false, durationSec: 0 }, 'Timelapse', 'Still on its way'],
  [{ state: 'ready', posted: false, durationSec: 12.4 }, '12-second video', 'Not posted · Only you'],
  [{ state: 'ready', posted: true, durationSec: 22 }, '22-second video', 'Posted'],
  [
    { state: 'ready', posted: true, durationSec: 22, caption: 'Thesis' },
    '22-second video',
    'Posted · Thesis',
  ],
])('a timelapse %o says what became of it', (item, length, state) => {
  // The length is rounded: 12.4 seconds read as 12.
  expect([tlLength(item), tlState(item)]).toEqual([length, state]);
});
