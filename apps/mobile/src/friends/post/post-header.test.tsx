/*
 * Renders a post's header and checks the line under the name: its age moves on while it stays
 * open, and a meal for an earlier day names that day.
 */
import type { FeedItem, FeedPost } from '@brovik/shared';
import { act, render, screen } from '@testing-library/react';
import { afterEach, expect, test, vi } from 'vitest';

import { PostHeader } from './post-header';

// Runs after a failed test too, so fake time never leaks into the next one.
afterEach(() => {
  vi.useRealTimers();
});

/**
 * Reads the clock when called, so under fake timers the post is as old as the header's own clock
 * says.
 */
const itemOf = (post: Partial<FeedPost>): FeedItem => ({
  post: { id: 'p', authorId: 'ben', kind: 'run', createdAt: new Date().toISOString(), summary: {}, ...post },
  author: { userId: 'ben', name: 'Ben' },
  bumps: 0,
  nices: 0,
});

test('a feed that stays open says how long ago a post is now', () => {
  vi.useFakeTimers();
  render(<PostHeader item={itemOf({})} />);
  expect(screen.getByText('just now · Run')).toBeTruthy();
  // act lets React draw what the timer changed before the text is read.
  act(() => void vi.advanceTimersByTime(5 * 60_000));
  expect(screen.getByText('5 min ago · Run')).toBeTruthy();
});

test('a meal that was logged afterwards names its day', () => {
  render(<PostHeader item={itemOf({ kind: 'meal', summary: { slot: 'dinner', date: '2026-01-03' } })} />);
  expect(screen.getByText('just now · Jan 3 · Dinner')).toBeTruthy();
});
