/*
 * Turns a poll result of the lock into the words that the tray shows. The status line comes from a
 * chain of checks in which the first match wins, and it also says whether the lock counts as
 * closed or the computer has to be linked again. The menu bar title builds on that status and adds
 * the task and the time left. Both take the time as a parameter, by default the one that belongs
 * to the result.
 */
import { afterLockIn, dotted, durationLabel, minutesLabel } from '@brovik/shared';
import { isRefused, isStuck, isUnheard, type LockPollResult, STAY_CLOSED, timeOf } from '../lock/lock-result';

/** Minutes until the lock ends, at least 1; 0 without a lock or a planned end. */
function minutesLeft({ state }: LockPollResult, now: number): number {
  if (!state?.shouldLock || !state.endsAt) return 0;
  // The floor of 1 keeps a lock that is past its end, but still reported, apart from 0, which
  // callers read as no planned end.
  return Math.max(1, Math.ceil((Date.parse(state.endsAt) - now) / 60_000));
}

/** 80 minutes read "1h 20m" with the unit "m", "1 h 20 min" with " min". */
const formatLeft = (minutes: number, unit: 'm' | ' min') =>
  unit === 'm' ? durationLabel(minutes) : minutesLabel(minutes);

export function ellipsize(text: string, max: number): string {
  const trimmed = text.trim();
  // Splits by code point, so an emoji made of a surrogate pair is counted and kept as one.
  const characters = Array.from(trimmed);
  if (characters.length <= max) return trimmed;
  return `${characters
    .slice(0, max - 1)
    .join('')
    .trimEnd()}…`;
}

export interface Status {
  line: string;
  locked?: true;
  relink?: true;
}

/**
 * The order matters: a reason for closed sites goes before the call to link again, and that before
 * any text drawn from the state, which may be outdated once the session is refused.
 */
export function statusText(result: LockPollResult, now = timeOf(result)): Status {
  const { state, error, blocking } = result;
  // Turns false into undefined, as the field is either true or absent.
  const relink = isRefused(result) || undefined;
  if (blocking?.closed && blocking.why) return { line: blocking.why, relink };
  if (relink) return { line: 'Session expired. Re-link this computer from your phone', relink };
  if (isUnheard(result)) return { line: 'Waiting for Brovik to answer…' };
  if (error && !state) return { line: error };
  // A lock that is on counts even while the feature is switched off, so it falls through to the
  // checks below.
  if (!state || (!state.enabled && !state.shouldLock)) return { line: 'Focus lock is off' };
  if (state.activeUnlockUntil) return { line: 'Emergency unlock on' };
  // Leaves locked unset even if the state has a lock: nothing may be blocked on this computer
  // while the phone is locked.
  if (blocking?.why) return { line: blocking.why };
  if (!state.shouldLock) return { line: 'All clear, nothing blocked' };
  if (isStuck(result)) return { line: STAY_CLOSED, locked: true };
  const left = minutesLeft(result, now);
  const after = afterLockIn(result.settings, state.endsAt, now);
  const line = left ? `Locked · ${formatLeft(left, ' min')} left` : state.reason || 'Locked';
  // A reason may end in a full stop of its own; it is dropped before the sentence about the
  // routine is joined on.
  return { line: after ? `${line.replace(/\.$/, '')}. ${after}.` : line, locked: true };
}

/** The text beside the glyph in the menu bar. */
export function trayTitle(result: LockPollResult, task: string | null, now = timeOf(result)): string {
  const { locked, relink } = statusText(result, now);
  const left = minutesLeft(result, now);
  const time = left ? formatLeft(left, 'm') : '';
  // A task goes before everything else, so "Re-link" appears only without one. With an empty time
  // the task stands alone.
  if (task) return dotted(ellipsize(task, 28), time);
  // Empty for a lock with an open end, which the locked image alone then shows.
  if (locked) return time;
  return relink ? 'Re-link' : '';
}
