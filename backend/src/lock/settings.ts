import { DEFAULT_MODE_ID, type LockMode, type LockSettings, type UpdateLockSettings } from '@brovik/shared';
import { Refusal } from '../http/refusal';
import { DEFAULT_MODE, type Lock } from './lock';
import { followSnoozed, replaceRoutines } from './routines';

/** Applies what a client changed; a field that is absent stays as it is. */
export function changeSettings(lock: Lock, at: number, changes: UpdateLockSettings): Lock {
  const { schedules, modes, ...plain } = changes;
  const given = Object.fromEntries(Object.entries(plain).filter(([, value]) => value !== undefined));
  const routines = schedules ? replaceRoutines(lock.settings, schedules, at) : lock.settings;
  const settings = {
    ...routines,
    // An offset alone is that of another zone.
    ...(changes.tzOffsetMinutes !== undefined && { timeZone: undefined }),
    ...given,
    modes: modes ? withDefaultMode(modes, lock.settings) : routines.modes,
  };
  return { ...lock, settings: followSnoozed(settings, at) };
}

/** Routines go by the phone's time: a computer in another zone, or that says so, doesn't end them. */
export function changesByComputer({ settings }: Lock, changes: UpdateLockSettings): UpdateLockSettings {
  const { tzOffsetMinutes, timeZone, ...others } = changes;
  if (settings.timeZone?.isPhones) return others;
  return { ...changes, ...(timeZone && { timeZone: { ...timeZone, isPhones: false } }) };
}

function withDefaultMode(modes: LockMode[], before: LockSettings): LockMode[] {
  const isDefault = ({ id }: LockMode) => id === DEFAULT_MODE_ID;
  return modes.some(isDefault) ? modes : [before.modes.find(isDefault) ?? DEFAULT_MODE, ...modes];
}

/** Any Block of the account ends a lock-in, so one that waits for a Block can't be given another. */
export function keepBlockOfLockIn({ manualLock, tagId }: LockSettings, newTagId: string) {
  if (manualLock && tagId && tagId !== newTagId) {
    throw new Refusal(409, 'Tap your current Block to end the lock, then pair a different one.');
  }
}

export function pairBlock(lock: Lock, tagId: string, replace = false): Lock {
  const { settings } = lock;
  if (settings.tagId === tagId) return lock;
  if (settings.tagId && !replace) throw new Refusal(409, 'Another Block is paired with your account.');
  keepBlockOfLockIn(settings, tagId);
  return { ...lock, settings: { ...settings, tagId } };
}

/** A computer can't end a routine's lock, so it can't take the Block away either that the lock waits for. */
export function unpairBlock(lock: Lock, byComputer: boolean): Lock {
  const { settings, run } = lock;
  if (settings.tagId && (settings.manualLock || (byComputer && run))) {
    throw new Refusal(409, 'Tap your Block to end the lock, then you can remove it.');
  }
  return { ...lock, settings: { ...settings, tagId: undefined } };
}
