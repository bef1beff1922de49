import {
  addDaysIso,
  clockAtOffset,
  clockOf,
  type DayDate,
  type LockSettings,
  type LockStats,
  type LockStatsRange,
  lockedMs,
  lockMinutesBetween,
  sumOf,
  twoDigits,
  type WallClock,
  weekStart,
} from '@brovik/shared';
import { type FinishedLock, type Lock, localDay } from './lock';

/** The clock that a lock went by: the account's, unless its user has travelled since. That one knows of clock changes. */
function clockDuring(settings: LockSettings, end: number, tzOffsetMinutes?: number): WallClock {
  const account = clockOf(settings);
  if (tzOffsetMinutes === undefined) return account;
  const then = clockAtOffset(tzOffsetMinutes);
  return account.minuteOfDay(end) === then.minuteOfDay(end) ? account : then;
}

/**
 * Minutes locked on each calendar day; a lock that runs past midnight counts on both of its days. A day that it was only
 * paused on is left out.
 */
export function minutesByDay({ settings }: Lock, sessions: FinishedLock[], now: number): Map<string, number> {
  const days = new Map<string, number>();
  for (const session of sessions) {
    const { startedAt, endedAt, tzOffsetMinutes } = session;
    const start = Date.parse(startedAt);
    const end = endedAt ? Date.parse(endedAt) : now;
    const clock = clockDuring(settings, end, tzOffsetMinutes);
    for (let from = start; from < end; ) {
      const to = Math.min(end, clock.onDay(from, 1, 0));
      const day = clock.day(from);
      if (lockedMs(from, to, session.pauses) > 0)
        days.set(day, (days.get(day) ?? 0) + lockMinutesBetween(session, from, to, now));
      from = to;
    }
  }
  return days;
}

export function lockStats(
  lock: Lock,
  sessions: FinishedLock[],
  range: LockStatsRange,
  now: number,
): LockStats {
  const { settings } = lock;
  const minutes = minutesByDay(lock, sessions, now);
  const today = localDay(settings, now);
  const [year = 0, month = 0] = today.split('-').map(Number);
  const from = {
    week: weekStart(today),
    month: `${today.slice(0, 7)}-01`,
    year: `${year}-01-01`,
  }[range];
  const locked = [...minutes].filter(([day]) => day >= from).map(([, each]) => each);
  // Also one that began before. One that ends at midnight held on no minute of the new day.
  const inRange = sessions.filter(
    ({ endedAt }) => localDay(settings, endedAt ? Date.parse(endedAt) - 1 : now) >= from,
  );

  return {
    range,
    todayMinutes: Math.round(minutes.get(today) ?? 0),
    totalMinutes: Math.round(sumOf(locked)),
    sessions: inRange.filter(({ endedAt }) => endedAt).length,
    verified: inRange.filter(({ verifiedEnd }) => verifiedEnd).length,
    streakDays: daysInARow(minutes, today),
    longestMinutes: Math.max(0, ...inRange.map((session) => session.minutes ?? 0)),
    emergencyUsed: settings.emergencyUnlocksTotal - settings.emergencyUnlocksRemaining,
    emergencyTotal: settings.emergencyUnlocksTotal,
    month: {
      year,
      month,
      days: Array.from({ length: new Date(Date.UTC(year, month, 0)).getUTCDate() }, (_, index) =>
        Math.round(minutes.get(`${today.slice(0, 8)}${twoDigits(index + 1)}`) ?? 0),
      ),
    },
  };
}

/** The length of the row of days that leads up to today; a day that isn't over yet can't break it. */
export function daysInARow(days: { has(day: DayDate): boolean }, today: DayDate): number {
  let day = days.has(today) ? today : addDaysIso(today, -1);
  let length = 0;
  for (; days.has(day); day = addDaysIso(day, -1)) length += 1;
  return length;
}
