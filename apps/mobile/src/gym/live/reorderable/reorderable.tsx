/*
 * Places every item absolutely, at an offset worked out from the order in `slots` and the measured
 * `sizes`, and lets a held one follow the finger. Each item reports its size after layout. A drag
 * rewrites `slots` as the held item passes its neighbours, and the others glide to their new
 * offsets. React hears of it only at the start and the end, when `finish` hands the old and new
 * places to `onMove`.
 */
import { type ReactNode, useEffect, useLayoutEffect, useMemo, useRef, useState } from 'react';
import { type LayoutRectangle, StyleSheet, useWindowDimensions } from 'react-native';
import { Gesture, GestureDetector, type PanGesture } from 'react-native-gesture-handler';
import Animated, {
  measure,
  type SharedValue,
  scrollTo,
  useAnimatedRef,
  useAnimatedScrollHandler,
  useAnimatedStyle,
  useFrameCallback,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { haptic } from '@/ui';

import { edgeStep, extent, offsetOf, type Sizes, type Spacing, settledOrder } from './geometry';
import type { ReorderableProps } from './reorderable-props';

const SLIDE = { duration: 180 };
const GROW = { duration: 120 };
/** An item glides only once it has stood in its place for a moment. */
const PLACED_AFTER_MS = 60;
/**
 * Used for the first frame of a run, which has no previous frame to measure from.
 */
const FRAME_MS = 16;

/** A list whose items are held and dragged to another place. All of a drag happens on the animation thread. */
export function Reorderable({
  items,
  horizontal = false,
  gap = 8,
  pad = 0,
  holdMs = 300,
  onMove,
  shown,
  trailing,
  label,
}: ReorderableProps) {
  // Kept the same between renders, since a new object would run the scrolling effect below each
  // time.
  const spacing = useMemo<Spacing>(() => ({ gap, pad }), [gap, pad]);
  const keys = items.map(({ key }) => key);
  const slots = useSharedValue<readonly string[]>(keys);
  const sizes = useSharedValue<Sizes>({});
  const active = useSharedValue('');
  // Where the held item lay when the drag began; `heldPos` adds the finger's way and the scrolling
  // to it.
  const startPos = useSharedValue(0);
  const delta = useSharedValue(0);
  const finger = useSharedValue(0);
  const scroll = useSharedValue(0);
  const scrollStart = useSharedValue(0);
  // The strip's visible part in page coordinates, like `finger`. A length of 0 turns the scrolling
  // at the edges off.
  const view = useSharedValue({ start: 0, length: 0 });
  const scroller = useAnimatedRef<Animated.ScrollView>();
  const [dragging, setDragging] = useState(false);
  const { width } = useWindowDimensions();

  // `finish` is called from the animation thread, perhaps after another render, so it reads the
  // keys and the callback here.
  const latest = useRef({ keys, onMove });
  latest.current = { keys, onMove };
  const joined = keys.join('\n');
  // Takes over a new order from `items`, but not while an item is held: the list would jump under
  // the finger. `joined` is the dependency because `keys` is a new array on every render.
  useLayoutEffect(() => {
    if (active.get() === '') slots.set(latest.current.keys);
  }, [joined]);

  useEffect(() => {
    const size = shown === undefined ? undefined : sizes.get()[shown];
    if (shown === undefined || !size) return;
    // Centres the item in the window: at a width of 390, an item 100 long that begins at 400 has
    // its middle at 450, so the strip scrolls to 255.
    const middle = offsetOf(shown, slots.get(), sizes.get(), spacing) + size.main / 2;
    scroller.current?.scrollTo({ x: Math.max(0, middle - width / 2) });
  }, [shown, width, spacing, slots, sizes, scroller]);

  const heldPos = () => {
    'worklet';
    // The scrolling since the start counts too, or the item would slip from the finger: begun at
    // 200, dragged by 30 and scrolled by 50, it is at 280.
    return startPos.get() + delta.get() + scroll.get() - scrollStart.get();
  };
  const settle = () => {
    'worklet';
    const before = slots.get();
    const after = settledOrder(before, active.get(), heldPos(), sizes.get(), spacing);
    // Relies on `settledOrder` giving back the very same list when nothing changes; otherwise
    // every update would tick.
    if (after === before) return;
    slots.set(after);
    scheduleOnRN(haptic.tick);
  };

  const edge = useFrameCallback(({ timeSincePreviousFrame }) => {
    const { start, length } = view.get();
    if (length === 0) return;
    const step = edgeStep(finger.get() - start, length, timeSincePreviousFrame ?? FRAME_MS);
    // The end of the last item plus its pad. `trailing` is not counted: items 900 long with a pad
    // of 16 in a view of 390 scroll to 526 at most.
    const furthest = Math.max(0, extent(slots.get(), sizes.get(), spacing).main + pad - length);
    const next = Math.min(furthest, Math.max(0, scroll.get() + step));
    // Nothing to do while the finger is away from the edges or the strip has reached its end.
    if (Math.abs(next - scroll.get()) < 0.5) return;
    scrollTo(scroller, next, 0, false);
    // Set at once, without waiting for the scroll event, because `settle` reads it through
    // `heldPos`. A finger that rests at the edge sends no updates, so the order has to be settled
    // from here.
    scroll.set(next);
    settle();
  }, false);

  const begin = () => {
    haptic.medium();
    setDragging(true);
    edge.setActive(horizontal);
  };
  const finish = (key: string, to: number) => {
    edge.setActive(false);
    setDragging(false);
    haptic.light();
    // `from` is a place in the latest `items`, `to` one in `slots`. Either is -1 if the key is
    // gone, and then nothing moves.
    const from = latest.current.keys.indexOf(key);
    if (from >= 0 && to >= 0 && from !== to) latest.current.onMove(from, to);
  };

  // The long press leaves shorter touches to the strip's own scrolling and to what is inside the
  // item.
  const dragOf = (key: string) =>
    Gesture.Pan()
      .activateAfterLongPress(holdMs)
      .onStart(({ absoluteX, absoluteY }) => {
        startPos.set(offsetOf(key, slots.get(), sizes.get(), spacing));
        delta.set(0);
        scrollStart.set(scroll.get());
        finger.set(horizontal ? absoluteX : absoluteY);
        const strip = horizontal ? measure(scroller) : null;
        view.set({ start: strip?.pageX ?? 0, length: strip?.width ?? 0 });
        // From here on the item is drawn at `heldPos`, which needs the values set above.
        active.set(key);
        scheduleOnRN(begin);
      })
      .onUpdate(({ translationX, translationY, absoluteX, absoluteY }) => {
        delta.set(horizontal ? translationX : translationY);
        finger.set(horizontal ? absoluteX : absoluteY);
        settle();
      })
      .onFinalize(() => {
        // A gesture is finalized even if it never started, as after a short tap; only the one that
        // holds the item may end the drag.
        if (active.get() !== key) return;
        active.set('');
        scheduleOnRN(finish, key, slots.get().indexOf(key));
      });

  // Absolute items give their parent no size, so it is worked out from theirs.
  const frame = useAnimatedStyle(() => {
    const { main, cross } = extent(slots.get(), sizes.get(), spacing);
    return horizontal ? { width: main, height: cross } : { height: main };
  });
  const onScroll = useAnimatedScrollHandler(({ contentOffset }) => {
    scroll.set(contentOffset.x);
  });

  const list = (
    <Animated.View accessibilityLabel={label} style={frame}>
      {items.map(({ key, node }) => (
        <Item
          key={key}
          id={key}
          drag={dragOf(key)}
          {...{ horizontal, spacing, slots, sizes, active, heldPos }}
        >
          {node}
        </Item>
      ))}
    </Animated.View>
  );
  if (!horizontal) return list;
  // The first item's offset already holds the left `pad`, so only the right one is padding. The
  // finger can't scroll the strip during a drag, as `edge` does that then.
  return (
    <Animated.ScrollView
      ref={scroller}
      horizontal
      scrollEnabled={!dragging}
      showsHorizontalScrollIndicator={false}
      scrollEventThrottle={16}
      onScroll={onScroll}
      style={[styles.scroller, { marginHorizontal: -pad }]}
      contentContainerStyle={[styles.strip, { gap, paddingRight: pad }]}
    >
      {list}
      {trailing}
    </Animated.ScrollView>
  );
}

interface ItemProps {
  id: string;
  drag: PanGesture;
  horizontal: boolean;
  spacing: Spacing;
  slots: SharedValue<readonly string[]>;
  sizes: SharedValue<Sizes>;
  active: SharedValue<string>;
  heldPos: () => number;
  children: ReactNode;
}

function Item({ id, drag, horizontal, spacing, slots, sizes, active, heldPos, children }: ItemProps) {
  // While false, the item jumps to its offset. A new or resized item would otherwise glide in from
  // a place where it never belonged.
  const placed = useSharedValue(false);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  const measured = ({ width, height }: LayoutRectangle) => {
    const size = horizontal ? { main: width, cross: height } : { main: height, cross: width };
    const known = sizes.get()[id];
    // Stops here for an unchanged size, so that a repeated layout event doesn't interrupt a glide.
    if (known?.main === size.main && known.cross === size.cross) return;
    sizes.set({ ...sizes.get(), [id]: size });
    placed.set(false);
    clearTimeout(timer.current);
    timer.current = setTimeout(() => placed.set(true), PLACED_AFTER_MS);
  };

  const look = useAnimatedStyle(() => {
    const size = sizes.get()[id];
    const held = active.get() === id;
    const at = held ? heldPos() : offsetOf(id, slots.get(), sizes.get(), spacing);
    // The held item must keep up with the finger, so only the others glide.
    const along = held || !placed.get() ? at : withTiming(at, SLIDE);
    // Centres the item across the strip: 40 high where the highest is 60, it moves down by 10.
    const across = horizontal
      ? (extent(slots.get(), sizes.get(), spacing).cross - (size?.cross ?? 0)) / 2
      : 0;
    // Unseen until measured, and above its neighbours while held.
    return {
      opacity: size ? 1 : 0,
      zIndex: held ? 1 : 0,
      transform: [
        { translateX: horizontal ? along : 0 },
        { translateY: horizontal ? across : along },
        { scale: withTiming(held ? (horizontal ? 1.06 : 1.03) : 1, GROW) },
      ],
    };
  });
  return (
    <GestureDetector gesture={drag}>
      <Animated.View
        onLayout={({ nativeEvent }) => measured(nativeEvent.layout)}
        style={[styles.item, !horizontal && styles.wide, look]}
      >
        {children}
      </Animated.View>
    </GestureDetector>
  );
}

const styles = StyleSheet.create({
  scroller: { flexGrow: 0 },
  strip: { alignItems: 'center' },
  item: { position: 'absolute', top: 0, left: 0 },
  wide: { right: 0 },
});
