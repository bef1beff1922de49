import { ActivityIndicator, StyleSheet } from 'react-native';

import type { IconName } from '../icons/drawings';
import { BrovikIcon } from '../icons/icon';
import { Press } from '../press';
import { light } from '../theme';

export interface IconBtnProps {
  icon: IconName;
  /** Names it for screen readers. */
  label: string;
  onPress: () => void;
  /** Shows a spinner in the icon's place and takes no press. */
  busy?: boolean;
  /** "accent" for what adds, "filled" for what closes. */
  kind?: 'plain' | 'accent' | 'filled';
}

const looks = {
  plain: { size: 16, ink: light.text2, hovered: light.fill },
  accent: { size: 22, ink: light.accent, hovered: light.accentSoft },
  filled: { size: 14, ink: light.text2, hovered: light.track },
};

/** A small round button with nothing but an icon, such as at a row's end. */
export function IconBtn({ icon, label, onPress, busy, kind = 'plain' }: IconBtnProps) {
  const { size, ink, hovered } = looks[kind];
  return (
    <Press
      aria-label={label}
      onPress={onPress}
      busy={busy}
      hitSlop={8}
      style={[styles.button, kind === 'filled' && styles.filled]}
      hoveredStyle={{ backgroundColor: hovered }}
      pressedStyle={styles.pressed}
    >
      {busy ? (
        <ActivityIndicator size={size} color={ink} />
      ) : (
        <BrovikIcon name={icon} size={size} color={ink} />
      )}
    </Press>
  );
}

const styles = StyleSheet.create({
  button: { width: 30, height: 30, borderRadius: 15, alignItems: 'center', justifyContent: 'center' },
  filled: { backgroundColor: light.fill },
  pressed: { opacity: 0.5 },
});
