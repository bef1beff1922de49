import { firstCharacters, type LockSettings, MINUTE_MS } from '@brovik/shared';
import { Refusal } from '../http/refusal';
import { iso } from '../time';
import { finish } from './history';
import { type Lock, modeOf } from './lock';

const MOST_PAUSES = 100;
/** A lock-in's length is sent right after its start. */
const STARTING = 5 * MINUTE_MS;

export interface Start {
  source: 'phone' | 'desktop' | 'schedule';
  anytime?: boolean;
  title?: string;
  modeId?: string;
  routineId?: string;
  /** When it began, if the phone could only tell later. */
  since?: number;
}

/** Starts a lock-in; one that runs already goes on as it is. */
export function startLockIn(lock: Lock, at: number, start: Start): Lock {
  if (lock.settings.manualLock) return lock;
  const begun = Math.min(start.since ?? at, at);
  // Two locks never hold at the same time: a routine that began under the lock-in didn't hold anything.
  const isUnder = lock.run !== undefined && Date.parse(lock.run.since) >= begun;
  const { settings, ...free } = finish(isUnder ? { ...lock, run: undefined } : lock, begun, {});
  const mode = modeOf(settings, start.modeId ?? settings.activeModeId);
  const since = iso(begun);
  return {
    ...free,
    run: { since, modeId: mode.id, source: start.source, routineId: start.routineId },
    settings: {
      ...settings,
      enabled: true,
      manualLock: true,
      manualLockAt: since,
      manualLockAnytime: Boolean(start.anytime) || !settings.tagId,
      manualLockTitle: start.title?.trim() || undefined,
      activeUnlockUntil: undefined,
    },
  };
}

export function pause(lock: Lock, at: number): Lock {
  const { settings, timer } = runningLockIn(lock);
  if (settings.manualLockPausedAt) return lock;
  return {
    ...lock,
    timer: timer && { ...timer, pausedRemainingMs: Math.max(0, Date.parse(timer.endsAt) - at) },
    settings: { ...settings, manualLockPausedAt: iso(at) },
  };
}

/** Goes on, and moves the end time by the pause. */
export function resume(lock: Lock, at: number): Lock {
  const { settings, timer } = runningLockIn(lock);
  const pausedAt = settings.manualLockPausedAt;
  if (!pausedAt) return lock;
  const sec = Math.max(0, Math.floor((at - Date.parse(pausedAt)) / 1000));
  return {
    ...lock,
    timer: timer && {
      ...timer,
      endsAt: iso(at + (timer.pausedRemainingMs ?? 0)),
      pausedRemainingMs: undefined,
    },
    settings: {
      ...settings,
      manualLockPausedAt: undefined,
      manualLockPauses: withPause(settings.manualLockPauses ?? [], { at: pausedAt, sec }),
    },
  };
}

type Pause = NonNullable<LockSettings['manualLockPauses']>[number];

/** The list has an end; what comes later is added to its last entry, so the sum stays right. */
function withPause(pauses: Pause[], pause: Pause): Pause[] {
  const last = pauses.at(-1);
  if (!last || pauses.length < MOST_PAUSES) return [...pauses, pause];
  return [...pauses.slice(0, -1), { at: last.at, sec: last.sec + pause.sec }];
}

export function rename(lock: Lock, title: string): Lock {
  const { settings } = runningLockIn(lock);
  const kept = firstCharacters(title.trim(), 80);
  return { ...lock, settings: { ...settings, manualLockTitle: kept || undefined } };
}

/** Sets the end time. A lock-in that waits for the Block takes one only as it starts, or it would be a way out. */
export function setTimer(lock: Lock, at: number, endsAt: number): Lock {
  const { run, settings } = runningLockIn(lock);
  if (!(endsAt > at)) throw new Refusal(400, "Pick an end time that's still ahead.");
  const needsBlock = settings.tagId && !settings.manualLockAnytime;
  if (needsBlock && at - Date.parse(run.since) > STARTING) {
    throw new Refusal(409, 'Tap your Block to end this lock.');
  }
  return {
    ...lock,
    timer: {
      endsAt: iso(endsAt),
      lockedSince: run.since,
      setAt: iso(at),
      pausedRemainingMs: settings.manualLockPausedAt ? endsAt - at : undefined,
    },
  };
}

function runningLockIn(lock: Lock) {
  if (!lock.run || !lock.settings.manualLock) throw new Refusal(409, 'No lock-in is running.');
  return { ...lock, run: lock.run };
}
