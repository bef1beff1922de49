import { Pressable, type ViewStyle } from 'react-native';
import Animated, { cubicBezier } from 'react-native-reanimated';

/** Views that follow the transitions and keyframes in their style, without the screen's main thread. */
export const MovingView = Animated.View;
export const MovingPressable = Animated.createAnimatedComponent(Pressable);

/** States of a view from "from" or "0%" to "to" or "100%". */
export type Keyframes = Record<string, Pick<ViewStyle, 'opacity' | 'transform'>>;

export const keyframes = (frames: Keyframes): ViewStyle => ({ animationName: frames });

/** The `easeOut` of the motion tokens, for a transition's or an animation's timing function. */
export const easeOutCurve = cubicBezier(0.23, 1, 0.32, 1) as unknown as string;
