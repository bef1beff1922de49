import type { LockMode } from '@brovik/shared';
import { useCallback, useMemo } from 'react';

import { createFor, useStore } from '@/store';
import { tellIfNotSaved } from '@/ui';

type Change = (mode: LockMode) => Partial<LockMode>;

/** Changes that the backend has yet to take. Until then they show, and what is pressed next starts from them. */
const useUnderWay = createFor<{ changes: { id: string; change: Change }[] }>('account', () => ({
  changes: [],
}));

/** The modes as the user has changed them; null while the lock settings load. */
export function useModes(): readonly LockMode[] | null {
  const saved = useStore(({ lockSettings }) => lockSettings?.modes ?? null);
  const changes = useUnderWay((state) => state.changes);
  return useMemo(() => {
    if (!saved) return null;
    return saved.map((before) => {
      const mode = { ...before };
      for (const { id, change } of changes) if (id === mode.id) Object.assign(mode, change(mode));
      return mode;
    });
  }, [saved, changes]);
}

/** The mode with this id: null while the lock settings load, undefined when there is none. */
export function useMode(id: string | undefined): LockMode | null | undefined {
  const modes = useModes();
  return modes === null ? null : modes.find((mode) => mode.id === id);
}

/** Changes fields of a mode and answers whether that was saved. One that fails no longer shows. */
export function useChangeMode(id: string) {
  const changeMode = useStore((state) => state.changeMode);
  return useCallback(
    async (change: Change): Promise<boolean> => {
      const one = { id, change };
      useUnderWay.setState(({ changes }) => ({ changes: [...changes, one] }));
      const sent = changeMode(id, change);
      tellIfNotSaved(sent);
      const saved = await sent.then(
        () => true,
        () => false,
      );
      useUnderWay.setState(({ changes }) => ({ changes: changes.filter((other) => other !== one) }));
      return saved;
    },
    [changeMode, id],
  );
}
