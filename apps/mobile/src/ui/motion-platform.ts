/*
 * Supplies the easing curve and a reduced-motion flag that follows the system setting while the
 * app runs.
 */
import { useEffect, useState } from 'react';
import { AccessibilityInfo } from 'react-native';
import { Easing, useReducedMotion as useReducedMotionAtStart } from 'react-native-reanimated';

export const easeOut = Easing.bezier(0.23, 1, 0.32, 1);

export function useReducedMotion(): boolean {
  const atStart = useReducedMotionAtStart();
  // The library's hook gives the setting as it was when the app started. It makes the first render
  // right, and the listener below brings later changes.
  const [reduce, setReduce] = useState(atStart);
  useEffect(() => {
    const change = AccessibilityInfo.addEventListener('reduceMotionChanged', setReduce);
    return () => change.remove();
  }, []);
  return reduce;
}
