/*
 * Checks that edits of a mode show before the backend answers and are undone when it refuses. The
 * store's `changeMode` and `deleteMode` are replaced by promises that the test rejects by hand, so
 * it can look at the mode both before and after the refusal.
 */
import { act, renderHook } from '@testing-library/react';
import { expect, test, vi } from 'vitest';

import { useStore } from '@/store';

import { lockOf } from '../../../test/account';
import { withService } from './blocked-sites';
import { blankMode } from './mode';
import { deleteMode, useChangeMode, useMode } from './use-mode';

test('a change shows before the backend has it, and goes when it is refused', async () => {
  const refusals: (() => void)[] = [];
  // Keeps one way to refuse per call, in the order of the calls, so each edit can fail by itself.
  const changeMode = vi.fn(() => new Promise<void>((_, reject) => refusals.push(() => reject(new Error()))));
  const { settings } = lockOf('u1', { modes: [blankMode('deep', 'Deep work')] });
  useStore.setState({ changeMode, lockSettings: settings });
  const { result } = renderHook(() => ({ mode: useMode('deep'), change: useChangeMode('deep') }));
  const services = () => result.current.mode?.blockedServiceIds;

  act(() => {
    // The second change has to start from the first, though neither is saved yet.
    void result.current.change((mode) => withService(mode, 'x', true));
    void result.current.change((mode) => withService(mode, 'reddit', true));
  });
  expect(services()).toEqual(['x', 'reddit']);
  await act(async () => refusals[0]?.());
  // Only the refused edit goes. The other is applied afresh to the saved mode, so "reddit" stays
  // without "x".
  expect(services()).toEqual(['reddit']);
  await act(async () => refusals[1]?.());
  expect(services()).toEqual([]);
});

test('a deleted mode is gone at once, and back when it couldn’t be deleted', async () => {
  let refuse = () => {};
  const { settings } = lockOf('u1', { modes: [blankMode('deep', 'Deep work')] });
  useStore.setState({
    lockSettings: settings,
    deleteMode: () =>
      new Promise((_, reject) => {
        refuse = () => reject(new Error());
      }),
  });
  const { result } = renderHook(() => useMode('deep'));
  act(() => void deleteMode('deep'));
  // Undefined means that there is no such mode; null would mean that the settings still load.
  expect(result.current).toBeUndefined();
  await act(async () => refuse());
  expect(result.current?.name).toBe('Deep work');
});
