/*
 * Describes the data of friendships, screen time, leaderboards and contact matching as schemas,
 * with the types inferred from them. The public user is the base that friends, contact matches and
 * leaderboard entries extend, so a field added there appears in all three. Inferred types describe
 * parsed values: a field with a default may be missing from the input but is always set
 * afterwards.
 */
import * as z from 'zod';
import { DayDateSchema, ISODateSchema } from '../date-schemas';

export const FriendStatusSchema = z.enum(['pending', 'accepted']);
export type FriendStatus = z.infer<typeof FriendStatusSchema>;

/**
 * A record without a status parses as accepted, so a pending friendship has to say so.
 */
export const FriendshipSchema = z.object({
  userId: z.string(),
  friendUserId: z.string(),
  status: FriendStatusSchema.default('accepted'),
  createdAt: ISODateSchema,
});
export type Friendship = z.infer<typeof FriendshipSchema>;

export const FriendRequestSchema = z.object({
  toUserId: z.string(),
  fromUserId: z.string(),
  createdAt: ISODateSchema,
});
export type FriendRequest = z.infer<typeof FriendRequestSchema>;

/** What others may see of a user. */
export const PublicUserSchema = z.object({
  userId: z.string(),
  name: z.string(),
  avatarImageUrl: z.string().optional(),
});
export type PublicUser = z.infer<typeof PublicUserSchema>;

/**
 * The minutes must be whole but, unlike those of a screen time day, have no lower bound here.
 */
export const FriendSchema = PublicUserSchema.extend({
  focusMinutes: z.int().default(0),
  distractionMinutes: z.int().default(0),
});
export type Friend = z.infer<typeof FriendSchema>;

/** `requests`: who asked to be a friend and waits for an answer. */
export type FriendsResult = { friends: Friend[]; requests: PublicUser[] };

/**
 * Both flags default to false, so a match that carries neither reads as a user with no tie yet.
 */
export const ContactMatchSchema = PublicUserSchema.extend({
  /** A friend request is open. */
  pending: z.boolean().default(false),
  friend: z.boolean().default(false),
});
export type ContactMatch = z.infer<typeof ContactMatchSchema>;
export type MatchContactsResult = { matches: ContactMatch[] };

/**
 * Whole and not negative. The fields below add their own default, optionality or upper limit to
 * it.
 */
const count = z.int().min(0);

/**
 * Missing focus and distraction minutes become 0, while missing screen figures stay absent, which
 * keeps "not counted" apart from a count of zero.
 */
export const ScreenTimeDaySchema = z.object({
  userId: z.string(),
  day: DayDateSchema,
  /** Minutes locked in. */
  focusMinutes: count.default(0),
  distractionMinutes: count.default(0),
  /** The phone's own screen time, and how many app categories it was counted over. */
  screenMinutes: count.optional(),
  screenCategories: count.optional(),
  updatedAt: ISODateSchema,
});
export type ScreenTimeDay = z.infer<typeof ScreenTimeDaySchema>;

/**
 * Nothing is filled in here, so an absent figure can be told from a reported 0. The day may be
 * left out too, and no user is named in the body. Screen minutes end at 1440, the minutes of 24
 * hours; focus and distraction minutes have no such limit.
 */
export const ReportScreenTimeRequestSchema = z.object({
  day: DayDateSchema.optional(),
  focusMinutes: count.optional(),
  distractionMinutes: count.optional(),
  screenMinutes: count.max(1440).optional(),
  screenCategories: count.max(100).optional(),
});
export type ReportScreenTimeRequest = z.infer<typeof ReportScreenTimeRequestSchema>;

export const LeaderboardPeriodSchema = z.enum(['today', 'week']);
export type LeaderboardPeriod = z.infer<typeof LeaderboardPeriodSchema>;

/**
 * A query without a period asks for today; an unknown period is refused and does not fall back to
 * it.
 */
export const LeaderboardQuerySchema = z.object({ period: LeaderboardPeriodSchema.default('today') });
export type LeaderboardQuery = z.infer<typeof LeaderboardQuerySchema>;

/**
 * The rank is part of the data and not worked out here. The two shares are optional, so absent
 * must not be read as 0.
 */
export const LeaderboardEntrySchema = PublicUserSchema.extend({
  isMe: z.boolean().default(false),
  focusMinutes: z.int(),
  rank: z.int(),
  /** Shares of the day's protein target and water goal reached. */
  proteinPct: z.number().optional(),
  waterPct: z.number().optional(),
});
export type LeaderboardEntry = z.infer<typeof LeaderboardEntrySchema>;
export type LeaderboardResult = { entries: LeaderboardEntry[] };

export const FriendFuelSummarySchema = z.object({
  kcal: z.number(),
  kcalTarget: z.number(),
  proteinG: z.number(),
  proteinTargetG: z.number(),
  carbsG: z.number(),
  carbsTargetG: z.number(),
  fatG: z.number(),
  fatTargetG: z.number(),
  waterOz: z.number(),
  waterGoalOz: z.number(),
});
export type FriendFuelSummary = z.infer<typeof FriendFuelSummarySchema>;

/**
 * `fuel` may be null but not left out: whoever builds the summary must state that there is none.
 */
export const FriendSummaryResponseSchema = z.object({
  friend: PublicUserSchema,
  date: DayDateSchema,
  focusMinutes: z.int(),
  fuel: FriendFuelSummarySchema.nullable(),
});
export type FriendSummaryResponse = z.infer<typeof FriendSummaryResponseSchema>;

/**
 * Names only the other user; an empty id is refused.
 */
export const FriendActionRequestSchema = z.object({ friendUserId: z.string().min(1) });
export type FriendActionRequest = z.infer<typeof FriendActionRequestSchema>;
/** Accepted at once when the other user had asked before. */
export type FriendActionResult = { ok: boolean; status: FriendStatus };

export const RespondFriendRequestSchema = z.object({ fromUserId: z.string().min(1), accept: z.boolean() });
export type RespondFriendRequest = z.infer<typeof RespondFriendRequestSchema>;

/**
 * Up to 5000 entries a request, so a longer contact list has to be split. Numbers are checked for
 * length alone, and one entry shorter than 3 characters refuses the whole list.
 */
export const MatchContactsRequestSchema = z.object({ phones: z.array(z.string().min(3)).max(5000) });
export type MatchContactsRequest = z.infer<typeof MatchContactsRequestSchema>;

/** What others are invited with. */
export type ReferralResult = { code: string; shareUrl: string };

export const LinkFriendRequestSchema = z.object({ ref: z.string().min(1) });
export type LinkFriendRequest = z.infer<typeof LinkFriendRequestSchema>;
/** `requested`: they parted once, so the inviter is asked. */
export type LinkFriendResult = { ok: boolean; requested?: boolean };
