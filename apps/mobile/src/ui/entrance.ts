import type { ViewStyle } from 'react-native';

import { dur } from './motion';
import { easeOutCurve, glide, type Keyframes, keyframes } from './moving';

/**
 * Moves a view in from the given state as soon as it is drawn. For styles made by `StyleSheet.create`.
 * A change back to that state while the view carries `leaving` moves it out again.
 */
export const enter = (from: Keyframes[string]): ViewStyle => ({
  ...keyframes({ from, to: atRest(from) }),
  animationDuration: `${dur.ease}ms`,
  animationTimingFunction: easeOutCurve,
});

const atRest = ({ transform }: Keyframes[string]): Keyframes[string] => ({
  opacity: 1,
  ...(transform && { transform: [{ translateY: 0 }, { scale: 1 }] }),
});

export const leaving = glide(dur.fade, 'opacity', 'transform');
