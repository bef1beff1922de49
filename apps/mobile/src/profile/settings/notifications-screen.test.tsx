/*
 * Renders the notifications screen on a route of its own and checks that the time row tells
 * assistive technology whether its picker is open.
 */
import { DEFAULT_NOTIFICATION_PREFS } from '@brovik/shared';
import { screen } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { expect, test } from 'vitest';

import { useNotifPrefs } from '@/store/settings';

import { renderRoutes } from '../../../test/routes';
import { NotificationsScreen } from './notifications-screen';

test('the morning’s time says whether its picker is open', async () => {
  // The preferences are set by hand, and `load` does nothing, so no request can replace them
  // during the test.
  useNotifPrefs.setState({ prefs: { ...DEFAULT_NOTIFICATION_PREFS }, load: async () => undefined });
  renderRoutes({ './notifications.tsx': { default: NotificationsScreen } }, '/notifications');
  // Finding the button by `expanded: false` also proves that the picker starts closed.
  await userEvent.click(await screen.findByRole('button', { name: /^Time/, expanded: false }));
  expect(screen.getByRole('button', { name: /^Time/, expanded: true })).toBeTruthy();
  expect(screen.getByRole('spinbutton', { name: 'Morning reminders, hour' })).toBeTruthy();
});
