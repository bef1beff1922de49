/*
 * Pins down the pure functions behind a post's card: counting reactions, wording the line beside
 * them, hiding posts and naming companions. The cases start from one built item with 2 bumps and 1
 * nice, and override only what matters to them.
 */
import type { FeedItem, SquadUser } from '@brovik/shared';
import { expect, test } from 'vitest';

import { applyReaction, isHidden, reactionLine } from './feed-items';
import { liftedWithNames, togetherNames } from './people-words';

/**
 * The name doubles as the id.
 */
const person = (name: string, more: Partial<SquadUser> = {}): SquadUser => ({ userId: name, name, ...more });

/**
 * Changes to the post come as a second argument, because passing `post` in `more` would replace it
 * whole.
 */
const item = (more: Partial<FeedItem> = {}, post: Partial<FeedItem['post']> = {}): FeedItem => ({
  post: { id: 'p', authorId: 'ana', kind: 'workout', createdAt: '', summary: {}, ...post },
  author: person('Ana'),
  bumps: 2,
  nices: 1,
  ...more,
});

// The three paths through `applyReaction`: a first press adds one (2 to 3), the same press again
// takes it back (2 to 1), and switching moves one across (nices 1 to 0, bumps 2 to 3).
test.each([
  [undefined, 'bump', { bumps: 3, nices: 1, mine: 'bump' }],
  ['bump', 'bump', { bumps: 1, nices: 1 }],
  ['nice', 'bump', { bumps: 3, nices: 0, mine: 'bump' }],
] as const)('with the reaction %s, pressing %s', (mine, kind, { bumps, nices, ...after }) => {
  const next = applyReaction(item(mine && { mine }), kind);
  // `mine` is compared as undefined where a case names none, so a reaction that was taken back
  // must be gone.
  expect([next.bumps, next.nices, next.mine]).toEqual([
    bumps,
    nices,
    'mine' in after ? after.mine : undefined,
  ]);
});

// The viewer's own reaction is taken off the total: 1 + 0 leaves nobody and no line, 3 + 1 leaves
// 3 others. Without a reaction, only somebody else's running task gets a line.
test.each([
  [item({ mine: 'bump', bumps: 1, nices: 0 }), undefined],
  [item({ mine: 'bump', bumps: 1, nices: 1 }), 'You and 1 other'],
  [item({ mine: 'nice', bumps: 3, nices: 1 }), 'You and 3 others'],
  [item({}, { kind: 'task', summary: { status: 'doing' } }), 'Cheer them on'],
  [item({ author: person('Ana', { me: true }) }, { kind: 'task', summary: { status: 'doing' } }), undefined],
])('the line beside the reactions %#', (shown, line) => {
  expect(reactionLine(shown)).toBe(line);
});

// The third item shares the id "p" with the first but has another author, so it must survive all
// three outcomes. Muting takes just the author's check-in, blocking everything of theirs.
test('hides what an outcome is about, and nobody else', () => {
  const items = [
    item(),
    item({}, { id: 'check', kind: 'checkin' }),
    item({}, { id: 'p', authorId: 'bo' }),
  ] as const;
  const left = (outcome: 'report' | 'block' | 'mute') =>
    items.filter((one) => !isHidden(one, items[0], outcome)).map(({ post }) => `${post.authorId} ${post.id}`);
  expect(left('report')).toEqual(['ana check', 'bo p']);
  expect(left('mute')).toEqual(['ana p', 'bo p']);
  expect(left('block')).toEqual(['bo p']);
});

// Up to three names are written out with the author's; a fourth person turns those after "you"
// into a count. Without the author, that starts at three.
test('names who lifted together', () => {
  const others = [person('Sam', { me: true }), person('Bo'), person('Cem')];
  expect(togetherNames(item({ with: others.slice(0, 1) }))).toBe('Ana and you');
  expect(togetherNames(item({ with: others.slice(0, 2) }))).toBe('Ana, you and Bo');
  expect(togetherNames(item({ with: others }))).toBe('Ana, you and 2 others');
  expect(liftedWithNames(others.slice(0, 2))).toBe('you and Bo');
  expect(liftedWithNames(others)).toBe('you and 2 others');
});
