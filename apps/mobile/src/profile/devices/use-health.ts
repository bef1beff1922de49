/*
 * Keeps this device's Health flags for the screen that uses them, and the shared summary in step
 * with them. Gaining focus reads both flags and imports; connecting reads the summary again, and
 * switching on imports once more, so the sync time on the screen follows.
 */
import { counted } from '@brovik/shared';
import { useFocusEffect } from 'expo-router';
import { useCallback, useState } from 'react';

import { healthConnectedHere, healthEnabled, setHealthEnabled } from '@/health/access';
import { askToConnect } from '@/health/ask-to-connect';
import { syncHealth } from '@/health/connect';
import { showAlert } from '@/ui';

import { noteHealth, readSummary } from './summary';

/**
 * A failed sync is swallowed, so callers can start it without waiting or catching.
 */
const importNow = () =>
  syncHealth().then(
    ({ health }) => health && noteHealth(health),
    () => {},
  );

/**
 * With 1 it says “1 workout came in. New ones arrive…”, with 0 only “New workouts arrive…”.
 */
const cameIn = (imported: number) =>
  `${imported > 0 ? `${counted(imported, 'workout')} came in. ` : ''}New ${imported > 0 ? 'ones' : 'workouts'} arrive whenever you open Brovik.`;

/** Apple Health on this device: whether it is connected and on, and what changes that. */
export function useHealth() {
  const [connected, setConnected] = useState(false);
  const [enabled, setEnabled] = useState(true);
  const [connecting, setConnecting] = useState(false);

  useFocusEffect(
    useCallback(() => {
      void healthConnectedHere().then(setConnected);
      void healthEnabled().then(setEnabled);
      void importNow();
    }, []),
  );

  const connect = async () => {
    setConnecting(true);
    const imported = await askToConnect();
    setConnecting(false);
    // Compared with undefined on purpose: 0 means connected with nothing to bring in, and still
    // has to go on.
    if (imported === undefined) return;
    setConnected(true);
    setEnabled(true);
    void readSummary();
    showAlert('Apple Health connected', cameIn(imported));
  };

  const enable = async (on: boolean) => {
    // Set before the setting is stored, so the switch moves at once.
    setEnabled(on);
    await setHealthEnabled(on);
    if (on) await importNow();
  };

  return { connected, enabled, connecting, connect, enable };
}
