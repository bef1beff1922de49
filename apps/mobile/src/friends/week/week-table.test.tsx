/*
 * Tests the week table as a user meets it: rendered in a small router, against a fake backend,
 * with presses on its buttons. It covers asking for screen time, the offers in the own row, friend
 * requests and the bell. Each test sets what the backend answers and then follows how a button's
 * label changes, on success and on failure.
 */
import type { WeekStatsEntry } from '@brovik/shared';
import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';

import { setToken } from '@/api/req';

import { fakeBackend, refuse } from '../../../test/fake-backend';
import { plainLayout, renderRoutes } from '../../../test/routes';
import type { OwnScreenTime } from './own-screen-time';
import { usePings } from './pings';
import { WeekTable } from './week-table';

/**
 * The id 'Me' makes the entry the user's own; other ids get a plain row. The name is the id with a
 * surname, so 'Ben' becomes 'Ben Osei' and the buttons speak of 'Ben'.
 */
const entry = (id: string, more: Partial<WeekStatsEntry> = {}): WeekStatsEntry => ({
  user: { userId: id, name: `${id} Osei`, ...(id === 'Me' && { me: true }) },
  lockIns: 1,
  workouts: 1,
  ...more,
});

let backend: ReturnType<typeof fakeBackend>;
beforeEach(() => {
  setToken('me.b.c');
  usePings.setState({ sentOn: {} });
  backend = fakeBackend({});
});
// Some tests install fake timers, which would otherwise leak into the next one and stall its
// waiting.
afterEach(() => void vi.useRealTimers());

const refresh = vi.fn(async () => {});
const show = (entries: WeekStatsEntry[], own: OwnScreenTime = null) =>
  renderRoutes(
    {
      './_layout.tsx': plainLayout,
      './index.tsx': { default: () => <WeekTable stats={{ entries }} screen={own} refresh={refresh} /> },
    },
    '/',
  );

test('an ask for screen time shows as sent at once and is said, and can be sent again when it failed', async () => {
  backend.routes['POST /v2/squad/friends/Ben/screen-time-ask'] = refuse(500);
  show([entry('Me'), entry('Ben', { screenAsk: 'ready' }), entry('Eve', { screenAsk: 'sent' })]);
  fireEvent.click(await screen.findByText('Request'));
  // One is Ben's, shown before the refusal arrives, the other Eve's, which the backend reported.
  // Ben's turns back to 'Request' afterwards.
  expect(screen.getAllByText('Sent')).toHaveLength(2);
  expect(screen.getByText(/^Sent\. Asked Ben/).getAttribute('aria-live')).toBe('polite');
  await screen.findByText('Request');
  expect(refresh).toHaveBeenCalled();
});

test('somebody who was asked can be asked again the next day, while the board stands open', async () => {
  backend.routes['POST /v2/squad/friends/Ben/screen-time-ask'] = {};
  // Months count from zero, so this is 2 March 2026, 23:50. Fifteen minutes later it is 00:05 on 3
  // March, and the ask of the day before no longer counts. setTimeout stays real.
  vi.useFakeTimers({ now: new Date(2026, 2, 2, 23, 50), toFake: ['Date', 'setInterval', 'clearInterval'] });
  show([entry('Ben', { screenAsk: 'ready' })]);
  fireEvent.click(await screen.findByText('Request'));
  await screen.findByText('Sent');
  act(() => void vi.advanceTimersByTime(15 * 60_000));
  expect(screen.queryByText('Request')).not.toBeNull();
});

// 'Fix' shows even beside a figure, but 'Set up' gives way to one: with 90 minutes in the week the
// row shows its numbers instead.
test.each([
  ['fix', { screenMinutes7d: 90 }, 'Fix'],
  ['setUp', {}, 'Set up'],
  ['setUp', { screenMinutes7d: 90 }, undefined],
  ['on', {}, undefined],
] as const)('with screen time %s and %j the own row offers %s', async (own, figures, offer) => {
  show([entry('Me', figures)], own);
  await screen.findByRole('img', { name: /^Me Osei/ });
  expect(screen.queryByText(/^(Fix|Set up)$/)?.textContent).toBe(offer);
});

test('a request to a squad’s member goes once it is sent, and comes back when it was not', async () => {
  show([entry('Ben', { friendship: 'none' }), entry('Eve', { friendship: 'incoming' })]);
  backend.routes['POST /friends/request'] = refuse(500);
  fireEvent.click(await screen.findByRole('button', { name: 'Add Ben as a friend' }));
  await screen.findByRole('button', { name: 'Friend request sent to Ben' });
  await screen.findByRole('button', { name: 'Add Ben as a friend' });

  backend.routes['POST /friends/request'] = { ok: true, status: 'accepted' };
  // Forgets earlier calls, so that the wait below can be met just by the accepted request.
  refresh.mockClear();
  fireEvent.click(screen.getByRole('button', { name: "Accept Eve's friend request" }));
  await waitFor(() => expect(refresh).toHaveBeenCalled());
});

test('a friend’s bell stays long enough to be seen going, and is back at once after a failed ping', async () => {
  show([entry('Ben', { ping: 'ready' }), entry('Eve', { ping: 'sent' })]);
  await screen.findByRole('button', { name: 'Ping Ben to lock in' });
  expect(screen.queryByRole('button', { name: /^Ping(ed)? Eve/ })).toBeNull();

  // Faked after the first search, which waits in real time for the routes to appear.
  vi.useFakeTimers();
  const mark = (sentOn: Record<string, string>) => act(() => usePings.setState({ sentOn }));
  // The Swedish locale writes dates as year-month-day, the form in which the store keeps its days.
  const today = new Date().toLocaleDateString('sv');
  mark({ Ben: today });
  // At 1100 ms the bell starts to leave but is still there; by 1400 ms it must be gone, which
  // leaves its exit 300 ms at most.
  act(() => void vi.advanceTimersByTime(1100));
  expect(screen.queryByRole('button', { name: 'Pinged Ben today' })).not.toBeNull();
  act(() => void vi.advanceTimersByTime(300));
  expect(screen.queryByRole('button', { name: 'Pinged Ben today' })).toBeNull();
  mark({});
  expect(screen.queryByRole('button', { name: 'Ping Ben to lock in' })).not.toBeNull();
});
