import * as z from 'zod';
import { changesOf, textUpTo } from '../schemas';
import { CardioPlanSchema, ProgramCardioSchema } from './cardio-records';
import { GymMuscleSchema } from './muscles';
import { MachineLetterSchema } from './workout-records';

/** How the next weight and reps of a lift follow from the last ones. */
export const ProgressionRuleSchema = z.object({
  kind: z.enum(['linear', 'double', 'custom']).default('double'),
  repMin: z.int().min(1).default(8),
  repMax: z.int().min(1).default(12),
  /** Added after a success. */
  incLb: z.number().min(0).default(5),
  /** Missed sessions in a row that bring a deload, and the percentage it takes off. */
  deloadAfter: z.int().min(1).default(3),
  deloadPct: z.number().min(0).max(50).default(10),
  /** Plan warm-up sets too. */
  warmup: z.boolean().default(false),
});
export type ProgressionRule = z.infer<typeof ProgressionRuleSchema>;

export const TemplateExerciseSchema = z.object({
  exerciseId: z.string(),
  sets: z.int().min(1).max(12),
  reps: z.int().min(1).max(50),
  /** The last set is an all-out set. */
  amrap: z.boolean().optional(),
  restSec: z.int().optional(),
});
export type TemplateExercise = z.infer<typeof TemplateExerciseSchema>;

/** A program day. */
export const WorkoutTemplateSchema = z.object({
  id: z.string(),
  name: z.string().min(1),
  focus: z.string().optional(),
  exercises: z.array(TemplateExerciseSchema),
});
export type WorkoutTemplate = z.infer<typeof WorkoutTemplateSchema>;

export const PlanEquipmentSchema = z.enum(['full_gym', 'dumbbells', 'bodyweight']);
export type PlanEquipment = z.infer<typeof PlanEquipmentSchema>;

/** What the user chose for a plan from a body scan. */
export const PlanOptionsSchema = z.object({
  days: z.int().min(2).max(6).default(4),
  minutes: z.literal([45, 60, 75, 90]).default(60),
  equipment: PlanEquipmentSchema.default('full_gym'),
});
export type PlanOptions = z.infer<typeof PlanOptionsSchema>;

export const VolumeTierSchema = z.enum(['bring_up', 'build', 'keep']);
export type VolumeTier = z.infer<typeof VolumeTierSchema>;

/** A muscle's weekly goal. */
export const PlanTargetSchema = z.object({
  sets: z.int().min(0).max(30),
  tier: VolumeTierSchema,
  /** In the body scan. */
  score: z.number().optional(),
});
export type PlanTarget = z.infer<typeof PlanTargetSchema>;

/** The body scan that a program was made from. */
export const PlanSourceSchema = z.object({ scanId: z.string(), date: z.string() });
export type PlanSource = z.infer<typeof PlanSourceSchema>;

export const MAX_PROGRAM_CARDIO = 10;

/** The program that the user follows. */
export const GymProgramStateSchema = z.object({
  programId: z.enum(['upper_lower', 'ppl', 'full_body', 'custom']),
  startedOn: z.string(),
  weeks: z.int().min(1).max(52).default(8),
  /** How often the user said they train, where that is not what the program goes by. */
  daysPerWeek: z.int().min(1).max(7).optional(),
  /** The days of a "custom" program. */
  customDays: z.array(WorkoutTemplateSchema).optional(),
  madeFrom: PlanSourceSchema.optional(),
  targets: z.partialRecord(GymMuscleSchema, PlanTargetSchema).optional(),
  planOptions: PlanOptionsSchema.optional(),
  cardio: z.array(ProgramCardioSchema).max(MAX_PROGRAM_CARDIO).optional(),
  updatedAt: z.string().optional(),
});
export type GymProgramState = z.infer<typeof GymProgramStateSchema>;

const key = z.string().max(80);
const restSec = z.int().min(0).max(900);

function mapUpTo<Value extends z.ZodType>(max: number, value: Value) {
  return z
    .record(key, value)
    .refine((map) => Object.keys(map).length <= max, { error: `At most ${max} entries` })
    .default({});
}

export const MAX_CUSTOM_CARDIO = 30;
export const DEFAULT_BAR_LB = 45;

/** Maps are keyed by `exerciseKey` unless they say otherwise. */
export const GymPrefsSchema = z.object({
  rules: z.record(z.string(), ProgressionRuleSchema).default({}),
  lockWhileLifting: z.boolean().default(false),
  barLb: z.number().positive().default(DEFAULT_BAR_LB),
  customCardio: z.array(CardioPlanSchema).max(MAX_CUSTOM_CARDIO).default([]),
  /** What the user calls each machine of a lift, by its letter. */
  machineNames: mapUpTo(200, z.record(MachineLetterSchema, textUpTo(24))),
  restSec: mapUpTo(300, restSec),
  /** By the program day's id. */
  dayRestSec: mapUpTo(100, restSec),
  updatedAt: z.string().optional(),
});
export type GymPrefs = z.infer<typeof GymPrefsSchema>;

export const GymPrefsPatchSchema = changesOf(GymPrefsSchema);
export type GymPrefsPatch = z.infer<typeof GymPrefsPatchSchema>;

export type GymProgramResponse = { program: GymProgramState };
export type GymPrefsResponse = { prefs: GymPrefs };

/** What the backend knows of the account's training; a new account has no program. */
export type GymSummary = { program?: GymProgramState; prefs?: GymPrefs };
