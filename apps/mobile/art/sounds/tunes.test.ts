/*
 * Composes each tune and checks it as a loop: the join must bend no more sharply than the rest,
 * and peak and average level must stay within limits.
 */
import { expect, test } from 'vitest';

import { tunes } from './tunes';

const decibels = (level: number) => 20 * Math.log10(level);

test.each(Object.entries(tunes))('%s repeats without a click, at a safe level', (_name, compose) => {
  const wave = compose();
  const at = (n: number) => wave.at(n % wave.length) ?? 0;
  /** How sharply the wave bends at a sample; a click bends it more than its own tone does. */
  const bend = (n: number) => Math.abs(at(n) - 2 * at(n - 1) + at(n - 2));
  // Samples 0 and 1 are left out, since their bend reads back across the join being tested.
  const inside = wave.reduce((most, _value, n) => (n < 2 ? most : Math.max(most, bend(n))), 0);
  expect(Math.max(bend(wave.length), bend(wave.length + 1))).toBeLessThanOrEqual(inside);

  const peak = wave.reduce((most, value) => Math.max(most, Math.abs(value)), 0);
  const loudness = Math.sqrt(wave.reduce((sum, value) => sum + value * value, 0) / wave.length);
  expect(decibels(peak)).toBeLessThan(-1);
  expect(decibels(loudness)).toBeGreaterThan(-22);
  expect(decibels(loudness)).toBeLessThan(-9);
});
