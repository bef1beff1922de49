/*
 * Lets two overlapping saves end one by one, to check which of them may clear the wish.
 */
import { act, renderHook } from '@testing-library/react';
import { expect, test } from 'vitest';

import { useWish } from './use-wish';

test('the last wish stands until its own save is over', async () => {
  const saves: { resolve: () => void; reject: () => void }[] = [];
  const save = () => new Promise<void>((resolve, reject) => saves.push({ resolve, reject }));
  const { result } = renderHook(() => useWish<string>());
  const wish = () => result.current[0];
  act(() => void result.current[1]('sleep', save));
  act(() => void result.current[1]('work', save));
  // The first save finds a newer wish in place and leaves it; the second clears its own, though it
  // fails.
  await act(async () => saves[0]?.resolve());
  expect(wish()).toBe('work');
  await act(async () => saves[1]?.reject());
  expect(wish()).toBeUndefined();
});
