/*
 * Follows check-ins from chosen files to what a friend sees, and a training plan from its making
 * to the running program. The first test works as two accounts in two pages and also looks at the
 * photo files the backend has on disk, since sharing has to show in both places. The second goes
 * through the plan's screens and ends with the program as the API gives it. The helper that shares
 * a check-in starts and ends at the list, so it can be called again and again.
 */
import { EXERCISE_BY_ID, type GymSummary } from '@brovik/shared';
import type { Page } from 'playwright-core';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { scoreFiles } from './check-in-photos';
import { PHOTO } from './filled-account/person';
import { type Brovik, startBrovik } from './harness';
import { screenFaults } from './screen-faults';

let brovik: Brovik;
beforeAll(async () => {
  brovik = await startBrovik();
});
afterAll(() => brovik?.close());

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name });

/** From the list of check-ins to the scores of a new one, whose photos are files. */
async function checkIn(page: Page, colors: string[]) {
  await button(page, 'New scan').first().click();
  await button(page, 'Start').click();
  await scoreFiles(page, colors);
}

/** Opens the newest check-in from the list, shares it so and goes back. */
async function share(page: Page, level: string) {
  await button(page, /With photos|Scores|Private/)
    .first()
    .click();
  await page.getByRole('tab', { name: level, exact: true }).click();
  // Private is taken at once; the other levels first ask how far the choice goes, and that has to
  // be answered before Done.
  if (level !== 'Private') await button(page, 'Just this time').click();
  await button(page, 'Done').click();
  await button(page, /^Compare two scans/).waitFor();
}

test('two check-ins from files are compared, and a friend and the disk have what is shared of them', async () => {
  const [ana, ben] = [await brovik.createAccount({ name: 'Ana Silva' }), await brovik.createAccount()];
  await brovik.call('POST /friends/request', { friendUserId: ben.userId }, ana.token);
  await brovik.call('POST /friends/request', { friendUserId: ana.userId }, ben.token);

  const page = await brovik.openAs(ana, '/gym/scan');
  await checkIn(page, ['navy', 'teal', 'olive', 'maroon']);
  await button(page, 'Allow').click();
  await page.getByText('First scan', { exact: true }).waitFor();
  await button(page, 'Save scan').click();
  await checkIn(page, ['red', 'green', 'blue', 'gray']);
  await button(page, 'Save scan').click();

  await button(page, /^Compare two scans/).click();
  await button(page, 'Right side').click();
  // One photo from each check-in: the right side is picked once and both halves of the comparison
  // follow.
  await expect
    .poll(() => page.getByRole('img', { name: /right side photo, kept on this device/ }).count())
    .toBe(2);
  expect(await screenFaults(page)).toEqual([]);
  await page.goBack();

  // Full screen the arrows turn the pages, and Tab stays at the one on show.
  await button(page, 'See all photos').click();
  await button(page, /Front photo/)
    .first()
    .press('Enter');
  await page.getByRole('dialog').waitFor();
  // The page on show starts at 64 pixels. The position is polled because it may settle after the
  // key, and Tab must leave it there instead of scrolling a neighbour in.
  for (const key of ['ArrowRight', 'Tab']) {
    await page.keyboard.press(key);
    await expect.poll(() => page.getByText(/Left side · 2 of 4/).boundingBox()).toMatchObject({ x: 64 });
  }
  // Matches just while this button has the focus, so Escape is pressed from the page that was
  // turned to, not from the front photo that was opened.
  await button(page, /^Left side photo, 2 of 4/)
    .and(page.locator(':focus'))
    .press('Escape');
  await page.goBack();

  const friend = await brovik.openAs(ben, '/squad');
  const post = friend.getByRole('article').filter({ hasText: 'overall' });
  const photos = friend.getByRole('button', { name: /^(Front|Back) photo/ });
  const seen = async () => {
    await friend.getByRole('tab', { name: 'Focus' }).click();
    await friend.getByRole('tab', { name: 'Friends' }).click();
  };
  await friend.getByRole('tab', { name: 'Friends' }).waitFor();
  expect([await post.count(), brovik.checkInPhotos()]).toEqual([0, []]);

  await share(page, 'Scores');
  await seen();
  await post.waitFor();
  expect([await photos.count(), brovik.checkInPhotos()]).toEqual([0, []]);

  await share(page, 'With photos');
  await seen();
  // The name pattern counts front and back alone, so 2 is one check-in's worth, while the disk has
  // all four sides.
  await expect.poll(() => photos.count()).toBe(2);
  expect(brovik.checkInPhotos()).toEqual(['back', 'front', 'left', 'right']);

  await share(page, 'Private');
  await seen();
  await post.waitFor({ state: 'detached' });
  expect(brovik.checkInPhotos()).toEqual([]);
});

/** Puts the last of the lifts on offer in the place of the plan's first. Answers its name. */
async function swapFirst(page: Page): Promise<string> {
  await button(page, /^Swap /)
    .first()
    .click();
  const other = page.getByRole('dialog').getByRole('button', { name: /, Dumbbells · / });
  // Read before the click, while the dialog's button is there to ask. The label starts with the
  // name: "Goblet squat, Dumbbells · …" gives "Goblet squat".
  const lift = (await other.last().getAttribute('aria-label'))?.split(',')[0] ?? '';
  await other.last().click();
  await button(page, `Swap ${lift}`).waitFor();
  return lift;
}

test('a plan from the lowest scores is changed, started, and is the workout of today', async () => {
  const session = await brovik.createAccount();
  await brovik.call('POST /v2/gym/scans', { date: '2026-03-02', front: PHOTO, back: PHOTO }, session.token);
  const page = await brovik.openAs(session, '/gym/programs');
  await button(page, /^Make one from my latest check-in/).click();
  await button(page, 'Dumbbells').click();
  await button(page, '3 days a week').click();
  await button(page, 'Make my plan').click();
  await page.getByText('3 days a week · up to 60 min · dumbbells').waitFor();

  await button(page, '3 days ▾').click();
  await button(page, '4 days').last().click();
  await page.getByText('4 days a week · up to 60 min · dumbbells').waitFor();
  // Swapped after the change to 4 days and before the start: the lift must still be there in
  // today's workout below.
  const before = await swapFirst(page);
  await button(page, 'Start this plan').click();

  await button(page, 'Start Upper A').waitFor();
  await page.getByText(/Today · week 1/).waitFor();
  await page.getByText(before, { exact: true }).first().waitFor();

  // From now on a change of the plan is one of the program.
  await button(page, 'Program').click();
  await button(page, /^Current · week 1/).click();
  const now = await swapFirst(page);
  expect(await button(page, 'Start this plan').count()).toBe(0);
  // The program holds ids, so the first lift of its first day is turned back into a name. A
  // missing step gives undefined, and the poll goes on until the swap has been stored.
  const firstLift = async () => {
    const { program } = await brovik.call<GymSummary>('GET /v2/gym/summary', undefined, session.token);
    return EXERCISE_BY_ID.get(program?.customDays?.[0]?.exercises[0]?.exerciseId ?? '')?.name;
  };
  await expect.poll(firstLift).toBe(now);
});
