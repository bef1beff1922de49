import type { GymSet, GymWorkout } from '@brovik/shared';
import { expect, test } from 'vitest';

import { bestSet, liftEntries, maximumTrend, recordWorkouts } from './lift-history';

const bench = (date: string, weightLb: number, reps = 5, more: Partial<GymSet> = {}): GymWorkout => ({
  id: date,
  date,
  createdAt: date,
  title: 'Push',
  exercises: [
    { name: 'Bench press', exerciseId: 'bench_press', sets: [{ weightLb, reps, ...more }] },
    { name: 'Dips', sets: [], notes: ' ' },
  ],
});
const workouts = [
  bench('2026-03-09', 150),
  bench('2026-03-02', 140.3),
  bench('2026-02-23', 140),
  bench('2026-02-16', 300, 5, { kind: 'warmup' }),
  bench('2025-10-06', 130),
];

test('a record beats every earlier session clearly; the first session is none', () => {
  const entries = liftEntries(workouts, 'bench_press');
  expect([...recordWorkouts(workouts)].sort()).toEqual(['2026-02-23', '2026-03-09']);
  expect(bestSet(entries)).toMatchObject({ date: '2026-03-09', set: { weightLb: 150 } });
  expect(liftEntries(workouts, 'dips')).toEqual([]);
});

test('the trend shows the last twelve weeks, or older ones where those say too little', () => {
  const trend = maximumTrend(workouts, 'bench_press', '2026-03-10', 'lb');
  expect([trend.values.length, trend.gain, trend.weeks]).toEqual([3, 12, 2]);
  const later = maximumTrend(workouts, 'bench_press', '2026-09-01', 'lb');
  expect([later.values.length, later.weeks]).toEqual([4, 22]);
  expect(maximumTrend(workouts.slice(0, 1), 'bench_press', '2026-03-10', 'lb').gain).toBe(0);
});

test('without a load there is no estimate', () => {
  const unloaded = [bench('2026-03-09', 0, 15), bench('2026-03-02', 0, 12)];
  expect([bestSet(liftEntries(unloaded, 'bench_press')), recordWorkouts(unloaded).size]).toEqual([
    undefined,
    0,
  ]);
});
