/*
 * Tests what is read out of a lift's past: its entries, best set, records, the trend of its
 * estimated maximum and the reps to start from. Lists of workouts run newest first, the order the
 * functions count on.
 */
import { GymPrefsSchema, type GymSet, type GymWorkout } from '@brovik/shared';
import { expect, test } from 'vitest';

import { bestSet, liftEntries, maximumTrend, recordLogs, startReps } from './lift-history';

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
/**
 * From the oldest on, 130 sets the mark, 140 beats it, 140.3 stays within the margin and 150 beats
 * it again. Were the warm-up at 300 counted, no later session could be a record.
 */
const workouts = [
  bench('2026-03-09', 150),
  bench('2026-03-02', 140.3),
  bench('2026-02-23', 140),
  bench('2026-02-16', 300, 5, { kind: 'warmup' }),
  bench('2025-10-06', 130),
];

test('a record beats every earlier session clearly; the first session is none', () => {
  const entries = liftEntries(workouts, 'bench_press');
  const records = recordLogs(workouts);
  const marked = entries.filter(({ log }) => records.has(log));
  expect(marked.map(({ workout }) => workout.date)).toEqual(['2026-03-09', '2026-02-23']);
  expect(bestSet(entries)).toMatchObject({ date: '2026-03-09', set: { weightLb: 150 } });
  expect(liftEntries(workouts, 'dips')).toEqual([]);
});

test('a lift that went on at another machine has both in its history, and no record for its first time', () => {
  const [press, other] = [bench('2026-03-02', 200), bench('2026-03-02', 300)];
  const day = { ...press, exercises: [...press.exercises, ...other.exercises] };
  const entries = liftEntries([day], 'bench_press');
  expect(entries.map(({ log }) => log.sets[0]?.weightLb)).toEqual([300, 200]);
  // Both logs are measured against earlier workouts before either raises the mark, so 300 does not
  // beat the 200 of the same day.
  expect(recordLogs([day]).size).toBe(0);

  const on = (machine: string, log = day.exercises[0]) => ({ name: '', sets: [], ...log, machine });
  const heavier = on('A', bench('', 210).exercises[0]);
  const first = on('B', bench('', 300).exercises[0]);
  // On A, 210 beats the older workout's 200; the 300 is the first on B and has nothing to beat.
  expect([...recordLogs([{ exercises: [heavier, first] }, { exercises: [on('A')] }])]).toEqual([heavier]);
  const since = [heavier, first].map((log) => ({ workout: day, log }));
  expect(bestSet(since)?.set.weightLb).toBe(210);
});

test('the trend shows the last twelve weeks, or older ones where those say too little', () => {
  const trend = maximumTrend(workouts, 'bench_press', '2026-03-10', 'lb');
  // Weeks from 2025-12-22 on count, which leaves October out. The gain is between estimated
  // maxima, hence 12 and not the 10 lb from 140 to 150.
  expect([trend.values.length, trend.gain, trend.weeks]).toEqual([3, 12, 2]);
  const later = maximumTrend(workouts, 'bench_press', '2026-09-01', 'lb');
  // The twelve weeks up to September hold no session, so the older four return, 154 days from
  // first to last.
  expect([later.values.length, later.weeks]).toEqual([4, 22]);
  expect(maximumTrend(workouts.slice(0, 1), 'bench_press', '2026-03-10', 'lb').gain).toBe(0);
});

test('without a load there is no estimate', () => {
  const unloaded = [bench('2026-03-09', 0, 15), bench('2026-03-02', 0, 12)];
  expect([bestSet(liftEntries(unloaded, 'bench_press')), recordLogs(unloaded).size]).toEqual([undefined, 0]);
});

test('reps go up from those of the program, not from last time’s higher goal', () => {
  const lifts = [bench('2026-03-09', 100, 10, { targetReps: 10 }), bench('2026-03-02', 100, 9)];
  const program = { programId: 'ppl', startedOn: '2026-03-02', weeks: 8 } as const;
  const reps = (...followed: (typeof program)[]) =>
    startReps(lifts, 'bench_press', GymPrefsSchema.parse({}), ...followed);
  // The program's own 8 comes first; without one, the 9 with which the weight of 100 was begun.
  // The goal of 10 counts in neither case.
  expect([reps(program), reps()]).toEqual([8, 9]);
});
