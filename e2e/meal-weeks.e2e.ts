import type { MealWeekBrief } from '@brovik/shared';
import { afterAll, beforeAll, test } from 'vitest';
import { type Brovik, startBrovik } from './harness';

let brovik: Brovik;
beforeAll(async () => {
  brovik = await startBrovik();
});
afterAll(() => brovik?.close());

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
  for (const week of ['2026-06-01', '2026-06-08']) await call(`POST /v2/fuel/mealplan/week/${week}/generate`);
  const { weeks } = await call<{ weeks: MealWeekBrief[] }>('GET /v2/fuel/mealplan/weeks');
  const next = weeks.find(({ weekStart }) => weekStart === '2026-06-08');

  const computer = await brovik.startLinkedComputer(account);
  const tray = await computer.page('tray.html');
  await tray.getByText('Grocery list').click();
  await tray.getByRole('menuitemcheckbox', { name: 'Jun 8 – 14', checked: true }).waitFor();
  const dashboard = await computer.page('dashboard.html');
  await dashboard.getByText(`${next?.left} things to buy`).waitFor();

  await tray.getByRole('menuitemcheckbox', { name: 'Jun 1 – 7' }).click();
  const app = await computer.page('/fuel/plan-grocery?week=2026-06-01');
  await app.getByRole('heading', { name: 'Grocery list' }).waitFor();

  await dashboard.evaluate('tarnwick.unlinkComputer()');
  await dashboard.getByText('Not linked yet').waitFor();
  await dashboard.getByText('Meal prep').waitFor({ state: 'hidden' });
});
