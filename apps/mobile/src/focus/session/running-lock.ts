import {
  clockOf,
  formatElapsed,
  type LockSettings,
  type LockState,
  lockingRoutines,
  lockTime,
  openRoutineWindow,
  type RoutineWindow,
} from '@brovik/shared';
import { useEffect, useMemo, useState } from 'react';

import { useStore } from '@/store';

/** What holds the lock, and since when. */
export function runningLock(settings: LockSettings | null, state: LockState | null, now: number) {
  const manualLock = state?.manualLock ?? settings?.manualLock ?? false;
  const routineLock = !manualLock && !!state?.shouldLock && !!state.scheduledOn;
  // A routine whose mode was deleted locks the first one: its window still goes by its own.
  const routine = lockingRoutines(settings, now).find(({ id }) => id === state?.routineId);
  const modeId = routine?.modeId ?? state?.activeModeId;
  const routineWindow: RoutineWindow | undefined =
    routineLock && modeId
      ? openRoutineWindow(settings, modeId, state.scheduleSnoozeIds, new Date(now), clockOf(settings ?? {}))
      : undefined;
  // An emergency unlock lifts a routine for a while.
  const since = Date.parse(state?.lockedSince ?? '') || 0;
  return {
    manualLock,
    locked: manualLock || routineLock,
    paused: manualLock && !!settings?.manualLockPausedAt,
    routineWindow,
    startedAt: manualLock && since ? since : routineWindow && Math.max(routineWindow.start, since),
  };
}

/** How long the lock has run without its pauses, and how long the running pause has lasted. */
export function lockClock(settings: LockSettings | null, state: LockState | null, now: number) {
  const { manualLock, startedAt } = runningLock(settings, state, now);
  if (startedAt === undefined) return { elapsedSeconds: 0, pausedSeconds: null };
  const { elapsedSec, pausedSec } = lockTime(startedAt, (manualLock && settings) || {}, now);
  return { elapsedSeconds: elapsedSec, pausedSeconds: pausedSec ?? null };
}

/** What the rules above say of the held records now, and every so often while something is locked. */
function useLockRule<T>(rule: (...lock: Parameters<typeof runningLock>) => T, everyMs: number): T {
  const settings = useStore((store) => store.lockSettings);
  const state = useStore((store) => store.lockState);
  const [now, setNow] = useState(Date.now);
  const { locked } = runningLock(settings, state, now);
  useEffect(() => {
    if (!locked) return;
    const tick = () => setNow(Date.now());
    tick();
    const clock = setInterval(tick, everyMs);
    return () => clearInterval(clock);
  }, [locked, everyMs]);
  return useMemo(() => rule(settings, state, now), [rule, settings, state, now]);
}

/** The running lock, for whole screens: only another lock or another minute draws them anew. */
export const useRunningLock = () => useLockRule(runningLock, 60_000);

/** The running lock's clock, for the part of a screen that shows it and is drawn anew each second. */
export function useLockClock() {
  const { elapsedSeconds, pausedSeconds } = useLockRule(lockClock, 1000);
  return { elapsedSeconds, elapsedLabel: formatElapsed(elapsedSeconds), pausedSeconds };
}

const minutesHeld = (...lock: Parameters<typeof lockClock>) =>
  Math.round(lockClock(...lock).elapsedSeconds / 60);

/** The running lock's minutes so far, rounded as the account does, up to its end; 0 without one. */
export const useMinutesHeld = () => useLockRule(minutesHeld, 20_000);
