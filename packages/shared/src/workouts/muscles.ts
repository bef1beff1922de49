/*
 * Defines the muscles and the lift categories, with their labels and the table that joins them.
 * The schema and the type both derive from the one list of names, and a table keyed by that type
 * fails to compile when a muscle is missing from it. A second, shorter list names the target
 * muscles; it is checked against the first and still keeps its literal names for a narrower type.
 */
import * as z from 'zod';

/** Lists and maps that walk the muscles keep this order. */
export const GYM_MUSCLES = [
  'traps',
  'delts',
  'rear_delts',
  'chest',
  'biceps',
  'triceps',
  'forearms',
  'abs',
  'obliques',
  'lats',
  'lower_back',
  'glutes',
  'quads',
  'adductors',
  'hamstrings',
  'calves',
] as const;
export const GymMuscleSchema = z.enum(GYM_MUSCLES);
export type GymMuscle = z.infer<typeof GymMuscleSchema>;

export const GYM_MUSCLE_LABEL: Record<GymMuscle, string> = {
  traps: 'Traps',
  delts: 'Shoulders',
  rear_delts: 'Rear delts',
  chest: 'Chest',
  biceps: 'Biceps',
  triceps: 'Triceps',
  forearms: 'Forearms',
  abs: 'Abs',
  obliques: 'Obliques',
  lats: 'Back',
  lower_back: 'Lower back',
  glutes: 'Glutes',
  quads: 'Quads',
  adductors: 'Adductors',
  hamstrings: 'Hamstrings',
  calves: 'Calves',
};

/** The muscles with weekly targets and scan scores; the others only count in volume. */
export const TARGET_MUSCLES = [
  'chest',
  'lats',
  'delts',
  'rear_delts',
  'biceps',
  'triceps',
  'abs',
  'quads',
  'hamstrings',
  'glutes',
  'calves',
] as const satisfies readonly GymMuscle[];
export type TargetMuscle = (typeof TARGET_MUSCLES)[number];

/**
 * Calls the function once for each target muscle, in the list's order, and keys the results by
 * muscle. The cast is needed because Object.fromEntries types its keys as plain strings; it holds
 * since each target muscle gets an entry.
 */
export const byTargetMuscle = <Value>(value: (muscle: TargetMuscle) => Value) =>
  Object.fromEntries(TARGET_MUSCLES.map((muscle) => [muscle, value(muscle)])) as Record<TargetMuscle, Value>;

export type ExerciseCategory = 'chest' | 'back' | 'legs' | 'shoulders' | 'arms' | 'core' | 'cardio';

export const EXERCISE_CATEGORIES: readonly { value: ExerciseCategory; label: string }[] = [
  { value: 'chest', label: 'Chest' },
  { value: 'back', label: 'Back' },
  { value: 'legs', label: 'Legs' },
  { value: 'shoulders', label: 'Shoulders' },
  { value: 'arms', label: 'Arms' },
  { value: 'core', label: 'Core' },
  { value: 'cardio', label: 'Cardio' },
];

/**
 * No muscle leads to cardio: that category can only be set on a lift itself.
 */
export const MUSCLE_CATEGORY: Record<GymMuscle, ExerciseCategory> = {
  traps: 'back',
  delts: 'shoulders',
  rear_delts: 'back',
  chest: 'chest',
  biceps: 'arms',
  triceps: 'arms',
  forearms: 'arms',
  abs: 'core',
  obliques: 'core',
  lats: 'back',
  lower_back: 'back',
  glutes: 'legs',
  quads: 'legs',
  adductors: 'legs',
  hamstrings: 'legs',
  calves: 'legs',
};
