/*
 * Checks with fake time that a quit waits for the enforcement to stop, however long that takes,
 * while a tracker that never stops can't hold it.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import type { Companion } from './companion';
import { quitInOrder } from './lifecycle';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

it('waits at quit for the block to be taken back, but not for ever for the last activity', async () => {
  let quit = async () => {};
  let unblocked = () => {};
  const onQuit = (work: typeof quit) => {
    quit = work;
  };
  const stop = () =>
    new Promise<void>((resolve) => {
      unblocked = resolve;
    });
  quitInOrder({
    shell: { onQuit },
    tracker: { stop: () => new Promise(() => {}) },
    enforcement: { stop },
  } as unknown as Companion);

  const done = vi.fn();
  void quit().then(done);
  // A minute is far past the 4 seconds that the tracker gets, so only `stop` still holds the quit.
  await vi.advanceTimersByTimeAsync(60_000);
  expect(done).not.toHaveBeenCalled();
  unblocked();
  // Moves the time by nothing, but lets the promises that waited go on.
  await vi.advanceTimersByTimeAsync(0);
  expect(done).toHaveBeenCalled();
});
