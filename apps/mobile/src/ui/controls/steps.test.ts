/*
 * Checks the arithmetic that turns raw positions, key steps and tick numbers into values on a
 * scale. The expected numbers are compared exactly, so leftover floating-point noise would fail a
 * test.
 */
import { expect, test } from 'vitest';

import { snapped, stepped, tickCount, valueOfTick } from './steps';

const energy = { min: 1200, max: 4500, step: 50 };

// 2325 / 50 is 46.5, which rounds to 47 and gives 2350.
test.each([
  ['a third of the way, to the nearest multiple', 2300, energy, 2300],
  ['halves go upward', 2325, energy, 2350],
  ['never beyond an end', 9999, energy, 4500],
  ['multiples count from 0, not from the lower end', 1, { min: 1, max: 9, step: 2 }, 2],
  ['without floating-point noise', 6.49, { min: 0, max: 12, step: 0.1 }, 6.5],
])('slider: %s', (_, raw, steps, expected) => {
  expect(snapped(raw, steps)).toBe(expected);
});

test('slider: from between two steps a key goes to the next one', () => {
  const pace = { min: 0.25, max: 1.5, step: 0.25 };
  // 0.375 / 0.25 is 1.5. Going up floors it to 1 and adds 1, which gives 0.5; going down takes the
  // ceiling 2 and subtracts 1, which gives 0.25.
  expect([1, -1, 2].map((count) => stepped(0.375, count, pace))).toEqual([0.5, 0.25, 0.75]);
  expect([1, -1].map((count) => stepped(0.5, count, pace))).toEqual([0.75, 0.25]);
});

test('ruler: values count from the lower end and stay within both', () => {
  const weight = { min: 40, max: 200, step: 0.5 };
  // 160 / 0.5 makes 320 gaps, and the tick at `min` adds one.
  expect(tickCount(weight)).toBe(321);
  expect([65, 320, 400, -3].map((tick) => valueOfTick(tick, weight))).toEqual([72.5, 200, 200, 40]);
  expect(valueOfTick(3, { min: 0.1, max: 1, step: 0.1 })).toBe(0.4);
});
