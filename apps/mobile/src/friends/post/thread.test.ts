/*
 * Checks the functions behind the thread: its order, swapping in a posted comment, what a deletion
 * takes along, bumps and mentions. The comments' texts and ids are the same, so results read as
 * short lists of ids.
 */
import type { SquadComment } from '@brovik/shared';
import { expect, test } from 'vitest';

import { goesWith, mentioning, threadComments, toggleCommentBump, withPosted } from './thread';

const say = (id: string, replyTo?: string, more: Partial<SquadComment> = {}): SquadComment => ({
  id,
  user: { userId: 'u', name: 'Ana', handle: 'ana_7' },
  text: id,
  at: '',
  ...(replyTo && { replyTo }),
  ...more,
});

// A > marks a reply. In the last case a1 is itself a reply and heads nothing, so deep stands on
// its own.
test.each([
  ['replies under what they answer', [say('a'), say('b'), say('a1', 'a'), say('b1', 'b')], 'a >a1 b >b1'],
  ['an orphan by itself, its own reply under it', [say('o', 'gone'), say('o1', 'o'), say('a')], 'o >o1 a'],
  ['a reply to a reply by itself', [say('a'), say('a1', 'a'), say('deep', 'a1')], 'a >a1 deep'],
])('threads %s', (_, comments, drawn) => {
  const rows = threadComments(comments).map(({ comment, isReply }) => (isReply ? '>' : '') + comment.id);
  expect(rows.join(' ')).toBe(drawn);
});

// In the second case the placeholder is gone and the posted comment isn't there yet, so it is
// added at the end.
test.each([
  ['in its place', [say('sending-1'), say('b')], ['a', 'b']],
  ['also in a thread that was read again before it arrived', [say('b')], ['b', 'a']],
  ['once in a thread that was read again after', [say('b'), say('a')], ['b', 'a']],
  ['once when it is sent again and had arrived', [say('a'), say('b'), say('sending-1')], ['a', 'b']],
])('a comment that was sent stands %s', (_, held, left) => {
  expect(withPosted(held, say('sending-1'), say('a')).map(({ id }) => id)).toEqual(left);
});

test('a deleted comment takes its replies along, a reported one goes alone', () => {
  const comments = [say('a'), say('a1', 'a'), say('b')];
  const left = (deleted: boolean) =>
    comments.filter((one) => !goesWith(one, say('a'), deleted)).map(({ id }) => id);
  expect(left(true)).toEqual(['b']);
  expect(left(false)).toEqual(['a1', 'b']);
});

// A missing count is taken as 0, and taking back a bump from there stays at 0 instead of -1.
test.each([
  [{}, { bumped: true, bumps: 1 }],
  [{ bumped: true }, { bumped: false, bumps: 0 }],
  [
    { bumped: true, bumps: 3 },
    { bumped: false, bumps: 2 },
  ],
])('a bump of a comment with %j', (before, after) => {
  expect(toggleCommentBump(say('a', undefined, before))).toMatchObject(after);
});

// An old mention is stripped first. A new one is added only for a reply by someone else, so the
// viewer's own reply gets none.
test.each([
  ['nice', say('a'), 'nice'],
  ['nice', say('a1', 'a'), '@ana_7 nice'],
  ['@Bo nice', say('a1', 'a'), '@ana_7 nice'],
  ['@ana_7 nice', say('a'), 'nice'],
  ['nice', say('a1', 'a', { user: { userId: 'me', name: 'Sam', me: true, handle: 'sam' } }), 'nice'],
])('answering with "%s" in the box %#', (text, target, next) => {
  expect(mentioning(text, target)).toBe(next);
});
