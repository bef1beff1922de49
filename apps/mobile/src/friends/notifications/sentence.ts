/*
 * Turns a notification into the words that follow the actor's name. The kind picks the sentence,
 * and `pending` and `actor.friend` tell an open request from an answered one.
 */
import type { SquadNotification } from '@brovik/shared';

/** What somebody did, after their name. */
export function notificationSentence({
  kind,
  actor,
  post,
  text = '',
  pending,
  group,
}: SquadNotification): string {
  const label = post?.label ?? 'post';
  // `||` and not `??`, so that an empty name becomes "a squad" as well.
  const squad = group?.name || 'a squad';
  switch (kind) {
    case 'bump':
      return `gave your ${label} a bump`;
    case 'comment':
      return `commented on your ${label}: “${text}”`;
    case 'reply':
      return `replied to your comment: “${text}”`;
    case 'comment_bump':
      return `bumped your comment: “${text}”`;
    case 'friend_request':
      if (pending) return 'wants to be friends';
      return actor?.friend ? 'and you are friends now' : 'sent you a friend request';
    case 'screen_time_ask':
      return 'asked you to turn on screen time';
    case 'lock_in_ping':
      return 'is pushing you to lock in';
    case 'squad_invite':
      return `invited you to ${squad}${pending ? '' : '. You joined.'}`;
    default:
      // Fails to compile once a new kind has no case above, instead of calling it an accepted
      // request.
      kind satisfies 'friend_accept';
      return 'accepted your friend request';
  }
}
