import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';

import { haptic } from '@/ui';
import { easeOutCurve, keyframes } from '@/ui/moving';

const GROW_MS = 700;

/** Whether bars grow now: once, when their card is first shown, with a thud at the end. */
export function useGrowOnce(animate: boolean): boolean {
  const [grows, setGrows] = useState(animate);
  useEffect(() => {
    if (!grows) return;
    const timer = setTimeout(() => {
      haptic.heavy();
      setGrows(false);
    }, GROW_MS);
    return () => clearTimeout(timer);
  }, [grows]);
  return grows;
}

const grow = { animationDuration: `${GROW_MS}ms`, animationTimingFunction: easeOutCurve };

export const { growing, rising } = StyleSheet.create({
  /** Lets a bar fill up from nothing. */
  growing: {
    transformOrigin: 'left',
    ...keyframes({ from: { transform: [{ scaleX: 0 }] }, to: { transform: [{ scaleX: 1 }] } }),
    ...grow,
  },
  /** Lets a figure come up meanwhile. */
  rising: {
    ...keyframes({
      from: { opacity: 0, transform: [{ scale: 0.92 }] },
      to: { opacity: 1, transform: [{ scale: 1 }] },
    }),
    ...grow,
  },
});
