/*
 * Checks that absent amounts stay absent while zero counts as known.
 */
import { expect, it } from 'vitest';
import { hasMicros, scaleMicros, sumMicros } from './micros';

it('keeps an unknown micronutrient unknown', () => {
  // Each step rounds to two decimals, so 0.004 twice gives 0, not 0.01.
  expect(sumMicros([{ fiberG: 0.004 }, { fiberG: 0.004, zincMg: 2 }, {}])).toEqual({ fiberG: 0, zincMg: 2 });
  expect(scaleMicros({ sodiumMg: 1 }, 1.5)).toEqual({ sodiumMg: 1.5 });
  expect(scaleMicros({}, 2)).toEqual({});
  expect(hasMicros({ ironMg: 0 })).toBe(true);
  expect(hasMicros({})).toBe(false);
});
