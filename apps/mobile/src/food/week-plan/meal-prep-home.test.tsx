/*
 * Runs the meal prep home and the plan settings as routes against a fake backend, and checks what
 * the user sees and what lands in the stores. Before each test the stores get a signed-in user,
 * preferences and a plan for this week. A test that needs another week or a pantry sets it before
 * it renders, since the screens read the stores from their first render. Most tests take the
 * backend away, so what they show has to come from the stores.
 */
import { addDaysIso, MealPrefsSchema, SUNDAY } from '@brovik/shared';
import { fireEvent, screen } from '@testing-library/react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';

import { setToken } from '@/api/req';
import { useStore } from '@/store';

import { fakeBackend, lateAnswer } from '../../../test/fake-backend';
import { dishOf, planOf, rice } from '../../../test/meal-plan';
import { plainLayout, renderRoutes } from '../../../test/routes';
import { usePantry } from '../plan/pantry-store';
import { useMealPlan } from '../plan/plan-store';
import { nextWeek, thisWeek, weekRange } from '../plan/weeks';
import { MealPrepHome } from './meal-prep-home';
import { PlanSettingsScreen } from './plan-settings-screen';

beforeEach(() => {
  setToken('ana.b.c');
  useStore.setState({ userId: 'ana', ready: true });
  const prefs = MealPrefsSchema.parse({
    store: 'aldi',
    zip: '94110',
    budgetUsd: 90,
    people: 2,
    days: [0],
    maxMinutes: 45,
  });
  const weekStart = thisWeek({ prefs, running: undefined });
  // The state is merged at the top level only: `plans` is replaced as a whole, while fields not
  // named here keep what they had.
  useMealPlan.setState({
    prefs,
    plans: {
      [weekStart]: planOf({
        weekStart,
        meals: [dishOf({ ingredients: [rice, { ...rice, amount: 1, unit: 'lb', grams: 454 }] })],
      }),
    },
  });
});

// One test replaces `getBoundingClientRect` for all elements, which would otherwise give later
// tests false positions.
afterEach(() => vi.restoreAllMocks());

test("without a connection, this week's plan is still there after a look at the next", async () => {
  fakeBackend({}).away = true;
  renderRoutes({ './_layout.tsx': plainLayout, './fuel.tsx': { default: MealPrepHome } }, '/fuel');
  // The dish has rice twice, in different amounts, yet the button is to count 1: the same food
  // makes one entry.
  const list = { name: 'Grocery list · 1' };
  await screen.findByRole('button', list);

  // Next week isn't in the store and can't be fetched, so its page shows the error. The way back
  // must find this week's plan still stored.
  fireEvent.click(screen.getByRole('button', { name: 'Next week' }));
  await screen.findByText("Couldn't load next week");
  fireEvent.click(screen.getByRole('button', { name: 'Back to this week' }));
  expect(await screen.findByRole('button', list)).toBeTruthy();
});

test('a planned next week is built again from its prep day, once the settings have one', async () => {
  fakeBackend({}).away = true;
  const { prefs } = useMealPlan.getState();
  const prep = MealPrefsSchema.parse({ ...prefs, style: 'prep', prepDay: SUNDAY, prepMinutes: 120 });
  const sunday = nextWeek({ prefs: prep });
  // The stored plan starts a day after the prep day, as a week planned before the settings had one
  // would.
  const weekStart = addDaysIso(sunday, 1);
  useMealPlan.setState({ prefs: prep, week: weekStart, plans: { [weekStart]: planOf({ weekStart }) } });
  renderRoutes({ './_layout.tsx': plainLayout, './fuel.tsx': { default: MealPrepHome } }, '/fuel');
  fireEvent.click(await screen.findByRole('button', { name: 'Redo' }));
  expect(await screen.findByText(new RegExp(`^Brovik swaps out ${weekRange(weekStart)}'s`))).toBeTruthy();
  fireEvent.click(screen.getByRole('button', { name: 'Build' }));
  // The question names the range of the old plan, but the build has to start on the Sunday before
  // it.
  expect(useMealPlan.getState().buildWeek).toBe(sunday);
});

test("a week that couldn't be built says so in sight of who had scrolled down to Redo", async () => {
  fakeBackend({}).away = true;
  renderRoutes({ './_layout.tsx': plainLayout, './fuel.tsx': { default: MealPrepHome } }, '/fuel');
  const redo = await screen.findByRole('button', { name: 'Redo' });
  const body = redo.closest('[data-page-body]') as HTMLElement;
  // The alert is reported 88 above the top edge and everything else at 0. Scrolled to 120, the
  // alert thus lies at 32 in the content, and the expected end at 20 leaves 12 above it.
  vi.spyOn(Element.prototype, 'getBoundingClientRect').mockImplementation(function (this: Element) {
    return this.role === 'alert' ? new DOMRect(0, -88, 358, 40) : new DOMRect(0, 0, 390, 700);
  });
  fireEvent.scroll(body, { target: { scrollTop: 120 } });
  fireEvent.click(redo);
  fireEvent.click(await screen.findByRole('button', { name: 'Build' }));
  await screen.findByRole('alert');
  await vi.waitFor(() => expect(body.scrollTop).toBe(20));
});

test('who waits for a week without seeing it hears that it is there', async () => {
  const weekStart = thisWeek(useMealPlan.getState());
  const meals = [dishOf(), dishOf({ id: 'b', day: 1 })];
  // The answer is held back until `arrive` is called, so the state in between can be checked.
  const built = lateAnswer({ plan: planOf({ weekStart, meals }) });
  fakeBackend({ [`POST /v2/fuel/mealplan/week/${weekStart}/generate`]: built.route });
  renderRoutes({ './_layout.tsx': plainLayout, './fuel.tsx': { default: MealPrepHome } }, '/fuel');
  fireEvent.click(await screen.findByRole('button', { name: 'Redo' }));
  // The element itself is kept, not looked up again. It has to go from '1 dinner' to empty to '2
  // dinners' and still be in the document, because a screen reader may miss text in a newly
  // inserted live region.
  const said = screen.getByText('1 dinner');
  fireEvent.click(screen.getByRole('button', { name: 'Build' }));
  await screen.findByText('Building your week');
  expect(said.textContent).toBe('');
  built.arrive();
  await vi.waitFor(() => expect(said.textContent).toBe('2 dinners'));
  expect(said.isConnected).toBe(true);
});

test('an open next week is offered to be planned as such', async () => {
  fakeBackend({}).away = true;
  const week = nextWeek(useMealPlan.getState());
  // `null` means a week known to have no plan. Without the key the week would count as not loaded,
  // and the failed request would show an error instead of the offer.
  useMealPlan.setState(({ plans }) => ({ week, plans: { ...plans, [week]: null } }));
  renderRoutes({ './_layout.tsx': plainLayout, './fuel.tsx': { default: MealPrepHome } }, '/fuel');
  expect(await screen.findByRole('button', { name: 'Plan next week' })).toBeTruthy();
});

test('the settings name next week where it is the one to be built again', async () => {
  fakeBackend({}).away = true;
  const weekStart = nextWeek(useMealPlan.getState());
  useMealPlan.setState({ week: weekStart, plans: { [weekStart]: planOf({ weekStart }) } });
  renderRoutes({ './_layout.tsx': plainLayout, './fuel.tsx': { default: PlanSettingsScreen } }, '/fuel');
  expect(await screen.findByRole('button', { name: 'Build next week again' })).toBeTruthy();
});

test("that a week's food came out of the pantry is taken back at once, and stands again when it couldn't be", async () => {
  fakeBackend({}).away = true;
  const weekStart = thisWeek(useMealPlan.getState());
  const pantry = { weekStart, stock: {}, packs: {}, counted: true, undoable: true };
  useMealPlan.setState({ week: weekStart });
  usePantry.setState({ items: {}, weeks: { [weekStart]: pantry } });
  renderRoutes({ './_layout.tsx': plainLayout, './fuel.tsx': { default: MealPrepHome } }, '/fuel');
  fireEvent.click(await screen.findByText("I didn't cook this week"));
  // Checked right after the click, without waiting, so the card must go before the backend has
  // answered. The next line waits for its return once the request has failed.
  expect(screen.queryByText('This week is counted')).toBeNull();
  await screen.findByText('This week is counted');
});
