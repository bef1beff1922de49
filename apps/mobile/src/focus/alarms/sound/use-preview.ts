import { useEffect, useMemo } from 'react';

import { startPreview } from './preview';

const PREVIEW_MS = 3500;

/** Plays a few seconds of one sound at a time, and nothing once the screen is gone. */
export function usePreview() {
  const preview = useMemo(() => {
    let stop = () => {};
    const play = (name: string) => {
      stop();
      const end = startPreview(name);
      const timer = setTimeout(end, PREVIEW_MS);
      stop = () => {
        clearTimeout(timer);
        end();
      };
    };
    return { play, stop: () => stop() };
  }, []);
  useEffect(() => preview.stop, [preview]);
  return preview;
}
