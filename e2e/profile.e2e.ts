/*
 * Checks what an account shows to others and what it leaves behind: features switched off, a photo
 * and workouts in a friend's feed, and an account that is deleted. The page makes the change, and
 * a second view confirms it: the API, another device, the friend's feed or the browser's storage.
 * Aborted requests show that a failed change is reported and leaves things as they were. The tests
 * share a backend but make their own accounts.
 */
import type { AuthSession, Features, Privacy } from '@brovik/shared';
import type { Page } from 'playwright-core';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { type Brovik, startBrovik } from './harness';

let brovik: Brovik;
beforeAll(async () => {
  brovik = await startBrovik();
});
afterAll(() => brovik?.close());

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name });
const tab = (page: Page, name: string) => page.getByRole('tab', { name });
const PIXEL =
  'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg==';

/** What a friend's feed holds. */
async function feedOf({ token }: AuthSession) {
  type Feed = { items: { post: { summary: { title?: string } }; author: { avatar?: string } }[] };
  return (await brovik.call<Feed>('GET /v2/squad/feed', undefined, token)).items;
}

test('a feature that is switched off takes its tab away at once, and on the next device', async () => {
  const sam = await brovik.createAccount();
  const page = await brovik.openAs(sam, '/you');
  await button(page, /^Features/).click();
  await tab(page, 'Food').waitFor();
  // The switches are clicked without waiting for the server in between. The poll below wants all
  // four off, so no change may overwrite the one before.
  for (const name of ['Calories', 'Meal prep', 'Water', 'Weight'])
    await page.getByRole('switch', { name }).click();
  await tab(page, 'Food').waitFor({ state: 'detached' });
  const features = async () =>
    (await brovik.call<{ features: Features }>('GET /v2/you/features', undefined, sam.token)).features;
  await expect
    .poll(features)
    .toMatchObject({ calories: false, mealPrep: false, water: false, weight: false });

  // A change that isn't saved says so, and is taken back.
  await page.route('**/v2/you/features', (route) => route.abort());
  // This would switch Water on and bring the Food tab back. As the request is aborted, the tab has
  // to be gone again after the alert.
  await page.getByRole('switch', { name: 'Water' }).click();
  await page.getByRole('alertdialog', { name: "Couldn't save that" }).waitFor();
  await tab(page, 'Food').waitFor({ state: 'detached' });

  // A page opened anew for the same account gets its features from the server, not from the first
  // page.
  const next = await brovik.openAs(sam, '/you');
  await button(next, /^Features/)
    .getByText('4 on')
    .waitFor();
  // `count` does not wait; the text `4 on` has shown before that the features are there.
  expect(await tab(next, 'Food').count()).toBe(0);

  // The build itself has put in what it holds.
  await button(next, 'Licences').click();
  await button(next, /^zustand/).click();
  await next.getByText(/^MIT License/).waitFor();
});

test('friends see the photo and the workouts that they may see', async () => {
  const sam = await brovik.createAccount();
  const ana = await brovik.createAccount({ name: 'Ana Silva' });
  const { code } = await brovik.call<{ code: string }>('GET /referral', undefined, ana.token);
  await brovik.call('POST /v2/squad/friends/link', { ref: code }, sam.token);
  // Both workouts have the same date; the title is sent as `startedAt` too, so they differ in that
  // as well.
  const train = (title: string) =>
    brovik.call('POST /v2/gym/workouts', { date: '2026-03-02', title, startedAt: title }, sam.token);
  const seenBy = async () =>
    (await brovik.call<{ privacy: Privacy }>('GET /v2/you/privacy', undefined, sam.token)).privacy.workouts;

  const page = await brovik.openAs(sam, '/you/privacy');
  await button(page, /^Workouts/).click();
  await button(page, 'Only me').click();
  await button(page, /^Workouts.*Only me/).waitFor();
  // The workout may be sent only once the server has the new setting, or it would be saved under
  // the old one.
  await expect.poll(seenBy).toBe('me');
  await train('Secret squats');
  await button(page, /^Workouts/).click();
  // Without `exact` the name would also match longer ones that contain it, such as a row that ends
  // in Friends.
  await page.getByRole('button', { name: 'Friends', exact: true }).click();
  await button(page, /^Workouts.*Friends/).waitFor();
  await expect.poll(seenBy).toBe('friends');
  await train('Open presses');
  // The first workout stays hidden although the setting is Friends by now: what counts is the
  // setting at the time it was saved. `toEqual` allows no second title.
  expect((await feedOf(ana)).map(({ post }) => post.summary.title)).toEqual(['Open presses']);

  await tab(page, 'Profile').click();
  // The wait for the file chooser starts before the click that opens it. The file is handed over
  // from memory, so none is needed on the disk.
  const choosePhoto = async (buffer: Buffer) => {
    await button(page, 'Add a profile photo').click();
    const choosing = page.waitForEvent('filechooser');
    await button(page, 'Choose from library').click();
    await (await choosing).setFiles({ name: 'me.png', mimeType: 'image/png', buffer });
  };
  // Name and type say PNG but the bytes are no picture, so the page can find out only by opening
  // it. The question with Allow comes with this first choice; the second goes through without it.
  await choosePhoto(Buffer.from('no picture'));
  await button(page, 'Allow').click();
  await page.getByText("That photo can't be opened here. Pick another one.").waitFor();
  await button(page, 'OK').click();
  await choosePhoto(Buffer.from(PIXEL, 'base64'));
  await button(page, 'Change your profile photo').click();
  const avatar = (await feedOf(ana))[0]?.author.avatar;
  expect(avatar).toBeTruthy();
  await button(page, 'Remove photo').click();
  await button(page, 'Add a profile photo').waitFor();
  await expect.poll(async () => (await feedOf(ana))[0]?.author.avatar).toBeUndefined();
});

test('a deleted account is gone, and its phone number begins anew', async () => {
  const phone = '5554445555';
  const { token, userId } = await brovik.createAccount();
  await brovik.call('POST /auth/phone/start', { phone });
  // Ties the number to the account that exists already, so that signing in on the page leads to
  // that account and not to a new one.
  await brovik.call('POST /channel/phone/verify', { phone, code: brovik.codeFor(phone) }, token);

  const page = await brovik.open('/login');
  const signIn = async () => {
    await button(page, 'Continue with phone').click();
    await page.getByLabel('Phone number').fill(phone);
    await page.keyboard.press('Enter');
    await page.getByText(/^Sent to/).waitFor();
    // Read only after the page says that a code was sent: earlier, this could still be the code of
    // a previous sign-in.
    await page.getByLabel('6-digit code').fill(brovik.codeFor(phone));
    await page.keyboard.press('Enter');
  };
  const erase = async () => {
    await button(page, 'Delete account').click();
    await button(page, 'Delete everything').click();
  };
  await signIn();
  await tab(page, 'Profile').click();

  // The first attempt to delete fails on its way. The page must say so and stay signed in, with
  // the name still on show, before the route is lifted and the second attempt goes through.
  await page.route('**/me', (route) => route.abort());
  await erase();
  await page.getByText("Couldn't delete your account").waitFor();
  await button(page, 'OK').click();
  await page.getByText('Sam Rivers').waitFor();
  await page.unroute('**/me');

  await erase();
  await button(page, 'Start').waitFor();
  // Looks through everything in the browser's storage, whatever its key. It is polled, as the
  // clearing may end after the Start button shows.
  await expect
    .poll(() => page.evaluate(() => JSON.stringify(localStorage)))
    .not.toMatch(new RegExp(`Sam Rivers|${userId}`));
  await button(page, 'I already have an account').click();
  await signIn();
  // The account that was there had done with the questions.
  await page.getByText(/^No account is set up for this number yet/).waitFor();
  await button(page, 'Start').click();
  await page.waitForURL('**/onboarding/goals');
});
