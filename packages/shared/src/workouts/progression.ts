import { roundToMultiple, sumOf } from '../numbers';
import { counted } from '../words';
import type { Exercise } from './exercises/exercise-table';
import { EXERCISE_BY_ID } from './exercises/library';
import { exerciseKey } from './exercises/match-exercise';
import type { GymMuscle } from './muscles';
import { type ProgressionRule, ProgressionRuleSchema } from './program-records';
import { isHardSet, isWarmup } from './set-counting';
import type { GymExerciseLog, GymSet, GymWorkout } from './workout-records';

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

/** The working sets with the most weight: the next goal goes by them. */
function heaviestOf(sets: readonly GymSet[]): GymSet[] {
  const worked = sets.filter((set) => isHardSet(set) && (set.reps > 0 || set.weightLb > 0));
  const most = Math.max(...worked.map(({ weightLb }) => weightLb));
  return worked.filter(({ weightLb }) => weightLb === most);
}

/**
 * What to lift after the `last` sets of a lift; nothing when none of them was work.
 * `missesBefore` counts the missed sessions in a row before them.
 */
export function nextTarget(
  rule: ProgressionRule,
  last: readonly GymSet[],
  plannedReps: number,
  missesBefore = 0,
): ProgressionTarget | undefined {
  const topSets = heaviestOf(last);
  if (!topSets[0]) return undefined;
  const { weightLb } = topSets[0];

  const heavier = (reps: number) => ({ weightLb: weightLb + rule.incLb, reps, changed: true });
  const missed = (by: number, reps: number): ProgressionTarget => {
    const less = weightLb * (1 - rule.deloadPct / 100);
    // Five pounds are too coarse for a light weight: 20 lb less 10 % would stay 20 lb. No gym has less than 2.5.
    const steps = [roundToMultiple(less, 5), roundToMultiple(less, 2.5), Math.floor(less / 2.5) * 2.5];
    const lighter = steps.find((step) => step > 0 && step < weightLb);
    // Pull-ups without a weight have nothing to take off.
    if (missesBefore + 1 < rule.deloadAfter || lighter === undefined) {
      const note = `Missed ${counted(by, 'rep')}. Same weight next time.`;
      return { weightLb, reps, changed: false, note };
    }
    return {
      weightLb: lighter,
      reps,
      changed: true,
      deload: true,
      note: `Missed reps ${rule.deloadAfter} sessions in a row. Deload −${rule.deloadPct}%.`,
    };
  };

  if (rule.kind === 'custom') return { weightLb, reps: plannedReps, changed: false };

  if (rule.kind === 'linear') {
    const goal = Math.max(plannedReps, rule.repMin);
    const shortBy = sumOf(topSets, ({ reps, targetReps = goal }) => Math.max(0, targetReps - reps));
    return shortBy === 0 ? heavier(goal) : missed(shortBy, goal);
  }

  const fewest = Math.min(...topSets.map((set) => set.reps));
  // Whoever lifts no weight goes on with more reps.
  if (weightLb > 0 && fewest >= rule.repMax) return heavier(rule.repMin);
  if (fewest < rule.repMin) return missed(rule.repMin - fewest, rule.repMin);
  return { weightLb, reps: fewest + 1, changed: true };
}

type Lifts = Pick<GymWorkout, 'exercises'>;

/** The sets of a lift in a workout, as its first entry has them. */
const setsOf = ({ exercises }: Lifts, key: string): GymSet[] =>
  exercises.find((log: GymExerciseLog) => exerciseKey(log.name, log.exerciseId) === key)?.sets ?? [];

/**
 * The reps that a lift's weight was begun with: they go up from there until more weight is due. Without a weight those of
 * last time. Newest workouts first.
 */
export function repsBegunWith(workouts: readonly Lifts[], key: string): number {
  let begun: GymSet[] = [];
  for (const workout of workouts) {
    const sets = heaviestOf(setsOf(workout, key));
    if (!sets[0]) continue;
    if (begun[0] && sets[0].weightLb !== begun[0].weightLb) break;
    begun = sets;
    if (sets[0].weightLb === 0) break;
  }
  // A linear lift that fell short is to be tried again with the same goal.
  const isLinear = defaultRule(EXERCISE_BY_ID.get(key)).kind === 'linear';
  const reps = begun.map((set) => (isLinear && set.targetReps) || set.reps);
  return reps.length > 0 ? Math.min(...reps) : 0;
}

const missedTarget = (set: GymSet): boolean =>
  !isWarmup(set) && set.targetReps !== undefined && set.reps < set.targetReps;

/** The sessions of a lift in a row that missed a target, from the newest back; newest workouts first. */
export function missStreak(workouts: readonly Lifts[], key: string): number {
  let streak = 0;
  for (const workout of workouts) {
    const sets = setsOf(workout, key);
    if (sets.length === 0) continue;
    if (!sets.some(missedTarget)) break;
    streak++;
  }
  return streak;
}

/** The streak that stood when the lift was last done. */
export function missesBeforeLast(workouts: readonly Lifts[], key: string): number {
  const last = workouts.findIndex((workout) => setsOf(workout, key).length > 0);
  return missStreak(workouts.slice(last + 1), key);
}
