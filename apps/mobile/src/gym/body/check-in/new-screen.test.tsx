/*
 * Renders the new check-in screen for a signed-in account with two scans, and checks that its text
 * compares only with a scan whose photos are kept.
 */
import { screen } from '@testing-library/react';
import { beforeEach, test, vi } from 'vitest';

import { useStore } from '@/store';

import { accountRoutes } from '../../../../test/account';
import { fakeBackend } from '../../../../test/fake-backend';
import { renderRoutes } from '../../../../test/routes';
import { keepPhotos } from '../scan-photos';
import { NewScanScreen } from './new-screen';

vi.mock('@/native/kept-photos', () => import('../../../../test/fake-kept-photos'));

const scan = (id: string, date: string) => ({ id, date, createdAt: `${date}T08:00:00.000Z`, muscles: {} });

// Keeps what one case left in local storage out of the next.
beforeEach(() => localStorage.clear());

test.each([
  ['none', [], 'Private check-ins stay private.'],
  ['the older', ['s1'], /^Scored against your last check-in \(Mar 2\)/],
])('a check-in is said to be compared only with those whose photos are here: %s', async (_, here, text) => {
  const scans = [scan('s2', '2026-03-09'), scan('s1', '2026-03-02')];
  fakeBackend({ ...accountRoutes('ann'), '/v2/gym/scans': { scans } });
  await useStore.getState().bootstrap();
  await useStore.getState().phoneVerify('5550100', '123456');
  // The photos must be kept before the screen renders. In the second case only `s1` has them, so
  // the text has to name Mar 2 and pass over the newer Mar 9.
  for (const id of here) await keepPhotos('ann', id, { front: 'f', back: 'b' });
  renderRoutes({ './gym/scan/new.tsx': { default: NewScanScreen } }, '/gym/scan/new');
  await screen.findByText(text);
});
