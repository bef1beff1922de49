/*
 * Renders the grocery screen on a small test router and checks what it says about money, empty
 * weeks and lost connections. The stores are filled before rendering and the fake backend is
 * mostly away, so what shows comes from the state that each test sets up.
 */
import { DEFAULT_FEATURES, mealShopList } from '@brovik/shared';
import { act, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';

import { setToken } from '@/api/req';
import { useStore } from '@/store';
import { useFeaturesStore } from '@/store/settings';

import { fakeBackend } from '../../../test/fake-backend';
import { dishOf, planOf, rice } from '../../../test/meal-plan';
import { plainLayout, renderRoutes } from '../../../test/routes';
import { usePantry } from '../plan/pantry-store';
import { useMealPlan } from '../plan/plan-store';
import { GroceryScreen } from './grocery-screen';

test("a list without the store's packs doesn't pass its sum off as what is paid there", async () => {
  setToken('ana.b.c');
  useStore.setState({ userId: 'ana', ready: true });
  const plan = planOf();
  // The plan has to be in the store beforehand, as a backend that is away can't deliver it.
  useMealPlan.setState({ plans: { [plan.weekStart]: plan } });
  fakeBackend({}).away = true;
  renderRoutes(
    { './_layout.tsx': plainLayout, './list.tsx': { default: GroceryScreen } },
    `/list?week=${plan.weekStart}`,
  );
  // Leaves out how the sentence begins, since the screen passes it through ofPlan.
  const unknown = /food alone\. What you pay at the store isn't known yet\.$/;
  await screen.findByText(unknown);

  // Even an empty stock without packs is an answer: once it is applied, the list can be worked out
  // and the summary takes its other branch.
  const week = { weekStart: plan.weekStart, stock: {}, packs: {}, counted: false, undoable: false };
  act(() => usePantry.getState().apply({ items: {}, week }));
  expect(screen.queryByText(unknown)).toBeNull();
});

test('once something is bought, the sum is that of the list: food for a dish that has given way isn’t on it', async () => {
  setToken('ana.b.c');
  useStore.setState({ userId: 'ana', ready: true });
  const plan = planOf({ meals: [dishOf({ ingredients: [rice, { ...rice, name: 'Lemon' }] })] });
  const { weekStart } = plan;
  useMealPlan.setState({ plans: { [weekStart]: plan } });
  // The stock names rice but not Lemon, and counted is false, so a checked item is what can turn
  // the list into a shopped one.
  const week = { weekStart, stock: { rice: 5000 }, packs: {}, counted: false, undoable: false };
  usePantry.getState().apply({ items: {}, week });
  fakeBackend({}).away = true;
  renderRoutes(
    { './_layout.tsx': plainLayout, './list.tsx': { default: GroceryScreen } },
    `/list?week=${weekStart}`,
  );
  await screen.findByText(/^What you pay at the store\./);
  // The key comes from the same list function and stock, so that it matches a line to buy.
  const checked = [mealShopList(plan, week.stock, {}).items[0]?.key ?? ''];
  act(() => useMealPlan.setState({ plans: { [weekStart]: { ...plan, checked } } }));
  await screen.findByText(/^What this list costs at the store\./);
});

test.each([
  [true, /^Build the week on Meal prep/],
  [false, 'Meal prep is off. Profile › Features turns it on.'],
])('an empty list tells how to fill it, with meal prep on: %s', async (mealPrep, way) => {
  useStore.setState({ userId: 'ana', ready: true });
  useFeaturesStore.setState({ features: { ...DEFAULT_FEATURES, mealPrep } });
  // Null means that the week is known to have no plan. Left undefined, the screen would show a
  // skeleton or a load error instead of the hint.
  useMealPlan.setState({ plans: { '2026-06-01': null } });
  fakeBackend({}).away = true;
  renderRoutes(
    { './_layout.tsx': plainLayout, './list.tsx': { default: GroceryScreen } },
    '/list?week=2026-06-01',
  );
  await screen.findByText(way);
});

test('a list opened without a connection leads to the other saved weeks once there is one', async () => {
  vi.stubGlobal('__brovik', { token: '', apiUrl: '' });
  useStore.setState({ userId: 'ana', ready: true });
  useMealPlan.setState({ plans: { '2026-06-01': null } });
  const weeks = ['2026-06-08', '2026-06-01'].map((weekStart) => ({ weekStart, createdAt: weekStart }));
  const backend = fakeBackend({ '/v2/fuel/mealplan/weeks': { weeks } });
  backend.away = true;
  renderRoutes(
    { './_layout.tsx': plainLayout, './list.tsx': { default: GroceryScreen } },
    '/list?week=2026-06-01',
  );
  // Waits until the first request has gone out while the backend is away. Reconnecting sooner
  // could let it succeed, and the second attempt would go untested.
  await vi.waitFor(() => expect(backend.requests.some(({ path }) => path.endsWith('/weeks'))).toBe(true));
  backend.away = false;
  // Stands for the user coming back to the page, which is what sets off the new request.
  act(() => void document.dispatchEvent(new Event('visibilitychange')));
  await screen.findByRole('button', { name: /^Jun 8/ });
  vi.unstubAllGlobals();
});
