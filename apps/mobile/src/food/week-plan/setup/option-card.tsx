/*
 * Draws the two selectable controls of the setup: a wide card led by a large figure, and a small
 * pill. Neither keeps state: the caller says what is selected and changes it when a press is
 * reported.
 */
import { StyleSheet, View } from 'react-native';

import { Card, Check, light, Press, T } from '@/ui';

interface OptionCardProps {
  /**
   * Set at size 28 in a column 46 wide, so there is room for a few characters only.
   */
  figure: string;
  unit: string;
  title: string;
  sub: string;
  selected: boolean;
  onPress: () => void;
}

/** A choice that a number stands for. */
export const OptionCard = ({ figure, unit, title, sub, selected, onPress }: OptionCardProps) => (
  <Card selected={selected} onPress={onPress} style={styles.card}>
    <View style={styles.figure}>
      <T num accent={selected} style={styles.number}>
        {figure}
      </T>
      <T v="cap" muted>
        {unit}
      </T>
    </View>
    <View style={styles.texts}>
      <T v="h3">{title}</T>
      <T v="cap" muted>
        {sub}
      </T>
    </View>
    <Check on={selected} />
  </Card>
);

interface SetupPillProps {
  label: string;
  /**
   * Left out, it counts as not selected, and the pill keeps its hover shadow.
   */
  selected?: boolean;
  onPress: () => void;
  'aria-label'?: string;
}

/**
 * The spread stands after the label, so a given aria-label replaces the visible text as the spoken
 * name. The key being there is enough: passed as undefined it would still override the label.
 */
export const SetupPill = ({ label, selected, onPress, ...spoken }: SetupPillProps) => (
  <Press
    aria-label={label}
    {...spoken}
    selected={selected}
    onPress={onPress}
    style={[styles.pill, selected && styles.pillOn]}
    hoveredStyle={!selected && styles.hovered}
    pressedStyle={styles.pressed}
  >
    <T v="sub" style={[styles.pillText, selected && styles.pillTextOn]}>
      {label}
    </T>
  </Press>
);

/**
 * The pill has its 2 wide border at all times, transparent until it is chosen, so choosing changes
 * colours and moves nothing.
 */
const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: 14 },
  figure: { width: 46, alignItems: 'center' },
  number: { fontSize: 28, lineHeight: 32, fontWeight: '700' },
  texts: { flex: 1, minWidth: 0 },
  pill: {
    height: 36,
    paddingHorizontal: 16,
    borderRadius: 18,
    borderWidth: 2,
    borderColor: 'transparent',
    justifyContent: 'center',
    backgroundColor: light.surface,
    boxShadow: light.l1,
  },
  pillOn: { backgroundColor: light.accentSoft, borderColor: light.accent },
  hovered: { boxShadow: light.l2 },
  pressed: { transform: [{ scale: 0.97 }] },
  pillText: { fontWeight: '600' },
  pillTextOn: { color: light.tileInk },
});
