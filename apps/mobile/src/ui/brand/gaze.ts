import { clamp } from '@brovik/shared';
import { Dimensions } from 'react-native';
import { createStore } from 'zustand';

/** The last touch on the screen, in shares of the window. The coach's eyes follow it. */
export const gazeTarget = createStore(() => ({ x: 0.5, y: 0.42 }));

/** Takes a touch in window points. */
export function setGazeFromTouch(x: number, y: number) {
  const { width, height } = Dimensions.get('window');
  if (!width || !height) return;
  gazeTarget.setState({ x: clamp(x / width, 0, 1), y: clamp(y / height, 0, 1) });
}
