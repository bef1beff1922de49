import {
  type DayDate,
  type LockSession,
  type LockSessionExtra,
  localDay,
  lockMinutesBetween,
} from '@brovik/shared';

/** `minutes` are today's alone. */
export type TodaysLock = LockSession & { minutes: number; beganBefore: boolean };

/** The locks that held today, in the order of their start; the last one may still run. */
export function todaysLocks(
  sessions: readonly (LockSession & LockSessionExtra)[],
  today: DayDate,
  now = Date.now(),
): TodaysLock[] {
  const midnight = new Date(`${today}T00:00:00`).getTime();
  return sessions
    .flatMap((session) => {
      const { startedAt, endedAt, day, minutes = 0 } = session;
      const start = Date.parse(startedAt);
      const end = endedAt ? Date.parse(endedAt) : now;
      if ((day ?? localDay(new Date(start))) === today) return [{ ...session, minutes, beganBefore: false }];
      if (start >= midnight || end <= midnight) return [];
      return [{ ...session, minutes: lockMinutesBetween(session, midnight, end, now), beganBefore: true }];
    })
    .sort((a, b) => Date.parse(a.startedAt) - Date.parse(b.startedAt));
}
