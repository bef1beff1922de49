import { type FeedPost, isWorkoutPost, localDay, type PostField, shortDate } from '@brovik/shared';

// What a post's summary says. A value of the wrong type counts as absent.

export function summaryNum({ summary }: FeedPost, key: PostField): number | undefined {
  const value = summary[key];
  return typeof value === 'number' && Number.isFinite(value) ? value : undefined;
}

export function summaryStr({ summary }: FeedPost, key: PostField): string | undefined {
  const value = summary[key];
  return typeof value === 'string' && value.trim() ? value : undefined;
}

const isSet = ({ summary }: FeedPost, key: PostField) => summary[key] === true;

export const isLockPost = ({ kind }: FeedPost) => kind === 'verified_lockin' || kind === 'lock_session';

/** The lock-in still runs. */
export const liveLock = (post: FeedPost) => isLockPost(post) && isSet(post, 'live');
/** It runs, but on a break. */
export const pausedLock = (post: FeedPost) => liveLock(post) && isSet(post, 'paused');
/** The post says how it ended. */
export const hasEnding = (post: FeedPost) => isLockPost(post) || post.kind === 'alarm';
/** The author ended the lock-in by deleting the app. */
export const deletedLock = (post: FeedPost) => isLockPost(post) && post.summary.endedBy === 'deleted';
export const sleptThrough = ({ kind, summary }: FeedPost) => kind === 'alarm' && summary.endedBy === 'missed';

/** The title that the author typed, where a template would have given one. */
export const typedTitle = (post: FeedPost) =>
  isWorkoutPost(post) && isSet(post, 'customTitle') ? summaryStr(post, 'title') : undefined;

export const prCount = (post: FeedPost) => summaryNum(post, 'prs') ?? (post.kind === 'pr' ? 1 : 0);

/** "Mar 7", for a meal or workout that was logged on a later day. */
export function earlierDay(post: FeedPost): string | undefined {
  const date = summaryStr(post, 'date');
  return date && date < localDay(new Date(post.createdAt)) ? shortDate(date) : undefined;
}
