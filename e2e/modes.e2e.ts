/*
 * Drives the lock's mode pages in a browser against a started backend, and checks changes both on
 * the page and in what `GET /lock` answers. One backend serves both tests; a new account in each
 * keeps their modes apart. The first test puts the server's answer through
 * `resolveActiveModeLists`, so it judges the lists that are enforced and not the raw settings. A
 * click comes back before its change is stored, so the server is polled until it agrees.
 */
import type { LockResult } from '@brovik/shared';
import type { Page } from 'playwright-core';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { resolveActiveModeLists } from '../app/src/enforcement/lock-poll';
import { type Brovik, holdAnswers, startBrovik } from './harness';

let brovik: Brovik;
beforeAll(async () => {
  brovik = await startBrovik();
});
// When the start fails, `brovik` is never set; the `?.` keeps the teardown from adding an error of
// its own.
afterAll(() => brovik?.close());

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name });

test('what is added to a mode in quick succession is blocked on the computer', async () => {
  const session = await brovik.createAccount();
  /** What the companion makes of the lock that it polls. */
  const onComputer = async () => {
    const lock = await brovik.call<LockResult>('GET /lock', undefined, session.token);
    return resolveActiveModeLists(lock, { blockedSites: [], blockedApps: [] });
  };
  const page = await brovik.openAs(session, '/lock/sites/default');
  await button(page, 'YouTube').waitFor();
  // Read before the first click: the expected set is built on whatever the new account's mode
  // blocks already.
  const before = await onComputer();

  // A slow answer to the first change comes back when the others are long made.
  const answer = await holdAnswers(page, '**/lock/settings');
  await button(page, 'Snapchat').click();
  await button(page, 'LinkedIn').click();
  const field = page.getByPlaceholder(/^Add a site/);
  await field.fill('https://www.News.Example.com/today?id=1');
  await field.press('Enter');
  await field.fill('two words');
  await field.press('Enter');
  await page.getByText('news.example.com', { exact: true }).waitFor();
  answer();
  const changed = new Set([...before.sites, 'snapchat.com', 'linkedin.com', 'news.example.com']);
  // Sets compare without order but exactly: a change undone by the late first answer fails here,
  // and so does one site too many.
  await expect.poll(async () => new Set((await onComputer()).sites)).toEqual(changed);

  await button(page, 'Remove news.example.com').click();
  await page.getByText('news.example.com', { exact: true }).waitFor({ state: 'detached' });
  await expect.poll(async () => (await onComputer()).sites).not.toContain('news.example.com');
});

test('a mode is made, named, made strict, chosen and deleted', async () => {
  const session = await brovik.createAccount();
  const lock = () => brovik.call<LockResult>('GET /lock', undefined, session.token);
  const page = await brovik.openAs(session, '/lock/modes');
  await button(page, 'New mode').click();
  await button(page, 'Rename').click();
  // The keys go to whatever has the focus, so Rename has to put it in the field. The spaces around
  // the name must not be stored: looking up the heading overlooks them, the comparison with the
  // server's name further down does not.
  await page.keyboard.type(' Deep work ');
  await page.keyboard.press('Enter');
  await page.getByRole('heading', { name: 'Deep work' }).waitFor();
  // The field is gone: the keyboard goes on with what stands in its place.
  await page.locator('[role="tab"]:focus', { hasText: 'Block these' }).waitFor();
  await page.getByRole('tab', { name: 'Allow only these' }).click();
  await page.getByRole('switch', { name: 'Strict' }).click();
  await page.getByRole('switch', { name: 'Strict', checked: true }).waitFor();
  await button(page, 'Back').click();

  const card = page.getByRole('radio', { name: 'Deep work. Nothing blocked yet' });
  await card.press('Enter');
  await page.getByRole('radio', { name: /^Deep work/, checked: true }).waitFor();
  const chosen = async () => {
    const { settings } = await lock();
    return settings.modes.find(({ id }) => id === settings.activeModeId);
  };
  await expect.poll(chosen).toMatchObject({ name: 'Deep work', blockMode: 'allowlist' });

  // The lock is switched past the page, which is why a reload follows. `isDisabled` and `count`
  // then need the card to be there first, as `count` does not wait.
  await brovik.call('POST /lock/toggle', { locked: true, anytime: true }, session.token);
  await page.reload();
  await card.waitFor();
  expect([await card.isDisabled(), await button(page, 'More for Deep work').count()]).toEqual([true, 0]);
  await brovik.call('POST /lock/toggle', { locked: false }, session.token);
  await page.reload();

  await button(page, 'More for Deep work').click();
  await button(page, 'Delete').click();
  await page.getByRole('alertdialog', { name: /^Delete Deep work\?/ }).waitFor();
  await button(page, 'Delete').last().click();
  await card.waitFor({ state: 'detached' });
  // Deleting the chosen mode moves the choice back to `default`. `toMatchObject` wants arrays of
  // equal length, so exactly one mode may be left.
  await expect
    .poll(async () => (await lock()).settings)
    .toMatchObject({ activeModeId: 'default', modes: [{ id: 'default' }] });
});
