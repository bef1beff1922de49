/*
 * Adds up each mode's Android packages and, where the system's picker is in use, the number that
 * it reports for the mode.
 */
import type { LockMode } from '@brovik/shared';
import { useEffect, useState } from 'react';

import { selectionCount, usePickRevision, usesSystemPicker } from './mode-apps';

type Counts = Record<string, number>;

/** How many phone apps each mode holds; `ready` once the system's picker has told its part. */
export function useModeAppCounts(modes: readonly LockMode[]): { counts: Counts; ready: boolean } {
  const revision = usePickRevision((state) => state.n);
  // A string, so that a new array with the same ids doesn't start another read.
  const ids = usesSystemPicker() ? modes.map(({ id }) => id).join() : '';
  // Changes with the ids or the revision; picks read under an older key still count, but leave
  // `ready` false.
  const key = `${ids}#${revision}`;
  const [picked, setPicked] = useState<{ key: string; counts: Counts }>({ key: '', counts: {} });

  useEffect(() => {
    if (!ids) return;
    // Keeps a slow answer to an earlier read from replacing a newer one.
    let wanted = true;
    const read = async (id: string) => [id, await selectionCount(id)] as const;
    void Promise.all(ids.split(',').map(read)).then((counts) => {
      if (wanted) setPicked({ key, counts: Object.fromEntries(counts) });
    });
    return () => {
      wanted = false;
    };
  }, [ids, key]);

  const counts = modes.map(({ id, androidPackages }) => [
    id,
    androidPackages.length + (picked.counts[id] ?? 0),
  ]);
  return { counts: Object.fromEntries(counts), ready: !ids || picked.key === key };
}
