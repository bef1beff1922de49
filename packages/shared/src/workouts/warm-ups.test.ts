/*
 * Checks the warm-up steps for a top weight, and when a rule's own plan gives way to the warm-ups
 * of last time.
 */
import { expect, test } from 'vitest';
import { type ProgressionRule, ProgressionRuleSchema } from './program-records';
import { sets } from './test-workouts';
import { warmupSets, warmupsFor } from './warm-ups';

const rule = (changes: Partial<ProgressionRule>) => ProgressionRuleSchema.parse(changes);
const linear = rule({ kind: 'linear', repMin: 5, repMax: 5, incLb: 10 });

// 65 is the lightest top weight with warm-ups, the bar's 45 plus 20. Half of it is 32.5, which is
// raised to the bar. For 225 the steps of 112.5, 157.5 and 191.25 round to 115, 160 and 190.
test('warm-ups step up to the top weight', () => {
  const steps = (topLb: number) => warmupSets(topLb).map(({ weightLb, reps }) => [weightLb, reps]);
  expect(steps(64)).toEqual([]);
  expect(steps(65)).toEqual([
    [45, 8],
    [45, 5],
    [55, 3],
  ]);
  expect(steps(225)).toEqual([
    [115, 8],
    [160, 5],
    [190, 3],
  ]);
});

// A warm-up of 0 × 5 is kept, since it has reps, but 0 × 0 is dropped. At 50 the rule plans
// nothing, so last time's sets return.
test("the rule's warm-ups follow the weight; without them last time's come again", () => {
  const last = sets(
    [95, 5, { kind: 'warmup' }],
    [0, 5, { kind: 'warmup' }],
    [0, 0, { kind: 'warmup' }],
    [225, 5],
  );
  expect(warmupsFor(linear, last, 225)).toEqual(last.slice(0, 2));
  expect(warmupsFor(linear, undefined, 225)).toEqual([]);
  expect(warmupsFor(rule({ warmup: true }), last, 225)).toEqual(warmupSets(225));
  expect(warmupsFor(rule({ warmup: true }), last, 50)).toEqual(last.slice(0, 2));
  expect(warmupsFor(rule({ warmup: true }), undefined, undefined)).toEqual([]);
});
