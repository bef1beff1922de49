/*
 * Tests planning meals by the week: a newcomer's way through the setup to a first plan, and how
 * planned weeks appear on a linked computer. The first test works through the pages and then reads
 * the week and the preferences from the API, to see that the same things were stored. The second
 * goes the other way, making two weeks through the API and looking for them in the tray, the
 * dashboard and the full app. Both run against one backend with an account each.
 */
import type { MealPlanResponse, MealPrefsResponse, MealWeeksResponse } from '@brovik/shared';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { type Brovik, loseAnswers, startBrovik } from './harness';
import { screenFaults } from './screen-faults';

let brovik: Brovik;
beforeAll(async () => {
  brovik = await startBrovik();
});
afterAll(() => brovik?.close());

/** The setup's questions after the zip code, and what a newcomer answers where nothing is chosen yet. */
const QUESTIONS: readonly [question: string, answer?: string][] = [
  ['Where do you shop?', 'Safeway'],
  ['How do you want to cook?', 'Cook as I go'],
  ['Which meals, which days?', 'Every day'],
  ["What's your weekly budget?"],
  ['What are you into?'],
  ["What's in your kitchen?"],
  ['How long can a meal take?'],
  ['How do you eat?', 'No pork'],
  ["Anything you'd rather skip?", 'Tofu'],
  ['Frozen fruit and vegetables?'],
];

test('a newcomer answers the questions and gets a week within the budget, though the answer is lost', async () => {
  const account = await brovik.createAccount();
  const page = await brovik.openAs(account, '/fuel');
  // Of the visible buttons that match, the last one is pressed, so a hidden one with the same
  // words doesn't get in the way.
  const press = (name: string | RegExp) =>
    page.getByRole('button', { name }).locator('visible=true').last().click();
  await page.getByRole('tab', { name: 'Meal prep' }).click();
  await press('Plan my week');
  await page.getByRole('textbox', { name: 'Zip code' }).fill('94110');
  await page.getByText('San Francisco, CA').waitFor();
  // "Continue" comes first in each round, because it leaves the question before; the first one
  // leaves the zip code. The heading is waited for so that an answer isn't given to the wrong
  // question.
  for (const [question, answer] of QUESTIONS) {
    await press('Continue');
    await page.getByRole('heading', { name: question }).waitFor();
    // Only the beginning has to match, as a button may say more than the answer itself.
    if (answer) await press(new RegExp(`^${answer}`));
  }
  // The backend builds the week, but its answer doesn't arrive.
  await loseAnswers(page, '**/generate');
  await press('Build my plan');
  await page.getByText('of budget').waitFor();

  const { weeks } = await brovik.call<MealWeeksResponse>(
    'GET /v2/fuel/mealplan/weeks',
    undefined,
    account.token,
  );
  // The newcomer has planned once, so the first week in the list is the one just built.
  const [week] = weeks;
  expect(week?.store).toBe('safeway');
  const { plan } = await brovik.call<MealPlanResponse>(
    `GET /v2/fuel/mealplan/week/${week?.weekStart}`,
    undefined,
    account.token,
  );
  // The budget was left as suggested, so it is compared with the plan's own number and not a fixed
  // one.
  expect(plan.totalUsd).toBeLessThanOrEqual(plan.budgetUsd);
  await page
    .getByText(plan.meals[0]?.name ?? '')
    .first()
    .waitFor();
  // A small phone, where a crowded layout shows its faults first.
  await page.setViewportSize({ width: 375, height: 667 });
  expect(await screenFaults(page)).toEqual([]);
  await page.reload();
  await page.getByText('of budget').waitFor();

  // One answer changes alone, also where the page was loaded anew on its question.
  await page.goto(new URL('/meal-setup/store?edit=1', page.url()).href);
  // Saved straight from this one question, without going through the others again.
  await press('Aldi');
  await press('Save');
  await page.getByText('of budget').waitFor();
  const { prefs: saved } = await brovik.call<MealPrefsResponse>(
    'GET /v2/fuel/mealplan/prefs',
    undefined,
    account.token,
  );
  // The store is the new one, while the diet and the dislike still come from the first round.
  expect(saved).toMatchObject({ store: 'aldi', diets: ['no_pork'], dislikes: ['Tofu'] });
});

const prefs = {
  store: 'aldi',
  budgetUsd: 90,
  style: 'fresh',
  people: 2,
  days: [0, 2],
  appliances: ['stove', 'oven'],
  maxMinutes: 45,
};

test('planned weeks stand in the tray, and one opens in the full app', async () => {
  const account = await brovik.createAccount();
  const call = <Body>(request: string, body?: object) => brovik.call<Body>(request, body, account.token);
  await call('PUT /v2/fuel/mealplan/prefs', prefs);
  // One after the other, as each request is awaited before the next begins.
  for (const week of ['2026-06-01', '2026-06-08']) await call(`POST /v2/fuel/mealplan/week/${week}/generate`);
  const { weeks } = await call<MealWeeksResponse>('GET /v2/fuel/mealplan/weeks');
  const next = weeks.find(({ weekStart }) => weekStart === '2026-06-08');

  const computer = await brovik.startLinkedComputer(account);
  const tray = await computer.page('tray.html');
  await tray.getByText('Grocery list').click();
  // Of the two weeks the later one is ticked without anybody choosing it.
  await tray.getByRole('menuitemcheckbox', { name: 'Jun 8 – 14', checked: true }).waitFor();
  const dashboard = await computer.page('dashboard.html');
  // The price is written with two decimals, so 84.5 has to read 84.50.
  await dashboard.getByText(`Was for Jun 8 – 14 · about $${next?.totalUsd.toFixed(2)}`).waitFor();

  // Choosing the other week must open the grocery list of that week, which its address shows.
  await tray.getByRole('menuitemcheckbox', { name: 'Jun 1 – 7' }).click();
  const app = await computer.page('/fuel/plan-grocery?week=2026-06-01');
  await app.getByRole('heading', { name: 'Grocery list' }).waitFor();

  // Calls the app's own function from the page, without going through the settings.
  await dashboard.evaluate('tarnwick.unlinkComputer()');
  await dashboard.getByText('Not linked yet').waitFor();
  // Checked after the message, since the unlinking is done by then. Hidden also holds when the
  // element is gone altogether.
  await dashboard.getByText('Meal prep').waitFor({ state: 'hidden' });
});
