/*
 * Defines the stored records around a physique photo and turns a read of it into a few suggested
 * exercises. A read lists muscles with a development and perhaps a confidence; the low ones are
 * ranked, cut to a limit and looked up in a table of add-ons. The chosen split then only words the
 * days on which an add-on goes, and does not affect which exercises are picked.
 */
import * as z from 'zod';
import { GymMuscleSchema } from '../workouts/muscles';
import type { Split } from './answers';

export const PhysiqueMuscleSchema = GymMuscleSchema;
export type PhysiqueMuscle = z.infer<typeof PhysiqueMuscleSchema>;

export const PhysiqueDevelopmentSchema = z.enum(['low', 'average', 'high']);
export type PhysiqueDevelopment = z.infer<typeof PhysiqueDevelopmentSchema>;

/** What was read from the onboarding photo. */
export const PhysiqueReadSchema = z.object({
  groups: z.array(
    z.object({
      muscle: PhysiqueMuscleSchema,
      development: PhysiqueDevelopmentSchema,
      confidence: z.number().min(0).max(1).optional(),
    }),
  ),
  postureNotes: z.array(z.string()).default([]),
  at: z.string(),
  /** Whether the user took the suggested exercises into the plan or kept it as it was. */
  decision: z.enum(['apply', 'keep']).optional(),
});
export type PhysiqueRead = z.infer<typeof PhysiqueReadSchema>;

/**
 * Both times are optional whatever the state is, so a reader can't take `usedAt` for granted when
 * the state is "used".
 */
export const PhysiqueStateSchema = z.object({
  state: z.enum(['ready', 'used']),
  readyAt: z.string().optional(),
  usedAt: z.string().optional(),
});
export type PhysiqueState = z.infer<typeof PhysiqueStateSchema>;

/** An encoded image. */
export const PhysiqueUploadSchema = z.object({ image: z.string().min(100).max(2_200_000) });
export type PhysiqueUpload = z.infer<typeof PhysiqueUploadSchema>;

type Side = 'upper' | 'lower';

interface AddOn {
  exercise: string;
  sets: number;
  reps: number;
  title: string;
  /** On which training days it goes. */
  side: Side;
}

const addOn = (side: Side, exercise: string, sets: number, reps: number, title: string): AddOn => ({
  exercise,
  sets,
  reps,
  title,
  side,
});

/**
 * Keyed by the full muscle type, so a muscle added to the schema doesn't compile until it has an
 * add-on here. The titles repeat the number of sets in words: a change from 2 to 3 sets must be
 * made in both places.
 */
const ADD_ONS: Record<PhysiqueMuscle, AddOn> = {
  delts: addOn('upper', 'Lateral raise', 2, 15, '+2 sets of lateral raises'),
  rear_delts: addOn('upper', 'Face pull', 3, 15, 'Face pulls added'),
  traps: addOn('upper', 'Shrug', 3, 12, 'Shrugs added'),
  chest: addOn('upper', 'Incline dumbbell press', 2, 10, '+2 sets of incline press'),
  biceps: addOn('upper', 'Dumbbell curl', 2, 12, '+2 sets of curls'),
  triceps: addOn('upper', 'Rope pushdown', 2, 12, '+2 sets of pushdowns'),
  forearms: addOn('upper', 'Farmer carry', 3, 1, 'Farmer carries added'),
  lats: addOn('upper', 'Lat pulldown', 2, 10, '+2 sets of pulldowns'),
  abs: addOn('lower', 'Hanging knee raise', 3, 12, 'Knee raises added'),
  obliques: addOn('lower', 'Pallof press', 3, 10, 'Pallof presses added'),
  lower_back: addOn('lower', 'Back extension', 3, 12, 'Back extensions added'),
  glutes: addOn('lower', 'Hip thrust', 3, 10, 'Hip thrusts added'),
  quads: addOn('lower', 'Leg extension', 2, 12, '+2 sets of leg extensions'),
  adductors: addOn('lower', 'Adductor machine', 2, 12, 'Adductor work added'),
  hamstrings: addOn('lower', 'Seated leg curl', 2, 12, '+2 sets of leg curls'),
  calves: addOn('lower', 'Calf raise', 4, 12, 'Calf raises on lower days'),
};

/**
 * Each split needs wording for both sides, even where the two are the same, as with full body.
 */
const TRAINING_DAYS: Record<Split, Record<Side, string>> = {
  upper_lower: { upper: 'Upper A and Upper B', lower: 'Lower A and Lower B' },
  ppl: { upper: 'Push and Pull days', lower: 'Leg days' },
  full_body: { upper: 'Every session', lower: 'Every session' },
  custom: { upper: 'Your upper days', lower: 'Your lower days' },
};

const MAX_ADJUSTMENTS = 4;
/**
 * A read without a confidence ranks in the middle: after one of 0.7, before one of 0.2. A
 * confidence of 0 is kept as 0.
 */
const confidenceOf = (group: PhysiqueRead['groups'][number]) => group.confidence ?? 0.5;

export interface PhysiqueAdjustment {
  muscle: PhysiqueMuscle;
  title: string;
  sub: string;
  exercise: string;
  sets: number;
  reps: number;
}

/** The exercises to add for the muscles that lag behind, the surest reads first. */
export function physiqueAdjustments(
  read: Pick<PhysiqueRead, 'groups'>,
  split: Split = 'upper_lower',
): PhysiqueAdjustment[] {
  // The filter makes a new array, so the sort leaves the caller's groups in their order. Equal
  // confidences keep their input order. No low muscle gives an empty list, and a muscle listed
  // twice gives two adjustments.
  return read.groups
    .filter((group) => group.development === 'low')
    .sort((a, b) => confidenceOf(b) - confidenceOf(a))
    .slice(0, MAX_ADJUSTMENTS)
    .map(({ muscle }) => {
      // For delts with the default split, the side "upper" and 2 sets of 15 give "2 × 15 · Upper A
      // and Upper B".
      const { side, title, exercise, sets, reps } = ADD_ONS[muscle];
      return {
        muscle,
        title,
        sub: `${sets} × ${reps} · ${TRAINING_DAYS[split][side]}`,
        exercise,
        sets,
        reps,
      };
    });
}
