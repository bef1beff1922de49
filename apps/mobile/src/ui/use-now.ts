import { useEffect, useState } from 'react';

import { whenOutdated } from '@/store/when-outdated';

/** The time in milliseconds, anew every so often while `on`. */
export function useNow(everyMs: number, on = true): number {
  const [now, setNow] = useState(Date.now);
  useEffect(() => {
    if (!on) return;
    const tick = () => setNow(Date.now());
    tick();
    const clock = setInterval(tick, everyMs);
    // Its interval stands still while a computer sleeps.
    const stop = whenOutdated(tick);
    return () => {
      clearInterval(clock);
      stop();
    };
  }, [everyMs, on]);
  // What is drawn anew after a computer's sleep is up to date, though the clock hasn't ticked yet.
  return on ? Math.max(now, Date.now()) : now;
}
