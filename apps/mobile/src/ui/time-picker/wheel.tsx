/*
 * Draws a column of rows that scrolls and snaps, the one in the centre being the choice. The
 * scroll view holds blank rows that take the presses; the labels lie over it in three clipped
 * bands and follow `offset`, which the scroll handler sets on the UI thread. A wheel that settles,
 * a pressed row and a screen reader's step all end in `select`, which scrolls where needed and
 * reports a new row. `committed` is the row last reported or received, and keeps the wheel and its
 * parent from answering each other's changes.
 */
import { clamp } from '@brovik/shared';
import { useCallback, useEffect, useRef } from 'react';
import { StyleSheet, type TextStyle, View } from 'react-native';
import Animated, {
  type SharedValue,
  useAnimatedRef,
  useAnimatedScrollHandler,
  useAnimatedStyle,
  useSharedValue,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { haptic } from '../haptic';
import { T } from '../text';
import { light } from '../theme';
import { nearestRow, ROW_HEIGHT, WHEEL_HEIGHT, WHEEL_WIDTH } from './wheel-size';

export type WheelProps = {
  rows: string[];
  row: number;
  align: 'left' | 'center' | 'right';
  label: string;
  /** The whole time, spoken as the wheel's value. */
  valueText: string;
  onSelect: (row: number) => void;
  /** The user wants to type the time. */
  onType: () => void;
};

/** How long after a drag without a fling the wheel reports its row. */
const SETTLE_MS = 120;

export function Wheel({ rows, row, align, label, valueText, onSelect, onType }: WheelProps) {
  const scroller = useAnimatedRef<Animated.ScrollView>();
  // Starts at the row's place, so that the labels stand right before the first scroll event.
  const offset = useSharedValue(row * ROW_HEIGHT);
  // The row passing the centre while the wheel turns. It runs ahead of `committed` and serves the
  // ticks alone.
  const centre = useSharedValue(row);
  // A ref, so that a timer set in an earlier render still reads the latest row.
  const committed = useRef(row);
  const settling = useRef<ReturnType<typeof setTimeout>>(undefined);
  const count = rows.length;

  const scrollTo = useCallback(
    (to: number, animated: boolean) => scroller.current?.scrollTo({ y: to * ROW_HEIGHT, animated }),
    [scroller],
  );
  // Calls off a pending report when the wheel moves again; otherwise it would be pulled to a row
  // in mid-turn.
  const hold = () => clearTimeout(settling.current);

  useEffect(() => () => clearTimeout(settling.current), []);
  useEffect(() => {
    // A row that `select` reported comes back as a prop already committed, and needs no second
    // scroll.
    if (row === committed.current) return;
    committed.current = row;
    scrollTo(row, true);
  }, [row, scrollTo]);

  const select = (wanted: number) => {
    hold();
    // A step past the end stays on the end row: with 12 rows, 12 becomes 11.
    const next = clamp(wanted, 0, count - 1);
    // Half a point of slack: at 199.8 the wheel counts as having reached row 5, whose place is
    // 200.
    if (Math.abs(offset.get() - next * ROW_HEIGHT) > 0.5) scrollTo(next, true);
    if (next === committed.current) return;
    // Set before the report, so that the effect above finds the returning `row` equal.
    committed.current = next;
    onSelect(next);
  };
  const settle = () => select(nearestRow(offset.get(), count));

  const onScroll = useAnimatedScrollHandler((event) => {
    offset.set(event.contentOffset.y);
    // In full, because code on the UI thread can't call `nearestRow`.
    const now = Math.max(0, Math.min(count - 1, Math.round(event.contentOffset.y / ROW_HEIGHT)));
    // Scroll events come far more often than rows change. From offset 95 to 101 the nearest row
    // goes from 2 to 3, and that gives one tick.
    if (now === centre.get()) return;
    centre.set(now);
    // The handler runs on the UI thread, so the haptic call is handed to the React Native one.
    scheduleOnRN(haptic.tick);
  });

  // `accessible` joins everything into one adjustable element, so a screen reader meets neither
  // the blank rows nor the three copies of the labels.
  return (
    <View
      accessible
      accessibilityRole="adjustable"
      accessibilityLabel={label}
      accessibilityValue={{ text: valueText }}
      accessibilityHint="Swipe up or down to change it. Double-tap to type a time."
      accessibilityActions={[
        { name: 'increment' },
        { name: 'decrement' },
        { name: 'activate', label: 'Type a time' },
      ]}
      onAccessibilityAction={({ nativeEvent: { actionName } }) => {
        if (actionName === 'activate') onType();
        else select(committed.current + (actionName === 'increment' ? 1 : -1));
      }}
      style={styles.box}
    >
      <Animated.ScrollView
        ref={scroller}
        nestedScrollEnabled
        showsVerticalScrollIndicator={false}
        snapToInterval={ROW_HEIGHT}
        decelerationRate="normal"
        scrollEventThrottle={16}
        contentOffset={{ x: 0, y: row * ROW_HEIGHT }}
        contentContainerStyle={styles.room}
        onLayout={() => scrollTo(committed.current, false)}
        onScroll={onScroll}
        onScrollBeginDrag={hold}
        onScrollEndDrag={() => {
          hold();
          // Without a fling no momentum event follows, so the timer settles the wheel. With one,
          // the start of the momentum clears the timer and its end settles instead.
          settling.current = setTimeout(settle, SETTLE_MS);
        }}
        onMomentumScrollBegin={hold}
        onMomentumScrollEnd={settle}
      >
        {rows.map((text, index) => (
          <View
            key={text}
            style={styles.row}
            onStartShouldSetResponder={() => true}
            onResponderRelease={() => (index === committed.current ? onType() : select(index))}
          />
        ))}
      </Animated.ScrollView>
      {bands.map(({ top, height, centred }) => (
        <View key={top} style={[styles.band, { top, height }]}>
          <Labels rows={rows} offset={offset} top={top} align={align} centred={centred} />
        </View>
      ))}
    </View>
  );
}

/**
 * (200 - 40) / 2 = 80: the top of the centre row, and also the padding that lets the first and
 * last rows reach the centre.
 */
const FIRST = (WHEEL_HEIGHT - ROW_HEIGHT) / 2;
/**
 * The three bands fill the height, 80 + 40 + 80. A label that crosses an edge changes its look
 * exactly there, as each band clips its own copy.
 */
const bands = [
  { top: 0, height: FIRST, centred: false },
  { top: FIRST, height: ROW_HEIGHT, centred: true },
  { top: FIRST + ROW_HEIGHT, height: FIRST, centred: false },
];

type LabelsProps = {
  rows: string[];
  offset: SharedValue<number>;
  top: number;
  align: TextStyle['textAlign'];
  centred: boolean;
};

function Labels({ rows, offset, top, align, centred }: LabelsProps) {
  // Taking off the band's own `top` lines the three copies up. At offset 0 the centre band, at 80,
  // moves its column by 0 and shows row 0; the one below, at 120, moves it by -40 and begins with
  // row 1.
  const follow = useAnimatedStyle(() => ({ transform: [{ translateY: FIRST - top - offset.get() }] }));
  return (
    <Animated.View style={follow}>
      {rows.map((text, index) => (
        <Label key={text} text={text} index={index} offset={offset} align={align} centred={centred} />
      ))}
    </Animated.View>
  );
}

type LabelProps = Omit<LabelsProps, 'rows' | 'top'> & { text: string; index: number };

function Label({ text, index, offset, align, centred }: LabelProps) {
  const faint = useAnimatedStyle(() => {
    const distance = Math.min(2, Math.abs(offset.get() / ROW_HEIGHT - index));
    // Outside the centre band a label fades with its distance in rows: 1 at none, 0.7 at one, 0.35
    // at two and beyond. Both formulas give 0.7 at one row, so there is no jump.
    return { opacity: centred ? 1 : distance < 1 ? 1 - 0.3 * distance : 1.05 - 0.35 * distance };
  });
  return (
    <Animated.View style={faint}>
      <T num style={[styles.label, { textAlign: align }, centred && styles.centred]}>
        {text}
      </T>
    </Animated.View>
  );
}

/**
 * The bands lie over the scroll view and take no touches, so that drags and presses reach the rows
 * beneath.
 */
const styles = StyleSheet.create({
  box: { width: WHEEL_WIDTH, height: WHEEL_HEIGHT },
  room: { paddingVertical: FIRST },
  row: { height: ROW_HEIGHT },
  band: { position: 'absolute', left: 0, right: 0, overflow: 'hidden', pointerEvents: 'none' },
  label: { lineHeight: ROW_HEIGHT, paddingHorizontal: 10, color: light.text2 },
  centred: { color: light.text, fontWeight: '600' },
});
