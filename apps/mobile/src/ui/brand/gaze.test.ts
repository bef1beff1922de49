/*
 * Checks how a touch becomes a share of the window, whose size is mocked.
 */
import { Dimensions } from 'react-native';
import { expect, test, vi } from 'vitest';

import { gazeTarget, setGazeFromTouch } from './gaze';

test('the gaze follows a touch in shares of the window, and never leaves it', () => {
  const window = vi.spyOn(Dimensions, 'get');
  const size = (width: number, height: number) =>
    window.mockReturnValue({ width, height, scale: 1, fontScale: 1 });
  // A window without a size would mean dividing by zero, so the touch is ignored and the store
  // keeps its initial values.
  size(0, 0);
  setGazeFromTouch(10, 10);
  expect(gazeTarget.getState()).toEqual({ x: 0.5, y: 0.42 });
  size(400, 800);
  // 100 of 400 gives 0.25; 900 of 800 would be 1.125 and is held at 1.
  setGazeFromTouch(100, 900);
  expect(gazeTarget.getState()).toEqual({ x: 0.25, y: 1 });
});
