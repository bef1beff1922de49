/*
 * Lays out short figures side by side, each value above its label, and draws nothing at all when
 * none is left to show.
 */
import { StyleSheet, View } from 'react-native';

import { T } from '@/ui';

/**
 * The label is also the React key, so two figures in one row must not share it.
 */
export interface InlineStat {
  value: string;
  label: string;
}

/** Figures in a row, each over its name. */
export const InlineStats = ({ items }: { items: readonly (InlineStat | false | undefined | '' | 0)[] }) => {
  // Callers write `condition && {...}`; whatever falsy value a failed condition leaves is dropped
  // here.
  const shown = items.filter((item) => !!item);
  if (shown.length === 0) return null;
  return (
    <View style={styles.row}>
      {shown.map(({ value, label }) => (
        <View key={label}>
          <T v="h3" num style={styles.value}>
            {value}
          </T>
          <T v="cap" muted style={styles.label}>
            {label}
          </T>
        </View>
      ))}
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 24, rowGap: 6 },
  value: { fontSize: 20, lineHeight: 24 },
  label: { fontSize: 12, lineHeight: 16 },
});
