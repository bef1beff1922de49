/*
 * Checks the reading of typed times and the way from minutes to wheel rows and back, without
 * drawing anything.
 */
import { expect, test } from 'vitest';

import { onStep, parseTime, timeOfRows, wheelRows } from './time';

// Each entry is the text, the current time and the minutes expected. The current time decides
// where the half is missing: "645" is 405 over 0, but 1125 over 800.
test.each([
  ['6:45 am', 0, 405],
  ['6.45pm', 0, 1125],
  ['6 45 pm', 0, 1125],
  ['6am 45', 0, 405],
  ['645', 0, 405],
  ['645', 800, 1125],
  ['0645', 800, 1125],
  ['1845', 0, 1125],
  ['18:45', 0, 1125],
  ['7pm', 0, 1140],
  ['6:45:30', 0, 405],
  ['12 am', 900, 0],
  ['12:00', 719, 0],
  ['12:00', 720, 720],
  ['0:30', 900, 30],
  ['', 0, undefined],
  ['abc', 0, undefined],
  ['12345', 0, undefined],
  ['24:00', 0, undefined],
  ['-6:45', 0, undefined],
  ['960', 0, undefined],
  ['6:60', 0, undefined],
  ['6:455', 0, undefined],
  ['at6 45', 0, undefined],
  ['0 am', 0, undefined],
  ['13 pm', 0, undefined],
])('reads "%s" over %i as %s', (text, current, expected) => {
  expect(parseTime(text, current)).toBe(expected);
});

test('a typed time stays on the step and inside the day', () => {
  // 1438 rounds to 1440 and steps back; 1437 rounds to 1435 directly.
  expect([1438, 1437, 403].map((minutes) => onStep(minutes, 5))).toEqual([1435, 1435, 405]);
});

test('a time off the step shows the nearest minute entry there is', () => {
  // 478 is 7:58, and 58 / 5 rounds to 12, one past the last row.
  expect(wheelRows(478, 5)).toEqual({ hour: 7, minute: 11, half: 0 });
  expect(timeOfRows({ ...wheelRows(478, 5), hour: 8 }, 5)).toBe(8 * 60 + 55);
  expect(timeOfRows(wheelRows(1125, 1), 1)).toBe(1125);
});
