/*
 * Runs cardio through its timer and its log, from the gym page and from inside a lifting workout.
 * The first test moves the page's clock forward instead of waiting, and checks that the time done
 * is right after a reload and while another tab is open. The second makes a cardio of its own,
 * puts it before the lifts and ends the workout while it is still going. Both read the workouts
 * back over the API, to check what was stored beside what is shown.
 */
import type { GymWorkoutsResponse } from '@brovik/shared';
import type { Page } from 'playwright-core';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { type Brovik, startBrovik } from './harness';

let brovik: Brovik;
beforeAll(async () => {
  brovik = await startBrovik();
});
afterAll(() => brovik?.close());

/**
 * Strings have to match the whole name, so Start doesn't also find Start Skip the rope; exact has
 * no effect on a regular expression.
 */
const tools = (page: Page) => ({
  button: (name: string | RegExp) => page.getByRole('button', { name, exact: true }),
  /** The big clock, in seconds. */
  clock: async () => {
    // 3:30 gives 60 × 3 + 30 = 210. Text without a colon gives NaN, which fails the comparisons
    // instead of passing as zero.
    const [minutes, seconds] = (await page.getByRole('timer').innerText()).split(':').map(Number);
    return 60 * (minutes ?? Number.NaN) + (seconds ?? Number.NaN);
  },
});

test('intervals keep their time behind other windows, and are logged as what was done', async () => {
  const session = await brovik.createAccount({ name: 'Ana Silva' });
  const friend = await brovik.createAccount();
  const call = <T>(request: string, body?: object) => brovik.call<T>(request, body, session.token);
  await call('POST /friends/request', { friendUserId: friend.userId });
  await brovik.call('POST /friends/request', { friendUserId: session.userId }, friend.token);
  const cardio = [{ planId: 'norwegian_4x4', perWeek: 2 }];
  await call('PUT /v2/gym/program', { programId: 'ppl', startedOn: '2026-03-02', weeks: 8, cardio });

  const page = await brovik.openAs(session, '/gym');
  const { button, clock } = tools(page);
  const row = page.getByRole('button', { name: /Norwegian 4×4.* this week/ });
  await row.click();
  await button('Start').waitFor();
  // Put in before the timer is started, so the start time is already on the clock the test moves.
  await page.clock.install();
  // A double tap starts it too.
  await button('Start').dblclick();
  await button('Pause').waitFor();
  // The warm-up takes ten minutes.
  await page.clock.fastForward('10:30');
  await page.getByText('Hard 1 of 4', { exact: true }).waitFor();
  // Ten minutes of warm-up leave 30 seconds gone from the first four-minute round: 240 − 30 = 210
  // on the clock. The lower bound of 200 leaves room for the time the test itself takes.
  expect(await clock()).toBeGreaterThan(200);
  expect(await clock()).toBeLessThanOrEqual(210);

  // A new start of the app doesn't end it.
  await button('Back').click();
  await page.reload();
  await page.getByRole('button', { name: /^In progress.*Norwegian 4×4/ }).click();
  await page.getByText('Hard 1 of 4', { exact: true }).waitFor();

  await page.getByRole('tab', { name: 'Focus' }).click();
  // Far past the end of the session. The log must still say 40 minutes, not three hours.
  await page.clock.fastForward('03:00:00');
  await page.getByRole('tab', { name: 'Gym' }).click();
  await page.getByText(/4 hard rounds done/).waitFor();
  // The comma is taken as a decimal point. 40 minutes over 4.5 miles is 8.89 minutes a mile, shown
  // as 8:53.
  await page.getByLabel('Distance in miles (optional)').fill('4,5');
  await button('Save').click();
  await page.getByText('8:53').waitFor();

  const [saved] = (await call<GymWorkoutsResponse>('GET /v2/gym/workouts')).workouts;
  expect(saved).toMatchObject({
    activity: 'running',
    durationMin: 40,
    distanceMi: 4.5,
    cardio: [{ rounds: 4 }],
  });
  const took = Date.parse(saved?.endedAt ?? '') - Date.parse(saved?.startedAt ?? '');
  expect(took).toBe(40 * 60_000);
  await button('Back').click();
  await row.filter({ hasText: '1 of 2 this week' }).waitFor();
  await button('History').click();
  await page.getByText(/4\.5 mi · 8:53/).waitFor();
  const friends = await brovik.openAs(friend, '/squad');
  await friends.getByRole('article').filter({ hasText: 'Norwegian 4×4' }).waitFor();

  // One that was logged by mistake goes again.
  await page.getByText(/4\.5 mi · 8:53/).click();
  await button('Delete workout').click();
  await page.getByRole('alertdialog').getByRole('button', { name: 'Delete' }).click();
  await page.getByText('No workouts yet').waitFor();
});

test('cardio of one’s own warms up a lifting workout', async () => {
  const session = await brovik.createAccount();
  const page = await brovik.openAs(session, '/gym/live?empty=1');
  // A low window makes the workout scroll, or the check that the new cardio comes into view would
  // prove little.
  await page.setViewportSize({ width: 390, height: 560 });
  const { button } = tools(page);
  await button('Cancel').click();
  // A workout that nothing came into is none.
  await button('Back').click();
  await button(/^Empty workout/).click();
  await button(/^Bench press/).click();
  await button('Add (1)').click();
  await button(/^Add cardio/).click();
  await button('Warm-up, before lifting').click();
  await button(/^Make your own/).click();
  await page.getByLabel('Name').fill('Skip the rope');
  await page.getByRole('tab', { name: 'Intervals' }).click();
  await button('More Rounds').click();
  await button('Save and add').click();
  // It comes in at the top of the workout, which was scrolled down to add it.
  await expect.poll(async () => (await button('Start Skip the rope').boundingBox())?.y).toBeGreaterThan(0);
  await button('Start Skip the rope').click();
  await button('Log it without the timer').click();
  await page.getByLabel('Minutes').fill('12');
  await page.keyboard.press('Enter');
  await page.getByText('12 min', { exact: true }).waitFor();

  // What is still going isn't dropped with the workout's end.
  await button('Edit').click();
  // Starts the timer of cardio that already has its 12 minutes. Removing it and finishing the
  // workout both ask first, and saying no to either leaves it in place.
  await button('Start').click();
  await button('Pause').waitFor();
  await button('Back').click();
  await button('Remove Skip the rope').click();
  await button('Keep').click();
  await button('Finish').click();
  await button('Back to it').click();
  await button('Finish and log').click();
  await button('Save').click();
  await button('Finish').click();
  await page.waitForURL(/\/gym\/summary/);

  const { workouts } = await brovik.call<GymWorkoutsResponse>(
    'GET /v2/gym/workouts',
    undefined,
    session.token,
  );
  // The 12 minutes typed in stay, though the timer ran for a moment afterwards.
  expect(workouts[0]?.cardio).toMatchObject([{ name: 'Skip the rope', placement: 'warmup', minutes: 12 }]);
  await page.goto(new URL('/gym/cardio', page.url()).href);
  await button('Edit Skip the rope').click();
  await button('Delete').click();
  await page.getByRole('alertdialog').getByRole('button', { name: 'Delete' }).click();
  await button('Edit Skip the rope').waitFor({ state: 'detached' });
});
