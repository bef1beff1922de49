import { type CardioPlan, MAX_PROGRAM_CARDIO } from '@brovik/shared';
import { router } from 'expo-router';
import { useCallback } from 'react';

import { useGymData } from '@/gym/data';
import { gymHref } from '@/gym/gym-href';
import { useLive } from '@/gym/live/live-store';
import { createFor } from '@/store';
import { haptic, showAlert, useCloseTo } from '@/ui';

import type { CardioTarget } from './cardio-plans';

/** A plan that was just made for the picker below, which then picks it. */
export const useMadePlan = createFor<{ plan?: CardioPlan }>('account', () => ({}));

/** Once a week, after what the program has already. Answers whether there was room. */
function addToProgram(planId: string): boolean {
  const { program, setProgram } = useGymData.getState();
  if (!program) return true;
  const others = (program.cardio ?? []).filter((entry) => entry.planId !== planId);
  if (others.length >= MAX_PROGRAM_CARDIO) return false;
  void setProgram({ ...program, cardio: [...others, { planId, perWeek: 1 }] });
  return true;
}

/** Does with a plan what it was picked for, and closes the screen. */
export function usePickCardio() {
  const close = useCloseTo('/gym');
  return useCallback(
    (plan: CardioPlan, target: CardioTarget) => {
      if (target === 'program' && !addToProgram(plan.id)) {
        haptic.warning();
        showAlert(
          'Your program is full',
          `It holds ${MAX_PROGRAM_CARDIO} kinds of cardio a week. Take one out first.`,
        );
        return;
      }
      haptic.success();
      if (target === 'start') return router.replace(gymHref('/gym/cardio-run', { plan: plan.id }));
      if (target !== 'program') useLive.getState().addCardio({ plan, placement: target });
      close();
    },
    [close],
  );
}
