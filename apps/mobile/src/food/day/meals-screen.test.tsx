/*
 * Drives the meals screen through real routes against a fake backend, from sign-in to what stands
 * on the page. `open` sets up the routes, signs in and renders a path; the tests then hold back or
 * refuse single answers to see what the screen shows in the meantime.
 */
import { addDaysIso, localDay } from '@brovik/shared';
import { fireEvent, screen } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';

import { useStore } from '@/store';

import { accountRoutes } from '../../../test/account';
import { fakeBackend, lateAnswer, refuse } from '../../../test/fake-backend';
import { plainLayout, renderRoutes } from '../../../test/routes';
import { useFuel } from '../fuel/fuel-store';
import { MealsScreen } from './meals-screen';

vi.mock('expo-router/react-navigation', () => ({ usePreventRemove: () => {} }));

const today = localDay();
const yesterday = addDaysIso(today, -1);
const dayOf = (date: string, meals: object[] = []) => ({
  meals,
  water: { date, ounces: 0 },
  totals: { kcal: 0, proteinG: 0, carbsG: 0, fatG: 0 },
  targets: { userId: 'mia', kcalTarget: 2000, proteinTargetG: 100 },
});
const soup = { id: 'm1', date: yesterday, slot: 'lunch', name: 'Soup', kcal: 300 };

beforeEach(() => {
  vi.spyOn(console, 'warn').mockImplementation(() => {});
});

/**
 * `routes` is spread last, so a test can replace a default answer, as the second one does for
 * yesterday. Signing in comes before rendering, so the screen starts with an account.
 */
async function open(path: string, routes: Record<string, object | (() => Promise<object>)>) {
  fakeBackend({
    ...accountRoutes('mia'),
    [`/nutrition/day/${today}`]: dayOf(today),
    [`/nutrition/day/${yesterday}`]: dayOf(yesterday, [soup]),
    '/nutrition/trend': { days: [], weekly: [], suggestion: null },
    ...routes,
  });
  await useStore.getState().bootstrap();
  await useStore.getState().phoneVerify('5550100', '123456');
  renderRoutes({ './_layout.tsx': plainLayout, './meals.tsx': { default: MealsScreen } }, path);
}

test('a meal on its way stands in its slot, where nothing can be done to it yet', async () => {
  // The answer never arrives here, so the toast stays under way for the whole test.
  await open('/meals?slot=lunch', { 'POST /v2/fuel/meals': lateAnswer().route });
  await screen.findByText('Nothing logged');
  void useFuel.getState().log({ name: 'Toast', kcal: 120, slot: 'lunch' });
  expect(await screen.findByText('Toast')).toBeTruthy();
  expect(screen.queryByLabelText('Remove Toast')).toBeNull();
});

test('two foods of one lunch are not called two meals', async () => {
  // 300 + 90 gives 390 kcal. The pattern ends at "protein", so a count of meals after it would
  // fail.
  const day = dayOf(yesterday, [soup, { ...soup, id: 'm2', name: 'Bread', kcal: 90 }]);
  await open(`/meals?date=${yesterday}&slot=lunch`, { [`/nutrition/day/${yesterday}`]: day });
  expect((await screen.findByText(/^Lunch:/)).textContent).toMatch(/390.kcal.*protein$/);
});

test('a meal of another day is gone as soon as it is removed, and back when it couldn’t be', async () => {
  // The refusal is held back until `arrive`, which leaves time to see the list empty first.
  const answer = lateAnswer(refuse(500));
  await open(`/meals?date=${yesterday}`, { 'DELETE /nutrition/meals/m1': answer.route });
  fireEvent.click(await screen.findByLabelText('Remove Soup'));
  fireEvent.click(await screen.findByText('Remove'));
  expect(await screen.findByText('Nothing logged')).toBeTruthy();
  answer.arrive();
  expect(await screen.findByText('Soup')).toBeTruthy();
});
