import * as z from 'zod';

/** A point in time: ISO 8601 date-time text with "Z" or a numeric offset from UTC. */
export const ISODateSchema = z.iso.datetime({ offset: true });
export type ISODate = z.infer<typeof ISODateSchema>;

/** The user's local calendar day, "YYYY-MM-DD". Only the shape is checked. */
export const DayDateSchema = z.string().regex(/^\d{4}-\d{2}-\d{2}$/);
export type DayDate = z.infer<typeof DayDateSchema>;
