/*
 * Joins the stored filming switch with the footage on the phone for one lock-in. The switch is
 * loaded once into the shared store, while the films on the phone are asked for again at each
 * focus.
 */
import { useFocusEffect } from 'expo-router';
import { useCallback, useEffect, useState } from 'react';

import { track } from '@/api/analytics';
import { timelapse } from '@/native/timelapse';

import { lockKey, useTimelapseStore } from './timelapse-store';

function toggle() {
  const { on, setOn } = useTimelapseStore.getState();
  setOn(!on);
  track('timelapse_toggled', { on: !on });
}

/** Filming as the user has it set, and the film of the running lock-in; without one there is no key. */
export function useTimelapse(lockedSince?: string) {
  const [available] = useState(() => timelapse.isAvailable());
  const { on, loaded, load, filmed } = useTimelapseStore();
  const key = lockKey(lockedSince);
  const [local, setLocal] = useState<readonly string[]>([]);

  useEffect(() => {
    if (available && !loaded) void load();
  }, [available, loaded, load]);

  useFocusEffect(
    useCallback(() => {
      if (!available || !key) return;
      // An answer that comes after the focus is lost is dropped.
      let focused = true;
      timelapse
        .pending()
        .then((keys) => focused && setLocal(keys))
        .catch(() => {});
      return () => {
        focused = false;
      };
    }, [available, key]),
  );

  // Films of this run of the app come from the store, older ones from the phone's list.
  return { available, on, toggle, key, hasFootage: !!key && (filmed.has(key) || local.includes(key)) };
}
