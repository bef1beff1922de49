/*
 * Checks that reactions reach the backend in the order of the presses, and that failed ones fall
 * back to what the backend last had.
 */
import type { FeedItem } from '@brovik/shared';
import { expect, test } from 'vitest';

import { setToken } from '@/api/req';
import { squadApi } from '@/api/squad';

import { fakeBackend, lateAnswer, refuse } from '../../../test/fake-backend';
import { readWithReactions, sendReaction } from './send-reactions';

/**
 * Each call makes a new object, which matters because failed states are remembered by identity.
 */
const item = (mine?: 'bump') =>
  ({ post: { id: 'p1', authorId: 'ana' }, bumps: 0, nices: 0, ...(mine && { mine }) }) as unknown as FeedItem;

test('a bump that is taken back at once comes in before that, and the feed is read after both', async () => {
  setToken('ben.b.c');
  const reaction = lateAnswer();
  const path = '/v2/squad/posts/ana/p1/react';
  const backend = fakeBackend({
    [`POST ${path}`]: reaction.route,
    [`DELETE ${path}`]: {},
    '/v2/squad/feed': { items: [] },
  });
  const bumped = item('bump');
  const all = [sendReaction(item(), bumped), sendReaction(bumped, item()), readWithReactions(squadApi.feed)];
  // While the POST is unanswered, the DELETE and the read must still be waiting.
  await expect.poll(() => backend.requests.length).toBe(1);
  reaction.arrive();
  await Promise.all(all);
  expect(backend.requests.map(({ method }) => method)).toEqual(['POST', 'DELETE', 'GET']);
});

test('a bump that is taken back at once leaves none when neither arrives', async () => {
  setToken('ben.b.c');
  const path = '/v2/squad/posts/ana/p1/react';
  fakeBackend({ [`POST ${path}`]: refuse(500), [`DELETE ${path}`]: refuse(500) });
  // The second press starts from the same bumped object that the first one failed to send, so it
  // answers before and not bumped.
  const [before, bumped] = [item(), item('bump')];
  const held = await Promise.all([sendReaction(before, bumped), sendReaction(bumped, item())]);
  expect(held).toEqual([before, before]);
});
