import * as z from 'zod';
import { textUpTo } from '../schemas';

export const CARDIO_TYPES = [
  'run',
  'bike',
  'row',
  'walk',
  'stairs',
  'elliptical',
  'swim',
  'hiit',
  'yoga',
  'mobility',
  'other',
] as const;
export const CardioTypeSchema = z.enum(CARDIO_TYPES);
export type CardioType = z.infer<typeof CardioTypeSchema>;

export const CARDIO_TYPE_LABEL: Record<CardioType, string> = {
  run: 'Run',
  bike: 'Bike',
  row: 'Row',
  walk: 'Walk',
  stairs: 'Stairs',
  elliptical: 'Elliptical',
  swim: 'Swim',
  hiit: 'HIIT',
  yoga: 'Yoga',
  mobility: 'Mobility',
  other: 'Other',
};

/** The `activity` of a workout that is nothing but cardio of this kind. */
export const CARDIO_ACTIVITY: Record<CardioType, string> = {
  run: 'running',
  bike: 'cycling',
  row: 'rowing',
  walk: 'walking',
  stairs: 'stairs',
  elliptical: 'elliptical',
  swim: 'swimming',
  hiit: 'hiit',
  yoga: 'yoga',
  mobility: 'mobility',
  other: 'cardio',
};

const planId = z.string().max(64);
const name = textUpTo(60, z.string().trim().min(1));

export const CardioIntervalsSchema = z.object({
  warmupMin: z.number().min(0).max(60),
  /** The hard parts. */
  reps: z.int().min(1).max(40),
  workSec: z.int().min(5).max(3600),
  /** Between two hard parts. */
  restSec: z.int().min(0).max(3600),
  cooldownMin: z.number().min(0).max(60),
});
export type CardioIntervals = z.infer<typeof CardioIntervalsSchema>;

/** Steady for so many minutes, or in intervals; where a plan has both, the intervals hold. */
export const CardioPlanSchema = z
  .object({
    id: planId.min(1),
    name,
    type: CardioTypeSchema,
    minutes: z.number().min(1).max(600).optional(),
    intervals: CardioIntervalsSchema.optional(),
    cue: textUpTo(120).optional(),
  })
  .refine((plan) => plan.minutes !== undefined || plan.intervals !== undefined, {
    error: 'A plan needs minutes or intervals',
  });
export type CardioPlan = z.infer<typeof CardioPlanSchema>;

/** Where the cardio sits in its workout: before the lifting, after it, or instead of it. */
export const CardioPlacementSchema = z.enum(['warmup', 'finisher', 'session']);
export type CardioPlacement = z.infer<typeof CardioPlacementSchema>;

export const CARDIO_LIMITS = { minutes: 600, distanceMi: 200, minHr: 30, maxHr: 240, rounds: 40 } as const;

/** Cardio done inside a workout. */
export const CardioBlockSchema = z.object({
  planId: planId.optional(),
  name,
  type: CardioTypeSchema,
  placement: CardioPlacementSchema,
  minutes: z.number().min(0).max(CARDIO_LIMITS.minutes),
  distanceMi: z.number().min(0).max(CARDIO_LIMITS.distanceMi).optional(),
  avgHr: z.int().min(CARDIO_LIMITS.minHr).max(CARDIO_LIMITS.maxHr).optional(),
  /** Hard parts done of an interval plan. */
  rounds: z.int().min(0).max(CARDIO_LIMITS.rounds).optional(),
});
export type CardioBlock = z.infer<typeof CardioBlockSchema>;

/** Cardio that the program asks for every week. */
export const ProgramCardioSchema = z.object({ planId: planId.min(1), perWeek: z.int().min(1).max(7) });
export type ProgramCardio = z.infer<typeof ProgramCardioSchema>;
