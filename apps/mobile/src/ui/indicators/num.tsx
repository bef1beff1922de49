/*
 * Shows a value with an optional suffix on a common baseline, and replays a short scale animation
 * by remounting both when the value differs. With reduced motion the value still changes, but
 * without the animation.
 */
import { StyleSheet } from 'react-native';

import { useMotion } from '../motion';
import { easeOutCurve, keyframes, MovingView } from '../moving';
import { T, type TextVariant } from '../text';
import { light } from '../theme';

export interface NumProps {
  value: string | number;
  v?: TextVariant;
  suffix?: string;
}

/** A big number that pops each time it changes. */
export function Num({ value, v = 'big', suffix }: NumProps) {
  // React compares keys as strings, so a change from 5 to '5' doesn't replay the pop.
  const { reduce } = useMotion();
  return (
    // A new key starts the pop anew.
    <MovingView key={value} style={[styles.pair, !reduce && styles.pop]}>
      <T v={v} num>
        {value}
      </T>
      {suffix && <T style={styles.suffix}>{suffix}</T>}
    </MovingView>
  );
}

/**
 * The scale peaks about 120 ms in, at 23% of 520 ms, and ends at 1, the resting size.
 */
const styles = StyleSheet.create({
  pair: { flexDirection: 'row', alignItems: 'baseline', justifyContent: 'center', gap: 6 },
  pop: {
    ...keyframes({
      '0%': { transform: [{ scale: 1 }] },
      '23%': { transform: [{ scale: 1.04 }] },
      '100%': { transform: [{ scale: 1 }] },
    }),
    animationDuration: '520ms',
    animationTimingFunction: easeOutCurve,
  },
  suffix: { fontSize: 22, fontWeight: '600', color: light.text2 },
});
