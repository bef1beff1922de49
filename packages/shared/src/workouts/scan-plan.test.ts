/*
 * Checks the path from a body scan's scores to a week of workouts: the tier a muscle lands in, the
 * lifts and sets that the days hold, and what gives way when time or equipment falls short. The
 * plan cases use one scan, whole, unless they bring their own, and small helpers flatten a plan
 * into strings and numbers to compare. The exact plans also depend on the lift pools and the week
 * builder, so a change there shows up here.
 */
import { describe, expect, it } from 'vitest';
import { sumOf } from '../numbers';
import { TARGET_MUSCLES } from './muscles';
import { liftTier, planTargets } from './plan-targets';
import type { PlanOptions } from './program-records';
import { DAY_SET_BUDGET, planFromScan } from './scan-plan';
import type { BodyScan } from './scan-records';

type Scores = Partial<Record<(typeof TARGET_MUSCLES)[number], [score: number, confidence: number]>>;

/**
 * The id has ten characters, while the ids of the days carry only its first eight, 'k7q2w9x4'.
 */
const scan = (scores: Scores): Pick<BodyScan, 'id' | 'muscles'> => ({
  id: 'k7q2w9x4m1',
  muscles: Object.fromEntries(
    Object.entries(scores).map(([muscle, [score, confidence]]) => [muscle, { score, confidence }]),
  ),
});

/**
 * Hamstrings at a confidence of 0.3 count as unscored. Of the ten others, chest, calves and rear
 * delts are lowest and become 'bring_up'; biceps and quads are highest and become 'keep'.
 */
const whole = scan({
  chest: [40, 0.9],
  lats: [55, 0.8],
  delts: [62, 0.7],
  rear_delts: [48, 0.5],
  biceps: [70, 0.9],
  triceps: [66, 0.8],
  abs: [58, 0.6],
  quads: [75, 0.9],
  hamstrings: [52, 0.3],
  glutes: [60, 0.7],
  calves: [45, 0.8],
});

const lifts = (options: Partial<PlanOptions>, from = whole) =>
  planFromScan(from, options).days.map(({ id, name, exercises }) => [
    id,
    name,
    exercises.map(({ exerciseId, sets, reps }) => `${exerciseId} ${sets} × ${reps}`).join(', '),
  ]);

/**
 * These are the sets that the finished days give, not those that the tiers asked for.
 */
const sets = (options: Partial<PlanOptions>) =>
  Object.values(planFromScan(whole, options).targets).map((target) => target.sets);

describe('a plan from a body scan', () => {
  it('cuts every muscle back until the days fit', () => {
    expect(lifts({})).toEqual([
      [
        'scan_k7q2w9x4_0',
        'Upper A',
        'bench_press 3 × 8, incline_db_press 3 × 8, barbell_row 4 × 8, face_pull 4 × 15, triceps_pushdown 2 × 12',
      ],
      [
        'scan_k7q2w9x4_1',
        'Lower A',
        'back_squat 3 × 6, hip_thrust 3 × 8, lying_leg_curl 4 × 12, seated_calf_raise 4 × 12, cable_crunch 3 × 12',
      ],
      [
        'scan_k7q2w9x4_2',
        'Upper B',
        'db_bench_press 3 × 8, chest_press_machine 2 × 8, pull_up 4 × 8, overhead_press 3 × 8, reverse_pec_deck 3 × 15, db_curl 3 × 12',
      ],
      [
        'scan_k7q2w9x4_3',
        'Lower B',
        'leg_press 3 × 8, romanian_deadlift 4 × 8, standing_calf_raise 4 × 12, hanging_leg_raise 3 × 12',
      ],
    ]);
    expect(sets({})).toEqual([11, 8, 9, 11, 7, 9, 8, 6, 10, 8, 10]);
    // Chest gets 3 + 3 + 3 + 2 = 11 sets of the 16 that its tier asks for, short of the 14.4 that
    // a full dose needs.
    expect(planFromScan(whole)).toMatchObject({
      fullDose: false,
      options: { days: 4, minutes: 60, equipment: 'full_gym' },
      targets: { chest: { tier: 'bring_up', score: 40 }, quads: { tier: 'keep', score: 75 } },
    });
  });

  it('gives the lowest scores a day of their own where there is time', () => {
    const options = { days: 5, minutes: 90 } as const;
    expect(lifts(options)[4]).toEqual([
      'scan_k7q2w9x4_4',
      'Bring-up day',
      'incline_bench_press 3 × 8, cable_fly 2 × 12, reverse_db_fly 3 × 15, seated_calf_raise 3 × 12, leg_press_calf_raise 2 × 12',
    ]);
    expect(sets(options)).toEqual([16, 14, 12, 16, 10, 12, 12, 10, 14, 12, 17]);
    expect(planFromScan(whole, options).fullDose).toBe(true);
  });

  it.each([
    [2, ['Full body A', 'Full body B'], [4, 4, 4, 4, 4, 5, 3, 2, 5, 4, 5]],
    [3, ['Full body A', 'Full body B', 'Full body C'], [7, 5, 6, 8, 5, 7, 5, 4, 6, 6, 7]],
    [
      6,
      ['Push A', 'Pull A', 'Legs A', 'Push B', 'Pull B', 'Legs B'],
      [16, 12, 12, 16, 10, 12, 8, 6, 10, 8, 10],
    ],
  ])('fills %i days a week', (days, names, weekly) => {
    expect(planFromScan(whole, { days }).days.map(({ name }) => name)).toEqual(names);
    expect(sets({ days })).toEqual(weekly);
  });

  it('drops the bring-up day of a scan that shows nothing', () => {
    // 0.39 is too low a confidence to count, so there is no lowest muscle and the fifth day ends
    // up without lifts, which drops it from the plan.
    const plan = lifts({ days: 5 }, scan({ chest: [40, 0.39] }));
    expect(plan.map(([id, name]) => [id, name])).toEqual([
      ['scan_k7q2w9x4_0', 'Upper A'],
      ['scan_k7q2w9x4_1', 'Lower A'],
      ['scan_k7q2w9x4_2', 'Upper B'],
      ['scan_k7q2w9x4_3', 'Lower B'],
    ]);
  });

  it('leaves out what the equipment cannot train', () => {
    const { targets, days } = planFromScan(whole, { equipment: 'bodyweight', minutes: 90 });
    // Tier and score stay as the scan set them; only the sets fall to 0, since the equipment
    // leaves no lift for calves.
    expect(targets.calves).toEqual({ tier: 'bring_up', score: 45, sets: 0 });
    const planned = days.flatMap(({ exercises }) => exercises.map(({ exerciseId }) => exerciseId));
    expect(planned).toContain('push_up');
    expect(planned).not.toContain('db_curl');
  });

  it('holds sane days for every choice of options', () => {
    for (const days of [2, 3, 4, 5, 6]) {
      for (const minutes of [45, 60, 75, 90] as const) {
        for (const equipment of ['full_gym', 'dumbbells', 'bodyweight'] as const) {
          for (const { exercises } of planFromScan(whole, { days, minutes, equipment }).days) {
            const ids = exercises.map(({ exerciseId }) => exerciseId);
            // A set drops duplicates, so equal sizes mean that no lift comes twice in a day.
            expect(new Set(ids).size).toBe(ids.length);
            expect(exercises.every((lift) => lift.sets >= 2 && lift.sets <= 4)).toBe(true);
            // No longer than asked for, unless every lift is down to its least.
            const total = sumOf(exercises, (lift) => lift.sets);
            // Trimming stops when even the largest lift is down to 2 sets. Such a day may exceed
            // its budget, but then its total is exactly twice its number of lifts.
            expect(total <= DAY_SET_BUDGET[minutes] || total === 2 * exercises.length).toBe(true);
          }
        }
      }
    }
  });

  // The cast gets 50 past the compiler, so the schema has to refuse it at run time; 7 days is over
  // its maximum of 6.
  it.each([{ days: 7 }, { minutes: 50 as 45 }])('refuses %o', (options) => {
    expect(() => planFromScan(whole, options)).toThrow();
  });
});

// With three scored muscles or fewer, none is kept. Chest and abs tie at 30 and chest wins,
// because sorting leaves ties in the order of TARGET_MUSCLES. A confidence of 0.4 just counts, so
// quads makes four scored muscles, and places 2 and 3 are kept.
it.each<[Scores, bringUp: string[], keep: string[]]>([
  [{}, [], []],
  [{ abs: [30, 1], chest: [40, 1] }, ['abs'], []],
  [{ abs: [30, 1], chest: [30, 1], lats: [50, 1] }, ['chest'], []],
  [{ abs: [30, 1], chest: [30, 1], lats: [50, 1], quads: [50, 0.4] }, ['chest'], ['lats', 'quads']],
])('puts the muscles of %o into their tiers', (scores, bringUp, keep) => {
  const targets = planTargets(scan(scores));
  const inTier = (tier: string) => TARGET_MUSCLES.filter((muscle) => targets[muscle].tier === tier);
  expect([inTier('bring_up'), inTier('keep')]).toEqual([bringUp, keep]);
});

it('knows the tier of a lift', () => {
  const targets = planTargets(whole);
  expect(liftTier('bench_press', targets)).toBe('bring_up');
  expect(liftTier('bench_press')).toBeUndefined();
  expect(liftTier('no_such_lift', targets)).toBeUndefined();
});
