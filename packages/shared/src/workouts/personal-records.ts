import type { DayDate } from '../date-schemas';
import { weekStart } from '../dates';
import { EXERCISE_BY_ID } from './exercises/library';
import { exerciseKey } from './exercises/match-exercise';
import { liftedSets, loggedExercises } from './lifted-volume';
import { lastMachine, machineOf, onMachine } from './machines';
import { isHardSet } from './set-counting';
import { oldestFirst } from './workout-order';
import type { GymExerciseLog, GymSet, GymWorkout } from './workout-records';

/** The estimated one-rep maximum, by Epley. */
export function epley1RM(weight: number, reps: number): number {
  if (weight <= 0 || reps <= 0) return 0;
  return reps === 1 ? weight : weight * (1 + reps / 30);
}

export interface EstimatedSet {
  set: GymSet;
  e1rm: number;
}

/** The sets of an entry that can make a record. */
export const estimatedSets = (log: GymExerciseLog): EstimatedSet[] =>
  liftedSets(log)
    .filter(isHardSet)
    .map((set) => ({ set, e1rm: epley1RM(set.weightLb, set.reps) }))
    .filter(({ e1rm }) => e1rm > 0);

/** The highest estimated maximum of an entry, or 0. */
export const topEstimate = (log: GymExerciseLog): number =>
  Math.max(0, ...estimatedSets(log).map(({ e1rm }) => e1rm));

export interface PersonalRecord {
  key: string;
  name: string;
  /** The heaviest weight, and the most reps done with it. */
  bestWeightLb: number;
  bestWeightReps: number;
  /** The best estimated maximum, its day and its set; 0 while no set made one. */
  best1RM: number;
  best1RMDate: DayDate;
  bestSet: { weightLb: number; reps: number };
  lastDate: DayDate;
  /** Entries with sets. */
  timesTrained: number;
}

/** The records of every lift, by its key. */
export function computePRs(workouts: readonly GymWorkout[]): Map<string, PersonalRecord> {
  const records = new Map<string, PersonalRecord>();
  for (const workout of oldestFirst(workouts)) {
    for (const log of loggedExercises(workout)) {
      const { date } = workout;
      const { name, exerciseId } = log;
      const key = exerciseKey(name, exerciseId);
      const record = records.get(key) ?? {
        key,
        name: EXERCISE_BY_ID.get(key)?.name ?? name.trim(),
        bestWeightLb: 0,
        bestWeightReps: 0,
        best1RM: 0,
        best1RMDate: date,
        bestSet: { weightLb: 0, reps: 0 },
        lastDate: date,
        timesTrained: 0,
      };
      records.set(key, record);
      record.timesTrained++;
      record.lastDate = date;
      for (const set of estimatedSets(log)) addToRecord(record, set, date);
    }
  }
  return records;
}

function addToRecord(record: PersonalRecord, { set, e1rm }: EstimatedSet, date: DayDate): void {
  const { weightLb, reps } = set;
  if (weightLb > record.bestWeightLb || (weightLb === record.bestWeightLb && reps > record.bestWeightReps)) {
    record.bestWeightLb = weightLb;
    record.bestWeightReps = reps;
  }
  if (e1rm > record.best1RM) {
    record.best1RM = e1rm;
    record.best1RMDate = date;
    record.bestSet = { weightLb, reps };
  }
}

/** A record that a workout set. */
export interface NewPR {
  key: string;
  name: string;
  weightLb: number;
  reps: number;
  e1rm: number;
  /** The best before. */
  prev: number;
}

/** Pounds by which a new maximum must beat the old one. */
export const PR_MARGIN_LB = 0.5;

/**
 * The records that a workout set over the ones before it, largest gain first. A first time is none, nor is one on another
 * machine: each has its own numbers.
 */
export function detectPRs(workout: GymWorkout, earlier: readonly GymWorkout[]): NewPR[] {
  const records = computePRs(earlier);
  // A workout may have come back to a lift.
  const found = new Map<string, NewPR>();
  for (const exercise of workout.exercises) {
    const { name, exerciseId } = exercise;
    const key = exerciseKey(name, exerciseId);
    const machine = machineOf(exercise);
    const place = `${key} ${machine}`;
    const past = onMachine(earlier, key, machine);
    const prev = (past === earlier ? records : computePRs(past)).get(key)?.best1RM ?? 0;
    if (prev === 0) continue;
    for (const { set, e1rm } of estimatedSets(exercise)) {
      const { weightLb, reps } = set;
      const best = found.get(place)?.e1rm ?? prev + PR_MARGIN_LB;
      if (e1rm > best) found.set(place, { key, name, weightLb, reps, e1rm, prev });
    }
  }
  return [...found.values()].sort((a, b) => b.e1rm - b.prev - (a.e1rm - a.prev));
}

export interface WeekMaximum {
  /** Its Monday. */
  week: DayDate;
  e1rm: number;
  /** The day of that best. */
  date: DayDate;
}

/** A lift's best estimated maximum of each week on the machine that was used last, oldest first. */
export function e1rmByWeek(
  workouts: readonly Pick<GymWorkout, 'date' | 'exercises'>[],
  key: string,
): WeekMaximum[] {
  const best = new Map<string, WeekMaximum>();
  const machine = lastMachine(workouts, key);
  for (const { date, exercises } of workouts) {
    for (const log of exercises) {
      if (exerciseKey(log.name, log.exerciseId) !== key || machineOf(log) !== machine) continue;
      const week = weekStart(date);
      const e1rm = topEstimate(log);
      if (e1rm > (best.get(week)?.e1rm ?? 0)) best.set(week, { week, e1rm, date });
    }
  }
  return [...best.values()].sort((a, b) => (a.week < b.week ? -1 : 1));
}
