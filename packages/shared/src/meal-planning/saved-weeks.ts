import type { DayDate } from '../date-schemas';
import { shortDate, weekRange } from '../date-words';
import { addDaysIso } from '../dates';
import { dotted } from '../words';

/** A saved meal-plan week at a glance. */
export interface MealWeekBrief {
  weekStart: DayDate;
  createdAt: string;
  store: string;
  totalUsd: number;
  /** The names of its dishes. */
  meals: string[];
  /** The things on its grocery list, and those not ticked yet. */
  items: number;
  left: number;
}

type SavedWeek = Pick<MealWeekBrief, 'weekStart' | 'createdAt'>;

export const weekHolds = (weekStart: DayDate, day: DayDate): boolean =>
  weekStart <= day && day <= addDaysIso(weekStart, 6);

/** Whether two weeks are versions of mostly the same days. */
export const isSameMealWeek = (weekStart: DayDate, other: DayDate): boolean =>
  addDaysIso(weekStart, -3) <= other && other <= addDaysIso(weekStart, 3);

function weekWhen(weekStart: DayDate, today: DayDate): string {
  if (weekHolds(weekStart, today)) return 'this week';
  if (today < weekStart && weekStart <= addDaysIso(today, 7)) return 'next week';
  return weekHolds(addDaysIso(weekStart, 7), today) ? 'last week' : '';
}

const builtText = (createdAt: string) =>
  Number.isNaN(Date.parse(createdAt)) ? '' : `built ${shortDate(createdAt)}`;

/** "Nov 7 – 13 · this week · built Nov 6": how a week is told from the other saved ones. */
export function savedWeekLabel(week: SavedWeek, weeks: readonly SavedWeek[], today: DayDate): string {
  const { weekStart, createdAt } = week;
  // Two versions are told apart by when they were built.
  const near = weeks.filter((other) => isSameMealWeek(weekStart, other.weekStart));
  return dotted(weekRange(weekStart), weekWhen(weekStart, today), near.length > 1 && builtText(createdAt));
}
