import { useEffect } from 'react';
import Animated, {
  Easing,
  useAnimatedProps,
  useSharedValue,
  withDelay,
  withTiming,
} from 'react-native-reanimated';
import { Path } from 'react-native-svg';

export interface MovingLineProps {
  path: string;
  length: number;
  /** Drawn from end to end. */
  full: boolean;
  /** Milliseconds from here to there, after `delay`. */
  duration: number;
  delay: number;
  fill: string;
  stroke: string;
  strokeWidth: number;
  strokeLinecap: 'round';
  strokeLinejoin?: 'round';
}

const AnimatedPath = Animated.createAnimatedComponent(Path);

/** A line that draws itself along its path, and takes itself back. */
export function MovingLine({ path, length, full, duration, delay, ...line }: MovingLineProps) {
  const filled = useSharedValue(0);
  useEffect(() => {
    filled.value = withDelay(delay, withTiming(full ? 1 : 0, { duration, easing: Easing.linear }));
  }, [filled, full, duration, delay]);
  const moving = useAnimatedProps(() => ({
    strokeDashoffset: length * (1 - filled.value),
    opacity: filled.value > 0 ? 1 : 0,
  }));
  return <AnimatedPath d={path} strokeDasharray={[length, length]} animatedProps={moving} {...line} />;
}
