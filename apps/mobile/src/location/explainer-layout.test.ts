/*
 * Pins the layout numbers: 0.79 × 300 is 237, while 395 is capped at 360.
 */
import { expect, test } from 'vitest';

import { placeBlock, promptWidth } from './explainer-layout';

test.each([
  [300, 237],
  [500, 360],
])('in a window %i wide the mock is %i wide', (window, width) => {
  expect(promptWidth(window)).toBe(width);
});

test.each([
  ['in the middle of the window', 400, { top: 122, scale: 1 }],
  ['as low as its area allows', 580, { top: 20, scale: 1 }],
  ['smaller, when it is too high', 750, { top: 0, scale: 0.8 }],
])('the mock stands %s', (_, height, place) => {
  // (844 − 400) / 2 − 100 is 122. At 580 only 20 is free.
  expect(placeBlock(height, { y: 100, height: 600 }, 844)).toEqual(place);
});
