/*
 * Calls the latest `run` on Escape without adding the window listener anew; presses already marked
 * `defaultPrevented` are skipped.
 */
import { useEffect, useEffectEvent } from 'react';

export function useEscapeKey(run: () => void) {
  const onKey = useEffectEvent((event: KeyboardEvent) => {
    if (event.key === 'Escape' && !event.defaultPrevented) run();
  });
  useEffect(() => {
    window.addEventListener('keydown', onKey);
    return () => window.removeEventListener('keydown', onKey);
  }, []);
}
