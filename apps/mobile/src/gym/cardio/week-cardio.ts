import {
  CARDIO_ACTIVITY,
  type CardioPlan,
  type DayDate,
  findCardioPlan,
  type GymPrefs,
  type GymProgramState,
  type GymWorkout,
  weekStart,
} from '@brovik/shared';
import { useMemo } from 'react';

import { useToday } from '@/ui';

import { useGymData } from '../data';

export type WeekCardio = { plan: CardioPlan; perWeek: number; done: number };

/** How often each of the program's cardio plans was done since Monday. */
export function weekCardio(
  program: GymProgramState | undefined,
  prefs: GymPrefs,
  workouts: readonly GymWorkout[],
  today: DayDate,
): WeekCardio[] {
  const monday = weekStart(today);
  const week = workouts.filter(({ date }) => monday <= date && date <= today);
  return (program?.cardio ?? []).flatMap(({ planId, perWeek }) => {
    const plan = findCardioPlan(planId, prefs.customCardio);
    if (!plan) return [];
    const blocks = week.flatMap(({ cardio = [] }) => cardio).filter((block) => block.planId === planId);
    // What a watch recorded knows no plan: it counts for the steady ones of its kind.
    const recorded = week.filter(
      ({ cardio = [], activity }) =>
        !plan.intervals && cardio.length === 0 && activity === CARDIO_ACTIVITY[plan.type],
    );
    return { plan, perWeek, done: blocks.length + recorded.length };
  });
}

export function useWeekCardio(): WeekCardio[] {
  const { program, prefs, workouts } = useGymData();
  const today = useToday();
  return useMemo(() => weekCardio(program, prefs, workouts, today), [program, prefs, workouts, today]);
}
