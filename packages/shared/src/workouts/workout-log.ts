/*
 * Defines the shape of a logged workout, the requests that create or change one, and the rotation
 * of workout types. The create schema is cut from the full record and the update schema from the
 * create schema, so a changed field or limit reaches all three. The rotation stands apart and
 * works on titles alone.
 */
import * as z from 'zod';
import { DayDateSchema, ISODateSchema } from '../date-schemas';
import { changesOf } from '../schemas';

export const WorkoutSetSchema = z.object({ weightLb: z.number().min(0), reps: z.int().min(0) });
export type WorkoutSet = z.infer<typeof WorkoutSetSchema>;

export const WorkoutExerciseSchema = z.object({
  name: z.string().min(1),
  sets: z.array(WorkoutSetSchema).default([]),
});
export type WorkoutExercise = z.infer<typeof WorkoutExerciseSchema>;

export const WorkoutSchema = z.object({
  id: z.string(),
  userId: z.string(),
  date: DayDateSchema,
  title: z.string().min(1),
  exercises: z.array(WorkoutExerciseSchema).default([]),
  rating: z.int().min(1).max(5).optional(),
  notes: z.string().optional(),
  createdAt: ISODateSchema,
});
export type Workout = z.infer<typeof WorkoutSchema>;

export type WorkoutResponse = { workout: Workout };
export type WorkoutsResponse = { workouts: Workout[] };

/**
 * Leaves out the fields a client does not set; if sent anyway, they are stripped by the parse
 * rather than rejected.
 */
export const CreateWorkoutRequestSchema = WorkoutSchema.omit({ id: true, userId: true, createdAt: true });
export type CreateWorkoutRequest = z.infer<typeof CreateWorkoutRequestSchema>;

export const UpdateWorkoutRequestSchema = changesOf(CreateWorkoutRequestSchema);
export type UpdateWorkoutRequest = z.infer<typeof UpdateWorkoutRequestSchema>;

export const WORKOUT_TYPES = ['Push', 'Pull', 'Legs', 'Full Body', 'Upper', 'Lower'] as const;
export type WorkoutType = (typeof WORKOUT_TYPES)[number];

/**
 * Keys must be lower case and trimmed, because titles are looked up that way. Legs needs no entry:
 * the fallback already gives "Push".
 */
const NEXT_TYPE = new Map<string, WorkoutType>([
  ['push', 'Pull'],
  ['pull', 'Legs'],
  ['upper', 'Lower'],
  ['lower', 'Upper'],
  ['full body', 'Full Body'],
]);

/** The type that follows a workout of this title or type; anything unknown starts over with "Push". */
export function nextWorkoutType(last?: string): WorkoutType {
  return NEXT_TYPE.get(last?.trim().toLowerCase() ?? '') ?? 'Push';
}
