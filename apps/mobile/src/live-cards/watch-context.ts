/*
 * Sends the watch a small summary of today's plan and the lock. The hook gathers both from the
 * stores, writes them as one JSON text and sends only when that text or the mode changes. The
 * number of blocked apps is read asynchronously and added last.
 */
import {
  type GymProgramState,
  type GymWorkout,
  type LockSettings,
  type LockState,
  localDay,
} from '@brovik/shared';
import { useEffect, useMemo } from 'react';

import { selectionCount } from '@/focus/modes/mode-apps';
import { useGymData, useLifts } from '@/gym/data';
import { todayPlan } from '@/gym/session';
import { isOfDay } from '@/gym/today/today-view';
import { type WatchContext, Workout } from '@/native/workout';
import { useStore } from '@/store';

function gymGlance(
  program: GymProgramState | undefined,
  lifts: readonly GymWorkout[],
  today: string,
): WatchContext['gym'] {
  // No plan gives an empty object, so the watch gets no gym text.
  const plan = todayPlan(program, lifts, today);
  if (!plan) return {};
  // Both must hold: the workout is dated today and belongs to the planned day.
  const isDone = lifts.some((workout) => workout.date === today && isOfDay(workout, plan.template));
  return { today: `${plan.template.name} today`, sub: isDone ? 'Done today' : 'Start on your iPhone' };
}

const time = (iso?: string | null) => (iso ? Date.parse(iso) : undefined);

/**
 * The live state decides first, then the settings; with neither loaded the lock counts as off.
 */
const focusGlance = (
  settings: LockSettings | null,
  state: LockState | null,
  modeId?: string,
): WatchContext['focus'] => ({
  locked: state?.manualLock ?? settings?.manualLock ?? false,
  since: time(state?.lockedSince),
  until: time(state?.endsAt),
  mode: settings?.modes.find(({ id }) => id === modeId)?.name,
});

/** Hands the watch what it shows outside a workout: today's plan and the lock. */
export function useWatchContext() {
  const settings = useStore((store) => store.lockSettings);
  const state = useStore((store) => store.lockState);
  const program = useGymData((gym) => gym.program);
  const lifts = useLifts();
  const today = localDay();
  const modeId = state?.activeModeId ?? settings?.activeModeId ?? undefined;
  // A text stays the same one while nothing in it changes.
  const text = useMemo(
    () =>
      JSON.stringify({ gym: gymGlance(program, lifts, today), focus: focusGlance(settings, state, modeId) }),
    [program, lifts, today, settings, state, modeId],
  );
  useEffect(() => {
    // Nothing is counted or sent without a watch app to receive it.
    if (!Workout.available() || !Workout.status().watchApp) return;
    // Cleared on cleanup, so a slow count for an older text can't overwrite a newer one.
    let current = true;
    const { gym, focus }: WatchContext = JSON.parse(text);
    void (async () => {
      // Apps are counted only during a lock, and a count of 0 leaves the field out.
      const apps = focus.locked && modeId ? await selectionCount(modeId) : 0;
      if (current) Workout.setWatchContext({ gym, focus: { ...focus, ...(apps > 0 && { apps }) } });
    })();
    return () => {
      current = false;
    };
  }, [text, modeId]);
}
