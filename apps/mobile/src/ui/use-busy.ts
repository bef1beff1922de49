import { useState } from 'react';

/** A press, and whether what it began is still under way. */
export function useBusy(run: () => unknown): [busy: boolean, press: () => Promise<void>] {
  const [busy, setBusy] = useState(false);
  const press = async () => {
    setBusy(true);
    try {
      await run();
    } finally {
      setBusy(false);
    }
  };
  return [busy, press];
}
