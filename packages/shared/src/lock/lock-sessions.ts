import * as z from 'zod';
import { DEFAULT_LOCK_MODE_OPTIONS } from './mode-option-defaults';

// The times of these records are ISO 8601 texts whose form is not checked.

/** One lock from start to end. */
export const LockSessionSchema = z.object({
  id: z.string(),
  userId: z.string(),
  startedAt: z.string(),
  /** Absent while the lock runs. */
  endedAt: z.string().optional(),
  minutes: z.number().optional(),
  modeName: z.string().optional(),
  source: z.enum(['phone', 'desktop', 'schedule', 'group', 'alarm']).default('phone'),
  /** Started by holding the Block on the screen. */
  startedByHold: z.boolean().optional(),
  /** Ended on the Block. */
  verifiedEnd: z.boolean().default(false),
  /** "verav" is the Block. */
  endedBy: z.enum(['verav', 'timer', 'emergency', 'schedule', 'desktop', 'deleted']).optional(),
  groupId: z.string().optional(),
});
export type LockSession = z.infer<typeof LockSessionSchema>;

/** What a session of the history list may carry besides. */
export const LockSessionExtraSchema = z.object({
  /** The user's local day. */
  day: z.string().optional(),
  endsAt: z.string().optional(),
  postToSquad: z.boolean().optional(),
  /** It ended while its user kept lock-ins private. */
  onlyMe: z.boolean().optional(),
  title: z.string().optional(),
  pausedSec: z.number().optional(),
  pauses: z.array(z.object({ at: z.string(), sec: z.number() })).optional(),
});
export type LockSessionExtra = z.infer<typeof LockSessionExtraSchema>;

export type LockSessionsResult = { sessions: (LockSession & LockSessionExtra)[] };

export const LockModeOptionsSchema = z.object({
  /** A break lasts five minutes, then the lock comes back by itself. */
  breaksPerDay: z.int().min(0).max(5).default(DEFAULT_LOCK_MODE_OPTIONS.breaksPerDay),
  /** No breaks and no emergency unlock while this mode locks. */
  strict: z.boolean().default(DEFAULT_LOCK_MODE_OPTIONS.strict),
  /** The phone shows the lock's timer on its lock screen. */
  liveActivity: z.boolean().default(DEFAULT_LOCK_MODE_OPTIONS.liveActivity),
  postToSquad: z.boolean().default(DEFAULT_LOCK_MODE_OPTIONS.postToSquad),
});
export type LockModeOptions = z.infer<typeof LockModeOptionsSchema>;

/** What the user has set of each mode's options, by the mode's id. */
export type AllModeOptionsResult = { options: Record<string, Partial<LockModeOptions>> };
export type ModeOptionsResult = { options: LockModeOptions };

/** The end time of the running lock-in. */
export const LockTimerSchema = z.object({
  endsAt: z.string(),
  lockedSince: z.string(),
  setAt: z.string(),
  /** Kept while the lock-in is paused. */
  pausedRemainingMs: z.number().optional(),
});
export type LockTimer = z.infer<typeof LockTimerSchema>;

export const SetLockTimerSchema = z.object({ endsAt: z.string() });
export type SetLockTimer = z.infer<typeof SetLockTimerSchema>;

/** `ended`: the backend has just ended the lock-in because its time ran out. */
export type LockTimerResult = { timer: LockTimer | null; ended?: boolean };

export const LockTitleRequestSchema = z.object({ title: z.string() });

export const LockStatsRangeSchema = z.enum(['week', 'month', 'year']);
export type LockStatsRange = z.infer<typeof LockStatsRangeSchema>;

export const LockStatsSchema = z.object({
  range: LockStatsRangeSchema,
  todayMinutes: z.number(),
  totalMinutes: z.number(),
  sessions: z.number(),
  /** Locks ended on the Block. */
  verified: z.number(),
  streakDays: z.number(),
  longestMinutes: z.number(),
  emergencyUsed: z.number(),
  emergencyTotal: z.number(),
  /** The heat map: `month` 1 is January, `days` starts with its first day. */
  month: z.object({ year: z.number(), month: z.number(), days: z.array(z.number()) }),
});
export type LockStats = z.infer<typeof LockStatsSchema>;
