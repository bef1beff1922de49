/*
 * Ties the camera to the recorder screen: filming starts when a running lock-in has a key, and
 * pauses when the screen goes. The lock state gives the key, one effect starts the film, and
 * others close the screen when the lock-in ends, pauses, changes or reaches 24 hours. Permission
 * and camera start take time, so each step after them first checks that the visit still stands.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { track } from '@/api/analytics';
import { timelapseApi } from '@/api/timelapse';
import { timelapse } from '@/native/timelapse';
import { useStore } from '@/store';
import { haptic, showToast } from '@/ui';

import { lockKey, useTimelapseStore } from './timelapse-store';

const LONGEST_MS = 24 * 60 * 60 * 1000;

/** The films that the backend was told of since the app started. */
const announced = new Set<string>();

function announce(key: string, lockedSince: string) {
  const resumed = announced.has(key);
  track('timelapse_started', { resumed });
  if (resumed) return;
  // Added before the request is sent, so a second visit sends none meanwhile. A failed request
  // takes the key out again, and the next visit retries.
  announced.add(key);
  timelapseApi.start(key, lockedSince).catch(() => announced.delete(key));
}

function pause(key: string) {
  timelapse.pause().catch(() => {});
  track('timelapse_paused');
  const { recording, setRecording } = useTimelapseStore.getState();
  // Cleared only if it is still this film, so a late pause can't wipe the mark of another one.
  if (recording === key) setRecording(undefined);
}

/** Films the running lock-in for as long as the screen is open, and closes it when there is nothing to film. */
export function useRecording(onClose: () => void) {
  const { lockState, lockSettings } = useStore();
  const manual = lockState?.manualLock ?? lockSettings?.manualLock ?? false;
  // The start comes from the lock state alone: until that is loaded there is no key, even if the
  // settings already say locked.
  const lockedSince = manual ? lockState?.lockedSince : undefined;
  const key = lockKey(lockedSince);
  const [started, setStarted] = useState(false);
  const [now, setNow] = useState(Date.now);
  /** What this visit films. */
  const filming = useRef<string>(undefined);

  const close = useEffectEvent((text?: string) => {
    if (text) showToast({ text });
    onClose();
  });

  const film = useEffectEvent(async (key: string, lockedSince: string, isCurrent: () => boolean) => {
    const allowed = await timelapse.requestPermission().catch(() => false);
    if (!isCurrent()) return;
    if (!allowed) {
      haptic.warning();
      return close("Timelapse is off: Brovik can't use the camera. Your lock is still on.");
    }
    try {
      await timelapse.start(key);
    } catch {
      track('timelapse_failed', { stage: 'start' });
      if (isCurrent()) close("The camera didn't start. Your lock is still on.");
      return;
    }
    // The pause on leaving came before the camera ran.
    if (!isCurrent()) return void timelapse.pause().catch(() => {});
    haptic.light();
    useTimelapseStore.getState().setRecording(key);
    setStarted(true);
    announce(key, lockedSince);
  });

  // Checked against a clock that ticks each second, so an open screen closes about a second after
  // the limit at most.
  const tooLong = !!lockedSince && now - Date.parse(lockedSince) >= LONGEST_MS;
  useEffect(() => {
    if (tooLong) close('Timelapse stops at 24 hours. Your lock-in is still on.');
  }, [tooLong]);

  useEffect(() => {
    // One visit films one key. If the key changes, the effect below closes the screen instead of
    // starting a second film.
    if (!key || !lockedSince || tooLong || filming.current) return;
    filming.current = key;
    let current = true;
    void film(key, lockedSince, () => current);
    return () => {
      current = false;
    };
  }, [key, lockedSince, tooLong]);

  const paused = !!lockSettings?.manualLockPausedAt;
  const over = !!lockState && !manual;
  useEffect(() => {
    // Has to stand after the effect that sets `filming`: a lock-in already paused on opening is
    // noticed only because that ref is filled by now.
    if (over || (filming.current && (paused || key !== filming.current))) close();
  }, [over, paused, key]);

  useEffect(() => {
    const clock = setInterval(() => setNow(Date.now()), 1000);
    return () => {
      clearInterval(clock);
      if (filming.current) pause(filming.current);
    };
  }, []);

  const mode = lockState?.activeModeId ?? lockSettings?.activeModeId;
  // Whole seconds, rounded down: 90,500 ms give 90. A start that lies ahead of the phone's clock
  // gives 0.
  return {
    started,
    mode: lockSettings?.modes.find(({ id }) => id === mode)?.name || 'Focus',
    elapsedSec: lockedSince ? Math.max(0, Math.floor((now - Date.parse(lockedSince)) / 1000)) : 0,
  };
}
