import type { FoundUser } from '@brovik/shared';
import { useEffect, useState } from 'react';

import { squadApi } from '@/api/squad';

export const SHORTEST_SEARCH = 2;
const PAUSE_MS = 250;

/**
 * Those whom the query finds, once its typing pauses; what was found last stays until there is an answer. Nothing for
 * a query that is too short.
 */
export function useFoundPeople(query: string) {
  const [found, setFound] = useState<FoundUser[]>();
  useEffect(() => {
    if (query.length < SHORTEST_SEARCH) return setFound(undefined);
    let wanted = true;
    const timer = setTimeout(async () => {
      const users = await squadApi.searchUsers(query).then(
        (answer) => answer.users,
        () => [],
      );
      if (wanted) setFound(users);
    }, PAUSE_MS);
    return () => {
      wanted = false;
      clearTimeout(timer);
    };
  }, [query]);
  return [found, setFound] as const;
}
