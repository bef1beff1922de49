import {
  buildLastByExercise,
  defaultRule,
  EXERCISE_BY_ID,
  type Exercise,
  type GymPrefs,
  type GymSet,
  type GymWorkout,
  isAssisted,
  isWarmup,
  type LastDone,
  lastMachine,
  type MassUnit,
  machineLift,
  missesBeforeLast,
  nextTarget,
  onMachine,
  type ProgressionRule,
  type ProgressionTarget,
  type TemplateExercise,
  warmupsFor,
} from '@brovik/shared';

import { loadText, plateStep, toLb } from '@/store/mass';
import { liftUnit, suggestOn } from '@/store/units';

import type { LiveExercise, LiveSet } from './live-session';

export type LastDoneMap = ReadonlyMap<string, LastDone>;

/** What a lift of a program day asks for today. */
export type PlannedLift = {
  te: TemplateExercise;
  /** Absent for a lift that isn't in the library. */
  ex?: Exercise;
  /** Absent without a history, or when the user wants no suggestions. */
  target?: ProgressionTarget;
  last?: LastDone;
  rule: ProgressionRule;
  machine?: string;
  /** The rest that the user chose for this lift, in seconds. */
  savedRest?: number;
};

const COMPOUND_REST = 120;
const REST = 75;

/** The seconds of rest after a set, as the program has them. */
export const restFor = (exercise?: Exercise, te?: Pick<TemplateExercise, 'restSec'>): number =>
  te?.restSec ?? (exercise?.compound ? COMPOUND_REST : REST);

/** The rule that the user chose for a lift. Helped pull-ups follow none: it would ask for more help. */
export const ownRule = ({ rules }: GymPrefs, key: string): ProgressionRule | undefined =>
  Object.hasOwn(rules, key) && !isAssisted(key) ? rules[key] : undefined;

/** The user's rule for a lift, else the usual one, for the reps that are planned now: a program may have come since. */
export function ruleFor(prefs: GymPrefs, key: string, exercise?: Exercise, reps?: number): ProgressionRule {
  const own = ownRule(prefs, key);
  if (!own) return defaultRule(exercise, reps);
  const repMin = reps || own.repMin;
  return { ...own, repMin, repMax: repMin + own.repMax - own.repMin };
}

/** The workouts as one machine knows them, where a lift has several: else the one that was used last. */
export function onItsMachine(workouts: readonly GymWorkout[], key: string, letter?: string) {
  if (!machineLift(EXERCISE_BY_ID.get(key))) return { history: workouts };
  const machine = letter ?? lastMachine(workouts, key) ?? 'A';
  return { machine, history: onMachine(workouts, key, machine) };
}

/** `workouts` are the lifting workouts, newest first, and `lastDone` is made from them. */
export function planExercise(
  te: TemplateExercise,
  workouts: readonly GymWorkout[],
  lastDone: LastDoneMap,
  prefs: GymPrefs,
  letter?: string,
): PlannedLift {
  const ex = EXERCISE_BY_ID.get(te.exerciseId);
  const key = te.exerciseId;
  const rule = ruleFor(prefs, key, ex, te.reps);
  const { machine, history } = onItsMachine(workouts, key, letter);
  const last = (history === workouts ? lastDone : buildLastByExercise(history)).get(key);
  const unit = liftUnit(key);
  // As much more as the rule says in the lift's own unit.
  const inPlates = { ...rule, incLb: toLb(plateStep(rule.incLb, unit), unit) };
  const target =
    last && suggestOn()
      ? nextTarget(inPlates, last.sets, te.reps, missesBeforeLast(history, key, rule), unit)
      : undefined;
  const savedRest = prefs.restSec[key];
  return {
    te,
    rule,
    ...(ex && { ex }),
    ...(target && { target }),
    ...(last && { last }),
    ...(machine && { machine }),
    ...(savedRest !== undefined && { savedRest }),
  };
}

/** Last time's working sets that say anything. */
export const lastWorkingSets = (last?: LastDone): GymSet[] =>
  last?.sets.filter((set) => !isWarmup(set) && (set.reps > 0 || set.weightLb > 0)) ?? [];

/** A load or a number of reps; none is written as nothing. */
const weightText = (lb: number, unit: MassUnit) => (lb > 0 ? loadText(lb, unit) : '');
const repsText = (reps: number) => (reps > 0 ? String(reps) : '');

/** The working set at one place of a lift: what its target says, else what was done there last time. */
export function plannedSet(
  target: ProgressionTarget | undefined,
  lastSets: readonly GymSet[],
  place: number,
  plannedReps: number,
  amrap: boolean,
  unit: MassUnit,
): LiveSet {
  const then = lastSets[place];
  const source = then ?? lastSets.at(-1);
  const suggested = target ?? { weightLb: source?.weightLb ?? 0, reps: source?.reps || plannedReps };
  return {
    weight: weightText(suggested.weightLb, unit),
    reps: amrap ? '' : String(suggested.reps),
    done: false,
    kind: 'working',
    ...(amrap && { amrap }),
    targetReps: target?.reps ?? plannedReps,
    ...(target && { targetLb: target.weightLb }),
    ghostWeight: true,
    ghostReps: true,
    ...(target && then && { last: { weightLb: then.weightLb, reps: then.reps } }),
  };
}

export function liveFromPlan({ te, ex, target, last, rule, machine, savedRest }: PlannedLift): LiveExercise {
  const unit = liftUnit(te.exerciseId);
  const lastSets = lastWorkingSets(last);
  const working = Array.from({ length: te.sets }, (_, place) =>
    plannedSet(target, lastSets, place, te.reps, te.amrap === true && place === te.sets - 1, unit),
  );
  const warmups = warmupsFor(rule, last?.sets, target?.weightLb ?? lastSets[0]?.weightLb, unit).map(
    ({ weightLb, reps }): LiveSet => ({
      weight: weightText(weightLb, unit),
      reps: repsText(reps),
      done: false,
      kind: 'warmup',
      ghostWeight: true,
      ghostReps: true,
    }),
  );
  return {
    name: ex?.name ?? te.exerciseId,
    ...(ex && { exerciseId: ex.id }),
    restSec: savedRest ?? restFor(ex, te),
    plannedReps: target?.reps ?? te.reps,
    fromReps: te.reps,
    ...(target?.deload && target.note && { planNote: target.note }),
    unit,
    ...(machine && { machine }),
    sets: [...warmups, ...working],
  };
}
