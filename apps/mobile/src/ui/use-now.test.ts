/*
 * Checks that useNow catches up after the clock has jumped while its interval stood still.
 */
import { act, renderHook } from '@testing-library/react';
import { afterEach, expect, test, vi } from 'vitest';

import { useNow } from './use-now';

afterEach(() => void vi.useRealTimers());

test("the time is up to date soon after a computer's sleep, not only at the next tick", () => {
  vi.useFakeTimers({ now: new Date('2026-12-31T08:00:00') });
  const { result } = renderHook(() => useNow(60_000));
  const woke = Date.now() + 3600_000;
  // The clock goes on while a computer sleeps, its timers don't.
  vi.setSystemTime(woke);
  // Far short of the 60,000 of a tick, so the interval alone couldn't have brought the new time.
  act(() => void vi.advanceTimersByTime(3000));
  expect(result.current).toBeGreaterThanOrEqual(woke);
});
