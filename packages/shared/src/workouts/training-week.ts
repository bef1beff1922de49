import type { Exercise } from './exercises/exercise-table';
import type { MuscleSets } from './muscle-volume';
import { TARGET_MUSCLES, type TargetMuscle } from './muscles';

/** Big muscles get their sets first: their lifts also train the small ones. */
const PLACEMENT = [
  'chest',
  'lats',
  'quads',
  'hamstrings',
  'glutes',
  'delts',
  'rear_delts',
  'biceps',
  'triceps',
  'calves',
  'abs',
] as const satisfies readonly TargetMuscle[];

export interface DayKind {
  name: string;
  focus: string;
  muscles: readonly TargetMuscle[];
}

const LEGS: readonly TargetMuscle[] = ['quads', 'hamstrings', 'glutes', 'calves', 'abs'];
const FULL_BODY: DayKind = { name: 'Full body', focus: 'Full body', muscles: TARGET_MUSCLES };
const UPPER: DayKind = {
  name: 'Upper',
  focus: 'Upper body',
  muscles: ['chest', 'lats', 'delts', 'rear_delts', 'biceps', 'triceps'],
};
const LOWER: DayKind = { name: 'Lower', focus: 'Lower body', muscles: LEGS };
const SPLIT: readonly DayKind[] = [
  { name: 'Push', focus: 'Chest, shoulders, triceps', muscles: ['chest', 'delts', 'triceps'] },
  { name: 'Pull', focus: 'Back, rear delts, biceps', muscles: ['lats', 'rear_delts', 'biceps'] },
  { name: 'Legs', focus: 'Lower body', muscles: LEGS },
];

const letter = (kinds: readonly DayKind[], mark: string): DayKind[] =>
  kinds.map((kind) => ({ ...kind, name: `${kind.name} ${mark}` }));

/** The days of a training week; `lowest` are the muscles to bring up. */
export function weekOf(days: number, lowest: readonly TargetMuscle[]): DayKind[] {
  if (days < 4) return ['A', 'B', 'C'].slice(0, days).flatMap((mark) => letter([FULL_BODY], mark));
  if (days === 6) return [...letter(SPLIT, 'A'), ...letter(SPLIT, 'B')];
  const week = [...letter([UPPER, LOWER], 'A'), ...letter([UPPER, LOWER], 'B')];
  if (days === 5) week.push({ name: 'Bring-up day', focus: 'Your lowest scores', muscles: lowest });
  return week;
}

export interface PlannedLift {
  lift: Exercise;
  sets: number;
}

export interface PlannedDay extends DayKind {
  lifts: PlannedLift[];
}

/** The lifts to choose from for each muscle, the best first. */
export type Pools = Record<TargetMuscle, readonly Exercise[]>;

/** Of one lift. */
export const MIN_SETS = 2;
const MAX_SETS = 4;

/** A muscle's sets of one day, divided over lifts of near-equal size. */
function liftSizes(sets: number): number[] {
  const lifts = Math.ceil(sets / MAX_SETS);
  return Array.from({ length: lifts }, (_, place) => Math.ceil((sets - place) / lifts));
}

/** Spreads each muscle's weekly sets over its days, and over lifts that change from day to day. */
export function buildWeek(
  kinds: readonly DayKind[],
  wanted: Readonly<Record<TargetMuscle, number>>,
  pools: Pools,
): PlannedDay[] {
  const week = kinds.map((kind): PlannedDay => ({ ...kind, lifts: [] }));
  /** What each muscle has got from the lifts of others. */
  const helped: MuscleSets = {};

  PLACEMENT.forEach((muscle, place) => {
    const pool = pools[muscle];
    const days = week.filter(({ muscles }) => muscles.includes(muscle));
    let left = Math.max(MIN_SETS, Math.round(wanted[muscle] - (helped[muscle] ?? 0)));
    const used = Math.min(Math.floor(left / MIN_SETS), days.length);
    let cursor = 0;
    for (let turn = 0; turn < used; turn++) {
      const day = days[(place + Math.floor((turn * days.length) / used)) % days.length];
      const share = Math.round(left / (used - turn));
      left -= share;
      for (const sets of liftSizes(share)) {
        const rotated = [...pool.slice(cursor), ...pool.slice(0, cursor)];
        const lift = rotated.find((option) => !day?.lifts.some((planned) => planned.lift === option));
        if (!lift) break;
        day?.lifts.push({ lift, sets });
        cursor = (pool.indexOf(lift) + 1) % pool.length;
        for (const other of lift.secondary) helped[other] = (helped[other] ?? 0) + sets / 2;
      }
    }
  });
  return week;
}
