import type { DayDate } from './date-schemas';

export const MINUTE_MS = 60_000;
export const DAY_MS = 24 * 60 * MINUTE_MS;

/** "07" */
export const twoDigits = (value: number) => String(value).padStart(2, '0');

/** The calendar day on this device's clock. */
export const localDay = (date = new Date()): DayDate =>
  `${date.getFullYear()}-${twoDigits(date.getMonth() + 1)}-${twoDigits(date.getDate())}`;

/** On the calendar alone, so that no time zone or clock change shifts a day. */
function calendarDay(day: DayDate, later = 0): Date {
  const [year = 0, month = 1, date = 1] = day.split('-').map(Number);
  return new Date(Date.UTC(year, month - 1, date + later));
}

const dayText = (date: Date): DayDate => date.toISOString().slice(0, 10);

export const addDaysIso = (day: DayDate, days: number): DayDate => dayText(calendarDay(day, days));

/** How many days later the second one is. */
export const daysBetween = (from: DayDate, to: DayDate): number =>
  (calendarDay(to).getTime() - calendarDay(from).getTime()) / DAY_MS;

/** The Monday of the day's week. */
export const weekStart = (day: DayDate): DayDate =>
  addDaysIso(day, -((calendarDay(day).getUTCDay() + 6) % 7));
