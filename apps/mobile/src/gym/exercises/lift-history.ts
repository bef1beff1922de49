import {
  addDaysIso,
  asLastDone,
  buildLastByExercise,
  type DayDate,
  daysBetween,
  EXERCISE_BY_ID,
  e1rmByWeek,
  estimatedSets,
  exerciseKey,
  type GymExerciseLog,
  type GymPrefs,
  type GymProgramState,
  type GymSet,
  type GymWorkout,
  type MassUnit,
  machineOf,
  PR_MARGIN_LB,
  programDays,
  topEstimate,
  weekStart,
} from '@brovik/shared';

import { asBefore } from '@/gym/session';
import { wholeChange } from '@/store/mass';

/** Of a lift's trend, with the one under way. */
const TREND_WEEKS = 12;

export interface LiftEntry {
  workout: GymWorkout;
  log: GymExerciseLog;
}

/** A lift's entries that say something, newest first. A workout has several where it went on at another machine. */
export const liftEntries = (workouts: readonly GymWorkout[], key: string): LiftEntry[] =>
  workouts.flatMap((workout) =>
    workout.exercises
      .filter(({ name, exerciseId }) => exerciseKey(name, exerciseId) === key)
      .filter((log) => log.sets.length > 0 || log.notes?.trim())
      .map((log) => ({ workout, log }))
      .toReversed(),
  );

/** What a lift's reps go up from: those of the program, else those that its weight was begun with. */
export function startReps(
  workouts: readonly GymWorkout[],
  key: string,
  prefs: GymPrefs,
  program?: GymProgramState,
): number {
  const planned = programDays(program)
    .flatMap((day) => asLastDone(day, workouts).template.exercises)
    .find(({ exerciseId }) => exerciseId === key);
  return (planned ?? asBefore(key, workouts, prefs, buildLastByExercise(workouts).get(key))).reps;
}

/** What an estimated maximum leaves out: how much of the body a lift moves, too, is nowhere known. */
export const maximumBasis = (key: string): string =>
  EXERCISE_BY_ID.get(key)?.equipment === 'bodyweight' ? ' by the added weight alone' : '';

export interface BestSet {
  set: GymSet;
  date: DayDate;
  estimate: number;
}

/** Of a lift's entries, newest first, on the machine that was used last. */
export function bestSet(entries: readonly LiftEntry[]): BestSet | undefined {
  let best: BestSet | undefined;
  for (const { workout, log } of entries) {
    if (entries[0] && machineOf(log) !== machineOf(entries[0].log)) continue;
    for (const { set, e1rm } of estimatedSets(log)) {
      if (e1rm > (best?.estimate ?? 0)) best = { set, date: workout.date, estimate: e1rm };
    }
  }
  return best;
}

/** The entries that clearly beat all earlier workouts' of their lift. The first time is no record. */
export function recordLogs(
  newestFirst: readonly Pick<GymWorkout, 'exercises'>[],
): ReadonlySet<GymExerciseLog> {
  const records = new Set<GymExerciseLog>();
  const bests = new Map<string, number>();
  for (const { exercises } of newestFirst.toReversed()) {
    const done = exercises.map((log) => ({
      log,
      // Each machine has its own numbers.
      key: `${exerciseKey(log.name, log.exerciseId)} ${machineOf(log)}`,
      top: topEstimate(log),
    }));
    for (const { log, key, top } of done) {
      const best = bests.get(key) ?? 0;
      if (best > 0 && top > best + PR_MARGIN_LB) records.add(log);
    }
    for (const { key, top } of done) bests.set(key, Math.max(top, bests.get(key) ?? 0));
  }
  return records;
}

/** The Monday with which lifts' trends begin. */
export const trendStart = (today: DayDate): DayDate => addDaysIso(weekStart(today), -7 * (TREND_WEEKS - 1));

export interface MaximumTrend {
  /** Estimated maxima in pounds, a week each. */
  values: number[];
  gain: number;
  weeks: number;
}

/** Of the last weeks, or of older ones where those say too little. */
export function maximumTrend(
  workouts: readonly GymWorkout[],
  key: string,
  today: DayDate,
  unit: MassUnit,
): MaximumTrend {
  const all = e1rmByWeek(workouts, key);
  const since = trendStart(today);
  const recent = all.filter(({ week }) => week >= since);
  const series = recent.length > 1 ? recent : all.slice(-TREND_WEEKS);
  const [first, last] = [series[0], series.at(-1)];
  const values = series.map(({ e1rm }) => e1rm);
  if (!first || !last || first === last) return { values, gain: 0, weeks: 0 };
  return {
    values,
    gain: wholeChange(first.e1rm, last.e1rm, unit),
    weeks: Math.max(1, Math.round(daysBetween(first.week, last.week) / 7)),
  };
}
