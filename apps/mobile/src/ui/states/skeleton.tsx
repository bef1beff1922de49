import { type DimensionValue, StyleSheet, View } from 'react-native';

import { useMotion } from '../motion';
import { keyframes, MovingView } from '../moving';
import { light } from '../theme';

export interface SkeletonProps {
  height?: number;
  radius?: number;
  /** Without it the block stretches across its container. */
  width?: DimensionValue;
  /** Height of a line in which the block is centred, so that it takes exactly that line's room. */
  slot?: number;
  round?: boolean;
}

/** A pulsing placeholder for what still loads. */
export function Skeleton({ height = 52, radius = 16, width, slot, round }: SkeletonProps) {
  const { reduce } = useMotion();
  const shape = round ? { width: height, borderRadius: height / 2 } : { width, borderRadius: radius };
  const block = (
    <MovingView style={[styles.block, { height }, shape, reduce ? styles.still : styles.pulse]} />
  );
  return slot === undefined ? block : <View style={[styles.slot, { height: slot }]}>{block}</View>;
}

const styles = StyleSheet.create({
  block: { backgroundColor: light.track },
  still: { opacity: 0.8 },
  pulse: {
    ...keyframes({ from: { opacity: 0.45 }, to: { opacity: 1 } }),
    animationDuration: '800ms',
    animationDirection: 'alternate',
    animationIterationCount: 'infinite',
    animationTimingFunction: 'ease-in-out',
  },
  slot: { justifyContent: 'center', alignItems: 'flex-start' },
});
