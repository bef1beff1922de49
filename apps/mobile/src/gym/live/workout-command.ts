/*
 * Applies commands from outside the app's own screen to the live store. The session is read anew
 * for each command, and one that no longer fits it does nothing.
 */
import { matchExercise } from '@brovik/shared';

import type { WatchCommand } from '@/native/workout';
import { haptic } from '@/ui';

import { restAfterCheck } from './after-check';
import { missing } from './check-set';
import { useLive } from './live-store';
import { restLabel } from './session-reading';

/** Carries out what was pressed on the watch or on the lock screen, unless the workout has moved on since. */
export function runWorkoutCommand(command: WatchCommand) {
  const { session, patchSet, addRest, endRest } = useLive.getState();
  if (!session) return;
  switch (command.cmd) {
    case 'done': {
      const { ei, si } = command;
      const exercise = session.exercises[ei];
      const set = exercise?.sets[si];
      // A set already done is left alone, since a repeated press would start its rest again. One
      // that lacks a needed number isn't checked off either.
      if (!set || set.done || missing(set, matchExercise(exercise.name, exercise.exerciseId))) return;
      haptic.tick();
      patchSet(ei, si, { done: true });
      restAfterCheck(ei, si);
      return;
    }
    case 'addRest':
      if (session.restEndsAt !== undefined) addRest(command.sec, restLabel(session));
      return;
    case 'skipRest':
      endRest();
  }
}
