/*
 * Draws the ring's filled part as one long dash that slides along the path. A change of `full`
 * starts a timed run of `filled`, from which the dash offset follows without a render per frame.
 */
import { useEffect } from 'react';
import Animated, {
  Easing,
  useAnimatedProps,
  useSharedValue,
  withDelay,
  withTiming,
} from 'react-native-reanimated';
import { Path } from 'react-native-svg';

export interface RingFillProps {
  path: string;
  length: number;
  full: boolean;
  /** Milliseconds from here to there, after `delay`. */
  duration: number;
  delay: number;
  fill: string;
  stroke: string;
  strokeWidth: number;
  strokeLinecap: 'round';
}

const AnimatedPath = Animated.createAnimatedComponent(Path);

/** The part of the ring that a hold has filled. */
export function RingFill({ path, length, full, duration, delay, ...line }: RingFillProps) {
  const filled = useSharedValue(0);
  useEffect(() => {
    // A new run replaces the old one and starts from where the fill stands, so a hold let go
    // halfway runs back from there.
    filled.value = withDelay(delay, withTiming(full ? 1 : 0, { duration, easing: Easing.linear }));
  }, [filled, full, duration, delay]);
  // With a length of 100 and a quarter filled the offset is 75, so 25 is drawn. At zero the path
  // is hidden, because its round end would still show as a dot.
  const moving = useAnimatedProps(() => ({
    strokeDashoffset: length * (1 - filled.value),
    opacity: filled.value > 0 ? 1 : 0,
  }));
  return <AnimatedPath d={path} strokeDasharray={[length, length]} animatedProps={moving} {...line} />;
}
