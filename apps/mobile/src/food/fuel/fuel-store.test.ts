/*
 * Runs the Food tab's store against a fake backend and checks both what the store shows and what
 * was sent. Each test signs in a user through `signedIn`, replaces the routes it cares about,
 * calls the store and compares its state with the recorded requests. Many of them look at the
 * state before awaiting the call, because changes must show at once and be taken back when the
 * backend refuses. The order of presses, reads and answers is therefore part of what is tested.
 */
import { DEFAULT_PRIVACY, type FuelMealLog, localDay, type NutritionDay, weekStart } from '@brovik/shared';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';

import { accountRoutes } from '../../../test/account';
import { fakeBackend, lateAnswer, refuse, reply } from '../../../test/fake-backend';
import { signedInApp } from '../../../test/fresh-app';

const week = weekStart(localDay());
/**
 * Has no date, so `log` fills in today's; the expected bodies add it for that reason.
 */
const toast = { name: 'Toast', kcal: 120 };

beforeEach(() => {
  vi.spyOn(console, 'warn').mockImplementation(() => {});
});
// Stands here and not at the end of the test that fakes the clock, so a failure halfway through
// doesn't leave it faked for the next one.
afterEach(() => void vi.useRealTimers());

/**
 * `routes` is spread last, so a test can replace any default answer. The default meal answer is
 * `m1` every time, however many meals are logged.
 */
async function signedIn(routes: Record<string, object> = {}) {
  const backend = fakeBackend({
    ...accountRoutes('ann'),
    '/v2/you/privacy': { privacy: DEFAULT_PRIVACY },
    'POST /v2/fuel/meals': ({ body }: { body?: unknown }) => ({ meal: { id: 'm1', ...(body as object) } }),
    [`/v2/fuel/grocery/${week}`]: { grocery: { weekStart: week, checked: ['milk'] } },
    [`PUT /v2/fuel/grocery/${week}`]: {},
    ...routes,
  });
  const app = await signedInApp();
  // Loaded only once the app is there: on loading, the store subscribes to the app's store, and
  // has to get the one the test changes through `app.useStore`.
  const { FuelEditUnavailable, useFuel } = await import('./fuel-store');
  // Bodies sent to one call, oldest first. The request id is not among their fields; it is
  // recorded beside them as `requestId`.
  const sent = (call: string) =>
    backend.requests.filter(({ method, path }) => `${method} ${path}` === call).map(({ body }) => body);
  // `fuel` is `getState` itself, so each `fuel()` reads the state anew; a result kept in a
  // variable would go stale.
  return { app, backend, FuelEditUnavailable, fuel: useFuel.getState, sent };
}

test.each([
  ['with friends', { privacy: DEFAULT_PRIVACY }, {}, true],
  ['with nobody', { privacy: { ...DEFAULT_PRIVACY, meals: 'me' } }, {}, undefined],
  ['in a way that can’t be read', refuse(500), {}, undefined],
  ['with a photo', { privacy: DEFAULT_PRIVACY }, { photo: 'x' }, undefined],
])('a meal shared %s is marked so, and only then', async (_, privacy, extra, share) => {
  const { fuel, sent } = await signedIn({ '/v2/you/privacy': privacy });
  const meal = await fuel().log({ ...toast, ...extra });
  expect(meal).toMatchObject({ id: 'm1', date: localDay() });
  // `toEqual` treats an undefined `share` like a missing one, so those rows assert that nothing
  // was said of sharing, not that false was sent.
  expect(sent('POST /v2/fuel/meals')).toEqual([{ ...toast, ...extra, date: localDay(), share }]);
});

test.each([
  ['friends', true],
  ['me', undefined],
] as const)('on a poor connection a meal is shared with %s as before', async (meals, share) => {
  const { backend, fuel, sent } = await signedIn({
    '/v2/you/privacy': { privacy: { ...DEFAULT_PRIVACY, meals } },
  });
  await fuel().log(toast);
  // The first meal has made the privacy setting known. From here on it can't be read, and the
  // second meal has to go by what was told before, in both directions.
  backend.routes['/v2/you/privacy'] = refuse(503);
  await fuel().log(toast);
  expect(sent('POST /v2/fuel/meals').at(-1)).toEqual({ ...toast, date: localDay(), share });
});

test('a meal shows while it is on its way, once when it has come, and no more when it failed', async () => {
  const { backend, app, fuel } = await signedIn();
  const names = () => fuel().underway.map(({ name }) => name);
  const logged = fuel().log(toast);
  expect(names()).toEqual(['Toast']);
  await logged;
  const water = { date: localDay() };
  // The day now holds `m1`, so the store's subscription drops it from `underway`; otherwise the
  // meal would show twice.
  app.useStore.setState({ nutritionDay: { meals: [{ id: 'm1', ...toast }], water } as NutritionDay });
  expect(names()).toEqual([]);
  // Sent again: its first answer was lost, and the day has been read since.
  await fuel().log(toast);
  // The answer is `m1` again, which the day already lists, so it isn't put back among those
  // underway.
  expect(names()).toEqual([]);
  // Or the day is read before the second answer comes.
  const again = fuel().log(toast);
  expect(names()).toEqual(['Toast']);
  // The day gains a second toast while the answer is still out. That one has to count as the meal
  // on its way, though the placeholder's id can't be matched to it.
  const meals = ['m1', 'm2'].map((id) => ({ id, ...toast }));
  app.useStore.setState({ nutritionDay: { meals, water } as NutritionDay });
  expect(names()).toEqual([]);
  await again;

  backend.routes['POST /v2/fuel/meals'] = refuse(500);
  const failed = fuel().log(toast);
  expect(names()).toEqual(['Toast']);
  await expect(failed).rejects.toMatchObject({ status: 500 });
  expect(names()).toEqual([]);
});

test('a meal pressed again after a lost answer is no second one, though the day is read before it is sent', async () => {
  const { backend, fuel } = await signedIn();
  const { forgetLostMeals } = await import('./fuel-api');
  const answer = backend.routes['POST /v2/fuel/meals'] as () => object;
  backend.routes['POST /v2/fuel/meals'] = refuse(502);
  await expect(fuel().log(toast)).rejects.toMatchObject({ status: 502 });
  backend.routes['POST /v2/fuel/meals'] = answer;
  const again = fuel().log(toast);
  // Comes right after the press, while `logMeal` still asks whether meals are shared. The try was
  // settled at the press, so forgetting it now must not give the meal a new request id.
  forgetLostMeals();
  await again;
  const sent = backend.requests.filter(({ path }) => path === '/v2/fuel/meals');
  // Both the refused and the repeated request are in `sent`; one distinct id lets the backend see
  // them as the same meal.
  expect(new Set(sent.map(({ requestId }) => requestId)).size).toBe(1);
});

test('a tick made before the list was read takes no earlier tick away, and a read takes none of it', async () => {
  const { fuel, sent } = await signedIn();
  vi.useFakeTimers();
  fuel().toggleGrocery('rice');
  // Nothing has been read yet, so the tick starts from an empty list of this week.
  expect(fuel().grocery).toEqual({ weekStart: week, checked: ['rice'] });
  await fuel().loadGrocery();
  expect(fuel().grocery?.checked).toEqual(['milk', 'rice']);
  // Ticks are saved after a delay. Once it has passed, a single request carries the merged list;
  // sending `rice` alone would have wiped out `milk`.
  await vi.advanceTimersByTimeAsync(600);
  expect(sent(`PUT /v2/fuel/grocery/${week}`)).toEqual([{ weekStart: week, checked: ['milk', 'rice'] }]);
});

test('a week that was changed while it was read stays changed, and what could not be saved is taken back', async () => {
  const empty = { weekStart: week, items: [], cells: {} };
  const planned = { ...empty, items: [{ recipeId: 'chili', servings: 2 }] };
  let saving: Promise<void> | undefined;
  const { backend, fuel, sent } = await signedIn({
    [`/v2/fuel/week/${week}`]: () => {
      // Saves while the read is still being answered. The promise is kept and awaited outside, as
      // the save takes its turn in the same queue as this read.
      saving = fuel().saveWeek(planned);
      return { plan: empty };
    },
    [`PUT /v2/fuel/week/${week}`]: {},
  });
  await fuel().loadWeek();
  await saving;
  // `loadWeek` got the empty plan, but saw that the week was no longer the one it started with and
  // left it alone.
  expect(fuel().week).toEqual(planned);
  expect(sent(`PUT /v2/fuel/week/${week}`)).toEqual([planned]);

  backend.away = true;
  const presses = [3, 4].map((servings) =>
    fuel().saveWeek({ ...empty, items: [{ recipeId: 'chili', servings }] }),
  );
  expect(fuel().week?.items).toMatchObject([{ servings: 4 }]);
  await Promise.allSettled(presses);
  // The failed save of 3 servings changes nothing, because 4 is already showing. The failed save
  // of 4 then goes back to the last plan the backend took, the one with 2, and not to the 3 that
  // never arrived.
  expect(fuel().week).toEqual(planned);
});

test('a backend that can’t change meals is told from one that refuses a change', async () => {
  const { backend, FuelEditUnavailable, fuel } = await signedIn({
    'PATCH /v2/fuel/meals/a%2F..': reply('', 405),
  });
  // The slash in the id must be sent as `%2F`, or the request would go to another path. The 405
  // means that the call isn't supported, while the 404 below is passed on as it is.
  await expect(fuel().updateMeal('a/..', { name: 'Tea' })).rejects.toBeInstanceOf(FuelEditUnavailable);
  backend.routes['PATCH /v2/fuel/meals/a%2F..'] = refuse(404);
  await expect(fuel().updateMeal('a/..', { name: 'Tea' })).rejects.toMatchObject({ status: 404 });
});

test('a meal that is taken back shows no more at once, and again when it couldn’t be', async () => {
  const { fuel } = await signedIn({ 'DELETE /nutrition/meals/m1': refuse(500) });
  const names = () => fuel().underway.map(({ name }) => name);
  // `remove` looks for this very object in `underway`, so what `log` returned is handed on and not
  // a copy; only then is it shown again after the failure.
  const undone = fuel().unlog(await fuel().log(toast));
  expect(names()).toEqual([]);
  await expect(undone).rejects.toMatchObject({ status: 500 });
  expect(names()).toEqual(['Toast']);
});

test('undoing a serving gives it back to its recipe, once the meal is gone', async () => {
  const { backend, fuel, sent } = await signedIn({ 'DELETE /nutrition/meals/m1': refuse(500) });
  const serving = { id: 'm1', prepId: 'chili' } as FuelMealLog;
  await expect(fuel().unlog(serving)).rejects.toMatchObject({ status: 500 });
  // The meal still stands, so giving the serving back now would count it twice.
  expect(sent('POST /v2/fuel/recipes/chili/cooked')).toEqual([]);
  backend.routes['DELETE /nutrition/meals/m1'] = {};
  await fuel().unlog(serving);
  expect(sent('POST /v2/fuel/recipes/chili/cooked')).toEqual([{ servings: 1 }]);
});

test('a recipe is gone and a serving eaten at once, whatever is read meanwhile, until that fails', async () => {
  const [deletion, meal] = [lateAnswer(), lateAnswer()];
  const { fuel, sent } = await signedIn({
    '/v2/fuel/preps': { preps: [{ id: 'chili', servingsLeft: 2 }, { id: 'soup' }] },
    'DELETE /nutrition/prep/soup': deletion.route,
    'POST /v2/fuel/meals': meal.route,
    '/nutrition/prep': { preps: [] },
  });
  const left = () => fuel().preps?.map(({ id, servingsLeft }) => [id, servingsLeft]);
  await fuel().refreshPreps();

  const eaten = fuel().log({ prepId: 'chili' });
  const deleted = fuel().deleteRecipe('soup');
  // Checked before either answer is in: 2 servings less the one eaten is 1, and the deleted soup
  // is gone.
  expect(left()).toEqual([['chili', 1]]);
  // The backend still answers with 2 servings and the soup. The changes under way are laid over
  // what was read, so neither comes back.
  await fuel().refreshPreps();
  expect(left()).toEqual([['chili', 1]]);

  // The meal is sent only after the privacy setting has been asked for, so the test waits for the
  // request before it answers.
  await vi.waitFor(() => expect(sent('POST /v2/fuel/meals')).toHaveLength(1));
  meal.arrive(refuse(500));
  await expect(eaten).rejects.toMatchObject({ status: 500 });
  await vi.waitFor(() => expect(sent('DELETE /nutrition/prep/soup')).toHaveLength(1));
  deletion.arrive(refuse(500));
  await expect(deleted).rejects.toMatchObject({ status: 500 });
  // Each recipe returns to its old place as well as its old state, so the order counts here.
  expect(left()).toEqual([
    ['chili', 2],
    ['soup', undefined],
  ]);
});

test('a serving beyond what was cooked is none to give back', async () => {
  const { fuel, sent } = await signedIn({
    '/v2/fuel/preps': { preps: [{ id: 'chili', servingsLeft: 0 }] },
    'DELETE /nutrition/meals/m1': {},
  });
  await fuel().refreshPreps();
  // With 0 left, `log` can't take a serving off and remembers the meal as beyond what was cooked.
  // Giving one back would leave 1 serving that nobody made.
  await fuel().unlog(await fuel().log({ prepId: 'chili' }));
  expect(sent('POST /v2/fuel/recipes/chili/cooked')).toEqual([]);
});

test('a starter recipe is made once, and an unknown one never', async () => {
  const { fuel, sent } = await signedIn({
    '/v2/fuel/preps': { preps: [{ id: 'r1', starterId: 'chicken-rice' }] },
    'POST /v2/fuel/recipes': ({ body }: { body?: unknown }) => ({ prep: { id: 'r2', ...(body as object) } }),
  });
  const ids = [];
  // One after another, since the second `boiled-eggs` must find the recipe the first one made.
  // `chicken-rice` finds `r1` by its starter id, and `soup` is neither an own recipe nor a
  // starter.
  for (const wanted of ['r1', 'chicken-rice', 'boiled-eggs', 'boiled-eggs', 'soup'])
    ids.push((await fuel().ensureRecipe(wanted))?.id);
  expect(ids).toEqual(['r1', 'r1', 'r2', 'r2', undefined]);
  expect(sent('POST /v2/fuel/recipes')).toHaveLength(1);
});

test('the next user finds nothing of the last one’s', async () => {
  const { app, fuel } = await signedIn();
  await fuel().loadGrocery();
  await app.useStore.getState().signOut();
  expect(fuel().grocery).toBeNull();
});

test('the target is read again after "keep" too: another device may have approved a new one', async () => {
  const { fuel, sent } = await signedIn({
    'POST /v2/fuel/checkin/c1': { checkin: { id: 'c1', state: 'kept' } },
  });
  const targets = `GET /nutrition/day/${localDay()}`;
  // Counted first, because the day may have been read before the answer; only the one read added
  // by "keep" matters.
  const before = sent(targets).length;
  await fuel().answerCheckin('c1', 'keep');
  expect(sent(targets)).toHaveLength(before + 1);
});
