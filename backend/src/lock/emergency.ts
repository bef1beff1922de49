import { EMERGENCY_UNLOCK_MINUTES, MINUTE_MS } from '@brovik/shared';
import { iso } from '../time';
import { finish } from './history';
import { EMERGENCY_RESET, isAhead, type Lock, modeOf, optionsOf } from './lock';
import { routineInForce, snoozeOpenRoutines } from './routines';

/** Why no emergency unlock can be spent on this lock, as a sentence. */
export function whyNoUnlock(lock: Lock, at: number): string | undefined {
  const { settings, run } = lock;
  if (isAhead(settings.activeUnlockUntil, at)) return 'An emergency unlock is running already.';
  if (!run) return 'Nothing is locked right now.';
  if (optionsOf(lock, modeOf(settings, run.modeId).id).strict) {
    return 'This mode is strict: it has no emergency unlock.';
  }
  return whyNoneLeft(lock);
}

export const whyNoneLeft = ({ settings }: Lock): string | undefined =>
  settings.emergencyUnlocksRemaining > 0 ? undefined : "You've used all your emergency unlocks.";

export const spendUnlock = (lock: Lock): Lock => ({
  ...lock,
  settings: {
    ...lock.settings,
    emergencyUnlocksRemaining: lock.settings.emergencyUnlocksRemaining - 1,
  },
});

/** Ends a lock-in for good and lifts a routine for a while, or for good when its hours are over by then. */
export function emergencyUnlock(lock: Lock, at: number): Lock {
  const ended = finish(spendUnlock(lock), at, { endedBy: 'emergency' });
  const until = at + EMERGENCY_UNLOCK_MINUTES * MINUTE_MS;
  if (!routineInForce(ended.settings, until)) return snoozeOpenRoutines(ended, at);
  return { ...ended, settings: { ...ended.settings, activeUnlockUntil: iso(until) } };
}

/** Renews the allowance when its day has come. */
export function renewUnlocks(lock: Lock, at: number): Lock {
  const { settings } = lock;
  if (isAhead(settings.emergencyResetAt, at)) return lock;
  return {
    ...lock,
    settings: {
      ...settings,
      emergencyUnlocksRemaining: settings.emergencyUnlocksTotal,
      emergencyResetAt: iso(at + EMERGENCY_RESET),
    },
  };
}
