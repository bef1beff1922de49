import { useCallback, useEffect, useRef, useState } from 'react';
import { AppState } from 'react-native';

import { timelapse } from '@/native/timelapse';

/** A phone that films for hours lies untouched most of the time. */
const DIM_AFTER_MS = 20_000;

const setDimmed = (dimmed: boolean) => void timelapse.setDimmed(dimmed).catch(() => {});

/** Turns the display dark when nobody touches it; `wake` starts over. */
export function useDimming() {
  const [dark, setDark] = useState(false);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const isDark = useRef(false);

  const turn = useCallback((to: boolean) => {
    isDark.current = to;
    setDark(to);
    setDimmed(to);
  }, []);
  const wake = useCallback(() => {
    clearTimeout(timer.current);
    if (isDark.current) turn(false);
    timer.current = setTimeout(turn, DIM_AFTER_MS, true);
  }, [turn]);

  useEffect(() => {
    wake();
    const changes = AppState.addEventListener('change', (state) => {
      if (state === 'active') wake();
      else if (state === 'background') setDimmed(false);
    });
    return () => {
      changes.remove();
      clearTimeout(timer.current);
      setDimmed(false);
    };
  }, [wake]);

  return { dark, wake };
}
