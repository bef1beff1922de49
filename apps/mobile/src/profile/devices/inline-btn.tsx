/*
 * Draws a small button whose colours are looked up by `kind`, dark unless told otherwise. Presses
 * and the hovered and pressed looks are left to `Press`; this component supplies the styles.
 */
import { StyleSheet, Text } from 'react-native';

import { light, Press } from '@/ui';

export interface InlineBtnProps {
  label: string;
  onPress: () => void;
  /**
   * Handed on to `Press` and fades the button to half; the label stays, so the row keeps its
   * layout.
   */
  busy?: boolean;
  kind?: 'dark' | 'light';
}

/**
 * Keyed by `kind`: a new kind needs an entry here, or the lookup in `InlineBtn` no longer
 * type-checks.
 */
const looks = {
  dark: { background: light.chipOn, ink: light.onChipOn },
  light: { background: light.surface, ink: light.text },
};

/** A compact button at the end of a row. */
export function InlineBtn({ label, onPress, busy, kind = 'dark' }: InlineBtnProps) {
  const { background, ink } = looks[kind];
  return (
    <Press
      onPress={onPress}
      busy={busy}
      style={[styles.button, { backgroundColor: background }, busy && styles.busy]}
      hoveredStyle={styles.hovered}
      pressedStyle={styles.pressed}
    >
      <Text style={[styles.label, { color: ink }]}>{label}</Text>
    </Press>
  );
}

const styles = StyleSheet.create({
  button: {
    height: 40,
    paddingHorizontal: 18,
    borderRadius: 12,
    borderCurve: 'continuous',
    justifyContent: 'center',
    boxShadow: light.l1,
  },
  busy: { opacity: 0.5 },
  hovered: { opacity: 0.85 },
  pressed: { transform: [{ scale: 0.97 }] },
  label: { fontSize: 15, fontWeight: '600' },
});
