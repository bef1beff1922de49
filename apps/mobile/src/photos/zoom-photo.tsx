/*
 * Lets a photo be pinched, dragged and double-tapped, with its zoom in shared values that the
 * animated style reads, so it moves without a new render. A pinch or a drag notes the zoom at its
 * start, reckons each update from there and at its end brings the photo within its limits. React
 * state holds only whether the photo is zoomed, which switches dragging on and is passed to the
 * owner too.
 */
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue, withDecay, withSpring } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { haptic, spring, useMotion } from '@/ui';

import { doubleTapped, FITTED, fittedSize, isZoomed, mostShift, pinched, settled, type Zoom } from './zoom';

export interface ZoomPhotoProps {
  /** Of the page. */
  width: number;
  height: number;
  /** What the photo leaves free. */
  top: number;
  bottom: number;
  /** The photo's width over its height, once it is known. */
  ratio?: number;
  /** Names the page for screen readers. */
  label: string;
  /** -1 while another page is on show: Tab would turn to this one. */
  tabIndex: 0 | -1;
  onTap: () => void;
  /** Tells whether it is zoomed in on, so that the pager holds still. */
  onZoom: (zoomed: boolean) => void;
  children: ReactNode;
}

/** A photo to pinch, drag and double-tap. */
export function ZoomPhoto({
  width,
  height,
  top,
  bottom,
  ratio,
  label,
  tabIndex,
  onTap,
  onZoom,
  children,
}: ZoomPhotoProps) {
  const { reduce } = useMotion();
  const [zoomed, setZoomed] = useState(false);
  const scale = useSharedValue(1);
  const x = useSharedValue(0);
  const y = useSharedValue(0);
  // Pinch and pan share this, and each overwrites all of it when it starts. The pan has no use for
  // the focal point and sets it to 0.
  const start = useSharedValue({ ...FITTED, focalX: 0, focalY: 0 });

  const room = { width, height: Math.max(0, height - top - bottom) };
  const photo = fittedSize(room, ratio);
  // Gestures give places from the page's corner, while the zoom counts from the room's middle, so
  // this is taken off. With a height of 800, 100 on top and 60 at the bottom, the room is 640 high
  // and its middle is at 420.
  const centre = { x: width / 2, y: top + room.height / 2 };

  const report = (now: boolean) => {
    setZoomed(now);
    onZoom(now);
  };
  const settle = (next: Zoom) => {
    'worklet';
    scale.set(reduce ? next.scale : withSpring(next.scale, spring.settle));
    x.set(reduce ? next.x : withSpring(next.x, spring.settle));
    y.set(reduce ? next.y : withSpring(next.y, spring.settle));
    // Worklets run off the React thread, so state is reached through `scheduleOnRN`. The target
    // scale is reported, since the spring has only just set out.
    scheduleOnRN(report, isZoomed(next.scale));
  };
  const now = () => {
    'worklet';
    return { scale: scale.get(), x: x.get(), y: y.get() };
  };

  const pinch = Gesture.Pinch()
    .onStart(({ focalX, focalY }) => {
      start.set({ ...now(), focalX: focalX - centre.x, focalY: focalY - centre.y });
      // Said before the scale has changed, so that the pager can hold still from the first moment
      // of the pinch.
      scheduleOnRN(report, true);
    })
    .onUpdate((event) => {
      // `event.scale` counts from the pinch's start, so it goes with the zoom of that moment;
      // applied to the current one, it would multiply again with every update.
      const { focalX, focalY, ...from } = start.get();
      const to = { x: event.focalX - centre.x, y: event.focalY - centre.y };
      const next = pinched(from, { x: focalX, y: focalY }, to, event.scale);
      scale.set(next.scale);
      x.set(next.x);
      y.set(next.y);
    })
    .onEnd(() => settle(settled(now(), photo, room)));

  // On a fitted photo this is off, which leaves a single finger's swipe to the pager.
  const pan = Gesture.Pan()
    .enabled(zoomed)
    .maxPointers(1)
    .onStart(() => start.set({ ...now(), focalX: 0, focalY: 0 }))
    .onUpdate(({ translationX, translationY }) => {
      x.set(start.get().x + translationX);
      y.set(start.get().y + translationY);
    })
    .onEnd(({ velocityX, velocityY }) => {
      const most = mostShift(scale.get(), photo, room);
      // Each axis ends by itself. With a limit of 300, an x of 340 springs back to 300, while a y
      // inside its own limit glides on and is stopped there.
      for (const [shift, velocity, limit] of [
        [x, velocityX, most.x],
        [y, velocityY, most.y],
      ] as const) {
        const at = shift.get();
        const edge = Math.min(limit, Math.max(-limit, at));
        if (edge !== at) shift.set(reduce ? edge : withSpring(edge, spring.settle));
        else if (!reduce) shift.set(withDecay({ velocity, clamp: [-limit, limit] }));
      }
    });

  const doubleTap = Gesture.Tap()
    .numberOfTaps(2)
    .maxDistance(24)
    .onEnd((event) => {
      scheduleOnRN(haptic.tick);
      settle(doubleTapped(now(), { x: event.x - centre.x, y: event.y - centre.y }, photo, room));
    });
  const tap = Gesture.Tap()
    .maxDistance(12)
    .onEnd(() => scheduleOnRN(onTap));

  // The scale stands last, so the shifts stay in screen points: an x of 30 moves the photo by 30
  // at any scale.
  const moved = useAnimatedStyle(() => ({
    transform: [{ translateX: x.get() }, { translateY: y.get() }, { scale: scale.get() }],
  }));
  // The single tap waits until the double tap has failed, so zooming by a double tap doesn't call
  // `onTap` as well.
  return (
    <GestureDetector gesture={Gesture.Simultaneous(pinch, pan, Gesture.Exclusive(doubleTap, tap))}>
      <View
        accessible
        role="button"
        accessibilityLabel={label}
        tabIndex={tabIndex}
        accessibilityHint="Pinch or double tap to zoom"
        onAccessibilityTap={onTap}
        style={{ width, height, overflow: 'hidden' }}
      >
        <Animated.View style={[styles.photo, { top, height: room.height }, moved]}>{children}</Animated.View>
      </View>
    </GestureDetector>
  );
}

const styles = StyleSheet.create({ photo: { position: 'absolute', left: 0, right: 0 } });
