/*
 * Opens a second page of a friend's posts, makes the screen read its list again, and checks that
 * the older post is still there. The real screen runs on a test route, and only the server's
 * answers are faked.
 */
import type { FeedItem } from '@brovik/shared';
import { act, fireEvent, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';

import { setToken } from '@/api/req';

import { fakeBackend } from '../../../test/fake-backend';
import { plainLayout, renderRoutes } from '../../../test/routes';
import { FriendPostsScreen } from './friend-posts-screen';

test('a list that is read again keeps the pages that were opened', async () => {
  setToken('ana.b.c');
  const user = { userId: 'ben', name: 'Ben Osei', friend: true };
  const item = (title: string) =>
    ({
      author: user,
      bumps: 0,
      comments: 0,
      post: {
        id: title,
        authorId: 'ben',
        kind: 'workout',
        createdAt: '2026-03-02T08:00:00.000Z',
        summary: { title },
      },
    }) as unknown as FeedItem;
  // The path with `before=` gets the last page, which has no `next` and so ends the list.
  const backend = fakeBackend({
    '/v2/squad/friends/ben/posts': ({ path }: { path: string }) =>
      path.includes('before=')
        ? { items: [item('Older')], user }
        : { items: [item('Newer')], next: 'n', user },
  });
  renderRoutes(
    { './_layout.tsx': plainLayout, './squad/posts/[id].tsx': { default: FriendPostsScreen } },
    '/squad/posts/ben',
  );
  fireEvent.click(await screen.findByText('Show more'));
  await screen.findByRole('button', { name: /Older/ });

  // Only requests of the second reading should count below.
  backend.requests.length = 0;
  await act(async () => void document.dispatchEvent(new Event('visibilitychange')));
  // One request for each page; a single one would mean the list had shrunk to its first page.
  await vi.waitFor(() => expect(backend.requests).toHaveLength(2));
  // Lets the last answer reach the screen, so that the check below looks at the new list.
  await act(async () => {});
  expect(screen.getByRole('button', { name: /Older/ })).toBeTruthy();
});
