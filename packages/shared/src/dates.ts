import * as z from 'zod';

/**
 * A point in time: ISO 8601 date-time text with "Z" or a numeric offset from UTC. Only of the centuries around us: what
 * is reckoned from the year 9999 no longer fits the form.
 */
export const ISODateSchema = z.iso.datetime({ offset: true }).regex(/^(19|20|21)/);
export type ISODate = z.infer<typeof ISODateSchema>;

export const MINUTE_MS = 60_000;
export const DAY_MS = 24 * 60 * MINUTE_MS;

/** The user's local calendar day, "YYYY-MM-DD". Only the shape is checked. */
export const DayDateSchema = z.string().regex(/^\d{4}-\d{2}-\d{2}$/);
export type DayDate = z.infer<typeof DayDateSchema>;

/** 0 to 6. Sunday is 0, but in the meal planner Monday. */
export const WeekdaySchema = z.int().min(0).max(6);

/** Minutes from local midnight. */
export const MinuteOfDaySchema = z.int().min(0).max(1439);

/** Minutes between a wall clock and UTC: less than a day anywhere on earth. */
export const OffsetMinutesSchema = z
  .int()
  .min(-24 * 60)
  .max(24 * 60);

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
