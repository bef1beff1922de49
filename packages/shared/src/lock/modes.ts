import * as z from 'zod';
import { ISODateSchema, MinuteOfDaySchema, WeekdaySchema } from '../date-schemas';
import { textUpTo } from '../schemas';

/** The mode that always exists, and the one of a routine that names none. */
export const DEFAULT_MODE_ID = 'default';

/** "blocklist" blocks the listed apps, "allowlist" all but them (on the phone). */
export const BlockModeSchema = z.enum(['blocklist', 'allowlist']);
export type BlockMode = z.infer<typeof BlockModeSchema>;

/** One block list. */
export const LockModeSchema = z.object({
  id: z.string(),
  name: z.string().default('Focus'),
  emoji: z.string().optional(),
  blockMode: BlockModeSchema.default('blocklist'),
  androidPackages: z.array(z.string()).default([]),
  /** The phone holds an app selection of its own for this mode; the selection never travels. */
  iosSelectionActive: z.boolean().default(false),
  blockedSites: z.array(z.string()).default([]),
  blockedServiceIds: z.array(z.string()).default([]),
  /** Domains that stay reachable on computers though the mode blocks them. */
  desktopExemptSites: z.array(z.string()).default([]),
  macApps: z.array(z.string()).default([]),
});
export type LockMode = z.infer<typeof LockModeSchema>;

/** A routine: the hours in which a mode locks by itself. */
export const LockScheduleSchema = z.object({
  id: z.string(),
  name: textUpTo(40).optional(),
  modeId: z.string().default(DEFAULT_MODE_ID),
  /** Weekdays (0 = Sunday) on which it starts; none means every day. */
  days: z.array(WeekdaySchema).default([]),
  startMinutes: MinuteOfDaySchema.default(0),
  /** An end before the start runs past midnight. */
  endMinutes: MinuteOfDaySchema.default(0),
  enabled: z.boolean().default(true),
  /** Holds from its start until the Block is tapped; `endMinutes` is then not used. */
  endsOnTap: z.boolean().optional(),
  armedAt: ISODateSchema.optional(),
});
export type LockSchedule = z.infer<typeof LockScheduleSchema>;
