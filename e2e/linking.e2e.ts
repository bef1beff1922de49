import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { type Brovik, startBrovik } from './harness';

let brovik: Brovik;
beforeAll(async () => {
  brovik = await startBrovik();
});
afterAll(() => brovik?.close());

test('a computer is linked from the phone, follows its lock-in, and is unlinked after it', async () => {
  const computer = await brovik.startComputer();
  const settings = await computer.page('settings.html');
  const code = settings.getByText(/^[A-Z2-9]{4}-[A-Z2-9]{4}$/);
  await code.waitFor();

  const account = await brovik.createAccount();
  const phone = await brovik.openAs(account, '/lock/mac-link');
  await phone.getByLabel('Code from your computer').fill((await code.innerText()).toLowerCase());
  await phone.getByRole('button', { name: 'Link computer' }).click();
  await phone.getByRole('button', { name: "It's my computer, link it" }).click();
  await phone.getByText('Your computer is linked').waitFor();
  await settings.getByText(`Synced as ${account.userId}`).waitFor();
  await computer.page('dashboard.html');

  const tray = await computer.page('tray.html');
  const change = async (request: string, body: object, shown: string, timeout?: number) => {
    await brovik.call(request, body, account.token);
    await tray.getByText(shown, { exact: true }).waitFor({ timeout });
  };
  const allow = async () => (await computer.page('dialog.html')).getByRole('button', { name: 'Run' }).click();
  const hosts = () => readFileSync(join(computer.userData, 'hosts'), 'utf8');
  const unlink = async () => {
    await settings.getByRole('button', { name: 'Unlink this computer' }).click();
    await settings.getByRole('button', { name: 'Click again to unlink' }).click();
  };

  await change('POST /lock/toggle', { locked: true, anytime: true }, 'Pause lock-in', 2000);
  await allow();
  await expect.poll(hosts).toContain('youtube.com');
  const endsAt = new Date(Date.now() + 30 * 60_000).toISOString();
  await change('POST /v2/lock/timer', { endsAt }, 'Locked · 30 min left');
  await change('POST /v2/lock/pause', {}, 'Paused. Your apps stay blocked.');
  await change('POST /v2/lock/title', { title: 'Tax return' }, 'Resume lock-in');
  await expect
    .poll(() => settings.evaluate('tarnwick.getLock().then(({ settings }) => settings.manualLockTitle)'))
    .toBe('Tax return');

  await unlink();
  await settings.getByText('End this lock first, then unlink.').waitFor();

  await change('POST /lock/toggle', { locked: false }, 'Lock in');
  await allow();
  await expect.poll(hosts).not.toContain('youtube.com');
  await unlink();
  await code.waitFor();
  await tray.getByText('Not linked. Open Settings for a code').waitFor();

  await phone.goto(`${brovik.backend.url}/lock/mac`);
  await phone.getByText('No computer yet').waitFor();
});
