/*
 * Checks the arithmetic behind dragging: where items stand, which order a held item leads to, and
 * how fast a strip scrolls near its edges.
 */
import { expect, test } from 'vitest';

import { edgeStep, extent, offsetOf, settledOrder } from './geometry';

const spacing = { gap: 8, pad: 0 };
/**
 * With a gap of 8 and no padding, the three items start at 0, 108 and 216.
 */
const sizes = Object.fromEntries(['a', 'b', 'c'].map((key) => [key, { main: 100, cross: 40 }]));
const abc = ['a', 'b', 'c'];

test('items stand one after the other; one without a size takes only its gap', () => {
  // 16 + 2 × (100 + 8) = 232.
  expect(offsetOf('c', abc, sizes, { gap: 8, pad: 16 })).toBe(232);
  // 100 + 8 for the first, then only 8 for the unmeasured one.
  expect(offsetOf('c', ['a', 'new', 'c'], sizes, spacing)).toBe(116);
  expect(extent(abc, { ...sizes, b: { main: 50, cross: 60 } }, { gap: 8, pad: 16 })).toEqual({
    main: 282,
    cross: 60,
  });
});

test.each([
  // Forward, its end crosses the others' middles at 158 and 266.
  ['a', 57, 'abc'],
  ['a', 59, 'bac'],
  ['a', 167, 'bca'],
  // Back, its start crosses them.
  ['c', 159, 'abc'],
  ['c', 157, 'acb'],
  ['c', 49, 'cab'],
])('%s held at %i gives %s', (held, start, order) => {
  expect(settledOrder(abc, held, start, sizes, spacing).join('')).toBe(order);
});

test('an item without a size moves nothing', () => {
  expect(settledOrder(['new', ...abc], 'new', 300, sizes, spacing)).toEqual(['new', ...abc]);
});

test.each([
  [28, -260],
  [-40, -520],
  [150, 0],
  [272, 260],
  [400, 520],
])('a finger at %i of 300 scrolls by %i a second', (x, speed) => {
  // A step of 10 ms times 100 is the speed for a second.
  expect(edgeStep(x, 300, 10) * 100).toBeCloseTo(speed);
});
