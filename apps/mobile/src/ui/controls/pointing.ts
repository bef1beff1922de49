import { useMemo, useRef } from 'react';
import type { GestureResponderEvent, PointerEvent, ViewProps } from 'react-native';

/** So far a finger moves before it is clear whether it follows the chart or scrolls the page. */
const FOLLOW = 6;
const SCROLL = 10;

export type Point = (x: number, y: number) => void;

interface Touch {
  x: number;
  y: number;
  is: 'new' | 'following' | 'scrolling';
}

/**
 * For a chart that shows the value at a point: tells where a finger taps or is drawn along it, and where the mouse
 * rests. The page still scrolls under a finger that goes up or down. What lies in the chart must take no pointer.
 */
export function usePointing(point: Point): ViewProps {
  const latest = useRef(point);
  latest.current = point;
  return useMemo(() => {
    let touch: Touch | undefined;
    const follow = ({ nativeEvent }: GestureResponderEvent) =>
      latest.current(nativeEvent.locationX, nativeEvent.locationY);
    return {
      onStartShouldSetResponder: () => true,
      onResponderTerminationRequest: () => touch?.is !== 'following',
      onResponderGrant: ({ nativeEvent: { pageX, pageY } }) => {
        touch = { x: pageX, y: pageY, is: 'new' };
      },
      onResponderMove: (event) => {
        if (!touch) return;
        const { pageX, pageY } = event.nativeEvent;
        if (touch.is === 'new') {
          if (Math.abs(pageX - touch.x) >= FOLLOW) touch.is = 'following';
          else if (Math.abs(pageY - touch.y) >= SCROLL) touch.is = 'scrolling';
        }
        if (touch.is === 'following') follow(event);
      },
      onResponderRelease: (event) => {
        if (touch?.is === 'new') follow(event);
      },
      onPointerMove: ({ nativeEvent: { pointerType, offsetX, offsetY } }: PointerEvent) => {
        if (pointerType === 'mouse') latest.current(offsetX, offsetY);
      },
    };
  }, []);
}
