import { loadStep, type MassUnit } from '../mass';
import { roundToMultiple } from '../numbers';
import { DEFAULT_BAR_LB, type ProgressionRule } from './program-records';
import { isWarmup } from './set-counting';
import type { GymSet } from './workout-records';

const STEPS = [
  { percent: 50, reps: 8 },
  { percent: 70, reps: 5 },
  { percent: 85, reps: 3 },
];

/** The sets that lead up to a top weight; a light one needs none. */
export function warmupSets(topLb: number, barLb = DEFAULT_BAR_LB, unit: MassUnit = 'lb'): GymSet[] {
  if (topLb < barLb + 20) return [];
  return STEPS.map(({ percent, reps }) => {
    const lb = (topLb * percent) / 100;
    return { weightLb: Math.max(barLb, roundToMultiple(lb, loadStep(lb, unit))), reps, kind: 'warmup' };
  });
}

/** The warm-up that the lift's rule plans, else last time's. */
export function warmupsFor(
  rule: ProgressionRule,
  last: readonly GymSet[] | undefined,
  topLb: number | undefined,
  unit?: MassUnit,
): GymSet[] {
  const planned = rule.warmup && topLb ? warmupSets(topLb, undefined, unit) : [];
  if (planned.length > 0) return planned;
  return last?.filter((set) => isWarmup(set) && (set.weightLb > 0 || set.reps > 0)) ?? [];
}
