/*
 * Checks the arithmetic of the zoom with plain numbers in one room, without rendering or gestures.
 */
import { expect, test } from 'vitest';

import { doubleTapped, FITTED, fittedSize, mostShift, pinched, settled, softScale } from './zoom';

const room = { width: 400, height: 800 };

test('a photo fits into its room', () => {
  expect(fittedSize(room, 1)).toEqual({ width: 400, height: 400 });
  expect(fittedSize(room, 0.25)).toEqual({ width: 200, height: 800 });
  expect(fittedSize(room, undefined)).toEqual(room);
});

test('can be moved only as far as it reaches over the room', () => {
  // The width grows to 1000, 600 more than the room, which leaves 300 to either side. The height
  // grows to 750, less than 800, so it can't move.
  expect(mostShift(2.5, { width: 400, height: 300 }, room)).toEqual({ x: 300, y: 0 });
});

// 0.5 is 0.5 short of 1 and loses 0.4 of that; 6 is 2 over the limit of 4 and gains 0.2 of that.
test.each([
  [0.5, 0.8],
  [3, 3],
  [6, 4.4],
])('a pinch to %d shows %d', (raw, shown) => {
  expect(softScale(raw)).toBeCloseTo(shown);
});

test('a pinch keeps what is under the fingers there', () => {
  const at = { x: 100, y: -50 };
  const next = pinched(FITTED, at, at, 2);
  // The point of the photo that lay there before lies there still.
  expect([next.x + at.x * next.scale, next.y + at.y * next.scale]).toEqual([at.x, at.y]);
});

test('comes to rest within its limits', () => {
  const photo = { width: 400, height: 400 };
  expect(settled({ scale: 0.7, x: 50, y: 9 }, photo, room)).toEqual(FITTED);
  // At scale 4 the photo measures 1600 each way: half of what exceeds 400 is 600, half of what
  // exceeds 800 is 400.
  expect(settled({ scale: 6, x: 9000, y: -9000 }, photo, room)).toEqual({ scale: 4, x: 600, y: -400 });
});

test('a double tap at the left edge brings that edge to the window’s', () => {
  const photo = { width: 400, height: 400 };
  const zoomed = doubleTapped(FITTED, { x: -200, y: 0 }, photo, room);
  // The shift is -200 × (1 - 2.5) = 300, just the most that a width of 1000 allows.
  expect(zoomed).toEqual({ scale: 2.5, x: 300, y: 0 });
  expect(doubleTapped(zoomed, { x: 0, y: 0 }, photo, room)).toEqual(FITTED);
});
