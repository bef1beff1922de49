import { clamp } from '@brovik/shared';

import type { LiveExercise, LiveSession, LiveSet } from '@/gym/session';

import { blockOf, hasOpenSet, keyOf } from './session-reading';

const isDone = (set: LiveSet) => set.done;
const isOpen = (set: LiveSet) => !set.done;
/** Without the memory of a swap. */
const planned = ({ swappedFrom: _lift, swappedLastTime: _when, ...exercise }: LiveExercise): LiveExercise =>
  exercise;
const alone = ({ superset: _group, ...exercise }: LiveExercise): LiveExercise => exercise;
const inSuperset = (exercise: LiveExercise, superset?: string): LiveExercise =>
  superset ? { ...exercise, superset } : alone(exercise);

const replaced = (session: LiveSession, place: number, exercise: LiveExercise): LiveSession => ({
  ...session,
  exercises: session.exercises.with(place, exercise),
});

/** What was lifted stays as an entry of its own before the exercise's block, which goes on with `next`. */
function goOnWith(
  session: LiveSession,
  place: number,
  lifted: LiveExercise,
  next: LiveExercise,
): LiveSession {
  const { exercises } = session;
  const start = Math.min(...blockOf(exercises, place));
  return {
    ...session,
    exercises: exercises.with(place, next).toSpliced(start, 0, alone(lifted)),
    current: place + 1,
  };
}

export function addExercises(
  session: LiveSession,
  added: readonly LiveExercise[],
  at = session.exercises.length,
): LiveSession {
  const { exercises, current } = session;
  if (added.length === 0) return session;
  const place = clamp(at, 0, exercises.length);
  const shifted = current >= place ? current + added.length : current;
  return {
    ...session,
    exercises: exercises.toSpliced(place, 0, ...added),
    current: hasOpenSet(exercises[current]) ? shifted : place,
  };
}

export function removeExercise(session: LiveSession, place: number): LiveSession {
  const exercises = session.exercises.filter((_, at) => at !== place);
  const current = session.current > place ? session.current - 1 : session.current;
  return { ...session, exercises, current: clamp(current, 0, Math.max(0, exercises.length - 1)) };
}

/** Another lift for the sets that are still open. It remembers the one that it replaced. */
export function swapExercise(session: LiveSession, place: number, next: LiveExercise): LiveSession {
  const old = session.exercises[place];
  if (!old) return session;
  const joined = inSuperset(next, old.superset);
  if (!old.sets.some(isDone))
    return replaced(session, place, { ...joined, swappedFrom: old.swappedFrom ?? alone(planned(old)) });
  const left = { ...alone(planned(old)), sets: old.sets.filter(isOpen) };
  const lifted = { ...old, sets: old.sets.filter(isDone) };
  return goOnWith(session, place, lifted, { ...joined, swappedFrom: left });
}

/** The planned lift comes back with the sets that it had. Sets lifted in its place stay. */
export function swapBack(session: LiveSession, place: number): LiveSession {
  const { exercises } = session;
  const swapped = exercises[place];
  const back = swapped?.swappedFrom;
  if (!back) return session;
  const lifted = { ...alone(planned(swapped)), sets: swapped.sets.filter(isDone) };

  // The swap came in the middle of the lift: its first sets stand right before.
  const before = exercises[place - 1];
  const single = [place - 1, place].every((at) => blockOf(exercises, at).length === 1);
  if (single && before && keyOf(before) === keyOf(back) && !hasOpenSet(before)) {
    const whole = { ...before, sets: [...before.sets, ...back.sets] };
    return {
      ...session,
      exercises: exercises.toSpliced(place - 1, 2, whole, ...(lifted.sets.length > 0 ? [lifted] : [])),
      current: place - 1,
    };
  }

  const again = inSuperset(back, swapped.superset);
  return lifted.sets.length > 0 ? goOnWith(session, place, lifted, again) : replaced(session, place, again);
}

/** The lift goes on at another machine; what was lifted on the old one stays there. */
export function setMachine(session: LiveSession, place: number, next: LiveExercise): LiveSession {
  const old = session.exercises[place];
  if (!old) return session;
  if (!old.sets.some(isDone) || !hasOpenSet(old)) return replaced(session, place, next);
  const lifted = { ...old, sets: old.sets.filter(isDone) };
  return goOnWith(session, place, lifted, { ...next, sets: next.sets.filter(isOpen) });
}

/** Makes two exercises a superset. The other one may be new to the session. */
export function linkSuperset(session: LiveSession, place: number, other: number | LiveExercise): LiveSession {
  const { exercises } = session;
  const first = exercises[place];
  const second = typeof other === 'number' ? exercises[other] : other;
  if (!first || !second || first === second) return session;
  const superset = `ss${Date.now().toString(36)}`;
  const rest = exercises.filter((exercise) => exercise !== second);
  const current = rest.indexOf(first);
  return {
    ...session,
    exercises: rest.toSpliced(current, 1, { ...first, superset }, { ...second, superset }),
    current,
  };
}

export function unlinkSuperset(session: LiveSession, place: number): LiveSession {
  const group = session.exercises[place]?.superset;
  if (!group) return session;
  return {
    ...session,
    exercises: session.exercises.map((exercise) =>
      exercise.superset === group ? alone(exercise) : exercise,
    ),
  };
}

/** `order` names each exercise once, by its old place. */
export function reorder(session: LiveSession, order: readonly number[]): LiveSession {
  const exercises = order.flatMap((place) => session.exercises[place] ?? []);
  const complete = [order.length, exercises.length, new Set(order).size].every(
    (count) => count === session.exercises.length,
  );
  if (!complete) return session;
  return { ...session, exercises, current: Math.max(0, order.indexOf(session.current)) };
}
