import { FeedPostSchema, type PostSummary } from '@brovik/shared';
import { z } from 'zod';
import { newId } from '../store/ids';
import { kind, type Records } from '../store/records';
import { iso } from '../time';

const StoredPostSchema = FeedPostSchema.extend({ onlyMe: z.boolean().optional() });
export type StoredPost = z.output<typeof StoredPostSchema>;
export type NewPost = Omit<StoredPost, 'id' | 'authorId' | 'createdAt'>;

export const POST = kind('post', StoredPostSchema);

/** A post's summary from what is known; absent figures, and those that can't be reckoned, are left out. */
export const withoutGaps = (summary: PostSummary) =>
  Object.fromEntries(
    Object.entries(summary).filter(([, value]) =>
      typeof value === 'number' ? Number.isFinite(value) : value !== undefined,
    ),
  ) as PostSummary;

/** Keeps a post of that moment. */
export function addPost(records: Records, authorId: string, post: NewPost, at: number): StoredPost {
  const id = newId(at);
  const createdAt = iso(at);
  return records.of(authorId).put(POST, { ...post, id, authorId, createdAt }, id);
}

export const postsSince = (records: Records, authorId: string, since: number, last?: number) =>
  records.of(authorId).list(POST, { from: since.toString(36), last });
