import { type DayDate, type LockSession, type LockSessionExtra, localDay } from '@brovik/shared';

/** The locks of today that have ended, in the order of their start. */
export function todaysLocks<Session extends LockSession & LockSessionExtra>(
  sessions: readonly Session[],
  today: DayDate,
): Session[] {
  return sessions
    .filter(({ endedAt, day, startedAt }) => endedAt && (day ?? localDay(new Date(startedAt))) === today)
    .sort((a, b) => Date.parse(a.startedAt) - Date.parse(b.startedAt));
}
