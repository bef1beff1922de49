/*
 * Renders the pairing screen with a paired Block during a scheduled lock, confirms the removal and
 * expects the reason from the backend's 409 as the alert's whole text.
 */
import { fireEvent, screen } from '@testing-library/react';
import { expect, test } from 'vitest';

import { ApiError } from '@/api/req';
import { useStore } from '@/store';

import { lockOf } from '../../../test/account';
import { plainLayout, renderRoutes } from '../../../test/routes';
import { PairScreen } from './pair-screen';

test("a Block that can't be removed now stays, with the backend's reason", async () => {
  const why = 'Tap your Block to end the lock, then you can remove it.';
  // `holdsLock` answers only for a manual lock, so a scheduled one is left for the backend to
  // refuse.
  const { settings, state } = lockOf('u', { tagId: 'block-1' }, { shouldLock: true, scheduledOn: true });
  useStore.setState({
    lockSettings: settings,
    lockState: state,
    // Does nothing, so that a refresh can't replace the state set here.
    refreshLock: async () => {},
    unpairTag: () => Promise.reject(new ApiError(409, '/lock/unpair-tag', JSON.stringify({ error: why }))),
  });
  renderRoutes({ './_layout.tsx': plainLayout, './index.tsx': { default: PairScreen } }, '/');
  fireEvent.click(screen.getByRole('button', { name: /^Remove Block/ }));
  // The exact name picks the confirmation's button, not the 'Remove Block' one that opened it.
  fireEvent.click(await screen.findByRole('button', { name: 'Remove' }));
  expect((await screen.findByRole('alert')).textContent).toBe(why);
});
