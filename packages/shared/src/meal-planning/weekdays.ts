import type { DayDate } from '../date-schemas';
import { addDaysIso } from '../dates';

/** The meal planner counts weekdays from Monday 0 to Sunday 6. */
export const MEAL_DAY_LABEL = [
  'Monday',
  'Tuesday',
  'Wednesday',
  'Thursday',
  'Friday',
  'Saturday',
  'Sunday',
] as const;

export const FRIDAY = 4;
export const MONDAY = 0;
export const SUNDAY = 6;

const intoWeek = (day: number) => ((day % 7) + 7) % 7;

/** Weekdays as the records keep them: each once, ascending. */
export const sortedDays = (days: Iterable<number>): number[] => [...new Set(days)].sort((a, b) => a - b);

/** The weekday of a "YYYY-MM-DD" date, whatever the time zone. */
export const mealWeekday = (date: string): number => intoWeek(new Date(`${date}T00:00:00Z`).getUTCDay() - 1);

/** Where a weekday falls in a week that opens on `start`. */
export const mealDayOffset = (day: number, start: number): number => intoWeek(day - start);

/** The date of a weekday in the week that opens on `week`. */
export const mealDayDate = (week: DayDate, day: number): DayDate =>
  addDaysIso(week, mealDayOffset(day, mealWeekday(week)));

/** The weekdays in the order of a week that opens on `start`. */
export const mealWeekOrder = (start: number): number[] =>
  MEAL_DAY_LABEL.map((_, offset) => intoWeek(start + offset));

/** Days from the prep to eating on a weekday; below 0 for a day before the prep. */
export function mealDaysSincePrep(day: number, prepDay: number, weekOpens = MONDAY): number {
  if (weekOpens === prepDay) return mealDayOffset(day, prepDay);
  // A prep at the weekend is the one before the week.
  return prepDay > FRIDAY ? day + 7 - prepDay : day - prepDay;
}
