/*
 * Checks which goal follows from a lift's last sets, which rule a lift gets by default and how
 * missed sessions are counted. The tables hand made-up sets straight to nextTarget with a number
 * of earlier misses; the last test derives such numbers from a history of workouts, newest first.
 * The shared rules take their missing fields from the schema, so new defaults there change the
 * goals expected here.
 */
import { expect, test } from 'vitest';
import { LB_PER_KG } from '../mass';
import { roundTo } from '../numbers';
import { EXERCISE_BY_ID } from './exercises/library';
import { type ProgressionRule, ProgressionRuleSchema } from './program-records';
import { defaultRule, missesBeforeLast, missStreak, nextTarget, ruleLabel } from './progression';
import { lift, sets, workout } from './test-workouts';
import type { GymSet } from './workout-records';

const rule = (changes: Partial<ProgressionRule>) => ProgressionRuleSchema.parse(changes);
const double = rule({});
const linear = rule({ kind: 'linear', repMin: 5, repMax: 5, incLb: 10 });
const sameWeight = (missed: string) => `Missed ${missed}. Same weight next time.`;
/**
 * The note fixes 3 sessions and 10 %, so this fits only rules that keep the default deloadAfter
 * and deloadPct.
 */
const deload = (weightLb: number, reps: number) => ({
  weightLb,
  reps,
  changed: true,
  deload: true,
  note: 'Missed reps 3 sessions in a row. Deload −10%.',
});

// Two earlier misses plus this one reach deloadAfter = 3. 20 lb less 10 % is 18, which steps of 5
// would round back to 20, so steps of 2.5 give 17.5; a weight of 0 has nothing to drop and stays.
test.each<[rule: ProgressionRule, last: GymSet[], target: object | undefined, missesBefore?: number]>([
  [double, sets([100, 12], [100, 12], [100, 11]), { weightLb: 100, reps: 12, changed: true }],
  [double, sets([100, 12], [100, 12], [100, 12]), { weightLb: 105, reps: 8, changed: true }],
  [
    double,
    sets([100, 9], [100, 7]),
    { weightLb: 100, reps: 8, changed: false, note: sameWeight('1 rep') },
    1,
  ],
  [double, sets([100, 9], [100, 7]), deload(90, 8), 2],
  [double, sets([137.5, 7]), deload(125, 8), 2],
  [double, sets([20, 7]), deload(17.5, 8), 2],
  [double, sets([5, 7]), deload(2.5, 8), 2],
  [double, sets([0, 7]), { weightLb: 0, reps: 8, changed: false, note: sameWeight('1 rep') }, 2],
  [double, sets([100, 0]), { weightLb: 100, reps: 8, changed: false, note: sameWeight('8 reps') }],
  // Only the sets at the top weight decide.
  [double, sets([100, 8], [105, 3]), { weightLb: 105, reps: 8, changed: false, note: sameWeight('5 reps') }],
  [linear, sets([225, 5], [225, 5], [215, 3]), { weightLb: 235, reps: 5, changed: true }],
  [
    linear,
    sets([225, 5], [225, 5], [225, 3]),
    { weightLb: 225, reps: 5, changed: false, note: sameWeight('2 reps') },
  ],
  // A set's own goal comes first, and reps above it make up for nothing.
  [
    linear,
    sets([225, 7, { targetReps: 8 }], [225, 9]),
    { weightLb: 225, reps: 5, changed: false, note: sameWeight('1 rep') },
  ],
  [linear, sets([225, 4]), deload(205, 5), 2],
  [double, sets([0, 20], [0, 18]), { weightLb: 0, reps: 19, changed: true }],
  [rule({ kind: 'custom' }), sets([80, 6]), { weightLb: 80, reps: 5, changed: false }],
  [double, sets([45, 10, { kind: 'warmup' }], [100, 8, { done: false }], [0, 0]), undefined],
])('the next target %#', (each, last, target, missesBefore) => {
  expect(nextTarget(each, last, 5, missesBefore)).toEqual(target);
});

test.each([
  [105, 95],
  [70, 62.5],
  [12.5, 10],
  [12, 10],
  [7, 6.5],
])('a deload from %f kg goes down to what a gym has: %f kg', (kg, lighter) => {
  // Four reps against a goal of 5, after two misses, bring a deload. Weights go in and come out in
  // pounds even when the lift is loaded in kilograms.
  const target = nextTarget(linear, sets([roundTo(kg * LB_PER_KG, 3), 4]), 5, 2, 'kg');
  expect(target?.weightLb).toBeCloseTo(lighter * LB_PER_KG, 2);
});

// Zero planned reps count as none: 'bench_press' falls back to 5 and 'my_lift' to 8–12.
test.each([
  ['back_squat', 6, 'Linear: hit 6 reps, then +10 lb'],
  ['bench_press', undefined, 'Linear: hit 5 reps, then +5 lb'],
  ['db_bench_press', 10, 'Double: 10–14 reps, then +5 lb'],
  ['my_lift', undefined, 'Double: 8–12 reps, then +5 lb'],
  ['my_lift', 0, 'Double: 8–12 reps, then +5 lb'],
  ['bench_press', 0, 'Linear: hit 5 reps, then +5 lb'],
])('the default rule of %s', (id, reps, label) => {
  expect(ruleLabel(defaultRule(EXERCISE_BY_ID.get(id), reps))).toBe(label);
});

/**
 * The first set meets its goal of 5, so the second alone decides whether the session was a miss.
 */
const squat = (date: string, reps: number) =>
  workout(date, [lift('Squat', sets([200, 5, { targetReps: 5 }], [200, reps, { targetReps: 5 }]))]);

test('missed sessions in a row, over workouts without the lift', () => {
  const history = [
    workout('2024-03-09'),
    squat('2024-03-08', 4),
    squat('2024-03-06', 5),
    squat('2024-03-04', 3),
  ];
  expect(missStreak(history, 'back_squat')).toBe(1);
  // The newest squat session, itself a miss, is left out of this count; the one before it met its
  // goal, which ends the streak at 0.
  expect(missesBeforeLast(history, 'back_squat')).toBe(0);
  expect(missesBeforeLast([squat('2024-03-11', 5), ...history], 'back_squat')).toBe(1);
});
