/*
 * Walks through the food screens as a user would, by mouse and keyboard, and checks the result in
 * the backend's day, targets or feed. `eater` makes a fresh account for each person, with helpers
 * that ask the backend directly, so the tests share the backend but no entries. The first test is
 * one long chain: each step counts on the meals and totals that the step before has left.
 */
import { addDaysIso, type FuelMealLog, localDay, type NutritionDay } from '@brovik/shared';
import type { Page } from 'playwright-core';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { type Brovik, holdAnswers, loseAnswers, pressEnter, startBrovik } from './harness';
import { screenFaults } from './screen-faults';

let brovik: Brovik;
const today = localDay();

beforeAll(async () => {
  brovik = await startBrovik();
});
afterAll(() => brovik.close());

/**
 * A sheet lies over a page that may hold a button of the same name, so the last match is taken.
 * `exact` has no effect on a regular expression.
 */
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true }).last();
const tap = (page: Page, name: string | RegExp) => button(page, name).click();
const see = (page: Page, text: string | RegExp) => page.getByText(text).last().waitFor();

async function eater() {
  const session = await brovik.createAccount();
  const call = <Answer = unknown>(request: string, body?: object) =>
    brovik.call<Answer>(request, body, session.token);
  // The meal is spread last, so its own `date` or `source` replaces the default.
  const log = (meal: object) =>
    call<{ meal: FuelMealLog }>('POST /v2/fuel/meals', { date: today, source: 'custom', ...meal });
  const day = async (date = today) => {
    const { meals, totals, targets } = await call<NutritionDay>(`GET /nutrition/day/${date}`);
    return { names: meals.map(({ name }) => name), kcal: totals.kcal, targets };
  };
  return { session, call, log, day };
}

test('a day is logged by every road, changed and taken back, and its totals stay right', async () => {
  const { session, log, day } = await eater();
  const oats = { name: 'Oats', kcal: 400, proteinG: 15, carbsG: 60, fatG: 8, slot: 'lunch' };
  // Oats at lunch on the two days before are what the sheet can offer as the usual, and as a past
  // meal to copy.
  for (const back of [1, 2]) await log({ ...oats, date: addDaysIso(today, -back) });
  const page = await brovik.openAs(session, '/fuel/log?slot=lunch');

  // By the usual. A second Enter logs nothing else.
  await button(page, 'Add Oats').press('Enter');
  // The button has turned into an image that keeps the focus, so this Enter lands where the first
  // one did.
  await page.getByRole('img', { name: 'Add Oats, logged' }).and(page.locator(':focus')).press('Enter');
  expect(await page.title()).toBe('Log a meal · Brovik');
  // It lies over the sheet, which would take the press.
  await page.getByText('Logged to Lunch').click({ trial: true });
  // From what was pressed its button is one Tab away, also out of the sheet.
  await page.keyboard.press('Tab');
  await button(page, 'Undo').and(page.locator(':focus')).waitFor();

  // Also from the last that a sheet holds, after which Tab goes round.
  await pressEnter(button(page, 'Copy a past meal'));
  // The next message has the same words, so the old one has to go first, or its Undo could be
  // taken for the new one.
  await page.getByText('Logged to Lunch').waitFor({ state: 'hidden' });
  await pressEnter(button(page, 'Copy Oats to Lunch'));
  await page.getByRole('img', { name: 'Copy Oats to Lunch, logged' }).and(page.locator(':focus')).waitFor();
  await page.keyboard.press('Tab');
  await button(page, 'Undo').and(page.locator(':focus')).press('Enter');
  await see(page, 'Removed Oats');
  await tap(page, 'Back');
  await tap(page, 'Done');
  // What is left of the day: 2,500 less the 400 of the one serving of oats. The copy was taken
  // back.
  await see(page, '2,100');

  // By search: an answer that comes late must not take the place of a newer one.
  await tap(page, 'Add to lunch');
  await tap(page, 'Search');
  const field = page.getByLabel('Food', { exact: true }).last();
  // Set up before typing, so that the answer for "ric" is held from the start.
  const answer = await holdAnswers(page, '**/v2/fuel/search?q=ric**');
  await field.pressSequentially('ric');
  // The request has to be on its way before the text changes; otherwise there would be no late
  // answer to test.
  await page.waitForRequest('**/v2/fuel/search?q=ric**');
  await field.fill('ban');
  await see(page, 'Banana');
  // Lets the old answer in after the new results are shown. Banana must still be there to tap.
  answer();
  await tap(page, /^Banana,/);
  await tap(page, 'Half a serving more');
  expect(await screenFaults(page)).toEqual([]);
  await tap(page, 'Add to Lunch');
  // One and a half servings make 158 kcal, and with the 400 of the oats the day comes to 558.
  await see(page, 'Added to Lunch · 158 kcal');
  await expect.poll(day).toMatchObject({ names: ['Oats', 'Banana'], kcal: 558 });
  await field.focus();
  await page.keyboard.press('Tab');
  await button(page, 'Undo').and(page.locator(':focus')).press('Enter');
  await see(page, 'Removed Banana');
  // The button is gone: the keyboard goes on where it was on the page.
  await field.and(page.locator(':focus')).waitFor();
  await expect.poll(day).toMatchObject({ names: ['Oats'], kcal: 400 });

  // By an exact amount.
  await field.fill('greek yogurt');
  await tap(page, /^Greek yogurt, nonfat,/);
  await tap(page, 'Exact amount');
  await tap(page, '100 g');
  await tap(page, /^Add \d+ kcal$/);
  // The yogurt takes up to 100 kcal off the 2,100, which leaves a number from 2,000 to 2,099.
  await see(page, /^2,0\d\d$/);

  // By hand.
  await tap(page, 'Add to lunch');
  await tap(page, 'Search');
  await tap(page, /^Type it in/);
  await page.getByLabel('What you ate').fill('Tea');
  // A comma counts as the decimal point: 12.5 kcal, which the day later shows as 13.
  await page.getByLabel('kcal', { exact: true }).fill('12,5');
  // In a window that is made lower meanwhile, the top of the sheet stays in reach.
  for (const height of [800, 600]) {
    await page.setViewportSize({ width: 440, height });
    // A trial click checks that the tab can be reached, without pressing it.
    await page.getByRole('tab', { name: 'Lunch' }).last().click({ trial: true });
  }
  await tap(page, 'Add to Lunch');
  await see(page, 'Logged to Lunch');
  await page.goBack();
  await see(page, 'Tea');
  const logged = await day();
  expect(logged.names).toEqual(['Oats', 'Greek yogurt, nonfat', 'Tea']);

  // Changed, and removed.
  await tap(page, 'Tea, 13 kcal');
  await tap(page, /^Tea,/);
  await tap(page, 'Half a serving more');
  await tap(page, /^Save/);
  await tap(page, 'Remove Oats');
  // Confirms the removal. The exact name keeps it apart from "Remove Oats".
  await tap(page, 'Remove');
  await expect.poll(async () => (await day()).names).toEqual(['Greek yogurt, nonfat', 'Tea']);
  await page.close();
});

test('two weeks of entries bring a check-in; approving it moves the targets, and undo moves them back', async () => {
  const { session, call, log, day } = await eater();
  // Fourteen days at 2,500 kcal with a steady 180 lb tell the check-in that this intake holds the
  // weight. The 250 for the goal then make the 2,750 to approve.
  for (let back = 0; back < 14; back++) {
    const date = addDaysIso(today, -back);
    await log({ date, name: 'All day', kcal: 2500, proteinG: 150, slot: 'dinner' });
    await call('PUT /nutrition/weight', { date, weightLb: 180 });
  }
  const page = await brovik.openAs(session, '/fuel');
  await see(page, 'Your weight is holding steady and your goal is to gain 0.5, so eat 250 more a day.');
  await tap(page, 'Approve 2,750');
  await see(page, 'Target is now 2,750 kcal');
  await see(page, '2,500 of 2,750 kcal eaten');
  await tap(page, 'Undo');
  await see(page, 'Back to 2,500 kcal');
  // Asks the backend as well, since the page could show the old target without having saved it.
  expect((await day()).targets.kcalTarget).toBe(2500);

  await tap(page, 'History');
  await see(page, 'avg kcal · goal 2,500');
  await page.goBack();
  await tap(page, /^Weight/);
  await see(page, '180.0 lb avg');
  await tap(page, /^Log today/);
  // One step of the slider is 0.2 lb, from 180.0 to 180.2.
  await page.getByRole('slider').last().press('ArrowRight');
  await tap(page, 'Save 180.2 lb');
  await see(page, /today 180.2/);

  // As the phone's shortcut opens it.
  await page.evaluate(() => {
    // `pushState` alone tells the router nothing; the event makes it read the address, without a
    // reload.
    history.pushState(null, '', '/nutrition?logWater=1');
    dispatchEvent(new PopStateEvent('popstate'));
  });
  await see(page, 'Logged a 40 oz bottle');
  await see(page, '1 of 5 bottles · 40 oz');
  // The address must lose `logWater`, or a reload could log another bottle.
  await page.waitForURL(/\/fuel$/, { timeout: 5000 });
  await page.close();
});

test('a friend sees a shared meal, and nothing of a private one', async () => {
  const [ana, ben] = [await eater(), await eater()];
  await ana.call('POST /friends/request', { friendUserId: ben.session.userId });
  await ben.call('POST /friends/request', { friendUserId: ana.session.userId });
  const page = await brovik.openAs(ana.session, '/fuel/search?slot=dinner');
  // Reads the feed as Ben, so it holds what a friend gets to see and not what Ana's own page
  // shows.
  const seen = async () =>
    (await ben.call<{ items: { post: { summary: object } }[] }>('GET /v2/squad/feed')).items.map(
      ({ post }) => post.summary,
    );
  const field = page.getByLabel('Food', { exact: true });
  await field.fill('pizza');
  await tap(page, 'Add Cheese pizza');
  await see(page, /^Added to Dinner/);
  expect(await seen()).toMatchObject([{ title: 'Cheese pizza', slot: 'dinner', photo: false }]);
  // Applies to earlier meals too: the pizza, shared until now, has to leave the feed along with
  // the salmon.
  await ana.call('PATCH /v2/you/privacy', { meals: 'me' });
  await page.reload();
  await field.fill('salmon');
  await tap(page, 'Add Salmon, cooked');
  // Waits until the salmon is logged; before that, its absence from the feed would prove nothing.
  await see(page, /^Added to Dinner/);
  expect(await seen()).toEqual([]);
  await page.close();
});

test('a second helping counts once the first was seen, though its answer was lost', async () => {
  const { session, day } = await eater();
  const page = await brovik.openAs(session, '/fuel');
  const add = async () => {
    await tap(page, 'Add lunch');
    await tap(page, 'Search');
    await page.getByLabel('Food', { exact: true }).last().fill('banana bread');
    await tap(page, 'Add Banana bread');
  };
  // The meal reaches the backend but the answer doesn't reach the page, so the app reports a
  // failure for something that was saved.
  await loseAnswers(page, '**/v2/fuel/meals');
  await add();
  await see(page, "Couldn't log it. Check your connection and try again.");
  await page.unroute('**/v2/fuel/meals');
  await page.goBack();
  // Here the user sees that the first helping did count. Adding the same food again is therefore a
  // second helping and not a retry.
  await see(page, 'Banana bread');
  await tap(page, 'Add to lunch');
  await tap(page, 'Search');
  await page.getByLabel('Food', { exact: true }).last().fill('banana bread');
  await tap(page, 'Add Banana bread');
  await see(page, /^Added to Lunch/);
  // Two entries: the lost answer didn't double the first, and the second wasn't taken for a repeat
  // of it.
  expect((await day()).names).toEqual(['Banana bread', 'Banana bread']);
});
