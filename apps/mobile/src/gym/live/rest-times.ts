import { clamp, roundToMultiple } from '@brovik/shared';

import { useGymData } from '@/gym/data';
import type { LiveSession } from '@/gym/session';
import { createFor } from '@/store';

import { useLive } from './live-store';
import { keyOf, restLabel } from './session-reading';

/** Every rest is adjusted by this many seconds. */
export const REST_STEP = 15;
const LONGEST = 600;

export const clampRest = (seconds: number) => clamp(roundToMultiple(seconds, REST_STEP), REST_STEP, LONGEST);

type RestSheet = {
  /** The exercise whose rest is being set. */
  ei: number | null;
  open: (ei: number) => void;
  close: () => void;
};

export const useRestSheet = createFor<RestSheet>('account', (set) => ({
  ei: null,
  open: (ei) => set({ ei }),
  close: () => set({ ei: null }),
}));

/** The place of the lift that the running rest belongs to; a warm-up's rest is nobody's. */
export function restOwner({ restKey, exercises }: LiveSession): number | undefined {
  const place = restKey ? exercises.findIndex((exercise) => keyOf(exercise) === restKey) : -1;
  return place < 0 ? undefined : place;
}

/** Sets a lift's rest, today and from now on. */
export function saveRestTime(ei: number, seconds: number) {
  const { session, setRestTime } = useLive.getState();
  const exercise = session?.exercises[ei];
  if (!exercise) return;
  const rest = clampRest(seconds);
  setRestTime(ei, rest, restLabel(session));
  const { prefs, setPrefs } = useGymData.getState();
  void setPrefs({ restSec: { ...prefs.restSec, [keyOf(exercise)]: rest } });
}

/** Sets the rest of every lift of the session's program day, today and from now on. */
export function saveDayRestTime(seconds: number) {
  const { session, setRestTime } = useLive.getState();
  if (!session?.templateId) return;
  const rest = clampRest(seconds);
  session.exercises.forEach((_, ei) => {
    setRestTime(ei, rest, restLabel(session));
  });
  // A rest saved for a lift alone would win over the day's.
  const own = new Set(
    session.exercises.flatMap((exercise) => [exercise, exercise.swappedFrom ?? exercise]).map(keyOf),
  );
  const { prefs, setPrefs } = useGymData.getState();
  void setPrefs({
    restSec: Object.fromEntries(Object.entries(prefs.restSec).filter(([key]) => !own.has(key))),
    dayRestSec: { ...prefs.dayRestSec, [session.templateId]: rest },
  });
}
