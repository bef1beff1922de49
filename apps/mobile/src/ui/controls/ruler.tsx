import { clamp } from '@brovik/shared';
import { memo, useEffect, useRef, useState } from 'react';
import { type ScrollView, StyleSheet, Text, View } from 'react-native';

import { haptic } from '../haptic';
import { SideScroll } from '../side-scroll/side-scroll';
import { light } from '../theme';
import { stepping } from './stepping';
import { tickCount, tickOf, valueOfTick } from './steps';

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
  /** Its name for screen readers. */
  'aria-label'?: string;
}

/** A ruler that scrolls under a pointer. It places itself at `value` once; after that the hand leads. */
export function Ruler({
  value,
  min,
  max,
  step = 1,
  major = 5,
  onChange,
  format = String,
  ...name
}: RulerProps) {
  const [width, setWidth] = useState(0);
  const scroller = useRef<ScrollView>(null);
  const reported = useRef(value);
  const steps = { min, max, step };
  const count = tickCount(steps);
  const labels = Array.from({ length: Math.ceil(count / major) }, (_, at) =>
    format(valueOfTick(at * major, steps)),
  );

  const goTo = (tick: number, animated: boolean) =>
    scroller.current?.scrollTo({ x: clamp(tick, 0, count - 1) * TICK, animated });

  useEffect(() => {
    if (width > 0) goTo((reported.current - min) / step, false);
  }, [width]);

  const follow = (offset: number) => {
    const next = valueOfTick(Math.round(offset / TICK), steps);
    if (next === reported.current) return;
    reported.current = next;
    haptic.tick();
    onChange(next);
  };

  return (
    <View
      {...name}
      {...stepping(value, steps, (ticks) => goTo(tickOf(reported.current, steps) + ticks, false))}
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
      style={styles.well}
    >
      <SideScroll
        ref={scroller}
        tabIndex={-1}
        aria-hidden
        snapToInterval={TICK}
        decelerationRate="fast"
        scrollEventThrottle={16}
        onScroll={({ nativeEvent }) => follow(nativeEvent.contentOffset.x)}
        style={styles.scroller}
        contentContainerStyle={{ paddingHorizontal: width / 2 }}
      >
        <Ticks count={count} major={major} labels={labels.join('\n')} />
      </SideScroll>
      <View style={styles.pointer} />
    </View>
  );
}

interface TicksProps {
  count: number;
  major: number;
  /** One a line: a text stays equal between renders, and hundreds of ticks are not drawn anew. */
  labels: string;
}

const Ticks = memo(function Ticks({ count, major, labels }: TicksProps) {
  const texts = labels.split('\n');
  return Array.from({ length: count }, (_, tick) =>
    tick % major === 0 ? (
      <View key={tick} style={[styles.tick, styles.major]}>
        <Text style={styles.label}>{texts[tick / major]}</Text>
      </View>
    ) : (
      <View key={tick} style={styles.tick} />
    ),
  );
});

const LINE = 1.5;

const styles = StyleSheet.create({
  well: {
    height: 76,
    borderRadius: 16,
    borderCurve: 'continuous',
    overflow: 'hidden',
    backgroundColor: light.surface,
    boxShadow: `inset 0 2px 6px rgba(0,0,0,0.08), ${light.l1}`,
    userSelect: 'none',
  },
  scroller: { scrollSnapType: 'x mandatory' },
  tick: {
    alignSelf: 'flex-end',
    width: LINE,
    height: 14,
    marginLeft: -LINE / 2,
    marginRight: TICK - LINE / 2,
    marginBottom: 14,
    borderRadius: 1,
    backgroundColor: light.text3,
    scrollSnapAlign: 'center',
  },
  major: { height: 28, backgroundColor: light.text2 },
  label: {
    position: 'absolute',
    bottom: 32,
    left: (LINE - 60) / 2,
    width: 60,
    textAlign: 'center',
    fontSize: 12,
    lineHeight: 14,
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
