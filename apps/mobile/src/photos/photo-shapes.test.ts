/*
 * Checks that the narrowest known shape sets the frame, held within 0.45 to 2, and that missing or
 * zero shapes don't count.
 */
import { expect, test } from 'vitest';

import { frameShape, isUpright } from './photo-shapes';

test.each([
  [[1.5, 0.6], 0.6, true],
  [[0.3], 0.45, true],
  [[5], 2, false],
  [[undefined, 0], 0.75, true],
  [[undefined, 1.2], 1.2, false],
])('photos of the shapes %j stand in a frame of %d', (shapes, frame, upright) => {
  expect(frameShape(shapes)).toBe(frame);
  expect(isUpright(shapes)).toBe(upright);
});
