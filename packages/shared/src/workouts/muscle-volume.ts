import type { DayDate } from '../date-schemas';
import { addDaysIso } from '../dates';
import type { Exercise } from './exercises/exercise-table';
import { EXERCISE_BY_ID } from './exercises/library';
import { matchExercise, trainedAs } from './exercises/match-exercise';
import { GYM_MUSCLES, type GymMuscle } from './muscles';
import type { WorkoutTemplate } from './program-records';
import { isHardSet } from './set-counting';
import type { GymExerciseLog, GymWorkout } from './workout-records';

/** Sets in halves; a muscle without any has no entry. */
export type MuscleSets = Partial<Record<GymMuscle, number>>;

/** The range of weekly sets that a muscle should get. */
export const WEEKLY_SETS_MIN = 10;
export const WEEKLY_SETS_MAX = 20;

export type VolumeZone = 'none' | 'under' | 'range' | 'max';

export function volumeZone(weeklySets: number): VolumeZone {
  if (weeklySets <= 0) return 'none';
  if (weeklySets < WEEKLY_SETS_MIN) return 'under';
  return weeklySets < WEEKLY_SETS_MAX ? 'range' : 'max';
}

/** The lifts whose muscles are known, each with the sets that count. */
function* countedLifts(exercises: readonly GymExerciseLog[]): Generator<{ lift: Exercise; sets: number }> {
  for (const { name, exerciseId, sets } of exercises) {
    const lift = trainedAs(name, exerciseId);
    if (!lift || lift.category === 'cardio') continue;
    const count = sets.filter(isHardSet).length;
    if (count > 0) yield { lift, sets: count };
  }
}

/** Adds the sets of a lift: whole for the muscles that it trains, half for those that help. */
function addLiftSets(total: MuscleSets, lift: Exercise, sets: number): void {
  const add = (muscle: GymMuscle, more: number) => {
    total[muscle] = (total[muscle] ?? 0) + more;
  };
  for (const muscle of lift.primary) add(muscle, sets);
  for (const muscle of lift.secondary) add(muscle, sets / 2);
}

export function setsPerMuscle(workouts: readonly { exercises: readonly GymExerciseLog[] }[]): MuscleSets {
  const total: MuscleSets = {};
  for (const { exercises } of workouts) {
    for (const { lift, sets } of countedLifts(exercises)) addLiftSets(total, lift, sets);
  }
  return total;
}

/** What a program's days give each muscle. */
export function plannedSetsPerMuscle(days: readonly Pick<WorkoutTemplate, 'exercises'>[]): MuscleSets {
  const total: MuscleSets = {};
  for (const { exerciseId, sets } of days.flatMap(({ exercises }) => exercises)) {
    const lift = EXERCISE_BY_ID.get(exerciseId);
    if (lift) addLiftSets(total, lift, sets);
  }
  return total;
}

/** Sets a week, over the 28 days that end on `today`. */
export function setsPerMuscleAvg4w(
  workouts: readonly Pick<GymWorkout, 'date' | 'exercises'>[],
  today: DayDate,
): MuscleSets {
  const first = addDaysIso(today, -27);
  const total = setsPerMuscle(workouts.filter(({ date }) => first <= date && date <= today));
  const average: MuscleSets = {};
  for (const muscle of GYM_MUSCLES) {
    const sets = total[muscle];
    if (sets) average[muscle] = sets / 4;
  }
  return average;
}

/** What trained a muscle in a workout. */
export interface MuscleSource {
  direct: { name: string; sets: number }[];
  helped: string[];
}

export function muscleSources({
  exercises,
}: Pick<GymWorkout, 'exercises'>): Partial<Record<GymMuscle, MuscleSource>> {
  const sources: Partial<Record<GymMuscle, MuscleSource>> = {};
  const sourceOf = (muscle: GymMuscle): MuscleSource => {
    sources[muscle] ??= { direct: [], helped: [] };
    return sources[muscle];
  };
  for (const { lift, sets } of countedLifts(exercises)) {
    for (const muscle of lift.primary) sourceOf(muscle).direct.push({ name: lift.name, sets });
    for (const muscle of lift.secondary) sourceOf(muscle).helped.push(lift.name);
  }
  return sources;
}

const DIRECT = 1;
const HELPING = 0.55;

/** How strongly a list of lifts works each muscle: what the body figure colours. */
export function sessionIntensity(exerciseIds: readonly string[]): Partial<Record<GymMuscle, number>> {
  const intensity: Partial<Record<GymMuscle, number>> = {};
  for (const id of exerciseIds) {
    const lift = matchExercise(id, id);
    for (const muscle of lift?.secondary ?? []) intensity[muscle] ??= HELPING;
    for (const muscle of lift?.primary ?? []) intensity[muscle] = DIRECT;
  }
  return intensity;
}
