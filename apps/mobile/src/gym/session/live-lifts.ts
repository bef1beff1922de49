import {
  buildLastByExercise,
  clamp,
  defaultRule,
  EXERCISE_BY_ID,
  exerciseKey,
  type GymPrefs,
  type GymWorkout,
  idOfNamed,
  isWarmup,
  type LastDone,
  type MassUnit,
  repsBegunWith,
  type TemplateExercise,
} from '@brovik/shared';

import { liftUnit } from '@/store/units';

import { isWorkingSet, type LiveExercise, type LiveSet, openSets } from './live-session';
import {
  type LastDoneMap,
  lastWorkingSets,
  liveFromPlan,
  onItsMachine,
  ownRule,
  planExercise,
  plannedSet,
} from './plan-lift';

const CUSTOM_REST = 90;
const DEFAULT_SETS = 3;
const MAX_SETS = 6;
const DEFAULT_REPS = 10;

const emptySet = (): LiveSet => ({ weight: '', reps: '', done: false, kind: 'working' });

/** The lift that a library id or a free name stands for, and what its records are kept under. */
function liftOf(idOrName: string) {
  const ex = EXERCISE_BY_ID.get(idOrName);
  const lift = { name: ex?.name ?? idOrName, exerciseId: ex?.id ?? idOfNamed(idOrName) };
  return { ex, lift, key: exerciseKey(lift.name, lift.exerciseId) };
}

/** A lift that no program plans, as it was done last time. */
export function asBefore(
  key: string,
  workouts: readonly GymWorkout[],
  prefs: GymPrefs,
  last?: LastDone,
): TemplateExercise {
  const before = last?.sets.filter((set) => !isWarmup(set)) ?? [];
  const own = ownRule(prefs, key);
  const begun = repsBegunWith(onItsMachine(workouts, key).history, key);
  const { kind, repMin } = own ?? defaultRule(EXERCISE_BY_ID.get(key), begun || DEFAULT_REPS);
  return {
    exerciseId: key,
    sets: last ? clamp(before.length, 1, MAX_SETS) : DEFAULT_SETS,
    reps: (kind === 'custom' && before[0]?.reps) || repMin,
  };
}

/** The exercise that a library id or a free name stands for, with the weights of last time. */
export function liveExercise(
  idOrName: string,
  workouts: readonly GymWorkout[],
  lastDone: LastDoneMap,
  prefs: GymPrefs,
): LiveExercise {
  const { ex, lift, key } = liftOf(idOrName);
  const last = lastDone.get(key);
  if (!ex && !last) {
    const restSec = prefs.restSec[key] ?? CUSTOM_REST;
    return { ...lift, restSec, unit: liftUnit(key), sets: [emptySet()] };
  }
  const live = liveFromPlan(planExercise(asBefore(key, workouts, prefs, last), workouts, lastDone, prefs));
  // What was never done has no goal that could be missed.
  const sets = last ? live.sets : live.sets.map(({ targetReps: _none, ...set }) => set);
  return { ...live, ...lift, sets };
}

/** The reps that are planned for each working set. */
const repsOf = (exercise: LiveExercise) =>
  exercise.plannedReps ?? openSets(exercise)[0]?.targetReps ?? DEFAULT_REPS;

/** Another lift for the sets that are still open. */
export function swapInto(
  replaced: LiveExercise,
  idOrName: string,
  workouts: readonly GymWorkout[],
  lastDone: LastDoneMap,
  prefs: GymPrefs,
): LiveExercise {
  const open = openSets(replaced);
  const reps = repsOf(replaced);
  const count = Math.max(1, open.length);
  const { ex, lift, key } = liftOf(idOrName);
  const ownRest = prefs.restSec[key] ?? replaced.restSec;

  if (!ex && !lastDone.has(key)) {
    const sets = Array.from({ length: count }, () => ({
      ...emptySet(),
      reps: String(reps),
      targetReps: reps,
    }));
    return { ...lift, restSec: ownRest, plannedReps: reps, unit: liftUnit(key), sets };
  }

  const amrap = open.at(-1)?.amrap;
  const te = { exerciseId: key, sets: count, reps, ...(amrap && { amrap }) };
  const exercise = liveFromPlan(planExercise(te, workouts, lastDone, prefs));
  return {
    ...exercise,
    ...lift,
    ...(!ex && { restSec: ownRest }),
    plannedReps: reps,
    sets: exercise.sets.map((set) =>
      isWorkingSet(set) ? { ...set, reps: set.amrap ? '' : String(reps), targetReps: reps } : set,
    ),
  };
}

/** The same lift on another machine: its open sets take that machine's weights. */
export function onMachineLive(
  exercise: LiveExercise,
  letter: string,
  workouts: readonly GymWorkout[],
  prefs: GymPrefs,
  unit: MassUnit,
): LiveExercise {
  const reps = exercise.fromReps ?? repsOf(exercise);
  const te = {
    exerciseId: exerciseKey(exercise.name, exercise.exerciseId),
    sets: openSets(exercise).length,
    reps,
  };
  const { target, last } = planExercise(te, workouts, buildLastByExercise(workouts), prefs, letter);
  const lastSets = lastWorkingSets(last);
  const { planNote: _old, ...rest } = exercise;
  let place = 0;
  return {
    ...rest,
    machine: letter,
    plannedReps: target?.reps ?? reps,
    ...(target?.deload && target.note && { planNote: target.note }),
    sets: exercise.sets.map((set) => {
      if (!isWorkingSet(set)) return set;
      const here = place++;
      if (set.done) return set;
      const { last: _last, copied: _copied, targetLb: _asked, ...kept } = set;
      return { ...kept, ...plannedSet(target, lastSets, here, reps, set.amrap === true, unit) };
    }),
  };
}
