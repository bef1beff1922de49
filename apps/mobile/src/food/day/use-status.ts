/*
 * Holds one passing text for a screen; each new text restarts the countdown.
 */
import { useCallback, useEffect, useRef, useState } from 'react';

const SHOWN_MS = 2500;

/** A short text that goes away by itself. */
export function useStatus(): [status: string | undefined, show: (text?: string) => void] {
  const [status, setStatus] = useState<string>();
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);
  // Keeps its identity between renders, so effects that depend on it, like useWaterShortcut's,
  // don't rerun for it.
  const show = useCallback((text?: string) => {
    clearTimeout(timer.current);
    setStatus(text);
    timer.current = setTimeout(() => setStatus(undefined), SHOWN_MS);
  }, []);
  return [status, show];
}
