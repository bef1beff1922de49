/*
 * Holds the measures that the wheels and the typing field share, and finds the row nearest to a
 * scroll offset.
 */
import { clamp } from '@brovik/shared';

export const ROW_HEIGHT = 40;
export const WHEEL_HEIGHT = 200;
export const WHEEL_WIDTH = 64;

/**
 * Offset 95 is 2.375 rows and gives row 2; overscroll past either end gives the end row.
 */
export const nearestRow = (offset: number, count: number) =>
  clamp(Math.round(offset / ROW_HEIGHT), 0, count - 1);
