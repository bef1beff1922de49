/*
 * Runs the pantry store against a fake backend, restarts the app offline and checks that the kept
 * copy fills it again.
 */
import { expect, test, vi } from 'vitest';

import { accountRoutes } from '../../../test/account';
import { fakeBackend } from '../../../test/fake-backend';
import { restartApp, signedInApp } from '../../../test/fresh-app';

test('without a connection a new start knows the stock of this week, though the next was looked at last', async () => {
  // The fake answers for whichever week is asked, reading its date from the last ten characters of
  // the path.
  const backend = fakeBackend({
    ...accountRoutes('ana'),
    '/v2/fuel/mealplan/pantry': ({ path }: { path: string }) => ({
      items: { rice: { name: 'Rice' } },
      week: { weekStart: path.slice(-10) },
    }),
  });
  await signedInApp();
  const { usePantry } = await import('./pantry-store');
  await usePantry.getState().load('2026-03-02');
  // Loading the later week last proves that the copy holds both and not just the latest answer.
  await usePantry.getState().load('2026-03-09');

  backend.away = true;
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  const { useStore } = await restartApp();
  await useStore.getState().bootstrap();
  const { usePantry: restarted } = await import('./pantry-store');
  // The load still fails offline, but it shows the kept copy before it calls the backend, so the
  // failure can be dropped here.
  await restarted
    .getState()
    .load('2026-03-02')
    .catch(() => {});
  const { items, weeks } = restarted.getState();
  expect([items?.rice?.name, weeks['2026-03-02']?.weekStart]).toEqual(['Rice', '2026-03-02']);
});
