/*
 * Pins the sentence for a sample of kinds, above all where `pending` changes the wording: a
 * missing `pending` on an invite reads as joined, and a missing post label or squad name gets a
 * general word.
 */
import type { SquadNotification } from '@brovik/shared';
import { expect, test } from 'vitest';

import { notificationSentence } from './sentence';

test.each<[Partial<SquadNotification>, string]>([
  [{ kind: 'comment', text: 'Nice' }, 'commented on your post: “Nice”'],
  [{ kind: 'bump', post: { authorId: 'a', postId: 'p', label: 'run' } }, 'gave your run a bump'],
  [{ kind: 'friend_request', pending: true }, 'wants to be friends'],
  [{ kind: 'friend_request', pending: false }, 'sent you a friend request'],
  [{ kind: 'squad_invite', pending: true, group: { id: 'g', name: 'Crew' } }, 'invited you to Crew'],
  [{ kind: 'squad_invite' }, 'invited you to a squad. You joined.'],
  [{ kind: 'friend_accept' }, 'accepted your friend request'],
])('%j', (news, sentence) => {
  // The cast lets a row carry just the fields that its sentence depends on.
  expect(notificationSentence(news as SquadNotification)).toBe(sentence);
});
