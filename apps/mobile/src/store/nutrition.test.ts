/*
 * Runs the app's store against a fake backend and checks what the nutrition day shows while
 * requests are under way, refused, overtaken or cut off. Each test signs in through one helper,
 * which serves 1200 kcal and a running water total, and then swaps routes or takes the backend
 * away where its case needs that. The clock and the day's route both stand on March 3, so they
 * have to be changed together.
 */
import { NutritionSettingsSchema } from '@brovik/shared';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';

import { accountRoutes } from '../../test/account';
import { fakeBackend, refuse } from '../../test/fake-backend';
import { restartApp, signedInApp } from '../../test/fresh-app';

/**
 * Months count from zero, so this is March 3 in local time, ten minutes before the midnight that a
 * later test crosses.
 */
const EVENING = new Date(2026, 2, 3, 23, 50);

beforeEach(() => {
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  // Only `Date` is faked: timeouts still run by themselves, and nothing has to advance them.
  vi.useFakeTimers({ toFake: ['Date'], now: EVENING });
});
afterEach(() => void vi.useRealTimers());

/** Signs in at a backend where 1200 kcal were eaten on March 3, and which keeps the day's water. */
async function signedIn() {
  // Belongs to one call, so each test starts without water. The day's route is a function and
  // reads the total anew at each request.
  let ounces = 0;
  const targets = NutritionSettingsSchema.parse({ userId: 'ann' });
  const water = () => ({ userId: 'ann', date: '2026-03-03', ounces, goalOz: 192 });
  const backend = fakeBackend({
    ...accountRoutes('ann'),
    '/nutrition/trend': { days: [], weekly: [], suggestion: null },
    '/nutrition/day/2026-03-03': () => ({ meals: [], totals: { kcal: 1200 }, targets, water: water() }),
    'POST /nutrition/water': ({ body }: { body?: unknown }) => {
      ounces += (body as { addOz: number }).addOz;
      return { water: water() };
    },
  });
  const { useStore } = await signedInApp();
  await useStore.getState().refreshNutrition();
  return { backend, store: useStore.getState, shown: () => useStore.getState().nutritionDay?.water.ounces };
}

test('water shows before its answer, and an answer that doesn’t know the next bottle takes none away', async () => {
  const { store, shown } = await signedIn();
  const seen: (number | undefined)[] = [];
  const first = store().addWater(40);
  const second = store().addWater(40);
  seen.push(shown());
  // The first answer knows of 40 oz only; taken as it stands, it would pull the 80 on screen down
  // to 40.
  await Promise.all([first.then(() => seen.push(shown())), second, store().refreshNutrition()]);
  expect([...seen, shown()]).toEqual([80, 80, 80]);
});

test('water that couldn’t be saved is gone again', async () => {
  const { backend, store, shown } = await signedIn();
  await store().addWater(40);
  backend.routes['POST /nutrition/water'] = refuse(500);
  await expect(store().addWater(40)).rejects.toMatchObject({ status: 500 });
  // Just the refused bottle goes; the 40 oz saved before it stay.
  expect(shown()).toBe(40);
});

test('a bottle filled and emptied again, neither of which could be saved, stays empty', async () => {
  const { backend, store, shown } = await signedIn();
  backend.routes['POST /nutrition/water'] = refuse(500);
  await Promise.allSettled([store().addWater(40), store().addWater(-40)]);
  expect(shown()).toBe(0);
});

test('a second bottle is no repeat of the first, whose answer was lost', async () => {
  const { backend, store } = await signedIn();
  const pour = backend.routes['POST /nutrition/water'] as () => object;
  backend.routes['POST /nutrition/water'] = () => {
    // Puts the working route back at the first call, so that a single request gets the 502.
    backend.routes['POST /nutrition/water'] = pour;
    return refuse(502);
  };
  await Promise.allSettled([store().addWater(40), store().addWater(40)]);
  const [first, second] = backend.requests.filter(({ path }) => path === '/nutrition/water');
  // Both bottles hold 40 oz, so the id alone tells a new one from a repeat. Without this check, a
  // missing first id would pass the next line.
  expect(first?.requestId).toBeTruthy();
  expect(second?.requestId).not.toBe(first?.requestId);
});

test('a deleted meal is gone before the answer, and back when it couldn’t be deleted', async () => {
  const { backend, store } = await signedIn();
  const path = '/nutrition/day/2026-03-03';
  const eaten = ['soup', 'rice'].map((id) => ({ id, date: '2026-03-03', kcal: 300 }));
  backend.routes[path] = { ...store().nutritionDay, meals: eaten, totals: { kcal: 600 } };
  await store().refreshNutrition();
  const shown = () => store().nutritionDay?.meals.map(({ id }) => id);
  backend.routes['DELETE /nutrition/meals/soup'] = refuse(500);
  const failing = store().deleteMeal('soup');
  expect(shown()).toEqual(['rice']);
  expect(store().nutritionDay?.totals.kcal).toBe(300);
  await expect(failing).rejects.toMatchObject({ status: 500 });
  // The meal returns at the end of the list, not in its old place before the rice.
  expect(shown()).toEqual(['rice', 'soup']);
  expect(store().nutritionDay?.totals.kcal).toBe(600);
});

test('an answer about the day that a later one has overtaken is not taken', async () => {
  const { backend, store } = await signedIn();
  const day = store().nutritionDay;
  const answers: ((kcal: number) => void)[] = [];
  backend.routes['/nutrition/day/2026-03-03'] = () =>
    new Promise((answer) => answers.push((kcal) => answer({ ...day, totals: { kcal } })));
  // Both reads are open at once and answered in reverse: the later one brings 1500, then the older
  // one 1200. That stale answer is dropped and its read asks again, which makes the third request.
  const reads = [store().refreshNutrition(), store().refreshNutrition()];
  await vi.waitFor(() => expect(answers).toHaveLength(2));
  answers[1]?.(1500);
  await reads[1];
  answers[0]?.(1200);
  await vi.waitFor(() => expect(answers).toHaveLength(3));
  expect(store().nutritionDay?.totals.kcal).toBe(1500);
  // The first read ends only once its repeated request is answered.
  answers[2]?.(1500);
  await reads[0];
});

test('after midnight the last day’s food counts no more, even without a connection', async () => {
  const { backend, store } = await signedIn();
  backend.away = true;
  // The day must turn by the device's clock alone, since the backend can't be reached: 1200 kcal
  // become 0 under the new date.
  vi.setSystemTime(new Date(2026, 2, 4, 0, 1));
  await store().refreshNutrition();
  expect(store().nutritionDay).toMatchObject({
    totals: { kcal: 0 },
    water: { date: '2026-03-04', ounces: 0 },
  });
});

test('an app that opens without a connection shows the day as it was, with the last glass', async () => {
  const { backend, store } = await signedIn();
  await store().addWater(40);
  backend.away = true;
  // From here the new store counts, not `store`, which still reads the one from before the
  // restart. With the backend away, its 1200 kcal and 40 oz can only come from what the device
  // kept.
  const { useStore } = await restartApp();
  await useStore.getState().bootstrap();
  expect(await useStore.getState().refreshNutrition()).toBe(false);
  expect(useStore.getState()).toMatchObject({
    nutritionDay: { totals: { kcal: 1200 }, water: { ounces: 40 } },
    nutritionError: true,
  });
});
