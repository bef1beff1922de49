import { useCallback, useEffect, useRef, useState } from 'react';
import { AppState } from 'react-native';

import { slam, startHum } from './haptic';
import { setHoldInProgress } from './hold-in-progress';

export interface HoldOptions {
  ms: number;
  /** Length of the feedback that runs along; the whole hold by default. */
  humLength?: number;
  onDone: () => void;
  /** True when a hold begins, false when it ends without completing. */
  onHoldChange?: (holding: boolean) => void;
}

/** "done" lasts from a completed hold until the next touch. */
export type HoldPhase = 'idle' | 'holding' | 'done';

/** One press-and-hold: it completes after `ms`, unless it is let go or the app goes to the background before. */
export function useHold(options: HoldOptions) {
  const [phase, setPhase] = useState<HoldPhase>('idle');
  const newest = useRef(options);
  newest.current = options;
  const running = useRef<(() => void) | null>(null);

  const stop = useCallback(() => {
    const wasRunning = running.current !== null;
    running.current?.();
    running.current = null;
    return wasRunning;
  }, []);

  const cancel = useCallback(() => {
    if (!stop()) return;
    setPhase('idle');
    newest.current.onHoldChange?.(false);
  }, [stop]);

  /** Ends the hold as if it had lasted long enough. */
  const complete = useCallback(() => {
    stop();
    setPhase('done');
    slam();
    newest.current.onDone();
  }, [stop]);

  const begin = useCallback(() => {
    stop();
    const { ms, humLength = ms, onHoldChange } = newest.current;
    const endHum = startHum(humLength);
    const due = setTimeout(complete, ms);
    setHoldInProgress(true);
    running.current = () => {
      clearTimeout(due);
      endHum();
      setHoldInProgress(false);
    };
    setPhase('holding');
    onHoldChange?.(true);
  }, [stop, complete]);

  useEffect(() => {
    const leaves = AppState.addEventListener('change', (state) => state !== 'active' && cancel());
    return () => {
      leaves.remove();
      cancel();
    };
  }, [cancel]);

  return { phase, begin, cancel, complete };
}
