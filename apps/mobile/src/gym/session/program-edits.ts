import {
  clamp,
  EXERCISE_BY_ID,
  type GymProgramState,
  PROGRAMS,
  programDays,
  type TemplateExercise,
  type WorkoutTemplate,
} from '@brovik/shared';

import { isWorkingSet, type LiveExercise } from './live-session';
import { typedNumber } from './typed-number';

/** The lift of the program that an exercise stands for. */
const programLift = ({ swappedFrom, exerciseId }: LiveExercise) => (swappedFrom ?? { exerciseId }).exerciseId;

/** Whether the day has the lift or the one that it replaced. */
export const isPlanned = (day: WorkoutTemplate | undefined, exercise: LiveExercise): boolean =>
  day?.exercises.some((lift) => lift.exerciseId === programLift(exercise)) ?? false;

/** A day of the user's program, else of any built-in one. */
export const findDay = (program?: GymProgramState, id?: string): WorkoutTemplate | undefined =>
  [...programDays(program), ...PROGRAMS.flatMap(({ days }) => days)].find((day) => day.id === id);

/** "Every Push day", and "Every Home day" for one that is named so. */
export const everyDay = ({ name }: WorkoutTemplate): string =>
  `Every ${name}${/day$/i.test(name) ? '' : ' day'}`;

/** The program as the user's own, with one of its days changed. */
function withDay(
  state: GymProgramState,
  dayId: string,
  change: (lifts: TemplateExercise[]) => TemplateExercise[],
): GymProgramState {
  const customDays = programDays(state).map(
    (day): WorkoutTemplate => (day.id === dayId ? { ...day, exercises: change(day.exercises) } : day),
  );
  return { ...state, programId: 'custom', customDays, updatedAt: new Date().toISOString() };
}

function templateLift(exerciseId: string, exercise: LiveExercise): TemplateExercise {
  const { sets, plannedReps, fromReps = plannedReps } = exercise;
  const working = sets.filter(isWorkingSet);
  const reps = fromReps ?? working[0]?.targetReps ?? typedNumber(working[0]?.reps ?? '');
  return {
    exerciseId,
    sets: clamp(working.length || 3, 1, 12),
    reps: clamp(Math.round(reps || 10), 1, 50),
  };
}

/** Takes a session's new lifts into a program day, after the last of the lifts `before` them that is in it. */
export function programWith(
  state: GymProgramState,
  dayId: string,
  added: readonly LiveExercise[],
  before: readonly LiveExercise[],
): GymProgramState {
  return withDay(state, dayId, (lifts) => {
    const known = new Set(lifts.map((lift) => lift.exerciseId));
    const fresh = added.flatMap((exercise) => {
      const id = exercise.exerciseId ?? '';
      if (!EXERCISE_BY_ID.has(id) || known.has(id)) return [];
      known.add(id);
      return templateLift(id, exercise);
    });
    const places = before.map((exercise) =>
      lifts.findIndex((lift) => lift.exerciseId === programLift(exercise)),
    );
    const last = places.findLast((place) => place >= 0) ?? -1;
    return [...lifts.slice(0, last + 1), ...fresh, ...lifts.slice(last + 1)];
  });
}

export const programWithout = (state: GymProgramState, dayId: string, exerciseId: string): GymProgramState =>
  withDay(state, dayId, (lifts) => lifts.filter((lift) => lift.exerciseId !== exerciseId));

/** The place that an exercise has in the program day it was started from, if any. */
export function programSlot(
  state: GymProgramState,
  templateId: string | undefined,
  exercise: LiveExercise,
): { day: WorkoutTemplate; exerciseId: string } | undefined {
  const day = programDays(state).find(({ id }) => id === templateId);
  const exerciseId = programLift(exercise);
  return day && exerciseId && isPlanned(day, exercise) ? { day, exerciseId } : undefined;
}
