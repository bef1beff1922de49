import {
  DEFAULT_LOCK_MODE_OPTIONS,
  type LockModeOptions,
  type LockStats,
  type LockStatsRange,
  type LockTimer,
} from '@brovik/shared';
import { useFocusEffect } from 'expo-router';
import { useCallback, useEffect, useMemo, useRef, useState } from 'react';

import { lockApi } from '@/api/lock';

import { useStore } from './app-store';

export { clockLabel } from '@brovik/shared';

const useOnFocus = (run: () => Promise<void>) =>
  useFocusEffect(
    useCallback(() => {
      void run();
    }, [run]),
  );

/** The lock's figures over a period, read at each focus and when a lock begins or ends. */
export function useLockStats(range: LockStatsRange = 'month') {
  const [stats, setStats] = useState<LockStats | null>(null);
  const [failed, setFailed] = useState(false);
  const isLocked = useStore((state) => state.lockState?.shouldLock);
  const wanted = useRef(range);
  wanted.current = range;

  const reload = useCallback(async () => {
    try {
      const answer = await lockApi.stats(range);
      if (wanted.current !== range) return;
      setStats(answer);
      setFailed(false);
    } catch {
      if (wanted.current === range) setFailed(true);
    }
  }, [range, isLocked]);
  useOnFocus(reload);

  return { stats, failed, reload };
}

/** The end is sent a moment late, so that the backend agrees that the time is up. */
const END_DELAY_MS = 250;
const RETRY_MS = 5000;

/** The end time of the running lock-in, and its end when the time is up. `active`: a lock-in runs. */
export function useLockTimer(active: boolean) {
  // A pause holds the end back and resuming moves it: an end time counts only for the pause it was read under.
  const pausedAt = useStore((state) => state.lockSettings?.manualLockPausedAt);
  const pause = useRef(pausedAt);
  pause.current = pausedAt;
  const [held, hold] = useState<{ timer: LockTimer | null; pausedAt?: string }>({ timer: null });
  const ending = useRef(false);

  const setTimer = useCallback((timer: LockTimer | null) => hold({ timer, pausedAt: pause.current }), []);

  const reload = useCallback(async () => {
    const readUnder = pause.current;
    try {
      const { timer, ended } = await lockApi.timer();
      hold({ timer, pausedAt: readUnder });
      if (ended) void useStore.getState().refreshLock();
    } catch (error) {
      console.warn('[lock] timer fetch failed:', error);
    }
  }, []);
  useOnFocus(reload);

  const isCurrent = held.pausedAt === pausedAt;
  useEffect(() => {
    if (!isCurrent) void reload();
  }, [isCurrent, reload]);

  const { timer } = held;
  const isRunning = active && isCurrent && !pausedAt && timer?.pausedRemainingMs === undefined;
  useEffect(() => {
    if (!timer || !isRunning) return;
    let retry: ReturnType<typeof setTimeout> | undefined;
    const end = async () => {
      if (ending.current) return;
      ending.current = true;
      try {
        await lockApi.endTimer();
        setTimer(null);
        await useStore.getState().refreshLock();
      } catch {
        retry = setTimeout(reload, RETRY_MS);
      } finally {
        ending.current = false;
      }
    };
    const due = setTimeout(end, Math.max(0, Date.parse(timer.endsAt) - Date.now()) + END_DELAY_MS);
    return () => {
      clearTimeout(due);
      clearTimeout(retry);
    };
  }, [timer, isRunning, setTimer, reload]);

  return { timer: active ? timer : null, setTimer, reload };
}

type OptionsByMode = Record<string, Partial<LockModeOptions>>;

/** The options of each mode; a change shows at once and is taken back when the backend refuses it. */
export function useModeOptions() {
  const [options, setOptions] = useState<OptionsByMode>({});
  const [loaded, setLoaded] = useState(false);

  useOnFocus(
    useCallback(async () => {
      const answer = await lockApi.modeOptions().catch(() => null);
      if (answer) setOptions(answer.options);
      setLoaded(true);
    }, []),
  );

  const get = useCallback(
    (modeId?: string | null): LockModeOptions => ({
      ...DEFAULT_LOCK_MODE_OPTIONS,
      ...(modeId ? options[modeId] : undefined),
    }),
    [options],
  );

  const set = useCallback(
    async (modeId: string, change: Partial<LockModeOptions>) => {
      const before = get(modeId);
      const lay = (fields: Partial<LockModeOptions>) =>
        setOptions((all) => ({ ...all, [modeId]: { ...all[modeId], ...fields } }));
      lay(change);
      try {
        lay((await lockApi.setModeOptions(modeId, change)).options);
      } catch {
        // Only this change's own fields: another one may have been saved meanwhile.
        lay(
          Object.fromEntries(
            Object.keys(change).map((field) => [field, before[field as keyof LockModeOptions]]),
          ),
        );
      }
    },
    [get],
  );

  return useMemo(() => ({ get, set, loaded }), [get, set, loaded]);
}
