/*
 * Pins fmtRate: 0.74 lb is about 0.336 kg, shown as 0.35.
 */
import { expect, test } from 'vitest';
import { fmtRate } from './mass';

test('a weekly change reads without its direction, in steps of the unit', () => {
  expect([fmtRate(-0.74, 'kg'), fmtRate(-0.74, 'lb')]).toEqual(['0.35', '0.7']);
});
