import type { DayDate } from '../date-schemas';
import { exerciseKey } from './exercises/match-exercise';
import { loggedExercises } from './lifted-volume';
import type { WorkoutTemplate } from './program-records';
import { workoutName } from './workout-names';
import { newestFirst, oldestFirst } from './workout-order';
import type { GymSet, GymWorkout } from './workout-records';

/** A lift as it was last done. */
export interface LastDone {
  date: DayDate;
  /** Of its workout. */
  title: string;
  /** Also of the entries with which the workout came back to it. */
  sets: GymSet[];
  /** Carried over from an older entry when the last one has none. */
  avgHr?: number;
}

export function buildLastByExercise(workouts: readonly GymWorkout[]): Map<string, LastDone> {
  const last = new Map<string, LastDone>();
  for (const workout of oldestFirst(workouts)) {
    const { date, title } = workout;
    const begun = new Set<string>();
    for (const { name, exerciseId, sets, avgHr: own } of loggedExercises(workout)) {
      const key = exerciseKey(name, exerciseId);
      const before = last.get(key);
      const avgHr = own ?? before?.avgHr;
      const all = before && begun.has(key) ? [...before.sets, ...sets] : sets;
      begun.add(key);
      last.set(key, { date, title, sets: all, ...(avgHr !== undefined && { avgHr }) });
    }
  }
  return last;
}

export interface DatedNote {
  date: DayDate;
  text: string;
}

/** The newest note on every lift that has one. */
export function buildLastNoteByExercise(workouts: readonly GymWorkout[]): Map<string, DatedNote> {
  const notes = new Map<string, DatedNote>();
  for (const { date, exercises } of newestFirst(workouts)) {
    for (const { name, exerciseId, notes: note } of exercises) {
      const text = note?.trim();
      const key = text && exerciseKey(name, exerciseId);
      if (key && !notes.has(key)) notes.set(key, { date, text });
    }
  }
  return notes;
}

const plain = (title = ''): string => title.trim().toLowerCase();

/** The workouts run from a program day, newest first. */
export function runsOfTemplate(workouts: readonly GymWorkout[], { id, name }: WorkoutTemplate): GymWorkout[] {
  const title = plain(name);
  return newestFirst(
    workouts.filter((workout) => workout.templateId === id || plain(workout.title) === title),
  );
}

export const lastOfTemplate = (
  workouts: readonly GymWorkout[],
  template: WorkoutTemplate,
): GymWorkout | undefined => runsOfTemplate(workouts, template)[0];

/** The newest note on a workout of the same program day or, without one, of the same name. */
export function lastWorkoutNote(
  workouts: readonly GymWorkout[],
  { title, templateId }: { title?: string; templateId?: string },
): DatedNote | undefined {
  for (const workout of newestFirst(workouts)) {
    const sameDay = Boolean(templateId) && workout.templateId === templateId;
    const text = workout.notes?.trim();
    if (text && (sameDay || plain(workoutName(workout)) === plain(title)))
      return { date: workout.date, text };
  }
  return undefined;
}
