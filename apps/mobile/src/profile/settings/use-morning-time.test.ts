/*
 * Tests the morning time hook on the real preferences store, with fake timers and a stubbed `set`.
 */
import { act, renderHook } from '@testing-library/react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';

import { useNotifPrefs } from '@/store/settings';

import { useMorningTime } from './use-morning-time';

/**
 * Writes to the store as a successful save would, since the hook takes its saved time from there.
 */
const set = vi.fn(async ({ morningMin }: { morningMin?: number }) =>
  useNotifPrefs.setState(({ prefs }) => ({ prefs: { ...prefs, morningMin: morningMin ?? 0 } })),
);

beforeEach(() => {
  vi.useFakeTimers();
  // `true` replaces the whole state, so no time saved by one test is left for the next.
  useNotifPrefs.setState({ ...useNotifPrefs.getInitialState(), set }, true);
  set.mockClear();
});
afterEach(() => void vi.useRealTimers());

test('a time is saved once the picker rests, and never outside the morning', () => {
  const { result } = renderHook(useMorningTime);
  act(() => result.current.pick(300));
  act(() => result.current.pick(235));
  // The second pick has started the 700 ms anew and dropped the 300. One more millisecond saves
  // 235, raised to 240.
  act(() => void vi.advanceTimersByTime(699));
  expect(set).not.toHaveBeenCalled();
  act(() => void vi.advanceTimersByTime(1));
  expect(set.mock.calls).toEqual([[{ morningMin: 240 }]]);
  expect(result.current.time).toBe(240);
});

test('a time that was picked just before the screen closed is saved', () => {
  const { result, unmount } = renderHook(useMorningTime);
  act(() => result.current.pick(420));
  // The fake clock hasn't moved, so only the cleanup can have saved.
  unmount();
  expect(set.mock.calls).toEqual([[{ morningMin: 420 }]]);
});
