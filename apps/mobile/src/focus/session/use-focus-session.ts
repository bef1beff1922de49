import { useCallback, useEffect, useState } from 'react';

import { isNfcAvailable } from '@/native/nfc-reader';
import { useStore } from '@/store';

import { endWithBlock, endWithout, startSession } from './commands';
import { useRunningLock } from './running-lock';
import { useBlockAccess } from './use-block-access';

const LET_GO_MS = 250;

/** The running lock and the commands that start and end a lock-in. Its clock is `useLockClock`. */
export function useFocusSession() {
  const lockSettings = useStore((store) => store.lockSettings);
  const lockState = useStore((store) => store.lockState);
  const running = useRunningLock();
  const refreshLock = useStore((store) => store.refreshLock);
  const access = useBlockAccess();
  const [nfcReady, setNfcReady] = useState(false);
  const [scanning, setScanning] = useState(false);

  useEffect(() => {
    void refreshLock();
    isNfcAvailable().then(setNfcReady);
  }, [refreshLock]);

  // The backend lets go when a routine's hours are over: it is asked then, not a minute later.
  const routineEnd = running.routineWindow?.end;
  useEffect(() => {
    if (routineEnd === undefined) return;
    const over = setTimeout(refreshLock, routineEnd - Date.now() + LET_GO_MS);
    return () => clearTimeout(over);
  }, [routineEnd, refreshLock]);

  const boundTag = lockSettings?.tagId;
  const { supported, auth, grant } = access;
  const start = useCallback(() => startSession({ supported, auth, grant }), [supported, auth, grant]);
  const end = useCallback(
    () =>
      nfcReady && boundTag
        ? endWithBlock(setScanning)
        : endWithout('Tap your tag to end', 'Turn NFC on and tap your Brovik tag to end the session.'),
    [nfcReady, boundTag],
  );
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
    desktopActive: lockSettings?.syncDesktop !== false && !!lockState?.desktopActive,
    boundTag,
    startSession: start,
    endSession: end,
    endSessionNow: endNow,
  };
}

export type FocusSession = ReturnType<typeof useFocusSession>;
