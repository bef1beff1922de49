/*
 * Follows recipes from writing to eating, and checks at each turn that servings are neither lost
 * nor counted twice. The first test plans an own recipe beside a starter one, shops, cooks both
 * together and eats; the servings planned are the ones that later stand in the fridge. Its steps
 * build on each other and can't be reordered. The second test opens a recipe by its address while
 * the data is held back, then edits and deletes it. Aborted requests stand for a bad connection,
 * and the backend's own numbers have the last word.
 */
import {
  type FuelRecipeResponse,
  type FuelRecipesResponse,
  localDay,
  type NutritionDay,
} from '@brovik/shared';
import type { Page } from 'playwright-core';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { type Brovik, holdAnswers, startBrovik } from './harness';

let brovik: Brovik;
beforeAll(async () => {
  brovik = await startBrovik();
});
afterAll(() => brovik?.close());

/**
 * Playwright refuses to act on several matches, so these helpers take the last one in the
 * document. `exact` counts for strings only; a pattern is matched as it is.
 */
const tap = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true }).last().click();
const see = (page: Page, text: string | RegExp) => page.getByText(text).last().waitFor();
const fill = (page: Page, label: string, text: string) =>
  page.getByLabel(label, { exact: true }).last().fill(text);

test('an own recipe is written, planned, shopped and cooked beside another, and eaten', async () => {
  const account = await brovik.createAccount();
  const call = <Answer>(request: string) => brovik.call<Answer>(request, undefined, account.token);
  // Sorted, so that the order in which the backend lists the recipes doesn't matter.
  const servingsLeft = async () => {
    const { preps } = await call<FuelRecipesResponse>('GET /v2/fuel/preps');
    return preps.map((recipe) => `${recipe.name}: ${recipe.servingsLeft}`).sort();
  };
  const page = await brovik.openAs(account, '/fuel/preps');

  // Written.
  await tap(page, 'New recipe');
  await fill(page, 'Name', 'Bean chili');
  await fill(page, 'kcal', '450');
  await tap(page, 'Add an ingredient');
  await fill(page, 'Ingredient', 'Kidney beans, canned');
  await fill(page, 'Amount', '2 can');
  await tap(page, 'Add a step');
  await fill(page, 'Step 1', 'Simmer the chili');
  await fill(page, 'Minutes of step 1', '30');
  // It is made, though the recipes can't be read afterwards: saving again must not make another one.
  // A read is asked three times.
  await page.route('**/v2/fuel/preps', (route) => route.abort(), { times: 3 });
  // The three aborted reads use up the route, so the second Save gets through.
  await tap(page, 'Save');
  await tap(page, 'OK');
  await tap(page, 'Save');

  // Planned, beside a starter recipe.
  for (const name of [/^Bean chili/, /^Hard-boiled eggs/]) {
    await tap(page, name);
    await tap(page, 'Add to this week');
    await page.getByText('Add to this week').waitFor({ state: 'detached' });
  }
  // Planning put in 3 servings of chili and 6 of eggs; one less makes 3 + 5 = 8, the number that
  // is saved after cooking.
  await tap(page, 'One less serving of Hard-boiled eggs');
  await see(page, 'This week · 8 servings');

  // Shopped.
  await tap(page, /^Grocery list · 2 items/);
  await page.getByRole('checkbox', { name: 'Kidney beans, canned · 2 cans' }).click();
  await see(page, '2 items · 1 in the cart');
  await tap(page, 'Back');
  await see(page, '1 in the cart');

  // Cooked: both pots are on the stove while the cook goes on.
  await tap(page, /^Start cooking/);
  await tap(page, 'Done, next step');
  await see(page, 'Up next · Ice bath and peel');
  await tap(page, 'Done, next step');
  // Both timers run on although the cook is at the last step by now: marking a stove step as done
  // moves the cook on without ending its time.
  await see(page, 'Stove · Simmer the chili');
  await see(page, 'Stove · Boil the eggs');
  await tap(page, 'Done, last step');
  // Each of the two is sent three times: one of them is lost each time.
  await page.route('**/cooked', (route) => route.abort(), { times: 5 });
  await tap(page, 'Save 8 servings as ready to eat');
  await see(page, "Couldn't save");
  await tap(page, 'OK');
  // Of the six requests five were lost, so one recipe is saved and the other is not. Saving again
  // has to add the missing one and leave the first at its number: 3 and 5, not 6 or 10.
  await tap(page, 'Save 8 servings as ready to eat');
  await see(page, 'In the fridge');
  expect(await servingsLeft()).toEqual(['Bean chili: 3', 'Hard-boiled eggs: 5']);

  // Eaten from the fridge, then once more from the day.
  await tap(page, 'Back to Prep');
  await tap(page, 'Eat a serving of Bean chili');
  await see(page, /^Added to .* · 450 kcal/);
  await page.goto(new URL('/fuel/log?slot=dinner', page.url()).href);
  await page.getByRole('button', { name: 'Add Bean chili' }).first().click();
  await see(page, 'Logged to Dinner');
  // Two of the three servings are eaten, one from the fridge and one from the day's log: 3 - 2 =
  // 1. Both count for the day, 2 × 450 = 900 kcal.
  expect(await servingsLeft()).toContain('Bean chili: 1');
  const { totals } = await call<NutritionDay>(`GET /nutrition/day/${localDay()}`);
  expect(totals.kcal).toBe(900);
});

test('a recipe that is opened by its address is changed, not emptied, and can be deleted', async () => {
  const account = await brovik.createAccount();
  const ingredients = [{ name: 'Leeks', amount: 3 }];
  const recipe = { name: 'Soup', kcal: 200, proteinG: 8, carbsG: 20, fatG: 5, servings: 4, ingredients };
  const { prep } = await brovik.call<FuelRecipeResponse>('POST /v2/fuel/recipes', recipe, account.token);
  const page = await brovik.openAs(account, '/fuel/preps');
  // Loads the page anew, so that nothing from an earlier page is left in memory to fill the form.
  const open = (address: string) => page.goto(new URL(`${address}?id=${prep.id}`, page.url()).href);
  const answer = await holdAnswers(page, '**/v2/fuel/preps');
  await open('/fuel/recipe-edit');
  await see(page, 'Edit recipe');
  // The page is up before the recipe has come. The form has to wait for it: fields that started
  // empty would wipe the recipe on Save.
  answer();
  await page.getByLabel('Name', { exact: true }).waitFor();
  expect(await page.getByLabel('Name', { exact: true }).inputValue()).toBe('Soup');
  await fill(page, 'Name', 'Leek soup');
  await tap(page, 'Save');
  // Going to the next address sooner could break off the save.
  await page.waitForURL('**/fuel/preps');
  await open('/fuel/recipe');
  await see(page, 'Leek soup');
  await see(page, 'A plain batch. Add steps (Edit) to get cooking timers.');
  await tap(page, 'Edit');
  await tap(page, 'Delete recipe');
  await tap(page, 'Delete');
  await see(page, 'Nothing planned yet');
  // `count` does not wait, so the line before it makes sure that the list is on show.
  expect(await page.getByText('Leek soup').count()).toBe(0);
});
