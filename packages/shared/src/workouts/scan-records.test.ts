/*
 * Pins which poses a scan reports and how its overall score is weighted.
 */
import { expect, test } from 'vitest';
import { scanOverall, scanPoses } from './scan-records';

test('a scan has a front and a back, and the other poses that it lists', () => {
  expect(scanPoses({ photoHash: { front: 'a', back: 'b', frontFlex: 'c', left: '' } })).toEqual([
    'front',
    'back',
    'frontFlex',
  ]);
  expect(scanPoses({})).toEqual(['front', 'back']);
});

// Gives (80 × 1 + 60 × 0.5) / 1.5 = 73.3, so 73; quads at 0.3 stay below the 0.4 minimum, and
// alone they leave no weight to divide by.
test('the overall score weighs each muscle by its confidence and leaves out the unsure', () => {
  const quads = { score: 10, confidence: 0.3 };
  expect(
    scanOverall({ chest: { score: 80, confidence: 1 }, lats: { score: 60, confidence: 0.5 }, quads }),
  ).toBe(73);
  expect(scanOverall({ quads })).toBe(0);
});
