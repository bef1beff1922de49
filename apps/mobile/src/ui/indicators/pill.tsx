/*
 * Draws a compact one-line label on a tinted ground, with an optional icon before it. The kind
 * picks a pair of colours from one table, and its ink paints both icon and text.
 */
import { StyleSheet, Text, View } from 'react-native';

import type { IconName } from '../icons/drawings';
import { BrovikIcon } from '../icons/icon';
import { light } from '../theme';

export interface PillProps {
  label: string;
  kind?: 'accent' | 'ok' | 'warn' | 'muted';
  icon?: IconName;
}

/**
 * A kind added to the props needs its own row here, or it takes the accent colours.
 */
const looks = {
  accent: { background: light.accentSoft, ink: light.tileInk },
  ok: { background: light.okBg, ink: light.ok },
  warn: { background: light.warnBg, ink: light.warnInk },
  muted: { background: light.track, ink: light.text2 },
};

/** A small status label. */
export function Pill({ label, kind = 'accent', icon }: PillProps) {
  // The default parameter covers only an undefined kind; the fallback here covers a value outside
  // the table.
  const { background, ink } = looks[kind] ?? looks.accent;
  return (
    <View style={[styles.pill, { backgroundColor: background }]}>
      {icon && <BrovikIcon name={icon} size={12} color={ink} />}
      <Text numberOfLines={1} style={[styles.label, { color: ink }]}>
        {label}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  pill: {
    alignSelf: 'flex-start',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    height: 22,
    paddingHorizontal: 8,
    borderRadius: 6,
  },
  label: { fontSize: 12, fontWeight: '700' },
});
