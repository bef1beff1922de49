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

test('the keyboard stays at "Show 3 more" while other dinners are looked for', async () => {
  setToken('ana.b.c');
  useStore.setState({ userId: 'ana', ready: true });
  const plan = planOf();
  useMealPlan.setState({ plans: { [plan.weekStart]: plan } });
  let answer: object = { options: [dishOf({ id: 'b' })] };
  fakeBackend({
    [`POST /v2/fuel/mealplan/week/${plan.weekStart}/meals/a/options`]: () => answer,
  });
  renderRoutes(
    { './_layout.tsx': plainLayout, './swap.tsx': { default: SwapMealScreen } },
    `/swap?week=${plan.weekStart}&id=a`,
  );
  (await screen.findByRole('button', { name: 'Show 3 more' })).focus();
  answer = new Promise(() => {});
  await userEvent.keyboard('{Enter}');
  await screen.findByText('Finding three other dinners…');
  await new Promise((resolve) => setTimeout(resolve, 20));
  expect(document.activeElement?.textContent).toBe('Show 3 more');
});
