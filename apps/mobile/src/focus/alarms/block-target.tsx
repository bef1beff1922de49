/*
 * Draws the Block as a button in the middle of three concentric circles, the outer two of which
 * pulse. The stage's size and the insets place the circles, and pulse makes the animation of each
 * ring. The component holds no state: its caller decides what a press does, and the label is there
 * for screen readers.
 */
import { StyleSheet, View } from 'react-native';

import { light, Press, useMotion } from '@/ui';
import { VeravMark } from '@/ui/brand/verav-mark';
import { keyframes, MovingView } from '@/ui/moving';

const STAGE = 260;
const PULSE_MS = 1600;

/** The Block to press, in rings that pulse while an alarm waits for it. */
export function BlockTarget({ label, onPress }: { label: string; onPress: () => void }) {
  // With reduced motion the rings rest at the opacity and scale of their base styles. Those equal
  // the first keyframe, so change the two together.
  const { reduce } = useMotion();
  return (
    <View style={styles.stage}>
      <MovingView style={[styles.ring, styles.outer, !reduce && styles.outerPulse]} />
      <MovingView style={[styles.ring, styles.middle, !reduce && styles.middlePulse]} />
      <View style={[styles.ring, styles.disc]} />
      <Press
        aria-label={label}
        feedback={null}
        onPress={onPress}
        style={styles.block}
        pressedStyle={styles.pressed}
      >
        <VeravMark size={72} />
      </Press>
    </View>
  );
}

/**
 * Runs one way and starts over: the outer ring goes from opacity 0.75 and scale 0.96 to 0.35 and
 * 1.02 in 1600 ms, then jumps back.
 */
const pulse = (from: [opacity: number, scale: number], to: [opacity: number, scale: number]) => ({
  ...keyframes({
    from: { opacity: from[0], transform: [{ scale: from[1] }] },
    to: { opacity: to[0], transform: [{ scale: to[1] }] },
  }),
  animationDuration: `${PULSE_MS}ms`,
  animationIterationCount: 'infinite' as const,
  animationTimingFunction: 'linear' as const,
});

/**
 * Insets count from the stage's edge, so the circles measure 260, 204 and 148 around a Block of
 * 120. The shared radius of 130 is at least half of each, which keeps them round.
 */
const styles = StyleSheet.create({
  stage: { width: STAGE, height: STAGE, alignItems: 'center', justifyContent: 'center' },
  ring: { position: 'absolute', borderRadius: STAGE / 2, borderColor: light.tileEdge },
  outer: { inset: 0, borderWidth: 2, opacity: 0.75, transform: [{ scale: 0.96 }] },
  outerPulse: pulse([0.75, 0.96], [0.35, 1.02]),
  middle: { inset: 28, borderWidth: 2, opacity: 0.9, transform: [{ scale: 0.97 }] },
  middlePulse: pulse([0.9, 0.97], [0.5, 1.02]),
  disc: { inset: 56, backgroundColor: light.accentSoft },
  block: {
    width: 120,
    height: 120,
    borderRadius: 38,
    borderCurve: 'continuous',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: light.verav,
    boxShadow: light.shadowVerav,
  },
  pressed: { transform: [{ scale: 0.98 }] },
});
