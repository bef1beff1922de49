import {
  type LeaderboardPeriod,
  type ReportScreenTimeRequest,
  type ScreenTimeDay,
  ScreenTimeDaySchema,
  sumOf,
  weekStart,
} from '@brovik/shared';
import { kind, type Records } from '../store/records';
import { iso, utcDay } from '../time';

const SCREEN_TIME = kind('screen-time', ScreenTimeDaySchema);

/** The day's record with what was reported: the phone sends the sums of the day, not what was added. */
export function reportScreenTime(
  records: Records,
  userId: string,
  { day, ...reported }: ReportScreenTimeRequest,
  now: number,
): ScreenTimeDay {
  const date = day ?? utcDay(now);
  const updatedAt = iso(now);
  const before = records.of(userId).get(SCREEN_TIME, date);
  const after = ScreenTimeDaySchema.parse({ ...before, ...reported, userId, day: date, updatedAt });
  return records.of(userId).put(SCREEN_TIME, after, date);
}

export const screenTimeOn = (records: Records, userId: string, day: string) =>
  records.of(userId).get(SCREEN_TIME, day);

export const screenTimeBetween = (records: Records, userId: string, from: string, to: string) =>
  records.of(userId).list(SCREEN_TIME, { from, to });

/** Minutes locked in, by the UTC days that phones count them on; the week begins on Monday. */
export function focusMinutes(
  records: Records,
  userId: string,
  period: LeaderboardPeriod,
  now: number,
): number {
  const today = utcDay(now);
  const from = period === 'week' ? weekStart(today) : today;
  const days = screenTimeBetween(records, userId, from, today);
  return sumOf(days, (day) => day.focusMinutes);
}
