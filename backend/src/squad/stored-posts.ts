import { FeedPostSchema, isDoingTask, type PostKind, type PostSummary, type Privacy } from '@brovik/shared';
import { z } from 'zod';
import { newId } from '../store/ids';
import { kind, type Records } from '../store/records';
import { iso } from '../time';
import { PRIVACY, type Shared } from '../you/settings';

const StoredPostSchema = FeedPostSchema.extend({ onlyMe: z.boolean().optional() });
export type StoredPost = z.output<typeof StoredPostSchema>;
export type NewPost = Omit<StoredPost, 'id' | 'authorId' | 'createdAt'>;

export const POST = kind('post', StoredPostSchema);

/** What of the privacy settings decides who sees a kind of post. */
const PRIVACY_OF: Record<PostKind, Shared | 'each by itself'> = {
  workout: 'workouts',
  pr: 'workouts',
  run: 'cardio',
  lock_session: 'lockIns',
  verified_lockin: 'lockIns',
  alarm: 'lockIns',
  task: 'tasks',
  meal: 'meals',
  prep: 'meals',
  checkin: 'each by itself',
};

/** Whether the author alone sees it. */
export function isPrivate({ kind, summary, onlyMe }: NewPost, privacy: Privacy | undefined): boolean {
  // A workout of cardio alone is a run or a ride, though its card is a workout's.
  const what = summary.cardioWhen === 'session' ? 'cardio' : PRIVACY_OF[kind];
  return onlyMe || (what !== 'each by itself' && privacy?.[what] === 'me');
}

/** A post's summary from what is known; absent figures, and those that can't be reckoned, are left out. */
export const withoutGaps = (summary: PostSummary) =>
  Object.fromEntries(
    Object.entries(summary).filter(([, value]) =>
      typeof value === 'number' ? Number.isFinite(value) : value !== undefined,
    ),
  ) as PostSummary;

/** Keeps a post of that moment. Who sees a task is decided once it is done. */
export function addPost(records: Records, authorId: string, post: NewPost, at: number): StoredPost {
  const id = newId(at);
  const createdAt = iso(at);
  const account = records.of(authorId);
  const onlyMe = isDoingTask(post) ? post.onlyMe : isPrivate(post, account.get(PRIVACY)) || undefined;
  return account.put(POST, { ...post, onlyMe, id, authorId, createdAt }, id);
}

export const postsSince = (records: Records, authorId: string, since: number, last?: number) =>
  records.of(authorId).list(POST, { from: since.toString(36), last });
