/*
 * Draws a short label as a dark, translucent pill over a photo, letting touches through to what
 * lies below.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { light, T } from '@/ui';

/** A few words on a photo, at the place that `style` gives. */
export const PhotoTag = ({ label, style }: { label: string; style?: StyleProp<ViewStyle> }) => (
  <View style={[styles.tag, style]}>
    <T v="cap" num style={styles.text}>
      {label}
    </T>
  </View>
);

/**
 * The radius of 12 is half the height of 24, so the ends are fully round.
 */
const styles = StyleSheet.create({
  tag: {
    position: 'absolute',
    height: 24,
    justifyContent: 'center',
    paddingHorizontal: 9,
    borderRadius: 12,
    backgroundColor: 'rgba(0,0,0,0.45)',
    pointerEvents: 'none',
  },
  text: { color: light.onAccent, fontSize: 12, lineHeight: 16, fontWeight: '700' },
});
