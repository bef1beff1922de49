/*
 * Draws a large value beside its unit, and makes the text of a number that counts up. The hook's
 * state holds only the share of the way covered, from 0 to 1: animation frames raise it, and the
 * text is `value` times that share. With reduced motion no frame is requested and the full value
 * stands there at once.
 */
import { useLayoutEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { haptic } from '../haptic';
import { useMotion } from '../motion';
import { T } from '../text';

/** A large number with its unit, over a slider. */
export const BigValue = ({ value, unit }: { value: string | number; unit: string }) => (
  <View style={styles.pair}>
    <T v="big">{value}</T>
    <T v="h2" muted>
      {unit}
    </T>
  </View>
);

/** The text of a number that counts up to `value` and ends with a tick. */
export function useCountUp(value: number, decimals = 1, durationMs = 800): string {
  const { reduce } = useMotion();
  const [share, setShare] = useState(0);
  useLayoutEffect(() => {
    if (reduce) return;
    let frame = 0;
    let start: number | undefined;
    const count = (now: number) => {
      start ??= now;
      const elapsed = Math.min(1, (now - start) / durationMs);
      // Fast at first, slow at the end: after half the time 1 - 0.5 ** 3 gives 0.875, so 80 reads
      // "70.0".
      setShare(1 - (1 - elapsed) ** 3);
      if (elapsed < 1) frame = requestAnimationFrame(count);
      else haptic.tick();
    };
    // A new value counts from 0 again, not from the share that the last count reached.
    setShare(0);
    frame = requestAnimationFrame(count);
    return () => cancelAnimationFrame(frame);
  }, [value, durationMs, reduce]);
  return (reduce ? value : value * share).toFixed(decimals);
}

const styles = StyleSheet.create({
  pair: { flexDirection: 'row', alignItems: 'baseline', justifyContent: 'center', gap: 6, marginTop: 12 },
});
