import type { ViewStyle } from 'react-native';

import type { Keyframes } from './moving';

export { Pressable as MovingPressable, View as MovingView } from 'react-native';

export const keyframes = (frames: Keyframes): ViewStyle => ({ animationKeyframes: frames });

export const easeOutCurve = 'cubic-bezier(0.23, 1, 0.32, 1)';
