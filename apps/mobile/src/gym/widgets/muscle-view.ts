import {
  counted,
  GYM_MUSCLES,
  type GymMuscle,
  type GymWorkout,
  type MuscleSets,
  muscleSources,
  setsPerMuscle,
} from '@brovik/shared';

import { light, type PillProps } from '@/ui';

import {
  byMostSets,
  type Fills,
  fmtSets,
  isTarget,
  lowerLabel,
  type MuscleGoals,
  sourcesCaption,
  ZONE,
  zoneBadge,
} from './muscle-goals';
import type { LegendItem } from './swatches';

/** A muscle's sets on a bar, in coloured parts. */
export type MuscleBar = {
  muscle: GymMuscle;
  caption?: string;
  sets: number;
  goal?: number;
  badge?: PillProps;
  parts: { sets: number; color: string }[];
};

/** One way to look at the muscles: a sentence, a coloured body with its legends, and a bar for each muscle. */
export type MuscleView = {
  lead: string;
  fills: Fills;
  legends: LegendItem[][];
  bars: MuscleBar[];
  /** Muscles without a weekly goal. */
  others?: MuscleBar[];
  foot?: string;
};

/** The muscles that a workout trained itself and those that only helped, the most worked first. */
export function workedMuscles(workout: Pick<GymWorkout, 'exercises'>) {
  const sets = setsPerMuscle([workout]);
  const sources = muscleSources(workout);
  const isDirect = (muscle: GymMuscle) => (sources[muscle]?.direct.length ?? 0) > 0;
  const worked = byMostSets(
    GYM_MUSCLES.filter((muscle) => (sets[muscle] ?? 0) > 0),
    sets,
  );
  return {
    sets,
    direct: worked.filter(isDirect),
    helpers: worked.filter((muscle) => !isDirect(muscle)),
    /** By which lifts. */
    captionOf: (muscle: GymMuscle) => sourcesCaption(sources[muscle] ?? { direct: [], helped: [] }),
  };
}

/** What was worked itself, and what helped. */
export const workedFills = (direct: readonly GymMuscle[], helped: readonly GymMuscle[]): Fills => ({
  ...Object.fromEntries(helped.map((muscle) => [muscle, ZONE.under])),
  ...Object.fromEntries(direct.map((muscle) => [muscle, ZONE.max])),
});

export const workedLegend = (isToday: boolean): LegendItem[] => [
  { color: ZONE.max, label: 'Worked directly' },
  { color: ZONE.under, label: 'Helped' },
  { color: light.muscle, label: isToday ? 'Not today' : 'Not worked' },
];

export const workedLead = (direct: number, helpers: number) =>
  `${counted(direct, 'muscle')} worked directly${helpers > 0 ? `, ${helpers} more as helpers` : ''}`;

/** "Helped, counted half: triceps 3, shoulders 1.5" */
export const helpedFoot = (helpers: readonly GymMuscle[], sets: MuscleSets): string | undefined =>
  helpers.length > 0
    ? `Helped, counted half: ${helpers.map((muscle) => `${lowerLabel(muscle)} ${fmtSets(sets[muscle] ?? 0)}`).join(', ')}`
    : undefined;

/** Where a muscle stands, if it has a weekly goal. */
export const againstGoal = (
  muscle: GymMuscle,
  sets: number,
  { goal }: MuscleGoals,
): Pick<MuscleBar, 'goal' | 'badge'> =>
  isTarget(muscle) ? { goal: goal(muscle), badge: zoneBadge(sets, goal(muscle)) } : {};

/** All the sets of a muscle against its goal, those of `part` in colour. */
export function partBar(
  muscle: GymMuscle,
  all: MuscleSets,
  part: number,
  goals: MuscleGoals,
  caption?: string,
): MuscleBar {
  const sets = all[muscle] ?? 0;
  return {
    muscle,
    caption,
    sets,
    ...againstGoal(muscle, sets, goals),
    parts: [
      { sets: sets - part, color: light.text3 },
      { sets: part, color: ZONE.max },
    ],
  };
}

/** A muscle's sets in one piece. */
export const wholeBar = (muscle: GymMuscle, sets: number): MuscleBar => ({
  muscle,
  sets,
  parts: [{ sets, color: ZONE.max }],
});
