import { type DayDate, type GymWorkout, isCardio } from '@brovik/shared';

import { dayDate } from '@/gym/session';

export const HISTORY_FILTERS = [
  { value: 'all', label: 'All' },
  { value: 'lifting', label: 'Lifting' },
  { value: 'running', label: 'Running' },
  { value: 'prs', label: 'PRs' },
] as const;
export type HistoryFilter = (typeof HISTORY_FILTERS)[number]['value'];

export const historyFilter = (text?: string): HistoryFilter =>
  HISTORY_FILTERS.find(({ value }) => value === text)?.value ?? 'all';

/** `records` are the ids of the workouts that set one. */
export function filtered(
  workouts: readonly GymWorkout[],
  filter: HistoryFilter,
  records: ReadonlySet<string>,
): readonly GymWorkout[] {
  if (filter === 'all') return workouts;
  if (filter === 'prs') return workouts.filter(({ id }) => records.has(id));
  return workouts.filter((workout) => isCardio(workout) === (filter === 'running'));
}

const MONTH = new Intl.DateTimeFormat(undefined, { month: 'long', year: 'numeric' });
const monthOf = (day: DayDate) => day.slice(0, 7);

/** "March 2026" */
export const monthName = (day: DayDate): string => MONTH.format(dayDate(`${monthOf(day)}-01`));

export interface HistoryMonth {
  title: string;
  workouts: GymWorkout[];
}

/** By month, in the order given. */
export function byMonth(workouts: readonly GymWorkout[], today: DayDate): HistoryMonth[] {
  const months = new Map<string, HistoryMonth>();
  for (const workout of workouts) {
    const month = monthOf(workout.date);
    const known = months.get(month);
    if (known) known.workouts.push(workout);
    else {
      const title = month === monthOf(today) ? 'This month' : monthName(workout.date);
      months.set(month, { title, workouts: [workout] });
    }
  }
  return [...months.values()];
}
