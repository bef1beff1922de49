/*
 * Tests logging food from a photo and from a barcode number, through the page and against the
 * backend's own records. The first test follows one meal from the consent to a friend's feed, the
 * second breaks the connection and uses up the day's photos, and the third types in package
 * numbers. The small helpers wrap what is repeated: pressing a button, waiting for a text,
 * choosing the picture, and calling the API as a given account. Each test makes its own accounts,
 * so the daily count of photos starts fresh.
 */
import { readFileSync } from 'node:fs';
import { type AuthSession, FUEL_PHOTOS_PER_DAY, localDay, type NutritionDay } from '@brovik/shared';
import type { Page } from 'playwright-core';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { type Brovik, pressEnter, startBrovik } from './harness';
import { screenFaults } from './screen-faults';

/**
 * Relative to the working directory, so the tests have to be started from the folder that holds
 * `backend`.
 */
const BOWL = 'backend/src/neighbours/pictures/meal-bowl.jpg';

let brovik: Brovik;

beforeAll(async () => {
  brovik = await startBrovik();
});
afterAll(() => brovik.close());

/**
 * Where several buttons share a name, the last in the page is taken, as with "More Egg", which is
 * both on the photo and in the list.
 */
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true }).last();
const tap = (page: Page, name: string | RegExp) => button(page, name).click();
const see = (page: Page, text: string | RegExp) => page.getByText(text).last().waitFor();

async function upload(page: Page) {
  // Waiting begins before the tap, so the chooser can't open unnoticed.
  const chooser = page.waitForEvent('filechooser');
  await tap(page, 'Upload a photo');
  await (await chooser).setFiles(BOWL);
}
/**
 * Takes the session first and the request second, so that each request can name the type of its
 * own answer.
 */
const askAs =
  ({ token }: AuthSession) =>
  <Answer = unknown>(request: string, body?: object) =>
    brovik.call<Answer>(request, body, token);

const image = readFileSync(BOWL, 'base64');
/**
 * Uses up one of the day's photos without opening a page.
 */
const readOnce = (session: AuthSession) => askAs(session)('POST /v2/fuel/photo', { image });

test('a meal is photographed, corrected and logged, and a friend sees it with its photo', async () => {
  const [ana, ben] = [await brovik.createAccount(), await brovik.createAccount()];
  await askAs(ana)('POST /friends/request', { friendUserId: ben.userId });
  await askAs(ben)('POST /friends/request', { friendUserId: ana.userId });
  const page = await brovik.openAs(ana, '/fuel', { viewport: { width: 1280, height: 800 } });
  await tap(page, 'Snap a meal');

  // Without a yes nothing is sent; a yes is asked for once.
  await upload(page);
  // After a no the next upload asks again. After the yes below, the third upload goes through
  // without a question.
  await tap(page, 'Not now');
  await upload(page);
  await tap(page, 'Allow');
  await see(page, 'Friends see it');
  await page.setViewportSize({ width: 390, height: 844 });
  await tap(page, 'Retake');
  await tap(page, 'Add a note');
  await page.getByLabel('Note', { exact: true }).fill('two eggs and a banana');
  await page.keyboard.press('Enter');
  // Matches only while the button has the focus, so using it checks that closing the note puts the
  // focus back there, once after Enter and once after Tab.
  const noted = button(page, 'Note: two eggs and a banana').and(page.locator(':focus'));
  await pressEnter(noted);
  await page.getByLabel('Note', { exact: true }).press('Tab');
  await noted.waitFor();
  await upload(page);

  // On the photo, and in the list.
  await button(page, 'More Egg').waitFor();
  expect(await screenFaults(page)).toEqual([]);
  await tap(page, 'More Egg');
  await tap(page, 'Adjust');
  await page.getByLabel('Fix or edit').fill('no banana, 100 g of rice');
  await tap(page, 'Update');
  // 100 g of rice were asked for in words, which makes 130 kcal; the next step doubles the grams
  // by hand.
  await tap(page, /^White rice, 130 kcal/);
  await page.getByLabel('Grams', { exact: true }).fill('200');
  await tap(page, 'Done');
  await tap(page, 'Done');
  const calories = page.getByLabel('Calories', { exact: true });
  // Typed over the sum of the ingredients. The day's total and the friend's post must both show
  // this number.
  await calories.fill('237');
  // Runs inside the browser, so it can use only its argument and what the page has. The ring is
  // drawn by the ::after of the nearest element marked for it, or else of the field itself.
  const ring = (field: Element) =>
    getComputedStyle(field.closest('[data-ring]') ?? field, '::after').borderTopWidth;
  expect(await calories.evaluate(ring)).toBe('2px');
  await tap(page, 'Log it');
  await see(page, /^Logged to /);
  await see(page, '237 of 2,500 kcal eaten');

  const { items } = await askAs(ben)<{ items: { post: { id: string; summary: object } }[] }>(
    'GET /v2/squad/feed',
  );
  expect(items[0]?.post.summary).toMatchObject({ title: 'Egg and white rice', kcal: 237, photo: true });
  // The post only says that there is a photo. The picture is fetched apart from it, with Ben's
  // token, straight from the backend without a network.
  const photo = await brovik.backend.app.inject({
    url: `/v2/media/meals/${ana.userId}/${items[0]?.post.id}`,
    headers: { authorization: `Bearer ${ben.token}` },
  });
  expect(photo.headers['content-type']).toBe('image/jpeg');
  await page.close();
});

test('a lost connection loses neither the photo nor the corrections, and the last photo of a day says so', async () => {
  const session = await brovik.createAccount();
  // With 20 photos a day this counts from 19 down to 2, so 18 are used and 2 are left. The page
  // uses one more, which leaves the 1 that it must report.
  for (let left = FUEL_PHOTOS_PER_DAY - 1; left > 1; left--) await readOnce(session);
  const page = await brovik.openAs(session, '/fuel/camera?slot=dinner');
  // The request is stopped in the browser and never reaches the backend, so the failed try doesn't
  // cost a photo.
  const away = (address: string) => page.route(address, (route) => route.abort());
  await away('**/v2/fuel/photo');
  await upload(page);
  await tap(page, 'Allow');
  await see(page, "Couldn't reach Brovik. Check your connection.");
  await page.unroute('**/v2/fuel/photo');
  await tap(page, 'Try again');
  await see(page, '1 of 20 photos left today');

  await tap(page, 'More');
  await see(page, '1½');
  // Kept from before the failed logging, to compare with what is stored in the end.
  const kcal = await page.getByLabel('Calories', { exact: true }).inputValue();
  await page.getByRole('switch', { name: 'Friends see it' }).click();
  await away('**/v2/fuel/meals');
  await tap(page, 'Log it');
  await see(page, "Couldn't log it");
  await tap(page, 'OK');
  await page.unroute('**/v2/fuel/meals');
  await tap(page, 'Log it');
  await see(page, 'Logged to Dinner');
  const { meals, totals } = await askAs(session)<NutritionDay>(`GET /nutrition/day/${localDay()}`);
  // One meal exactly: the failed try and the second one must not add up to two.
  expect(meals).toMatchObject([{ slot: 'dinner', source: 'photo' }]);
  // The field puts a comma after the thousands, which Number can't read: "1,180" has to become
  // "1180".
  expect(totals.kcal).toBe(Number(kcal.replace(',', '')));
  expect(await askAs(session)('GET /v2/squad/feed')).toMatchObject({ items: [] });

  // Uses the last photo behind the page's back, so the next upload is refused by the backend's
  // count.
  await readOnce(session);
  await tap(page, 'Add to dinner');
  await upload(page);
  await see(page, 'That was 20 photos today. Search instead.');
  // Trying again can't help before the next day, so it isn't offered.
  expect(await page.getByText('Try again').count()).toBe(0);
  await page.close();
});

test('a package is logged by the number under its barcode', async () => {
  const page = await brovik.openAs(await brovik.createAccount(), '/fuel/scan?slot=snack');
  const code = page.getByLabel('Barcode number');
  // Typed in groups, as printed on a package; the message names the number without the spaces.
  await code.fill('2000 0000 0099 9');
  await tap(page, 'Look it up');
  await see(page, '2000000000999 has no entry. Search for it instead, or scan again.');
  await tap(page, 'Scan again');
  await code.fill('2000000000015');
  await tap(page, 'Look it up');
  await tap(page, 'Add to Snack');
  await see(page, 'Added to Snack · 220 kcal');
  await see(page, '220 of 2,500 kcal eaten');
  await page.close();
});
