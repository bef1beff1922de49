/*
 * Shows a fraction as a gradient bar on a sunken track and reports it to screen readers as a
 * percentage.
 */
import { clamp } from '@brovik/shared';
import { LinearGradient } from 'expo-linear-gradient';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { palette, radii } from './tokens';

export interface ProgressBarProps {
  /** From 0 to 1. */
  value?: number;
  style?: StyleProp<ViewStyle>;
}

export function ProgressBar({ value = 0, style }: ProgressBarProps) {
  // Clamped first, so a value of 1.4 fills the track exactly and a negative one leaves it empty.
  // The width keeps the fraction while the announced value is rounded: 0.456 gives a width of
  // 45.6% and is read as 46.
  const percent = clamp(value, 0, 1) * 100;
  return (
    <View
      role="progressbar"
      aria-valuemin={0}
      aria-valuemax={100}
      aria-valuenow={Math.round(percent)}
      style={[styles.track, style]}
    >
      <LinearGradient
        colors={[palette.gradientFrom, palette.gradientTo]}
        start={{ x: 0, y: 0 }}
        end={{ x: 1, y: 0 }}
        style={[styles.fill, { width: `${percent}%` }]}
      />
    </View>
  );
}

/**
 * The gradient spans the filled part and not the whole track, so a bar at 30% already ends in the
 * second colour.
 */
const styles = StyleSheet.create({
  track: { height: 8, borderRadius: radii.pill, backgroundColor: palette.surfaceSunken, overflow: 'hidden' },
  fill: { height: '100%', borderRadius: radii.pill },
});
