import {
  dotted,
  GYM_MUSCLE_LABEL,
  GYM_MUSCLES,
  type GymMuscle,
  type GymProgramState,
  type MuscleSets,
  type MuscleSource,
  plannedSetsPerMuscle,
  roundTo,
  TARGET_MUSCLES,
  type VolumeZone,
  WEEKLY_SETS_MAX,
  WEEKLY_SETS_MIN,
  type WorkoutTemplate,
} from '@brovik/shared';

import { light, type PillProps } from '@/ui';

import type { LegendItem } from './swatches';

/** The weekly sets that each muscle should get. */
export type MuscleGoals = {
  goal: (muscle: GymMuscle) => number;
  /** Whether there is a plan with targets. What it can't train with the user's equipment has none. */
  planned: boolean;
  hasTarget: (muscle: GymMuscle) => boolean;
};

export function muscleGoals(
  targets: GymProgramState['targets'] = {},
  days: readonly WorkoutTemplate[] = [],
): MuscleGoals {
  const given = plannedSetsPerMuscle(days);
  return {
    goal(muscle) {
      const target = targets[muscle]?.sets;
      if (!target) return WEEKLY_SETS_MIN;
      // Targets are rounded to whole sets; who does all that the plan's days give has done enough.
      const sets = given[muscle] ?? 0;
      return Math.round(sets) === target ? sets : target;
    },
    planned: Object.keys(targets).length > 0,
    hasTarget: (muscle) => Boolean(targets[muscle]?.sets),
  };
}

/** Ends a sentence that names the plan's target, where it has none for some muscles. */
export const orUsualTarget = ({ hasTarget }: MuscleGoals): string =>
  TARGET_MUSCLES.every(hasTarget) ? '' : `, or ${WEEKLY_SETS_MIN} sets where it has none`;

export const ZONE: Record<Exclude<VolumeZone, 'none'>, string> = {
  under: light.muscleSome,
  range: light.muscleEnough,
  max: light.accent,
};

function zoneOf(sets: number, goal: number): VolumeZone {
  if (sets <= 0) return 'none';
  if (sets < goal) return 'under';
  return sets < Math.max(goal, WEEKLY_SETS_MAX) ? 'range' : 'max';
}

export type Fills = Partial<Record<GymMuscle, string>>;

export function zoneFills(sets: MuscleSets, { goal }: MuscleGoals): Fills {
  const fills: Fills = {};
  for (const muscle of GYM_MUSCLES) {
    const zone = zoneOf(sets[muscle] ?? 0, goal(muscle));
    if (zone !== 'none') fills[muscle] = ZONE[zone];
  }
  return fills;
}

export function zoneBadge(sets: number, goal: number): PillProps {
  const zone = zoneOf(sets, goal);
  if (zone === 'max') return { label: 'Max results', kind: 'accent' };
  if (zone === 'range') return { label: 'Optimal', kind: 'ok' };
  return { label: `${toGo(sets, goal)} to go`, kind: 'muted' };
}

/** Whole sets that are missing. */
export const toGo = (sets: number, goal: number): number => Math.max(0, Math.ceil(goal - sets));

export const zoneLegend = ({ planned }: MuscleGoals): LegendItem[] => [
  { color: light.muscle, label: 'Not yet' },
  { color: ZONE.under, label: planned ? 'Under target' : `Under ${WEEKLY_SETS_MIN}` },
  { color: ZONE.range, label: 'Optimal' },
  { color: ZONE.max, label: 'Max results' },
];

/** "4" or "4.5". */
export const fmtSets = (sets: number): string => String(roundTo(sets, 1));

export const labelOf = (muscle: GymMuscle): string => GYM_MUSCLE_LABEL[muscle];
export const lowerLabel = (muscle: GymMuscle): string => labelOf(muscle).toLowerCase();

/** The muscles with the most sets first; equal ones stay in their order. */
export const byMostSets = <Muscle extends GymMuscle>(
  muscles: readonly Muscle[],
  sets: MuscleSets,
): Muscle[] => [...muscles].sort((a, b) => (sets[b] ?? 0) - (sets[a] ?? 0));

/** Whether a muscle has a weekly goal. */
export const isTarget = (muscle: GymMuscle) => (TARGET_MUSCLES as readonly GymMuscle[]).includes(muscle);

/** Muscles without a weekly goal that were worked too. */
export const untargetedMuscles = (sets: MuscleSets): GymMuscle[] =>
  byMostSets(
    GYM_MUSCLES.filter((muscle) => !isTarget(muscle) && (sets[muscle] ?? 0) >= 0.5),
    sets,
  );

/** How many of the muscles have their weekly sets. */
export const countReached = (
  muscles: readonly GymMuscle[],
  sets: MuscleSets,
  { goal }: MuscleGoals,
): number => muscles.filter((muscle) => (sets[muscle] ?? 0) >= goal(muscle)).length;

/** "Bench press 3 · incline db press 3 · half of bench dip" */
export function sourcesCaption({ direct, helped }: MuscleSource): string {
  const lifts = direct.map(
    ({ name, sets }, place) => `${place === 0 ? name : name.toLowerCase()} ${fmtSets(sets)}`,
  );
  const half = helped.length > 0 && `half of ${helped.map((name) => name.toLowerCase()).join(' and ')}`;
  return dotted(...lifts, half);
}
