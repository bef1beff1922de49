import {
  DEFAULT_LOCK_MODE_OPTIONS,
  type LockModeOptions,
  type LockStats,
  type LockStatsRange,
  type LockTimer,
  lockedMs,
  MINUTE_MS,
} from '@brovik/shared';
import { useCallback, useEffect, useMemo, useRef, useState } from 'react';

import { lockApi } from '@/api/lock';

import { useStore } from './app-store';
import { END_DELAY_MS } from './lock';
import { createFor } from './owner';
import { makeSettingsRecord } from './settings-record';
import { useFresh } from './use-fresh';

interface Figures {
  stats: LockStats;
  readAt: number;
}

/** As they stand on the screens that are open: the next one begins with them. */
const useFigures = createFor<Partial<Record<LockStatsRange, Figures>>>('account', () => ({}));

/**
 * The lock's figures over a period, read at each focus, when a lock begins or ends and when they may be out of date.
 * What a lock that has ended adds to today counts at once: without a connection nothing else tells it.
 */
export function useLockStats(range: LockStatsRange = 'month') {
  const known = useFigures.getState()[range];
  const [stats, setStats] = useState(known?.stats ?? null);
  const [failed, setFailed] = useState(false);
  const isLocked = useStore((state) => state.lockState?.shouldLock ?? false);
  const reads = useRef(0);
  const readAt = useRef(known?.readAt ?? 0);

  useEffect(() => {
    if (stats) useFigures.setState({ [range]: { stats, readAt: readAt.current } });
  }, [range, stats]);

  const reload = useCallback(async () => {
    reads.current += 1;
    const read = reads.current;
    const midnight = new Date().setHours(0, 0, 0, 0);
    if (readAt.current < midnight) {
      // What is known is of another day.
      readAt.current = midnight;
      setStats(
        (told) =>
          told && { ...told, todayMinutes: 0, streakDays: told.todayMinutes > 0 ? told.streakDays : 0 },
      );
    }
    try {
      const answer = await lockApi.stats(range);
      if (read !== reads.current) return;
      const { lockState: lock } = useStore.getState();
      const since = lock?.shouldLock && lock.lockedSince ? Date.parse(lock.lockedSince) : 0;
      // The figures hold the running lock, also when its beginning is yet to come by this device's clock.
      readAt.current = Math.max(Date.now(), since + 1);
      setStats(answer);
      setFailed(false);
    } catch {
      if (read === reads.current) setFailed(true);
    }
  }, [range, isLocked]);
  useFresh(reload);

  useEffect(
    () =>
      useStore.subscribe(({ lockState: now }, { lockState: before, lockSettings }) => {
        if (!before?.shouldLock || !before.lockedSince || !now || now.shouldLock) return;
        // A pause may have lasted until its end.
        const over = [before.endsAt, lockSettings?.manualLockPausedAt].filter((at) => at !== undefined);
        const end = Math.min(Date.now(), ...over.map((at) => Date.parse(at)));
        const since = Date.parse(before.lockedSince);
        const from = Math.max(since, readAt.current);
        const untold = Math.round(lockedMs(from, end, lockSettings?.manualLockPauses) / MINUTE_MS);
        if (untold <= 0) return;
        setStats((told) => {
          if (!told) return told;
          // Figures read while the lock ran have today among the days.
          const isNewDay = told.todayMinutes === 0 && since >= readAt.current;
          return {
            ...told,
            todayMinutes: told.todayMinutes + untold,
            streakDays: told.streakDays + (isNewDay ? 1 : 0),
          };
        });
      }),
    [],
  );

  return { stats, failed, reload };
}

const RETRY_MS = 5000;

/** The end time of the running lock-in, and its end when the time is up. `active`: a lock-in runs. */
export function useLockTimer(active: boolean) {
  // Each lock-in has its own end time, which another device may set. A pause holds it back and resuming moves it: then it
  // is read again.
  const since = useStore((state) => state.lockState?.lockedSince);
  const endsAt = useStore((state) => state.lockState?.endsAt);
  const pausedAt = useStore((state) => state.lockSettings?.manualLockPausedAt);
  const stretch = useMemo(() => ({ since, pausedAt, endsAt }), [since, pausedAt, endsAt]);
  const current = useRef(stretch);
  current.current = stretch;
  const [held, hold] = useState<{ timer: LockTimer | null; of: typeof stretch }>({
    timer: null,
    of: stretch,
  });
  const reads = useRef(0);
  const ending = useRef(false);
  /** The end that was sent already: the backend, whose clock counts, may not have reached it yet. */
  const sent = useRef<string>(undefined);

  const setTimer = useCallback((timer: LockTimer | null) => {
    reads.current += 1;
    hold({ timer, of: current.current });
  }, []);

  /** Answers whether it could be read. */
  const reload = useCallback(async () => {
    reads.current += 1;
    const read = reads.current;
    const of = current.current;
    try {
      const { timer, ended } = await lockApi.timer();
      if (read === reads.current) hold({ timer, of });
      if (ended) void useStore.getState().refreshLock();
      return true;
    } catch (error) {
      console.warn('[lock] timer fetch failed:', error);
      return false;
    }
  }, []);
  useFresh(reload);

  useEffect(() => {
    if (active && held.of !== stretch) void reload();
  }, [active, held.of, stretch, reload]);

  const timer = active && held.of.since === since ? held.timer : null;
  const isRunning = held.of === stretch && !pausedAt && timer?.pausedRemainingMs === undefined;
  useEffect(() => {
    if (!timer || !isRunning) return;
    let isOver = false;
    const end = async () => {
      if (ending.current) return;
      ending.current = true;
      try {
        await lockApi.endTimer();
        sent.current = timer.endsAt;
        if (!(await reload())) throw new Error('It is not known whether the lock-in has ended.');
        void useStore.getState().refreshLock();
      } catch {
        if (!isOver) next = setTimeout(reload, RETRY_MS);
      } finally {
        ending.current = false;
      }
    };
    const soonest = sent.current === timer.endsAt ? RETRY_MS : 0;
    let next = setTimeout(end, Math.max(soonest, Date.parse(timer.endsAt) - Date.now()) + END_DELAY_MS);
    return () => {
      isOver = true;
      clearTimeout(next);
    };
  }, [timer, isRunning, reload]);

  return { timer, setTimer, reload };
}

type OptionsByMode = Record<string, Partial<LockModeOptions>>;
type OptionChange = { modeId: string; change: Partial<LockModeOptions> };

const useOptionsByMode = createFor<{ byMode: OptionsByMode }>('account', () => ({ byMode: {} }));
const optionsByMode = makeSettingsRecord<OptionsByMode, OptionChange>({
  initial: {},
  read: async () => (await lockApi.modeOptions()).options,
  change: async ({ modeId, change }) => ({
    [modeId]: (await lockApi.setModeOptions(modeId, change)).options,
  }),
  apply: (byMode, { modeId, change }) => ({ ...byMode, [modeId]: { ...byMode[modeId], ...change } }),
  show: (byMode) => useOptionsByMode.setState({ byMode }),
});

/** The options of each mode. `loaded`: they were read since this screen was opened, as far as they can be. */
export function useModeOptions() {
  const { byMode } = useOptionsByMode();
  const [loaded, setLoaded] = useState(false);
  useFresh(useCallback(() => optionsByMode.load().then(() => setLoaded(true)), []));
  return useMemo(
    () => ({
      get: (modeId?: string | null): LockModeOptions => ({
        ...DEFAULT_LOCK_MODE_OPTIONS,
        ...(modeId && byMode[modeId]),
      }),
      set: (modeId: string, change: Partial<LockModeOptions>) => optionsByMode.set({ modeId, change }),
      loaded,
    }),
    [byMode, loaded],
  );
}
