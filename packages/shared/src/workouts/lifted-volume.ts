import type { DayDate } from '../date-schemas';
import { addDaysIso, weekStart } from '../dates';
import { sumOf } from '../numbers';
import { isAssisted } from './exercises/library';
import { exerciseKey } from './exercises/match-exercise';
import { isWarmup } from './set-counting';
import type { GymExerciseLog, GymSet, GymWorkout } from './workout-records';

type Lifts = Pick<GymWorkout, 'exercises'>;
type DatedLifts = Pick<GymWorkout, 'date' | 'exercises'>;

export const loggedExercises = ({ exercises }: Lifts): GymExerciseLog[] =>
  exercises.filter(({ sets }) => sets.length > 0);

/** An entry's sets with the weight that was lifted: what helps with pull-ups is none. */
export const liftedSets = ({ name, exerciseId, sets }: GymExerciseLog): GymSet[] =>
  isAssisted(exerciseKey(name, exerciseId)) ? sets.map((set) => ({ ...set, weightLb: 0 })) : sets;

/** Pounds lifted, done or not. */
export function setVolume(sets: readonly GymSet[]): number {
  let volume = 0;
  for (const set of sets) if (!isWarmup(set)) volume += set.weightLb * set.reps;
  return volume;
}

export const workoutVolume = ({ exercises }: Lifts): number =>
  sumOf(exercises, (log) => setVolume(liftedSets(log)));

export const workoutSets = ({ exercises }: Lifts): number =>
  sumOf(exercises, ({ sets }) => sets.filter((set) => !isWarmup(set)).length);

/** Weeks in a row with a workout; the running week breaks nothing while it has none. */
export function weekStreak(workouts: readonly Pick<GymWorkout, 'date'>[], today: DayDate): number {
  const trained = new Set(workouts.map(({ date }) => weekStart(date)));
  const before = (week: DayDate) => addDaysIso(week, -7);
  let week = weekStart(today);
  if (!trained.has(week)) week = before(week);
  let streak = 0;
  for (; trained.has(week); week = before(week)) streak++;
  return streak;
}

/** The volume of each slot, in the order given; workouts outside all of them are left out. */
function volumeBySlot(
  slots: string[],
  workouts: readonly DatedLifts[],
  slotOf: (day: DayDate) => string,
): Map<string, number> {
  const volumes = new Map(slots.map((slot) => [slot, 0]));
  for (const workout of workouts) {
    const slot = slotOf(workout.date);
    const volume = volumes.get(slot);
    if (volume !== undefined) volumes.set(slot, volume + workoutVolume(workout));
  }
  return volumes;
}

export interface WeekVolume {
  /** Its Monday. */
  week: DayDate;
  volume: number;
}

/** The last weeks up to this one, oldest first. */
export function weeklyVolume(workouts: readonly DatedLifts[], today: DayDate, weeks = 8): WeekVolume[] {
  const last = weekStart(today);
  const slots = Array.from({ length: weeks }, (_, index) => addDaysIso(last, 7 * (index + 1 - weeks)));
  return Array.from(volumeBySlot(slots, workouts, weekStart), ([week, volume]) => ({ week, volume }));
}

export interface MonthVolume {
  /** "YYYY-MM". */
  month: string;
  volume: number;
}

const monthOf = (day: DayDate): string => day.slice(0, 7);

/** The last months up to this one, oldest first. */
export function monthlyVolume(workouts: readonly DatedLifts[], today: DayDate, months = 5): MonthVolume[] {
  const slots: string[] = [];
  for (let month = monthOf(today); slots.length < months; month = monthOf(addDaysIso(`${month}-01`, -1))) {
    slots.unshift(month);
  }
  return Array.from(volumeBySlot(slots, workouts, monthOf), ([month, volume]) => ({ month, volume }));
}
