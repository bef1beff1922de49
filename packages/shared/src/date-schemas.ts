import * as z from 'zod';

/**
 * A point in time: ISO 8601 date-time text with "Z" or a numeric offset from UTC. Only of the centuries around us: what
 * is reckoned from the year 9999 no longer fits the form.
 */
export const ISODateSchema = z.iso.datetime({ offset: true }).regex(/^(19|20|21)/);
export type ISODate = z.infer<typeof ISODateSchema>;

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
