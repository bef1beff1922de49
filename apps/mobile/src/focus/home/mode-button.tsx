/*
 * Shows a mode's name and a chevron as one pressable row that pushes the modes screen.
 */
import { router } from 'expo-router';
import { StyleSheet } from 'react-native';

import { BrovikIcon, light, Press, T } from '@/ui';

/** The active mode, on the way to the others. */
export const ModeButton = ({ name }: { name: string }) => (
  <Press
    aria-label={`Mode: ${name}`}
    accessibilityHint="Opens your modes to switch"
    hitSlop={10}
    onPress={() => router.push('/lock/modes')}
    style={styles.button}
    hoveredStyle={styles.hovered}
    pressedStyle={styles.pressed}
  >
    <T v="h2" numberOfLines={1} style={styles.name}>
      {name}
    </T>
    <BrovikIcon name="chev" size={18} color={light.text3} />
  </Press>
);

/**
 * The row takes at most its parent's width and the name may shrink within it, so a long name is
 * cut to one line and the chevron stays in view.
 */
const styles = StyleSheet.create({
  button: { flexDirection: 'row', alignItems: 'center', gap: 4, maxWidth: '100%', borderRadius: 8 },
  hovered: { opacity: 0.75 },
  pressed: { opacity: 0.5 },
  name: { flexShrink: 1 },
});
