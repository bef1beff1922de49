import type { FoundUser } from '@brovik/shared';
import { useFocusEffect } from 'expo-router';
import { useCallback, useRef, useState } from 'react';

import { squadApi } from '@/api/squad';

export const SHORTEST_SEARCH = 2;
const PAUSE_MS = 250;

/**
 * Those whom the query finds, once its typing pauses; what was found last stays until there is an answer. Nothing for
 * a query that is too short. `answered`: the query that it was found for. `failure`: why nobody knows whom it finds.
 * `search` asks again for the same query.
 */
export function useFoundPeople(query: string) {
  const [found, setFound] = useState<FoundUser[]>();
  const [failure, setFailure] = useState<Error>();
  const [answered, setAnswered] = useState(query);
  const asked = useRef(query);
  asked.current = query;

  const search = useCallback(async () => {
    if (query.length < SHORTEST_SEARCH) return;
    const answer = await squadApi.searchUsers(query).catch((error: Error) => error);
    if (asked.current !== query) return;
    const isFailure = answer instanceof Error;
    setAnswered(query);
    setFound(isFailure ? undefined : answer.users);
    setFailure(isFailure ? answer : undefined);
  }, [query]);

  // Also on each return to the screen: who was asked may have accepted.
  useFocusEffect(
    useCallback(() => {
      if (query.length >= SHORTEST_SEARCH) {
        const timer = setTimeout(search, PAUSE_MS);
        return () => clearTimeout(timer);
      }
      setFound(undefined);
      setFailure(undefined);
    }, [query, search]),
  );
  return { found, setFound, answered, failure, search };
}
