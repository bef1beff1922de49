import type { GymWorkout } from './workout-records';

type Dated = Pick<GymWorkout, 'date' | 'createdAt'>;

const compare = (a: string, b: string): number => (a < b ? -1 : a > b ? 1 : 0);
const byTime = (a: Dated, b: Dated): number => compare(a.date, b.date) || compare(a.createdAt, b.createdAt);

/** By day, and within a day in the order in which they were saved. */
export const oldestFirst = <Workout extends Dated>(workouts: readonly Workout[]): Workout[] =>
  [...workouts].sort(byTime);

export const newestFirst = <Workout extends Dated>(workouts: readonly Workout[]): Workout[] =>
  [...workouts].sort((a, b) => byTime(b, a));
