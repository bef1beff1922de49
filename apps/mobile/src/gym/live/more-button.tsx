/*
 * Draws a round button with three dots that runs the given action.
 */
import { StyleSheet } from 'react-native';

import { light, Press, T } from '@/ui';

/**
 * The label is needed because the dots say nothing to a screen reader. The 36-point circle takes
 * presses up to 6 points outside its edges.
 */
export const MoreButton = ({ label, onPress }: { label: string; onPress: () => void }) => (
  <Press
    onPress={onPress}
    aria-label={label}
    hitSlop={6}
    style={styles.button}
    hoveredStyle={styles.hovered}
    pressedStyle={styles.pressed}
  >
    <T style={styles.dots}>⋯</T>
  </Press>
);

const styles = StyleSheet.create({
  button: { width: 36, height: 36, borderRadius: 18, alignItems: 'center', justifyContent: 'center' },
  hovered: { backgroundColor: light.fill },
  pressed: { opacity: 0.5 },
  dots: { fontSize: 22, lineHeight: 24, fontWeight: '700', color: light.text2 },
});
