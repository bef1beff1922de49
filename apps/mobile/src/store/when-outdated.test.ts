import { afterEach, expect, test, vi } from 'vitest';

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
