import { useMemo } from 'react';

import { easeOut, useReducedMotion } from './motion-platform';

export { easeOut };

/** Lengths in milliseconds. */
export const dur = { press: 120, snap: 180, fade: 200, ease: 260 } as const;

export const spring = {
  /** Comes to rest without overshoot. */
  settle: { duration: 400, dampingRatio: 1 },
  /** Overshoots slightly. */
  snap: { duration: 400, dampingRatio: 0.8 },
} as const;

export const timing = (duration: number = dur.ease) => ({ duration, easing: easeOut });

/** The motion tokens, with `reduce` true while the user asks for reduced motion. */
export function useMotion() {
  const reduce = useReducedMotion();
  return useMemo(() => ({ reduce, easeOut, dur, spring, timing }), [reduce]);
}
