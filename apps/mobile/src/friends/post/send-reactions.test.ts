import type { FeedItem } from '@brovik/shared';
import { expect, test } from 'vitest';

import { setToken } from '@/api/req';
import { squadApi } from '@/api/squad';

import { fakeBackend, lateAnswer } from '../../../test/fake-backend';
import { readWithReactions, sendReaction } from './send-reactions';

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
  const all = [sendReaction(item('bump')), sendReaction(item()), readWithReactions(squadApi.feed)];
  await expect.poll(() => backend.requests.length).toBe(1);
  reaction.arrive();
  await Promise.all(all);
  expect(backend.requests.map(({ method }) => method)).toEqual(['POST', 'DELETE', 'GET']);
});
