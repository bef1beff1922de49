/*
 * Builds workout records for tests from short arguments, with `more` spread last so that it
 * overrides any default.
 */
import type { GymExerciseLog, GymSet, GymWorkout } from './workout-records';

/** Sets written as weight × reps. */
export const sets = (...done: [weightLb: number, reps: number, more?: Partial<GymSet>][]): GymSet[] =>
  done.map(([weightLb, reps, more]) => ({ weightLb, reps, ...more }));

/**
 * A number for `done` means that many sets of 100 × 10.
 */
export const lift = (name: string, done: GymSet[] | number = 1, more?: Partial<GymExerciseLog>) => ({
  name,
  sets: typeof done === 'number' ? sets(...Array<[number, number]>(done).fill([100, 10])) : done,
  ...more,
});

/**
 * The id is the date, so two workouts of one day share an id unless `more` sets another.
 */
export const workout = (
  date: string,
  exercises: GymExerciseLog[] = [],
  more?: Partial<GymWorkout>,
): GymWorkout => ({
  id: date,
  createdAt: `${date}T18:00:00.000Z`,
  date,
  title: 'Workout',
  exercises,
  ...more,
});
