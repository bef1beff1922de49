import { ARMS_EXERCISES } from './arms';
import { BACK_EXERCISES } from './back';
import { CARDIO_EXERCISES } from './cardio';
import { CHEST_EXERCISES } from './chest';
import { CORE_EXERCISES } from './core';
import type { Exercise } from './exercise-table';
import { FULL_BODY_EXERCISES } from './full-body';
import { LEGS_EXERCISES } from './legs';
import { SHOULDERS_EXERCISES } from './shoulders';

/** The library. Of two exercises that match a name equally well, the earlier one wins. */
export const EXERCISES: readonly Exercise[] = [
  ...CHEST_EXERCISES,
  ...BACK_EXERCISES,
  ...LEGS_EXERCISES,
  ...SHOULDERS_EXERCISES,
  ...ARMS_EXERCISES,
  ...CORE_EXERCISES,
  ...FULL_BODY_EXERCISES,
  ...CARDIO_EXERCISES,
];

export const EXERCISE_BY_ID: ReadonlyMap<string, Exercise> = new Map(
  EXERCISES.map((exercise) => [exercise.id, exercise]),
);

const WITHOUT_LOAD: ReadonlySet<Exercise['equipment']> = new Set(['bodyweight', 'cardio', 'other']);

/** Whether a lift is only done with a weight. */
export const needsLoad = ({ equipment }: Pick<Exercise, 'equipment'>): boolean =>
  !WITHOUT_LOAD.has(equipment);

/** Whether the weight of a lift helps: less of it is harder. */
export const isAssisted = (key: string): boolean => key === 'assisted_pull_up';
