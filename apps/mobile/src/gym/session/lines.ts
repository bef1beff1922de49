import {
  counted,
  dotted,
  type Exercise,
  exerciseKey,
  fmtTenths,
  GYM_MUSCLE_LABEL,
  type GymExerciseLog,
  type GymMuscle,
  type GymSet,
  type GymWorkout,
  isWarmup,
  loggedExercises,
  type MassUnit,
  workoutSets,
  workoutVolume,
} from '@brovik/shared';

import { fmtMass, loadText, wholeMass } from '@/store/mass';

import { fmtDuration, workoutMinutes } from './dates';
import { isWorkingSet, type LiveExercise } from './live-session';
import { lastWorkingSets, type PlannedLift } from './plan-lift';

/** Made once: a long list has hundreds of these lines. In any language: beside "62.5" a "29.120" would be a fraction. */
const WHOLE = new Intl.NumberFormat('en-US');

const same = (sets: readonly GymSet[]) =>
  sets.every(({ weightLb, reps }) => weightLb === sets[0]?.weightLb && reps === sets[0]?.reps);

/** "135 × 8", or "8 reps" without a load. */
export const setText = ({ weightLb, reps }: Pick<GymSet, 'weightLb' | 'reps'>, unit: MassUnit): string =>
  weightLb > 0 ? `${fmtMass(weightLb, unit)} × ${reps}` : counted(reps, 'rep');

/** "3 × 8 @ 100", "3 × 8 @ 100 · last set 110 × 6" or "100×8 · 110×6". */
export function setsLine(sets: readonly GymSet[], unit: MassUnit): string {
  const working = sets.filter((set) => !isWarmup(set));
  const last = working.at(-1);
  if (!last) return 'no sets';

  const short = ({ length, 0: first }: readonly GymSet[]) =>
    `${length} × ${first?.reps}${first?.weightLb ? ` @ ${fmtMass(first.weightLb, unit)}` : ''}`;
  if (same(working)) return short(working);
  const before = working.slice(0, -1);
  if (before.length > 1 && same(before)) return `${short(before)} · last set ${setText(last, unit)}`;
  return working.map((set) => setText(set, unit).replace(' × ', '×')).join(' · ');
}

/** The set whose weight was done most often. */
function commonSet(sets: readonly GymSet[]): GymSet | undefined {
  const timesOf = ({ weightLb }: GymSet) => sets.filter((set) => set.weightLb === weightLb).length;
  return sets.reduce<GymSet | undefined>(
    (best, set) => (best && timesOf(best) >= timesOf(set) ? best : set),
    undefined,
  );
}

/** "4 × 8 @ 135", or "3 × 8 +25" for a bodyweight lift: the load that its sets will suggest. */
export function plannedLine({ te, ex, target, last }: PlannedLift, unit: MassUnit): string {
  const done = commonSet(lastWorkingSets(last));
  const reps = target?.reps ?? (done?.reps || te.reps);
  const weightLb = target?.weightLb ?? done?.weightLb ?? 0;
  const load = weightLb ? ` ${ex?.equipment === 'bodyweight' ? '+' : '@ '}${loadText(weightLb, unit)}` : '';
  return `${te.sets} × ${reps}${load}`;
}

/** "3 × 8 @ 100 lb", with the weight as it is typed. */
export function liveLine({ sets, plannedReps }: LiveExercise, unit: MassUnit): string {
  const working = sets.filter(isWorkingSet);
  const weight = working.find((set) => set.weight.trim())?.weight;
  const reps = plannedReps ?? (working[0]?.reps || '–');
  return `${working.length} × ${reps}${weight ? ` @ ${weight} ${unit}` : ''}`;
}

/** "3 exercises": one that went on at another machine is still one. */
export const exerciseCount = (exercises: readonly Pick<GymExerciseLog, 'name' | 'exerciseId'>[]): string =>
  counted(new Set(exercises.map(({ name, exerciseId }) => exerciseKey(name, exerciseId))).size, 'exercise');

/** "52 min · 12,400 lb · 18 sets" */
export function liftLine(workout: GymWorkout, unit: MassUnit): string {
  const minutes = workoutMinutes(workout);
  const volume = wholeMass(workoutVolume(workout), unit);
  const sets = workoutSets(workout);
  return dotted(
    minutes === undefined ? exerciseCount(loggedExercises(workout)) : fmtDuration(minutes),
    volume > 0 && `${WHOLE.format(volume)} ${unit}`,
    sets > 0 && counted(sets, 'set'),
  );
}

const labelsOf = ({ primary, secondary }: Pick<Exercise, 'primary' | 'secondary'>) => [
  ...new Set([...primary, ...secondary].map((muscle: GymMuscle) => GYM_MUSCLE_LABEL[muscle])),
];

/** "Chest · shoulders · triceps" */
export const musclesLine = (exercise?: Exercise): string =>
  (exercise ? labelsOf(exercise) : [])
    .slice(0, 3)
    .map((label, place) => (place === 0 ? label : label.toLowerCase()))
    .join(' · ');

/** "chest, shoulders" */
export const mainMuscles = (exercise?: Exercise): string =>
  (exercise ? labelsOf(exercise) : []).slice(0, 2).join(', ').toLowerCase();

/** Over the figures of what was lifted. */
export const VOLUME_TITLE: Record<MassUnit, string> = { lb: 'Pounds lifted', kg: 'Kilograms lifted' };

/** "9,850", and from ten thousand on "12.4k". */
export function fmtK(lb: number, unit: MassUnit): string {
  const whole = wholeMass(lb, unit);
  return whole >= 10_000 ? `${fmtTenths(whole / 1000)}k` : WHOLE.format(whole);
}

/** For a line that may need a second one: each "·" goes with what follows it, and none is left alone at an end. */
export const wrapping = (line: string): string => line.replaceAll(' · ', ' ·\u00a0');
