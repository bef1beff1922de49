import type {
  BoardMetric,
  CardioBlock,
  FeedItem,
  FeedPost,
  GymSet,
  SquadComment,
  SquadNotificationKind,
  SquadUser,
  UserRelation,
} from '@brovik/shared';

/** Whether a friend can be pushed to lock in now, was today, or is locked in already. */
export type PingState = 'ready' | 'sent' | 'locked';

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

/** One person's week. Null is a figure that the person doesn't share. */
export type WeekStatsEntry = {
  user: SquadUser;
  lockIns: number | null;
  workouts: number | null;
  today?: { screenMinutes: number | null };
  screenMinutes7d?: number | null;
  screenMinutes?: number | null;
  /** The person can be asked to turn on screen time; "sent" once they were asked today. */
  screenAsk?: string;
  ping?: PingState;
  /** Set for members of a squad who are not friends: "sent", "incoming" or neither. */
  friendship?: string;
};

export type WeekStats = { entries: WeekStatsEntry[]; group?: string; invited?: SquadUser[] };

export type BoardEntry = { user: SquadUser; rank: number; value: number; hidden?: boolean };
export type BoardResult = { metric: BoardMetric; resetsInDays: number; entries: BoardEntry[] };

export type SquadGroup = {
  id: string;
  name: string;
  memberIds?: string[];
  invitedIds?: string[];
  role?: 'owner' | 'admin' | 'member';
};
export type GroupInvite = { groupId: string; name: string; from: SquadUser };

export type FoundUser = SquadUser & { relation: UserRelation };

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

export type FriendWorkoutStats = {
  weeks: { week: string; volumeLb: number }[];
  months: { month: string; volumeLb: number }[];
  weekStart: string;
  workoutsThisWeek: number;
  setsLast7: Record<string, number>;
  setsAvg4w: Record<string, number>;
  figure?: 'male' | 'female';
};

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
