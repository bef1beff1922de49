/*
 * Turns stored news into what the bell shows and counts what is unread. Each entry is checked
 * against the present state when it is read: the actor, post, comment or squad must still be there
 * for this viewer, or the entry is dropped. The list and the unread count share one path, so the
 * count covers just the entries that the list would show.
 */
import type {
  Done,
  NotificationsResult,
  PostKind,
  SquadNotification,
  SquadNotificationKind,
  SquadUser,
  UnreadResult,
} from '@brovik/shared';
import { z } from 'zod';
import type { Feature } from '../context';
import { isInvited, memberOf } from './groups';
import type { News } from './notifications';

const LABELS: Record<PostKind, string> = {
  workout: 'workout',
  lock_session: 'lock-in',
  verified_lockin: 'lock-in',
  pr: 'record',
  prep: 'meal prep',
  run: 'run',
  checkin: 'check-in',
  task: 'task',
  meal: 'meal',
  alarm: 'wake-up',
};
/**
 * News of these kinds is about the words of a comment, so it is dropped when the comment is gone
 * or hidden. Other kinds about a post stay without text.
 */
const SAYS_TEXT: readonly SquadNotificationKind[] = ['comment', 'reply', 'comment_bump'];
const SOMEBODY: SquadUser = { userId: '', name: 'A friend' };

/** Apps that know squad invites ask for them. */
const QuerySchema = z.object({ invites: z.literal('1').optional() });

/** What others did, for the bell. News about what is gone since then is left out. */
export const squadNotifications: Feature = ({ app, friends, groups, notifications, people, posts, talk }) => {
  // Gives a list of one or none, so that flatMap drops what can't be shown.
  function present(userId: string, news: News): SquadNotification[] {
    const { id, kind, at, actorId } = news;
    const actor = actorId ? people.see(userId, actorId) : SOMEBODY;
    if (!actor) return [];
    // Both times are strings from the same iso helper and are compared as text.
    const unread = at > notifications.seenAt(userId);
    const item = { id, kind, actor, anonymous: !actorId || undefined, unread, at };

    if (news.post) {
      const post = posts.find(userId, news.post.authorId, news.post.postId);
      const comment =
        post && news.commentId && !posts.hides(userId, `comment:${news.commentId}`)
          ? talk.comment(post, news.commentId)
          : undefined;
      if (!post || (SAYS_TEXT.includes(kind) && !comment)) return [];
      return [{ ...item, text: comment?.text, post: { ...news.post, label: LABELS[post.kind] } }];
    }
    if (news.groupId) {
      const group = groups.read(news.groupId);
      // An open invite is pending. Once accepted, the entry stays as not pending because of the
      // membership; for anyone who is neither guest nor member it disappears.
      const pending = group !== undefined && isInvited(group, userId);
      if (!group || !(pending || memberOf(group, userId))) return [];
      return [{ ...item, pending, group: { id: group.id, name: group.name } }];
    }
    if (kind !== 'friend_request') return [item];
    // The stored news doesn't change when a request is answered, so whether it is still open is
    // asked of friends each time.
    return [{ ...item, pending: friends.relation(userId, actor.userId) === 'incoming' }];
  }

  // Squad invites are left out unless the app asks for them. Both routes have to pass the query
  // on, or the count could include invites that the list hides.
  const list = (userId: string, { invites }: z.infer<typeof QuerySchema>) =>
    notifications
      .list(userId)
      .filter(({ kind }) => invites || kind !== 'squad_invite')
      .flatMap((news) => present(userId, news));

  app.get(
    '/v2/squad/notifications',
    { schema: { querystring: QuerySchema } },
    ({ userId, query }): NotificationsResult => ({
      items: list(userId, query),
    }),
  );
  app.get(
    '/v2/squad/notifications/unread',
    { schema: { querystring: QuerySchema } },
    ({ userId, query }): UnreadResult => ({
      unread: list(userId, query).filter(({ unread }) => unread).length,
    }),
  );
  app.post('/v2/squad/notifications/seen', ({ userId }): Done => {
    notifications.markSeen(userId);
    return {};
  });
};
