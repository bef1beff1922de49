import type { LockSession } from '@brovik/shared';
import { act, render, screen } from '@testing-library/react';
import { afterEach, expect, test, vi } from 'vitest';

import { lockApi } from '@/api/lock';

import { TodaysLocks } from './todays-locks';

vi.mock('expo-router', () => import('../../../test/focused-screen'));
afterEach(() => void vi.useRealTimers());

test('a list that stays open over midnight begins the new day', async () => {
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
