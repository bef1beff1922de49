/*
 * Checks the one-line text for an exercise's sets: equal or mixed repetitions, with one weight, a
 * range of weights or none.
 */
import { expect, test } from 'vitest';

import { setSummary } from './post-figures';

test.each([
  [[100, 100, 100], [8, 8, 8], '3 × 8 @ 100'],
  [[100, 105], [8, 8], '2 × 8 @ 100–105'],
  [[100, 105], [8, 6], '2 sets @ 100–105'],
  [[0, 0], [8, 6], '2 sets · bodyweight'],
])('sets of %j lb, %j times', (weights, reps, line) => {
  const sets = weights.map((weightLb, index) => ({ weightLb, reps: reps[index] ?? 0 }));
  expect(setSummary(sets, 'lb')).toBe(line);
});
