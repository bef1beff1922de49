import { localDay } from '@brovik/shared';

import { onForeground } from '@/native/on-foreground';

const LOOK_MS = 60_000;

/**
 * Runs this each time that what is shown may be out of date, until the function it answers is called: when the app comes
 * back to the front, and when a new day begins while it stands open.
 */
export function whenOutdated(run: () => void): () => void {
  let day = localDay();
  const again = () => {
    day = localDay();
    run();
  };
  const looks = setInterval(() => day !== localDay() && again(), LOOK_MS);
  const stop = onForeground(again);
  return () => {
    clearInterval(looks);
    stop();
  };
}
