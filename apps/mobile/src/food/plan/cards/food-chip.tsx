/*
 * Draws a choice as a pill with an optional emoji and a round mark: a plus when it can be added,
 * an x when it is on. It keeps no state, so a press shows only once the caller passes a new `on`.
 */
import { StyleSheet, View } from 'react-native';

import { BrovikIcon, light, Press, T } from '@/ui';

interface FoodChipProps {
  /**
   * Seen but not part of the spoken label.
   */
  emoji?: string;
  label: string;
  on: boolean;
  onPress: () => void;
}

/** One of many choices, each on or off. */
export const FoodChip = ({ emoji, label, on, onPress }: FoodChipProps) => (
  <Press
    onPress={onPress}
    selected={on}
    aria-label={label}
    style={[styles.chip, on ? styles.on : styles.off]}
    hoveredStyle={!on && styles.hovered}
    pressedStyle={styles.pressed}
  >
    {emoji && <T style={styles.emoji}>{emoji}</T>}
    <T style={[styles.label, on && styles.labelOn]}>{label}</T>
    <View style={[styles.mark, on && styles.markOn]}>
      <BrovikIcon name={on ? 'x' : 'plus'} size={12} color={on ? light.onAccent : light.text3} />
    </View>
  </Press>
);

/**
 * Both states have a border 2 wide, transparent when off, so a chip keeps its size when it is
 * switched. The radius of 22 is half the least height of 44, which makes the ends round.
 */
const styles = StyleSheet.create({
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: 44,
    paddingLeft: 13,
    paddingRight: 9,
    borderRadius: 22,
    borderWidth: 2,
  },
  on: { backgroundColor: light.accentSoft, borderColor: light.accent },
  off: { backgroundColor: light.surface, borderColor: 'transparent', boxShadow: light.l1 },
  hovered: { boxShadow: light.l2 },
  pressed: { transform: [{ scale: 0.96 }] },
  emoji: { fontSize: 21, lineHeight: 26 },
  label: { fontSize: 16, lineHeight: 21, fontWeight: '600' },
  labelOn: { color: light.tileInk },
  mark: {
    width: 22,
    height: 22,
    borderRadius: 11,
    borderWidth: 1.5,
    borderColor: light.text3,
    alignItems: 'center',
    justifyContent: 'center',
  },
  markOn: { backgroundColor: light.accent, borderColor: light.accent },
});
