/*
 * Checks that, with no emergency unlocks left, the sheet still names a way out of the lock: the
 * user's own Block if a tagId is set, otherwise the Block on screen.
 */
import { screen } from '@testing-library/react';
import { expect, test } from 'vitest';

import { useStore } from '@/store';

import { lockOf } from '../../../test/account';
import { renderRoutes } from '../../../test/routes';
import { EmergencySheet } from './emergency-sheet';

test.each([
  ['block-1', 'Your Block still ends it.'],
  [undefined, 'The Block on screen still ends it.'],
])('with no unlocks left and the Block %s it names what ends the lock', (tagId, way) => {
  const { settings, state } = lockOf('u', { tagId }, { shouldLock: true, emergencyUnlocksRemaining: 0 });
  useStore.setState({ lockSettings: settings, lockState: state });
  renderRoutes({ './index.tsx': { default: EmergencySheet } }, '/');
  expect(screen.getByText(/used them all/).textContent).toContain(way);
});
