import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import type { Companion } from './companion';
import type { Updater } from './shell/shell';
import { setupAutoUpdate } from './updates';

const MINUTE = 60_000;
let idle = 0;
let downloaded: (version: string) => void;
const updater = {
  onDownloaded(listener) {
    downloaded = listener;
  },
  onError: vi.fn(),
  check: vi.fn(() => Promise.reject(new Error('offline'))),
  install: vi.fn(),
} satisfies Updater;
const notify = vi.fn();

/**
 * An unpackaged app has no updater, so setup returns early and the initial state "none" stays.
 */
const start = (packaged: boolean) => {
  const shell = { updater: packaged ? updater : null, notify, idleSeconds: () => idle };
  const app = {
    shell,
    tray: { render: vi.fn() },
    updates: { state: 'none' },
    enforcement: { asksAtQuit: false },
  } as unknown as Companion;
  setupAutoUpdate(app);
  return app;
};

beforeEach(() => {
  vi.useFakeTimers();
  vi.clearAllMocks();
  idle = 0;
});
afterEach(() => vi.useRealTimers());

it('never checks in a development build', () => {
  expect(start(false).updates.state).toBe('none');
  vi.advanceTimersByTime(24 * 60 * MINUTE);
  expect(updater.check).not.toHaveBeenCalled();
});

it('checks at launch and every six hours, and survives a failed check', () => {
  expect(start(true).updates.state).toBe('can check');
  // One check at launch, one after 6 hours and one after 12 make three. The mock rejects each of
  // them, so this also shows that a failure doesn't stop the timer.
  vi.advanceTimersByTime(12 * 60 * MINUTE);
  expect(updater.check).toHaveBeenCalledTimes(3);
});

it('installs a downloaded update once, while the user is away and no password is needed for it', () => {
  const app = start(true);
  downloaded('2.0.0');
  // A second download while the first still waits must not start a second timer, or the install
  // below could run twice.
  downloaded('2.0.1');
  expect(app.updates.state).toBe('ready');
  expect(notify.mock.calls[0]?.[0].body).toMatch(/^Version 2\.0\.0 installs when you quit/);
  // One second short of the 600 that count as away, so the attempt at 5 minutes passes without an
  // install.
  idle = 599;
  vi.advanceTimersByTime(5 * MINUTE);
  expect(updater.install).not.toHaveBeenCalled();
  idle = 600;
  // Now the user is away, but quitting would ask for a password; twelve attempts in an hour have
  // to hold back.
  Object.assign(app.enforcement, { asksAtQuit: true });
  vi.advanceTimersByTime(60 * MINUTE);
  expect(updater.install).not.toHaveBeenCalled();
  Object.assign(app.enforcement, { asksAtQuit: false });
  // Time for four attempts, of which only the first installs, because it clears its timer.
  vi.advanceTimersByTime(20 * MINUTE);
  expect(updater.install.mock.calls).toEqual([[{ silent: true }]]);
});
