import type { CardioBlock, GymSet } from '../workouts';
import type { GroupMember } from './groups';
import type { FeedItem, FeedPost, SquadComment } from './posts';
import type { BoardMetric, SquadNotificationKind, SquadUser, UserRelation } from './users';

// What the routes of /v2/squad answer.

export type FeedResult = { items: FeedItem[]; friendCount: number; requests: SquadUser[] };

/** The sets and cardio behind a workout post, as far as the post's page shows them. */
export type PostWorkout = {
  durationMin?: number;
  exercises: { name: string; sets: Pick<GymSet, 'weightLb' | 'reps'>[] }[];
  cardio?: CardioBlock[];
};

export type PostDetail = {
  item: FeedItem;
  comments: SquadComment[];
  reactors: SquadUser[];
  workout?: PostWorkout;
};

export type CreatePostResult = { post: FeedPost };
export type CreateCommentResult = { comment: SquadComment };
export type CurrentTaskResult = { task?: FeedPost };
export type SaveTaskResult = { post: FeedPost };

/** Whether a friend can be pushed to lock in now, was today, or is locked in already. */
export type PingState = 'ready' | 'sent' | 'locked';

/** One person's week. Null is a figure that the person doesn't share. */
export type WeekStatsEntry = {
  user: SquadUser;
  lockIns: number | null;
  workouts: number | null;
  today?: { screenMinutes: number | null };
  screenMinutes7d?: number | null;
  /** One's own of today, null until the phone has counted them. */
  screenMinutes?: number | null;
  /** The person can be asked to turn on screen time; "sent" once they were asked today. */
  screenAsk?: 'ready' | 'sent';
  ping?: PingState;
  /** Set for members of a squad who are not friends: whether one of the two has asked the other. */
  friendship?: 'sent' | 'incoming' | 'none';
};

export type WeekStats = { entries: WeekStatsEntry[]; group?: string; invited?: SquadUser[] };

export type BoardEntry = { user: SquadUser; rank: number; value: number; hidden?: boolean };
export type BoardResult = { metric: BoardMetric; resetsInDays: number; entries: BoardEntry[] };

export type LockedNowResult = { friends: { name: string; initials: string }[] };
export type ScreenTimeAsksResult = { askers: SquadUser[] };

export type SquadGroup = {
  id: string;
  name: string;
  memberIds?: string[];
  invitedIds?: string[];
  role?: GroupMember['role'];
};
export type GroupInvite = { groupId: string; name: string; from: SquadUser };
export type GroupsResult = { groups: SquadGroup[]; invites: GroupInvite[] };
export type GroupResult = { group: SquadGroup };

export type HandleResult = { handle?: string };
/** `reason` is a sentence for the user. */
export type HandleCheck = { handle: string; available: boolean; reason?: string };
export type SetHandleResult = { handle: string };

export type FoundUser = SquadUser & { relation: UserRelation };
export type SearchUsersResult = { users: FoundUser[] };
export type BlockedResult = { users: SquadUser[] };

export type SquadNotification = {
  id: string;
  kind: SquadNotificationKind;
  actor: SquadUser;
  anonymous?: boolean;
  unread: boolean;
  at: string;
  text?: string;
  post?: { authorId: string; postId: string; label?: string };
  /** A friend request or squad invite that waits for an answer. */
  pending?: boolean;
  group?: { id: string; name: string };
};
export type NotificationsResult = { items: SquadNotification[] };
export type UnreadResult = { unread: number };

export type FriendWorkoutStats = {
  weeks: { week: string; volumeLb: number }[];
  months: { month: string; volumeLb: number }[];
  weekStart: string;
  workoutsThisWeek: number;
  setsLast7: Record<string, number>;
  setsAvg4w: Record<string, number>;
  figure?: 'male' | 'female';
};

/** The last seven days, today last. */
export type FriendFood = { days: { day: string; logged: boolean; kcal: number; proteinG: number }[] };

export type FriendProfile = {
  user: SquadUser;
  friendsSince?: string;
  lockedNow: boolean;
  streakDays: number;
  ping?: PingState;
  verifiedThisWeek: number | null;
  lockedMinutesWeek: number | null;
  prsThisMonth: number | null;
  workoutStats?: FriendWorkoutStats;
  food?: FriendFood;
  recent: { post: FeedPost }[];
  shares: { workouts: boolean; lockIns: boolean; cardio: boolean; meals: boolean };
};

export type FriendPosts = { items: FeedItem[]; next?: string; user: SquadUser };
