import type { ViewStyle } from 'react-native';

import type { Keyframes } from './moving';

export { Pressable as MovingPressable, View as MovingView } from 'react-native';

export const keyframes = (frames: Keyframes): ViewStyle => ({ animationKeyframes: frames });
