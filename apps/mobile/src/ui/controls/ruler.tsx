import { clamp } from '@brovik/shared';
import { memo, useLayoutEffect, useRef, useState } from 'react';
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
  /** Lower, for a screen with several, and with the chosen label in colour. */
  compact?: boolean;
  /** Its name for screen readers. */
  'aria-label'?: string;
  /** Its value for screen readers, where the label on the ruler doesn't say it. */
  'aria-valuetext'?: string;
}

/** A ruler that scrolls under a pointer. It places itself at `value` once, and where its ends move; else the hand leads. */
export function Ruler({
  value,
  min,
  max,
  step = 1,
  major = 5,
  onChange,
  format = String,
  compact = false,
  ...spoken
}: RulerProps) {
  const [width, setWidth] = useState(0);
  const scroller = useRef<ScrollView>(null);
  const reported = useRef(value);
  const steps = { min, max, step };
  const count = tickCount(steps);
  const labels = Array.from({ length: Math.ceil(count / major) }, (_, at) =>
    format(valueOfTick(at * major, steps)),
  );

  const goTo = (tick: number) => scroller.current?.scrollTo({ x: tick * TICK, animated: false });

  // Before a scroll is read against ends that have moved.
  useLayoutEffect(() => {
    if (width > 0) goTo(clamp((reported.current - min) / step, 0, count - 1));
  }, [width, min]);

  const follow = (offset: number) => {
    const next = valueOfTick(Math.round(offset / TICK), steps);
    if (next === reported.current) return;
    reported.current = next;
    haptic.tick();
    onChange(next);
  };
  const stepBy = (ticks: number) => {
    const tick = clamp(tickOf(reported.current, steps) + ticks, 0, count - 1);
    goTo(tick);
    follow(tick * TICK);
  };

  return (
    <View
      aria-valuetext={format(value)}
      {...spoken}
      {...stepping(value, steps, stepBy)}
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
      style={[styles.well, compact && styles.low]}
    >
      <SideScroll
        ref={scroller}
        tabIndex={-1}
        aria-hidden
        snapToInterval={TICK}
        decelerationRate="fast"
        scrollEventThrottle={16}
        onScroll={({ nativeEvent: { contentOffset, layoutMeasurement } }) => {
          // On a screen that another one hides it loses its place; it gets that back with its width.
          if (width > 0 && Math.abs(layoutMeasurement.width - width) < 1) follow(contentOffset.x);
        }}
        style={[styles.scroller, compact && styles.lowScroller]}
        contentContainerStyle={{ paddingHorizontal: width / 2 }}
      >
        <Ticks
          count={count}
          major={major}
          labels={labels.join('\n')}
          chosen={compact ? labels.indexOf(format(value)) : -1}
        />
      </SideScroll>
      <View style={[styles.pointer, compact && styles.lowPointer]} />
    </View>
  );
}

interface TicksProps {
  count: number;
  major: number;
  /** One a line: a text stays equal between renders, and hundreds of ticks are not drawn anew. */
  labels: string;
  /** The label to set off. */
  chosen: number;
}

const Ticks = memo(function Ticks({ count, major, labels, chosen }: TicksProps) {
  const texts = labels.split('\n');
  return Array.from({ length: count }, (_, tick) =>
    tick % major === 0 ? (
      <View key={tick} style={[styles.tick, styles.major]}>
        <Text style={[styles.label, tick === chosen * major && styles.chosen]}>{texts[tick / major]}</Text>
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
  // The scale fades out at both ends: no label is cut in half.
  scroller: {
    scrollSnapType: 'x mandatory',
    maskImage: 'linear-gradient(90deg, transparent, #000 32px calc(100% - 32px), transparent)',
  },
  // The ticks stand nearer to the edge.
  low: { height: 64 },
  lowScroller: { marginBottom: -6 },
  lowPointer: { height: 33, bottom: 5 },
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
  chosen: { fontWeight: '700', color: light.accent },
  // Below the labels: it would cross out the one it stands at.
  pointer: {
    position: 'absolute',
    height: 36,
    bottom: 8,
    left: '50%',
    width: 3,
    marginLeft: -1.5,
    borderRadius: 2,
    backgroundColor: light.accent,
    pointerEvents: 'none',
  },
});
