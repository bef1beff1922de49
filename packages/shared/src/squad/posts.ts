import * as z from 'zod';
import { textUpTo } from '../schemas';
import { CommentText } from './text';
import { SquadUserSchema } from './users';

export const PostKindSchema = z.enum([
  'workout',
  'lock_session',
  'verified_lockin',
  'pr',
  'prep',
  'run',
  'checkin',
  'task',
  'meal',
  'alarm',
]);
export type PostKind = z.infer<typeof PostKindSchema>;

export const TaskStatusSchema = z.enum(['doing', 'done']);
export type TaskStatus = z.infer<typeof TaskStatusSchema>;

export const ReactionKindSchema = z.enum(['bump', 'nice']);
export type ReactionKind = z.infer<typeof ReactionKindSchema>;

/** What a post's card shows, each kind its own. */
export type PostField =
  | 'title'
  | 'photo'
  | 'photos'
  | 'shapes'
  // Lock-ins
  | 'minutes'
  | 'modeName'
  | 'endedBy'
  | 'live'
  | 'paused'
  | 'timelapse'
  | 'tl'
  | 'tlPoster'
  | 'tlUnposted'
  // Wake-ups
  | 'alarmMin'
  | 'upAtMin'
  | 'lateMin'
  // Tasks
  | 'photoAt'
  | 'status'
  | 'startedAt'
  | 'doneAt'
  | 'veravLockIns'
  | 'lockSessionId'
  | 'lockedNow'
  // Meals and workouts
  | 'date'
  // Workouts
  | 'customTitle'
  | 'sets'
  | 'durationMin'
  | 'volumeLb'
  | 'top'
  | 'prs'
  | 'prExercise'
  | 'prWeightLb'
  | 'prReps'
  | 'prLabel'
  | 'muscles'
  | 'best'
  | 'cardio'
  | 'cardioMin'
  | 'cardioWhen'
  | 'cardioType'
  | 'cardioHr'
  | 'cardioMi'
  // Runs
  | 'distanceMi'
  | 'paceLabel'
  | 'avgMph'
  // Check-ins
  | 'scanId'
  | 'poses'
  | 'overall'
  | 'change'
  | 'since'
  | 'gains'
  | 'gainsKind'
  // Meals
  | 'slot'
  | 'kcal'
  | 'proteinG'
  | 'carbsG'
  | 'mealId'
  | 'items'
  | 'moreItems'
  // Meal preps
  | 'meals';
export type PostSummary = Partial<Record<PostField, string | number | boolean>>;

/** An older app is sent the newer fields too. */
const PostSummarySchema: z.ZodType<PostSummary> = z.record(
  z.string(),
  z.union([z.string(), z.number(), z.boolean()]),
);

export const FeedPostSchema = z.object({
  id: z.string(),
  authorId: z.string(),
  kind: PostKindSchema,
  createdAt: z.string(),
  caption: z.string().optional(),
  /** The record that the post is about: a lock session, a workout, a task … */
  refId: z.string().optional(),
  summary: PostSummarySchema.default({}),
  source: z.string().optional(),
});
export type FeedPost = z.infer<typeof FeedPostSchema>;

/** One with a record has a kind of its own. */
export const isWorkoutPost = ({ kind }: Pick<FeedPost, 'kind'>): boolean =>
  kind === 'workout' || kind === 'pr';

/** A task that its author hasn't finished yet. */
export const isDoingTask = ({ kind, summary }: Pick<FeedPost, 'kind' | 'summary'>): boolean =>
  kind === 'task' && summary.status === 'doing';

const MAX_SUMMARY_FIELDS = 60;
/** Of all texts of a summary together: every friend's feed carries it. */
const MAX_SUMMARY_TEXT = 20_000;

export const CreatePostRequestSchema = z.object({
  kind: PostKindSchema,
  refId: textUpTo(200).optional(),
  summary: z
    .record(z.string().max(60), z.union([z.string().max(5000), z.number(), z.boolean()]))
    .refine((summary) => Object.keys(summary).length <= MAX_SUMMARY_FIELDS)
    .refine((summary) => Object.values(summary).join('').length <= MAX_SUMMARY_TEXT)
    .default({}),
  caption: textUpTo(500).optional(),
  source: textUpTo(60).optional(),
});
export type CreatePostRequest = z.infer<typeof CreatePostRequestSchema>;

const taskTitle = textUpTo(140, z.string().trim().min(1));
const taskDetails = {
  /** The picture, as encoded text. */
  photo: z.string().min(100).max(1_500_000).optional(),
  lockSessionId: textUpTo(200).optional(),
  onlyMe: z.boolean().optional(),
};

export const CreateTaskRequestSchema = z.object({
  title: taskTitle,
  status: TaskStatusSchema.default('doing'),
  ...taskDetails,
});
export type CreateTaskRequest = z.infer<typeof CreateTaskRequestSchema>;

export const UpdateTaskRequestSchema = z.object({
  title: taskTitle.optional(),
  status: z.literal('done').optional(),
  ...taskDetails,
});
export type UpdateTaskRequest = z.infer<typeof UpdateTaskRequestSchema>;

export const CreateCommentRequestSchema = z.object({
  text: CommentText,
  replyTo: z.string().min(1).max(64).optional(),
});
export type CreateCommentRequest = z.infer<typeof CreateCommentRequestSchema>;

export const SquadCommentSchema = z.object({
  id: z.string(),
  user: SquadUserSchema,
  text: z.string(),
  at: z.string(),
  canDelete: z.boolean().optional(),
  replyTo: z.string().optional(),
  bumps: z.number().optional(),
  /** The signed-in user bumped it. */
  bumped: z.boolean().optional(),
});
export type SquadComment = z.infer<typeof SquadCommentSchema>;

/** How many of the latest comments a feed item carries. */
export const FEED_COMMENT_PREVIEW = 2;

export const FeedItemSchema = z.object({
  post: FeedPostSchema,
  author: SquadUserSchema,
  bumps: z.number(),
  nices: z.number(),
  /** The signed-in user's reaction. */
  mine: ReactionKindSchema.optional(),
  comments: z.number().optional(),
  latestComments: z.array(SquadCommentSchema).optional(),
  /** The people who took part together. */
  with: z.array(SquadUserSchema).optional(),
});
export type FeedItem = z.infer<typeof FeedItemSchema>;
