/*
 * Runs the connections and wearable screens in a test router, against a fake Health store and a
 * mocked account API. The alert and explainer hosts are rendered beside the connections screen,
 * because connecting goes through an explainer and ends in an alert. What the tests share is set
 * anew before each one: local storage, the fake store, the signed-in user and the two API answers.
 */
import { act, screen } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';

import { HealthAskHost } from '@/health/health-ask-host';
import { appState } from '@/store/state';
import { AlertHost } from '@/ui';

import { health, phoneWorkout, resetHealth } from '../../../test/fake-health';
import { renderRoutes } from '../../../test/routes';
import { ConnectionsScreen } from './connections-screen';
import { WearableScreen } from './wearable-screen';

vi.mock('@/native/health-store', () => import('../../../test/fake-health'));

const lastSyncAt = new Date().toISOString();
/**
 * `vi.mock` is lifted above ordinary declarations, so what its factory hands out has to be made in
 * `vi.hoisted`.
 */
const youApi = vi.hoisted(() => ({ summary: vi.fn(), importWorkouts: vi.fn() }));
vi.mock('@/api/you', () => ({ youApi }));
const imports = () => youApi.importWorkouts.mock.calls.length;

beforeEach(() => {
  localStorage.clear();
  resetHealth();
  appState.setState({ userId: 'ann', ready: true });
  youApi.summary.mockResolvedValue({ mac: { linked: true, online: false }, health: { lastSyncAt } });
  youApi.importWorkouts.mockImplementation(async ({ length }: unknown[]) => ({
    imported: length,
    health: { lastSyncAt },
  }));
});

// Done here and not in the test itself, so a failing test can't leave its fake clock to the next
// one.
afterEach(() => void vi.useRealTimers());

const Screen = () => (
  <>
    <ConnectionsScreen />
    <AlertHost />
    <HealthAskHost />
  </>
);

test('Health is connected after its explainer, says what came in, and stops when it is switched off', async () => {
  const user = userEvent.setup();
  health.workouts = [phoneWorkout(Date.now() - 86_400_000)];
  renderRoutes({ './index.tsx': { default: Screen } }, '/');
  expect(await screen.findByText('Offline')).toBeTruthy();
  await user.click(await screen.findByRole('button', { name: 'Connect' }));
  await user.click(await screen.findByRole('button', { name: 'Continue' }));
  await screen.findByText('1 workout came in. New ones arrive whenever you open Brovik.');
  await user.click(screen.getByRole('button', { name: 'OK' }));

  const toggle = await screen.findByRole('switch', { name: 'Apple Health' });
  expect(screen.getByText(/synced 1 min ago$/)).toBeTruthy();
  // Counted before the switch is touched: off must add no import, on again exactly one.
  const before = imports();
  await user.click(toggle);
  await vi.waitFor(() => expect(screen.queryByText(/synced/)).toBeNull());
  expect(imports()).toBe(before);
  await user.click(toggle);
  await vi.waitFor(() => expect(imports()).toBe(before + 1));
});

test('a computer’s last sign of life grows old while the page stands open without a connection', async () => {
  vi.useFakeTimers();
  const seenAt = new Date(Date.now() - 3 * 60_000).toISOString();
  // The first read answers and the later ones fail, so the text can only change through the page's
  // own clock.
  youApi.summary.mockResolvedValueOnce({ mac: { linked: true, online: false, seenAt }, health: {} });
  youApi.summary.mockRejectedValue(new Error('offline'));
  renderRoutes({ './index.tsx': { default: Screen } }, '/');
  await act(() => vi.advanceTimersByTimeAsync(1000));
  expect(screen.getByText(/seen 3 min ago/)).toBeTruthy();
  // The computer was seen 3 minutes before the start, and 20 more pass: 23, with no new answer
  // from the backend.
  await act(() => vi.advanceTimersByTimeAsync(20 * 60_000));
  expect(screen.getByText(/seen 23 min ago/)).toBeTruthy();
});

test('the guide of an unknown wearable is the watch’s', async () => {
  // No wearable has this id, so the lookup falls back to the first in the list.
  renderRoutes({ './index.tsx': { default: WearableScreen } }, '/?id=sundial');
  expect(await screen.findByText('No Apple Watch paired with this iPhone')).toBeTruthy();
});
