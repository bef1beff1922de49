import { StyleSheet, Text, View } from 'react-native';

import { Press } from '../press';
import { light } from '../theme';

export interface SegItem<Value> {
  value: Value;
  label: string;
}

export interface SegProps<Value> {
  items: readonly SegItem<Value>[];
  value: Value;
  /** Called for the selected segment too. */
  onChange: (value: Value) => void;
}

/** A segmented control. */
export function Seg<Value>({ items, value, onChange }: SegProps<Value>) {
  return (
    <View role="tablist" style={styles.track}>
      {items.map((item) => {
        const on = item.value === value;
        return (
          <Press
            key={String(item.value)}
            role="tab"
            selected={on}
            feedback={on ? null : 'tick'}
            onPress={() => onChange(item.value)}
            style={[styles.segment, on && styles.on]}
          >
            <Text numberOfLines={1} style={styles.label}>
              {item.label}
            </Text>
          </Press>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  track: { flexDirection: 'row', padding: 2, borderRadius: 9, backgroundColor: light.track },
  segment: { flex: 1, paddingVertical: 6, borderRadius: 7 },
  on: { backgroundColor: light.surface, boxShadow: '0 3px 8px rgba(0,0,0,0.14)' },
  label: { fontSize: 13, fontWeight: '600', color: light.text, textAlign: 'center' },
});
