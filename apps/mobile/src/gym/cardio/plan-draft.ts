import { type CardioIntervals, type CardioPlan, type CardioType, phaseLength } from '@brovik/shared';

/** A plan while it is put together. It keeps both of its forms, so that a look at the other one loses nothing. */
export type PlanDraft = {
  id: string;
  name: string;
  type: CardioType;
  isSteady: boolean;
  minutes: number;
  intervals: CardioIntervals;
  cue: string;
};

const INTERVALS: CardioIntervals = { warmupMin: 5, reps: 4, workSec: 240, restSec: 180, cooldownMin: 5 };

export const planDraft = (plan?: CardioPlan): PlanDraft => ({
  id: plan?.id ?? `own_${Date.now().toString(36)}`,
  name: plan?.name ?? '',
  type: plan?.type ?? 'run',
  isSteady: !plan?.intervals,
  minutes: plan?.minutes ?? 30,
  intervals: plan?.intervals ?? INTERVALS,
  cue: plan?.cue ?? '',
});

export function plannedOf({ id, name, type, isSteady, minutes, intervals, cue }: PlanDraft): CardioPlan {
  const how = cue.trim();
  return {
    id,
    name: name.trim(),
    type,
    ...(isSteady ? { minutes } : { intervals }),
    ...(how && { cue: how }),
  };
}

/** The steps of a hard or easy part: half minutes from two minutes on. */
export const secondsStep = (seconds: number): number => (seconds >= 120 ? 30 : 10);

export type IntervalRow = {
  field: keyof CardioIntervals;
  label: string;
  min: number;
  max: number;
  step: (value: number) => number;
  format: (value: number) => string;
};

const one = () => 1;
const minutesText = (value: number) => `${value} min`;

export const INTERVAL_ROWS: readonly IntervalRow[] = [
  { field: 'warmupMin', label: 'Warm-up', min: 0, max: 30, step: one, format: minutesText },
  { field: 'reps', label: 'Rounds', min: 1, max: 30, step: one, format: (value) => `${value} ×` },
  { field: 'workSec', label: 'Hard', min: 10, max: 1800, step: secondsStep, format: phaseLength },
  { field: 'restSec', label: 'Easy', min: 0, max: 1800, step: secondsStep, format: phaseLength },
  { field: 'cooldownMin', label: 'Cool-down', min: 0, max: 30, step: one, format: minutesText },
];
