import type { UpdateLockSettings } from '@brovik/shared';

import { useStore } from '@/store';
import { haptic, showAlert, tellIfNotSaved } from '@/ui';

/** Sets what the computer does during a lock. After a failure the screens show the old value again. */
export const changeComputer = (change: Pick<UpdateLockSettings, 'syncDesktop' | 'macTimelapse'>) =>
  tellIfNotSaved(useStore.getState().updateLock(change));

const setSync = (syncDesktop: boolean) => changeComputer({ syncDesktop });

/** Asks before the computer starts or stops to lock with the phone; during a lock it can't stop. */
export function confirmMacSync(next: boolean, locked: boolean, apply = setSync) {
  if (!next && locked) {
    haptic.warning();
    showAlert(
      "Can't unlock your computer now",
      'End this lock first, then you can leave your computer unlocked.',
    );
    return;
  }
  const confirm = (text: string) => [
    { text: 'Cancel', style: 'cancel' as const },
    {
      text,
      onPress: () => {
        haptic.tick();
        apply(next);
      },
    },
  ];
  // A routine may lock, though it doesn't keep the computer from stopping.
  const isOnNow = locked || !!useStore.getState().lockState?.shouldLock;
  if (!next) {
    showAlert(
      'Leave your computer unlocked?',
      isOnNow
        ? 'It unlocks now, before this lock ends.'
        : "Your locks won't block it until you turn this on again.",
      confirm('Leave unlocked'),
    );
    return;
  }
  const effect = isOnNow
    ? 'It stays locked until this lock ends.'
    : 'Your next lock blocks your computer too.';
  showAlert('Lock your computer too?', effect, confirm('Lock computer'));
}
