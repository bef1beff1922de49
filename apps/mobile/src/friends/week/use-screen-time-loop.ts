import { useFocusEffect } from 'expo-router';
import { useCallback } from 'react';

import { hasUnsentScreenTime, syncScreenTime } from '@/store/screen-time';

const FAST_MS = 3000;
const SLOW_MS = 30_000;

interface ScreenTimeLoop {
  /** This device counts all of the user's screen time. */
  on: boolean;
  /** The backend still waits for today's. */
  fast: boolean;
  /** Reads the board again. */
  refresh: () => Promise<void>;
}

/** While the screen is looked at, sends screen time as it is counted, so that the board shows it within seconds. */
export function useScreenTimeLoop({ on, fast, refresh }: ScreenTimeLoop) {
  useFocusEffect(
    useCallback(() => {
      if (!on) return;
      let running = true;
      let next: ReturnType<typeof setTimeout>;
      const pass = async (forced: boolean) => {
        const isDue = forced || (await hasUnsentScreenTime());
        if (isDue && (await syncScreenTime()) && running) await refresh();
        if (running) next = setTimeout(pass, fast ? FAST_MS : SLOW_MS, false);
      };
      void pass(true);
      return () => {
        running = false;
        clearTimeout(next);
      };
    }, [on, fast, refresh]),
  );
}
