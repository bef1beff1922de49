/*
 * Checks when the weekly board must hide something: last week's ranking once a new week has begun,
 * and the reset line for a streak. BoardScreen is rendered in a small route tree against a fake
 * backend. Real timers come back after each test, since the first one fakes the date.
 */
import { act, fireEvent, screen } from '@testing-library/react';
import { afterEach, expect, test, vi } from 'vitest';

import { setToken } from '@/api/req';

import { fakeBackend } from '../../../test/fake-backend';
import { plainLayout, renderRoutes } from '../../../test/routes';
import { BoardScreen } from './board-screen';

afterEach(() => void vi.useRealTimers());

const user = { userId: 'ana', name: 'Ana Silva', me: true };
const boardOf = (metric: string, value: number) => ({
  metric,
  resetsInDays: 1,
  entries: [{ user, rank: 1, value }],
});
const openBoard = () =>
  renderRoutes(
    { './_layout.tsx': plainLayout, './squad/board.tsx': { default: BoardScreen } },
    '/squad/board',
  );

test("left open without a connection, last week's ranking isn't called this week's", async () => {
  // A Sunday evening: months count from 0, so 2 is March. Only Date is faked, which leaves
  // findByText the real timers it waits with.
  vi.useFakeTimers({ now: new Date(2026, 2, 8, 22), toFake: ['Date'] });
  setToken('ana.b.c');
  const backend = fakeBackend({ '/v2/squad/board': boardOf('verified', 4) });
  openBoard();
  await screen.findByText('Ana Silva');

  backend.away = true;
  vi.setSystemTime(new Date(2026, 2, 9, 8));
  await act(async () => void document.dispatchEvent(new Event('visibilitychange')));
  await screen.findByText("Couldn't load this week");
  expect(screen.queryByText('Ana Silva')).toBeNull();
});

test("a week's figures reset with it, a streak doesn't", async () => {
  setToken('ana.b.c');
  const answers = { '/v2/squad/board': boardOf('verified', 4) };
  fakeBackend(answers);
  openBoard();
  await screen.findByText(/resets in 1 day/);

  // The fake backend was given this same object, so the request for the next metric finds the new
  // answer in it.
  answers['/v2/squad/board'] = boardOf('streak', 9);
  fireEvent.click(screen.getByText('Streak'));
  await screen.findByText('9 d');
  expect(screen.queryByText(/resets in/)).toBeNull();
});
