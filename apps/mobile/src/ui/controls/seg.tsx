import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { FitText } from '../indicators/fit-text';
import { dur } from '../motion';
import { glide, MovingView } from '../moving';
import { Press } from '../press';
import { light } from '../theme';

export interface SegItem<Value> {
  value: Value;
  label: string;
  disabled?: boolean;
}

export interface SegProps<Value> {
  items: readonly SegItem<Value>[];
  value: Value;
  /** Called for the selected segment too. */
  onChange: (value: Value) => void;
  /** It stands in for one whose page went with the choice: the arrows go on from here. */
  takesFocus?: boolean;
  /** A choice asks something: the arrows pass the segments without choosing them. */
  asks?: boolean;
  /** What is chosen, for screen readers, where the segments alone don't say it. */
  'aria-label'?: string;
}

const ways: Record<string, number> = { ArrowLeft: -1, ArrowRight: 1 };

/** A segmented control: one stop for the keyboard, whose arrows go on from the selected segment. */
export function Seg<Value>({
  items,
  value,
  onChange,
  takesFocus = false,
  asks = false,
  ...spoken
}: SegProps<Value>) {
  const tabs = useRef<(View | null)[]>([]);
  const selected = items.findIndex((item) => item.value === value);
  const first = useRef(takesFocus ? selected : -1);
  useEffect(() => tabs.current[first.current]?.focus(), []);
  const width = `${100 / items.length}%` as const;
  return (
    <View {...spoken} role="tablist" style={styles.track}>
      <View style={styles.segments}>
        {selected >= 0 && (
          <MovingView style={[styles.thumb, { width, transform: [{ translateX: `${selected * 100}%` }] }]} />
        )}
        {items.map((item, index) => (
          <Press
            key={String(item.value)}
            ref={(tab) => {
              tabs.current[index] = tab;
            }}
            role="tab"
            disabled={item.disabled}
            selected={index === selected}
            tabIndex={index === Math.max(selected, 0) ? 0 : -1}
            feedback={index === selected ? null : 'tick'}
            onPress={() => onChange(item.value)}
            onKeyDown={({ key }) => {
              const next = index + (ways[key] ?? 0);
              const target = items[next];
              if (next === index || !target || target.disabled) return;
              tabs.current[next]?.focus();
              if (!asks) onChange(target.value);
            }}
            style={[styles.segment, item.disabled && styles.disabled]}
          >
            <FitText minimumFontScale={0.8} style={styles.label}>
              {item.label}
            </FitText>
          </Press>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  track: { padding: 2, borderRadius: 9, backgroundColor: light.track },
  segments: { flexDirection: 'row' },
  segment: {
    flex: 1,
    minWidth: 0,
    justifyContent: 'center',
    paddingVertical: 6,
    paddingHorizontal: 4,
    borderRadius: 7,
  },
  disabled: { opacity: 0.4 },
  thumb: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    left: 0,
    borderRadius: 7,
    backgroundColor: light.surface,
    boxShadow: '0 3px 8px rgba(0,0,0,0.14)',
    ...glide(dur.snap, 'transform'),
  },
  label: { fontSize: 13, fontWeight: '600', color: light.text, textAlign: 'center' },
});
