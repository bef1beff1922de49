import * as z from 'zod';
import { ISODateSchema, OffsetMinutesSchema } from '../date-schemas';
import { changesOf, textUpTo } from '../schemas';
import { type LockResult, type LockSettings, LockSettingsSchema, type LockState } from './lock-records';
import { LockModeSchema, LockScheduleSchema } from './modes';

const MAX_MODES = 100;
const MAX_SCHEDULES = 100;

/**
 * What a client may change. Starting and ending a lock-in and the emergency allowance are not in it:
 * they have calls of their own, which check the Block and count the unlocks.
 */
export const UpdateLockSettingsSchema = changesOf(
  LockSettingsSchema.pick({
    enabled: true,
    blockPresets: true,
    disabledPresetIds: true,
    blockedAndroidPackages: true,
    iosSelectionActive: true,
    syncDesktop: true,
    macTimelapse: true,
    modes: true,
    activeModeId: true,
    schedules: true,
    scheduledModeId: true,
    scheduledOn: true,
    timeZone: true,
  }),
).extend({
  modes: z.array(LockModeSchema).max(MAX_MODES).optional(),
  schedules: z.array(LockScheduleSchema).max(MAX_SCHEDULES).optional(),
  tzOffsetMinutes: OffsetMinutesSchema.optional(),
});
export type UpdateLockSettings = z.infer<typeof UpdateLockSettingsSchema>;

export const LockToggleRequestSchema = z.object({
  /** True starts a lock-in, false ends it. */
  locked: z.boolean().optional(),
  /** The id that the phone read from the Block. */
  tagId: z.string().min(1).optional(),
  /** The lock-in may be ended without the Block. */
  anytime: z.boolean().optional(),
  title: textUpTo(80).optional(),
  /** Any Block of the account will do. */
  anyTag: z.boolean().optional(),
  /** When the lock-in began, if that was offline. */
  startedAt: ISODateSchema.optional(),
  /** When it was ended, if that was offline. */
  endedAt: ISODateSchema.optional(),
});
export type LockToggleRequest = z.infer<typeof LockToggleRequestSchema>;

/** `locked`: a lock-in runs after the change; `paired`: this call paired the Block. */
export type LockToggleResult = LockResult & { locked: boolean; paired?: boolean };

export const PairTagRequestSchema = z.object({
  tagId: z.string().min(1),
  /** Replace a Block that is already paired. */
  replace: z.boolean().optional(),
});
export type PairTagRequest = z.infer<typeof PairTagRequestSchema>;

export type PairTagResult = { settings: LockSettings };

/** `error` is a sentence for the user. */
export type EmergencyUnlockResult = { ok: boolean; error?: string; state: LockState };

/** `restarted`: the reinstalled app's lock-in began anew. */
export type ReinstalledResult = { restarted: boolean };
