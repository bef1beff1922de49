/*
 * Turns scores into positions on a chart, spaced evenly by index and not by the time between their
 * dates.
 */
import type { DayDate } from '@brovik/shared';

export interface ScorePoint {
  value: number;
  date: DayDate;
}

const EDGE = 10;
const LABELS = 18;
const MOST_LABELS = 5;

/** Where the points of a chart of scores lie, and which of them carry their date. */
export function chartLayout(points: readonly ScorePoint[], width: number, height: number, dates?: boolean) {
  // The date labels take the lowest 18, so everything else is measured on `plot`.
  const plot = dates ? height - LABELS : height;
  const values = points.map(({ value }) => value);
  const [low, high] = [Math.min(...values), Math.max(...values)];
  const last = points.length - 1;
  // One point, or equal values, would divide by zero and is centred instead. Values 40, 50 and 60
  // on 120 by 100 without dates give x 10, 60, 110 and y 90, 50, 10.
  const places = points.map(({ value }, index) => ({
    x: last === 0 ? width / 2 : EDGE + (index / last) * (width - 2 * EDGE),
    y: high === low ? plot / 2 : EDGE + (1 - (value - low) / (high - low)) * (plot - 2 * EDGE),
  }));
  const all = points.map((_, index) => index);
  // Eight points get labels at 0, 3 and 7.
  const labelled = points.length <= MOST_LABELS ? all : [0, Math.floor(last / 2), last];
  return {
    places,
    lines: [EDGE, plot / 2, plot - EDGE],
    labels: dates ? labelled.map((index) => ({ index, anchor: anchorOf(index, last) })) : [],
  };
}

function anchorOf(index: number, last: number): 'start' | 'middle' | 'end' {
  if (last === 0) return 'middle';
  if (index === 0) return 'start';
  return index === last ? 'end' : 'middle';
}
