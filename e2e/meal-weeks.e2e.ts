import { afterAll, beforeAll, test } from 'vitest';
import { type Brovik, startBrovik } from './harness';

let brovik: Brovik;
beforeAll(async () => {
  brovik = await startBrovik();
});
afterAll(() => brovik?.close());

const ingredient = (name: string) => ({ name, unit: 'lb', amount: 1, aisle: 'produce', costUsd: 2 });
const chili = {
  id: 'chili',
  day: 0,
  name: 'Chili',
  blurb: '',
  emoji: '',
  tags: [],
  minutes: 30,
  serves: 2,
  costUsd: 4,
  perServing: { kcal: 500, proteinG: 40, carbsG: 50, fatG: 15 },
  ingredients: [ingredient('Onions'), ingredient('Beans')],
  steps: [],
};

test('saved weeks stand in the tray, and one opens in the full app', async () => {
  const account = await brovik.createAccount();
  for (const weekStart of ['2026-06-01', '2026-06-08']) {
    const week = `/v2/fuel/mealplan/week/${weekStart}`;
    const createdAt = `${weekStart}T09:00:00.000Z`;
    const plan = {
      weekStart,
      store: 'aldi',
      budgetUsd: 90,
      people: 2,
      totalUsd: 4,
      createdAt,
      meals: [chili],
    };
    await brovik.call(`PUT ${week}`, plan, account.token);
    await brovik.call(`PUT ${week}/checked`, { checked: ['onions:lb'] }, account.token);
  }

  const computer = await brovik.startLinkedComputer(account);
  const tray = await computer.page('tray.html');
  await tray.getByText('Grocery list').click();
  await tray.getByRole('menuitemcheckbox', { name: 'Jun 8 – 14', checked: true }).waitFor();
  const dashboard = await computer.page('dashboard.html');
  await dashboard.getByText('1 thing to buy of 2 · about $4.00').waitFor();

  await tray.getByRole('menuitemcheckbox', { name: 'Jun 1 – 7' }).click();
  const app = await computer.page('/fuel/plan-grocery?week=2026-06-01');
  await app.getByRole('heading', { name: 'Grocery list' }).waitFor();
});
