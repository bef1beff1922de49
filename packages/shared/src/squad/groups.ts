/*
 * Zod schemas for squads: the group record with its rules and running lock-in, the member record,
 * and the bodies that create or change a group. Each TypeScript type is inferred from its schema,
 * so the two can't drift apart. The records fill missing settings with defaults on parsing, while
 * an update must keep missing fields missing, so that it carries just what was sent.
 */
import * as z from 'zod';
import { MinuteOfDaySchema, WeekdaySchema } from '../date-schemas';
import { changesOf, textUpTo } from '../schemas';

export const GroupIconSchema = z.enum(['moon', 'dumbbell', 'sun', 'verav', 'users', 'flame']);
export type GroupIcon = z.infer<typeof GroupIconSchema>;

/**
 * Whole minutes from 0 up to the 1440 of a full day, both ends allowed.
 */
const capMinutes = z.int().min(0).max(1440);

/** The window in which the squad locks in together. */
export const TogetherSchema = z.object({
  enabled: z.boolean().default(false),
  /** Week days, 0 = Sunday. */
  days: z.array(WeekdaySchema).default([1, 2, 3, 4]),
  startMin: MinuteOfDaySchema.default(21 * 60),
  endMin: MinuteOfDaySchema.default(23 * 60),
  modeName: textUpTo(40).default('Deep Work'),
});
export type Together = z.infer<typeof TogetherSchema>;

/**
 * `prefault` sends the `{}` through the inner schema, so its field defaults apply: no `together`
 * gives 1260 to 1380. Zod's `default({})` would hand back the bare object unparsed.
 */
export const GroupRulesSchema = z.object({
  together: TogetherSchema.prefault({}),
  socialCapMin: capMinutes.default(0),
  videoCapMin: capMinutes.default(0),
});
export type GroupRules = z.infer<typeof GroupRulesSchema>;

/** A squad lock-in in progress. */
export const GroupLiveSchema = z.object({
  startedAt: z.string(),
  startedBy: z.string(),
  until: z.string().optional(),
  modeName: z.string().optional(),
});
export type GroupLive = z.infer<typeof GroupLiveSchema>;

export const GroupMetaSchema = z.object({
  id: z.string(),
  name: z.string(),
  icon: GroupIconSchema.default('users'),
  ownerId: z.string(),
  /** The invite code. */
  code: z.string(),
  createdAt: z.string(),
  rules: GroupRulesSchema.prefault({}),
  live: GroupLiveSchema.optional(),
});
export type GroupMeta = z.infer<typeof GroupMetaSchema>;

/** What a member lets the squad see. */
export const ShareScopesSchema = z.object({
  lockTime: z.boolean().default(true),
  slips: z.boolean().default(false),
  wentDark: z.boolean().default(false),
});
export type ShareScopes = z.infer<typeof ShareScopesSchema>;

export const GroupMemberSchema = z.object({
  userId: z.string(),
  role: z.enum(['owner', 'admin', 'member']).default('member'),
  joinedAt: z.string(),
  share: ShareScopesSchema.prefault({}),
  liveSeenAt: z.string().optional(),
  liveJoinedAt: z.string().optional(),
});
export type GroupMember = z.infer<typeof GroupMemberSchema>;

/**
 * Trimmed before the length check, so a name of blanks alone is refused.
 */
const groupName = textUpTo(40, z.string().trim().min(1));

export const CreateGroupRequestSchema = z.object({ name: groupName, icon: GroupIconSchema.optional() });
export type CreateGroupRequest = z.infer<typeof CreateGroupRequestSchema>;

/**
 * `together` is wrapped in `changesOf` a second time because the outer one doesn't stand in for
 * the nested defaults: `{ together: { enabled: true } }` has to come out without days or times
 * that would overwrite the stored window.
 */
export const UpdateGroupRequestSchema = z.object({
  name: groupName.optional(),
  icon: GroupIconSchema.optional(),
  rules: changesOf(GroupRulesSchema)
    .extend({ together: changesOf(TogetherSchema).optional() })
    .optional(),
});
export type UpdateGroupRequest = z.infer<typeof UpdateGroupRequestSchema>;
