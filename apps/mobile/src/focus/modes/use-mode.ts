import type { LockMode } from '@brovik/shared';
import { useCallback } from 'react';

import { useStore } from '@/store';

/** The mode with this id: null while the lock settings load, undefined when there is none. */
export const useMode = (id: string): LockMode | null | undefined =>
  useStore(({ lockSettings }) => (lockSettings ? lockSettings.modes.find((mode) => mode.id === id) : null));

/** Changes fields of a mode and answers whether that was saved. Screens show the store, which a failure leaves as it was. */
export function useChangeMode(id: string) {
  const changeMode = useStore((state) => state.changeMode);
  return useCallback(
    (change: (mode: LockMode) => Partial<LockMode>): Promise<boolean> =>
      changeMode(id, change).then(
        () => true,
        () => false,
      ),
    [changeMode, id],
  );
}
