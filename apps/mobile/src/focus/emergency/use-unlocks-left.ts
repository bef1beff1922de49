import { localFormat } from '@brovik/shared';

import { useStore } from '@/store';

const shortDay = localFormat({ month: 'short', day: 'numeric' });

/** How many emergency unlocks are left, for lock-ins and alarms alike, and the day that brings back used ones. */
export function useUnlocksLeft() {
  const left = useStore(
    ({ lockState, lockSettings }) =>
      lockState?.emergencyUnlocksRemaining ?? lockSettings?.emergencyUnlocksRemaining ?? 0,
  );
  const resetAt = useStore(({ lockSettings }) =>
    left < (lockSettings?.emergencyUnlocksTotal ?? 0) ? lockSettings?.emergencyResetAt : undefined,
  );
  return { left, moreOn: resetAt && shortDay(new Date(resetAt)) };
}
