/*
 * Measures the history and progress calculations on a year of made-up lifting. The data is built
 * once outside the benchmarks, so its cost isn't counted.
 */
import { addDaysIso, computePRs, type GymWorkout, setsPerMuscleAvg4w } from '@brovik/shared';
import { bench, describe } from 'vitest';

import { recordLogs } from '../exercises/lift-history';
import { historyMonths } from './history';
import { liftTrend, topLifts } from './progress';

const DAYS = 365;
const today = '2026-03-09';
const names = ['Bench press', 'Squat', 'Deadlift', 'Overhead press', 'Dumbbell curl', 'Sled drag home'];

/** A workout a day, newest first. */
const lifts = Array.from({ length: DAYS }, (_, back): GymWorkout => {
  const date = addDaysIso(today, -back);
  // Weights fall by a quarter pound per day back, from 300 today to 209 at the oldest, so the
  // trend has a slope.
  const sets = Array.from({ length: 4 }, () => ({ weightLb: 300 - back / 4, reps: 8 }));
  return { id: date, date, createdAt: date, title: 'Push', exercises: names.map((name) => ({ name, sets })) };
});
/**
 * The lift is picked beforehand to keep computePRs out of the timing.
 */
const [top] = topLifts(computePRs(lifts));

describe(`a year with ${DAYS} workouts`, () => {
  bench('the history', () => {
    recordLogs(lifts);
    historyMonths(lifts, today);
  });
  bench('the progress of a lift and of all muscles', () => {
    liftTrend(lifts, top?.key ?? '', today, 'lb');
    setsPerMuscleAvg4w(lifts, today);
  });
});
