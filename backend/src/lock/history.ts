/*
 * Turns the lock that holds into a history entry and closes it. runningSession builds the entry
 * without changing the lock, and finish needs it before it clears the run, the timer and the
 * lock-in's settings.
 */
import { type LockSession, lockTime, withoutLockIn } from '@brovik/shared';
import { iso } from '../time';
import { type FinishedLock, type Lock, localDay, modeOf, optionsOf } from './lock';

/** The lock that holds now, as the history shows it. */
export function runningSession(lock: Lock, at: number): FinishedLock | undefined {
  const { run, settings, timer } = lock;
  if (!run) return undefined;
  const start = Date.parse(run.since);
  const { elapsedSec } = lockTime(start, settings, at);
  const mode = modeOf(settings, run.modeId);
  // What lockTime doesn't count: from 09:00 to 11:30 are 9000 seconds, so 3600 locked leave 5400
  // paused.
  const pausedSec = Math.max(0, Math.floor((at - start) / 1000) - elapsedSec);
  // A copy, because the push below would otherwise change the list inside the lock's own settings.
  const pauses = [...(settings.manualLockPauses ?? [])];
  const pausedAt = settings.manualLockPausedAt;
  // It lasts until now: no part of its last second is locked.
  if (pausedAt) pauses.push({ at: pausedAt, sec: Math.ceil((at - Date.parse(pausedAt)) / 1000) });
  return {
    id: run.since,
    userId: settings.userId,
    startedAt: run.since,
    minutes: Math.round(elapsedSec / 60),
    modeName: mode.name,
    source: run.source,
    verifiedEnd: false,
    day: localDay(settings, start),
    tzOffsetMinutes: settings.tzOffsetMinutes,
    endsAt: run.endsAt ?? timer?.endsAt,
    postToSquad: optionsOf(lock, mode.id).postToSquad,
    title: settings.manualLockTitle,
    pausedSec,
    pauses: pauses.length ? pauses : undefined,
  };
}

/** Ends whatever holds and puts it into the history. */
export function finish(
  lock: Lock,
  at: number,
  end: Partial<Pick<LockSession, 'endedBy' | 'verifiedEnd'>>,
): Lock {
  // Without a run the same lock comes back, so finishing a free lock adds no empty entry.
  const session = runningSession(lock, at);
  if (!session) return lock;
  return {
    ...lock,
    run: undefined,
    timer: undefined,
    settings: withoutLockIn(lock.settings),
    finished: [...lock.finished, { ...session, ...end, endedAt: iso(at) }],
  };
}
