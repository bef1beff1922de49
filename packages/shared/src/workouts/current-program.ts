/*
 * Turns the saved program state into the days to train and the program to show. A built-in id is
 * looked up in PROGRAMS, while 'custom' brings its own days. The name of a custom program is
 * decided in order: `madeFrom` first, then a built-in program with the same day ids, then the
 * general custom name.
 */
import { PROGRAMS, type ProgramDef } from './built-in-programs';
import type { GymProgramState, WorkoutTemplate } from './program-records';

const builtIn = (id: string): ProgramDef | undefined => PROGRAMS.find((program) => program.id === id);

export function programDays(state?: GymProgramState): WorkoutTemplate[] {
  if (!state) return [];
  if (state.programId === 'custom') return state.customDays ?? [];
  return builtIn(state.programId)?.days ?? [];
}

/** The program that the user follows, as it is shown. */
export function programDef(state?: GymProgramState): ProgramDef | undefined {
  if (!state) return undefined;
  if (state.programId !== 'custom') {
    const program = builtIn(state.programId);
    // An unknown id stays undefined instead of becoming an object with only daysPerWeek.
    return program && { ...program, daysPerWeek: state.daysPerWeek ?? program.daysPerWeek };
  }

  const days = programDays(state);
  const id = 'custom';
  const daysPerWeek = Math.max(1, days.length);
  if (state.madeFrom) return { id, name: 'Made for you', daysPerWeek, blurb: 'From your check-in', days };

  // A built-in program that the user edited keeps its days' ids, and so its name.
  const edited = PROGRAMS.find(
    (program) =>
      program.days.length === days.length && program.days.every((day, index) => day.id === days[index]?.id),
  );
  // The spread comes first so that the custom id and days replace the built-in ones.
  if (edited) return { ...edited, id, days, daysPerWeek: state.daysPerWeek ?? edited.daysPerWeek };
  return { id, name: 'My custom split', daysPerWeek, blurb: 'Made from the library', days };
}
