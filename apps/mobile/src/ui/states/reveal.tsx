/*
 * Moves through three phases, one way only: waiting, fading, done. Being ready, or the cap running
 * out, starts the fade, and a timer as long as the animation ends it. The content is mounted from
 * the fade on, the placeholder until it is over.
 */
import { type ReactNode, useEffect, useState } from 'react';
import { Easing, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { dur } from '../motion';
import { keyframes, MovingView } from '../moving';

export interface RevealProps {
  ready: boolean;
  skeleton: ReactNode;
  /** The longest that the placeholder stays, ready or not. */
  capMs?: number;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** Shows a placeholder, then fades over to the content, once. */
export function Reveal({ ready, skeleton, capMs = 1500, style, children }: RevealProps) {
  const [phase, setPhase] = useState<'wait' | 'fade' | 'done'>(ready ? 'done' : 'wait');
  // Each change clears the old timer, so one `capMs` that changes while waiting starts the wait
  // again in full.
  useEffect(() => {
    if (phase === 'done') return;
    if (phase === 'wait' && ready) return setPhase('fade');
    const next = phase === 'wait' ? 'fade' : 'done';
    const timer = setTimeout(() => setPhase(next), phase === 'wait' ? capMs : dur.ease);
    return () => clearTimeout(timer);
  }, [phase, ready, capMs]);

  return (
    // The placeholder that fades out lies over the content, wherever both stand.
    <View>
      {phase !== 'wait' && (
        <MovingView key="content" style={[style, phase === 'fade' && styles.in]}>
          {children}
        </MovingView>
      )}
      {phase !== 'done' && (
        <MovingView key="skeleton" aria-hidden style={[style, phase === 'fade' && styles.out]}>
          {skeleton}
        </MovingView>
      )}
    </View>
  );
}

const curve = Easing.bezier(0.23, 1, 0.32, 1);
/**
 * Samples the curve at 0%, 10% and so on to 100%, so that each side can turn the same progress
 * into its own opacity.
 */
const frames = (opacity: (shown: number) => number) =>
  keyframes(
    Object.fromEntries(
      Array.from({ length: 11 }, (_, step) => [`${step * 10}%`, { opacity: opacity(curve(step / 10)) }]),
    ),
  );
/**
 * Linear between frames, as the easing is already in them.
 */
const fade: ViewStyle = {
  animationDuration: `${dur.ease}ms`,
  animationTimingFunction: 'linear',
  animationFillMode: 'both',
};

/**
 * The placeholder goes later than the content comes: at a progress of 0.5 the content is at 0.5,
 * the placeholder still at 0.875.
 */
const styles = StyleSheet.create({
  in: { ...frames((shown) => shown), ...fade },
  out: {
    ...frames((shown) => 1 - shown ** 3),
    ...fade,
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    pointerEvents: 'none',
  },
});
