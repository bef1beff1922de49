import {
  DEFAULT_BAR_LB,
  epley1RM,
  type GymSet,
  isWarmup,
  type LastDone,
  LB_PER_KG,
  type MassUnit,
  type PersonalRecord,
  PR_MARGIN_LB,
  plateText,
  warmupSets,
} from '@brovik/shared';

import {
  isWorkingSet,
  type LiveExercise,
  type LiveSet,
  setText,
  shortDate,
  typedNumber,
} from '@/gym/session';
import { loadText } from '@/store/mass';

import { loadLb } from './session-reading';

const PLATES_KG = [25, 20, 15, 10, 5, 2.5, 1.25];
/** The bars that come in kilograms, by the pounds of those they stand for. */
const BARS_KG: Record<number, number> = { 45: 20, 35: 15 };
const barInKg = (lb: number) => BARS_KG[lb] ?? Math.round(lb / LB_PER_KG);

/** The plates for each side of the bar. */
export const plateLine = (weight: string, unit: MassUnit, barLb = DEFAULT_BAR_LB): string | undefined =>
  unit === 'kg'
    ? plateText(typedNumber(weight), barInKg(barLb), PLATES_KG)
    : plateText(typedNumber(weight), barLb);

/** The heaviest working set of an entry. */
export const topSet = (last?: LastDone): GymSet | undefined =>
  last?.sets
    .filter((set) => !isWarmup(set))
    .reduce<GymSet | undefined>((top, set) => (top && top.weightLb >= set.weightLb ? top : set), undefined);

export const bestText = (best: PersonalRecord | undefined, unit: MassUnit) =>
  best && best.bestSet.weightLb > 0 ? `Best ${setText(best.bestSet, unit)}` : undefined;

export interface LiftHistory {
  last?: LastDone;
  best?: PersonalRecord;
}

/** "Last 135 × 8 · Best 145 × 6". `isKnown`: a lift without a past is a new one. */
export function historyLine(
  { last, best }: LiftHistory,
  unit: MassUnit,
  isKnown: boolean,
): string | undefined {
  const top = topSet(last);
  const parts = [top && `Last ${setText(top, unit)}`, bestText(best, unit)].filter(Boolean);
  if (parts.length > 0) return parts.join(' · ');
  return isKnown ? 'First time — this sets your baseline' : undefined;
}

const unbroken = (text: string) => text.replaceAll(' ', '\u00a0');

/** The same for a lift that went to another machine, whose name `machine` is. */
export function machineHistoryLine({ last, best }: LiftHistory, unit: MassUnit, machine: string): string {
  const top = topSet(last);
  if (!last || !top) return `First time on ${machine}`;
  return [`Last on ${machine} ${setText(top, unit)}`, shortDate(last.date), bestText(best, unit)]
    .filter((part) => part !== undefined)
    .map(unbroken)
    .join(' · ');
}

/** The warm-up set that comes next: the steps towards the working weight, then empty ones. */
export function nextWarmup(exercise: LiveExercise, unit: MassUnit, last?: LastDone, barLb = 0): LiveSet {
  const working = exercise.sets.find((set) => isWorkingSet(set) && typedNumber(set.weight) > 0);
  const topLb = working ? loadLb(working, unit) : (topSet(last)?.weightLb ?? 0);
  const steps = warmupSets(topLb, barLb, unit)
    .filter(({ weightLb }) => weightLb < topLb)
    .filter(({ weightLb }, at, list) => weightLb !== list[at - 1]?.weightLb);
  const next = steps[exercise.sets.filter((set) => !isWorkingSet(set)).length];
  return {
    weight: next ? loadText(next.weightLb, unit) : '',
    reps: next ? String(next.reps) : '',
    done: false,
    kind: 'warmup',
    ghostWeight: true,
    ghostReps: true,
  };
}

/** Whether a set beats the best estimated maximum from before this workout. A lift's first time beats nothing. */
export function isRecord(set: LiveSet, unit: MassUnit, best?: PersonalRecord): boolean {
  if (!best?.best1RM || !isWorkingSet(set)) return false;
  const estimate = epley1RM(loadLb(set, unit), Math.round(typedNumber(set.reps)));
  return estimate > best.best1RM + PR_MARGIN_LB;
}
