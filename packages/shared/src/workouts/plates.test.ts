/*
 * Checks the text for one side's plates, including tiny leftovers and weights that the plates
 * can't make.
 */
import { expect, test } from 'vitest';
import { plateText } from './plates';

test.each([
  [0, undefined],
  [45, 'Empty bar'],
  [45.01, 'Empty bar'],
  [135, '45 / side'],
  [140, '45 + 2.5 / side'],
  [225, '45 + 45 / side'],
  [137, undefined],
  [1e300, undefined],
])('the plates of %d lb: %s', (weight, plates) => {
  expect(plateText(weight)).toBe(plates);
});

test('the plates of a kilogram bar', () => {
  // (100 − 20) / 2 leaves 40 a side.
  expect(plateText(100, 20, [25, 20, 15, 10, 5, 2.5, 1.25])).toBe('25 + 15 / side');
});
