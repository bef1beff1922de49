import * as z from 'zod';
import { DayDateSchema } from '../date-schemas';
import { changesOf, textUpTo } from '../schemas';
import { CardioBlockSchema } from './cardio-records';

const amount = z.number().min(0);
const count = z.int().min(0);

/** Only warm-ups are special: they count in no volume, set count, record or progression. */
export const SetKindSchema = z.enum(['warmup', 'working', 'drop', 'failure']);
export type SetKind = z.infer<typeof SetKindSchema>;

/** Weights are in pounds, here and in every other record, whatever unit the user sees. */
export const GymSetSchema = z.object({
  /** 0 for bodyweight. */
  weightLb: amount,
  reps: count,
  /** A set without a kind is a working set. */
  kind: SetKindSchema.optional(),
  rpe: z.number().min(1).max(10).optional(),
  /** After the set. */
  restSec: count.optional(),
  /** A set counts as done unless this is false. */
  done: z.boolean().optional(),
  targetReps: count.optional(),
  /** The weight that they were asked for with. */
  targetLb: amount.optional(),
  /** Planned as an all-out set: as many reps as possible. */
  amrap: z.boolean().optional(),
});
export type GymSet = z.infer<typeof GymSetSchema>;

export const MAX_EXERCISE_SEC = 6 * 3600;
export const EXERCISE_HR = { min: 30, max: 250 } as const;

/** Which of a gym's machines for one lift: a capital letter. */
export const MachineLetterSchema = z.string().regex(/^[A-Z]$/);

export const GymExerciseLogSchema = z.object({
  name: z.string().min(1),
  exerciseId: z.string().optional(),
  sets: z.array(GymSetSchema).default([]),
  notes: textUpTo(1000).optional(),
  /** Shared by the members of a superset. */
  superset: textUpTo(8).optional(),
  durationSec: count.max(MAX_EXERCISE_SEC).optional(),
  avgHr: z.int().min(EXERCISE_HR.min).max(EXERCISE_HR.max).optional(),
  /** The planned lift that this one replaced. */
  swappedFrom: textUpTo(80).optional(),
  machine: MachineLetterSchema.optional(),
});
export type GymExerciseLog = z.infer<typeof GymExerciseLogSchema>;

export const CardioFieldsSchema = z.object({
  /** "lifting" or absent for a lifting workout. */
  activity: z.string().optional(),
  /** Where an imported workout came from, and its id there. */
  source: z.string().optional(),
  externalId: z.string().optional(),
  distanceMi: amount.optional(),
  avgHr: z.number().optional(),
  maxHr: z.number().optional(),
  kcal: z.number().optional(),
  splitsSecPerMi: z.array(z.number()).optional(),
  /** Latitude and longitude of each point. */
  route: z.array(z.tuple([z.number(), z.number()])).optional(),
  autoPosted: z.boolean().optional(),
});
export type CardioFields = z.infer<typeof CardioFieldsSchema>;

export const WorkoutSpotSchema = z.object({
  lat: z.number().min(-90).max(90),
  lng: z.number().min(-180).max(180),
});
export type WorkoutSpot = z.infer<typeof WorkoutSpotSchema>;

export const MAX_CARDIO_BLOCKS = 10;

/** A workout as the app sends it. */
export const GymWorkoutInputSchema = CardioFieldsSchema.extend({
  date: DayDateSchema,
  title: z.string().min(1),
  exercises: z.array(GymExerciseLogSchema).default([]),
  rating: z.int().min(1).max(5).optional(),
  notes: z.string().optional(),
  /** Of the squad post. */
  caption: textUpTo(60).optional(),
  startedAt: z.string().optional(),
  endedAt: z.string().optional(),
  durationMin: amount.optional(),
  /** The program day it was run from. */
  templateId: z.string().optional(),
  shareToSquad: z.boolean().optional(),
  private: z.boolean().optional(),
  cardio: z.array(CardioBlockSchema).max(MAX_CARDIO_BLOCKS).optional(),
  spots: z.array(WorkoutSpotSchema).max(2).optional(),
});
export type GymWorkoutInput = z.infer<typeof GymWorkoutInputSchema>;

export const GymWorkoutPatchSchema = changesOf(GymWorkoutInputSchema);
export type GymWorkoutPatch = z.infer<typeof GymWorkoutPatchSchema>;

/** A saved workout. */
export const GymWorkoutSchema = GymWorkoutInputSchema.extend({ id: z.string(), createdAt: z.string() });
export type GymWorkout = z.infer<typeof GymWorkoutSchema>;

export type GymWorkoutResponse = { workout: GymWorkout };
export type GymWorkoutsResponse = { workouts: GymWorkout[] };

/** Whether a workout was begun as cardio. */
export const isCardio = ({ activity }: Pick<CardioFields, 'activity'>): boolean =>
  Boolean(activity) && activity !== 'lifting';

/** Whether it was one of lifting: of what was begun as such, only the cardio may have been done. */
export const isLifting = (workout: Pick<GymWorkout, 'activity' | 'exercises' | 'cardio'>): boolean =>
  !isCardio(workout) && (workout.exercises.length > 0 || !workout.cardio?.length);
