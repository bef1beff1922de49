/*
 * Checks that routines lock and unlock on time, and that the pages around them behave when a
 * change fails or Back is pressed. The backend reads its time from `now`, which the first test
 * moves by hand, so a routine starts and ends without any waiting. The page has a clock of its own
 * that must be set separately. `now` is shared by the whole run and stays where the first test
 * leaves it.
 */
import type { LockResult } from '@brovik/shared';
import type { Page, Request } from 'playwright-core';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { type Brovik, pressEnter, startBrovik } from './harness';
import { IN_INDIA, india } from './india';

let brovik: Brovik;
const start = Date.now();
/** The backend's clock. */
let now = start;

beforeAll(async () => {
  // The backend gets a function and not a number, so each later change of `now` counts from its
  // next look at the clock.
  brovik = await startBrovik({ now: () => now });
});
afterAll(() => brovik?.close());

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name });
/**
 * Counts in minutes from midnight: 10:45 is 10 × 60 + 45 = 645. The day is taken from `start`, so
 * all times of the test fall on one day even if midnight passes during the run.
 */
const today = (hour: number, minute: number) => india.onDay(start, 0, hour * 60 + minute);

/**
 * Enter on the hour wheel opens it for typing, and the whole time goes in there, minutes included;
 * a second Enter takes it over.
 */
async function typeTime(page: Page, wheel: string, time: string) {
  await pressEnter(page.getByRole('spinbutton', { name: wheel }));
  await page.keyboard.type(time);
  await page.keyboard.press('Enter');
}

test('a routine locks from its start to its end, and is not changed meanwhile', async () => {
  now = today(9, 59);
  const session = await brovik.createAccount();
  const lock = async () => {
    const { state } = await brovik.call<LockResult>('GET /lock', undefined, session.token);
    return state;
  };
  const page = await brovik.openAs(session, '/lock/schedules', IN_INDIA);
  await page.clock.setSystemTime(now);
  await button(page, 'Add a routine').click();
  await button(page, 'Focus routine').click();
  await page.getByRole('textbox', { name: 'Routine name' }).fill('Morning pages');
  await typeTime(page, 'Starts, hour', '10:00 am');
  await page.getByRole('tab', { name: 'End', exact: true }).click();
  await typeTime(page, 'Ends, hour', '10:00 am');
  // An end equal to the start is refused, and not taken for a whole day.
  await button(page, 'Save routine').click();
  await page.getByRole('alertdialog', { name: /^Pick an end time/ }).waitFor();
  await page.keyboard.press('Escape');
  // Typed without am or pm, it stays in the morning, as the end of the lock at 10:45 shows.
  await typeTime(page, 'Ends, hour', '10:45');
  // A new focus routine has the weekdays chosen, so these two make it every day. Without them the
  // test would fail when run on a weekend.
  for (const day of ['Sunday', 'Saturday']) await button(page, day).click();
  await button(page, 'Save routine').click();
  const row = button(page, /^10:00 am, Morning pages, Every day/);
  await row.waitFor();
  expect((await lock()).shouldLock).toBe(false);

  // The start belongs to the routine: closed at 10:00 sharp, open a minute before. The end does
  // not: at 10:45 the lock is open again.
  now = today(10, 0);
  expect(await lock()).toMatchObject({ shouldLock: true, scheduledOn: true, manualLock: false });
  // Only the backend's clock was moved. This event is what a browser sends when someone returns to
  // the tab, and it gets the page to look at the lock again.
  await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')));
  await row.click();
  await page.getByText('On now. You can change it once it has ended.').waitFor();
  expect([await button(page, 'Save routine').count(), await button(page, 'Delete routine').count()]).toEqual([
    0, 0,
  ]);

  now = today(10, 45);
  expect((await lock()).shouldLock).toBe(false);
  await button(page, 'Back').click();
  await page.reload();
  await row.click();
  await button(page, 'Delete routine').click();
  await page.getByRole('alertdialog', { name: /^Delete this routine\?/ }).waitFor();
  await button(page, 'Delete').last().click();
  await page.getByText('No routines yet').waitFor();
  // The finished routine counts as focus time, from 10:00 to 10:45.
  await page.getByText('Today · 45m').waitFor();
});

test('a routine is switched off in the list, and stays on when that fails', async () => {
  const session = await brovik.createAccount();
  // `enabled` is left out, yet the switch below shows as on: a routine without it counts as
  // switched on.
  const routine = { id: 'a', days: [1], startMinutes: 60, endMinutes: 120 };
  await brovik.call('PATCH /lock/settings', { schedules: [routine] }, session.token);
  const page = await brovik.openAs(session, '/lock/schedules');
  // The state is part of the lookup, so waiting for this locator waits for the switch to turn.
  const toggle = (checked: boolean) => page.getByRole('switch', { name: 'Focus on', checked });
  await page.route('**/lock/settings', (route) => route.abort());
  const ofRoutines = (request: Request) => !!request.postData()?.includes('schedules');
  // The wait has to start along with the click, or the failure could be over before anyone
  // listens. The filter passes over failed requests that don't carry the routines.
  await Promise.all([page.waitForEvent('requestfailed', ofRoutines), toggle(true).click()]);
  await button(page, 'OK').click();
  await toggle(true).waitFor();
  await page.unroute('**/lock/settings');
  await toggle(true).click();
  await toggle(false).waitFor();
  const schedules = async () =>
    (await brovik.call<LockResult>('GET /lock', undefined, session.token)).settings.schedules;
  await expect.poll(schedules).toMatchObject([{ id: 'a', enabled: false, days: [1], startMinutes: 60 }]);
});

test("the browser's Back closes what lies over a page, and only then the page", async () => {
  const page = await brovik.openAs(await brovik.createAccount());
  await button(page, 'Routines').click();
  await button(page, 'Add a routine').click();
  const sheet = page.getByRole('dialog', { name: 'Add a routine' });
  await sheet.waitFor();
  // Playwright waits for the other page, which must not come yet.
  const gone = page.goBack();
  // `gone` is not awaited yet: the first Back only closes the sheet, so it settles with the second
  // one, which really leaves the page. Awaiting it here would hold up the test.
  await sheet.waitFor({ state: 'detached' });
  expect(new URL(page.url()).pathname).toBe('/lock/schedules');
  await page.goBack();
  await gone;
  await page.waitForURL('**/lock');
  // The tabs still know where they are.
  await page.getByRole('tab', { name: 'Friends' }).click();
  await page.waitForURL('**/squad');
});
