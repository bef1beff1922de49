/*
 * Renders the modes screen at its route and presses "New mode", once while the save never settles
 * and then twice after saves that fail. Each test first puts its own lock settings, lock state and
 * stubbed `saveMode` in the store, since the screen reads all three from there.
 */
import type { LockMode } from '@brovik/shared';
import { fireEvent, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';

import { ApiError } from '@/api/req';
import { useStore } from '@/store';

import { lockOf } from '../../../test/account';
import { plainLayout, renderRoutes } from '../../../test/routes';
import { ModesScreen } from './modes-screen';

test('"New mode" is busy until the backend has it, and makes one mode', async () => {
  // Never settles, so the button stays busy for the rest of the test.
  const saveMode = vi.fn(() => new Promise<void>(() => {}));
  const { settings: lockSettings, state: lockState } = lockOf('u1');
  useStore.setState({ lockSettings, lockState, saveMode });
  renderRoutes({ './_layout.tsx': plainLayout, './lock.tsx': { default: ModesScreen } }, '/lock');
  fireEvent.click(await screen.findByRole('button', { name: 'New mode' }));
  fireEvent.click(await screen.findByRole('button', { name: 'New mode', busy: true }));
  expect(saveMode).toHaveBeenCalledOnce();
});

test('"New mode" pressed again after a lost answer is the same mode', async () => {
  const saveMode = vi.fn<(mode: LockMode) => Promise<void>>().mockRejectedValue(new ApiError(0, '', ''));
  const { settings: lockSettings, state: lockState } = lockOf('u1');
  useStore.setState({ lockSettings, lockState, saveMode });
  renderRoutes({ './_layout.tsx': plainLayout, './lock.tsx': { default: ModesScreen } }, '/lock');
  for (const times of [1, 2]) {
    // Waiting for `busy: false` matters on the second round, as the button is freed only once the
    // rejected save has run its course.
    fireEvent.click(await screen.findByRole('button', { name: 'New mode', busy: false }));
    expect(saveMode).toHaveBeenCalledTimes(times);
  }
  const [[first], [second]] = saveMode.mock.calls as [[LockMode], [LockMode]];
  expect(second).toEqual(first);
});
