/*
 * Checks how a live session becomes a saved workout: what is kept, how long it lasted, and that
 * impossible numbers still pass the schema. The clock is faked because the end of a workout
 * depends on the time at which it is saved.
 */
import { GymWorkoutInputSchema, MAX_EXERCISE_SEC } from '@brovik/shared';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';

import type { LiveSession, LiveSet } from '@/gym/session';

import { liveWorkoutInput } from './workout-input';

const start = new Date('2026-03-09T18:00:00Z').getTime();
/**
 * `afterSec` counts from the start of the workout, so the default set is checked off after one
 * minute.
 */
const done = (weight: string, reps: string, afterSec = 60): LiveSet => ({
  weight,
  reps,
  done: true,
  doneAt: start + afterSec * 1000,
});
const workout: LiveSession = {
  date: '2026-03-09',
  title: 'Push',
  startedAt: start,
  current: 0,
  savedAt: start,
  unit: 'lb',
  exercises: [],
};
const lift = { name: 'Bench press', exerciseId: 'bench_press', restSec: 90 };

beforeEach(() => {
  // Only `Date` is faked, and timers run as usual. It stands 20 seconds after the start, which the
  // first test sees as a duration of 1, the least there is.
  vi.useFakeTimers({ toFake: ['Date'], now: start + 20_000 });
});
afterEach(() => vi.useRealTimers());

test('only what was checked off is saved, in pounds, and a note without a set', () => {
  // The squat has neither a checked set nor a note and falls out. That leaves the bench press
  // alone in "ss1", so its superset goes too.
  const input = liveWorkoutInput({
    ...workout,
    notes: '  ',
    exercises: [
      {
        ...lift,
        unit: 'kg',
        superset: 'ss1',
        swappedFrom: { name: 'Dips', exerciseId: 'dips', restSec: 60, sets: [] },
        sets: [done('62,5', '8'), { ...done('65', '7'), done: false }],
      },
      { name: 'Squat', restSec: 90, superset: 'ss1', sets: [{ ...done('100', '5'), done: false }] },
      { name: ' Curl ', restSec: 60, notes: ' sore elbow ', sets: [] },
    ],
  });
  // "62,5" is read with its decimal comma: 62.5 kg × 2.20462 is 137.789 lb.
  expect(input).toEqual({
    date: '2026-03-09',
    title: 'Push',
    startedAt: '2026-03-09T18:00:00.000Z',
    endedAt: '2026-03-09T18:00:20.000Z',
    durationMin: 1,
    exercises: [
      {
        name: 'Bench press',
        exerciseId: 'bench_press',
        swappedFrom: 'dips',
        durationSec: 60,
        sets: [{ weightLb: 137.789, reps: 8, done: true, kind: 'working', restSec: 90 }],
      },
      { name: 'Curl', notes: 'sore elbow', sets: [] },
    ],
  });
});

// Each row has the hours from start to saving, what differs in the session, and the minutes
// expected. After 14 hours the end falls back to the last set at 40 minutes or to `finishedAt` at
// 50, while 1.5 hours count in full as 90.
test.each([
  ['finished the next morning', 14, {}, 40],
  ['finished in the evening, saved the next morning', 14, { finishedAt: start + 50 * 60_000 }, 50],
  ['finished without a connection, saved an hour later', 1.8, { finishedAt: start + 50 * 60_000 }, 50],
  ['with a set checked off the next morning', 14, { late: 13 }, 40],
  ['finished an hour after its last set', 1.5, {}, 90],
])(
  'a workout lasts no night: %s',
  (_, hours, { late, ...more }: { late?: number; finishedAt?: number }, minutes) => {
    vi.setSystemTime(start + hours * 3_600_000);
    const sets = [
      done('100', '5', 20 * 60),
      done('100', '5', 40 * 60),
      ...(late ? [done('100', '5', late * 3600)] : []),
    ];
    const input = liveWorkoutInput({ ...workout, ...more, exercises: [{ ...lift, sets }] });
    // The lift's own time ends with the set at 40 minutes in every row, even when another was
    // checked off 13 hours after the start.
    expect(input).toMatchObject({
      durationMin: minutes,
      endedAt: new Date(start + minutes * 60_000).toISOString(),
      exercises: [{ durationSec: 40 * 60 }],
    });
  },
);

test('a workout with numbers that can’t be is saved all the same', () => {
  // Twelve blocks, each with too many minutes and too high a pulse, try the bounds for cardio.
  const cardio = Array.from({ length: 12 }, () => ({
    plan: { id: 'easy', name: 'Easy run', type: 'run' as const, minutes: 30 },
    placement: 'finisher' as const,
    minutes: 2500,
    avgHr: 300,
    done: true,
    doneAt: start,
  }));
  // Negative numbers become 0, and a set checked off after eight hours is held to the longest time
  // a lift may have.
  const exercises = [{ ...lift, sets: [done('-20', '-3', 8 * 3600)] }];
  const input = liveWorkoutInput({ ...workout, exercises, cardio });
  expect(GymWorkoutInputSchema.safeParse(input).error).toBeUndefined();
  expect(input.exercises[0]).toMatchObject({
    durationSec: MAX_EXERCISE_SEC,
    sets: [{ weightLb: 0, reps: 0 }],
  });
});
