/** A time in milliseconds since 1970 as records keep it. */
export const iso = (at: number) => new Date(at).toISOString();

/** The calendar day in UTC, "YYYY-MM-DD". */
export const utcDay = (at: number) => iso(at).slice(0, 10);

/** A time on the clock, "06:34", as a minute of its day. */
export function minuteOfDay(text: string): number {
  const [hour = 0, minute = 0] = text.split(':').map(Number);
  return hour * 60 + minute;
}
