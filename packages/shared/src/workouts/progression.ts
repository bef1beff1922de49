import { loadStep, type MassUnit } from '../mass';
import { roundTo, roundToMultiple, sumOf } from '../numbers';
import { counted } from '../words';
import type { Exercise } from './exercises/exercise-table';
import { EXERCISE_BY_ID, isAssisted } from './exercises/library';
import { exerciseKey } from './exercises/match-exercise';
import type { GymMuscle } from './muscles';
import { type ProgressionRule, ProgressionRuleSchema } from './program-records';
import { isHardSet } from './set-counting';
import type { GymSet, GymWorkout } from './workout-records';

/** What to lift next time. */
export interface ProgressionTarget {
  weightLb: number;
  reps: number;
  /** false when the same goal is to be tried again. */
  changed: boolean;
  deload?: true;
  /** Why the goal repeats or drops. */
  note?: string;
}

/** Big lower-body lifts go up in bigger steps. */
const STRONG_MUSCLES: ReadonlySet<GymMuscle> = new Set(['quads', 'glutes', 'hamstrings', 'lower_back']);

/** The rule of a lift that the user gave none. Sets without reps plan none: the usual ones hold. */
export function defaultRule(exercise?: Exercise, plannedReps?: number): ProgressionRule {
  if (exercise && isAssisted(exercise.id)) return ProgressionRuleSchema.parse({ kind: 'custom' });
  if (exercise?.compound && (exercise.equipment === 'barbell' || exercise.equipment === 'smith')) {
    const reps = plannedReps || 5;
    const incLb = exercise.primary.some((muscle) => STRONG_MUSCLES.has(muscle)) ? 10 : 5;
    return ProgressionRuleSchema.parse({ kind: 'linear', repMin: reps, repMax: reps, incLb });
  }
  const repMin = plannedReps || 8;
  return ProgressionRuleSchema.parse({ kind: 'double', repMin, repMax: repMin + 4 });
}

/** `step` is what is added, in the lift's own unit. */
export function ruleLabel({ kind, repMin, repMax, incLb }: ProgressionRule, step = `${incLb} lb`): string {
  if (kind === 'custom') return 'Custom: you set the numbers';
  if (kind === 'linear') return `Linear: hit ${counted(repMin, 'rep')}, then +${step}`;
  return `Double: ${repMin}–${repMax} reps, then +${step}`;
}

/**
 * The sets by which the next goal goes: those with the most weight. More than was asked for says nothing beside sets that
 * kept to the goal, unless its reps were reached once.
 */
export function topSets(sets: readonly GymSet[]): GymSet[] {
  const worked = sets.filter((set) => isHardSet(set) && (set.reps > 0 || set.weightLb > 0));
  const asked = worked.filter(
    ({ weightLb, reps, targetLb = Infinity, targetReps = 0 }) =>
      weightLb === targetLb || (weightLb > targetLb && reps >= targetReps),
  );
  const telling = asked.length > 0 ? asked : worked;
  const most = Math.max(...telling.map(({ weightLb }) => weightLb));
  return worked.filter(({ weightLb }) => weightLb === most);
}

/** Nobody was asked for reps with more weight than the goal's. */
const isHeavier = ({ weightLb, targetLb = weightLb }: GymSet): boolean => weightLb > targetLb;

/** By how many reps the sets that decide fell short of what was asked for: the `goal`, where they have none. */
function missedReps({ kind, repMin }: ProgressionRule, top: readonly GymSet[], goal = repMin): number {
  const missed = top.map((set) => {
    const { reps, targetReps = goal } = set;
    // In a range, only its bottom can be missed.
    const asked = kind === 'linear' ? targetReps : Math.min(targetReps, goal);
    return kind === 'custom' || isHeavier(set) ? 0 : Math.max(0, asked - reps);
  });
  return kind === 'linear' ? sumOf(missed, (by) => by) : Math.max(0, ...missed);
}

/**
 * What to lift after the `last` sets of a lift; nothing when none of them was work.
 * `missesBefore` counts the missed sessions in a row before them; `unit` is the one that the lift is loaded in.
 */
export function nextTarget(
  rule: ProgressionRule,
  last: readonly GymSet[],
  plannedReps: number,
  missesBefore = 0,
  unit: MassUnit = 'lb',
): ProgressionTarget | undefined {
  const top = topSets(last);
  if (!top[0]) return undefined;
  const { weightLb } = top[0];
  if (rule.kind === 'custom') return { weightLb, reps: plannedReps, changed: false };

  const reps = rule.kind === 'linear' ? Math.max(plannedReps, rule.repMin) : rule.repMin;
  const missed = missedReps(rule, top, reps);
  if (missed > 0) {
    const lighter =
      missesBefore + 1 < rule.deloadAfter ? undefined : deloaded(weightLb, rule.deloadPct, unit);
    if (lighter === undefined) {
      const note = `Missed ${counted(missed, 'rep')}. Same weight next time.`;
      return { weightLb, reps, changed: false, note };
    }
    const note = `Missed reps ${rule.deloadAfter} sessions in a row. Deload −${rule.deloadPct}%.`;
    return { weightLb: lighter, reps, changed: true, deload: true, note };
  }

  const fewest = Math.min(...top.map((set) => set.reps));
  const enough = rule.kind === 'linear' ? reps : rule.repMax;
  // Whoever lifts no weight goes on with more reps.
  if (weightLb > 0 && fewest >= enough) return { weightLb: weightLb + rule.incLb, reps, changed: true };
  return { weightLb, reps: Math.max(reps, fewest + 1), changed: true };
}

/** Pull-ups without a weight have nothing to take off. */
function deloaded(weightLb: number, percent: number, unit: MassUnit): number | undefined {
  const less = weightLb * (1 - percent / 100);
  const step = loadStep(less, unit);
  // Five pounds are too coarse for a light weight: 20 lb less 10 % would stay 20 lb. No gym has less than 2.5.
  const least = unit === 'lb' ? 2.5 : step;
  const loads = [roundToMultiple(less, step), roundToMultiple(less, least), Math.floor(less / least) * least];
  // Rounded as logged weights are: 12.5 kg is no less than 12.5 kg.
  return loads.map((load) => roundTo(load, 3)).find((load) => load > 0 && load < weightLb);
}

type Lifts = Pick<GymWorkout, 'exercises'>;

/** The sets of a lift in a workout, which may have come back to it. */
const setsOf = ({ exercises }: Lifts, key: string): GymSet[] =>
  exercises.flatMap(({ name, exerciseId, sets }) => (exerciseKey(name, exerciseId) === key ? sets : []));

/** The reps with which a set began its weight. They were asked for with that weight only: another may be done with others. */
function begunReps({ weightLb, reps, targetReps = 0, targetLb = weightLb }: GymSet): number {
  if (weightLb === targetLb) return targetReps || reps;
  return weightLb > targetLb ? reps : Math.max(reps, targetReps);
}

/**
 * The reps that a lift's weight was begun with, as asked for or else as done: they go up from there until more weight is
 * due. Newest workouts first.
 */
export function repsBegunWith(workouts: readonly Lifts[], key: string): number {
  let begun: GymSet[] = [];
  for (const workout of workouts) {
    const top = topSets(setsOf(workout, key));
    if (!top[0]) continue;
    if (begun[0] && top[0].weightLb !== begun[0].weightLb) break;
    begun = top;
  }
  return begun.length > 0 ? Math.min(...begun.map(begunReps)) : 0;
}

/** The sessions of a lift in a row that missed what was asked for, from the newest back; newest workouts first. */
export function missStreak(
  workouts: readonly Lifts[],
  key: string,
  rule = defaultRule(EXERCISE_BY_ID.get(key)),
): number {
  let streak = 0;
  for (const workout of workouts) {
    const top = topSets(setsOf(workout, key));
    if (top.length === 0) continue;
    const asked = top.filter(({ targetReps }) => targetReps !== undefined);
    if (missedReps(rule, asked) === 0) break;
    streak++;
  }
  return streak;
}

/** The streak that stood when the lift was last done. */
export function missesBeforeLast(workouts: readonly Lifts[], key: string, rule?: ProgressionRule): number {
  const last = workouts.findIndex((workout) => topSets(setsOf(workout, key)).length > 0);
  return missStreak(workouts.slice(last + 1), key, rule);
}
