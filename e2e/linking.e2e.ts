/*
 * Tests how a desktop app is linked to an account and then follows the lock-ins of the phone. One
 * long test plays a single story, and each part needs the state that the part before it left:
 * link, lock, pause, a refused unlinking, the end of the lock, unlinking, and linking to another
 * account and back. The phone is a browser page, while the computer shows its settings, tray and
 * dashboard as pages of their own. Whether sites are blocked is read from the hosts file in the
 * computer's data folder.
 */
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { AuthSession } from '@brovik/shared';
import type { Page } from 'playwright-core';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { type Brovik, holdBlock, startBrovik } from './harness';

let brovik: Brovik;
beforeAll(async () => {
  brovik = await startBrovik();
});
afterAll(() => brovik?.close());

const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click();

test('a computer is linked from the phone, follows its lock-in, and is unlinked after it', async () => {
  const computer = await brovik.startComputer();
  const settings = await computer.page('settings.html');
  // The locator looks the code up anew at each use, so after an unlinking the same constant gives
  // the code shown then.
  const code = settings.getByText(/^[A-Z2-9]{4}-[A-Z2-9]{4}$/);
  await code.waitFor();

  const account = await brovik.createAccount();
  const phone = await brovik.openAs(account);
  await press(phone, 'Link your computer');
  // Typed in small letters, since a person may not copy the capitals.
  await phone.getByLabel('Code from your computer').fill((await code.innerText()).toLowerCase());
  await press(phone, 'Link computer');
  await press(phone, "It's my computer, link it");
  await phone.getByText('Your computer is linked', { exact: true }).waitFor();
  await press(phone, 'Done');
  await phone.getByRole('button', { name: 'Your computer locks with your phone' }).waitFor();
  await settings.getByText('Synced with your account').waitFor();
  await computer.page('dashboard.html');

  const tray = await computer.page('tray.html');
  const shows = (text: string) => tray.getByText(text, { exact: true }).waitFor();
  // Answers the computer's prompt. It is needed when the block starts and again when it ends,
  // before the hosts file can be expected to change.
  const allow = () => computer.answer('Run');
  // Read from the disk at each call, so that a poll sees the file change.
  const hosts = () => readFileSync(join(computer.userData, 'hosts'), 'utf8');
  const title = () =>
    settings.evaluate('tarnwick.getLock().then(({ settings }) => settings?.manualLockTitle)');
  // The first press only changes the button's words, and the second one, under the new name,
  // unlinks.
  const unlink = async () => {
    await press(settings, 'Unlink this computer');
    await press(settings, 'Click again to unlink');
  };

  await holdBlock(phone);
  await phone.getByText('Locked in for').waitFor();
  await shows('Pause lock-in');
  await allow();
  await expect.poll(hosts).toContain('youtube.com');
  // Paused on the phone, and the tray has to offer to resume without being touched.
  await press(phone, 'Pause');
  await shows('Resume lock-in');
  await press(phone, 'What are you working on?');
  await phone.getByRole('textbox').fill('Tax return');
  await press(phone, 'Save');
  await expect.poll(title).toBe('Tax return');

  // The lock is paused at this point and not over, and that is enough to refuse the unlinking.
  await unlink();
  await settings.getByText('End this lock first, then unlink.').waitFor();

  // Ends the lock, which opens the way for the unlinking below.
  await press(phone, 'Block, locked in');
  await shows('Lock in');
  await allow();
  await expect.poll(hosts).not.toContain('youtube.com');
  await tray.getByText('Open full app…').click();
  // Found by its web address, as the full app is served over http while the other pages go by
  // their file names.
  const fullApp = await computer.page(/^http:/);
  await fullApp.getByRole('button', { name: 'Your computer locks with your phone' }).waitFor();
  await unlink();
  await fullApp.waitForURL('**/onboarding');
  await code.waitFor();
  await shows('Not linked. Open Settings for a code');
  // The phone learns of the unlinking when it loads again, and offers to link once more.
  await phone.reload();
  await phone.getByRole('button', { name: 'Link your computer' }).waitFor();

  // Approves through the API whatever code the computer shows at the moment, here without its
  // dash, so no second phone has to be opened.
  const linkTo = async ({ token }: AuthSession) => {
    const approval = { code: (await code.innerText()).replace('-', '') };
    await brovik.call('POST /auth/link/device/approve', approval, token);
  };
  await linkTo(await brovik.createAccount({ name: 'Ana Silva' }));
  await fullApp.getByRole('tab', { name: 'Profile' }).click();
  await fullApp.getByText('Ana Silva').waitFor();

  // Her focus sound doesn't play on for the next account.
  const dashboard = await computer.page('dashboard.html');
  const rain = dashboard.getByRole('radio', { name: 'Rain' });
  await dashboard.getByText('Rain').click();
  // Makes sure that the sound was really on, or the last check would pass without proving a thing.
  expect(await rain.isChecked()).toBe(true);
  // Asks for a new code while the computer is still linked, so this goes from one account to the
  // next without unlinking.
  await press(settings, 'Re-link this computer');
  await linkTo(account);
  await expect.poll(() => rain.isChecked()).toBe(false);
});
