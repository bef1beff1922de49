import { useEffect, useRef } from 'react';

import { useFocusSession } from '@/focus/session/use-focus-session';

const JUST_STARTED_MS = 60_000;

/** Locks in with a workout that begins now, for users who want that. One that is gone on with later locks nothing. */
export function LockWhileLifting({ startedAt }: { startedAt: number }) {
  const { lockState, manualLock, startSession } = useFocusSession();
  const locked = useRef(false);
  useEffect(() => {
    if (locked.current || !lockState || manualLock || Date.now() - startedAt > JUST_STARTED_MS) return;
    locked.current = true;
    void startSession();
  }, [lockState, manualLock, startSession, startedAt]);
  return null;
}
