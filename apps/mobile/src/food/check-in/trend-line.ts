/*
 * Turns daily weight averages into chart points, with the pace of the goal as a dashed line. The
 * scales are worked out once, and the function it returns places the points for any width.
 */
import { daysBetween, type FuelCheckin, type NutritionTrend } from '@brovik/shared';

import type { ChartPoint, ChartShapes } from '../fuel/trend-chart';

const HEIGHT = 104;
const SIDE = 6;
const TOP = 8;
const MARGIN_LB = 0.4;

type Window = Pick<FuelCheckin, 'from' | 'to' | 'goalLbPerWk'>;

/** The averages over a check-in's days, and the pace of its goal from the first of them; nothing for fewer than two. */
export function trendShapes(
  { from, to, goalLbPerWk }: Window,
  days: NutritionTrend['days'],
): ((width: number) => ChartShapes) | undefined {
  const shown = days.filter(({ date }) => date >= from && date <= to);
  const [first] = shown;
  if (!first || shown.length < 2) return undefined;
  // The goal is per week, so −1 lb over 14 days takes a first average of 180 to 178.
  const goalEnd = first.avg7Lb + (goalLbPerWk / 7) * daysBetween(first.date, to);
  const values = [...shown.map(({ avg7Lb }) => avg7Lb), goalEnd];
  // The margin also keeps high above low when all values are equal, so place never divides by
  // zero.
  const [low, high] = [Math.min(...values) - MARGIN_LB, Math.max(...values) + MARGIN_LB];
  const span = Math.max(1, daysBetween(from, to));
  const place =
    (width: number) =>
    (date: string, lb: number): ChartPoint => [
      SIDE + (daysBetween(from, date) / span) * (width - 2 * SIDE),
      TOP + ((high - lb) / (high - low)) * (HEIGHT - 2 * TOP),
    ];
  return (width) => {
    const at = place(width);
    return {
      height: HEIGHT,
      grid: [0.25, 0.5, 0.75].map((share) => share * HEIGHT),
      line: shown.map(({ date, avg7Lb }) => at(date, avg7Lb)),
      dashed: [at(first.date, first.avg7Lb), at(to, goalEnd)],
    };
  };
}
