/*
 * Times the gym screens' calculations over one made-up history, so a slowdown that grows with the
 * number of saved workouts shows up. The fixtures are built once when the module loads, outside
 * the timed callbacks: `lifts` feeds all of them, while `last`, `prefs` and `plan` are only inputs
 * for starting a workout.
 */
import {
  addDaysIso,
  buildLastByExercise,
  computePRs,
  GymPrefsSchema,
  type GymWorkout,
  PROGRAMS,
  setsPerMuscle,
} from '@brovik/shared';
import { bench, describe } from 'vitest';

import { sessionFromTemplate } from '../session';
import { recentSets } from '../widgets/use-recent-sets';
import { todayView } from './today-view';

const WORKOUTS = 500;
const today = '2026-03-09';
const program = { programId: 'upper_lower' as const, startedOn: '2026-01-05', weeks: 8 };
const days = PROGRAMS[0]?.days ?? [];

/** Nearly three years of the program, newest first. */
const lifts = Array.from({ length: WORKOUTS }, (_, back): GymWorkout => {
  const day = days[(WORKOUTS - back) % days.length];
  // Workouts lie two days apart and none falls on today: back 0 gives 2026-03-07, so `todayView`
  // finds nothing done yet.
  const date = addDaysIso(today, -2 * (back + 1));
  return {
    id: String(back),
    date,
    createdAt: `${date}T18:00:00.000Z`,
    title: day?.name ?? '',
    templateId: day?.id,
    exercises: (day?.exercises ?? []).map(({ exerciseId, sets, reps }, place) => ({
      name: exerciseId,
      exerciseId,
      // Machines keep their history apart, which is the dearest case.
      machine: place % 2 ? 'A' : 'B',
      sets: Array.from({ length: sets }, () => ({ weightLb: 100 + (back % 40), reps, targetReps: reps })),
    })),
  };
});
const last = buildLastByExercise(lifts);
const prefs = GymPrefsSchema.parse({});
const plan = todayView(program, lifts, {}, today);

describe(`with ${WORKOUTS} saved workouts`, () => {
  bench("today's plan", () => {
    todayView(program, lifts, {}, today);
  });
  bench("the week's muscle volume", () => {
    recentSets(lifts, today, 'lb');
  });
  bench('a workout with its weights, from the tap on Start', () => {
    // `todayView` may return undefined, so the check satisfies the types; without a plan this
    // would time an empty callback.
    if (plan) sessionFromTemplate(plan.template, lifts, last, prefs, today);
  });
  bench('every record and last time, once after each change', () => {
    buildLastByExercise(lifts);
    computePRs(lifts);
  });
  bench('the muscle volume of all of them', () => {
    setsPerMuscle(lifts);
  });
});
