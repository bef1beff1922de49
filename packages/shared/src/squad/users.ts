/*
 * Zod schemas for people in the squad: how a user is shown to others, fixed sets of relations,
 * notifications and board metrics, and the small request bodies around them. The types are
 * inferred from the schemas, so a new enum value is added in one place.
 */
import * as z from 'zod';
import { HandleSchema } from './text';

export const UserRelationSchema = z.enum(['me', 'friend', 'requested', 'incoming', 'none']);
export type UserRelation = z.infer<typeof UserRelationSchema>;

export const SquadNotificationKindSchema = z.enum([
  'bump',
  'comment',
  'reply',
  'comment_bump',
  'friend_request',
  'friend_accept',
  'screen_time_ask',
  'lock_in_ping',
  'squad_invite',
]);
export type SquadNotificationKind = z.infer<typeof SquadNotificationKindSchema>;

export const BoardMetricSchema = z.enum(['verified', 'focus', 'volume', 'streak']);
export type BoardMetric = z.infer<typeof BoardMetricSchema>;

/**
 * Just the id and the name are required; a reader has to cope with each other field missing.
 */
export const SquadUserSchema = z.object({
  userId: z.string(),
  name: z.string(),
  me: z.boolean().optional(),
  /** A media path. */
  avatar: z.string().optional(),
  handle: z.string().optional(),
  friend: z.boolean().optional(),
});
export type SquadUser = z.infer<typeof SquadUserSchema>;

export const SetHandleRequestSchema = z.object({ handle: HandleSchema });
export type SetHandleRequest = z.infer<typeof SetHandleRequestSchema>;

/**
 * An empty body `{}` reads as a ping that isn't anonymous.
 */
export const PingRequestSchema = z.object({ anonymous: z.boolean().default(false) });
export type PingRequest = z.infer<typeof PingRequestSchema>;

/**
 * Without a `reason` the report counts as 'other'.
 */
export const ReportRequestSchema = z.object({
  authorId: z.string(),
  postId: z.string(),
  commentId: z.string().optional(),
  reason: z.enum(['nudity', 'harassment', 'spam', 'other']).default('other'),
});
export type ReportRequest = z.infer<typeof ReportRequestSchema>;

export const MuteRequestSchema = z.object({ kind: z.literal('checkin') });
export type MuteRequest = z.infer<typeof MuteRequestSchema>;
