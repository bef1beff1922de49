/*
 * Joins the lock settings and the lock state from the store into one picture of the running lock,
 * with its clock and its commands. `lockNow` works it out for a given moment, and the hook feeds
 * it a time that moves each second while something is locked. Screens take the whole result as a
 * `FocusSession`.
 */
import {
  formatElapsed,
  type LockSettings,
  type LockState,
  lockTime,
  openRoutineWindow,
  type RoutineWindow,
} from '@brovik/shared';
import { useCallback, useEffect, useMemo, useState } from 'react';

import { isNfcAvailable } from '@/native/nfc-reader';
import { useStore } from '@/store';

import { endWithBlock, endWithout, startSession } from './commands';
import { useBlockAccess } from './use-block-access';

/** What the lock records say about the running lock. */
export function lockNow(settings: LockSettings | null, state: LockState | null, now: number) {
  // The lock state goes before the settings, and with neither loaded nothing is locked.
  const manualLock = state?.manualLock ?? settings?.manualLock ?? false;
  // A lock started by hand wins, so the two kinds are never true together.
  const routineLock = !manualLock && !!state?.shouldLock && !!state.scheduledOn;
  const routineWindow: RoutineWindow | undefined =
    routineLock && state?.activeModeId
      ? openRoutineWindow(settings, state.activeModeId, state.scheduleSnoozeIds, new Date(now))
      : undefined;
  // A manual lock counts from when it was set, a routine's lock from the start of its open window.
  // Without a known start the clock stays at 0.
  const startedAt = manualLock && state?.lockedSince ? Date.parse(state.lockedSince) : routineWindow?.start;
  // Pauses belong to manual locks, so a routine's time is worked out with an empty list.
  const pauses = manualLock && settings ? settings : { manualLockPauses: [] };
  const time = startedAt === undefined ? { elapsedSec: 0 } : lockTime(startedAt, pauses, now);
  return {
    manualLock,
    locked: manualLock || routineLock,
    routineWindow,
    elapsedSeconds: time.elapsedSec,
    pausedSeconds: time.pausedSec ?? null,
  };
}

/** The running lock, its clock, and the commands that start and end a lock-in. */
export function useFocusSession() {
  const lockSettings = useStore((store) => store.lockSettings);
  const lockState = useStore((store) => store.lockState);
  const refreshLock = useStore((store) => store.refreshLock);
  const access = useBlockAccess();
  const [nfcReady, setNfcReady] = useState(false);
  const [scanning, setScanning] = useState(false);
  // Passed as a function, so the clock is read on the first render and not on each one.
  const [now, setNow] = useState(Date.now);

  useEffect(() => {
    void refreshLock();
    isNfcAvailable().then(setNfcReady);
  }, [refreshLock]);

  const running = useMemo(() => lockNow(lockSettings, lockState, now), [lockSettings, lockState, now]);
  const { locked, elapsedSeconds } = running;
  useEffect(() => {
    if (!locked) return;
    const tick = () => setNow(Date.now());
    // `now` stands still while nothing is locked, so it is brought up to date at once and not
    // after the first second.
    tick();
    const clock = setInterval(tick, 1000);
    return () => clearInterval(clock);
  }, [locked]);

  const boundTag = lockSettings?.tagId;
  const { supported, auth, grant } = access;
  // The fields are taken apart so that this callback changes with them and not with the object
  // that holds them.
  const start = useCallback(() => startSession({ supported, auth, grant }), [supported, auth, grant]);
  const end = useCallback(async () => {
    // Without NFC or a bound tag there is nothing to scan, so the end is tried without one.
    if (!nfcReady || !boundTag) {
      return endWithout('Tap your tag to end', 'Turn NFC on and tap your Brovik tag to end the session.');
    }
    setScanning(true);
    try {
      return await endWithBlock();
    } finally {
      // Runs after a failed scan too, otherwise the screen would go on showing that it scans.
      setScanning(false);
    }
  }, [nfcReady, boundTag]);
  // Ends without asking for the tag, even where one is bound.
  const endNow = useCallback(() => endWithout("Couldn't end the session", 'Please try again.'), []);

  return {
    ...access,
    ...running,
    lockSettings,
    lockState,
    nfcReady,
    scanning,
    setScanning,
    enabled: lockSettings?.enabled ?? false,
    lockedSince: lockState?.lockedSince,
    elapsedLabel: formatElapsed(elapsedSeconds),
    desktopActive: lockSettings?.syncDesktop !== false && !!lockState?.desktopActive,
    boundTag,
    startSession: start,
    endSession: end,
    endSessionNow: endNow,
  };
}

export type FocusSession = ReturnType<typeof useFocusSession>;
