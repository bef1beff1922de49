/*
 * Sums up the lifting of the last seven days: sets per muscle, the muscles in order and a short
 * sentence. The counting is a plain function of its input, and the hook adds the user's unit and
 * goals.
 */
import {
  addDaysIso,
  counted,
  type DayDate,
  dotted,
  type GymWorkout,
  type MassUnit,
  type MuscleSets,
  setsPerMuscle,
  sumOf,
  TARGET_MUSCLES,
  type TargetMuscle,
  workoutVolume,
} from '@brovik/shared';
import { useMemo } from 'react';

import { wholeMass } from '@/store/mass';
import { useMassUnit } from '@/store/units';

import { byMostSets } from './muscle-goals';
import { useVolumeGoal } from './use-volume-goal';

export type RecentSetsView = {
  sets: MuscleSets;
  /** The most worked muscle first. */
  byMost: TargetMuscle[];
  /** "3 lifting workouts · 12,345 lb": elsewhere workouts are runs, too. */
  summary: string;
};

/** The sets of the last seven days, today included. */
export function recentSets(lifts: readonly GymWorkout[], today: DayDate, unit: MassUnit): RecentSetsView {
  // Six days back, as today is the seventh: for the 9th the span begins on the 3rd.
  const from = addDaysIso(today, -6);
  const recent = lifts.filter(({ date }) => from <= date && date <= today);
  const sets = setsPerMuscle(recent);
  // Added up first and converted once, so rounding errors don't pile up.
  const volume = wholeMass(sumOf(recent, workoutVolume), unit);
  // False without any volume, which leaves the load out of the summary.
  const load = volume > 0 && `${volume.toLocaleString('en-US')} ${unit}`;
  return {
    sets,
    byMost: byMostSets(TARGET_MUSCLES, sets),
    summary: dotted(counted(recent.length, 'lifting workout'), load),
  };
}

export function useRecentSets(lifts: readonly GymWorkout[], today: DayDate) {
  const unit = useMassUnit();
  const goals = useVolumeGoal();
  // The goals stay outside, so a new program doesn't count the sets again.
  const view = useMemo(() => recentSets(lifts, today, unit), [lifts, today, unit]);
  return { ...view, goals };
}
