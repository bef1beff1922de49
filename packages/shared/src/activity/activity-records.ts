import * as z from 'zod';
import { DayDateSchema, ISODateSchema, OffsetMinutesSchema } from '../date-schemas';
import { textUpTo } from '../schemas';

export const ActivityKindSchema = z.enum(['productive', 'distracting', 'neutral']);
export type ActivityKind = z.infer<typeof ActivityKindSchema>;

export const ACTIVITY_CATEGORIES = [
  'Development',
  'Design',
  'Writing',
  'Communication',
  'Meetings',
  'Research',
  'Email',
  'Social Media',
  'Entertainment',
  'Shopping',
  'News',
  'Productivity',
  'Finance',
  'Education',
  'Utilities',
  'Uncategorized',
] as const;
export const ActivityCategorySchema = z.enum(ACTIVITY_CATEGORIES);
export type ActivityCategory = z.infer<typeof ActivityCategorySchema>;

/** One bucket of computer activity. */
export const ActivityEventSchema = z.object({
  /** The front app's name; "Idle" for time away from the computer. */
  app: textUpTo(200).min(1),
  /** Absent when titles are not captured. */
  title: textUpTo(500).optional(),
  domain: textUpTo(200).optional(),
  startedAt: ISODateSchema,
  seconds: z.int().min(1).max(86_400),
  idle: z.boolean().optional(),
});
export type ActivityEvent = z.infer<typeof ActivityEventSchema>;

export const ActivityBatchRequestSchema = z.object({
  /** The local day that every event of the batch belongs to. */
  day: DayDateSchema,
  /** UTC minus local time, so west of UTC is positive: the opposite of the lock settings' offset. */
  tzOffsetMinutes: OffsetMinutesSchema.optional(),
  events: z.array(ActivityEventSchema).max(2000),
});
export type ActivityBatch = z.infer<typeof ActivityBatchRequestSchema>;

/** How one app or site is filed. */
export const CategoryRuleSchema = z.object({
  match: textUpTo(200).min(1),
  target: z.enum(['app', 'domain']),
  kind: ActivityKindSchema,
  category: ActivityCategorySchema,
  /** Set by the user rather than by the backend. */
  manual: z.boolean().default(false),
});
export type CategoryRule = z.infer<typeof CategoryRuleSchema>;

export const CategoryRulesSchema = z.object({
  userId: z.string(),
  rules: z.array(CategoryRuleSchema).default([]),
  updatedAt: ISODateSchema,
});
export type CategoryRules = z.infer<typeof CategoryRulesSchema>;
