/*
 * Checks the pure functions behind the history list and the progress page with small made-up
 * workouts, each built from a date plus the fields that matter to the case. Today is fixed at
 * 2026-03-10, a Tuesday, so the week under way starts on Monday 2026-03-09 and the limits of weeks
 * and months can be tested by single days. Lifts pass through computePRs before their top records
 * are read, as those functions take finished records and not workouts.
 */
import { computePRs, type GymWorkout } from '@brovik/shared';
import { expect, test } from 'vitest';

import { filtered, historyFilter, historyMonths } from './history';
import { best5k, gainLabel, liftBrag, liftTrend, runsOf, topLifts, weekBrag, weeklyMiles } from './progress';

const workout = (date: string, more: Partial<GymWorkout> = {}): GymWorkout => ({
  id: date,
  date,
  createdAt: '',
  title: '',
  exercises: [],
  ...more,
});
const run = (date: string, distanceMi: number, durationMin: number) =>
  workout(date, { activity: 'running', distanceMi, durationMin });

test('the history keeps the workouts of its filter, month by month', () => {
  const record = { name: 'Squat', sets: [] };
  const all = [
    workout('2026-03-09'),
    run('2026-03-02', 3, 25),
    workout('2025-03-02', { exercises: [record] }),
  ];
  // The set holds the very object that the third workout has in its exercises. Records are matched
  // by identity, so an equal copy would not be found.
  const ids = (text?: string) => filtered(all, historyFilter(text), new Set([record])).map(({ id }) => id);
  expect(ids('nonsense')).toHaveLength(3);
  expect(ids('lifting')).toEqual(['2026-03-09', '2025-03-02']);
  expect(ids('running')).toEqual(['2026-03-02']);
  expect(ids('prs')).toEqual(['2025-03-02']);
  // Both workouts of 2026-03 share a group, while the one from March 2025 gets its own with the
  // year, although the month is the same.
  expect(historyMonths(all, '2026-03-10').map(({ title, items }) => [title, items.length])).toEqual([
    ['This month', 2],
    ['March 2025', 1],
  ]);
});

test('a lift’s trend takes the last twelve weeks', () => {
  const bench = (date: string, weightLb: number) =>
    workout(date, { exercises: [{ name: 'Bench press', sets: [{ weightLb, reps: 1 }] }] });
  // 2025-12-22 is the Monday eleven weeks before 2026-03-09 and just falls within the trend. The
  // day before belongs to an older week and is dropped, or the gain would start from 100. So it is
  // 212 - 200 = 12 over 77 / 7 = 11 weeks.
  const lifts = [
    bench('2026-03-09', 212),
    bench('2026-03-02', 205),
    bench('2025-12-22', 200),
    bench('2025-12-21', 100),
  ];
  const trend = liftTrend(lifts, 'bench_press', '2026-03-10', 'lb');
  expect(trend.weeks.map(({ e1rm }) => e1rm)).toEqual([200, 205, 212]);
  const [record] = topLifts(computePRs(lifts));
  expect([gainLabel(trend), record && liftBrag(record, trend, 'lb')]).toEqual([
    '+12 in 11 wk',
    'Bench press est. max 212 lb (+12 in 11 wk)',
  ]);
  const pullUps = { name: 'Pull-ups', sets: [{ weightLb: 25, reps: 1 }] };
  const [own] = topLifts(computePRs([workout('2026-03-09', { exercises: [pullUps] })]));
  expect(own && liftBrag(own, { weeks: [], gain: 0 }, 'lb')).toBe(
    'Pull-ups est. max 25 lb by the added weight alone',
  );
  // With a single week the first and the last are the same, so nothing is gained.
  expect(liftTrend(lifts.slice(0, 1), 'bench_press', '2026-03-10', 'lb').gain).toBe(0);
});

test('who only runs tells others of miles, not of 0 lb', () => {
  expect([weekBrag(0, 'lb', 3.2), weekBrag(1200, 'lb', 3.2), weekBrag(0, 'lb')]).toEqual([
    '3.2 mi run this week',
    '1,200 lb lifted this week',
    '0 lb lifted this week',
  ]);
});

test('runs count by week, and only long ones for the best 5K', () => {
  const runs = [
    run('2026-03-09', 3.1, 24.8),
    run('2026-03-08', 2, 10),
    run('2026-03-02', 3, 10),
    run('2025-03-02', 9, 90),
  ];
  // 2026-03-08 is a Sunday and counts with Monday 2026-03-02, giving 2 + 3 = 5 miles. The run of
  // 2025 is older than the eight weeks and is left out.
  expect(weeklyMiles(runs, '2026-03-10').map(({ miles }) => miles)).toEqual([0, 0, 0, 0, 0, 0, 5, 3.1]);
  // 24.8 min over 3.1 mi is 480 s a mile, and 480 × 3.107 = 1491.36 s. The runs of 2 and 3 miles
  // are faster but too short to count.
  expect(best5k(runs)).toBeCloseTo(1491.36);
  expect(best5k(runs.slice(1, 3))).toBeUndefined();

  const block = { placement: 'finisher', minutes: 25, distanceMi: 2.6 } as const;
  const lifted = workout('2026-03-10', {
    durationMin: 70,
    cardio: [
      { ...block, name: 'Zone 2 run', type: 'run' },
      { ...block, name: 'Zone 2 ride', type: 'bike' },
    ],
  });
  const ridden = workout('2026-03-10', { activity: 'cycling', distanceMi: 9 });
  // The lifting workout becomes a run with the 25 minutes of its run block, not its own 70. The
  // ride block and the cycling workout yield nothing.
  expect(runsOf([lifted, ridden, ...runs])).toEqual([
    { ...lifted, durationMin: 25, distanceMi: 2.6 },
    ...runs,
  ]);
  // The filter called running is wider than runsOf: it keeps other cardio too.
  expect(filtered([lifted, ridden], 'running', new Set())).toHaveLength(2);
});
