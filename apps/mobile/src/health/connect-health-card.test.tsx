/*
 * Checks the card that offers Apple Health, together with the explainer it opens. The card and
 * HealthAskHost are drawn side by side, because the card waits for a promise that the host's
 * "Continue" resolves. Access and the connecting itself are faked; the steps between them are the
 * real ones.
 */
import { act, screen } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { beforeEach, expect, test, vi } from 'vitest';

import { renderRoutes } from '../../test/routes';
import { ConnectHealthCard } from './connect-health-card';
import { showHealthAsk } from './health-ask';
import { HealthAskHost } from './health-ask-host';

/**
 * Vitest moves vi.mock above the imports, so the object its factory returns has to be made by
 * vi.hoisted.
 */
const health = vi.hoisted(() => ({ connectHealth: vi.fn() }));
vi.mock('./connect', () => health);
// Health never counts as connected here. If the offer goes, the card has put it away itself.
vi.mock('./access', () => ({ healthAvailable: () => true, healthConnectedHere: async () => false }));
beforeEach(() => localStorage.clear());

const open = (where: 'gym' | 'settings') =>
  renderRoutes(
    {
      './index.tsx': {
        default: () => (
          <>
            <ConnectHealthCard where={where} />
            <HealthAskHost />
          </>
        ),
      },
    },
    '/',
  );

test('the explainer comes before the question; once connected, the offer goes', async () => {
  const user = userEvent.setup();
  open('settings');
  await user.click(await screen.findByRole('button', { name: 'Connect Apple Health' }));
  const go = await screen.findByRole('button', { name: 'Continue' });
  expect(health.connectHealth).not.toHaveBeenCalled();
  health.connectHealth.mockResolvedValue({ ok: true, imported: 2 });
  await user.click(go);
  await vi.waitFor(() => expect(screen.queryByText('Connect your watch')).toBeNull());
});

test('"Not now" on the Gym home lasts; the settings still offer it', async () => {
  const user = userEvent.setup();
  const { unmount } = open('gym');
  await user.click(await screen.findByRole('button', { name: 'Not now' }));
  unmount();
  open('gym');
  // Lets the card's reads finish. Without it the card would be absent merely because it starts
  // hidden.
  await act(async () => {});
  expect(screen.queryByText('Connect your watch')).toBeNull();
  open('settings');
  expect(await screen.findByText('Connect your watch')).toBeTruthy();
});

// If the second call left the first promise open, this test would run into its timeout.
test('a second question lets whoever waited for the first go on', async () => {
  const first = showHealthAsk('heartRate');
  void showHealthAsk('connect');
  await first;
});
