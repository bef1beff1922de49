import { useEffect, useState } from 'react';

import { useStore } from '@/store';
import { AnimatedSplash, SPLASH_FADE_MS } from '@/ui/brand/animated-splash';

import { splashOnShowMs } from './splash-on-show';

/** Long enough to be read. */
const FLOOR_MS = 1700;

/** Covers the app until it knows who is signed in, then fades away. */
export function Splash() {
  const ready = useStore((state) => state.ready);
  // The browser's way forward builds the whole app anew, long after it has started.
  const [isLate] = useState(ready);
  const [onShowMs] = useState(splashOnShowMs);
  const wasRead = useElapsed(true, FLOOR_MS - onShowMs);
  const leaving = ready && wasRead;
  const gone = useElapsed(leaving, SPLASH_FADE_MS);
  return gone || isLate ? null : <AnimatedSplash onShowMs={onShowMs} leaving={leaving} />;
}

function useElapsed(running: boolean, ms: number) {
  const [elapsed, setElapsed] = useState(false);
  useEffect(() => {
    if (!running) return;
    const timer = setTimeout(() => setElapsed(true), ms);
    return () => clearTimeout(timer);
  }, [running, ms]);
  return elapsed;
}
