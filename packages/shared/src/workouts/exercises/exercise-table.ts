import type { Equipment } from '../equipment';
import { type ExerciseCategory, type GymMuscle, MUSCLE_CATEGORY } from '../muscles';

/** An exercise of the library. */
export interface Exercise {
  /** Stored in workouts, program days and preferences: never change one. */
  id: string;
  name: string;
  equipment: Equipment;
  /** Trained directly; the first one decides the category. */
  primary: readonly GymMuscle[];
  /** Helping. */
  secondary: readonly GymMuscle[];
  /** Other names that people use, only for matching. */
  aliases: readonly string[];
  /** A line of advice on form. */
  cue?: string;
  /** Moves more than one joint. */
  compound: boolean;
  category: ExerciseCategory;
}

type Row<Id extends string> = readonly [
  id: Id,
  name: string,
  equipment: Equipment,
  primary: readonly [GymMuscle, ...GymMuscle[]],
  secondary: readonly GymMuscle[],
  compound?: 'compound',
];

/** The exercises of one subject; `aliases` and `cues` go by the ids of its rows. */
export function exerciseTable<const Id extends string>(table: {
  exercises: readonly Row<Id>[];
  aliases: { readonly [Each in NoInfer<Id>]?: readonly string[] };
  cues?: { readonly [Each in NoInfer<Id>]?: string };
}): Exercise[] {
  return table.exercises.map(([id, name, equipment, primary, secondary, compound]) => {
    const cue = table.cues?.[id];
    return {
      id,
      name,
      equipment,
      primary,
      secondary,
      aliases: table.aliases[id] ?? [],
      ...(cue && { cue }),
      compound: compound === 'compound',
      category: equipment === 'cardio' ? 'cardio' : MUSCLE_CATEGORY[primary[0]],
    };
  });
}
