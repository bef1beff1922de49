/*
 * Runs framePhoto, and photoTags on its result, for foods in different places and for photos of
 * different shapes.
 */
import { expect, test } from 'vitest';

import { framePhoto, photoTags } from './framing';

/**
 * A 3 by 4 photo 390 wide is 520 high, which leaves 174 to move within the band of 346.
 */
const band = { width: 390, height: 346, top: 47 };
const portrait = { width: 3, height: 4 };

test('a photo is moved as far as its foods ask for, and each then has its label, wherever it lies', () => {
  // Nearer to the photo's edges the status bar or the panel covers it.
  for (let place = 0.19; place <= 0.95; place += 0.005) {
    const food = { x: 0.5, y: place };
    const framed = framePhoto(portrait, band, [food]);
    expect(framed.top).toBeLessThanOrEqual(0);
    expect(framed.top + framed.height).toBeGreaterThanOrEqual(band.height);
    expect(photoTags([food], framed, band), String(place)).toHaveLength(1);
  }
});

test('foods too far apart leave the photo in the middle, and only those with room are named', () => {
  // The second food would need a top of at least 70, the third one of at most -192.8, so the photo
  // stays at -87.
  const foods = [{ x: 0.01, y: 0.5 }, { x: 0.5, y: 0.05 }, { x: 0.5, y: 0.99 }, {}];
  const framed = framePhoto(portrait, band, foods);
  expect(framed).toEqual({ left: 0, top: (346 - 520) / 2, width: 390, height: 520 });
  expect(photoTags(foods, framed, band)).toEqual([{ index: 0, x: 3.9, y: 173, middle: 72 }]);
});

test('a wide photo fills the band from side to side', () => {
  expect(framePhoto({ width: 2, height: 1 }, band)).toEqual({ left: -151, top: 0, width: 692, height: 346 });
});
