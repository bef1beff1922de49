import type { LockResult, LockSettings } from './lock-records';
import { lockingWindow, snoozeOpen } from './routine-windows';

const isAhead = (time: string | undefined, now: number) => time !== undefined && Date.parse(time) > now;

/** The settings once the lock-in is over. */
export const withoutLockIn = (settings: LockSettings): LockSettings => ({
  ...settings,
  manualLock: false,
  manualLockAt: undefined,
  manualLockAnytime: undefined,
  manualLockTitle: undefined,
  manualLockPausedAt: undefined,
  manualLockPauses: undefined,
});

/**
 * What has become of a lock that was last read a while ago, for a device that can't ask. It ends when its time is up, and
 * the routines begin and end; a lock-in without an end goes on.
 */
export function lockLater({ settings, state }: LockResult, now: number): LockResult {
  const { endsAt } = state;
  if (state.manualLock && (!endsAt || isAhead(endsAt, now))) return { settings, state };

  const isUnlocked = isAhead(settings.activeUnlockUntil, now);
  const window = isUnlocked ? undefined : lockingWindow(settings, now);
  const goesOn = !state.manualLock && state.shouldLock && isAhead(endsAt, now);
  // A routine waits for what holds or lifts the lock before it.
  const before = [endsAt, settings.activeUnlockUntil].map((time) => (time ? Date.parse(time) : 0));
  const modeId = window?.routine.modeId ?? settings.activeModeId;
  const mode = settings.modes.find(({ id }) => id === modeId) ?? settings.modes[0];
  return {
    settings: withoutLockIn(settings),
    state: {
      ...state,
      shouldLock: window !== undefined,
      manualLock: false,
      scheduledOn: window !== undefined,
      activeUnlockUntil: isUnlocked ? state.activeUnlockUntil : undefined,
      activeModeId: mode?.id,
      blockMode: mode?.blockMode,
      routineId: window?.routine.id,
      lockedSince:
        window && (goesOn ? state.lockedSince : new Date(Math.max(window.start, ...before)).toISOString()),
      endsAt: window && new Date(window.end).toISOString(),
    },
  };
}

/** The lock after its Block has ended everything that held at that moment. */
export function lockEnded({ settings, state }: LockResult, at: number): LockResult {
  const after = snoozeOpen(withoutLockIn(settings), at);
  const { scheduleSnoozeUntil, scheduleSnoozeIds } = after;
  const free = { ...state, manualLock: false, endsAt: undefined, scheduleSnoozeUntil, scheduleSnoozeIds };
  return lockLater({ settings: after, state: free }, at);
}
