export const MINUTE = 60_000;
export const DAY = 24 * 60 * MINUTE;

/** A time in milliseconds since 1970 as records keep it. */
export const iso = (at: number) => new Date(at).toISOString();

/** The calendar day in UTC, "YYYY-MM-DD". */
export const utcDay = (at: number) => iso(at).slice(0, 10);
