/*
 * Opens the sheet by its address with a mocked list of askers, and counts the requests that reach
 * the fake backend.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';

import { setToken } from '@/api/req';

import { fakeBackend } from '../../../test/fake-backend';
import { plainLayout, renderRoutes } from '../../../test/routes';
import { ScreenTimeAskSheet } from './screen-time-ask-sheet';

/**
 * Hoisted for the mock's factory, which reads `askers` at call time, so a test can replace the
 * list.
 */
const asks = vi.hoisted(() => ({ askers: [{ userId: 'ben', name: 'Ben' }] }));
vi.mock('./screen-time-asks', () => ({
  screenTimeAskers: () => asks.askers,
  screenTimeAskClosed: () => {},
}));

let backend: ReturnType<typeof fakeBackend>;
beforeEach(() => {
  setToken('ana.b.c');
  backend = fakeBackend({ 'POST /v2/squad/screen-time-asks/answer': { ok: true } });
});
/**
 * Starts at the sheet with no page below, so closing has to lead to "/", the page that reads
 * "Home".
 */
const look = () =>
  renderRoutes(
    {
      './_layout.tsx': plainLayout,
      './index.tsx': { default: () => 'Home' },
      './ask.tsx': { default: ScreenTimeAskSheet },
    },
    '/ask',
  );

test('who asks is named, and "Not now" is an answer', async () => {
  look();
  await screen.findByText('Ben wants to compare screen time');
  fireEvent.click(screen.getByText('Not now'));
  await screen.findByText('Home');
  // Exactly one: the button answers, and the closing that follows must not answer again.
  expect(backend.requests).toHaveLength(1);
});

test('opened by its address alone it closes, and answers nobody', async () => {
  // Set before the sheet renders, as it reads the list once.
  asks.askers = [];
  look();
  await waitFor(() => screen.getByText('Home'));
  expect(backend.requests).toEqual([]);
});
