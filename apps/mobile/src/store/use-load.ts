import { useCallback, useState } from 'react';

import { useFresh } from '@/store/use-fresh';

/** Loads at each visit. It counts as failed until it has come: a page that says so stays while it is tried again. */
export function useLoad(load: () => Promise<unknown>): [failed: boolean, load: () => Promise<void>] {
  const [failed, setFailed] = useState(false);
  const run = useCallback(
    () =>
      load().then(
        () => setFailed(false),
        () => setFailed(true),
      ),
    [load],
  );
  useFresh(run);
  return [failed, run];
}
