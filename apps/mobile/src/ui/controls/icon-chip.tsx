/*
 * Draws a pressable cell with an icon above a caption and an optional value. It holds no state:
 * `on` sets the colours and is passed to the press area as selected, while `slashed` and `dim`
 * change only how the icon looks.
 */
import { StyleSheet, View } from 'react-native';

import type { IconName } from '../icons/drawings';
import { BrovikIcon } from '../icons/icon';
import { FitText } from '../indicators/fit-text';
import { Press } from '../press';
import { light } from '../theme';

export interface IconChipProps {
  icon: IconName;
  /** For screen readers. */
  label: string;
  /**
   * The visible name. Screen readers get `label` instead, so the two may differ.
   */
  caption: string;
  value?: string;
  /** A bar across the icon: it is off. */
  slashed?: boolean;
  /**
   * Fades the icon and its slash, not the words; the chip still takes presses.
   */
  dim?: boolean;
  /**
   * Also turns off the hover background, which would otherwise replace the accent one.
   */
  on?: boolean;
  onPress: () => void;
  onLongPress?: () => void;
}

/** A tool as an icon over its name. Those in one row share it equally. */
export function IconChip({
  icon,
  label,
  caption,
  value,
  slashed,
  dim,
  on,
  onPress,
  onLongPress,
}: IconChipProps) {
  // Colours the icon alone: the slash and the caption stay grey when the chip is on.
  const ink = on ? light.accent : light.text2;
  return (
    <Press
      aria-label={label}
      selected={on}
      dataSet={{ row: '' }}
      onPress={onPress}
      onLongPress={onLongPress}
      style={[styles.cell, on && styles.on]}
      hoveredStyle={!on && styles.hovered}
      pressedStyle={styles.pressed}
    >
      <View style={dim && styles.dim}>
        <BrovikIcon name={icon} size={22} color={ink} />
        {slashed && <View style={styles.slash} />}
      </View>
      <View style={styles.words}>
        <FitText style={styles.caption}>{caption}</FitText>
        {value && <FitText style={[styles.caption, on && styles.value]}>{value}</FitText>}
      </View>
    </Press>
  );
}

/**
 * `flex: 1` with `minWidth: 0` keeps the cells equal even where a caption is long. The slash turns
 * about the icon's middle: across, 10 + 2 / 2 = 11, and down, -2 + 26 / 2 = 11, are both half of
 * 22. Whoever changes the icon size must change these too.
 */
const styles = StyleSheet.create({
  cell: {
    flex: 1,
    minWidth: 0,
    height: 60,
    paddingHorizontal: 4,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    borderRadius: 12,
    borderCurve: 'continuous',
  },
  on: { backgroundColor: light.accentSoft },
  hovered: { backgroundColor: light.fill },
  pressed: { backgroundColor: light.bg },
  dim: { opacity: 0.55 },
  slash: {
    position: 'absolute',
    top: -2,
    left: 10,
    width: 2,
    height: 26,
    borderRadius: 1,
    backgroundColor: light.text2,
    boxShadow: `0 0 0 1.5px ${light.surface}`,
    transform: [{ rotate: '-45deg' }],
  },
  // The value goes under the caption where it doesn't fit beside it.
  words: { maxWidth: '100%', flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', columnGap: 3 },
  caption: { maxWidth: '100%', fontSize: 12, lineHeight: 14, color: light.text2 },
  value: { fontWeight: '700', color: light.accent },
});
