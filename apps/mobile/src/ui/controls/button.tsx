/*
 * Provides the filled button and the lighter text button, both thin layers over `Press`, which
 * handles the pressing itself. Each caller's state is split into two: `disabled` fades the button,
 * while `loading` or `busy` goes to `Press` as busy and by itself leaves the look at full
 * strength. Colours come from the theme once, as the module loads.
 */
import { ActivityIndicator, StyleSheet, Text } from 'react-native';

import type { IconName } from '../icons/drawings';
import { BrovikIcon } from '../icons/icon';
import { Press } from '../press';
import { light } from '../theme';

export interface BtnProps {
  label: string;
  icon?: IconName;
  onPress?: () => void;
  kind?: 'primary' | 'dark' | 'secondary';
  /**
   * Gives way to `loading`: with both set, the button shows its spinner unfaded and is passed on
   * as busy, not disabled.
   */
  disabled?: boolean;
  /** Shows a spinner in the icon's place and takes no press. */
  loading?: boolean;
}

/**
 * `ink` colours the label, the icon and the spinner alike, so it must stand out against
 * `background`.
 */
const looks = {
  primary: { background: light.accent, ink: light.onAccent, shadow: light.btn },
  dark: { background: light.chipOn, ink: light.onChipOn, shadow: light.l1 },
  secondary: { background: light.surface, ink: light.text, shadow: light.l1 },
};

/** The main button. */
export function Btn({ label, icon, onPress, kind = 'primary', disabled = false, loading = false }: BtnProps) {
  // A kind outside the table, from an unchecked value, gets the secondary look, not a crash on
  // destructuring.
  const { background, ink, shadow } = looks[kind] ?? looks.secondary;
  return (
    <Press
      onPress={onPress}
      disabled={disabled && !loading}
      busy={loading}
      style={[
        styles.button,
        { backgroundColor: background, boxShadow: shadow },
        disabled && !loading && styles.disabled,
      ]}
      hoveredStyle={styles.hovered}
      pressedStyle={styles.pressed}
    >
      {loading ? (
        <ActivityIndicator size={20} color={ink} />
      ) : (
        icon && <BrovikIcon name={icon} size={20} color={ink} />
      )}
      <Text numberOfLines={2} style={[styles.label, { color: ink }]}>
        {label}
      </Text>
    </Press>
  );
}

export interface LinkBtnProps {
  label: string;
  onPress: () => void;
  icon?: IconName;
  /** Plays no feedback. */
  quiet?: boolean;
  /**
   * Fades the link to 0.4, which `busy` does not.
   */
  disabled?: boolean;
  /** Takes no press for now, as its label says. */
  busy?: boolean;
  /** Names it for screen readers where the label alone says too little. */
  'aria-label'?: string;
}

/** A text button on a line of its own. */
export const LinkBtn = ({ label, onPress, icon, quiet, disabled, busy, ...spoken }: LinkBtnProps) => (
  <Press
    {...spoken}
    onPress={onPress}
    feedback={quiet ? null : 'light'}
    disabled={disabled}
    busy={busy}
    hitSlop={10}
    style={[styles.link, disabled && styles.disabled]}
    hoveredStyle={styles.linkHovered}
    pressedStyle={styles.linkPressed}
  >
    {icon && <BrovikIcon name={icon} size={17} color={light.accent} />}
    <Text style={styles.linkLabel}>{label}</Text>
  </Press>
);

/**
 * Two label lines take 2 × 22 = 44 of the fixed height of 54, so a long label wraps without
 * growing the button; `flexShrink` lets it narrow beside the icon.
 */
const styles = StyleSheet.create({
  button: {
    height: 54,
    paddingHorizontal: 20,
    borderRadius: 14,
    borderCurve: 'continuous',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
  },
  disabled: { opacity: 0.4 },
  hovered: { opacity: 0.9 },
  pressed: { transform: [{ scale: 0.97 }] },
  label: { flexShrink: 1, fontSize: 17, lineHeight: 22, fontWeight: '600', textAlign: 'center' },
  link: {
    alignSelf: 'center',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    // Room for the focus ring beside the text, which stays aligned.
    paddingHorizontal: 6,
    marginHorizontal: -6,
    paddingVertical: 4,
    borderRadius: 6,
  },
  linkHovered: { opacity: 0.75 },
  linkPressed: { opacity: 0.5 },
  linkLabel: { fontSize: 15, fontWeight: '600', color: light.accent },
});
