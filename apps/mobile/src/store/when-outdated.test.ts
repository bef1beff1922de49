import { afterEach, expect, test, vi } from 'vitest';

import { noteConnection } from './connection';
import { whenOutdated } from './when-outdated';

afterEach(() => {
  vi.useRealTimers();
});

test('a page that stands open reads again once a new day has begun, and once only', () => {
  vi.useFakeTimers({ now: new Date('2026-12-31T23:57:30') });
  const read = vi.fn();
  const stop = whenOutdated(read);
  vi.advanceTimersByTime(120_000);
  expect(read).not.toHaveBeenCalled();
  vi.advanceTimersByTime(60_000);
  expect(read).toHaveBeenCalledOnce();
  vi.advanceTimersByTime(3600_000);
  expect(read).toHaveBeenCalledOnce();
  stop();
  vi.advanceTimersByTime(24 * 3600_000);
  expect(read).toHaveBeenCalledOnce();
});

test('it reads again once the connection is back, and not with each answer', () => {
  const read = vi.fn();
  const stop = whenOutdated(read);
  for (const isThere of [true, false, false]) noteConnection(isThere);
  expect(read).not.toHaveBeenCalled();
  for (const isThere of [true, true]) noteConnection(isThere);
  expect(read).toHaveBeenCalledOnce();
  stop();
});
