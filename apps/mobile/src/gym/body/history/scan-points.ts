import {
  type BodyScan,
  GYM_MUSCLE_LABEL,
  type MassUnit,
  TARGET_MUSCLES,
  type TargetMuscle,
} from '@brovik/shared';

import { bodyIn } from '@/store/mass';

import { type WeighIn, weightOn } from '../scan-weights';
import { seen } from '../scores';
import type { ScorePoint } from './chart-layout';

/** What the history shows: the overall score, or a muscle's. */
export type Measure = 'overall' | TargetMuscle;

export const MEASURES: readonly Measure[] = ['overall', ...TARGET_MUSCLES];
export const measureLabel = (measure: Measure) =>
  measure === 'overall' ? 'Overall' : GYM_MUSCLE_LABEL[measure];

/** Oldest first. A check-in that didn't see the muscle gives none. */
export const scorePoints = (scans: readonly BodyScan[], measure: Measure): ScorePoint[] =>
  scans.toReversed().flatMap((scan) => {
    const value = measure === 'overall' ? scan.overall : seen(scan, measure)?.score;
    return value === undefined ? [] : [{ date: scan.date, value }];
  });

/** The body weight at each check-in, oldest first. */
export const weightPoints = (
  scans: readonly BodyScan[],
  weights: readonly WeighIn[],
  unit: MassUnit,
): ScorePoint[] =>
  scans.toReversed().flatMap(({ date }) => {
    const lb = weightOn(weights, date);
    return lb === undefined ? [] : [{ date, value: bodyIn(lb, unit) }];
  });

/** How much the last one differs from the first; nothing for fewer than two. */
export function changeOf(points: readonly ScorePoint[]) {
  const [first, last] = [points[0], points.at(-1)];
  return first && last && points.length > 1 ? { by: last.value - first.value, since: first.date } : undefined;
}
