/*
 * Checks the edges of the squad schemas: what missing fields turn into, and the last accepted and
 * first refused size of each limit. Reading tests use `parse` and compare the result; limit tests
 * use `safeParse` and look at `success` alone, so they don't tell which rule refused the input.
 */
import { expect, it } from 'vitest';
import {
  FriendSummaryResponseSchema,
  FriendshipSchema,
  MatchContactsRequestSchema,
  ReportScreenTimeRequestSchema,
} from './friends';
import { GroupMetaSchema, UpdateGroupRequestSchema } from './groups';
import { CreatePostRequestSchema, CreateTaskRequestSchema, FeedPostSchema } from './posts';

it('reads a squad without rules as one that never locks in together', () => {
  const group = GroupMetaSchema.parse({ id: 'g', name: 'Crew', ownerId: 'u', code: 'X', createdAt: 't' });
  // 1260 and 1380 are 21 × 60 and 23 × 60, the default window in minutes of the day.
  expect(group.rules).toEqual({
    together: { enabled: false, days: [1, 2, 3, 4], startMin: 1260, endMin: 1380, modeName: 'Deep Work' },
    socialCapMin: 0,
    videoCapMin: 0,
  });
});

// A default slipping into the update schema would show up here as an extra rule.
it('changes only the rules that were sent', () => {
  const change = { rules: { together: { enabled: true } } };
  expect(UpdateGroupRequestSchema.parse(change)).toEqual(change);
});

it('reads a post without figures', () => {
  const post = FeedPostSchema.parse({ id: 'p', authorId: 'u', kind: 'run', createdAt: 't' });
  expect(post.summary).toEqual({});
});

// Three limits meet here. 4 × 5000 is exactly the 20,000 characters allowed in total, 5 × 5000
// exceeds it though each text passes, and 5001 breaks the limit of a single text. 61 short texts
// fail on the number of fields.
it.each([
  [4, 5000, true],
  [1, 5001, false],
  [5, 5000, false],
  [60, 1, true],
  [61, 1, false],
])('a post with %i texts of %i characters each: %s', (count, length, accepted) => {
  // The index serves as the key, so the fields stay distinct and the object really has `count` of
  // them.
  const summary = Object.fromEntries(Array.from({ length: count }, (_, at) => [at, 'x'.repeat(length)]));
  expect(CreatePostRequestSchema.safeParse({ kind: 'run', summary }).success).toBe(accepted);
});

// Both bounds of the photo's length are inclusive.
it.each([
  [99, false],
  [100, true],
  [1_500_000, true],
  [1_500_001, false],
])('a task photo of %i characters: %s', (length, accepted) => {
  const task = { title: 'Write', photo: 'x'.repeat(length) };
  expect(CreateTaskRequestSchema.safeParse(task).success).toBe(accepted);
});

it('reads a friendship without a status as accepted', () => {
  const friendship = { userId: 'a', friendUserId: 'b', createdAt: '2026-01-05T14:30:00.000Z' };
  expect(FriendshipSchema.parse(friendship).status).toBe('accepted');
});

it.each([
  [{ day: '2026-01-05' }, true],
  [{ screenMinutes: 1440, screenCategories: 100 }, true],
  [{ screenMinutes: 1441 }, false],
  [{ screenCategories: 101 }, false],
])('a screen-time report of %j: %s', (report, accepted) => {
  expect(ReportScreenTimeRequestSchema.safeParse(report).success).toBe(accepted);
});

// `%#` puts the case's index in the title, in place of thousands of numbers.
it.each([
  [Array(5000).fill('555'), true],
  [Array(5001).fill('555'), false],
  [['55'], false],
])('matches contacts by at most 5000 real numbers (%#)', (phones, accepted) => {
  expect(MatchContactsRequestSchema.safeParse({ phones }).success).toBe(accepted);
});

// `toEqual` tells null from a missing field, so `fuel` must survive as null.
it('keeps the focus minutes of a friend who hides their food', () => {
  const summary = {
    friend: { userId: 'b', name: 'Bo' },
    date: '2026-01-05',
    focusMinutes: 90,
    fuel: null,
  };
  expect(FriendSummaryResponseSchema.parse(summary)).toEqual(summary);
});
