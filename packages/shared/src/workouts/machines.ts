import type { Exercise } from './exercises/exercise-table';
import { exerciseKey } from './exercises/match-exercise';
import type { GymExerciseLog, GymWorkout } from './workout-records';

/** Whether a lift keeps its history for each machine. */
export const machineLift = (exercise?: Exercise): boolean =>
  exercise !== undefined && ['machine', 'cable', 'smith'].includes(exercise.equipment);

export const machineOf = ({ machine }: Pick<GymExerciseLog, 'machine'>): string => machine ?? 'A';

/**
 * The workouts without the lift's entries on other machines. The very same list comes back when there
 * are none, so that a caller can tell whether anything changed.
 */
export function onMachine(
  workouts: readonly GymWorkout[],
  key: string,
  letter: string,
): readonly GymWorkout[] {
  const elsewhere = (log: GymExerciseLog) =>
    machineOf(log) !== letter && exerciseKey(log.name, log.exerciseId) === key;
  if (!workouts.some(({ exercises }) => exercises.some(elsewhere))) return workouts;
  return workouts.map((workout) => ({
    ...workout,
    exercises: workout.exercises.filter((log) => !elsewhere(log)),
  }));
}

/** The machine on which the lift was last done. */
export function lastMachine(
  workouts: readonly Pick<GymWorkout, 'date' | 'exercises'>[],
  key: string,
): string | undefined {
  let latest: { date: string; log: GymExerciseLog } | undefined;
  for (const { date, exercises } of workouts) {
    if (latest && date <= latest.date) continue;
    const log = exercises.findLast(
      (each) => each.sets.length > 0 && exerciseKey(each.name, each.exerciseId) === key,
    );
    if (log) latest = { date, log };
  }
  return latest && machineOf(latest.log);
}
