import type { LockResult } from '@brovik/shared';
import type { Page } from 'playwright-core';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { type Brovik, startBrovik } from './harness';

let brovik: Brovik;
beforeAll(async () => {
  brovik = await startBrovik();
});
afterAll(() => brovik?.close());

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name });

test('a titled lock-in of 25 minutes, run from the computer and from the phone', async () => {
  const account = await brovik.createAccount();
  const computer = await brovik.startLinkedComputer(account);
  const dashboard = await computer.page('dashboard.html');
  const phone = await brovik.openAs(account);
  /** The phone reads the lock when it comes to the front. */
  const onPhone = async (name: string | RegExp) => {
    await phone.reload();
    await button(phone, name).waitFor();
  };
  const lock = () => brovik.call<LockResult>('GET /lock', undefined, account.token);
  const allow = async () => (await computer.page('dialog.html')).getByRole('button', { name: 'Run' }).click();
  const title = dashboard.locator('#title');

  await dashboard.evaluate("localStorage.setItem('brovik.lockMinutes', '25')");
  await dashboard.reload();
  await dashboard.getByLabel('What are you working on? (optional)').fill('Pitch deck');
  await dashboard.keyboard.press('Enter');
  await allow();
  await dashboard.getByText('Ends when you say.').waitFor();
  const { state, settings } = await lock();
  expect(settings.manualLockTitle).toBe('Pitch deck');
  expect(Date.parse(state.endsAt ?? '') - Date.parse(state.lockedSince ?? '')).toBeCloseTo(25 * 60_000, -4);
  await onPhone('Pitch deck. Change');

  await button(dashboard, 'Pause').click();
  await dashboard.getByText(/^Paused · 0:0\d$/).waitFor();
  await onPhone('Resume');
  await button(dashboard, 'Resume').click();
  await button(dashboard, 'Pause').waitFor();
  await onPhone('Pause');

  await button(dashboard, /^Pitch deck/).click();
  await dashboard.keyboard.type('Budget');
  await dashboard.keyboard.press('Enter');
  await button(dashboard, /^Budget/).waitFor();
  await onPhone('Budget. Change');

  await button(phone, 'Pause').click();
  await dashboard.getByText(/^Paused · /).waitFor();
  await button(phone, 'Resume').click();
  await button(dashboard, 'Pause').waitFor();
  await button(phone, 'Budget. Change').click();
  await phone.getByRole('textbox').fill('Taxes');
  await phone.keyboard.press('Enter');
  await button(dashboard, /^Taxes/).waitFor();

  await button(dashboard, 'End').click();
  await dashboard.getByText('All clear').waitFor();
  await onPhone('Block, not paired');
  expect((await lock()).state.shouldLock).toBe(false);
  await allow();
  expect(await title.innerText()).toBe('All clear');
});
