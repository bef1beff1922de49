/*
 * Registers the HTTP routes for the squad feed, for one friend's posts, and for posting, reacting
 * and commenting. Stored posts come from posts, while talk turns each one into the items that a
 * viewer gets and handles reactions and comments. Routes for one post below its author's path look
 * it up as the viewer through postFor first, so a post they can't find answers 404 before anything
 * changes. Lists are cut to length before talk sees them, so an answer can hold fewer items than
 * its limit.
 */
import {
  CreateCommentRequestSchema,
  type CreateCommentResult,
  CreatePostRequestSchema,
  type CreatePostResult,
  DAY_MS,
  type Done,
  type FeedPost,
  type FeedResult,
  type FriendPosts,
  type PostDetail,
  type PostKind,
  ReactionKindSchema,
} from '@brovik/shared';
import { z } from 'zod';
import type { Feature } from '../context';
import { IdParams, PostParams } from '../http/params';
import { Refusal } from '../http/refusal';
import { sharedWorkout } from '../workouts/workout-post';
import { WORKOUTS } from '../workouts/workouts';
import { newestFirst, placeOf } from './posts';
import { takeDown } from './take-down';

/**
 * Bounds the feed only. A friend's own page has no such limit and can be paged further back.
 */
const FEED_DAYS = 30;
const FEED_LENGTH = 100;
/** Of each author. Some may be hidden, and a task that was begun long before comes up again when it is done. */
const FEED_READ = 3 * FEED_LENGTH;
const PAGE = 20;

/** The backend knows these itself and takes nobody's word for them. */
const OWN_KINDS: readonly PostKind[] = ['lock_session', 'verified_lockin', 'task', 'meal', 'alarm'];

/**
 * Builds a new refusal at each call. A post that isn't found and one that talk gives no item for
 * get the same answer, so a caller can't tell them apart.
 */
const gone = () => new Refusal(404, "This post is gone, or isn't shared with you any more.");

const CommentParams = PostParams.extend({ comment: z.string() });

/** What friends share, and what they say about it. */
export const squadFeed: Feature = ({ app, files, friends, now, people, posts, records, talk }) => {
  // The lookup needs both ids: userId is who looks, author is whose post it is.
  function postFor(userId: string, { author, id }: z.infer<typeof PostParams>): FeedPost {
    const post = posts.find(userId, author, id);
    if (!post) throw gone();
    return post;
  }

  // Each author is read separately, the viewer included, and the merged list is then sorted and
  // cut. With three friends up to 4 × 300 = 1200 posts are sorted for the 100 that are kept.
  app.get('/v2/squad/feed', ({ userId }): FeedResult => {
    const friendIds = friends.of(userId).map(({ friendUserId }) => friendUserId);
    const items = [userId, ...friendIds]
      .flatMap((authorId) => posts.of(userId, authorId, now() - FEED_DAYS * DAY_MS, FEED_READ))
      .sort(newestFirst)
      .slice(0, FEED_LENGTH)
      .flatMap((post) => talk.item(userId, post));
    // A request from somebody whom the viewer can't see is dropped instead of failing the whole
    // feed.
    const requests = friends
      .requests(userId)
      .flatMap(({ fromUserId }) => people.see(userId, fromUserId) ?? []);
    return { items, friendCount: friendIds.length, requests };
  });

  app.get(
    '/v2/squad/friends/:id/posts',
    { schema: { params: IdParams, querystring: z.object({ before: z.string().optional() }) } },
    ({ userId, params, query }): FriendPosts => {
      // The viewer's own page passes too, by way of user.me. Anybody else has to be a friend
      // still.
      const user = people.see(userId, params.id);
      if (!user || !(user.friend || user.me)) throw new Refusal(404, "You two aren't friends anymore.");
      // The cursor is the place of the last post on the page before. The comparison is strict, so
      // that post isn't repeated, and places have to sort as strings in the order of the list.
      const older = posts
        .of(userId, params.id)
        .filter((post) => !query.before || placeOf(post) < query.before);
      // With 45 posts the pages hold 20, 20 and 5. The second still sees 25 older ones and gives a
      // cursor; the last sees 5 and gives none. Exactly 20 left also ends the paging.
      const page = older.slice(0, PAGE);
      // Taken from the posts and not from the items, so paging goes on even when talk gives no
      // item for the last post.
      const last = page.at(-1);
      return {
        items: page.flatMap((post) => talk.item(userId, post)),
        next: last && older.length > PAGE ? placeOf(last) : undefined,
        user,
      };
    },
  );

  app.post(
    '/v2/squad/posts',
    { schema: { body: CreatePostRequestSchema } },
    ({ userId, body }): CreatePostResult => {
      if (OWN_KINDS.includes(body.kind)) throw new Refusal(400, 'Posts like this one make themselves.');
      return { post: posts.add(userId, body) };
    },
  );

  app.delete('/v2/squad/posts/:id', { schema: { params: IdParams } }, ({ userId, params }): Done => {
    // Only the caller's id is passed on, so the path can't name another author.
    takeDown({ files, posts, talk }, userId, params.id);
    const own = records.of(userId);
    // The post's id is tried as a workout's id as well. A workout found under it stays in the
    // records but is marked private.
    const workout = own.get(WORKOUTS, params.id);
    if (workout) own.put(WORKOUTS, { ...workout, private: true }, params.id);
    return {};
  });

  const path = '/v2/squad/posts/:author/:id';
  app.get(path, { schema: { params: PostParams } }, ({ userId, params }): PostDetail => {
    const post = postFor(userId, params);
    const [item] = talk.item(userId, post);
    if (!item) throw gone();
    // The workout lies with the author, so it is read from their records and not from the
    // viewer's. It goes out only in the form that sharedWorkout gives it.
    const workout = post.refId && records.of(post.authorId).get(WORKOUTS, post.refId);
    return {
      item,
      comments: talk.comments(userId, post),
      reactors: talk.reactors(userId, post),
      workout: workout ? sharedWorkout(workout) : undefined,
    };
  });

  app.post(
    `${path}/react`,
    { schema: { params: PostParams, body: z.object({ kind: ReactionKindSchema.default('bump') }) } },
    ({ userId, params, body }): Done => {
      talk.react(userId, postFor(userId, params), body.kind);
      return {};
    },
  );
  app.delete(`${path}/react`, { schema: { params: PostParams } }, ({ userId, params }): Done => {
    talk.unreact(userId, postFor(userId, params));
    return {};
  });

  app.post(
    `${path}/comments`,
    { schema: { params: PostParams, body: CreateCommentRequestSchema } },
    ({ userId, params, body }): CreateCommentResult => {
      // Nothing comes back when the comment can't be placed, which is answered as a deleted
      // comment.
      const comment = talk.say(userId, postFor(userId, params), body.text, body.replyTo);
      if (!comment) throw new Refusal(404, 'That comment was deleted.');
      return { comment };
    },
  );
  app.delete(
    `${path}/comments/:comment`,
    { schema: { params: CommentParams } },
    ({ userId, params }): Done => {
      if (!talk.unsay(userId, postFor(userId, params), params.comment)) {
        throw new Refusal(403, "You can't delete somebody else's comment.");
      }
      return {};
    },
  );

  // Both methods share this path and one call: POST passes true to set the bump, DELETE passes
  // false to clear it.
  const bump = `${path}/comments/:comment/bump`;
  app.post(bump, { schema: { params: CommentParams } }, ({ userId, params }): Done => {
    talk.bumpComment(userId, postFor(userId, params), params.comment, true);
    return {};
  });
  app.delete(bump, { schema: { params: CommentParams } }, ({ userId, params }): Done => {
    talk.bumpComment(userId, postFor(userId, params), params.comment, false);
    return {};
  });
};
