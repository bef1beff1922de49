import { type DayDate, type Workout, WorkoutSchema } from '@brovik/shared';
import { kind, type Records } from '../store/records';
import { HEALTH_WORKOUTS } from '../you/settings';

/** Workouts that the user logged, by their id. */
export const WORKOUTS = kind('workout', WorkoutSchema);

/** Logged workouts, oldest first. */
export const workoutsOf = (records: Records, userId: string): Workout[] =>
  records
    .of(userId)
    .list(WORKOUTS)
    .sort((a, b) => a.date.localeCompare(b.date) || a.createdAt.localeCompare(b.createdAt));

/** The day of every workout, logged or from the phone's health store. */
export const workoutDays = (records: Records, userId: string): DayDate[] =>
  [WORKOUTS, HEALTH_WORKOUTS].flatMap((kind) =>
    records
      .of(userId)
      .list<{ date: DayDate }>(kind)
      .map(({ date }) => date),
  );
