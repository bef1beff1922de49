import type { CardioPhase, CardioPlan, CardioType } from '@brovik/shared';

export type PhaseKind = CardioPhase['kind'];

/** The heart rate that a phase asks for. */
export type HeartZone = {
  lo: number;
  hi: number;
  /** The same as parts of the maximum. */
  share: readonly [lo: number, hi: number];
};

/** "push" is too low, "over" too high; "climbing" and "falling" are on their way. */
export type ZoneState = 'in' | 'climbing' | 'push' | 'over' | 'falling';

export const ZONE_LABEL: Record<ZoneState, string> = {
  in: 'In the zone',
  climbing: 'Climbing',
  push: 'Push a little',
  over: 'Ease off',
  falling: 'Coming down',
};

/** For users who have not told theirs. */
export const DEFAULT_AGE = 30;

/** 208 − 0.7 × age */
export const maxHr = (age: number): number => Math.round((2080 - 7 * age) / 10);

/** The maximum and how it is found. Nobody's own without an age. */
export const maxFact = (age?: number): { title: string; text: string } =>
  age === undefined
    ? { title: `Max for age ${DEFAULT_AGE}: about ${maxHr(DEFAULT_AGE)} bpm`, text: '208 − 0.7 × age' }
    : { title: `Your max: about ${maxHr(age)} bpm`, text: `208 − 0.7 × your age (${age})` };

/** In a shorter hard part the heart can't keep up. */
const MIN_WORK_SEC = 60;
const WITHOUT_ZONE: readonly CardioType[] = ['yoga', 'mobility', 'hiit'];

function shareOf({ id, type, intervals, cue }: CardioPlan, kind: PhaseKind): HeartZone['share'] | undefined {
  if (kind === 'warmup') return [0.6, 0.7];
  if (kind === 'cooldown') return [0.5, 0.6];
  if (kind !== 'steady') {
    if (!intervals || intervals.workSec < MIN_WORK_SEC) return undefined;
    if (kind === 'rest') return [0.6, 0.7];
    return id === 'norwegian_4x4' ? [0.85, 0.95] : [0.8, 0.9];
  }
  if (WITHOUT_ZONE.includes(type)) return undefined;
  // Its maker has said how hard.
  if (cue && id.startsWith('own_')) return undefined;
  if (id === 'zone2_run' || id === 'zone2_bike') return [0.6, 0.7];
  if (id === 'tempo_run') return [0.8, 0.88];
  return id.startsWith('warmup_') ? [0.5, 0.65] : [0.6, 0.75];
}

export function phaseZone(plan: CardioPlan, kind: PhaseKind, max: number): HeartZone | undefined {
  const share = shareOf(plan, kind);
  return share && { lo: Math.round(max * share[0]), hi: Math.round(max * share[1]), share };
}

export const percent = (share: number): number => Math.round(share * 100);

/** "85–95% of max" */
export const pctLabel = ({ share: [lo, hi] }: HeartZone): string => `${percent(lo)}–${percent(hi)}% of max`;

/** Where a heart rate stands on a gauge from half the maximum, 0, to the maximum, 1. */
export const gaugeAt = (bpm: number, max: number): number =>
  Math.min(1, Math.max(0, (bpm - max / 2) / (max / 2)));

/** So many seconds into a phase the heart may still be on its way up, or down. */
const CLIMB_SEC: Partial<Record<PhaseKind, number>> = { work: 120, warmup: 180, steady: 180 };
const FALL_SEC: Partial<Record<PhaseKind, number>> = { rest: 90, cooldown: 90 };

export function zoneState(
  bpm: number,
  { lo, hi }: HeartZone,
  kind: PhaseKind,
  secondsIntoPhase: number,
): ZoneState {
  if (bpm < lo) return secondsIntoPhase < (CLIMB_SEC[kind] ?? 0) ? 'climbing' : 'push';
  if (bpm > hi) return secondsIntoPhase < (FALL_SEC[kind] ?? 0) ? 'falling' : 'over';
  return 'in';
}
