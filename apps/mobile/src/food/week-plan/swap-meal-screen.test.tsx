/*
 * Checks that a second search for other dishes leaves keyboard focus on the button that started
 * it, and that the number found is shown as text. The plan is put into the store, and only the
 * options request goes to the fake backend.
 */
import { screen } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { expect, test } from 'vitest';

import { setToken } from '@/api/req';
import { useStore } from '@/store';

import { fakeBackend } from '../../../test/fake-backend';
import { dishOf, planOf } from '../../../test/meal-plan';
import { plainLayout, renderRoutes } from '../../../test/routes';
import { useMealPlan } from '../plan/plan-store';
import { SwapMealScreen } from './swap-meal-screen';

test('the keyboard stays at "Show 3 more" while other lunches are looked for, and hears how many there are', async () => {
  setToken('ana.b.c');
  useStore.setState({ userId: 'ana', ready: true });
  const plan = planOf({ meals: [dishOf({ slot: 'lunch' })] });
  useMealPlan.setState({ plans: { [plan.weekStart]: plan } });
  // Read anew at each request, so assigning it later changes what the next search gets.
  let answer: object = { options: [dishOf({ id: 'b' }), dishOf({ id: 'c' })] };
  fakeBackend({
    [`POST /v2/fuel/mealplan/week/${plan.weekStart}/meals/a/options`]: () => answer,
  });
  renderRoutes(
    { './_layout.tsx': plainLayout, './swap.tsx': { default: SwapMealScreen } },
    `/swap?week=${plan.weekStart}&id=a`,
  );
  (await screen.findByRole('button', { name: 'Show 3 more' })).focus();
  expect(screen.getByText('2 lunches')).toBeTruthy();
  // Never settles, which keeps the second search open while focus is checked.
  answer = new Promise(() => {});
  await userEvent.keyboard('{Enter}');
  await screen.findByText('Finding three other lunches…');
  // Gives later renders time to happen, as one that removed the button would lose the focus.
  await new Promise((resolve) => setTimeout(resolve, 20));
  expect(document.activeElement?.textContent).toBe('Show 3 more');
});
