import { StyleSheet, Text, View } from 'react-native';

import { light } from '../theme';
import { FitText } from './fit-text';

export interface StatItem {
  value: string | number;
  /** Also tells the tile from the others. */
  label: string;
  /** Its value is long: the tile takes more of the row. */
  wide?: boolean;
}

/** Figures on tiles side by side. */
export const Stats = ({ items }: { items: readonly StatItem[] }) => (
  <View style={styles.row}>
    {items.map(({ value, label, wide }) => (
      <View key={label} style={[styles.tile, wide && styles.wide]}>
        <FitText style={styles.value}>{value}</FitText>
        <Text style={styles.label}>{label}</Text>
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 10 },
  tile: {
    flex: 1,
    minWidth: 0,
    paddingVertical: 12,
    paddingHorizontal: 14,
    borderRadius: 16,
    borderCurve: 'continuous',
    backgroundColor: light.surface,
    boxShadow: light.l1,
  },
  wide: { flex: 1.3 },
  value: {
    fontSize: 22,
    lineHeight: 28,
    fontWeight: '700',
    color: light.text,
    fontVariant: ['tabular-nums'],
  },
  label: { fontSize: 13, lineHeight: 18, color: light.text2 },
});
