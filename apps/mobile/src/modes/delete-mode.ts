import { DEFAULT_MODE_ID, type LockMode } from '@brovik/shared';

import { haptic, showAlert } from '@/ui';

/** The mode that a running lock-in uses must stay, and so must the default one. */
export const canDelete = (mode: LockMode, activeId: string | undefined, lockedIn: boolean): boolean =>
  mode.id !== DEFAULT_MODE_ID && !(lockedIn && mode.id === activeId);

export const confirmDelete = (mode: LockMode, remove: () => void) =>
  showAlert(`Delete ${mode.name}?`, 'Routines using it switch to your first mode.', [
    { text: 'Cancel', style: 'cancel' },
    {
      text: 'Delete',
      style: 'destructive',
      onPress: () => {
        haptic.warning();
        remove();
      },
    },
  ]);
