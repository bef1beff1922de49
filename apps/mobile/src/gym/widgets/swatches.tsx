/*
 * Draws a legend of small coloured squares with their labels, which wraps onto more lines when it
 * is too wide.
 */
import { StyleSheet, View } from 'react-native';

import { T } from '@/ui';

/**
 * The label is also the React key, so labels must differ within one legend; colours may repeat.
 */
export type LegendItem = { color: string; label: string };

/** What the colours of a figure mean. */
export const Swatches = ({ items }: { items: readonly LegendItem[] }) => (
  <View style={styles.legend}>
    {items.map(({ color, label }) => (
      <View key={label} style={styles.item}>
        <View style={[styles.swatch, { backgroundColor: color }]} />
        <T v="cap" muted>
          {label}
        </T>
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  legend: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', columnGap: 14, rowGap: 4 },
  item: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  swatch: { width: 11, height: 11, borderRadius: 3 },
});
