import * as z from 'zod';
import { ISODateSchema } from '../date-schemas';
import { textUpTo } from '../schemas';
import { BlockModeSchema, LockModeSchema, LockScheduleSchema } from './modes';

/** The emergency unlocks of an account, and so the allowance that the lock starts with. */
export const MAX_EMERGENCY_UNLOCKS = 5;
export const DEFAULT_EMERGENCY_UNLOCKS = MAX_EMERGENCY_UNLOCKS;
/** Length of one emergency unlock. */
export const EMERGENCY_UNLOCK_MINUTES = 30;
/** The allowance is renewed this many days after its last renewal. */
export const EMERGENCY_RESET_DAYS = 30;

/** The account's lock settings. The backend owns them, the phone edits them. */
export const LockSettingsSchema = z.object({
  userId: z.string(),
  enabled: z.boolean().default(false),
  /** The default mode also blocks the phone apps of the preset services. */
  blockPresets: z.boolean().default(true),
  disabledPresetIds: z.array(z.string()).default([]),
  blockedAndroidPackages: z.array(z.string()).default([]),
  iosSelectionActive: z.boolean().default(false),
  /** The paired Block. */
  tagId: z.string().optional(),

  manualLock: z.boolean().default(false),
  manualLockAt: ISODateSchema.optional(),
  /** The running lock-in may be ended without the Block. */
  manualLockAnytime: z.boolean().optional(),
  manualLockTitle: textUpTo(80).optional(),
  /** Present while the lock-in is paused: when the pause began. */
  manualLockPausedAt: ISODateSchema.optional(),
  /** The finished pauses of the running lock-in. */
  manualLockPauses: z
    .array(z.object({ at: ISODateSchema, sec: z.int().min(0) }))
    .max(100)
    .optional(),

  syncDesktop: z.boolean().default(true),
  macTimelapse: z.object({ screen: z.boolean(), camera: z.boolean() }).optional(),

  emergencyUnlocksTotal: z.int().default(DEFAULT_EMERGENCY_UNLOCKS),
  emergencyUnlocksRemaining: z.int().default(DEFAULT_EMERGENCY_UNLOCKS),
  emergencyResetAt: ISODateSchema.optional(),
  /** An emergency unlock lifts the lock until then. */
  activeUnlockUntil: ISODateSchema.optional(),

  modes: z.array(LockModeSchema).default([]),
  activeModeId: z.string().optional(),
  schedules: z.array(LockScheduleSchema).default([]),
  /** The routine in force as a client last reported it; unused once `tzOffsetMinutes` is known. */
  scheduledModeId: z.string().optional(),
  scheduledOn: z.boolean().optional(),
  /** Local time minus UTC: east of UTC is positive. */
  tzOffsetMinutes: z.int().optional(),
  /** By whose name the routines follow its clock changes. The phone's counts; without a phone it is that of a page. */
  timeZone: z.object({ name: z.string().max(100), isPhones: z.boolean() }).optional(),
  scheduleSnoozeUntil: ISODateSchema.optional(),
  scheduleSnoozeIds: z.array(z.string()).optional(),
  /** Copies that stand in for the routine of the same id until their time has passed. */
  heldRoutines: z.array(z.object({ schedule: LockScheduleSchema, until: ISODateSchema })).optional(),

  updatedAt: ISODateSchema,
});
export type LockSettings = z.infer<typeof LockSettingsSchema>;

/** What the settings mean right now. The backend computes it at every request. */
export const LockStateSchema = z.object({
  enabled: z.boolean(),
  /** Every client blocks while this is true, and only then. */
  shouldLock: z.boolean(),
  manualLock: z.boolean(),
  /** A short sentence for the user on why the lock holds. */
  reason: z.string(),
  emergencyUnlocksRemaining: z.int(),
  activeUnlockUntil: ISODateSchema.optional(),
  /** The mode whose lists apply now; it can differ from the one chosen in the settings. */
  activeModeId: z.string().optional(),
  blockMode: BlockModeSchema.optional(),
  scheduledOn: z.boolean().optional(),
  lockedSince: ISODateSchema.optional(),
  /** Planned end; absent for an open-ended lock. */
  endsAt: z.string().optional(),
  desktopLinked: z.boolean().optional(),
  desktopActive: z.boolean().optional(),
  /** Its sites are closed on a computer now, which may have had to ask for that. */
  desktopBlocking: z.boolean().optional(),
  scheduleSnoozeUntil: ISODateSchema.optional(),
  scheduleSnoozeIds: z.array(z.string()).optional(),
  /** The routine that holds the lock. */
  routineId: z.string().optional(),
  /** The mode that locks has no emergency unlock. */
  strict: z.boolean().optional(),
});
export type LockState = z.infer<typeof LockStateSchema>;

/** The answer of every lock read and change; a client replaces both of its records whole. */
export const LockResultSchema = z.object({ settings: LockSettingsSchema, state: LockStateSchema });
export type LockResult = z.infer<typeof LockResultSchema>;
