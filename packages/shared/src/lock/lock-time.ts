import { MINUTE_MS, twoDigits } from '../dates';
import { sumOf } from '../numbers';
import type { LockSettings, LockState } from './lock-records';
import type { LockSession, LockSessionExtra } from './lock-sessions';

/**
 * How long a lock has run without its pauses, in whole seconds, and how long the running pause has
 * lasted (none: it isn't paused). `pauses` are the lock settings, or nothing for a routine's lock.
 */
export function lockTime(
  startedAt: number,
  pauses: Pick<LockSettings, 'manualLockPausedAt' | 'manualLockPauses'>,
  now: number = Date.now(),
): { elapsedSec: number; pausedSec?: number } {
  const wholeSeconds = (ms: number) => Math.max(0, Math.floor(ms / 1000));
  const finished = sumOf(pauses.manualLockPauses ?? [], (pause) => pause.sec * 1000);
  if (!pauses.manualLockPausedAt) return { elapsedSec: wholeSeconds(now - startedAt - finished) };
  const pausedAt = Date.parse(pauses.manualLockPausedAt);
  return {
    elapsedSec: wholeSeconds(pausedAt - startedAt - finished),
    pausedSec: wholeSeconds(now - pausedAt),
  };
}

/** How long a lock held between two of its moments, without the pauses in between. */
export const lockedMs = (from: number, to: number, pauses: LockSessionExtra['pauses'] = []): number =>
  to -
  from -
  sumOf(pauses, ({ at, sec }) => {
    const pausedAt = Date.parse(at);
    return Math.max(0, Math.min(to, pausedAt + sec * 1000) - Math.max(from, pausedAt));
  });

/** Those of a lock's minutes that fall between two of its moments. */
export function lockMinutesBetween(
  { startedAt, endedAt, minutes = 0, pauses }: LockSession & LockSessionExtra,
  from: number,
  to: number,
  now: number,
): number {
  const end = endedAt ? Date.parse(endedAt) : now;
  return (minutes * lockedMs(from, to, pauses)) / (lockedMs(Date.parse(startedAt), end, pauses) || 1);
}

/**
 * When a lock-in of so many minutes ends that has just begun. The backend's clock counts, which dated these settings at its
 * start: the device's own may be off by more than the lock-in is long.
 */
export const lockInEnd = ({ updatedAt }: Pick<LockSettings, 'updatedAt'>, minutes: number): Date =>
  new Date(Date.parse(updatedAt) + minutes * MINUTE_MS);

/** The longest that a start is tried. */
const START_MS = 2 * MINUTE_MS;

/**
 * Whether a start that seemed to fail has begun this lock-in all the same, which still lacks its end. One that stood there
 * before was begun elsewhere, and not for so long.
 */
export function hasBegun({ manualLock, endsAt, lockedSince }: Partial<LockState>, failedAt: number): boolean {
  const since = Date.parse(lockedSince ?? '');
  return manualLock === true && !endsAt && since < failedAt && since > failedAt - START_MS;
}

/** Whole seconds as a clock: "0:59", "10:05", "1:02:05". */
export function formatElapsed(seconds: number): string {
  const hours = Math.floor(seconds / 3600);
  const minutes = Math.floor((seconds % 3600) / 60);
  const rest = twoDigits(seconds % 60);
  return hours > 0 ? `${hours}:${twoDigits(minutes)}:${rest}` : `${minutes}:${rest}`;
}
