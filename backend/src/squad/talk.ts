/*
 * Keeps the reactions and comments on posts, and puts a post together with them for one viewer.
 * Each reaction or comment is stored with the post's author, under a key that begins with the
 * post's id, while a trace with the one who acted points back to it. Reading goes through the
 * author's account and leaves out people whom the viewer doesn't see. When an account is removed,
 * its traces are walked and each is undone by the same functions that serve a single take-back, so
 * records and traces have to be written and removed in pairs.
 */
import {
  FEED_COMMENT_PREVIEW,
  type FeedItem,
  type FeedPost,
  isWorkoutPost,
  type ReactionKind,
  ReactionKindSchema,
  type SquadComment,
  type SquadUser,
} from '@brovik/shared';
import { z } from 'zod';
import { newId } from '../store/ids';
import { kind, kindAboutAnother, type Records } from '../store/records';
import { iso } from '../time';
import { liftedWith } from '../workouts/lifted-with';
import type { Notifications } from './notifications';
import type { People } from './people';
import type { Posts } from './posts';

const ReactionSchema = z.object({ userId: z.string(), kind: ReactionKindSchema });
const CommentSchema = z.object({
  id: z.string(),
  userId: z.string(),
  text: z.string(),
  at: z.string(),
  replyTo: z.string().optional(),
  /** Who bumped it. */
  bumps: z.array(z.string()).default([]),
});
type Comment = z.infer<typeof CommentSchema>;

// Both are kept with the author of the post, under the post's id.
const REACTION = kind('post-reaction', ReactionSchema);
const COMMENT = kind('post-comment', CommentSchema);
/** Kept by who reacted, commented or bumped a comment, so that it goes with the account. */
const TRACE = kindAboutAnother(
  'post-trace',
  z.object({
    authorId: z.string(),
    postId: z.string(),
    commentId: z.string(),
    /** The comment is somebody else's, and was bumped. */
    bumped: z.boolean().optional(),
  }),
);
/**
 * The slash ends the id, so post `ab` doesn't pick up the keys of post `abc`. The upper bound is
 * the highest code point there is, which puts whatever follows the slash inside the range.
 */
const within = (postId: string) => ({ from: `${postId}/`, to: `${postId}/\u{10ffff}` });

export type PostRef = Pick<FeedPost, 'authorId' | 'id'>;
export type Talk = ReturnType<typeof createTalk>;

/** What people say and do about each other's posts. */
export function createTalk(
  records: Records,
  posts: Posts,
  people: People,
  notifications: Notifications,
  now: () => number,
) {
  const reactionsTo = ({ authorId, id }: PostRef) => records.of(authorId).list(REACTION, within(id));
  const commentOf = ({ authorId, id }: PostRef, commentId: string) =>
    records.of(authorId).get(COMMENT, `${id}/${commentId}`);
  // Traces and notifications call the post's id `postId`, since a trace holds a comment's id
  // beside it.
  const refOf = ({ authorId, id }: PostRef) => ({ authorId, postId: id });

  // Gives one comment or none, so that callers can flatten the result. The stored list of who
  // bumped stays here: the viewer gets its length and whether they are in it.
  function present(viewerId: string, post: PostRef, comment: Comment): SquadComment[] {
    const user = people.see(viewerId, comment.userId);
    if (!user || posts.hides(viewerId, `comment:${comment.id}`)) return [];
    const { id, text, at, replyTo, bumps } = comment;
    return [
      {
        id,
        user,
        text,
        at,
        replyTo,
        canDelete: mayDelete(viewerId, post, comment) || undefined,
        bumps: bumps.length,
        bumped: bumps.includes(viewerId) || undefined,
      },
    ];
  }

  // The post's author may clear any comment under it, others just their own.
  const mayDelete = (userId: string, post: PostRef, comment: Comment) =>
    comment.userId === userId || post.authorId === userId;

  /** Oldest first. An answer stays in sight where the comment that it answers is hidden. */
  const comments = (viewerId: string, post: PostRef): SquadComment[] =>
    records
      .of(post.authorId)
      .list(COMMENT, within(post.id))
      .flatMap((comment) => present(viewerId, post, comment));

  // The three shapes keep one person's traces on a post apart: `ana/p1/` for a reaction,
  // `ana/p1/c7` for a comment and `ana/p1/c7/bump` for a bump of it. Removing a trace needs the
  // same arguments as writing it did.
  const traceKey = ({ authorId, id }: PostRef, commentId = '', bumped = false) =>
    `${authorId}/${id}/${commentId}${bumped ? '/bump' : ''}`;
  const trace = (userId: string, post: PostRef, commentId = '', bumped = false) =>
    records.of(userId).put(TRACE, { ...refOf(post), commentId, bumped }, traceKey(post, commentId, bumped));

  function unreact(userId: string, post: PostRef) {
    records.of(post.authorId).remove(REACTION, `${post.id}/${userId}`);
    records.of(userId).remove(TRACE, traceKey(post));
    // A reaction of either kind was told as a bump, so this takes back both.
    notifications.takeBack(post.authorId, { kind: 'bump', actorId: userId, post: refOf(post) });
  }

  /** Takes a comment back with its answers; whether the user may do that. */
  function unsay(userId: string, post: PostRef, commentId: string): boolean {
    // A comment that is gone already is no refusal, so taking it back twice gives true both times.
    const comment = commentOf(post, commentId);
    if (comment && !mayDelete(userId, post, comment)) return false;
    for (const { id, userId: speaker, replyTo } of records.of(post.authorId).list(COMMENT, within(post.id))) {
      // One pass finds the whole thread, because `say` hangs an answer to an answer on the first
      // comment. With c2 and c3 answering c1, taking back c1 removes all three, and taking back c2
      // removes c2 alone.
      if (id !== commentId && replyTo !== commentId) continue;
      records.of(post.authorId).remove(COMMENT, `${post.id}/${id}`);
      // An answer's trace lies with whoever wrote it, not with the user who takes the thread back.
      records.of(speaker).remove(TRACE, traceKey(post, id));
    }
    return true;
  }

  function change(post: PostRef, comment: Comment) {
    records.of(post.authorId).put(COMMENT, comment, `${post.id}/${comment.id}`);
  }

  function bumpComment(userId: string, post: PostRef, commentId: string, bumped: boolean) {
    const comment = commentOf(post, commentId);
    // A bump's trace can outlast its comment, since `unsay` removes the comment's own trace only.
    // There is nothing to undo then.
    if (!comment) return;
    // The user is taken out first in both cases, so a second bump doesn't count twice: [ana, ben]
    // bumped by ana becomes [ben, ana].
    const others = comment.bumps.filter((id) => id !== userId);
    change(post, { ...comment, bumps: bumped ? [...others, userId] : others });
    const news = { kind: 'comment_bump', actorId: userId, post: refOf(post), commentId } as const;
    if (bumped) {
      trace(userId, post, commentId, true);
      notifications.tell(comment.userId, news);
    } else {
      records.of(userId).remove(TRACE, traceKey(post, commentId, true));
      notifications.takeBack(comment.userId, news);
    }
  }

  return {
    comments,
    comment: commentOf,

    /** Who bumped the post, of those whom the viewer sees. */
    reactors: (viewerId: string, post: PostRef): SquadUser[] =>
      reactionsTo(post)
        .filter(({ kind }) => kind === 'bump')
        .flatMap(({ userId }) => people.see(viewerId, userId) ?? []),

    item(viewerId: string, post: FeedPost): FeedItem[] {
      const author = people.see(viewerId, post.authorId);
      // A list again, empty when the viewer doesn't see the author, so that the post drops out of
      // a flattened feed.
      if (!author) return [];
      // As many as the post's page names.
      const reactions = reactionsTo(post).filter(({ userId }) => !people.areApart(viewerId, userId));
      // Filtered for this viewer before it is counted, so the number on the card agrees with the
      // comments that open below it. They run oldest first, and the preview takes the end of the
      // list.
      const said = comments(viewerId, post);
      const partners = (isWorkoutPost(post) ? liftedWith(records, post.authorId, post.id) : []).flatMap(
        (userId) => people.see(viewerId, userId) ?? [],
      );
      const count = (kind: ReactionKind) => reactions.filter((reaction) => reaction.kind === kind).length;
      return [
        {
          post,
          author,
          bumps: count('bump'),
          nices: count('nice'),
          mine: reactions.find(({ userId }) => userId === viewerId)?.kind,
          comments: said.length,
          latestComments: said.slice(-FEED_COMMENT_PREVIEW),
          with: partners.length > 0 ? partners : undefined,
        },
      ];
    },

    react(userId: string, post: PostRef, kind: ReactionKind) {
      // The key holds the user and not the kind, so each person has one reaction to a post, and a
      // later one replaces it.
      records.of(post.authorId).put(REACTION, { userId, kind }, `${post.id}/${userId}`);
      trace(userId, post);
      notifications.tell(post.authorId, { kind: 'bump', actorId: userId, post: refOf(post) });
    },

    unreact,
    unsay,

    /** Nothing when the comment that it answers is gone. */
    say(userId: string, post: PostRef, text: string, replyTo?: string): SquadComment | undefined {
      const answered = replyTo ? commentOf(post, replyTo) : undefined;
      if (replyTo && !answered) return undefined;
      // Threads are one level deep. An answer to c2, which itself answers c1, is stored as an
      // answer to c1, though the notification goes to c2's writer.
      const comment: Comment = {
        id: newId(now()),
        userId,
        text,
        at: iso(now()),
        replyTo: answered && (answered.replyTo ?? answered.id),
        bumps: [],
      };
      change(post, comment);
      trace(userId, post, comment.id);
      const news = { actorId: userId, post: refOf(post), commentId: comment.id };
      if (answered) notifications.tell(answered.userId, { kind: 'reply', ...news });
      // The post's author hears of a comment once. When it answers the author's own comment, the
      // reply has told them already.
      if (answered?.userId !== post.authorId) notifications.tell(post.authorId, { kind: 'comment', ...news });
      return present(userId, post, comment)[0];
    },

    bumpComment,

    /** Takes back all that an account ever said or did about others' posts. */
    removeAccount(userId: string) {
      for (const { authorId, postId, commentId, bumped } of records.of(userId).list(TRACE)) {
        const post = { authorId, id: postId };
        // This has to be asked first: a bump's trace names a comment too, and would otherwise be
        // taken for something the user said. A trace without a comment is a reaction.
        if (bumped) bumpComment(userId, post, commentId, false);
        else if (commentId) unsay(userId, post, commentId);
        else unreact(userId, post);
      }
    },

    /** Forgets everything about a post that was taken down. */
    removePost(post: PostRef) {
      // Called when a post goes for good. `withdrawPost` leaves all this in place, so that it is
      // there again when the post is shared anew.
      const account = records.of(post.authorId);
      for (const { userId } of reactionsTo(post)) account.remove(REACTION, `${post.id}/${userId}`);
      for (const { id } of account.list(COMMENT, within(post.id)))
        account.remove(COMMENT, `${post.id}/${id}`);
    },
  };
}
