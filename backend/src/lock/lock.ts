import {
  changesOf,
  clockOf,
  DAY_MS,
  DEFAULT_BLOCKED_SITES,
  DEFAULT_EMERGENCY_UNLOCKS,
  DEFAULT_MODE_ID,
  EMERGENCY_RESET_DAYS,
  type LockMode,
  LockModeOptionsSchema,
  LockModeSchema,
  LockSessionExtraSchema,
  LockSessionSchema,
  type LockSettings,
  LockSettingsSchema,
  LockTimerSchema,
} from '@brovik/shared';
import { z } from 'zod';
import { iso } from '../time';

export const EMERGENCY_RESET = EMERGENCY_RESET_DAYS * DAY_MS;

/** The lock that holds now: a lock-in that somebody started, or a routine's. */
const RunSchema = z.object({
  /** Names the lock everywhere, so it never changes while the lock holds. */
  since: z.string(),
  modeId: z.string(),
  source: z.enum(['phone', 'desktop', 'schedule']),
  /** The routine that holds it. */
  routineId: z.string().optional(),
  /** When that routine's hours are over. */
  endsAt: z.string().optional(),
});

/** What is stored of an account's lock. */
export const StoredLockSchema = z.object({
  settings: LockSettingsSchema,
  run: RunSchema.optional(),
  timer: LockTimerSchema.optional(),
  /** What the user set of each mode's options; the rest are defaults. */
  modeOptions: z.record(z.string(), changesOf(LockModeOptionsSchema)).default({}),
  /** When time alone next changes the lock, in epoch milliseconds. */
  changesAt: z.number(),
});

/** A lock as the history keeps it, with the clock of the phone at that time: its days stay what they were. */
export const FinishedLockSchema = LockSessionSchema.extend({
  ...LockSessionExtraSchema.shape,
  tzOffsetMinutes: z.int().optional(),
});
export type FinishedLock = z.output<typeof FinishedLockSchema>;

/**
 * An account's lock. Every rule takes one and gives the next; locks that ended on the way are added to
 * `finished`, from where they go into the history.
 */
export interface Lock extends z.output<typeof StoredLockSchema> {
  finished: FinishedLock[];
}

export const isAhead = (time: string | undefined, at: number) => time !== undefined && Date.parse(time) > at;

/** A computer without a choice closes these sites; so named, the phone says the same. */
export const DEFAULT_MODE: LockMode = LockModeSchema.parse({
  id: DEFAULT_MODE_ID,
  blockedSites: DEFAULT_BLOCKED_SITES,
});

export function newLock(userId: string, at: number): Lock {
  const settings = LockSettingsSchema.parse({
    userId,
    modes: [DEFAULT_MODE],
    activeModeId: DEFAULT_MODE_ID,
    emergencyUnlocksTotal: DEFAULT_EMERGENCY_UNLOCKS,
    emergencyResetAt: iso(at + EMERGENCY_RESET),
    updatedAt: iso(at),
  });
  return { settings, modeOptions: {}, changesAt: at + EMERGENCY_RESET, finished: [] };
}

/** The phone's calendar day. */
export const localDay = (settings: LockSettings, at: number) => clockOf(settings).day(at);

/** The mode of that id, else the first one. */
export const modeOf = ({ modes }: LockSettings, id: string | undefined): LockMode =>
  modes.find((mode) => mode.id === id) ?? modes[0] ?? DEFAULT_MODE;

/** When the timer ends the lock-in; a pause holds it back. */
export const timerEnd = ({ timer }: Lock) =>
  timer?.pausedRemainingMs === undefined ? timer?.endsAt : undefined;

export const optionsOf = ({ modeOptions }: Lock, modeId: string) =>
  LockModeOptionsSchema.parse(modeOptions[modeId] ?? {});
