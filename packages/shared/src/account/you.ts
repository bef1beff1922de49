import * as z from 'zod';
import { DayDateSchema } from '../date-schemas';
import { textUpTo } from '../schemas';

/** The status of the user's Block, the NFC tag. */
export const VeravStatusSchema = z.object({
  paired: z.boolean(),
  /** The tail of the paired tag's identifier. */
  tagSuffix: z.string().optional(),
});
export type VeravStatus = z.infer<typeof VeravStatusSchema>;

export const ImportedActivitySchema = z.enum([
  'lifting',
  'running',
  'cycling',
  'walking',
  'swimming',
  'classes',
  'other',
]);
export type ImportedActivity = z.infer<typeof ImportedActivitySchema>;

/** A workout taken over from the phone's health store. */
export const HealthWorkoutSchema = z.object({
  externalId: textUpTo(100).min(1),
  activity: ImportedActivitySchema,
  /** The local day on which it started. */
  date: DayDateSchema,
  startAt: z.string(),
  endAt: z.string(),
  durationMin: z.number().min(0).max(1440),
  distanceKm: z.number().min(0).max(1000).optional(),
  kcal: z.number().min(0).max(20_000).optional(),
  sourceName: textUpTo(80).optional(),
});
export type HealthWorkout = z.infer<typeof HealthWorkoutSchema>;

/** An empty list only asks for the link record back. */
export const ImportWorkoutsRequestSchema = z.object({ workouts: z.array(HealthWorkoutSchema).max(200) });
export type ImportWorkoutsRequest = z.infer<typeof ImportWorkoutsRequestSchema>;

export const HealthLinkSchema = z.object({
  connectedAt: z.string().optional(),
  lastSyncAt: z.string().optional(),
  /** Workouts imported so far. */
  imported: z.int().optional(),
});
export type HealthLink = z.infer<typeof HealthLinkSchema>;

/** The figures at the top of the Profile tab. */
export const YouSummarySchema = z.object({
  workouts: z.int(),
  weekStreak: z.int(),
  lockedMinutesThisMonth: z.number(),
  mac: z.object({ linked: z.boolean(), online: z.boolean(), seenAt: z.string().optional() }),
  health: HealthLinkSchema,
});
export type YouSummary = z.infer<typeof YouSummarySchema>;
