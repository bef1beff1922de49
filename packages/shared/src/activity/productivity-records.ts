/*
 * Sets the shape and limits of productivity data: a user's day, the settings, today's view and a
 * report over several days. Small schemas build the larger ones, so the view and the report both
 * hold whole days and check them by the same rules. Parsing also fills in defaults, and the
 * exported types describe the parsed result, where a defaulted field is present even if the input
 * left it out.
 */
import * as z from 'zod';
import { DayDateSchema, ISODateSchema } from '../date-schemas';
import { ActivityCategorySchema, ActivityKindSchema } from './activity-records';
import type { FocusTrack } from './focus-tracks';

/** The shortest stretch that counts as a focus block, and the longest pause inside one. */
export const FOCUS_BLOCK_MIN_SECONDS = 900;
export const FOCUS_BLOCK_GAP_SECONDS = 300;

/**
 * Whole seconds from zero up: 12.5 and -1 are both refused.
 */
const SecondsSchema = z.int().min(0);
/**
 * Both ends are allowed, but 66.7 is not, so a computed score must be rounded first.
 */
const ScoreSchema = z.int().min(0).max(100);

/** One stretch of focused work. */
export const FocusBlockSchema = z.object({
  startedAt: ISODateSchema,
  seconds: SecondsSchema,
  topApp: z.string().optional(),
  category: ActivityCategorySchema.optional(),
});
export type FocusBlock = z.infer<typeof FocusBlockSchema>;

/** Seconds by app, domain or category. */
export const SecondsByKeySchema = z.record(z.string(), SecondsSchema);
export type SecondsByKey = z.infer<typeof SecondsByKeySchema>;

/** One day added up. */
export const ProductivityDaySchema = z.object({
  userId: z.string(),
  day: DayDateSchema,
  totalSeconds: SecondsSchema.default(0),
  idleSeconds: SecondsSchema.default(0),
  productiveSeconds: SecondsSchema.default(0),
  distractingSeconds: SecondsSchema.default(0),
  neutralSeconds: SecondsSchema.default(0),
  focusSeconds: SecondsSchema.default(0),
  byApp: SecondsByKeySchema.default({}),
  byDomain: SecondsByKeySchema.default({}),
  byCategory: SecondsByKeySchema.default({}),
  firstAt: ISODateSchema.optional(),
  lastAt: ISODateSchema.optional(),
  focusBlocks: z.array(FocusBlockSchema).default([]),
  updatedAt: ISODateSchema,
});
/**
 * Input of just `userId`, `day` and `updatedAt` parses to a day of zeros and empty lists.
 * `firstAt` and `lastAt` have no default and stay absent, so readers must allow for that.
 */
export type ProductivityDay = z.infer<typeof ProductivityDaySchema>;

/**
 * A value out of range, such as 241 minutes or a volume of 1.1, fails the parse; it is not pulled
 * back to the limit.
 */
export const ProductivitySettingsSchema = z.object({
  userId: z.string(),
  trackingEnabled: z.boolean().default(true),
  /** Minutes of unbroken activity before a reminder; 0 turns reminders off. */
  breakReminderMinutes: z.int().min(0).max(240).default(50),
  /** Id of the focus track that plays; empty for none. */
  focusMusicTrack: z.string().default(''),
  focusMusicVolume: z.number().min(0).max(1).default(0.5),
  captureTitles: z.boolean().default(true),
  webhookUrl: z.url().optional(),
  apiKeyLast4: z.string().optional(),
  updatedAt: ISODateSchema,
});
export type ProductivitySettings = z.infer<typeof ProductivitySettingsSchema>;
export type ProductivitySettingsResponse = { settings: ProductivitySettings };
/** The settings with the music to choose from. */
export type ProductivityChoicesResponse = ProductivitySettingsResponse & { tracks: readonly FocusTrack[] };

/**
 * Entries of an array, unlike the day's records by key, have an order that a ranking can use.
 */
const NamedSecondsSchema = z.object({ name: z.string(), seconds: z.int() });
const TopAppSchema = NamedSecondsSchema.extend({ kind: ActivityKindSchema });

export const ProductivityTodaySchema = z.object({
  day: ProductivityDaySchema,
  settings: ProductivitySettingsSchema,
  score: ScoreSchema,
  topApps: z.array(TopAppSchema),
  topCategories: z.array(NamedSecondsSchema),
  topDomains: z.array(NamedSecondsSchema),
});
export type ProductivityToday = z.infer<typeof ProductivityTodaySchema>;

/**
 * Each field is checked by itself. Whoever builds the report must put `from` before `to` and make
 * the totals agree with `days`.
 */
export const ProductivityReportSchema = z.object({
  from: DayDateSchema,
  to: DayDateSchema,
  days: z.array(ProductivityDaySchema),
  totalSeconds: z.int(),
  productiveSeconds: z.int(),
  distractingSeconds: z.int(),
  focusSeconds: z.int(),
  score: ScoreSchema,
  topApps: z.array(TopAppSchema),
  topCategories: z.array(NamedSecondsSchema),
  /** Sentences for the user. */
  insights: z.array(z.string()).default([]),
});
export type ProductivityReport = z.infer<typeof ProductivityReportSchema>;
