/*
 * Turns the time since a delayed start into a fraction, one animation frame after another, until
 * it reaches 1.
 */
import { clamp } from '@brovik/shared';
import { useEffect, useState } from 'react';

/** Goes from 0 to 1 over `lengthMs`, `delayMs` after the start. */
export function useProgress(start: boolean, delayMs: number, lengthMs: number): number {
  const [progress, setProgress] = useState(0);
  useEffect(() => {
    if (!start) return;
    const begin = performance.now() + delayMs;
    // With a delay of 200 and a length of 1000, a frame 700 after the start gives 0.5; frames
    // during the delay clamp to 0.
    let frame = requestAnimationFrame(function next(now) {
      const done = clamp((now - begin) / lengthMs, 0, 1);
      setProgress(done);
      if (done < 1) frame = requestAnimationFrame(next);
    });
    return () => cancelAnimationFrame(frame);
  }, [start, delayMs, lengthMs]);
  return progress;
}
