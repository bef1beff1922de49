/*
 * Runs the meal plan store against a fake backend and a fake clock. A test gets its app from
 * `start`, which installs it, signs in and loads one week; the test then reassigns `saved` or
 * swaps a route to play another phone, a lost answer or a refusal, and moves the clock on. Store
 * modules are imported inside the functions, after the install, and once more after `restartApp`,
 * so that a test works with the instance of the running app. `saved` is shared by the tests and
 * set anew before each one.
 */
import type { Meal } from '@brovik/shared';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';

import { accountRoutes } from '../../../test/account';
import { fakeBackend, lateAnswer, refuse, reply } from '../../../test/fake-backend';
import { installApp, restartApp } from '../../../test/fresh-app';
import { dishOf, planOf } from '../../../test/meal-plan';

/**
 * A Monday, and the day after the clock's starting time, so this week is still ahead in the tests
 * that leave the clock alone.
 */
const WEEK = '2026-03-02';
const path = `/v2/fuel/mealplan/week/${WEEK}`;
/** What the backend holds, which a test may change as another device would. */
let saved = planOf();

/**
 * Sets the token and the user directly, with the user's id as the token. Tests call it again after
 * a restart, or with another id to change the user midway.
 */
async function signIn(userId: string) {
  const { setToken } = await import('@/api/session');
  const { useStore } = await import('@/store');
  setToken(userId);
  useStore.setState({ ready: true, userId });
}

async function start() {
  await installApp();
  const { useMealPlan } = await import('./plan-store');
  const backend = fakeBackend({
    ...accountRoutes('ana'),
    '/v2/fuel/mealplan/prefs': { prefs: null },
    // A function, so that each read answers with what `saved` holds at that moment and not with
    // the plan from the start of the test.
    [`GET ${path}`]: () => ({ plan: saved }),
    [`PUT ${path}/checked`]: ({ body }) => {
      // The body's ticks replace the whole list. Ticks from another phone survive a save only if
      // the store has put them into what it sends.
      saved = { ...saved, ...(body as object) };
      return { plan: saved };
    },
  });
  await signIn('ana');
  await useMealPlan.getState().loadWeek(WEEK);
  const plan = () => useMealPlan.getState().plans[WEEK];
  // `store` is the state as it was after loading. Its actions keep working, but its data grows
  // old, which is why tests read through `plan` or `getState`.
  return { backend, useMealPlan, plan, store: useMealPlan.getState() };
}

beforeEach(() => {
  saved = planOf();
  // The fake clock also runs along with real time, so `vi.waitFor` and short waits get on without
  // being advanced by hand.
  vi.useFakeTimers({ shouldAdvanceTime: true });
  vi.setSystemTime('2026-03-01T12:00:00.000Z');
});
afterEach(() => {
  vi.useRealTimers();
});

test('one answer is changed beside those that another phone has changed', async () => {
  const { backend, useMealPlan, store } = await start();
  const prefs = { store: 'aldi', people: 2, kidFriendly: false, diets: [] };
  useMealPlan.setState({ prefs: prefs as never });
  // The allergy is in the backend but not in the store. `changePrefs` has to read the settings
  // first and change those; starting from the held ones would save an empty `diets`.
  backend.routes['GET /v2/fuel/mealplan/prefs'] = { prefs: { ...prefs, diets: ['nut_allergy'] } };
  backend.routes['PUT /v2/fuel/mealplan/prefs'] = ({ body }: { body?: unknown }) => ({ prefs: body });
  await store.changePrefs((now) => ({ ...now, kidFriendly: true }));
  expect(useMealPlan.getState().prefs).toEqual({ ...prefs, diets: ['nut_allergy'], kidFriendly: true });
});

test('an answer changed while another one is on its way leaves that one as it is', async () => {
  const { backend, store } = await start();
  let prefs: object = { people: 2, kidFriendly: false };
  backend.routes['GET /v2/fuel/mealplan/prefs'] = () => ({ prefs });
  backend.routes['PUT /v2/fuel/mealplan/prefs'] = ({ body }: { body?: unknown }) => {
    prefs = body as object;
    return { prefs };
  };
  // Both changes start at once. Without the queue both would read 2 people and `kidFriendly`
  // false, and the later save would undo the earlier one.
  await Promise.all([
    store.changePrefs((now) => ({ ...now, kidFriendly: true })),
    store.changePrefs((now) => ({ ...now, people: 4 })),
  ]);
  expect(prefs).toEqual({ people: 4, kidFriendly: true });
});

test('ticks in a row are saved once, beside those of another phone', async () => {
  const { backend, store, plan } = await start();
  store.toggleChecked(WEEK, 'rice:cup');
  store.toggleChecked(WEEK, 'milk:');
  // The second tap takes the milk off again, so of three taps only the rice is left to save.
  store.toggleChecked(WEEK, 'milk:');
  // The other phone's tick arrives after the taps but before their save, which must therefore read
  // the list again and add to it.
  saved = { ...saved, checked: ['eggs:'] };
  expect(plan()?.checked).toEqual(['rice:cup']);
  await vi.advanceTimersByTimeAsync(700);
  expect(saved.checked).toEqual(['eggs:', 'rice:cup']);
  expect(plan()?.checked).toEqual(['eggs:', 'rice:cup']);
  expect(backend.requests.filter(({ method }) => method === 'PUT')).toHaveLength(1);
});

test('next week’s list knows what was just ticked for this one', async () => {
  const { backend, store } = await start();
  const { usePantry } = await import('./pantry-store');
  const next = '2026-03-09';
  backend.routes['GET /v2/fuel/mealplan/pantry'] = () => ({
    items: {},
    week: { weekStart: next, stock: { rice: saved.checked.length } },
  });
  await usePantry.getState().load(next);
  store.toggleChecked(WEEK, 'rice:cup');
  await vi.waitFor(() => expect(usePantry.getState().weeks[next]?.stock.rice).toBe(1));
});

test('a tick outlives an older answer, a lost connection and a restart of the app', async () => {
  const { backend, store, plan } = await start();
  store.toggleChecked(WEEK, 'rice:cup');
  // The backend has not been told of the tick yet and answers with an empty list. `take` lays the
  // waiting tick over that answer, so it stays on show.
  await store.loadWeek(WEEK);
  expect(plan()?.checked).toEqual(['rice:cup']);
  // The save falls into the time without a connection and has to be repeated by itself afterwards;
  // no further tap or load triggers it.
  backend.away = true;
  await vi.advanceTimersByTimeAsync(5000);
  backend.away = false;
  await vi.advanceTimersByTimeAsync(10_000);
  expect(saved.checked).toEqual(['rice:cup']);

  backend.away = true;
  // This tap unticks the rice while offline. After the restart the backend still says ticked, so
  // the empty list expected below can come only from what the device kept.
  store.toggleChecked(WEEK, 'rice:cup');
  await vi.advanceTimersByTimeAsync(700);
  await restartApp();
  const { useMealPlan } = await import('./plan-store');
  await signIn('ana');
  backend.away = false;
  // `loadWeek` reads the kept ticks before it asks for the week; the other way round, the old
  // answer would show the rice as ticked.
  await useMealPlan.getState().loadWeek(WEEK);
  expect(useMealPlan.getState().plans[WEEK]?.checked).toEqual([]);
  await vi.advanceTimersByTimeAsync(700);
  expect(saved.checked).toEqual([]);
});

test('a tick that another phone has saved over is saved again, one that it takes back later is not', async () => {
  const { backend, store, plan } = await start();
  store.toggleChecked(WEEK, 'rice:cup');
  await vi.advanceTimersByTimeAsync(700);
  // The other phone had read the list before the rice was saved and writes its own over it. Two
  // seconds later both the backend and the shown plan must have the two ticks.
  saved = { ...saved, checked: ['eggs:'] };
  await vi.advanceTimersByTimeAsync(2000);
  expect([saved.checked, plan()?.checked]).toEqual(Array(2).fill(['eggs:', 'rice:cup']));

  // This time the rice goes after its tick was saved and confirmed, so it counts as taken back.
  // Only the milk, ticked offline, may be carried through the restart.
  saved = { ...saved, checked: ['eggs:'] };
  backend.away = true;
  store.toggleChecked(WEEK, 'milk:');
  await vi.advanceTimersByTimeAsync(700);
  await restartApp();
  const { useMealPlan } = await import('./plan-store');
  await signIn('ana');
  backend.away = false;
  await useMealPlan.getState().loadWeek(WEEK);
  await vi.advanceTimersByTimeAsync(5000);
  expect(saved.checked).toEqual(['eggs:', 'milk:']);
});

test('over a slow connection, another phone has longer to save over a tick', async () => {
  const { backend, store } = await start();
  for (const route of [`GET ${path}`, `PUT ${path}/checked`]) {
    const answer = backend.routes[route] as (request: object) => object;
    backend.routes[route] = async (request: object) => {
      // The backend acts on arrival and the answer travels for two seconds. What the app receives
      // is thus already old, as on a slow line.
      const answered = answer(request);
      await new Promise((later) => setTimeout(later, 2000));
      return answered;
    };
  }
  store.toggleChecked(WEEK, 'rice:cup');
  await vi.advanceTimersByTimeAsync(7000);
  // Seven seconds after the tap, far later than in the test before, yet the overwritten tick still
  // has to be restored.
  saved = { ...saved, checked: ['eggs:'] };
  await vi.advanceTimersByTimeAsync(10_000);
  expect(saved.checked).toEqual(['eggs:', 'rice:cup']);
});

test('a session that is renewed meanwhile loses neither a tick nor the week that is being built', async () => {
  const { backend, store, useMealPlan } = await start();
  const { setToken } = await import('@/api/session');
  const save = backend.routes[`PUT ${path}/checked`] as object;
  const unanswered: (() => void)[] = [];
  // Holds every answer back until the test lets it go, so that the session can change while the
  // save and the build are both open.
  const slow = () => new Promise<object>((later) => unanswered.push(() => later({ plan: saved })));
  backend.routes[`PUT ${path}/checked`] = slow;
  backend.routes[`POST ${path}/generate`] = slow;
  store.toggleChecked(WEEK, 'rice:cup');
  await vi.advanceTimersByTimeAsync(700);
  const building = store.build(WEEK);
  await vi.advanceTimersByTimeAsync(100);

  // The token changes but the user stays the same. `build` compares users and not sessions, so it
  // must go on waiting.
  setToken('ana.renewed');
  for (const answer of unanswered) answer();
  backend.routes[`PUT ${path}/checked`] = save;
  await vi.advanceTimersByTimeAsync(10_000);
  expect(saved.checked).toEqual(['rice:cup']);
  // The new creation time tells the waiting build that its week is there; the plan of before,
  // which the old answers carried, must not end it.
  saved = planOf({ createdAt: '2026-03-01T12:00:05.000Z' });
  await vi.advanceTimersByTimeAsync(3000);
  expect((await building)?.createdAt).toBe(saved.createdAt);
  expect(useMealPlan.getState().building).toBeNull();
});

test('ticks of a week that was built again are forgotten', async () => {
  const { store, plan } = await start();
  store.toggleChecked(WEEK, 'rice:cup');
  // A list is named by its week and its creation time. The new time makes it another list, so the
  // rice tick belongs to nothing that exists any more and isn't sent.
  saved = planOf({ createdAt: '2026-03-01T11:59:00.000Z' });
  await store.loadWeek(WEEK);
  await vi.advanceTimersByTimeAsync(700);
  expect([plan()?.checked, saved.checked]).toEqual([[], []]);
});

test('a lost answer ends in the built week, and never in the one of before', async () => {
  const { backend, store, useMealPlan, plan } = await start();
  // A 502 leaves open whether the backend is still building, so the store keeps looking at the
  // week instead of reporting a failure.
  backend.routes[`POST ${path}/generate`] = reply('Bad gateway', 502);
  const building = store.build(WEEK);
  await vi.advanceTimersByTimeAsync(7000);
  // The week read so far is the old one, whose creation time equals the one noted before the
  // build, so the wait goes on.
  expect(useMealPlan.getState().building).toBe(WEEK);
  // Accepted on both counts: it differs from the old time, and it is later than the start less the
  // slack of 120 seconds, about 11:58:00.
  saved = planOf({ createdAt: '2026-03-01T12:00:05.000Z' });
  await vi.advanceTimersByTimeAsync(3000);
  expect((await building)?.createdAt).toBe(saved.createdAt);
  expect(useMealPlan.getState()).toMatchObject({ building: null, buildError: null });
  expect(plan()?.createdAt).toBe(saved.createdAt);
});

test('without a connection a build ends at once, and is not waited for', async () => {
  const { backend, store, useMealPlan } = await start();
  backend.away = true;
  expect(await store.build(WEEK)).toBeUndefined();
  // Measured on the fake clock: a build that waited for its week, as after a 502, would take
  // longer than this.
  expect(Date.now() - Date.parse('2026-03-01T12:00:00.000Z')).toBeLessThan(1000);
  expect(useMealPlan.getState().buildError).toBe(
    "Couldn't build your week. Check your connection and try again.",
  );
});

test('a refused build says why, and is tried again for its own week', async () => {
  const { backend, store, useMealPlan } = await start();
  backend.routes[`POST ${path}/generate`] = refuse(500, 'No meals fit.');
  expect(await store.build(WEEK, [0, 1])).toBeUndefined();
  expect(useMealPlan.getState()).toMatchObject({ building: null, buildError: 'No meals fit.' });
  // Another week is on show by now. `buildAgain` must go by the remembered week and days, and the
  // route below exists for the first week alone.
  store.setWeek('2026-03-09');
  backend.routes[`POST ${path}/generate`] = ({ body }) => ({ plan: planOf(body as object) });
  expect(await store.buildAgain()).toMatchObject({ weekStart: WEEK, days: [0, 1] });
});

test('a refused amount is taken back, but not a tick made meanwhile', async () => {
  const { backend, store, plan } = await start();
  const answer = lateAnswer();
  backend.routes[`POST ${path}/amount`] = answer.route;
  const changing = store.changeAmount(WEEK, { mealId: 'a', food: 'Rice', from: 2, to: 3, unit: 'cup' });
  // The refusal arrives before the test awaits `changing`; without this handler it would count as
  // an unhandled rejection.
  changing.catch(() => {});
  expect(plan()?.meals[0]?.steps[0]?.text).toBe('Boil 3 cups rice.');
  store.toggleChecked(WEEK, 'rice:cup');
  // The week is read before the amount is sent, so the refusal has to wait until that request is
  // really under way.
  await vi.waitFor(() => expect(backend.requests.at(-1)?.path).toContain('/amount'));
  answer.arrive(refuse(400));
  await expect(changing).rejects.toThrow();
  // Taking the change back shows the plan of before, but with the current ticks laid over it, so
  // the rice stays ticked at the old amount of 2.
  expect(plan()).toMatchObject({ checked: ['rice:cup'], meals: [{ ingredients: [{ amount: 2 }] }] });
});

test('a refused change takes no other one back that was made meanwhile', async () => {
  const { backend, store, plan } = await start();
  const answer = lateAnswer();
  backend.routes[`POST ${path}/amount`] = answer.route;
  backend.routes[`PUT ${path}/steps`] = () => {
    saved = planOf({ meals: [dishOf({ steps: [{ text: 'Fry it.' }] })] });
    return { plan: saved };
  };
  const amount = store.changeAmount(WEEK, { mealId: 'a', food: 'Rice', from: 2, to: 3, unit: 'cup' });
  // This edit starts from a plan that already shows the 3 cups. When those are refused, the steps
  // must stay and the 3 cups must not come back with them.
  const steps = store.editSteps(WEEK, { mealId: 'a', steps: [{ text: 'Fry it.' }] });
  await vi.waitFor(() => expect(backend.requests.at(-1)?.path).toMatch(/amount|steps/));
  await vi.advanceTimersByTimeAsync(100);
  answer.arrive(refuse(400));
  await expect(amount).rejects.toThrow();
  await steps;
  expect(plan()?.meals[0]).toMatchObject({ ingredients: [{ amount: 2 }], steps: [{ text: 'Fry it.' }] });
});

test.each(['the week was built again', 'the dish was swapped'])(
  '%s on another phone: its meal stays',
  async (what) => {
    const { backend, store, plan, useMealPlan } = await start();
    const [steps, amount, swap] = [`PUT ${path}/steps`, `POST ${path}/amount`, `PUT ${path}/meals/a`];
    // Every write would succeed here, so a rejection can come only from the comparison made before
    // the write.
    for (const route of [steps, amount, swap]) backend.routes[route] = { plan: planOf(), cook: {} };
    const held = planOf();
    const [meal] = held.meals;
    if (!meal) throw new Error('There is no meal.');
    const isBuiltAgain = what.includes('built');
    const prep = { day: 6, minutes: 30, steps: [{ text: 'Chop.' }] };
    // The meal keeps the id `a` in both cases. What gives the change away is the creation time in
    // one and the dish's name in the other.
    saved = planOf({
      prep,
      meals: [dishOf({ days: [0, 1], ...(!isBuiltAgain && { name: 'Soup' }) })],
      ...(isBuiltAgain && { createdAt: '2026-03-01T11:59:00.000Z' }),
    });
    const changes = [
      () => store.editSteps(WEEK, { mealId: 'a', steps: [{ text: 'Fry it.' }] }),
      () => store.editSteps(WEEK, { steps: [{ text: 'Fry it.' }] }),
      () => store.changeAmount(WEEK, { mealId: 'a', food: 'Rice', from: 2, to: 3, unit: 'cup' }),
      () => store.replaceMeal(WEEK, { ...meal, name: 'Toast' }),
    ];
    for (const change of changes) {
      // Each failure makes the store read the new week, so the outdated plan is put back before
      // the next change.
      useMealPlan.setState({ plans: { [WEEK]: held } });
      await expect(change()).rejects.toThrow('changed on another device');
      await vi.waitFor(() => expect(plan()).toEqual(saved));
    }
    // Reads alone went out: each change was stopped before it could overwrite the other device's
    // week.
    expect(backend.requests.filter(({ method }) => method !== 'GET')).toEqual([]);
    // By now the store holds the week as it is in the backend, so the same edit passes the
    // comparison and is sent.
    await store.editSteps(WEEK, { mealId: 'a', steps: [{ text: 'Fry it.' }] });
    expect(backend.requests.at(-1)?.path).toBe(`${path}/steps`);
  },
);

test('what was saved though its answer was lost can be saved again, once', async () => {
  const { backend, store, plan } = await start();
  const soup = { ...planOf().meals[0], name: 'Soup' } as Meal;
  // Saves first and answers 502 after, which to the app looks the same as a save that didn't
  // happen.
  const losing = (after: object) => () => {
    saved = planOf(after);
    return refuse(502);
  };
  backend.routes[`PUT ${path}/meals/a`] = losing({ meals: [soup] });
  await expect(store.replaceMeal(WEEK, soup)).rejects.toThrow('502');
  backend.routes[`PUT ${path}/meals/a`] = () => ({ plan: saved });
  // The backend already has the soup. The comparison accepts the wanted dish as well as the old
  // one, or this repeat would be taken for another device's change.
  await store.replaceMeal(WEEK, soup);
  expect(plan()?.meals).toMatchObject([{ name: 'Soup' }]);

  const more = { mealId: 'a', food: 'Rice', from: 2, to: 3, unit: 'cup' };
  backend.routes[`POST ${path}/amount`] = refuse(502);
  for (let time = 0; time < 2; time++) await expect(store.changeAmount(WEEK, more)).rejects.toThrow('502');
  const [first, second] = backend.requests.filter(({ method }) => method === 'POST');
  // Without this check two absent ids would also pass as equal. The shared id is what lets a
  // backend recognise the second request as the same change.
  expect(first?.requestId).toBeTruthy();
  expect(second?.requestId).toBe(first?.requestId);
});

test('a revision marks the meals that it changed until they are opened', async () => {
  const { backend, store, useMealPlan } = await start();
  backend.routes[`POST ${path}/revise`] = {
    plan: planOf({
      revisions: 1,
      meals: [dishOf({ name: 'Soup' }), dishOf({ id: 'b' })],
    }),
    summary: 'Soup instead.',
  };
  expect(await store.revise(WEEK, 'soup')).toMatchObject({ summary: 'Soup instead.' });
  // `a` counts because its name is new, `b` because the plan of before had no such meal.
  expect(useMealPlan.getState().changed[WEEK]).toEqual(['a', 'b']);
  store.seen(WEEK, 'a');
  expect(useMealPlan.getState().changed[WEEK]).toEqual(['b']);
});

test('the next user sees nothing of it, also of what was under way', async () => {
  const { backend, store, useMealPlan } = await start();
  backend.routes[`POST ${path}/generate`] = async () => {
    // The user changes while the build is open, so its answer reaches a store that belongs to
    // someone else and must be dropped.
    await signIn('ben');
    return { plan: planOf() };
  };
  store.toggleChecked(WEEK, 'rice:cup');
  expect(await store.build(WEEK)).toBeUndefined();
  await vi.advanceTimersByTimeAsync(700);
  const { plans, building } = useMealPlan.getState();
  expect([plans, building]).toEqual([{}, null]);
  // The time for the save has passed, yet the first user's tick was not sent under the second
  // user's session.
  expect(saved.checked).toEqual([]);
});

test('a build that is stopped is waited for no longer, and its week still comes', async () => {
  const { backend, store, useMealPlan, plan } = await start();
  const answer = lateAnswer();
  backend.routes[`POST ${path}/generate`] = answer.route;
  const built = store.build(WEEK);
  await vi.waitFor(() => expect(backend.requests.at(-1)?.path).toContain('/generate'));
  store.stopBuild();
  expect(useMealPlan.getState()).toMatchObject({ building: null, buildError: null });
  // The stop ended only the waiting. The user is still the same, so the late answer is taken and
  // its plan shown.
  answer.arrive({ plan: planOf({ createdAt: '2026-03-01T12:00:00.000Z' }) });
  await built;
  expect(plan()?.createdAt).toBe('2026-03-01T12:00:00.000Z');
});

/**
 * With these settings weeks begin on Sundays, such as 2026-03-01 and 2026-03-08, while `WEEK`
 * begins on a Monday. Both the week of 2026-03-01 and `WEEK` hold Wednesday, 2026-03-04, the day
 * the tests below start on.
 */
const fromSunday = {
  style: 'prep',
  prepDay: 6,
  store: 'aldi',
  budgetUsd: 90,
  people: 2,
  days: [0],
  maxMinutes: 30,
};

test('a week under way goes on when the settings begin theirs on another day', async () => {
  vi.setSystemTime('2026-03-04T12:00:00.000Z');
  const { backend, store, useMealPlan } = await start();
  const { nextWeek, thisWeek } = await import('./weeks');
  backend.routes['/v2/fuel/mealplan/prefs'] = { prefs: fromSunday };
  // Asked for by a day in its middle, the backend answers with the plan that holds it, which is
  // how `lookAround` finds a week with another first day.
  backend.routes[`/v2/fuel/mealplan/week/2026-03-04`] = { plan: saved };
  backend.routes[`/v2/fuel/mealplan/week/2026-03-08`] = { plan: null };
  await store.loadPrefs();
  await store.loadWeek('2026-03-01').catch(() => {});
  await store.lookAround();
  const known = useMealPlan.getState();
  expect([thisWeek(known), nextWeek(known), known.week]).toEqual([WEEK, '2026-03-08', WEEK]);
  // `WEEK` ended on 2026-03-08. The state is unchanged and still names it as running, but the date
  // now lets the settings decide again.
  vi.setSystemTime('2026-03-09T12:00:00.000Z');
  expect(thisWeek(known)).toBe('2026-03-08');
});

test('a week under way stays on show when its settings begin theirs on the next day', async () => {
  vi.setSystemTime('2026-03-04T12:00:00.000Z');
  const { backend, store, useMealPlan } = await start();
  const { shownWeek } = await import('./weeks');
  backend.routes['/v2/fuel/mealplan/prefs'] = { prefs: fromSunday };
  backend.routes['/v2/fuel/mealplan/week/2026-03-01'] = { plan: planOf({ weekStart: '2026-03-01' }) };
  await store.loadPrefs();
  await store.loadWeek('2026-03-01');
  backend.routes['PUT /v2/fuel/mealplan/prefs'] = ({ body }: { body?: unknown }) => ({ prefs: body });
  // Weeks would now begin on Monday, 2026-03-02, for which there is no plan. `savePrefs` notes the
  // planned week of before as running, and that keeps it on show.
  await store.changePrefs((prefs) => ({ ...prefs, prepDay: 0 }));
  expect(shownWeek(useMealPlan.getState())).toBe('2026-03-01');
});

test('who has planned next week alone sees it first, though the settings were read after the start', async () => {
  vi.setSystemTime('2026-03-04T12:00:00.000Z');
  const { backend, store, useMealPlan } = await start();
  const { shownWeek } = await import('./weeks');
  Object.assign(backend.routes, {
    '/v2/fuel/mealplan/prefs': { prefs: fromSunday },
    '/v2/fuel/mealplan/week/2026-03-04': { plan: null },
    '/v2/fuel/mealplan/week/2026-03-08': { plan: planOf({ weekStart: '2026-03-08' }) },
  });
  await store.loadPrefs();
  expect(shownWeek(useMealPlan.getState())).toBe('2026-03-01');
  // Nobody has picked a week, today has no plan and next week has one, so the look around moves
  // the home on to 2026-03-08.
  await store.lookAround();
  expect(shownWeek(useMealPlan.getState())).toBe('2026-03-08');
});

test.each([
  ['as the settings begin it', '2026-03-01'],
  ['that began before they were changed', WEEK],
])('without a connection a new start still knows the week under way: one %s', async (_, week) => {
  vi.setSystemTime('2026-03-04T12:00:00.000Z');
  const { backend, store } = await start();
  const plan = planOf({ weekStart: week });
  Object.assign(backend.routes, {
    '/v2/fuel/mealplan/prefs': { prefs: fromSunday },
    '/v2/fuel/mealplan/week/2026-03-01': { plan: week === WEEK ? null : plan },
    '/v2/fuel/mealplan/week/2026-03-04': { plan },
    '/v2/fuel/mealplan/week/2026-03-08': { plan: null },
  });
  await store.loadPrefs();
  await store.loadWeek('2026-03-01');
  // The plan that began on Monday isn't found under the settings' first day; only the look around
  // learns of it and notes it as running.
  if (week === WEEK) await store.lookAround();

  // From here on the device's copy is the only source. It has to hold the settings, the plan and
  // the running week, for `thisWeek` needs them together.
  backend.away = true;
  await restartApp();
  await signIn('ana');
  const { useMealPlan } = await import('./plan-store');
  const { thisWeek } = await import('./weeks');
  // Shows the kept copy first and then fails at the request, so the error is expected and ignored.
  await useMealPlan
    .getState()
    .loadPrefs()
    .catch(() => {});
  const known = useMealPlan.getState();
  expect(known.plans[thisWeek(known)]?.weekStart).toBe(week);
});
