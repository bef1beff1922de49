/*
 * Checks the arrow's path strings and its length estimate against values worked out by hand.
 */
import { expect, test } from 'vitest';

import { arrowHead, curvedArrow, curveLength, type Point } from './curved-arrow';

const point = (x: number, y: number): Point => ({ x, y });

test('an arrow runs along its curve and opens back toward where it comes from', () => {
  // The head opens left, toward the second control: 13 × cos 30° is 11.26 and 13 × sin 30° is 6.5,
  // measured from the tip.
  expect(curvedArrow(point(0, 0.125), point(10, 0), point(50, 20), point(100, 20))).toEqual({
    stem: 'M0 0.125 C10 0, 50 20, 100 20',
    head: 'M88.74 13.5 L100 20 L88.74 26.5',
  });
});

test('a head whose tip is where it comes from is still a path', () => {
  expect(arrowHead(point(5, 5), point(5, 5))).not.toMatch(/NaN/);
});

test('a straight line measures its own length, rounded up', () => {
  // 29.5 is rounded up to 30, and one is added.
  expect(curveLength([point(0, 0), point(10, 0), point(20, 0), point(29.5, 0)])).toBe(31);
});
