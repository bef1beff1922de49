import { type LockSession, type LockSessionExtra, localDay } from '@brovik/shared';

/** "45m", "2h", "1h 5m". */
export function durationLabel(minutes: number): string {
  const whole = Math.max(0, Math.round(minutes));
  const hours = Math.floor(whole / 60);
  const rest = whole % 60;
  if (hours === 0) return `${rest}m`;
  return rest === 0 ? `${hours}h` : `${hours}h ${rest}m`;
}

/** The locks of today that have ended, in the order of their start. */
export function todaysLocks<Session extends LockSession & LockSessionExtra>(
  sessions: readonly Session[],
  now = new Date(),
): Session[] {
  const today = localDay(now);
  return sessions
    .filter(({ endedAt, day, startedAt }) => endedAt && (day ?? localDay(new Date(startedAt))) === today)
    .sort((a, b) => Date.parse(a.startedAt) - Date.parse(b.startedAt));
}
