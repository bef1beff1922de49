import * as z from 'zod';
import { ISODateSchema } from '../date-schemas';
import { textUpTo } from '../schemas';

/** An analytics event. */
export const TrackEventSchema = z.object({
  event: textUpTo(120).min(1),
  props: z.record(z.string(), z.unknown()).optional(),
  /** When it happened. */
  ts: z.string().optional(),
});
export type TrackEvent = z.infer<typeof TrackEventSchema>;

/** The service's usage report for its operators. */
export const MetricsSchema = z.object({
  totalUsers: z.int(),
  /** Users active in the last day, week and month. */
  dau: z.int(),
  wau: z.int(),
  mau: z.int(),
  newToday: z.int(),
  newThisWeek: z.int(),
  onboardedUsers: z.int(),
  counters: z.record(z.string(), z.number()).default({}),
  events: z.record(z.string(), z.number()).default({}),
  generatedAt: ISODateSchema,
});
export type Metrics = z.infer<typeof MetricsSchema>;
