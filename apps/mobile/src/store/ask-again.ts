import { useEffect, useEffectEvent } from 'react';

const AGAIN_MS = 5000;

/** Asks every few seconds while something is missing: it comes with the connection. */
export function useAskAgain(isMissing: boolean, ask: () => unknown) {
  const again = useEffectEvent(ask);
  useEffect(() => {
    if (!isMissing) return;
    const timer = setInterval(() => again(), AGAIN_MS);
    return () => clearInterval(timer);
  }, [isMissing]);
}
