import { DEFAULT_MODE_ID, type LockMode, type LockState } from '@brovik/shared';

import { haptic, showConfirm } from '@/ui';

/** The default mode must stay, and during a lock-in its own and the one chosen for the next lock. */
export const canDelete = (
  { id }: LockMode,
  chosenId: string | undefined,
  lock: Pick<LockState, 'manualLock' | 'activeModeId'> | null,
): boolean => id !== DEFAULT_MODE_ID && !(lock?.manualLock && (id === chosenId || id === lock.activeModeId));

export const confirmDelete = (mode: LockMode, remove: () => void) =>
  showConfirm(`Delete ${mode.name}?`, 'Routines using it switch to your first mode, alarms to none.', {
    text: 'Delete',
    style: 'destructive',
    onPress: () => {
      haptic.warning();
      remove();
    },
  });
