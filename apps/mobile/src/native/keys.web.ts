/*
 * One window listener, added on mount and removed on unmount, runs the latest `runs` entry for a
 * pressed key unless the event was already handled.
 */
import { useEffect, useEffectEvent } from 'react';

export function useKeys(runs: Readonly<Record<string, () => void>>) {
  const onKey = useEffectEvent((event: KeyboardEvent) => {
    if (!event.defaultPrevented) runs[event.key]?.();
  });
  useEffect(() => {
    window.addEventListener('keydown', onKey);
    return () => window.removeEventListener('keydown', onKey);
  }, []);
}
