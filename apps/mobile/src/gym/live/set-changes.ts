import { isWorkingSet, type LiveExercise, type LiveSession, type LiveSet } from '@/gym/session';

/** The session with one exercise changed; the others stay the same records. */
export const withExercise = (
  session: LiveSession,
  place: number,
  change: (exercise: LiveExercise) => LiveExercise,
): LiveSession => ({
  ...session,
  exercises: session.exercises.map((exercise, at) => (at === place ? change(exercise) : exercise)),
});

/** What is typed or checked off is no suggestion any more. */
function changedSet({ doneAt, unitWas, ...set }: LiveSet, changes: Partial<LiveSet>): LiveSet {
  const checked = changes.done !== undefined;
  const finished = checked ? (changes.done ? Date.now() : undefined) : doneAt;
  // A suggestion is taken as it is shown, in whatever unit it was made.
  const takesShown = changes.weight !== undefined || (changes.done && set.ghostWeight);
  return {
    ...set,
    ...(unitWas && !takesShown && { unitWas }),
    ...((checked || changes.weight !== undefined) && { ghostWeight: false }),
    ...((checked || changes.reps !== undefined) && { ghostReps: false }),
    ...changes,
    ...(finished !== undefined && { doneAt: finished }),
  };
}

/**
 * The exercise with a set changed. A lift without a past suggests the weight just lifted for what is left of it, and the
 * right one when that was a typing error.
 */
export function withSet(exercise: LiveExercise, place: number, changes: Partial<LiveSet>): LiveExercise {
  const { sets } = exercise;
  const { weight = '', kind, done } = { ...sets[place], ...changes };
  const corrected = done && changes.weight !== undefined;
  const lifted = kind !== 'warmup' && (corrected || (changes.done && weight.trim() !== ''));
  // From there on the suggestions are those of a later set.
  const next = sets.findIndex((set, at) => at > place && set.done && isWorkingSet(set));
  const follows = (set: LiveSet, at: number) =>
    at > place &&
    (next < 0 || at < next) &&
    !set.done &&
    isWorkingSet(set) &&
    (!set.weight.trim() || (set.ghostWeight && set.copied));
  return {
    ...exercise,
    sets: sets.map((set, at) => {
      if (at === place) return changedSet(set, changes);
      return lifted && follows(set, at) ? { ...set, weight, ghostWeight: true, copied: true } : set;
    }),
  };
}

/** One more working set, as the last one. */
export function withNewSet(exercise: LiveExercise): LiveExercise {
  const like = exercise.sets.findLast(isWorkingSet);
  const set: LiveSet = {
    weight: like?.weight ?? '',
    reps: like?.amrap ? '' : (like?.reps ?? ''),
    ...(like?.targetReps !== undefined && { targetReps: like.targetReps }),
    ...(like?.targetLb !== undefined && { targetLb: like.targetLb }),
    done: false,
    kind: 'working',
    ghostWeight: true,
    ghostReps: true,
    // With a set still open before it, it stays with what that one suggests.
    ...(like?.done && { copied: true }),
  };
  return { ...exercise, sets: [...exercise.sets, set] };
}

export function withWarmups(exercise: LiveExercise, warmups: readonly LiveSet[]): LiveExercise {
  const after = exercise.sets.findLastIndex((set) => !isWorkingSet(set)) + 1;
  return { ...exercise, sets: exercise.sets.toSpliced(after, 0, ...warmups) };
}
