/*
 * Narrows the list of workouts to one filter and groups it under month titles. The filter usually
 * starts as text from outside, which historyFilter turns into a known value before filtered uses
 * it. The functions keep no state, and the given workouts are not changed.
 */
import { type DayDate, type GymExerciseLog, type GymWorkout, isCardio, isLifting } from '@brovik/shared';

import { byMonth, type Month, monthAndYear } from '@/gym/session';

export const HISTORY_FILTERS = [
  { value: 'all', label: 'All' },
  { value: 'lifting', label: 'Lifting' },
  { value: 'running', label: 'Cardio' },
  { value: 'prs', label: 'PRs' },
] as const;
export type HistoryFilter = (typeof HISTORY_FILTERS)[number]['value'];

/**
 * Missing or unknown text, such as "nonsense", gives the full history instead of an empty one.
 */
export const historyFilter = (text?: string): HistoryFilter =>
  HISTORY_FILTERS.find(({ value }) => value === text)?.value ?? 'all';

/** `records` are the entries that set one. */
export function filtered(
  workouts: readonly GymWorkout[],
  filter: HistoryFilter,
  records: ReadonlySet<GymExerciseLog>,
): readonly GymWorkout[] {
  if (filter === 'all') return workouts;
  // Looks entries up by identity, so the records must come from these same workout objects and not
  // from copies.
  if (filter === 'prs') return workouts.filter(({ exercises }) => exercises.some((log) => records.has(log)));
  if (filter === 'lifting') return workouts.filter(isLifting);
  // A workout that isn't cardio itself still counts here when it has at least one cardio block.
  return workouts.filter((workout) => isCardio(workout) || !!workout.cardio?.length);
}

/**
 * The first seven characters of a date are its year and month, so 2026-03-02 and 2026-03-10 both
 * compare as 2026-03.
 */
export const historyMonths = (workouts: readonly GymWorkout[], today: DayDate): Month<GymWorkout>[] =>
  byMonth(workouts, (first) =>
    first.slice(0, 7) === today.slice(0, 7) ? 'This month' : monthAndYear(first),
  );
