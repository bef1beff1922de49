/*
 * Renders the list of today's locks under a faked clock and reads its heading and rows as time
 * passes. The session reads are answered by a spy, and the state of the running lock is set in the
 * app store. Timers are advanced inside `act`, so that effects and state updates have settled
 * before the text is read.
 */
import type { LockSession, LockState } from '@brovik/shared';
import { act, render, screen } from '@testing-library/react';
import { afterEach, expect, test, vi } from 'vitest';

import { lockApi } from '@/api/lock';
import { appState } from '@/store/state';

import { TodaysLocks } from './todays-locks';

vi.mock('expo-router', () => import('../../../test/focused-screen'));
afterEach(() => void vi.useRealTimers());

test('a list that stays open over midnight begins the new day', async () => {
  // Half a minute before midnight, so the minute that passes below crosses it. The session ended
  // at 23:00 and has no part in the new day, hence 0m.
  vi.useFakeTimers({ now: new Date(2026, 2, 2, 23, 59, 30) });
  const session = {
    id: 'evening',
    startedAt: new Date(2026, 2, 2, 22).toISOString(),
    endedAt: new Date(2026, 2, 2, 23).toISOString(),
    minutes: 60,
  } as LockSession;
  vi.spyOn(lockApi, 'sessions').mockResolvedValue({ sessions: [session] });
  await act(async () => void render(<TodaysLocks />));
  expect(screen.getByText('Today · 1h')).toBeTruthy();
  await act(() => vi.advanceTimersByTimeAsync(60_000));
  expect(screen.getByText('Today · 0m')).toBeTruthy();
});

test('the hours of a night that began yesterday have their row', async () => {
  vi.useFakeTimers({ now: new Date(2026, 2, 3, 8) });
  // Eight hours in all, of which the six after midnight are today's. The row still shows the start
  // and names the weekday it fell on.
  const night = {
    id: 'night',
    startedAt: new Date(2026, 2, 2, 22).toISOString(),
    endedAt: new Date(2026, 2, 3, 6).toISOString(),
    minutes: 480,
  } as LockSession;
  vi.spyOn(lockApi, 'sessions').mockResolvedValue({ sessions: [night] });
  await act(async () => void render(<TodaysLocks />));
  for (const text of ['Today · 6h', '10:00 pm', 'Monday', '6h']) expect(screen.getByText(text)).toBeTruthy();
});

test('the running lock’s minutes go on up to its end while the list stands open without a connection', async () => {
  const start = new Date(2026, 2, 3, 8).toISOString();
  vi.useFakeTimers({ now: new Date(2026, 2, 3, 8, 3) });
  const running = { id: 'now', startedAt: start, minutes: 3 } as LockSession;
  // One good answer, then failures: the list has to keep the session it holds, and its minutes can
  // grow only by the app's own count, from 3 to 23.
  vi.spyOn(lockApi, 'sessions')
    .mockResolvedValueOnce({ sessions: [running] })
    .mockRejectedValue(new Error());
  const lockState = { shouldLock: true, manualLock: true, lockedSince: start } as LockState;
  appState.setState({ lockState });
  await act(async () => void render(<TodaysLocks />));
  expect(screen.getByText('Today · 3m')).toBeTruthy();
  await act(() => vi.advanceTimersByTimeAsync(20 * 60_000));
  expect(screen.getByText('Today · 23m')).toBeTruthy();
  // The held session still has no end, as no later read succeeded. Its minutes must stay at the
  // highest count reached.
  await act(async () =>
    appState.setState({ lockState: { ...lockState, shouldLock: false, manualLock: false } }),
  );
  expect(screen.getByText('Today · 23m')).toBeTruthy();
});
