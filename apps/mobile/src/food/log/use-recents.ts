/*
 * Gives a screen the recents kept in the fuel store and asks for them anew when it mounts.
 */
import type { FuelRecent } from '@brovik/shared';
import { useEffect, useState } from 'react';

import { useFuel } from '../fuel/fuel-store';

const readRecents = () =>
  useFuel
    .getState()
    .refreshRecents()
    .catch(() => {});

/** What was logged last. `isAsked` once that was answered, or couldn't be. */
export function useRecents(): {
  recents: readonly FuelRecent[] | null;
  isAsked: boolean;
  read: () => void;
} {
  const recents = useFuel((fuel) => fuel.recents);
  const [hasEnded, setEnded] = useState(false);
  useEffect(() => void readRecents().finally(() => setEnded(true)), []);
  // Recents from an earlier read count at once. A failed read is swallowed, yet still ends the
  // wait, with recents perhaps null.
  return { recents, isAsked: hasEnded || recents !== null, read: readRecents };
}
