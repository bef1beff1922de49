/*
 * Checks recipes, week plans and grocery lists through a test backend's routes. The recipe test
 * also uses the nutrition route for eating, because both sets of routes work on the same stored
 * record.
 */
import {
  FUEL_STARTER_RECIPES,
  type FuelRecipeResponse,
  type FuelRecipesResponse,
  type FuelWeekPlanResponse,
} from '@brovik/shared';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { startTestBackend } from '../test-backend';

let backend: Awaited<ReturnType<typeof startTestBackend>>;

beforeAll(async () => {
  backend = await startTestBackend();
});
afterAll(() => backend.close());

test('a recipe keeps what a change leaves out, and its servings are cooked and eaten', async () => {
  const { call } = await backend.signIn();
  const [starter] = FUEL_STARTER_RECIPES;
  const { prep } = (await call<FuelRecipeResponse>('POST /v2/fuel/recipes', starter)).body;
  expect(prep).toMatchObject({ servings: 3, servingsLeft: 0 });
  // Asking for the same starter again returns the recipe that exists, unchanged, and not a second
  // one.
  expect((await call('POST /v2/fuel/recipes', starter)).body).toEqual({ prep });
  await call(`PATCH /v2/fuel/recipes/${prep.id}`, { name: 'My taco bowl' });
  // Two batches make 3 + 2 = 5 servings, more than the recipe's 3. The two meals below, one
  // through each route, leave the 3 that are expected at the end.
  for (const servings of [3, 2]) await call(`POST /v2/fuel/recipes/${prep.id}/cooked`, { servings });
  await call('POST /v2/fuel/meals', { prepId: prep.id, slot: 'lunch', date: '2026-06-01' });
  await call(`POST /nutrition/prep/${prep.id}/eat`, { date: '2026-06-01' });
  const [saved] = (await call<FuelRecipesResponse>('GET /v2/fuel/preps')).body.preps;
  expect(saved).toMatchObject({
    name: 'My taco bowl',
    starterId: starter?.starterId,
    steps: prep.steps,
    servingsLeft: 3,
  });
});

test('a week that was never planned is empty, and a saved one is found again', async () => {
  const { call } = await backend.signIn();
  const week = async () => (await call<FuelWeekPlanResponse>('GET /v2/fuel/week/2026-06-01')).body.plan;
  // Nothing is stored yet, so these are the schema's defaults around the week that was asked for.
  expect(await week()).toEqual({ weekStart: '2026-06-01', items: [], cells: {} });
  const plan = {
    weekStart: '2026-06-01',
    items: [{ recipeId: 'a', servings: 3 }],
    cells: { '0-lunch': 'a' },
  };
  await call('PUT /v2/fuel/week/2026-06-01', plan);
  await call('PUT /v2/fuel/grocery/2026-06-01', { weekStart: '2026-06-01', checked: ['meat:beef:g'] });
  expect(await week()).toEqual(plan);
  expect((await call('GET /v2/fuel/grocery/2026-06-01')).body).toMatchObject({
    grocery: { checked: ['meat:beef:g'] },
  });
  // Each week has its own list, so what was checked a week earlier doesn't show here.
  expect((await call('GET /v2/fuel/grocery/2026-06-08')).body).toMatchObject({ grocery: { checked: [] } });
});
