/*
 * Drives the hook with fake timers and promises resolved by hand, to pin down when it asks again
 * and when it stops.
 */
import { renderHook } from '@testing-library/react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';

import { useAskAgain } from './ask-again';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

test('asks until it is there, and never while the last answer is still to come', async () => {
  const answers: (() => void)[] = [];
  const ask = vi.fn(() => new Promise<void>((resolve) => void answers.push(resolve)));
  const { rerender } = renderHook(({ isMissing }) => useAskAgain(isMissing, ask), {
    initialProps: { isMissing: true },
  });
  await vi.advanceTimersByTimeAsync(30_000);
  // Six waits of 5 s fit into 30 s, yet the next begins only once the answer is in.
  expect(ask).toHaveBeenCalledTimes(1);
  answers[0]?.();
  await vi.advanceTimersByTimeAsync(5000);
  expect(ask).toHaveBeenCalledTimes(2);
  // The second answer is still open here: coming after the cleanup, it must start no new wait.
  rerender({ isMissing: false });
  answers[1]?.();
  await vi.advanceTimersByTimeAsync(30_000);
  expect(ask).toHaveBeenCalledTimes(2);
});
