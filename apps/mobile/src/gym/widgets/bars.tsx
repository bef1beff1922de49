import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { light, T } from '@/ui';

export interface BarsProps {
  values: readonly number[];
  labels?: readonly string[];
  height?: number;
  /** The bar that stands out; the last one unless said otherwise. */
  highlight?: number;
  /** The last bar's time isn't over yet. */
  partialLast?: boolean;
  /** A bar's value in words: a screen reader hears it after its label. Without it the labels say all. */
  format?: (value: number) => string;
}

const LOWEST = 3;
/** Of a label. */
const CHARACTER_WIDTH = 6.5;
/** What of the window's width the card leaves to others. */
const BESIDE = 68;
const GAP = 8;

export function Bars({ values, labels, height = 96, highlight, partialLast, format }: BarsProps) {
  const last = values.length - 1;
  const top = Math.max(1, ...values);
  const room = (useWindowDimensions().width - BESIDE + GAP) / values.length - GAP;
  const longest = Math.max(1, ...(labels ?? []).map(({ length }) => length));
  // On a narrow phone only every second bar has its label.
  const step = Math.ceil((longest * CHARACTER_WIDTH) / room);
  const spoken =
    format && values.map((value, place) => `${labels?.[place] ?? place + 1}: ${format(value)}`).join(', ');
  return (
    <View role={spoken ? 'img' : undefined} aria-label={spoken} style={styles.chart}>
      <View aria-hidden style={[styles.bars, { height }]}>
        {values.map((value, place) => {
          const color = place === (highlight ?? last) ? light.accent : light.track;
          const isPartial = partialLast && place === last;
          return (
            <View
              key={place}
              style={[
                styles.bar,
                { height: Math.max(LOWEST, (value / top) * height) },
                isPartial && [styles.partial, { borderColor: color }],
              ]}
            >
              <View style={[styles.fill, { backgroundColor: color }, isPartial && styles.faint]} />
            </View>
          );
        })}
      </View>
      {labels && (
        <View style={styles.labels}>
          {labels.map((label, place) => (
            <View key={place} style={styles.labelPlace}>
              {(last - place) % step === 0 && (
                <T
                  num
                  numberOfLines={1}
                  style={[styles.label, step > 1 && { width: step * room, maxWidth: step * room }]}
                >
                  {label}
                </T>
              )}
            </View>
          ))}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  chart: { marginTop: 10, gap: 4 },
  bars: { flexDirection: 'row', alignItems: 'flex-end', gap: 8 },
  bar: { flex: 1, minWidth: 0, borderRadius: 5, overflow: 'hidden' },
  partial: { borderWidth: 1.5, borderStyle: 'dashed' },
  fill: { flex: 1 },
  faint: { opacity: 0.3 },
  labels: { flexDirection: 'row', gap: GAP },
  labelPlace: { flex: 1, minWidth: 0, alignItems: 'center' },
  label: { fontSize: 11, lineHeight: 14, color: light.text2, textAlign: 'center' },
});
