/*
 * Runs a chain of timeouts that flips one flag for the eyes, each step scheduling the next until
 * the effect is cleaned up.
 */
import { useEffect, useState } from 'react';

const CLOSED_MS = 120;
const OPEN_MS = 140;

/** Whether the eyes are closed just now: they blink every few seconds, now and then twice. */
export function useBlink(running: boolean): boolean {
  const [closed, setClosed] = useState(false);
  useEffect(() => {
    if (!running) return;
    // One variable is enough, since at most one timeout is pending, and clearing it breaks the
    // chain.
    let timer: ReturnType<typeof setTimeout>;
    const after = (ms: number, next: () => void) => {
      timer = setTimeout(next, ms);
    };
    // Rests from 2.4 to just under 5.8 s; about one blink in four is double.
    const rest = () => after(2400 + Math.random() * 3400, () => blink(Math.random() < 0.25 ? 2 : 1));
    const blink = (times: number) => {
      setClosed(true);
      after(CLOSED_MS, () => {
        setClosed(false);
        after(OPEN_MS, () => (times > 1 ? blink(times - 1) : rest()));
      });
    };
    rest();
    return () => {
      clearTimeout(timer);
      setClosed(false);
    };
  }, [running]);
  return closed;
}
