import {
  buildLastByExercise,
  buildLastNoteByExercise,
  computePRs,
  type GymWorkout,
  isLifting,
  type Privacy,
} from '@brovik/shared';
import { useFocusEffect } from 'expo-router';
import { useCallback, useEffect } from 'react';

import { useStore } from '@/store';
import { whenOutdated } from '@/store/when-outdated';

import { useGymData } from './gym-store';

/** Works something out once for each list, however many screens ask. */
function onceForEach<List extends object, Result>(work: (list: List) => Result) {
  const results = new WeakMap<List, Result>();
  return (list: List): Result => {
    const known = results.get(list);
    if (known) return known;
    const result = work(list);
    results.set(list, result);
    return result;
  };
}

const liftsOf = onceForEach((workouts: GymWorkout[]) => workouts.filter(isLifting));

/** Of lifting workouts. */
export const recordsOf = onceForEach((lifts: GymWorkout[]) => ({
  prs: computePRs(lifts),
  last: buildLastByExercise(lifts),
  notes: buildLastNoteByExercise(lifts),
}));

/** Reads everything again each time the screen or the app comes to the front: another device may have changed it. */
export function useGymRefresh() {
  const refresh = useGymData((gym) => gym.refresh);
  // The next user's records begin empty, also under an open screen.
  const userId = useStore((state) => state.userId);
  useFocusEffect(
    useCallback(() => {
      void refresh();
      return whenOutdated(refresh);
    }, [userId, refresh]),
  );
}

/** Reads everything unless that was done before: for what opens over a screen that keeps it fresh. */
export function useGymLoad() {
  const { loaded, refresh } = useGymData();
  useEffect(() => {
    if (!loaded) void refresh();
  }, [loaded, refresh]);
}

/** Whether what isn't there doesn't exist, and wasn't only out of reach. */
export const useGymKnown = () => useGymData((gym) => gym.loaded && !gym.error);

/** The lifting workouts, newest first. */
export const useLifts = () => useGymData((gym) => liftsOf(gym.workouts));

/** Every lift's records, last sets and last note, by its key. */
export const useRecords = () => useGymData((gym) => recordsOf(liftsOf(gym.workouts)));

/** The same outside screens. */
export const gymLifts = () => liftsOf(useGymData.getState().workouts);
export const gymRecords = () => recordsOf(gymLifts());

/** Whether only the user sees a workout. */
export const isPrivate = (workout: Pick<GymWorkout, 'private' | 'autoPosted' | 'shareToSquad'>): boolean =>
  workout.private ?? !(workout.autoPosted || workout.shareToSquad);

/** Whether a new workout, or a run or ride, starts out private. */
export const defaultPrivate = (privacy: Privacy, what: 'workouts' | 'cardio' = 'workouts'): boolean =>
  privacy[what] === 'me' || !privacy.autoPost;
