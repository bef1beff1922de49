import { Pressable, type ViewStyle } from 'react-native';
import Animated, { cubicBezier } from 'react-native-reanimated';

/** Views that follow the transitions and keyframes in their style, without the screen's main thread. */
export const MovingView = Animated.View;
export const MovingPressable = Animated.createAnimatedComponent(Pressable);

/** States of a view from "from" or "0%" to "to" or "100%". */
export type Keyframes = Record<string, Pick<ViewStyle, 'opacity' | 'transform'>>;

export const keyframes = (frames: Keyframes): ViewStyle => ({ animationName: frames });

/** A timing function for a transition or an animation, by the control points of its curve. */
export const curve = (x1: number, y1: number, x2: number, y2: number) =>
  cubicBezier(x1, y1, x2, y2) as unknown as string;

/** The `easeOut` of the motion tokens. */
export const easeOutCurve = curve(0.23, 1, 0.32, 1);

export type Moved = 'transform' | 'opacity' | 'backgroundColor' | 'boxShadow' | 'width' | 'height';

/** Lets the named properties of a moving view glide to each new value, in so many milliseconds. */
export const glide = (duration: number, ...properties: Moved[]): ViewStyle => ({
  transitionProperty: properties,
  transitionDuration: `${duration}ms`,
  transitionTimingFunction: easeOutCurve,
});
