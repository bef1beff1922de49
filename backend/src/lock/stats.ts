import type { LockStats, LockStatsRange } from '@brovik/shared';
import { clockOf, type FinishedLock, type Lock, localDay } from './lock';

const HOUR = 3_600_000;

/** The account's calendar day that lies so many days after the one of `at`. */
type DayAt = (shift: number) => string;

/** Minutes locked on each calendar day; a lock that runs past midnight counts on both of its days. */
export function minutesByDay({ settings }: Lock, sessions: FinishedLock[], now: number): Map<string, number> {
  const clock = clockOf(settings);
  const days = new Map<string, number>();
  for (const { startedAt, endedAt, minutes = 0 } of sessions) {
    const start = Date.parse(startedAt);
    const end = endedAt ? Date.parse(endedAt) : now;
    for (let from = start; from < end; ) {
      const to = Math.min(end, clock.onDay(from, 1, 0));
      const day = localDay(settings, from);
      days.set(day, (days.get(day) ?? 0) + (minutes * (to - from)) / (end - start));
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
  const dayAt: DayAt = (shift) => localDay(settings, clockOf(settings).onDay(now, shift, 0) + 12 * HOUR);
  const today = dayAt(0);
  const [year = 0, month = 0] = today.split('-').map(Number);
  const from = {
    week: dayAt(-((clockOf(settings).weekday(now) + 6) % 7)),
    month: `${today.slice(0, 7)}-01`,
    year: `${year}-01-01`,
  }[range];
  const locked = [...minutes].filter(([day]) => day >= from).map(([, each]) => each);
  const inRange = sessions.filter(({ day = '' }) => day >= from);

  return {
    range,
    todayMinutes: Math.round(minutes.get(today) ?? 0),
    totalMinutes: Math.round(locked.reduce((sum, each) => sum + each, 0)),
    sessions: inRange.length,
    verified: inRange.filter(({ verifiedEnd }) => verifiedEnd).length,
    streakDays: streak(minutes, dayAt),
    longestMinutes: Math.max(0, ...inRange.map((session) => session.minutes ?? 0)),
    emergencyUsed: settings.emergencyUnlocksTotal - settings.emergencyUnlocksRemaining,
    emergencyTotal: settings.emergencyUnlocksTotal,
    month: {
      year,
      month,
      days: Array.from({ length: new Date(Date.UTC(year, month, 0)).getUTCDate() }, (_, index) =>
        Math.round(minutes.get(`${today.slice(0, 8)}${String(index + 1).padStart(2, '0')}`) ?? 0),
      ),
    },
  };
}

/** Days in a row with a lock, up to today; a day that isn't over yet can't break it. */
function streak(minutes: Map<string, number>, dayAt: DayAt): number {
  const first = minutes.has(dayAt(0)) ? 0 : 1;
  let days = 0;
  while (minutes.has(dayAt(-first - days))) days += 1;
  return days;
}
