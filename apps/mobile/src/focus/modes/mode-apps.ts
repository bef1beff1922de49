import type { LockMode, LockState } from '@brovik/shared';
import { router } from 'expo-router';
import { useCallback } from 'react';
import { create } from 'zustand';

import { AppBlocker } from '@/native/app-blocker';
import { useStore } from '@/store';
import { haptic, showToast } from '@/ui';

/** Goes up after each visit to the system's app picker, whose counts and icons must then be read again. */
export const usePickRevision = create<{ n: number; bump: () => void }>((set) => ({
  n: 0,
  bump: () => set(({ n }) => ({ n: n + 1 })),
}));

export const usesSystemPicker = () =>
  AppBlocker.isSupported() && AppBlocker.selectionStyle === 'system-picker';

/** How many apps and sites the system's picker holds for a mode or place. */
export const selectionCount = (id: string) => AppBlocker.getSelectionCount(id).catch(() => 0);

/** The mode's apps are picked on a phone whose picker this device can't ask. */
export const hasUncountedApps = (mode: LockMode): boolean =>
  mode.iosSelectionActive && mode.androidPackages.length === 0 && !usesSystemPicker();

/** The mode locks now, so apps can be added to it but not taken out. */
export const canAddWhileLocked = (
  mode: Pick<LockMode, 'id' | 'blockMode'>,
  state: Pick<LockState, 'shouldLock' | 'activeModeId'> | null,
): boolean =>
  state?.shouldLock === true &&
  state.activeModeId === mode.id &&
  mode.blockMode !== 'allowlist' &&
  AppBlocker.canAddWhileLocked();

/** Notes what the system's picker holds for the mode. A failed save shows in the store, which stays as it was. */
async function savePick(modeId: string, count: number) {
  usePickRevision.getState().bump();
  await useStore
    .getState()
    .changeMode(modeId, () => ({ iosSelectionActive: count > 0 }))
    .catch(() => {});
  return count;
}

/** Opens the system's full picker for a mode; answers how much is picked then. */
export const pickApps = async (modeId: string) =>
  savePick(modeId, await AppBlocker.presentAppPicker(modeId).catch(() => selectionCount(modeId)));

async function addApps(modeId: string) {
  const before = await selectionCount(modeId);
  const { count, keptBack } = await AppBlocker.addToAppPicker(modeId).catch(() => ({
    count: before,
    keptBack: 0,
  }));
  if (keptBack > 0) {
    haptic.warning();
    showToast({ text: 'Unticked apps stay blocked until you unlock.' });
  } else if (count > before) haptic.success();
  return savePick(modeId, count);
}

/** Opens the right way to edit a mode's apps. Answers how much is picked, or null when it went to a screen instead. */
export const useEditModeApps = () =>
  useCallback(async (mode: LockMode): Promise<number | null> => {
    if (!usesSystemPicker()) {
      router.push({ pathname: '/lock/apps/[id]', params: { id: mode.id } });
      return null;
    }
    haptic.light();
    const { lockState } = useStore.getState();
    return canAddWhileLocked(mode, lockState) ? addApps(mode.id) : pickApps(mode.id);
  }, []);
