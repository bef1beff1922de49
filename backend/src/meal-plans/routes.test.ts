import type { MealPlan } from '@brovik/shared';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { startTestBackend } from '../test-backend';

let backend: Awaited<ReturnType<typeof startTestBackend>>;

beforeAll(async () => {
  backend = await startTestBackend();
});
afterAll(() => backend.close());

const food = (name: string, unit: string) => ({ name, unit, amount: 1, aisle: 'produce', costUsd: 1.5 });
const plan = (createdAt: string, ...ingredients: object[]) => ({
  weekStart: '2000-01-01',
  store: 'walmart',
  budgetUsd: 90,
  people: 2,
  totalUsd: 40,
  createdAt,
  meals: [
    {
      id: 'a',
      day: 0,
      name: 'Chili',
      blurb: '',
      emoji: '',
      tags: [],
      minutes: 30,
      serves: 2,
      costUsd: 3,
      perServing: { kcal: 1, proteinG: 1, carbsG: 1, fatG: 1 },
      ingredients,
      steps: [],
    },
  ],
});

test('saved weeks are listed newest first with what is left to buy', async () => {
  const { call } = await backend.signIn();
  const onions = [food('Onions', 'lb'), food(' onions', 'pounds'), food('Olive Oil', 'Tablespoons')];
  await call('PUT /v2/fuel/mealplan/week/2026-06-01', plan('2026-05-30T10:00:00.000Z', ...onions));
  await call('PUT /v2/fuel/mealplan/week/2026-06-08', plan('2026-06-06T10:00:00.000Z', food('Rice', 'cup')));
  await call('PUT /v2/fuel/mealplan/week/2026-06-01/checked', { checked: ['onions:lb'] });
  expect((await call('GET /v2/fuel/mealplan/weeks')).body).toEqual({
    weeks: [
      expect.objectContaining({ weekStart: '2026-06-08', items: 1, left: 1 }),
      {
        weekStart: '2026-06-01',
        createdAt: '2026-05-30T10:00:00.000Z',
        store: 'walmart',
        totalUsd: 4.5,
        meals: ['Chili'],
        items: 2,
        left: 1,
      },
    ],
  });

  const week = async (path: string) =>
    (await call<{ plan: MealPlan | null }>(`GET /v2/fuel/mealplan/week/${path}`)).body.plan?.weekStart;
  expect([await week('2026-06-01'), await week('2026-06-07'), await week('2026-06-20')]).toEqual([
    '2026-06-01',
    '2026-06-01',
    undefined,
  ]);
  expect(await week('2026-06-07?exact=1')).toBeUndefined();
  const other = await backend.signIn();
  expect((await other.call('GET /v2/fuel/mealplan/weeks')).body).toEqual({ weeks: [] });
});
