import type { FuelCheckin } from '@brovik/shared';
import { useEffect } from 'react';

import { useCloseTo } from '@/ui';

import { checkinKey, markShown } from '../fuel/coach-card';
import { useFuel } from '../fuel/fuel-store';

/** The open check-in for a screen that is about it, which closes as soon as there is none. */
export function useOpenCheckin(): FuelCheckin | undefined {
  const answer = useFuel((fuel) => fuel.checkin);
  const close = useCloseTo('/fuel');
  const key = checkinKey(answer);
  const isKnown = answer !== null;
  useEffect(() => {
    if (key) markShown(key);
    else if (isKnown) close();
    else useFuel.getState().refreshCheckin().catch(close);
  }, [key, isKnown, close]);
  return answer?.state === 'open' ? answer.checkin : undefined;
}
