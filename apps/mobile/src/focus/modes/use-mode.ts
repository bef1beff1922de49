import type { LockMode } from '@brovik/shared';
import { useCallback, useMemo } from 'react';

import { createFor, useStore } from '@/store';
import { showFailure, tellIfNotSaved } from '@/ui';

type Change = (mode: LockMode) => Partial<LockMode>;

/** A change of a mode; without one the mode is deleted. */
type Edit = { id: string; change?: Change };

/** Edits that the backend has yet to take. Until then they show, and what is pressed next starts from them. */
const useUnderWay = createFor<{ edits: readonly Edit[] }>('account', () => ({ edits: [] }));

async function showUntil(sent: Promise<void>, edit: Edit): Promise<void> {
  useUnderWay.setState(({ edits }) => ({ edits: [...edits, edit] }));
  try {
    await sent;
  } finally {
    useUnderWay.setState(({ edits }) => ({ edits: edits.filter((other) => other !== edit) }));
  }
}

/** The modes as the user has changed them; null while the lock settings load. */
export function useModes(): readonly LockMode[] | null {
  const saved = useStore(({ lockSettings }) => lockSettings?.modes ?? null);
  const edits = useUnderWay((state) => state.edits);
  return useMemo(() => {
    if (!saved) return null;
    return saved.flatMap((before) => {
      const mode = { ...before };
      for (const { id, change } of edits) {
        if (id !== mode.id) continue;
        if (!change) return [];
        Object.assign(mode, change(mode));
      }
      return mode;
    });
  }, [saved, edits]);
}

/** The mode with this id: null while the lock settings load, undefined when there is none. */
export function useMode(id: string): LockMode | null | undefined {
  const modes = useModes();
  return modes === null ? null : modes.find((mode) => mode.id === id);
}

/** Changes fields of a mode and answers whether that was saved. One that fails no longer shows. */
export function useChangeMode(id: string) {
  const changeMode = useStore((state) => state.changeMode);
  return useCallback(
    async (change: Change): Promise<boolean> => {
      const sent = changeMode(id, change);
      tellIfNotSaved(sent);
      return showUntil(sent, { id, change }).then(
        () => true,
        () => false,
      );
    },
    [changeMode, id],
  );
}

/** Deletes a mode, which is back when that fails. */
export const deleteMode = (id: string) =>
  showUntil(useStore.getState().deleteMode(id), { id }).catch((error) =>
    showFailure("Couldn't delete the mode", error),
  );
