import { useFocusEffect } from 'expo-router';
import { useCallback, useEffect, useMemo, useRef, useState } from 'react';

import { ApiError, isGone, sessionToken } from '@/api/req';
import { sameRecord } from '@/api/same-record';
import { squadApi } from '@/api/squad';

import { onAccountChange, sameSession } from './account-change';
import { createFor } from './owner';
import { whenOutdated } from './when-outdated';

/** What the squad screens showed last, so that they open with it. Another session finds nothing here. */
const cache = new Map<string, unknown>();
const cacheKey = (name: string) => `${sessionToken() ?? ''}:${name}`;
onAccountChange((_, before) => before !== null && cache.clear());

const cached = <T>(name?: string): T | null =>
  name === undefined ? null : ((cache.get(cacheKey(name)) as T | undefined) ?? null);

type Held<T> = { data: T | null; error: number | null };

export type SquadData<T> = {
  data: T | null;
  /** Replaces the data, for a change that the screen shows before the backend has answered. */
  setData: (value: T | null | ((held: T | null) => T | null)) => void;
  /** The status of the last failure, 0 without an answer; null after a success. */
  error: number | null;
  refresh: () => Promise<void>;
};

type Change<T> = (held: T) => T;

/** What is on show under a name, to be changed from another screen. */
const shownAs = new Set<{ name?: string; change: (next: Change<unknown>) => void }>();

/** Changes what is kept under a name, also where it is on show: on the page below the one that is pressed. */
export function changeKept<T>(name: string, next: Change<T>) {
  const screens = [...shownAs].filter((screen) => screen.name === name);
  for (const { change } of screens) change(next as Change<unknown>);
  const held = cached<T>(name);
  if (screens.length === 0 && held !== null) cache.set(cacheKey(name), next(held));
}

/**
 * Loads a screen's data, not only the squad's: each time the screen gains focus, when `deps` change or it may be out of date
 * while it has it, and every `pollMs` if given. A failed refresh keeps what is shown, unless that is gone.
 */
export function useSquad<T>(
  fetcher: () => Promise<T>,
  deps: readonly unknown[],
  { pollMs, cache: name }: { pollMs?: number; cache?: string } = {},
): SquadData<T> {
  const [held, hold] = useState<Held<T>>(() => ({ data: cached(name), error: null }));
  const shown = useRef(held);
  const latest = useRef(fetcher);
  latest.current = fetcher;

  // What the screen is asking for: an answer that was meant for something else is dropped.
  const asked = useMemo(() => ({ name }), [name, ...deps]);
  const current = useRef(asked);
  current.current = asked;
  /** How often the screen has changed the data itself. */
  const changes = useRef(0);

  const show = useCallback((next: Held<T>) => {
    const data = sameRecord(next.data, shown.current.data) ? shown.current.data : next.data;
    if (data === shown.current.data && next.error === shown.current.error) return;
    shown.current = { ...next, data };
    hold(shown.current);
  }, []);

  useEffect(() => {
    const data = cached<T>(name);
    if (data !== null) show({ data, error: null });
  }, [name, show]);

  const put = useCallback(
    (data: T | null, error: number | null) => {
      if (name !== undefined && data !== null) cache.set(cacheKey(name), data);
      show({ data, error });
    },
    [name, show],
  );

  const setData = useCallback<SquadData<T>['setData']>(
    (value) => {
      const { data, error } = shown.current;
      changes.current += 1;
      put(value instanceof Function ? value(data) : value, error);
    },
    [put],
  );

  useEffect(() => {
    const screen = {
      name,
      change: (next: Change<unknown>) => setData((held) => held && (next(held) as T)),
    };
    shownAs.add(screen);
    return () => void shownAs.delete(screen);
  }, [name, setData]);

  const refresh = useCallback(async (): Promise<void> => {
    const still = sameSession();
    const before = changes.current;
    const answer = await latest.current().then(
      // What the user did while it was on its way isn't in it.
      (fresh) => () => (changes.current === before ? put(fresh, null) : refresh()),
      (failure) => () =>
        show({
          data: isGone(failure) ? null : shown.current.data,
          error: failure instanceof ApiError ? failure.status : 0,
        }),
    );
    if (current.current !== asked) return;
    if (still()) await answer();
    // A screen can open before it is settled who is signed in, and a session be renewed while it loads.
    else if (sessionToken()) await refresh();
  }, [asked, put, show]);

  useFocusEffect(
    useCallback(() => {
      void refresh();
      return whenOutdated(refresh);
    }, [refresh]),
  );

  useEffect(() => {
    if (!pollMs) return;
    const timer = setInterval(refresh, pollMs);
    return () => clearInterval(timer);
  }, [pollMs, refresh]);

  return useMemo(() => ({ ...held, setData, refresh }), [held, setData, refresh]);
}

/** Loads a screen's data ahead of its opening. */
export async function primeSquad<T>(name: string, fetcher: () => Promise<T>): Promise<T | null> {
  try {
    const data = await fetcher();
    cache.set(cacheKey(name), data);
    return data;
  } catch {
    return null;
  }
}

type Bell = { unread: number; refresh: () => Promise<void>; clear: () => void };

/** How much has happened in the squad since the user last looked. */
export const useBell = createFor<Bell>('account', (set) => ({
  unread: 0,
  refresh: async () => {
    const answer = await squadApi.unread().catch(() => null);
    if (answer) set({ unread: answer.unread });
  },
  clear: () => set({ unread: 0 }),
}));
