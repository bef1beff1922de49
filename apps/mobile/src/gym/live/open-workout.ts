import { EXERCISE_BY_ID, type GymWorkout, localDay, workoutName } from '@brovik/shared';
import { router, useLocalSearchParams } from 'expo-router';
import { useEffect, useRef } from 'react';

import { gymRecords, useGymData, useGymKnown, useGymLoad, useLifts } from '@/gym/data';
import { gymHref } from '@/gym/gym-href';
import { type LiveExercise, type LiveSession, liveExercise, relinkSupersets } from '@/gym/session';

import { useLive } from './live-store';
import { isBare } from './session-reading';

const newSession = (title: string, exercises: LiveExercise[]): LiveSession => {
  const now = Date.now();
  return { date: localDay(), title, startedAt: now, exercises, current: 0, savedAt: now };
};

/** A workout done before, with today's weights. */
function repeatedWorkout(workout: GymWorkout, lifts: readonly GymWorkout[]): LiveSession {
  const { last } = gymRecords();
  const { prefs } = useGymData.getState();
  const { exercises } = workout;
  const again = exercises.map(({ name, exerciseId = '' }) =>
    liveExercise(EXERCISE_BY_ID.has(exerciseId) ? exerciseId : name, lifts, last, prefs),
  );
  return newSession(workoutName(workout) || 'Workout', relinkSupersets(again, exercises));
}

/**
 * Starts what the route asks for, once and only while no workout is in progress. `hydrated`: it is known what there is to
 * show. `isMissing`: the workout to do again couldn't be read.
 */
export function useOpenWorkout() {
  const { empty, repeat } = useLocalSearchParams<{ empty?: string; repeat?: string }>();
  const hydrated = useLive((live) => live.hydrated);
  const running = useLive((live) => live.session !== null);
  const loaded = useGymData((gym) => gym.loaded);
  const isKnown = useGymKnown();
  const lifts = useLifts();
  const decided = useRef(false);
  useGymLoad();

  useEffect(() => {
    if (!hydrated) void useLive.getState().hydrate();
  }, [hydrated]);
  useEffect(() => {
    if (!hydrated || decided.current) return;
    const { session, start } = useLive.getState();
    const before = repeat ? lifts.find(({ id }) => id === repeat) : undefined;
    // The workouts may still be loading.
    if (repeat && !before && !session) return;
    decided.current = true;
    if (session) return;
    if (before) start(repeatedWorkout(before, lifts));
    else if (empty) {
      start(newSession('Workout', []));
      router.push(gymHref('/gym/add-exercise'));
    }
  }, [hydrated, empty, repeat, lifts]);
  // Nothing came into it: the Gym tab offers today's workout again.
  useEffect(
    () => () => {
      const { session, discard } = useLive.getState();
      if (session && isBare(session)) void discard();
    },
    [],
  );
  return { hydrated: hydrated && (running || !repeat || loaded), isMissing: Boolean(repeat) && !isKnown };
}
