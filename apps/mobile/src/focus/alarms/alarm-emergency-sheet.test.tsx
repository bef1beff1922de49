/*
 * Renders the emergency sheet for an account with no unlocks left, once with a Block paired and
 * once without, and checks which way of stopping the alarm its text still offers.
 */
import { screen } from '@testing-library/react';
import { test } from 'vitest';

import { useStore } from '@/store';

import { lockOf } from '../../../test/account';
import { renderRoutes } from '../../../test/routes';
import { AlarmEmergencySheet } from './alarm-emergency-sheet';

test.each([
  ['block-1', /Your Block still stops it/],
  [undefined, /Any NFC sticker still stops it/],
])('with no unlocks left and the Block %s it names what stops the alarm', (tagId, way) => {
  const { settings, state } = lockOf('u', { tagId }, { emergencyUnlocksRemaining: 0 });
  useStore.setState({
    userId: 'u',
    lockSettings: settings,
    lockState: state,
    alarmSettings: { userId: 'u', alarms: [], updatedAt: settings.updatedAt },
    // The sheet refreshes the lock as it mounts; doing nothing here keeps the state set above.
    refreshLock: async () => {},
  });
  renderRoutes({ './index.tsx': { default: AlarmEmergencySheet } }, '/');
  screen.getByText(way);
});
