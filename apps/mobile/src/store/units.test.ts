import { expect, test, vi } from 'vitest';

import { accountRoutes } from '../../test/account';
import { fakeBackend } from '../../test/fake-backend';
import { signedInApp } from '../../test/fresh-app';

test('who chose kilograms in onboarding has them on another device too, until another unit is chosen there', async () => {
  fakeBackend({
    ...accountRoutes('ann'),
    '/v2/onboarding/answers': { answers: { weightUnit: 'kg' } },
  });
  await signedInApp();
  const { massUnit, useUnits } = await import('./units');
  await vi.waitFor(() => expect(massUnit()).toBe('kg'));
  useUnits.getState().setUnit('lb');
  await vi.waitFor(() => expect(localStorage.getItem('brovik.massUnit')).toBe('lb'));
  await useUnits.getState().loadAgain();
  expect(massUnit()).toBe('lb');
});
