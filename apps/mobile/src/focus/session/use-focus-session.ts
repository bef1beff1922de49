/*
 * Gathers the lock records, the running lock, the blocking permission and NFC into one object for
 * the screens. Mounting refreshes the lock and asks once whether NFC can be used. Starting hands
 * the permission to `startSession`, while ending takes one of three ways, depending on the bound
 * tag and on NFC.
 */
import { useCallback, useEffect, useState } from 'react';

import { isNfcAvailable } from '@/native/nfc-reader';
import { useStore } from '@/store';

import { endWithBlock, endWithout, startSession } from './commands';
import { useRunningLock } from './running-lock';
import { useBlockAccess } from './use-block-access';

/** The running lock and the commands that start and end a lock-in. Its clock is `useLockClock`. */
export function useFocusSession() {
  const lockSettings = useStore((store) => store.lockSettings);
  const lockState = useStore((store) => store.lockState);
  const running = useRunningLock();
  const refreshLock = useStore((store) => store.refreshLock);
  const access = useBlockAccess();
  // Stays false until the phone has answered, so until then a lock with a tag is handled as if NFC
  // were off.
  const [nfcReady, setNfcReady] = useState(false);
  const [scanning, setScanning] = useState(false);

  useEffect(() => {
    void refreshLock();
    isNfcAvailable().then(setNfcReady);
  }, [refreshLock]);

  const boundTag = lockSettings?.tagId;
  // `useBlockAccess` builds a new object on each render. Depending on its parts instead keeps
  // `start` the same function until one of them changes.
  const { supported, auth, grant } = access;
  const start = useCallback(() => startSession({ supported, auth, grant }), [supported, auth, grant]);
  const endNow = useCallback(() => endWithout("Couldn't end the session", 'Please try again.'), []);
  const end = useCallback(() => {
    // The tag is looked at first: without one, or before the settings are there, NFC doesn't
    // matter.
    if (!boundTag) return endNow();
    if (nfcReady) return endWithBlock(setScanning);
    return endWithout('Tap your tag to end', 'Turn NFC on and tap your Brovik tag to end the session.');
  }, [nfcReady, boundTag, endNow]);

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
    desktopActive: lockSettings?.syncDesktop !== false && !!lockState?.desktopActive,
    boundTag,
    startSession: start,
    endSession: end,
    endSessionNow: endNow,
  };
}

export type FocusSession = ReturnType<typeof useFocusSession>;
