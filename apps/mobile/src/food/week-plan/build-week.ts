import type { DayDate, MealPlan } from '@brovik/shared';

import { haptic, showConfirm } from '@/ui';

import { useMealPlan } from '../plan/plan-store';

/** Builds, and lets the hand feel how it ended. */
export async function buildWeek(week: DayDate, ...scope: [days?: number[], meals?: MealPlan['slots']]) {
  const plan = await useMealPlan.getState().build(week, ...scope);
  if (plan) haptic.success();
  // A build that was stopped has no error.
  else if (useMealPlan.getState().buildError) haptic.warning();
}

/** Asks before a week is swapped for a new one. */
export const confirmNewWeek = (message: string, onBuild: () => void) =>
  showConfirm('Build a new week?', message, {
    text: 'Build',
    onPress: () => {
      haptic.medium();
      onBuild();
    },
  });
