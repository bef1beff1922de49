/*
 * Turns a lifting session into the short texts and indexes that the watch displays. It looks for
 * the first open set of the current exercise, labels it, and adds the rest while one has an end
 * time.
 */
import { nounFor } from '@brovik/shared';

import { isWorkingSet, type LiveExercise, type LiveSession, typedNumber } from '@/gym/session';
import type { WatchWorkoutState } from '@/native/workout';

import { restLabel } from '../live/session-reading';

/** A rest without a known length. */
export const FALLBACK_REST_SEC = 90;

/** "Set 2 of 4", or "Warm-up" */
export function setLabel({ sets }: LiveExercise, place: number): string {
  const set = sets[place];
  if (!set || !isWorkingSet(set)) return 'Warm-up';
  // Only working sets are numbered: after one warm-up, the second of three working sets is "Set 2
  // of 3", though its index is 2.
  const working = sets.filter(isWorkingSet);
  return `Set ${working.indexOf(set) + 1} of ${working.length}`;
}

function amount({ weight, reps }: LiveExercise['sets'][number]): string {
  const count = reps.trim() || '?';
  return weight.trim() ? `${typedNumber(weight)} × ${count}` : `${count} ${nounFor(Number(count), 'rep')}`;
}

/** What the watch shows of a lifting workout. */
export function watchState(session: LiveSession): WatchWorkoutState {
  const { title, startedAt, exercises, current, restEndsAt, restTotal = FALLBACK_REST_SEC } = session;
  const exercise = exercises[current];
  // Without an open set the index is -1, which finds no set: the exercise is then reported as
  // done. Without an exercise, done is false.
  const si = exercise?.sets.findIndex((set) => !set.done) ?? -1;
  const set = exercise?.sets[si];
  return {
    title,
    startedAt,
    ...(exercise && { lift: exercise.name }),
    ...(exercise && set
      ? { ei: current, si, set: `${setLabel(exercise, si)} · ${amount(set)}` }
      : { done: exercise !== undefined }),
    ...(restEndsAt !== undefined && { restEndsAt, restTotal, next: restLabel(session) }),
  };
}
