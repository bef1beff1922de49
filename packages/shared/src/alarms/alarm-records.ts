import * as z from 'zod';
import { ISODateSchema, WeekdaySchema } from '../date-schemas';

/** The snooze window that the phone's alarm service is given with an alarm, in seconds. */
export const DEFAULT_SNOOZE_WINDOW_SEC = 30;
export const MIN_SNOOZE_WINDOW_SEC = 10;
export const MAX_SNOOZE_WINDOW_SEC = 300;

/** How many rings in a row the phone's alarm service plans for an alarm. */
export const DEFAULT_CHAIN_LINKS = 30;
export const MAX_CHAIN_LINKS = 60;

const HourSchema = z.int().min(0).max(23);
const MinuteSchema = z.int().min(0).max(59);
/** Weekdays (0 = Sunday); none means once. */
const RepeatDaysSchema = z.array(WeekdaySchema);

export const AlarmSchema = z.object({
  id: z.string(),
  label: z.string().default('Alarm'),
  /** The phone's local time. */
  hour: HourSchema,
  minute: MinuteSchema,
  repeatDays: RepeatDaysSchema.default([]),
  enabled: z.boolean().default(true),
  snoozeWindowSec: z
    .int()
    .min(MIN_SNOOZE_WINDOW_SEC)
    .max(MAX_SNOOZE_WINDOW_SEC)
    .default(DEFAULT_SNOOZE_WINDOW_SEC),
  soundName: z.string().default('siren'),
  /** The mode that locks when the Block stops the alarm; without it nothing locks. */
  modeId: z.string().optional(),
  /** Friends are told when the user got up, or slept through. */
  postToFriends: z.boolean().default(true),
  /** Full volume, and the volume buttons can't turn it down. */
  hardMode: z.boolean().default(true),
  createdAt: ISODateSchema,
  updatedAt: ISODateSchema,
});
export type Alarm = z.infer<typeof AlarmSchema>;

/** The account's alarms and the Block that stops them. */
export const AlarmSettingsSchema = z.object({
  userId: z.string(),
  alarms: z.array(AlarmSchema).default([]),
  tagId: z.string().optional(),
  updatedAt: ISODateSchema,
});
export type AlarmSettings = z.infer<typeof AlarmSettingsSchema>;

/** Without an id a new alarm, with one the alarm that takes that one's place. */
export const UpsertAlarmRequestSchema = z.object({
  id: z.string().optional(),
  label: z.string().optional(),
  hour: HourSchema,
  minute: MinuteSchema,
  repeatDays: RepeatDaysSchema.optional(),
  enabled: z.boolean().optional(),
  snoozeWindowSec: z.int().optional(),
  soundName: z.string().optional(),
  modeId: z.string().optional(),
  postToFriends: z.boolean().optional(),
  hardMode: z.boolean().optional(),
});
export type UpsertAlarmRequest = z.infer<typeof UpsertAlarmRequestSchema>;

/** The answer of every read and change of the alarms. */
export type AlarmsResult = { settings: AlarmSettings };
export type UpsertAlarmResult = AlarmsResult & { alarm: Alarm };

export const DeleteAlarmRequestSchema = z.object({ id: z.string().min(1) });
export type DeleteAlarmRequest = z.infer<typeof DeleteAlarmRequestSchema>;

export const AlarmDismissRequestSchema = z.object({
  alarmId: z.string().min(1),
  tagId: z.string().min(1),
  anyTag: z.boolean().optional(),
  /** When the alarm was stopped, if that happened offline. */
  stoppedAt: ISODateSchema.optional(),
});
export type AlarmDismissRequest = z.infer<typeof AlarmDismissRequestSchema>;

export const AlarmEmergencyStopRequestSchema = z.object({ alarmId: z.string().min(1) });
export type AlarmEmergencyStopRequest = z.infer<typeof AlarmEmergencyStopRequestSchema>;

/** `error` is a sentence for the user. */
export type AlarmEmergencyStopResult = { ok: boolean; error?: string };

export const PairAlarmTagRequestSchema = z.object({
  tagId: z.string().min(1),
  replace: z.boolean().optional(),
});
export type PairAlarmTagRequest = z.infer<typeof PairAlarmTagRequestSchema>;
