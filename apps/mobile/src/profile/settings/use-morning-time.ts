/*
 * Shows each picked time at once and saves it after 700 ms without another pick. The timer and the
 * unmount both end in `save`, which empties `waiting` first, so a pick isn't saved twice.
 */
import { clamp } from '@brovik/shared';
import { useCallback, useEffect, useRef, useState } from 'react';

import { useNotifPrefs } from '@/store/settings';
import { tellIfNotSaved } from '@/ui';

const SETTLE_MS = 700;
const [EARLIEST, LATEST] = [4 * 60, 12 * 60];

/** The time of the morning reminders. It is saved once the picker rests, or when its screen closes before. */
export function useMorningTime() {
  const saved = useNotifPrefs(({ prefs }) => prefs.morningMin);
  const [time, setTime] = useState(saved);
  useEffect(() => setTime(saved), [saved]);

  const waiting = useRef<{ timer: ReturnType<typeof setTimeout>; minutes: number }>(undefined);
  const save = useCallback(() => {
    if (!waiting.current) return;
    const { timer, minutes } = waiting.current;
    clearTimeout(timer);
    waiting.current = undefined;
    // Clamped here and not in `pick`, so the picker may pass through other times: 730 shows until
    // it settles at 720.
    const morningMin = clamp(minutes, EARLIEST, LATEST);
    setTime(morningMin);
    const { prefs, set } = useNotifPrefs.getState();
    if (morningMin !== prefs.morningMin) tellIfNotSaved(set({ morningMin }));
  }, []);
  // `save` keeps its identity, so this cleanup runs at unmount and not between renders.
  useEffect(() => save, [save]);

  const pick = (minutes: number) => {
    setTime(minutes);
    clearTimeout(waiting.current?.timer);
    waiting.current = { timer: setTimeout(save, SETTLE_MS), minutes };
  };
  return { time, pick };
}
