/*
 * Feeds `fitWorkout` numbers out of bounds and checks that the result passes the input schema
 * unchanged. Times, weights, reps and rounds are moved to the nearest bound, while a heart rate or
 * distance out of range is left out.
 */
import { expect, test } from 'vitest';
import type { CardioBlock } from './cardio-records';
import { fitWorkout } from './fit-workout';
import { lift, sets } from './test-workouts';
import { GymWorkoutInputSchema } from './workout-records';

test('a workout left running overnight can be saved', () => {
  const run: CardioBlock = { name: 'Run', type: 'run', placement: 'finisher', minutes: 700 };
  // Minutes fit and stay; rounds drop from 50 to 40; distance and heart rate disappear.
  const typed = { ...run, minutes: 20, distanceMi: 2500, avgHr: 250, rounds: 50 };
  const fitted = fitWorkout({
    date: '2024-03-04',
    title: 'Push',
    exercises: [
      lift('Bench', sets([-5, 8, { kind: 'warmup' }], [45, 1e20]), { durationSec: 50_000, avgHr: 251 }),
      lift('Row', sets([45, 8.4]), { avgHr: 120.4 }),
    ],
    cardio: [run, typed, ...Array<CardioBlock>(10).fill({ ...run, minutes: 10, distanceMi: 1, avgHr: 120 })],
  });
  expect(GymWorkoutInputSchema.parse(fitted)).toEqual(fitted);
  // 251 is too high a heart rate and goes, while 120.4 is rounded to 120 and kept.
  expect(fitted.exercises).toEqual([
    lift('Bench', sets([0, 8, { kind: 'warmup' }], [45, Number.MAX_SAFE_INTEGER]), { durationSec: 21_600 }),
    lift('Row', sets([45, 8]), { avgHr: 120 }),
  ]);
  expect(fitted.cardio?.slice(0, 3)).toEqual([
    { ...run, minutes: 600 },
    { ...run, minutes: 20, rounds: 40 },
    { ...run, minutes: 10, distanceMi: 1, avgHr: 120 },
  ]);
});
