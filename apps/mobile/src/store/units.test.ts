/*
 * Checks where the user's unit comes from and which choice wins, and when a lift's sets name their
 * own unit.
 */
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
  // loadAgain reads the device's record anew, so the wait above is needed: setUnit doesn't wait
  // for its write, and an earlier 'kg' could still be read.
  await useUnits.getState().loadAgain();
  expect(massUnit()).toBe('lb');
});

test('a lift in another unit than the others says so, unless it has no weight', async () => {
  const { unitMark, useUnits } = await import('./units');
  useUnits.getState().setUnit('kg');
  // One weight above zero is enough for a mark; a lone 0 never gets one.
  const [loaded, bare] = [[{ weightLb: 0 }, { weightLb: 30 }], [{ weightLb: 0 }]];
  expect([unitMark(loaded, 'lb'), unitMark(loaded, 'kg'), unitMark(bare, 'lb')]).toEqual([' (lb)', '', '']);
});
