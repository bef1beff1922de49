import {
  asLastDone,
  type GymPrefs,
  type GymWorkout,
  lastOfTemplate,
  type TemplateExercise,
  type WorkoutTemplate,
} from '@brovik/shared';

import type { LiveExercise, LiveSession } from './live-session';
import { type LastDoneMap, liveFromPlan, planExercise } from './plan-lift';
import { relinkSupersets } from './supersets';

/** The rest that the user chose for a lift, else for all of its program day. */
export const chosenRest = ({ restSec, dayRestSec }: GymPrefs, key: string, dayId = ''): number | undefined =>
  restSec[key] ?? dayRestSec[dayId];

/** A program day as it is lifted today: with last time's swaps and supersets, and the weights that follow. */
export function sessionFromTemplate(
  template: WorkoutTemplate,
  workouts: readonly GymWorkout[],
  lastDone: LastDoneMap,
  prefs: GymPrefs,
  today: string,
): LiveSession {
  const { template: day, from } = asLastDone(template, workouts);

  const live = (te: TemplateExercise): LiveExercise => {
    const exercise = liveFromPlan(planExercise(te, workouts, lastDone, prefs));
    return { ...exercise, restSec: chosenRest(prefs, te.exerciseId, template.id) ?? exercise.restSec };
  };
  const exercises = day.exercises.map((te, place) => {
    const planned = from.get(place);
    return planned ? { ...live(te), swappedFrom: live(planned), swappedLastTime: true } : live(te);
  });

  const now = Date.now();
  return {
    date: today,
    title: template.name,
    templateId: template.id,
    startedAt: now,
    exercises: relinkSupersets(exercises, lastOfTemplate(workouts, template)?.exercises ?? []),
    current: 0,
    savedAt: now,
  };
}
