import { useEffect, useEffectEvent } from 'react';

const AGAIN_MS = 5000;

/**
 * Asks every few seconds while something is missing: it comes with the connection. A slow answer is waited for where
 * `ask` tells of its end.
 */
export function useAskAgain(isMissing: boolean, ask: () => unknown) {
  const again = useEffectEvent(async () => ask());
  useEffect(() => {
    if (!isMissing) return;
    let isOver = false;
    let next: ReturnType<typeof setTimeout>;
    const wait = () => {
      next = setTimeout(async () => {
        await again().catch(() => {});
        if (!isOver) wait();
      }, AGAIN_MS);
    };
    wait();
    return () => {
      isOver = true;
      clearTimeout(next);
    };
  }, [isMissing]);
}
