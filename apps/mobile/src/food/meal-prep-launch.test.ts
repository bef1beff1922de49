/*
 * Mounts the launch hook in a signed-in app over a fake backend, and checks both what the app
 * sends and what its store holds afterwards. Each row differs only in the features that the
 * account already has.
 */
import { DEFAULT_FEATURES, type Features } from '@brovik/shared';
import { renderHook } from '@testing-library/react';
import { expect, test, vi } from 'vitest';

import { accountRoutes } from '../../test/account';
import { fakeBackend } from '../../test/fake-backend';
import { signedInApp } from '../../test/fresh-app';

test.each<[string, Partial<Features>, boolean]>([
  ['switches itself on for who has never seen it', {}, true],
  ['stays off for who switched it off on another device', { mealPrepLaunched: true }, false],
])('on a new device meal prep %s', async (_, known, isOn) => {
  // The row's features are spread last, so that they win over the defaults.
  const features = { ...DEFAULT_FEATURES, mealPrep: false, ...known };
  const { requests } = fakeBackend({
    ...accountRoutes('ann'),
    '/v2/you/features': { features },
    'PATCH /v2/you/features': ({ body }: { body?: unknown }) => ({
      features: { ...features, ...(body as object) },
    }),
  });
  await signedInApp();
  const { useMealPrepLaunch } = await import('./meal-prep-launch');
  const { useFeaturesStore } = await import('@/store/settings');
  renderHook(useMealPrepLaunch);
  await vi.waitFor(() => expect(useFeaturesStore.getState().synced).toBe(true));
  // Being synced only makes the launch possible. The pause leaves time for a request, without
  // which the row that expects none would pass too early.
  await new Promise((later) => setTimeout(later, 20));
  expect(
    requests.filter(({ method, path }) => method === 'PATCH' && path === '/v2/you/features'),
  ).toHaveLength(isOn ? 1 : 0);
  expect(useFeaturesStore.getState().features.mealPrep).toBe(isOn);
});
