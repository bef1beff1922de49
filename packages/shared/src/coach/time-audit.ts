import * as z from 'zod';
import { ISODateSchema } from '../date-schemas';

export const AuditStateSchema = z.enum(['active', 'quiet-hours', 'sleeping', 'completed', 'cancelled']);
export type AuditState = z.infer<typeof AuditStateSchema>;

export const AuditSourceSchema = z.enum(['chat', 'sms', 'button']);
export type AuditSource = z.infer<typeof AuditSourceSchema>;

/** What the user did in one slot. */
export const AuditEntrySchema = z.object({
  slotIndex: z.int().min(0),
  label: z.string(),
  source: AuditSourceSchema.default('chat'),
  /** Filled in after its slot. */
  backfilled: z.boolean().default(false),
  recordedAt: ISODateSchema,
});
export type AuditEntry = z.infer<typeof AuditEntrySchema>;

/** A paused stretch; without `toAt` it lasts still. */
export const AuditGapSchema = z.object({
  kind: z.enum(['sleep', 'quiet-hours']),
  fromAt: ISODateSchema,
  toAt: ISODateSchema.optional(),
});
export type AuditGap = z.infer<typeof AuditGapSchema>;

/** A time audit: the coach pings at a fixed interval and the user says what they did. */
export const AuditSessionSchema = z.object({
  id: z.string(),
  userId: z.string(),
  state: AuditStateSchema.default('active'),
  startAt: ISODateSchema,
  endsAt: ISODateSchema,
  intervalMin: z.int().positive().default(15),
  nextPingAt: ISODateSchema,
  /** When the coach next checks whether a sleeping user is awake. */
  wakeCheckAt: ISODateSchema.optional(),
  lastReplyAt: ISODateSchema.optional(),
  lastPingAt: ISODateSchema.optional(),
  entries: z.array(AuditEntrySchema).default([]),
  gaps: z.array(AuditGapSchema).default([]),
  createdAt: ISODateSchema,
});
export type AuditSession = z.infer<typeof AuditSessionSchema>;
/** The running audit. */
export type AuditResponse = { session: AuditSession | null };
/** How long each answer took, the longest first. */
export type AuditReport = AuditResponse & { labels: { label: string; minutes: number }[] };
