import { useEffect, useMemo, useRef } from 'react';

import { startPreview, stopPreview } from './preview';

const PREVIEW_MS = 3500;

/** Plays a few seconds of one sound at a time, and nothing once the screen is gone. */
export function usePreview() {
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const preview = useMemo(() => {
    const stop = () => {
      clearTimeout(timer.current);
      stopPreview();
    };
    const play = (name: string) => {
      stop();
      void startPreview(name);
      timer.current = setTimeout(stopPreview, PREVIEW_MS);
    };
    return { play, stop };
  }, []);
  useEffect(() => preview.stop, [preview]);
  return preview;
}
