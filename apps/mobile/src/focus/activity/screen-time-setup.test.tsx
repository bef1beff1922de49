/*
 * Runs the setup sheet against a simulated phone and checks when it closes, warns or shows an
 * alert. Each test first sets the phone's answers, then renders the sheet and, except where
 * counting already runs, presses the button.
 */
import { render, screen, waitFor } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { beforeEach, expect, test, vi } from 'vitest';

import { AppBlocker } from '@/native/app-blocker';
import { AlertHost } from '@/ui';

import { SafeArea } from '../../../test/safe-area';
import { ScreenTimeSetup } from './screen-time-setup';

/**
 * Vitest moves vi.mock above the imports, so the spy that a factory uses has to be created by
 * vi.hoisted.
 */
const { close } = vi.hoisted(() => ({ close: vi.fn() }));
vi.mock('expo-router', () => import('../../../test/focused-screen'));
vi.mock('@/ui/page/use-close-to', () => ({ useCloseTo: () => close }));

/** The phone, with what it answers to a pick. */
function phone({ counts = false, complete = true, picked = true, status = 'approved' }) {
  vi.spyOn(AppBlocker, 'isScreenTimeCounting').mockResolvedValue(counts);
  vi.spyOn(AppBlocker, 'screenTimeComplete').mockResolvedValue(complete);
  vi.spyOn(AppBlocker, 'pickScreenTimeApps').mockResolvedValue(picked);
  vi.spyOn(AppBlocker, 'getAuthorizationStatus').mockResolvedValue(status);
  vi.spyOn(AppBlocker, 'startScreenTimeCounting').mockResolvedValue(true);
}
async function pick() {
  const button = await screen.findByRole('button', { name: 'Pick all apps' });
  await userEvent.click(button);
  // The button is busy while the pick is being handled; checking earlier could miss the outcome.
  await waitFor(() => expect(button.getAttribute('aria-busy')).not.toBe('true'));
}
const warning = () => screen.queryByText('You picked only some apps,');

// All tests share this one spy, so calls from an earlier test would otherwise count.
beforeEach(() => close.mockClear());

test('a pick of some apps keeps the sheet and explains; all apps close it', async () => {
  phone({ complete: false });
  render(<ScreenTimeSetup />, { wrapper: SafeArea });
  expect(warning()).toBeNull();
  await pick();
  expect(warning()).toBeTruthy();
  expect(close).not.toHaveBeenCalled();
  // Changes the phone's answers under the sheet that is already open, so the second pick is
  // complete.
  phone({});
  await pick();
  expect(close).toHaveBeenCalledOnce();
});

test('counting that runs on some apps only is explained at once', async () => {
  phone({ counts: true, complete: false });
  render(<ScreenTimeSetup />, { wrapper: SafeArea });
  await waitFor(() => expect(warning()).toBeTruthy());
});

test.each([
  ['closed the list', 'approved', false],
  ['refused', 'denied', true],
])('somebody who %s stays on the sheet', async (_, status, isTold) => {
  // Neither case yields a pick; only the authorization status tells a closed list from a refusal,
  // which alone brings up the alert.
  phone({ picked: false, status });
  render(
    <>
      <ScreenTimeSetup />
      <AlertHost />
    </>,
    { wrapper: SafeArea },
  );
  await pick();
  expect(screen.queryByRole('heading', { name: "Couldn't turn that on" }) !== null).toBe(isTold);
  expect(close).not.toHaveBeenCalled();
  // An open alert outlasts the test.
  await userEvent.keyboard('{Escape}');
});
