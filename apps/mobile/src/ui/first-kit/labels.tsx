/*
 * Provides two small rounded labels: Pill, which only shows a tone, and Chip, which can be pressed
 * and selected. Neither keeps state. A chip reports the press through `onPress` and looks selected
 * only once its owner passes `selected` back.
 */
import { StyleSheet, View } from 'react-native';

import { Press } from '../press';
import { type GlyphName, Icon } from './icon';
import { Text } from './text';
import { palette, radii, space } from './tokens';

/**
 * Background and ink of a pill, chosen as a pair. These tones are separate from those of Text,
 * which know no `neutral` or `warn`.
 */
const tones = {
  neutral: { background: palette.surfaceAlt, ink: palette.textSecondary },
  accent: { background: palette.accentSoft, ink: palette.accentDeep },
  success: { background: palette.successSoft, ink: palette.success },
  warn: { background: palette.warnSoft, ink: palette.warn },
  danger: { background: palette.dangerSoft, ink: palette.danger },
};

export interface PillProps {
  label: string;
  tone?: keyof typeof tones;
  icon?: GlyphName;
}

export function Pill({ label, tone = 'neutral', icon }: PillProps) {
  const { background, ink } = tones[tone];
  // The ink is passed as a style because Text applies its own tone first and the given style last,
  // so this colour wins.
  return (
    <View style={[styles.pill, { backgroundColor: background }]}>
      {icon && <Icon name={icon} size={12} color={ink} />}
      <Text variant="caption" uppercase style={{ color: ink }}>
        {label}
      </Text>
    </View>
  );
}

export interface ChipProps {
  label: string;
  emoji?: string;
  selected?: boolean;
  onPress?: () => void;
}

/**
 * The emoji is hidden from screen readers, which leaves the label as the text they read. Selection
 * is passed to Press as well as shown in colour, so it doesn't depend on sight alone.
 */
export const Chip = ({ label, emoji, selected = false, onPress }: ChipProps) => (
  <Press
    onPress={onPress}
    feedback="tick"
    selected={selected}
    style={[styles.chip, selected && styles.selected]}
  >
    {emoji && <Text aria-hidden>{emoji}</Text>}
    <Text variant="small" tone={selected ? 'accent' : 'primary'} style={styles.chipLabel}>
      {label}
    </Text>
  </Press>
);

/**
 * `selected` changes the colours but not the border width of 1.5, so a chip keeps its size when it
 * is chosen and its neighbours don't move.
 */
const styles = StyleSheet.create({
  pill: {
    alignSelf: 'flex-start',
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.xs,
    paddingHorizontal: space.md,
    paddingVertical: space.xs,
    borderRadius: radii.pill,
  },
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.sm,
    minHeight: 44,
    paddingHorizontal: space.base,
    borderRadius: radii.pill,
    borderWidth: 1.5,
    borderColor: palette.border,
    backgroundColor: palette.surface,
  },
  selected: { borderColor: palette.accent, backgroundColor: palette.accentSoft },
  chipLabel: { fontWeight: '600' },
});
