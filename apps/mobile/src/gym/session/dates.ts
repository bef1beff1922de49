/*
 * Turns days, times and durations into the short texts that the gym screens show, and groups dated
 * items by month. The wording for past days is decided once in `dayWords`, which gives up on older
 * days so that its two callers fall back to the date. Nothing here reads the clock: today is
 * passed in.
 */
import {
  type DayDate,
  daysBetween,
  formatElapsed,
  type GymWorkout,
  localFormat,
  twoDigits,
} from '@brovik/shared';

/**
 * The formatters are made once and reused for each text.
 */
const inShort = localFormat({ month: 'short', day: 'numeric' });
const inMonths = localFormat({ month: 'long', year: 'numeric' });
const onClock = localFormat({ hour: 'numeric', minute: '2-digit' });

/** The day's midnight on this device. */
export const dayDate = (day: DayDate): Date => new Date(`${day}T00:00:00`);

/** "Mar 7" */
export const shortDate = (day: DayDate): string => inShort(dayDate(day));

/** "March 2026" */
export const monthAndYear = (day: DayDate): string => inMonths(dayDate(day));

/** "9:07 PM" */
export const timeOfDay = (time: number | string): string => onClock(new Date(time));

export interface Month<Dated> {
  title: string;
  items: Dated[];
}

/** What lies in each month, in the order given. `titleOf` gets the month's first day. */
export function byMonth<Dated extends { date: DayDate }>(
  items: readonly Dated[],
  titleOf: (first: DayDate) => string,
): Month<Dated>[] {
  // A Map keeps the order of insertion, so months come out as their first items did, and items of
  // one month needn't be neighbours.
  const months = new Map<string, Month<Dated>>();
  for (const item of items) {
    // "2026-03-07" becomes "2026-03-01", which is both the key and a valid day for `titleOf`.
    const first = `${item.date.slice(0, 7)}-01`;
    const month = months.get(first);
    if (month) month.items.push(item);
    else months.set(first, { title: titleOf(first), items: [item] });
  }
  return [...months.values()];
}

function dayWords(day: DayDate, today: DayDate): string | undefined {
  const days = daysBetween(day, today);
  // A day after `today` gives a negative count and reads as today too.
  if (days <= 0) return 'Today';
  if (days === 1) return 'Yesterday';
  if (days < 7) return `${days} days ago`;
  if (days < 14) return 'Last week';
  // 14 days make "2 weeks ago" and 59 make "8 weeks ago"; from 60 on the caller names the date.
  return days < 60 ? `${Math.floor(days / 7)} weeks ago` : undefined;
}

/** "yesterday", "2 weeks ago" or "on Mar 7". */
export const agoWhen = (day: DayDate, today: DayDate): string =>
  dayWords(day, today)?.toLowerCase() ?? `on ${shortDate(day)}`;

/** "Yesterday · Mar 7" */
export function noteWhen(day: DayDate, today: DayDate): string {
  const words = dayWords(day, today);
  return words ? `${words} · ${shortDate(day)}` : shortDate(day);
}

/** "45 min" or "1 h 05". */
export function fmtDuration(minutes: number): string {
  // Rounded before it is split, so 59.6 becomes "1 h 00" and not "60 min".
  const whole = Math.round(minutes);
  return whole < 60 ? `${whole} min` : `${Math.floor(whole / 60)} h ${twoDigits(whole % 60)}`;
}

/** "1:05" or "1:02:05". */
export const fmtClock = (seconds: number): string => formatElapsed(Math.max(0, Math.round(seconds)));

export function workoutMinutes({
  durationMin,
  startedAt,
  endedAt,
}: Pick<GymWorkout, 'durationMin' | 'startedAt' | 'endedAt'>): number | undefined {
  // Compared with undefined so that a stored 0 counts; otherwise both ends are needed, or the
  // length stays unknown.
  if (durationMin !== undefined) return durationMin;
  return startedAt && endedAt ? (Date.parse(endedAt) - Date.parse(startedAt)) / 60_000 : undefined;
}
