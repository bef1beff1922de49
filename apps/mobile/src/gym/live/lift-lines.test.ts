/*
 * Checks what is worked out from a lift's numbers: the plates for a side, the lines about its
 * past, the next warm-up and whether a set is a record.
 */
import type { PersonalRecord } from '@brovik/shared';
import { expect, test } from 'vitest';

import type { LiveExercise, LiveSet } from '@/gym/session';

import { historyLine, isRecord, machineHistoryLine, nextWarmup, plateLine } from './lift-lines';

const set = (weight: string, reps = '5', kind?: LiveSet['kind']): LiveSet => ({
  weight,
  reps,
  done: false,
  ...(kind && { kind }),
});
const record = (best1RM: number, weightLb = 180, reps = 4) =>
  ({ best1RM, bestSet: { weightLb, reps } }) as PersonalRecord;
/**
 * The warm-up comes first and is the heaviest, so taking it for the last result would show 200 × 3
 * instead of 135 × 8.
 */
const last = {
  date: '2026-03-02',
  title: 'Push',
  sets: [
    { weightLb: 200, reps: 3, kind: 'warmup' as const },
    { weightLb: 135, reps: 8 },
    { weightLb: 135, reps: 6 },
  ],
};

// The bar is in pounds whatever the unit of the weight. 225 less 45 leaves 90 for each side; in
// kilograms the 33 lb bar counts as 15, and 62.5 leaves 23.75 a side. What plates can't make up,
// like 226, gives no line.
test.each([
  ['225', 'lb', 45, '45 + 45 / side'],
  ['45', 'lb', 45, 'Empty bar'],
  ['226', 'lb', 45, undefined],
  ['', 'lb', 45, undefined],
  ['100', 'kg', 45, '25 + 15 / side'],
  ['62,5', 'kg', 33, '20 + 2.5 + 1.25 / side'],
] as const)('the plates for %s %s on a bar of %i lb', (weight, unit, bar, plates) => {
  expect(plateLine(weight, unit, bar)).toBe(plates);
});

test('a lift’s history in a line', () => {
  expect(historyLine({ last, best: record(204) }, 'lb', false)).toBe('Last 135 × 8 · Best 180 × 4');
  expect(historyLine({ best: record(0, 0, 12) }, 'lb', true)).toBe('First time — this sets your baseline');
  expect(historyLine({}, 'lb', false)).toBeUndefined();
  expect(machineHistoryLine({}, 'lb', 'B')).toBe('First time on B');
  // 135 lb is about 61.2 kg, and the pattern leaves the rounding open.
  expect(machineHistoryLine({ last }, 'kg', 'B')).toMatch(
    /^Last\u00a0on\u00a0B\u00a061(\.5|\.0)?\u00a0×\u00a08 · .*2$/,
  );
});

// The steps come to about 50, 70 and 85 % of the working weight: 67.5, 94.5 and 114.75 become 70,
// 95 and 115.
test.each([
  ['lb', '135', ['70 × 8', '95 × 5', '115 × 3', ' × ']],
  ['kg', '90', ['45 × 8', '62.5 × 5', '77.5 × 3', ' × ']],
] as const)('warm-ups in %s lead up to the working weight, then come empty ones', (unit, weight, warmups) => {
  const exercise: LiveExercise = { name: 'Bench press', restSec: 90, sets: [set(weight)] };
  const added: string[] = [];
  for (let press = 0; press < 4; press += 1) {
    const next = nextWarmup(exercise, unit, undefined, 45);
    added.push(`${next.weight} × ${next.reps}`);
    // Each warm-up has to join the sets before the next press, because the next step depends on
    // those already there.
    exercise.sets.unshift(next);
  }
  expect(added).toEqual(warmups);
});

// 180 × 4 beats an old best of 200 but not 203.6, which is too close. A warm-up doesn't count, nor
// does a set when the old best is 0.
test.each([
  [set('180', '4'), 200, true],
  [set('189', '2'), 200, true],
  [set('180', '4'), 203.6, false],
  [set('180', '4', 'warmup'), 200, false],
  [set('180', '4'), 0, false],
])('a record beats the old one clearly', (done, best, isNew) => {
  expect(isRecord(done, 'lb', record(best))).toBe(isNew);
});
