import { router, useIsFocused } from 'expo-router';
import { useEffect, useRef, useState } from 'react';

import { timelapse } from '@/native/timelapse';
import { createFor, sameSession, useStore } from '@/store';

import { finishFilm, finishLeftOvers, type TimelapsePostParams } from './finish-film';
import { followUploads } from './local-films';
import { lockKey } from './timelapse-store';

/** How long a lock that has ended is left alone before its film is finished. */
const SETTLE_MS = 4000;

/** The films to ask about, in turn. */
const useQuestions = createFor<{ films: TimelapsePostParams[] }>('account', () => ({ films: [] }));

const ask = (film: TimelapsePostParams) =>
  useQuestions.setState(({ films }) => ({ films: [...films, film] }));

/** The account whose earlier films were looked for since the app started. */
let lookedFor: string | null = null;

/** Finishes the film of each lock-in that ends, and asks what to do with it once the home has the focus. */
export function useTimelapseLockEnd(locked: boolean, lockedSince: string | undefined, enabled: boolean) {
  const [available] = useState(() => timelapse.isAvailable());
  const userId = useStore((state) => state.userId);
  const key = locked ? lockKey(lockedSince) : undefined;
  const active = enabled && (!locked || !!lockedSince);

  const filming = useRef<{ key?: string; still: () => boolean }>(undefined);
  useEffect(() => {
    if (!available || !active) return;
    followUploads();
    const ended = filming.current;
    filming.current = { key, still: sameSession() };
    if (!ended?.key || ended.key === key || !ended.still()) return;
    const finish = async (key: string) => {
      const film = await finishFilm(key);
      if (film) ask(film);
    };
    const timer = setTimeout(finish, SETTLE_MS, ended.key);
    return () => clearTimeout(timer);
  }, [available, active, key]);

  useEffect(() => {
    if (!active || !userId || lookedFor === userId) return;
    lookedFor = userId;
    void finishLeftOvers(key, ask);
  }, [active, userId, key]);

  useQuestionsInTurn();
}

function useQuestionsInTurn() {
  const focused = useIsFocused();
  const next = useQuestions(({ films }) => films[0]);
  const asking = useRef(false);
  useEffect(() => {
    if (!focused) asking.current = false;
    if (!focused || !next || asking.current) return;
    asking.current = true;
    useQuestions.setState(({ films }) => ({ films: films.slice(1) }));
    router.push({ pathname: '/lock/timelapse-post', params: next });
  }, [focused, next]);
}
