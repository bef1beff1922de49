/*
 * Shows one nutrient as a label and a ready-made value over a bar filled by a share. The caller
 * formats the value and works out the share; the tone only picks colours here and is not derived
 * from the fill.
 */
import { clamp } from '@brovik/shared';
import { StyleSheet, View } from 'react-native';

import { light, T } from '@/ui';

interface NutrientBarProps {
  label: string;
  value: string;
  /** From 0 to 1. */
  fill: number;
  /** Too little of it, or something that should stay low. */
  tone?: 'low' | 'limit';
}

const LOW = '#E8833A';

/** Several share a row. */
export function NutrientBar({ label, value, fill, tone }: NutrientBarProps) {
  // Both tones change the bar, but only `low` also colours the value's text.
  const backgroundColor = tone === 'low' ? LOW : tone === 'limit' ? light.text3 : light.accent;
  // NaN and infinite shares, as from a goal of zero, draw an empty bar, and the rest is held
  // within the track: 0.456 gives 46%, 1.4 gives 100%.
  const width = `${Math.round(100 * clamp(Number.isFinite(fill) ? fill : 0, 0, 1))}%` as const;
  return (
    <View style={styles.bar}>
      <View style={styles.line}>
        <T muted numberOfLines={1} style={styles.text}>
          {label}
        </T>
        <T num numberOfLines={1} style={[styles.text, styles.value, tone === 'low' && styles.low]}>
          {value}
        </T>
      </View>
      <View style={styles.track}>
        <View style={[styles.fill, { width, backgroundColor }]} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { flex: 1, minWidth: 0, gap: 4 },
  // On a narrow phone the value goes below.
  line: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', columnGap: 4 },
  text: { fontSize: 12, lineHeight: 16 },
  value: { flexShrink: 1, fontWeight: '600' },
  low: { color: light.warnInk },
  track: { height: 6, borderRadius: 3, backgroundColor: light.track, overflow: 'hidden' },
  fill: { height: 6, borderRadius: 3 },
});
