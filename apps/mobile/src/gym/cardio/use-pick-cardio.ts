import type { CardioPlan } from '@brovik/shared';
import { router } from 'expo-router';
import { useCallback } from 'react';

import { gymHref } from '@/gym/gym-href';
import { useLive } from '@/gym/live/live-store';
import { createFor } from '@/store';
import { haptic, showAlert, useCloseTo } from '@/ui';

import type { CardioTarget } from './cardio-plans';
import { addToProgram } from './own-plans';

/** A plan that was just made for the picker below, which then picks it. */
export const useMadePlan = createFor<{ plan?: CardioPlan }>('account', () => ({}));

/** Does with a plan what it was picked for, and closes the screen. */
export function usePickCardio() {
  const close = useCloseTo('/gym');
  return useCallback(
    (plan: CardioPlan, target: CardioTarget) => {
      const refused = target === 'program' ? addToProgram(plan) : undefined;
      if (refused) {
        haptic.warning();
        showAlert(refused.title, refused.text);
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
