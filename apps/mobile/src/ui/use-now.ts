import { useEffect, useState } from 'react';

/** The time in milliseconds, anew every so often while `on`. */
export function useNow(everyMs: number, on = true): number {
  const [now, setNow] = useState(Date.now);
  useEffect(() => {
    if (!on) return;
    const tick = () => setNow(Date.now());
    tick();
    const clock = setInterval(tick, everyMs);
    return () => clearInterval(clock);
  }, [everyMs, on]);
  // What is drawn anew after a computer's sleep is up to date, though the clock hasn't ticked yet.
  return on ? Math.max(now, Date.now()) : now;
}
