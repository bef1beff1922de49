import { localDay } from '@brovik/shared';

import { onForeground } from '@/native/on-foreground';

import { onReconnect } from './connection';

const LOOK_MS = 60_000;

/**
 * Runs this each time that what is shown may be out of date, until the function it answers is called: when the app or the
 * connection comes back, and when a new day begins while it stands open.
 */
export function whenOutdated(run: () => void): () => void {
  let day = localDay();
  const again = () => {
    day = localDay();
    run();
  };
  const looks = setInterval(() => day !== localDay() && again(), LOOK_MS);
  const stops = [onForeground(again), onReconnect(again)];
  return () => {
    clearInterval(looks);
    for (const stop of stops) stop();
  };
}
