/*
 * Checks the timelapse tile by what is on screen: the line under a film that cannot be opened yet,
 * and the address that pressing a finished one leads to. The signed-in user is ann throughout, so
 * the author's id alone decides between the owner's view and a friend's.
 */
import type { FeedItem, FeedPost } from '@brovik/shared';
import { fireEvent, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';

import { useStore } from '@/store';

import { renderRoutes } from '../../../test/routes';
import { TimelapseTile } from './timelapse-tile';

// Without a video module the tile cannot play, which is why the last test finds it by its update
// notice.
vi.mock('@/films/film', () => ({ FilmPoster: () => null, videoModule: () => undefined }));

beforeEach(() => useStore.setState({ userId: 'ann' }));

function show(authorId: string, summary: FeedPost['summary'], post: Partial<FeedPost> = {}) {
  const item = {
    post: { id: 'p', authorId, kind: 'lock_session', createdAt: '', summary, ...post },
    author: { userId: authorId, name: 'Bea Stone' },
  } as FeedItem;
  // The target route has to exist for the press to land on it; what it draws does not matter.
  const other = { default: () => null };
  renderRoutes(
    {
      './index.tsx': { default: () => <TimelapseTile item={item} /> },
      './timelapse/[author]/[tl].tsx': other,
    },
    '/',
  );
}

// The last row is a film marked ready that has no id to open, so it waits like an unfinished one.
test.each<[string, FeedPost['summary'], string]>([
  ['bea', { timelapse: 'soon', live: true }, "It plays here when Bea's lock-in ends"],
  ['ann', { timelapse: 'soon', live: true }, 'It plays here when your lock-in ends'],
  ['bea', { timelapse: 'soon' }, "It plays here when it's ready"],
  ['bea', { timelapse: 'ready' }, "It plays here when it's ready"],
])('by %s with %j: %s', async (author, summary, line) => {
  show(author, summary);
  await screen.findByText(line);
});

// Minutes of 0 are left out of the address, and the unposted mark counts only for the author.
test.each<[string, FeedPost['summary'], string]>([
  ['ann', { tlUnposted: true, minutes: 95 }, '/timelapse/ann/17?min=95&caption=Done&unposted=1'],
  ['bea', { tlUnposted: true, minutes: 0 }, '/timelapse/bea/17?caption=Done'],
])('the film of %s with %j opens %s', async (author, summary, url) => {
  show(author, { timelapse: 'ready', tl: '17', ...summary }, { caption: 'Done' });
  const tile = await screen.findByRole('button', { name: /^Timelapse\. Update Brovik to watch/ });
  expect(!!screen.queryByText('Not posted · Only you')).toBe(author === 'ann');
  fireEvent.click(tile);
  await waitFor(() => expect(window.location.pathname + window.location.search).toBe(url));
});
