import type { FeedItem } from '@brovik/shared';
import { act, render, screen } from '@testing-library/react';
import { afterEach, expect, test, vi } from 'vitest';

import { PostHeader } from './post-header';

afterEach(() => {
  vi.useRealTimers();
});

test('a feed that stays open says how long ago a post is now', () => {
  vi.useFakeTimers();
  const item: FeedItem = {
    post: { id: 'p', authorId: 'ben', kind: 'run', createdAt: new Date().toISOString(), summary: {} },
    author: { userId: 'ben', name: 'Ben' },
    bumps: 0,
    nices: 0,
  };
  render(<PostHeader item={item} />);
  expect(screen.getByText('just now · Run')).toBeTruthy();
  act(() => void vi.advanceTimersByTime(5 * 60_000));
  expect(screen.getByText('5 min ago · Run')).toBeTruthy();
});
