/*
 * Checks that choices and deletions reach the places that have something of an account: its other
 * browsers, a friend's open page, the backend's disk and a linked computer's files. The browser
 * tests sign in with a phone number, so that separate browsers can belong to one account, while
 * changes made elsewhere are sent straight to the API. Photos are counted where they are kept, in
 * the browser's own database or in files on disk, since an empty screen wouldn't prove that they
 * are gone.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { AuthSession, ScanShare } from '@brovik/shared';
import type { Page } from 'playwright-core';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { scoreFiles } from './check-in-photos';
import { type Brovik, button, startBrovik } from './harness';

let brovik: Brovik;
beforeAll(async () => {
  brovik = await startBrovik();
});
afterAll(() => brovik?.close());

/** A browser that belongs to nobody, signed in with a phone number. */
async function signedIn(phone: string, path: string): Promise<Page> {
  const page = await brovik.open('/login');
  await button(page, 'Continue with phone').click();
  await page.getByLabel('Phone number').fill(phone);
  await page.keyboard.press('Enter');
  const code = page.getByLabel('6-digit code');
  await code.waitFor();
  await code.fill(brovik.codeFor(phone));
  await page.keyboard.press('Enter');
  // Going on to the path before the tabs show could cut the sign-in off.
  await page.getByRole('tab', { name: 'Focus' }).waitFor();
  await page.goto(new URL(path, brovik.backend.url).href);
  return page;
}

async function accountWith(phone: string, name: string) {
  // The code is asked for here and read in the next line, so the two can't change places.
  await brovik.call('POST /auth/phone/start', { phone });
  const proof = { phone, code: brovik.codeFor(phone) };
  const session = await brovik.call<AuthSession>('POST /auth/phone/verify', proof);
  // With the introduction marked as done, a later sign-in can come straight to the tabs that
  // signedIn waits for.
  await brovik.call('PATCH /profile', { name, onboardingComplete: true }, session.token);
  return session;
}

/** How many photos the browser's database holds. */
const photosIn = (page: Page) =>
  page.evaluate(
    () =>
      new Promise<number>((resolve, reject) => {
        const opening = indexedDB.open('brovik-photos', 1);
        // Runs when the browser has no such database yet. The store made here lets the count
        // answer 0 instead of failing. Its name and the version must match the app's, which would
        // find this database later.
        opening.onupgradeneeded = () => opening.result.createObjectStore('photos');
        opening.onerror = () => reject(opening.error);
        opening.onsuccess = () => {
          const db = opening.result;
          const count = db.transaction('photos').objectStore('photos').count();
          count.onsuccess = () => {
            // A connection left open could hold up the app when it deletes or upgrades the
            // database.
            db.close();
            resolve(count.result);
          };
        };
      }),
  );

async function score(page: Page, colors: string[]) {
  await page.goto(new URL('/gym/scan/upload', brovik.backend.url).href);
  await scoreFiles(page, colors);
}

test('what is chosen and deleted on one device holds on the others, and no photo is left behind', async () => {
  const [ana, ben] = [
    await accountWith('5550000001', 'Ana Silva'),
    await accountWith('5550000002', 'Ben Okafor'),
  ];
  await brovik.call('POST /friends/request', { friendUserId: ben.userId }, ana.token);
  await brovik.call('POST /friends/request', { friendUserId: ana.userId }, ben.token);
  const usual = (checkins: ScanShare) => brovik.call('PATCH /v2/you/privacy', { checkins }, ana.token);
  // Counts at once without waiting, so the expectations poll it. One shared check-in gives 2, its
  // front and its back.
  const shown = (page: Page) => page.getByRole('button', { name: /^(Front|Back) photo/ }).count();

  await usual('photos');
  const [phone, other] = [await signedIn('5550000001', '/gym'), await signedIn('5550000001', '/gym/scan')];
  const friend = await signedIn('5550000002', '/squad');
  await friend.getByRole('tab', { name: 'Friends' }).waitFor();

  // Photos that nobody may read aren't kept.
  await score(phone, ['navy', 'teal', 'olive', 'maroon']);
  await button(phone, 'Not now').click();
  await button(phone, 'Score my check-in').waitFor();
  expect(await photosIn(phone)).toBe(0);

  // The phone has it on the screen that photos are shared; meanwhile that is changed elsewhere.
  await button(phone, 'Score my check-in').click();
  await button(phone, 'Allow').click();
  await phone.getByRole('tab', { name: 'With photos', selected: true }).waitFor();
  // The screen still says With photos here, yet the check-in has to be saved as Private: what the
  // account says at that moment wins over what the page showed.
  await usual('private');
  await button(phone, 'Save scan').click();
  await button(phone, /Private · first scan/).waitFor();
  expect([await photosIn(phone), brovik.checkInPhotos()]).toEqual([4, []]);

  // A friend who has the photos open loses them.
  await button(phone, /Private · first scan/).click();
  await phone.getByRole('tab', { name: 'With photos' }).click();
  await button(phone, 'Just this time').click();
  await button(phone, 'Done').click();
  await friend.reload();
  await expect.poll(() => shown(friend)).toBe(2);
  const [{ id }] = (await brovik.call<{ scans: { id: string }[] }>('GET /v2/gym/scans', undefined, ana.token))
    .scans as [{ id: string }];
  // Changed over the API, and the friend's page isn't reloaded, so it has to follow by itself.
  await brovik.call(`PATCH /v2/gym/scans/${id}`, { share: 'private' }, ana.token);
  await expect.poll(() => shown(friend)).toBe(0);

  // Deleted on the other device, which never had the photos.
  await other.reload();
  await button(other, /Private · .*first scan/).click();
  await button(other, 'Delete this check-in').click();
  await button(other, 'Delete').click();
  await button(other, 'New scan').first().waitFor();
  // The phone took no part in the deletion. It has to learn of it once it loads again, and then
  // clear its own four photos.
  await phone.reload();
  await expect.poll(() => photosIn(phone)).toBe(0);

  await score(phone, ['red', 'green', 'blue', 'gray']);
  await button(phone, 'Save scan').click();
  await button(phone, /Private · first scan/).waitFor();
  expect(await photosIn(phone)).toBe(4);

  // The account goes, and with it what the open phone keeps.
  await brovik.call('DELETE /me', undefined, ana.token);
  // The page stays open and untouched, so it has to notice by itself. That may take long, hence
  // 100 seconds here and 400 for the whole test.
  await phone.getByText('Your account was deleted').waitFor({ timeout: 100_000 });
  await expect.poll(() => photosIn(phone)).toBe(0);
  await button(phone, 'OK').click();
  await button(phone, 'I already have an account').waitFor();
}, 400_000);

test('a browser keeps no photos of who signs out, and says so; later it hears that the account was deleted', async () => {
  const { token, userId } = await accountWith('5550000003', 'Eve Moss');
  const page = await signedIn('5550000003', '/gym');
  await score(page, ['navy', 'teal', 'olive', 'maroon']);
  await button(page, 'Allow').click();
  await button(page, 'Save scan').click();
  await button(page, /Private · first scan/).waitFor();
  expect(await photosIn(page)).toBe(4);
  await page.getByRole('tab', { name: 'Profile' }).click();
  await button(page, /^Switch account/).click();
  await page.getByText(/photos on this device are deleted/).waitFor();
  await button(page, 'Cancel').click();
  await button(page, 'Sign out').click();
  await page.getByText(/photos on this device are deleted/).waitFor();

  await button(page, 'Sign out').last().click();
  await button(page, 'I already have an account').waitFor();
  await expect.poll(() => photosIn(page)).toBe(0);

  // Looks for the account's id in the whole of localStorage. It stays after signing out, which
  // lets the browser find out about the account later; once the deletion is heard of, it goes too.
  const knows = () => page.evaluate((id) => JSON.stringify({ ...localStorage }).includes(id), userId);
  await page.reload();
  await button(page, 'I already have an account').waitFor();
  expect(await knows()).toBe(true);
  // This token comes from another sign-in than the browser's, so it still works after the sign-out
  // there.
  await brovik.call('DELETE /me', undefined, token);
  await page.reload();
  await expect.poll(knows).toBe(false);
});

test('what is deleted leaves nothing on a linked computer, also once its window is closed', async () => {
  const session = await brovik.createAccount();
  const computer = await brovik.startLinkedComputer(session);
  // Reads the folder anew with each call. In latin1 each byte is one character, so the patterns
  // also find their text in binary files.
  const filesWith = (mark: RegExp) =>
    readdirSync(computer.userData, { recursive: true, withFileTypes: true })
      .filter((file) => file.isFile())
      .map(({ parentPath, name }) => join(parentPath, name))
      .filter((path) => mark.test(readFileSync(path, 'latin1')));
  /** Where the app keeps photos, also in what its database has free. */
  const photos = () => filesWith(/JFIF|\/9j\/4AAQ/).filter((path) => path.includes('IndexedDB'));

  const tray = await computer.page('tray.html');
  await tray.getByText('Open full app…').click();
  const page = await computer.page(/^http:/);
  await page.goto(new URL('/gym/scan/upload', page.url()).href);
  await scoreFiles(page, ['navy', 'teal', 'olive', 'maroon']);
  await button(page, 'Allow').click();
  await button(page, 'Save scan').waitFor();
  await expect.poll(() => photos().length).toBe(4);
  await button(page, 'Delete this check-in').click();
  await button(page, 'Delete').click();
  // A browser keeps a file for as long as an object of the page stands for it.
  await expect.poll(() => page.requestGC().then(photos)).toEqual([]);

  await page.goto(new URL('/gym/scan/upload', page.url()).href);
  await scoreFiles(page, ['red', 'green', 'blue', 'gray']);
  await button(page, 'Save scan').click();
  await button(page, /Private · first scan/).waitFor();
  // With the window closed, no page of the full app is left to clear the photos, so the rest of
  // the computer's app has to do it. The four files counted next show that closing alone deletes
  // nothing.
  await page.close();
  expect(photos()).toHaveLength(4);
  await brovik.call('DELETE /me', undefined, session.token);
  await tray.getByText('Your account was deleted.').waitFor();
  // Beside the photos, no file may still name the account by its id.
  await expect.poll(() => [...photos(), ...filesWith(new RegExp(session.userId))]).toEqual([]);
});
