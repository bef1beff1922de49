import {
  asLastDone,
  type DayDate,
  EXERCISE_BY_ID,
  type GymProgramState,
  type GymWorkout,
  type ProgramCardio,
  type ProgramDef,
  type WorkoutTemplate,
} from '@brovik/shared';

const WEEKS = 8;

export const liftName = (exerciseId: string): string => EXERCISE_BY_ID.get(exerciseId)?.name ?? exerciseId;

/** Another program from today on. The user's own days and the weekly cardio stay for later. */
export const switchedTo = (
  programId: GymProgramState['programId'],
  today: DayDate,
  { customDays, cardio }: Partial<GymProgramState> = {},
): GymProgramState => ({
  programId,
  startedOn: today,
  weeks: WEEKS,
  ...(customDays && { customDays }),
  ...(cardio && { cardio }),
});

/** A cardio plan so many times a week; none takes it out. */
export function withCardio(program: GymProgramState, planId: string, perWeek: number): GymProgramState {
  const cardio = (program.cardio ?? []).flatMap((entry): ProgramCardio[] => {
    if (entry.planId !== planId) return [entry];
    return perWeek > 0 ? [{ planId, perWeek }] : [];
  });
  return { ...program, cardio };
}

const isFilled = ({ name, exercises }: WorkoutTemplate) => name.trim() !== '' && exercises.length > 0;

export const filledDays = (days: readonly WorkoutTemplate[]): WorkoutTemplate[] =>
  days.filter(isFilled).map((day) => ({ ...day, name: day.name.trim() }));

/** The user's own days as the program. Its weeks run on when it was a split of the user's own already. */
export const ownSplit = (
  days: readonly WorkoutTemplate[],
  today: DayDate,
  program?: GymProgramState,
): GymProgramState => ({
  programId: 'custom',
  startedOn: program?.programId === 'custom' ? program.startedOn : today,
  weeks: program?.weeks ?? WEEKS,
  customDays: filledDays(days),
  ...(program?.cardio && { cardio: program.cardio }),
});

const dayText = ({ name, exercises }: WorkoutTemplate): string =>
  `${name}: ${exercises.map(({ exerciseId, sets, reps }) => `${liftName(exerciseId)} ${sets}×${reps}`).join(', ')}`;

/** A program in words, for a message or a note, with the lifts that took another's place. */
export const programText = ({ name, days }: ProgramDef, workouts: readonly GymWorkout[]): string =>
  [`${name} — my Brovik program`, ...days.map((day) => dayText(asLastDone(day, workouts).template))].join(
    '\n',
  );
