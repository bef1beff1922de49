import { useFocusEffect } from 'expo-router';
import { useCallback, useState } from 'react';

import { AppBlocker } from '@/native/app-blocker';

/**
 * How this device counts the user's own screen time: over every app, over some only, or not yet. Null where it can't.
 */
export type OwnScreenTime = 'on' | 'fix' | 'setUp' | null;

/** Undefined until it was read. */
let known: OwnScreenTime | undefined;

export async function readOwnScreenTime(): Promise<OwnScreenTime> {
  try {
    known = AppBlocker.canCountScreenTime() ? await read() : null;
  } catch {
    known = null;
  }
  return known;
}

async function read(): Promise<OwnScreenTime> {
  if (!(await AppBlocker.isScreenTimeCounting())) return 'setUp';
  return (await AppBlocker.screenTimeComplete()) ? 'on' : 'fix';
}

/** Read again each time the screen gains focus. */
export function useOwnScreenTime(): OwnScreenTime | undefined {
  const [state, setState] = useState(AppBlocker.canCountScreenTime() ? known : null);
  useFocusEffect(
    useCallback(() => {
      if (!AppBlocker.canCountScreenTime()) return;
      let focused = true;
      void readOwnScreenTime().then((now) => focused && setState(now));
      return () => {
        focused = false;
      };
    }, []),
  );
  return state;
}
