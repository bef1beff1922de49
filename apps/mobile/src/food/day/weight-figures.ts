import { dotted, type MassUnit, type NutritionTrend } from '@brovik/shared';

import { bodyIn, fmtBody } from '@/store/mass';

import { goalLabel, weightTexts } from '../fuel/texts';
import type { ChartPoint, ChartShapes } from '../fuel/trend-chart';

const SHOWN_DAYS = 28;
const NEAR_GOAL_LB = 0.25;

type Weighed = {
  trend: NutritionTrend;
  goal: number;
  todayLb?: number;
  /** What the user said in onboarding. */
  toldLb: number;
  unit: MassUnit;
};

/** What the weight's screen says over its chart. */
export function weightFigures({ trend, goal, todayLb, toldLb, unit }: Weighed) {
  const days = trend.days.slice(-SHOWN_DAYS);
  const last = days.at(-1);
  // The last week's, or none: an earlier one's isn't that of the average beside it.
  const change = trend.weekly.at(-1)?.deltaLb;
  const changed = bodyIn(change ?? 0, unit);
  const [headline, ...more] = weightTexts(last?.avg7Lb, todayLb, unit);
  return {
    days,
    headline: headline ?? 'No weigh-ins',
    caption: dotted(
      !headline && 'in the last 4 weeks',
      ...more,
      `goal ${goal === 0 ? 'maintain' : goalLabel(goal, unit)}`,
    ),
    pace: change !== undefined && {
      label:
        changed === 0
          ? 'Same as the week before'
          : `${changed > 0 ? '+' : '−'}${fmtBody(Math.abs(change), unit)} vs the week before`,
      isOnTrack: Math.abs(change - goal) <= NEAR_GOAL_LB + 1e-9,
    },
    startLb: todayLb ?? last?.weightLb ?? toldLb,
  };
}

const HEIGHT = 110;
const MARGIN_LB = 0.5;

/** The weigh-ins as dots and their averages as a line, side by side whatever days lie between them. */
export function weightShapes(days: NutritionTrend['days'], width: number): ChartShapes {
  const values = days.flatMap(({ weightLb, avg7Lb }) => [weightLb, avg7Lb]);
  const [bottom, top] = [Math.min(...values) - MARGIN_LB, Math.max(...values) + MARGIN_LB];
  const at = (index: number, lb: number): ChartPoint => [
    8 + (index / (days.length - 1)) * (width - 16),
    8 + ((top - lb) / (top - bottom)) * 94,
  ];
  return {
    height: HEIGHT,
    grid: [29.7, 70.4],
    line: days.map(({ avg7Lb }, index) => at(index, avg7Lb)),
    dots: days.map(({ weightLb }, index) => at(index, weightLb)),
  };
}
