import type { LockToggleRequest } from '@brovik/shared';
import { Refusal } from '../http/refusal';
import { finish } from './history';
import type { Lock } from './lock';
import { startLockIn } from './lock-ins';
import { snoozeOpenRoutines } from './routines';
import { pairBlock } from './settings';

export interface Who {
  fromComputer: boolean;
  /** The Block that stops the account's alarms. */
  alarmTagId?: string;
  /** When the lock-in began that the phone only tells of now. */
  since?: number;
}

/** Starts or ends a lock. The first tag that an account without a Block sends becomes its Block. */
export function toggleLock(lock: Lock, at: number, request: LockToggleRequest, who: Who): Lock {
  const { tagId, anytime, title } = request;
  const known = tagId && !lock.settings.tagId ? pairBlock(lock, tagId) : lock;
  if (request.locked ?? !lock.run) {
    return startLockIn(known, at, {
      source: who.fromComputer ? 'desktop' : 'phone',
      anytime,
      title,
      since: who.since,
    });
  }
  return endLock(known, at, request, who);
}

/**
 * Ends the lock when whoever asks may end it. The Block ends everything that holds. Without it a lock-in
 * ends when it was started that way or when no Block is paired, and a routine's lock only on the phone.
 */
function endLock(lock: Lock, at: number, request: LockToggleRequest, who: Who): Lock {
  const { tagId, anyTag, endedAt } = request;
  const { run, settings } = lock;
  if (!run) return lock;
  const since = Date.parse(run.since);
  const over = endedAt ? Math.max(since, Math.min(Date.parse(endedAt), at)) : at;
  if (tagId && (tagId === settings.tagId || (anyTag && tagId === who.alarmTagId))) {
    return snoozeOpenRoutines(finish(lock, over, { endedBy: 'verav', verifiedEnd: true }), at);
  }
  if (run.routineId && who.fromComputer) {
    throw new Refusal(409, 'A routine holds this lock. End it on your phone.');
  }
  if (settings.tagId && !settings.manualLockAnytime) {
    if (tagId) throw new Refusal(409, "That's not your account's Block.");
    if (who.fromComputer) throw new Refusal(409, 'End it on your phone with your Block.');
    throw new Refusal(409, 'Tap your Block to end this lock.');
  }
  const ended = finish(lock, over, who.fromComputer ? { endedBy: 'desktop' } : {});
  return settings.manualLock ? ended : snoozeOpenRoutines(ended, at);
}
