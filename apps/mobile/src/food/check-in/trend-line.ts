import { daysBetween, type FuelCheckin, type NutritionTrend } from '@brovik/shared';

const HEIGHT = 104;
const SIDE = 6;
const TOP = 8;
const MARGIN_LB = 0.4;

type Point = readonly [x: number, y: number];

const path = (points: readonly Point[]) =>
  points.map(([x, y], index) => `${index ? 'L' : 'M'}${x.toFixed(1)} ${y.toFixed(1)}`).join('');

/** The lines of the averages and of the goal's pace over a check-in's days; nothing for fewer than two. */
export function trendLines(
  { from, to, goalLbPerWk }: Pick<FuelCheckin, 'from' | 'to' | 'goalLbPerWk'>,
  days: NutritionTrend['days'],
  width: number,
): { height: number; you: string; goal: string; last: Point } | undefined {
  const shown = days.filter(({ date }) => date >= from && date <= to);
  const [first] = shown;
  const latest = shown.at(-1);
  if (!first || !latest || shown.length < 2) return undefined;
  const goalEnd = first.avg7Lb + (goalLbPerWk / 7) * daysBetween(first.date, to);
  const values = [...shown.map(({ avg7Lb }) => avg7Lb), goalEnd];
  const [low, high] = [Math.min(...values) - MARGIN_LB, Math.max(...values) + MARGIN_LB];
  const span = Math.max(1, daysBetween(from, to));
  const at = (date: string, lb: number): Point => [
    SIDE + (daysBetween(from, date) / span) * (width - 2 * SIDE),
    TOP + ((high - lb) / (high - low)) * (HEIGHT - 2 * TOP),
  ];
  return {
    height: HEIGHT,
    you: path(shown.map(({ date, avg7Lb }) => at(date, avg7Lb))),
    goal: path([at(first.date, first.avg7Lb), at(to, goalEnd)]),
    last: at(latest.date, latest.avg7Lb),
  };
}
