/*
 * Works out which library lifts can replace one in the workout. The alternatives for its muscle
 * are split by whether they were done before, while search goes over a wider selection and sorts
 * its finds into the same muscle and the rest. Both rest on the same set of lifts already in the
 * workout.
 */
import {
  capitalized,
  EQUIPMENT_LABEL,
  type Equipment,
  EXERCISES,
  type Exercise,
  matchExercise,
  swapOptions,
} from '@brovik/shared';

import { byLastDone, findExercises, lastText, plainQuery } from '@/gym/exercises/search';
import { type LastDoneMap, type LiveExercise, mainMuscles } from '@/gym/session';

export interface SwapLists {
  /** The lift that this one replaced. */
  swappedOut?: Exercise;
  /** Lifts for the same muscle, those done before with the latest first. */
  doneBefore: Exercise[];
  neverDone: Exercise[];
  /** The equipment of those never done. */
  kinds: Equipment[];
  search: (text: string) => { sameMuscle: Exercise[]; others: Exercise[] };
}

/** What can take the place of a lift in the workout. */
export function swapLists(
  exercise: LiveExercise,
  inWorkout: readonly LiveExercise[],
  last: LastDoneMap,
): SwapLists {
  // Undefined for a lift of the user's own, which leaves the options empty but search working.
  const current = matchExercise(exercise.name, exercise.exerciseId);
  const replaced = exercise.swappedFrom;
  const swappedOut = replaced && matchExercise(replaced.name, replaced.exerciseId);
  // A lift without an id adds undefined, which rules out no library lift.
  const taken = new Set(inWorkout.map(({ exerciseId }) => exerciseId));
  const options = (current ? swapOptions(current.id) : []).filter(
    (option) => !taken.has(option.id) && option !== swappedOut,
  );
  // Dates like 2026-03-08 sort correctly as text, so a plain comparison puts the latest first.
  const dateOf = ({ id }: Exercise) => last.get(id)?.date ?? '';
  const neverDone = options.filter((option) => !last.has(option.id));

  return {
    swappedOut,
    doneBefore: options
      .filter((option) => last.has(option.id))
      .sort((a, b) => (dateOf(a) === dateOf(b) ? 0 : dateOf(a) < dateOf(b) ? 1 : -1)),
    neverDone,
    kinds: [...new Set(neverDone.map(({ equipment }) => equipment))],
    search: (text) => {
      // Cardio and the lift itself are left out. The replaced lift stays findable even if it is in
      // the workout again.
      const offered = EXERCISES.filter(
        (each) =>
          each.category !== 'cardio' && each !== current && (each === swappedOut || !taken.has(each.id)),
      );
      const found = findExercises(offered, plainQuery(text)).sort(byLastDone(last));
      // Lifts are compared as objects, so these must be the library's own records, not copies.
      const isSame = (each: Exercise) => each === swappedOut || options.includes(each);
      return { sameMuscle: found.filter(isSame), others: found.filter((each) => !isSame(each)) };
    },
  };
}

/** "Smith machine" */
export const equipmentName = (kind: Equipment): string => capitalized(EQUIPMENT_LABEL[kind]);

/** "Dumbbells · chest, shoulders · last 50 × 10" */
export const swapLine = (
  lift: Exercise,
  last: Parameters<typeof lastText>[0],
  unit: Parameters<typeof lastText>[1],
) => `${equipmentName(lift.equipment)} · ${mainMuscles(lift)}${lastText(last, unit)}`;
