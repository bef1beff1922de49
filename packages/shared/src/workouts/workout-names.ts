import { trainedAs } from './exercises/match-exercise';
import type { ExerciseCategory } from './muscles';
import type { GymExerciseLog, GymWorkout } from './workout-records';

type TrainedCategory = Exclude<ExerciseCategory, 'core' | 'cardio'>;

const DAY_NAME: Record<TrainedCategory, string> = {
  legs: 'Leg day',
  chest: 'Chest day',
  back: 'Back day',
  shoulders: 'Shoulder day',
  arms: 'Arm day',
};

/** What a workout was, by the muscles that got its sets. */
export function workoutDayName(exercises: readonly GymExerciseLog[]): string | undefined {
  const sets: Record<TrainedCategory, number> = { legs: 0, chest: 0, back: 0, shoulders: 0, arms: 0 };
  let total = 0;
  for (const log of exercises) {
    const category = trainedAs(log.name, log.exerciseId)?.category;
    if (!category || category === 'core' || category === 'cardio') continue;
    sets[category] += log.sets.length;
    total += log.sets.length;
  }
  if (total === 0) return undefined;

  const most = (count: number) => count / total >= 0.7;
  for (const category of Object.keys(DAY_NAME) as TrainedCategory[]) {
    if (most(sets[category])) return DAY_NAME[category];
  }
  if (sets.legs / total >= 0.3) return 'Full body';
  if (most(sets.chest + sets.shoulders)) return 'Push day';
  if (most(sets.back + sets.arms)) return 'Pull day';
  return 'Upper body';
}

const PLAIN_TITLES = new Set(['', 'workout', 'lift', 'lifting', 'gym', 'session']);

/** Whether a title says nothing about its workout. */
export const plainWorkoutTitle = (title = ''): boolean => PLAIN_TITLES.has(title.trim().toLowerCase());

/** What a workout is called: where its title says nothing, by the name that the user gave its post. */
export const workoutName = ({ title, caption }: Pick<GymWorkout, 'title' | 'caption'>): string =>
  (plainWorkoutTitle(title) && caption) || title;
