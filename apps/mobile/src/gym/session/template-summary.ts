/*
 * Derives what can be told about a program day before it is lifted: its length, its muscles and
 * how hard it works them. Lifts are looked up in the shared catalogue, and one it doesn't know
 * still counts towards the time but adds no muscles.
 */
import {
  EXERCISE_BY_ID,
  type GymMuscle,
  sessionIntensity,
  sumOf,
  type WorkoutTemplate,
} from '@brovik/shared';

import { restFor } from './plan-lift';

/** The seconds that a set takes, its rest aside. */
const SET_SEC = 40;

const liftsOf = ({ exercises }: WorkoutTemplate) =>
  exercises.map((te) => ({ te, ex: EXERCISE_BY_ID.get(te.exerciseId) }));

/**
 * Three sets with 120 seconds of rest and two with 45 make 480 + 170 = 650 seconds, so 11 minutes.
 */
export const templateMinutes = (template: WorkoutTemplate): number =>
  Math.round(sumOf(liftsOf(template), ({ te, ex }) => te.sets * (restFor(ex, te) + SET_SEC)) / 60);

/** What the day trains first, then what helps. */
export function templateMuscles(template: WorkoutTemplate): GymMuscle[] {
  // The set keeps first occurrences, so a muscle that is primary anywhere stays ahead of the
  // helpers.
  const lifts = liftsOf(template);
  return [
    ...new Set([
      ...lifts.flatMap(({ ex }) => ex?.primary ?? []),
      ...lifts.flatMap(({ ex }) => ex?.secondary ?? []),
    ]),
  ];
}

export const templateIntensity = ({ exercises }: WorkoutTemplate): Partial<Record<GymMuscle, number>> =>
  sessionIntensity(exercises.map((te) => te.exerciseId));
