/*
 * Tests the meal plan and its grocery list in the browser, and checks against the API what the
 * pages show. Both tests start from a new account with saved preferences and build a week through
 * the API before a page is opened. The first follows one ingredient from a changed amount to the
 * next week's dish and then into the pantry. The second ticks the list on two devices while one of
 * them is offline. The backend is shared by both, but the accounts are not.
 */
import type { Meal, MealPlanResponse, MealWeeksResponse } from '@brovik/shared';
import type { Page } from 'playwright-core';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { type Brovik, startBrovik } from './harness';

let brovik: Brovik;
beforeAll(async () => {
  brovik = await startBrovik();
});
afterAll(() => brovik?.close());

/**
 * Two Mondays in a row, since a week goes by the day it starts on.
 */
const WEEK = '2026-06-01';
const NEXT = '2026-06-08';
const week = (day: string) => `/v2/fuel/mealplan/week/${day}`;

/** So picky that the same dishes soon come again. */
const prefs = {
  store: 'aldi',
  budgetUsd: 90,
  style: 'fresh',
  people: 2,
  days: [0, 1, 2, 3, 4],
  appliances: ['stove'],
  maxMinutes: 60,
  diets: ['vegan', 'gluten_free'],
  dislikes: ['beans', 'lentils', 'noodles', 'pasta', 'quinoa', 'tofu', 'zucchini'],
};

/**
 * The preferences are saved before `build` can be called, as the week is made from them. `build`
 * may be called again for the same week.
 */
async function plannedAccount() {
  const account = await brovik.createAccount();
  const call = <Answer>(request: string, body?: object) => brovik.call<Answer>(request, body, account.token);
  await call('PUT /v2/fuel/mealplan/prefs', prefs);
  const build = async (day: string) => (await call<MealPlanResponse>(`POST ${week(day)}/generate`)).plan;
  return { account, call, build };
}

/** The grocery list as the companion sums it up. */
async function briefOf(call: <Answer>(request: string) => Promise<Answer>, day: string) {
  // Undefined when that week has no plan, hence the fallbacks where it is used.
  const { weeks } = await call<MealWeeksResponse>('GET /v2/fuel/mealplan/weeks');
  return weeks.find(({ weekStart }) => weekStart === day);
}

const RICE = 'White rice';
const riceOf = (meal: Meal | undefined) => meal?.ingredients.find(({ name }) => name === RICE);
/**
 * The name must be followed by the dot that parts it from the amount, so a longer name that begins
 * the same way doesn't match.
 */
const rowOf = (page: Page, name: string) => page.getByRole('checkbox', { name: new RegExp(`^${name} ·`) });

test('a changed amount is remembered, and what is at home comes off the list', async () => {
  const { account, call, build } = await plannedAccount();
  // Looked up by its ingredient, so the test doesn't depend on which dishes the plan picks.
  const dish = (await build(WEEK)).meals.find((meal) => riceOf(meal));
  const page = await brovik.openAs(account, `/fuel/plan-meal?week=${WEEK}&id=${dish?.id}`);
  const amount = page
    .getByText(/^Cook /)
    .getByRole('link')
    .first();
  const before = await amount.innerText();
  // Held down for 700 ms, because a long press opens the amount for changing where a short one
  // would follow the link.
  await amount.click({ delay: 700 });
  await page.getByRole('button', { name: 'More' }).click();
  await page.getByRole('button', { name: 'Save' }).click();
  await page.getByText('Next time').waitFor({ state: 'detached' });
  expect(await amount.innerText()).not.toBe(before);

  // Each try builds the next week anew until the same dish is in it with its rice adjusted. A week
  // without the dish gives undefined, which isn't greater than 1, so the poll goes on.
  const again = async () =>
    riceOf((await build(NEXT)).meals.find(({ name }) => name === dish?.name))?.adjusted;
  // The dish rests first.
  await expect.poll(again, { interval: 0, timeout: 10_000 }).toBeGreaterThan(1);

  await page.goto(new URL(`/fuel/plan-grocery?week=${NEXT}`, page.url()).href);
  // Read only after the last build, because another build could change the number of items.
  const { items = 0 } = (await briefOf(call, NEXT)) ?? {};
  await page.getByText(`${items} items · 0 in the cart`).waitFor();
  await page.getByRole('button', { name: 'What I have' }).click();
  await page.getByRole('group', { name: RICE }).getByRole('tab', { name: 'Full' }).click();
  await page.getByRole('button', { name: /^Done · \$/ }).click();
  await page.getByText(`${items - 1} items · 0 in the cart`).waitFor();
  await page.getByText('Already in your pantry · 1').waitFor();
  expect(await rowOf(page, RICE).count()).toBe(0);
  // Nothing is ticked, so `left` is the same as `items`, and both are one less than before.
  expect(await briefOf(call, NEXT)).toMatchObject({ items: items - 1, left: items - 1 });
});

test('ticks made without a connection are there on the other device once it is back', async () => {
  const { account, call, build } = await plannedAccount();
  await build(WEEK);
  // Two pages of one account, each in a browser context of its own, so that only one of them can
  // be cut off.
  const [inShop, atHome] = await Promise.all(
    [1, 2].map(() => brovik.openAs(account, `/fuel/plan-grocery?week=${WEEK}`)),
  );
  if (!inShop || !atHome) throw new Error('A device is missing');
  const { items = 0 } = (await briefOf(call, WEEK)) ?? {};
  // The state is read straight after the click, without polling, so the tick has to show before
  // the backend could answer.
  const tick = async (page: Page, place: number) => {
    const row = page.getByRole('checkbox').nth(place);
    await row.click();
    expect(await row.getAttribute('aria-checked')).toBe('true');
  };
  // The list must be loaded before the connection goes.
  await inShop.getByText(`${items} items`).waitFor();
  await inShop.context().setOffline(true);
  await tick(inShop, 0);
  await tick(inShop, 2);
  await tick(atHome, 1);
  // Only the tick from home has arrived so far; the two from the shop are still waiting on that
  // device.
  await expect.poll(async () => (await briefOf(call, WEEK))?.left).toBe(items - 1);

  await inShop.context().setOffline(false);
  // Its own two ticks and the one from home: neither side may overwrite the other.
  await inShop.getByText('3 in the cart').waitFor();
  await expect.poll(async () => (await briefOf(call, WEEK))?.left).toBe(items - 3);
  await atHome.reload();
  await atHome.getByText('3 in the cart').waitFor();
});
