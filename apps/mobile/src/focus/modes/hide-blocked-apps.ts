/*
 * Two hooks drive switches for hiding blocked apps, one for the whole phone and one for a single
 * mode. Both run through `useSwitch`, which reads the native state at mount and writes it on each
 * change.
 */
import { useFocusEffect } from 'expo-router';
import { useCallback, useState } from 'react';

import { refreshPlaceBlocks } from '@/focus/places/place-blocks';
import { AppBlocker } from '@/native/app-blocker';
import { useStore } from '@/store';

const modeIds = () => useStore.getState().lockSettings?.modes.map(({ id }) => id) ?? [];

/**
 * Where modes hide apps one by one, a single mode that doesn't hide turns this off; with no modes
 * loaded, `every` passes and the phone-wide flag decides alone.
 */
const hidesEverywhere = () =>
  AppBlocker.hidesApps() &&
  (!AppBlocker.canHideAppsPerMode() || modeIds().every((id) => AppBlocker.modeHidesApps(id)));

async function hideEverywhere(hide: boolean) {
  if (AppBlocker.canHideAppsPerMode()) {
    await Promise.all(modeIds().map((id) => AppBlocker.setModeHidesApps(id, hide)));
  }
  await AppBlocker.setHideBlockedApps(hide);
  await refreshPlaceBlocks();
}

/** A switch that shows its new value at once and takes it back when the phone refuses. */
function useSwitch(read: () => boolean, write: (on: boolean) => Promise<unknown>) {
  const [on, show] = useState(read);
  const set = async (value: boolean) => {
    show(value);
    try {
      await write(value);
    } catch {
      show(!value);
    }
  };
  return { on, show, set };
}

/** Whether blocked apps leave the phone's Home Screen, in every mode and place. */
export function useHideBlockedApps() {
  const { on, show, set } = useSwitch(hidesEverywhere, hideEverywhere);
  // A mode's own switch can change this value from another screen, so it is read again on each
  // focus.
  useFocusEffect(useCallback(() => show(hidesEverywhere()), [show]));
  return { supported: AppBlocker.canHideApps(), on, set };
}

export function useModeHidesApps(modeId: string) {
  const { on, set } = useSwitch(
    () => AppBlocker.modeHidesApps(modeId),
    (hide) => AppBlocker.setModeHidesApps(modeId, hide),
  );
  return { supported: AppBlocker.canHideAppsPerMode(), on, set };
}
