/*
 * Checks what the desktop companion says and does when it may not block, or was refused leave to.
 * The lock is switched through the backend, while the dashboard and tray windows are read and
 * clicked like pages. What the computer asks gets its reply from computer.answer, so the answers
 * have to come in the order of the questions.
 */
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { LockResult } from '@brovik/shared';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { fillMealPlan } from './filled-account/meal-plan';
import { makePerson } from './filled-account/person';
import { type Brovik, startBrovik } from './harness';

let brovik: Brovik;
beforeAll(async () => {
  brovik = await startBrovik();
});
afterAll(() => brovik?.close());

test('a computer that does not lock with the phone says so, and can be unlinked during a lock', async () => {
  const me = await makePerson(brovik, 'Sam Rivers');
  // Only the grocery list matters here, so the account stands in as its own friend and daysAgo
  // does nothing.
  await fillMealPlan({ me, friend: me, daysAgo() {} });
  // Set before the lock and before the computer starts, so that the computer never sees a lock it
  // should join in.
  await me.call('PATCH /lock/settings', { syncDesktop: false });
  await me.call('POST /lock/toggle', { locked: true });
  const computer = await brovik.startLinkedComputer(me);
  const dashboard = await computer.page('dashboard.html');
  const tray = await computer.page('tray.html');

  await dashboard.getByText('Locked on your phone').waitFor();
  await tray.getByText('Nothing is blocked on this computer').waitFor();
  expect(await dashboard.getByText('Blocking on this computer').isVisible()).toBe(false);
  await dashboard.getByText('Open grocery list').waitFor();
  // Given as a string because tarnwick exists only in that window. evaluate waits for the result
  // if it is a promise.
  expect(await dashboard.evaluate('tarnwick.unlinkComputer()')).toEqual({ ok: true });
  await dashboard.getByText('Not linked yet').waitFor();
  // The list was visible before the unlinking, so its going shows that the account's things leave
  // with the link.
  await dashboard.getByText('Open grocery list').waitFor({ state: 'hidden' });
});

test('what a user did not allow is not said to happen, and can be asked for again', async () => {
  const account = await brovik.createAccount();
  const { token } = account;
  // This mode names an app but no sites, which is why the dashboard speaks of the default sites
  // below.
  const modes = [{ id: 'default', name: 'Focus', macApps: ['Solitaire'] }];
  await brovik.call('PATCH /lock/settings', { modes, macTimelapse: { screen: true, camera: false } }, token);
  const computer = await brovik.startLinkedComputer(account);
  const dashboard = await computer.page('dashboard.html');
  const tray = await computer.page('tray.html');
  // Read anew at each call, so that it can be polled.
  const hosts = () => readFileSync(join(computer.userData, 'hosts'), 'utf8');
  const screen = dashboard.locator('#filming').getByLabel('Screen');

  await brovik.call('POST /lock/toggle', { locked: true }, token);
  // Two questions, both turned down: first the filming, then the closing of the sites. The
  // dashboard has to own up to each.
  await computer.answer('Not this time');
  await computer.answer('Cancel');
  await dashboard.getByText('The sites are open: Brovik was not allowed to close them.').waitFor();
  await dashboard.getByText('Not filmed').waitFor();

  // The refresh asks for the sites alone. Filming stays off until its own switch is clicked.
  await tray.getByText('Refresh now').click();
  await computer.answer('Run');
  await dashboard.getByText('Blocking on this computer').waitFor();
  await dashboard.getByText(/^The default sites are blocked too: instagram\.com, /).waitFor();
  expect(hosts()).toContain('instagram.com');

  expect(await screen.isChecked()).toBe(false);
  await screen.click();
  await computer.answer('Film');
  await dashboard.getByText('Filming', { exact: true }).waitFor();

  // A double click must lead to one question, so a single answer settles it, and none of the five
  // unlocks is spent.
  await tray.getByText('Emergency unlock · 5 left').dblclick();
  await computer.answer('Stay locked in');
  const { state } = await brovik.call<LockResult>('GET /lock', undefined, token);
  expect(state).toMatchObject({ shouldLock: true, emergencyUnlocksRemaining: 5 });
  await tray.getByText('Emergency unlock · 5 left').click();
  // Two answers again: one confirms the unlock, the other lets the computer open the sites.
  await computer.answer('Unlock');
  await computer.answer('Run');
  await expect.poll(hosts).not.toContain('instagram.com');
});
