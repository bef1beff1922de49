/*
 * Checks when whenOutdated() reads again, with a faked clock for midnight and sleep, and with
 * changes of the shared state for a lock-in.
 */
import type { LockState } from '@brovik/shared';
import { afterEach, expect, test, vi } from 'vitest';

import { appState } from './state';
import { whenOutdated } from './when-outdated';

afterEach(() => {
  vi.useRealTimers();
});

test('a page that stands open reads again after midnight and after a sleep, once each', () => {
  // Half a minute before midnight. The clock is looked at every 2 s: after 29 s it is still the
  // old day, and the look at 30 s finds the new one.
  vi.useFakeTimers({ now: new Date('2026-12-31T23:59:30') });
  const read = vi.fn();
  // Two that show the same.
  const stops = [whenOutdated(read), whenOutdated(read)];
  vi.advanceTimersByTime(29_000);
  expect(read).not.toHaveBeenCalled();
  vi.advanceTimersByTime(3000);
  expect(read).toHaveBeenCalledOnce();
  vi.advanceTimersByTime(3600_000);
  expect(read).toHaveBeenCalledOnce();
  // The clock goes on while a computer sleeps, its timers don't.
  vi.setSystemTime(Date.now() + 3600_000);
  // The first look finds a gap of an hour, over the limit of 180 s, and reads once. Later looks
  // are 2 s apart again.
  vi.advanceTimersByTime(3600_000);
  expect(read).toHaveBeenCalledTimes(2);
  for (const stop of stops) stop();
  // A day holds another midnight, so silence here shows that the looks have ended.
  vi.advanceTimersByTime(24 * 3600_000);
  expect(read).toHaveBeenCalledTimes(2);
});

test('a page that stands open reads again when a lock-in ends, not when one is first heard of', () => {
  const read = vi.fn();
  const stop = whenOutdated(read);
  // No lock state was known before this, so there is nothing that it could have changed from.
  appState.setState({ lockState: { manualLock: true } as LockState });
  expect(read).not.toHaveBeenCalled();
  appState.setState({ lockState: { manualLock: false } as LockState });
  expect(read).toHaveBeenCalledOnce();
  stop();
});
