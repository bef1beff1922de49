import { ActivityIndicator, StyleSheet, Text } from 'react-native';

import type { IconName } from '../icons/drawings';
import { BrovikIcon } from '../icons/icon';
import { Press } from '../press';
import { light } from '../theme';

export interface SoftBtnProps {
  label: string;
  onPress: () => void;
  icon?: IconName;
  /** As wide as its container, and higher. */
  wide?: boolean;
  /** Filled in the accent colour. */
  strong?: boolean;
  /** Without colour. */
  quiet?: boolean;
  disabled?: boolean;
  /** Shows a spinner in the icon's place and takes no press. */
  loading?: boolean;
  /** Names it for screen readers where the label alone says too little. */
  'aria-label'?: string;
}

const looks = {
  soft: { background: light.accentSoft, ink: light.accent, icon: light.accent },
  strong: { background: light.accent, ink: light.onAccent, icon: light.onAccent },
  quiet: { background: light.fill, ink: light.text, icon: light.text2 },
};

/** The button beside or below the main one. */
export function SoftBtn({
  label,
  onPress,
  icon,
  wide,
  strong,
  quiet,
  disabled,
  loading = false,
  ...spoken
}: SoftBtnProps) {
  const look = looks[strong ? 'strong' : quiet ? 'quiet' : 'soft'];
  return (
    <Press
      {...spoken}
      onPress={onPress}
      disabled={disabled}
      busy={loading}
      style={[
        styles.button,
        wide ? styles.wide : styles.small,
        { backgroundColor: look.background },
        disabled && styles.disabled,
      ]}
      hoveredStyle={styles.hovered}
      pressedStyle={styles.pressed}
    >
      {loading ? (
        <ActivityIndicator size={wide ? 19 : 16} color={look.icon} />
      ) : (
        icon && <BrovikIcon name={icon} size={wide ? 19 : 16} color={look.icon} />
      )}
      <Text numberOfLines={1} style={[styles.label, wide && styles.wideLabel, { color: look.ink }]}>
        {label}
      </Text>
    </Press>
  );
}

const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    borderCurve: 'continuous',
  },
  wide: { height: 46, gap: 8, paddingHorizontal: 12, borderRadius: 13 },
  small: { alignSelf: 'flex-start', height: 36, gap: 6, paddingHorizontal: 13, borderRadius: 11 },
  disabled: { opacity: 0.4 },
  hovered: { opacity: 0.85 },
  pressed: { transform: [{ scale: 0.97 }] },
  label: { flexShrink: 1, fontSize: 14, fontWeight: '600' },
  wideLabel: { fontSize: 16 },
});
