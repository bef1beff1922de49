/*
 * Holds the text of a place search and looks it up once typing has rested for 350 ms and at least
 * three characters are left after trimming. Each answer is stored with the text it was for, so an
 * answer to the present text can be told from an older one.
 */
import { useEffect, useState } from 'react';

import type { PlaceSearchHit } from './place';
import { usePlaces } from './places-store';

const MIN_LENGTH = 3;
const PAUSE_MS = 350;

/** Searches for a place once the typing pauses. */
export function usePlaceSearch() {
  const search = usePlaces((state) => state.search);
  const [text, setText] = useState('');
  const [answer, setAnswer] = useState<{ to: string; hits: PlaceSearchHit[] }>();
  const wanted = text.trim();
  const isSearch = wanted.length >= MIN_LENGTH;

  useEffect(() => {
    if (!isSearch) return setAnswer(undefined);
    // Clearing the timer can't stop a search already sent, so this flag drops its late answer.
    let current = true;
    const pause = setTimeout(async () => {
      const hits = await search(wanted);
      if (current) setAnswer({ to: wanted, hits });
    }, PAUSE_MS);
    return () => {
      current = false;
      clearTimeout(pause);
    };
  }, [wanted, isSearch, search]);

  const isAnswered = isSearch && answer?.to === wanted;
  const hits = isSearch ? (answer?.hits ?? []) : [];
  return {
    text,
    setText,
    hits,
    pending: isSearch && !isAnswered,
    foundNothing: isAnswered && hits.length === 0,
  };
}
