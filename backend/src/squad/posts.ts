import { DAY_MS, type FeedPost, isDoingTask, tlKeyOf } from '@brovik/shared';
import { z } from 'zod';
import type { Friends } from '../friends/friends';
import type { FinishedLock } from '../lock/lock';
import type { Locks } from '../lock/locks';
import { kind, kindAboutAnother, type Records } from '../store/records';
import type { Timelapses } from '../timelapse/timelapses';
import { PRIVACY } from '../you/settings';
import { lockPost, startOfLockPost } from './lock-posts';
import { addPost, isPrivate, type NewPost, POST, postsSince, type StoredPost } from './stored-posts';
import { withLocks, withoutLocks } from './tasks';
import type { WakeUps } from './wake-ups';

/** Locks whose post was taken down; the lock itself stays in the history. */
const TAKEN_DOWN = kind('lock-post-taken-down', z.object({ id: z.string() }));
/** What a viewer doesn't want to see: reported posts and comments, and whose check-ins. */
const HIDDEN = kindAboutAnother('hidden', z.object({ what: z.string() }));

/** Where a post stands among others: a finished task comes up again. */
export const placeOf = ({ id, kind, createdAt, summary }: FeedPost) =>
  `${(kind === 'task' && summary.doneAt) || createdAt} ${id}`;
export const newestFirst = (a: FeedPost, b: FeedPost) => (placeOf(a) < placeOf(b) ? 1 : -1);

export type Posts = ReturnType<typeof createPosts>;

/**
 * What accounts share with their friends. Locks become posts by themselves; everything else is added by
 * its own feature.
 */
export function createPosts(
  records: Records,
  friends: Friends,
  locks: Locks,
  timelapses: Timelapses,
  wakeUps: WakeUps,
  now: () => number,
) {
  const hides = (userId: string, what: string) => records.of(userId).has(HIDDEN, what);

  /** How somebody looks at an author's posts; nobody but friends gets to see any. */
  function viewOf(viewerId: string, authorId: string) {
    const own = viewerId === authorId;
    if (!own && friends.relation(viewerId, authorId) !== 'friend') return undefined;
    const privacy = records.of(authorId).get(PRIVACY);
    const isShared = (post: StoredPost) => !isPrivate(post, privacy);

    function ofLock(lock: FinishedLock): StoredPost[] {
      const post = lockPost(lock, {
        timelapse: timelapses.get(authorId, tlKeyOf(lock.startedAt)),
        own,
        paused: !lock.endedAt && locks.read(authorId).settings.manualLockPausedAt !== undefined,
        now: now(),
      });
      const isPosted = lock.postToSquad !== false && (own || isShared(post));
      return isPosted && !records.of(authorId).has(TAKEN_DOWN, post.id) ? [post] : [];
    }

    const showsLocks = ({ summary }: FeedPost) =>
      own || (privacy?.lockIns !== 'me' && !locks.session(authorId, String(summary.lockSessionId))?.onlyMe);

    function show({ onlyMe, ...post }: StoredPost): FeedPost[] {
      const isHidden =
        hides(viewerId, `post:${post.id}`) ||
        (post.kind === 'checkin' && hides(viewerId, `checkins:${authorId}`));
      if (!own && (isHidden || !isShared({ ...post, onlyMe }))) return [];
      if (post.kind !== 'task') return [post];
      const task = isDoingTask(post) ? withLocks(post, locksSince(authorId, post.summary.startedAt)) : post;
      return [showsLocks(task) ? task : withoutLocks(task)];
    }

    return { ofLock, show };
  }

  /** A lock that was running already when a task began counts for it too. */
  const locksSince = (authorId: string, time: unknown) =>
    locks.history(authorId, Date.parse(String(time)) - DAY_MS);

  return {
    locksSince,
    hides,
    hide: (userId: string, what: string) => records.of(userId).put(HIDDEN, { what }, what),
    unhide: (userId: string, what: string) => records.of(userId).remove(HIDDEN, what),

    /** A post that the viewer may see. */
    find(viewerId: string, authorId: string, id: string): FeedPost | undefined {
      const view = viewOf(viewerId, authorId);
      if (!view) return undefined;
      const start = startOfLockPost(id);
      const lock = start && locks.session(authorId, start);
      const post = lock ? view.ofLock(lock)[0] : records.of(authorId).get(POST, id);
      return post && view.show(post)[0];
    },

    /** An author's posts that the viewer may see, newest first. `last`: of how many that were posted. */
    of(viewerId: string, authorId: string, since = 0, last?: number): FeedPost[] {
      const view = viewOf(viewerId, authorId);
      if (!view) return [];
      wakeUps.settle(authorId);
      const posted = postsSince(records, authorId, since, last);
      return [...posted, ...locks.history(authorId, since).flatMap(view.ofLock)]
        .flatMap(view.show)
        .sort(newestFirst);
    },

    /** Shares something; the author's privacy settings say with whom. */
    add: (authorId: string, post: NewPost) => addPost(records, authorId, post, now()),

    stored: (authorId: string, id: string) => records.of(authorId).get(POST, id),
    change: (post: StoredPost) => records.of(post.authorId).put(POST, post, post.id),

    remove(authorId: string, id: string) {
      if (startOfLockPost(id)) records.of(authorId).put(TAKEN_DOWN, { id }, id);
      else records.of(authorId).remove(POST, id);
    },

    /** The newest task that is being worked on. */
    currentTask(userId: string): FeedPost | undefined {
      const task = records.of(userId).list(POST).findLast(isDoingTask);
      return task && viewOf(userId, userId)?.show(task)[0];
    },
  };
}
