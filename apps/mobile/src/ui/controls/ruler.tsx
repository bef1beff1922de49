import { useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';

import { haptic } from '../haptic';
import { light } from '../theme';
import { tickCount, valueOfTick } from './steps';

const TICK = 9;

export interface RulerProps {
  value: number;
  min: number;
  max: number;
  step?: number;
  /** Every how many ticks one stands taller, with its label. */
  major?: number;
  onChange: (value: number) => void;
  format?: (value: number) => string;
}

/** A ruler that scrolls under a pointer. It places itself at `value` once; after that the hand leads. */
export function Ruler({ value, min, max, step = 1, major = 5, onChange, format = String }: RulerProps) {
  const [width, setWidth] = useState(0);
  const scroller = useRef<ScrollView>(null);
  const reported = useRef(value);
  const steps = { min, max, step };

  useEffect(() => {
    if (width > 0) scroller.current?.scrollTo({ x: ((value - min) / step) * TICK, animated: false });
  }, [width]);

  const follow = (offset: number) => {
    const next = valueOfTick(Math.round(offset / TICK), steps);
    if (next === reported.current) return;
    reported.current = next;
    haptic.tick();
    onChange(next);
  };

  return (
    <View style={styles.well} onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>
      <ScrollView
        ref={scroller}
        horizontal
        showsHorizontalScrollIndicator={false}
        snapToInterval={TICK}
        decelerationRate="fast"
        scrollEventThrottle={16}
        onScroll={({ nativeEvent }) => follow(nativeEvent.contentOffset.x)}
        contentContainerStyle={{ paddingHorizontal: width / 2 }}
      >
        {Array.from({ length: tickCount(steps) }, (_, tick) => (
          <View key={tick} style={styles.cell}>
            {tick % major === 0 && <Text style={styles.label}>{format(valueOfTick(tick, steps))}</Text>}
            <View style={[styles.tick, tick % major === 0 && styles.major]} />
          </View>
        ))}
      </ScrollView>
      <View style={styles.pointer} />
    </View>
  );
}

const styles = StyleSheet.create({
  well: {
    height: 76,
    borderRadius: 16,
    borderCurve: 'continuous',
    overflow: 'hidden',
    backgroundColor: light.surface,
    boxShadow: `inset 0 2px 6px rgba(0,0,0,0.08), ${light.l1}`,
  },
  cell: {
    width: TICK,
    marginLeft: -TICK / 2,
    marginRight: TICK / 2,
    height: 62,
    justifyContent: 'flex-end',
    alignItems: 'center',
  },
  tick: { width: 1.5, height: 14, borderRadius: 1, backgroundColor: light.text3 },
  major: { height: 28, backgroundColor: light.text2 },
  label: {
    position: 'absolute',
    bottom: 32,
    width: 30,
    textAlign: 'center',
    fontSize: 12,
    fontWeight: '600',
    color: light.text2,
  },
  pointer: {
    position: 'absolute',
    top: 8,
    bottom: 8,
    left: '50%',
    width: 3,
    marginLeft: -1.5,
    borderRadius: 2,
    backgroundColor: light.accent,
    pointerEvents: 'none',
  },
});
