/*
 * Runs sign-in, routing and the weight screen against a fake backend, to see that the weight given
 * in onboarding reaches the first weigh-in.
 */
import { localDay } from '@brovik/shared';
import { screen } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { expect, test } from 'vitest';

import { useStore } from '@/store';

import { accountRoutes } from '../../../test/account';
import { fakeBackend } from '../../../test/fake-backend';
import { renderRoutes } from '../../../test/routes';
import { WeightScreen } from './weight-screen';

test('a first weigh-in begins at the weight that was told on another device', async () => {
  const targets = { userId: 'mia', kcalTarget: 1810, proteinTargetG: 115, goalRateLbPerWk: 0.5 };
  // Neither this day nor the trend below holds a weight, which leaves the onboarding answer as the
  // one to start from.
  const day = { meals: [], water: {}, totals: { kcal: 0, proteinG: 0, carbsG: 0, fatG: 0 }, targets };
  fakeBackend({
    ...accountRoutes('mia'),
    '/v2/onboarding/answers': { answers: { weightLb: 103.6 } },
    [`/nutrition/day/${localDay()}`]: day,
    '/nutrition/trend': { days: [], weekly: [], suggestion: null },
  });
  // Signing in comes before rendering, so the screen opens with the account in place.
  await useStore.getState().bootstrap();
  await useStore.getState().phoneVerify('5550100', '123456');
  renderRoutes({ './weight.tsx': { default: WeightScreen } }, '/weight');
  await userEvent.click(await screen.findByRole('button', { name: /^Log today/ }));
  expect(await screen.findByRole('button', { name: 'Save 103.6 lb' })).toBeTruthy();
});
