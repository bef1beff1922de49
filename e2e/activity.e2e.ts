/*
 * Plays lock-ins against a backend whose time is a variable here, then checks in a browser what
 * the app makes of them. The first test builds part of a June through calls alone and reads the
 * activity page, by keyboard and by mouse. The second holds the Block on the page itself and
 * follows the question about the current task. Time has to be set before each call or click that
 * depends on it.
 */
import type { AuthSession, FeedPost } from '@brovik/shared';
import type { Page } from 'playwright-core';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { type Brovik, holdBlock, startBrovik } from './harness';
import { IN_INDIA, india } from './india';

const MINUTE = 60_000;
/**
 * JavaScript counts months from 0, so 5 is June, and day 1 is 0 days after its start. Hours are
 * India's.
 */
const june = (day: number, hour: number) => india.onDay(Date.UTC(2026, 5, 1), day - 1, hour * 60);

let brovik: Brovik;
/**
 * The backend reads this through the function it gets below, so an assignment takes effect at its
 * next look at the time.
 */
let now = june(1, 8);

beforeAll(async () => {
  brovik = await startBrovik({ now: () => now });
});
afterAll(() => brovik?.close());

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name });
const toggle = ({ token }: AuthSession, body: object) => brovik.call('POST /lock/toggle', body, token);

/**
 * Leaves the time at the end of the lock-in, so calls have to come in the order of the days.
 * Without a tag it is started as one that can end anywhere.
 */
async function lockIn(session: AuthSession, at: number, minutes: number, tagId?: string) {
  now = at;
  await toggle(session, { locked: true, anytime: !tagId });
  now = at + minutes * MINUTE;
  await toggle(session, { locked: false, tagId });
}

test('a month of lock-ins adds up, and each day tells its minutes', async () => {
  now = june(1, 8);
  const session = await brovik.createAccount();
  // 330 minutes is India's 5 h 30, which decides where midnight falls for the lock-in that begins
  // at 23:00 on the 10th.
  await brovik.call('PATCH /lock/settings', { tzOffsetMinutes: 330 }, session.token);
  await brovik.call('POST /lock/pair-tag', { tagId: 'block-1' }, session.token);
  // Six hours here, 2 h 30 from the 10th and 45 minutes on the 12th make 9 h 15. Seven of the
  // eight end with the tag. The long one crosses midnight, giving the 10th 1 h and the 11th 1 h
  // 30, so the 8th to the 12th are 5 days in a row.
  for (const day of [1, 2, 3, 5, 8, 9]) await lockIn(session, june(day, 9), 60, 'block-1');
  await lockIn(session, june(10, 23), 150, 'block-1');
  await lockIn(session, june(12, 9), 45);
  now = june(12, 18);

  const page = await brovik.openAs(session, '/lock', IN_INDIA);
  // The page has its own clock and would otherwise show the month of the machine it runs on.
  await page.clock.setSystemTime(now);
  await page.getByRole('button', { name: 'Activity', exact: true }).click();
  await page.getByText('9h 15m', { exact: true }).waitFor();
  const text = (await page.locator('[data-page]').last().innerText()).replace(/\s+/g, ' ');
  expect(text).toContain('9h 15m locked 7 on the Block 5 days locked in a row');
  expect(text).toContain('Longest lock 2h 30m Ended on the Block 7 of 8 Emergency unlocks 0 of 5 used');

  const month = page.getByRole('slider', { name: 'Minutes locked each day this month' });
  const figure = () => month.getAttribute('aria-valuetext');
  await month.focus();
  const seen: unknown[] = [];
  // The first arrow only picks today, as no day was chosen yet. Up and down move by a week, and
  // right stays on the 12th because later days can't be chosen.
  for (const key of ['ArrowLeft', 'ArrowLeft', 'ArrowUp', 'ArrowDown', 'End', 'ArrowRight']) {
    await page.keyboard.press(key);
    seen.push(await figure());
  }
  expect(seen).toEqual([
    'Fri, Jun 12 · 45m',
    'Thu, Jun 11 · 1h 30m',
    'Thu, Jun 4 · 0m',
    'Thu, Jun 11 · 1h 30m',
    'Fri, Jun 12 · 45m',
    'Fri, Jun 12 · 45m',
  ]);

  await month.getByText('10', { exact: true }).scrollIntoViewIfNeeded();
  // Measured after scrolling, since the mouse goes to a place in the window; 4 pixels in lands
  // inside the day.
  const box = await month.getByText('10', { exact: true }).boundingBox();
  await page.mouse.move((box?.x ?? 0) + 4, (box?.y ?? 0) + 4);
  await page.getByText('Wed, Jun 10 · 1h', { exact: true }).waitFor();
  await page.mouse.move(5, 5);
  await page.getByText('darker = more locked').waitFor();
});

test('a task is asked about once its lock-in has ended, and done when the user says so', async () => {
  // This page keeps the machine's time, so the backend starts from it too.
  now = Date.now();
  const session = await brovik.createAccount();
  const startTask = (title: string) =>
    brovik.call<{ post: FeedPost }>('POST /v2/squad/tasks', { title }, session.token);
  const current = () =>
    brovik.call<{ task?: FeedPost }>('GET /v2/squad/tasks/current', undefined, session.token);
  const page = await brovik.openAs(session);
  const lockInFor = async (minutes: number) => {
    await holdBlock(page);
    // The lock-in must have begun before the time moves, or its minutes would be lost.
    await button(page, 'End').waitFor();
    now += minutes * MINUTE;
    await button(page, 'End').click();
  };
  const question = (title: string) => page.getByRole('heading', { name: `Did you finish "${title}"?` });

  const { post } = await startTask('Draft the report');
  await lockInFor(45);
  await question('Draft the report').waitFor();
  await page.getByText('Unlocked · 45 min').waitFor();
  // Marked done on the computer, the question goes away by itself.
  await brovik.call(`PATCH /v2/squad/tasks/${post.id}`, { status: 'done' }, session.token);
  await question('Draft the report').waitFor({ state: 'detached' });

  await startTask('Clean the garage');
  await lockInFor(90);
  await page.getByText('Unlocked · 1 h 30 min').waitFor();
  await button(page, 'Done · post it').click();
  await question('Clean the garage').waitFor({ state: 'detached' });
  // The click returns before the backend has the change, so it is asked until no task is current.
  await expect.poll(current).toEqual({});

  await lockInFor(5);
  await button(page, /^Block$/).waitFor();
  // A question that never comes can't be waited for, so it gets a second in which to appear.
  await page.waitForTimeout(1000);
  expect(await page.getByRole('heading', { name: /^Did you finish/ }).count()).toBe(0);
});
