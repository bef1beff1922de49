/*
 * Runs the nutrition, workout and friend routes against one test backend, from the request to what
 * can be read back. The backend starts once for all tests and person signs in a new account for
 * each, so the tests share no records. They do share the clock, which the trend test moves forward
 * for those that come after it.
 */
import {
  addDaysIso,
  DAY_MS,
  type FriendSummaryResponse,
  MEAL_PRESETS,
  type MealPrep,
  type NutritionDay,
  type NutritionTrend,
  type WorkoutResponse,
  type WorkoutsResponse,
} from '@brovik/shared';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { startTestBackend } from '../test-backend';

let backend: Awaited<ReturnType<typeof startTestBackend>>;
/**
 * Most requests name this day themselves, so those tests do not depend on the backend's clock.
 */
const date = '2026-06-01';

beforeAll(async () => {
  backend = await startTestBackend();
});
afterAll(() => backend.close());

/**
 * Gives a signed-in account along with a way to read one of its days, which is how the tests check
 * what was stored.
 */
async function person() {
  const user = await backend.signIn();
  const day = async (of = date) => (await user.call<NutritionDay>(`GET /nutrition/day/${of}`)).body;
  return { ...user, day };
}

test('a day holds its own meals, water, weight and workout, and adds the meals up', async () => {
  const { call, day } = await person();
  const [preset] = MEAL_PRESETS;
  await call('POST /nutrition/meals', { date, presetId: preset.id });
  await call('POST /nutrition/meals', { date, name: 'Toast', kcal: 120.55 });
  // The meal of the next day must not show up in the names or totals below.
  await call('POST /nutrition/meals', { date: '2026-06-02', name: 'Later', kcal: 900 });
  // With neither a preset nor a name there is nothing to call the meal.
  expect((await call('POST /nutrition/meals', { date })).status).toBe(400);
  await call('POST /nutrition/water', { date, addOz: 40 });
  expect((await call('POST /nutrition/water', { date, addOz: -60 })).body).toMatchObject({
    water: { ounces: 0 },
  });
  await call('PUT /nutrition/weight', { date, weightLb: 180 });
  await call('POST /workouts', { date, title: 'Push' });

  const { meals, totals, water, weight, workout } = await day();
  expect(meals.map(({ name }) => name)).toEqual([preset.label, 'Toast']);
  // Totals are rounded to tenths, so the 120.55 of the toast counts as 120.6.
  expect(totals).toMatchObject({ kcal: preset.kcal + 120.6, proteinG: preset.proteinG });
  // This account never set a water goal, so 192 is the default.
  expect([water.goalOz, weight?.weightLb, workout?.title]).toEqual([192, 180, 'Push']);
  // Without the preset meal only the toast is left, which shows that totals follow the meals.
  await call(`DELETE /nutrition/meals/${meals[0]?.id}`);
  expect((await day()).totals.kcal).toBe(120.6);
});

test('more water than anybody drinks is refused', async () => {
  const { call, day } = await person();
  await call('POST /nutrition/water', { date, addOz: 40 });
  // The number is finite and valid JSON, so it reaches the limit on amounts. The 40 below shows
  // that the refusal wrote nothing.
  expect((await call('POST /nutrition/water', { date, addOz: 1e308 })).status).toBe(400);
  expect((await day()).water.ounces).toBe(40);
});

test('null clears a target, and nothing else of the settings moves', async () => {
  const { call, day } = await person();
  await call('PUT /nutrition/settings', { carbsTargetG: 250, kcalTarget: 2200 });
  // Null removes the target that was just set; the calories from the first request have to survive
  // this second one.
  await call('PUT /nutrition/settings', { carbsTargetG: null });
  expect((await call('GET /nutrition/settings')).body).toMatchObject({ kcalTarget: 2200, waterGoalOz: 192 });
  // A cleared target is left out of the settings, not kept as null.
  expect((await day()).targets).not.toHaveProperty('carbsTargetG');
  expect((await call('PUT /nutrition/settings', { kcalTarget: 0 })).status).toBe(400);
});

test('a meal prep is eaten serving by serving until none is left', async () => {
  const { call, day } = await person();
  const chili = { name: 'Chili', kcal: 600, proteinG: 40, carbsG: 50, fatG: 20, servingsTotal: 2 };
  const { prep } = (await call<{ prep: MealPrep }>('POST /nutrition/prep', chili)).body;
  const eat = async () => (await call(`POST /nutrition/prep/${prep.id}/eat`, { date })).status;
  // Two servings were cooked, so the third is refused with 409. The route for /v2/fuel/meals
  // differs: there a meal from an empty recipe is still logged.
  expect([await eat(), await eat(), await eat()]).toEqual([200, 200, 409]);
  // Two servings of 600 make 1200, so the refused third added no meal.
  expect((await day()).totals.kcal).toBe(1200);
  expect((await day()).meals[0]).toMatchObject({ name: 'Chili', prepId: prep.id });
  // Nine are asked for, but no more can be left than the two that were cooked.
  await call(`PATCH /nutrition/prep/${prep.id}`, { servingsLeft: 9 });
  expect((await call<{ preps: MealPrep[] }>('GET /nutrition/prep')).body.preps).toMatchObject([
    { servingsLeft: 2 },
  ]);
  const other = await person();
  // To another account the recipe does not exist, hence 404.
  expect((await other.call(`POST /nutrition/prep/${prep.id}/eat`, { date })).status).toBe(404);
});

test('the trend smooths the weight, and suggests other calories when it goes another way than planned', async () => {
  const { call } = await person();
  await call('PUT /nutrition/settings', { goalRateLbPerWk: -1, kcalTarget: 2500 });
  // The 35 days from 2026-05-25 end on this very day, so the last weight is today's.
  backend.clock.now = Date.parse('2026-06-28T12:00:00.000Z');
  // A pound a week up, with a daily swing.
  for (let index = 0; index < 35; index++) {
    // The base rises by 1 every seven days and the half pound alternates. The last index is 34,
    // which gives 180 + 4 - 0.5 = 183.5.
    const weightLb = 180 + Math.floor(index / 7) + (index % 2 ? 0.5 : -0.5);
    await call('PUT /nutrition/weight', { date: addDaysIso('2026-05-25', index), weightLb });
  }
  const { body } = await call<NutritionTrend>('GET /nutrition/trend?weeks=4');
  expect(body.days).toHaveLength(28);
  // The last seven days have four weights of 183.5 and three of 184.5, which average 183.93.
  expect(body.days.at(-1)).toEqual({ date: '2026-06-28', weightLb: 183.5, avg7Lb: 183.93 });
  expect(body.weekly.map(({ weekStart }) => weekStart)).toEqual([
    '2026-06-01',
    '2026-06-08',
    '2026-06-15',
    '2026-06-22',
  ]);
  // The plan is to lose a pound a week, but the weight rises by about one, so 250 is taken off the
  // 2500.
  expect(body.suggestion).toMatchObject({ deltaKcal: -250, suggestedKcalTarget: 2250 });
  // The same weights seen over two weeks give no suggestion.
  expect((await call('GET /nutrition/trend?weeks=2')).body).toMatchObject({ suggestion: null });
  // The last week's change belongs to the last average, however long ago that was.
  backend.clock.now += 3 * DAY_MS;
  const { weekly } = (await call<NutritionTrend>('GET /nutrition/trend?weeks=4')).body;
  expect(weekly).toHaveLength(4);
  // The week before averages 183.07, with four high days and three low ones, so the change is
  // 0.86. Three days without a weight must not turn it into 0 or drop the week.
  expect(weekly.at(-1)).toEqual({ weekStart: '2026-06-22', avgLb: 183.93, deltaLb: 0.86 });
  // The last weight is now 31 days old and outside the four weeks, so the trend is empty.
  backend.clock.now += 28 * DAY_MS;
  expect((await call('GET /nutrition/trend?weeks=4')).body).toMatchObject({ days: [], weekly: [] });
});

test('workouts are listed by their days and belong to one account', async () => {
  const [ana, ben] = [await person(), await person()];
  const add = async (title: string, day: string) =>
    (await ana.call<WorkoutResponse>('POST /workouts', { date: day, title })).body.workout;
  // The later day is added first, so the order below can only come from the dates.
  await add('Legs', '2026-06-03');
  const pull = await add('Pull', '2026-06-01');
  const titles = async (query = '') =>
    (await ana.call<WorkoutsResponse>(`GET /workouts${query}`)).body.workouts.map(({ title }) => title);
  expect([await titles(), await titles('?from=2026-06-02')]).toEqual([['Pull', 'Legs'], ['Legs']]);
  expect((await ben.call(`PATCH /workouts/${pull.id}`, { title: 'Mine' })).status).toBe(404);
  // The answer is not checked here; the list two steps on shows that Pull is still there.
  await ben.call(`DELETE /workouts/${pull.id}`);
  // Only the rating is sent, and the title has to stay as it was.
  await ana.call(`PATCH /workouts/${pull.id}`, { rating: 4 });
  expect(await titles()).toEqual(['Pull', 'Legs']);
  await ana.call(`DELETE /workouts/${pull.id}`);
  expect(await titles()).toEqual(['Legs']);
});

test('friends see a day’s food only when it is shared', async () => {
  const [ana, ben] = [await person(), await person()];
  // Each asks the other, and after that Ben can read Ana's summary.
  await ana.call('POST /friends/request', { friendUserId: ben.userId });
  await ben.call('POST /friends/request', { friendUserId: ana.userId });
  await ana.call('POST /nutrition/meals', { date, name: 'Toast', kcal: 120 });
  const seen = async () =>
    (await ben.call<FriendSummaryResponse>(`GET /friends/${ana.userId}/summary?date=${date}`)).body.fuel;
  // Ana has set no targets, so 2500 and 69 are what friends see without any setting of hers.
  expect(await seen()).toMatchObject({ kcal: 120, kcalTarget: 2500, fatTargetG: 69 });
  await ana.call('PUT /nutrition/settings', { shareFuelWithFriends: false });
  expect(await seen()).toBeNull();
  // Sharing is turned on again first, so that the null below comes from the privacy setting alone.
  await ana.call('PUT /nutrition/settings', { shareFuelWithFriends: true });
  await ana.call('PATCH /v2/you/privacy', { meals: 'me' });
  expect(await seen()).toBeNull();
});
