import {
  type DayDate,
  type GymWorkout,
  GymWorkoutSchema,
  type HealthWorkout,
  type ImportedActivity,
  oldestFirst,
  type Workout,
} from '@brovik/shared';
import { newId } from '../store/ids';
import { kind, type Records } from '../store/records';
import { iso } from '../time';

/** Workouts that the user logged or imported, by their id. */
export const WORKOUTS = kind('workout', GymWorkoutSchema);

/** Oldest first. */
export const gymWorkoutsOf = (records: Records, userId: string): GymWorkout[] =>
  oldestFirst(records.of(userId).list(WORKOUTS));

/** Logged workouts as older versions of the app know them, oldest first. */
export const workoutsOf = (records: Records, userId: string): Workout[] =>
  gymWorkoutsOf(records, userId)
    .filter((workout) => !workout.externalId)
    .map((workout) => ({ ...workout, userId }));

/** The day of every workout. */
export const workoutDays = (records: Records, userId: string): DayDate[] =>
  records
    .of(userId)
    .list(WORKOUTS)
    .map(({ date }) => date);

const KM_PER_MILE = 1.609344;
const IMPORTED_TITLE: Record<ImportedActivity, string> = {
  lifting: 'Workout',
  running: 'Run',
  cycling: 'Ride',
  walking: 'Walk',
  swimming: 'Swim',
  classes: 'Class',
  other: 'Workout',
};

/** Takes a workout from the phone's health store into the log; only its user sees it. */
export function addImported(records: Records, userId: string, workout: HealthWorkout, now: number) {
  const { externalId, activity, date, startAt, endAt, durationMin, distanceKm, kcal, sourceName } = workout;
  const id = newId(now);
  const imported: GymWorkout = {
    id,
    createdAt: iso(now),
    date,
    title: IMPORTED_TITLE[activity],
    exercises: [],
    private: true,
    activity,
    externalId,
    source: sourceName ? `healthkit:${sourceName}` : 'healthkit',
    startedAt: startAt,
    endedAt: endAt,
    durationMin,
    ...(distanceKm !== undefined && { distanceMi: distanceKm / KM_PER_MILE }),
    ...(kcal !== undefined && { kcal }),
  };
  records.of(userId).put(WORKOUTS, imported, id);
}
