/*
 * Drives the Focus home in a browser and compares it with what the backend says about the lock.
 * The tests share one backend but make their own accounts. They also share `ahead`, which shifts
 * the backend's time, so a test that moves it has to set it back to 0. Some steps go to the
 * backend directly, to act as another device or to prepare a lock before the page opens.
 */
import type { LockResult } from '@brovik/shared';
import type { Page } from 'playwright-core';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { type Brovik, holdBlock, startBrovik } from './harness';
import { screenFaults } from './screen-faults';

let brovik: Brovik;
/** Moves the backend's clock; the page keeps its own. */
let ahead = 0;

beforeAll(async () => {
  // Reads `ahead` at each call, so a test can move the time of a backend that already runs.
  brovik = await startBrovik({ now: () => Date.now() + ahead });
});
afterAll(() => brovik?.close());

/**
 * A plain string also matches part of a longer name. Hence `/^Block$/`, which leaves out "Block,
 * locked in" and "Can't reach your Block?".
 */
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name });

test('a lock-in of an hour: held, named, paused, resumed and ended', async () => {
  const session = await brovik.createAccount();
  const lock = () => brovik.call<LockResult>('GET /lock', undefined, session.token);
  const page = await brovik.openAs(session);

  await button(page, /^Lock length/).click();
  await button(page, 'Done').click();
  await button(page, /^Lock for 1 hr/).waitFor();
  // A hold that slides off the button must not lock. The mouse stays down for 700 ms, but away
  // from the Block.
  await button(page, /^Block$/).hover();
  await page.mouse.down();
  await page.mouse.move(5, 5);
  await page.waitForTimeout(700);
  await page.mouse.up();
  expect((await lock()).state?.manualLock).toBe(false);

  await holdBlock(page);
  await page.getByRole('img', { name: /^Ends at/ }).waitFor();
  const { state } = await lock();
  // A precision of -4 allows a difference of less than 5000 ms, so the lock may be a few seconds
  // off the hour.
  expect(Date.parse(state?.endsAt ?? '') - Date.parse(state?.lockedSince ?? '')).toBeCloseTo(3_600_000, -4);

  await button(page, 'What are you working on?').click();
  await page.getByRole('textbox').fill('Chapter two');
  await page.keyboard.press('Enter');
  await button(page, 'Chapter two. Change').waitFor();

  await button(page, 'Pause').click();
  await page.getByText(/^Paused · /).waitFor();
  // The end is unknown during a pause, so its image has to be gone until the lock-in resumes.
  expect(await page.getByRole('img', { name: /^Ends at/ }).count()).toBe(0);
  await button(page, 'Resume').click();
  await page.getByRole('img', { name: /^Ends at/ }).waitFor();
  // `toMatchObject` compares the length of arrays, so `[{}]` asks for exactly one pause, whatever
  // it holds. Polling gives the changes time to reach the backend.
  await expect
    .poll(async () => (await lock()).settings)
    .toMatchObject({ manualLockTitle: 'Chapter two', manualLockPauses: [{}] });

  await button(page, 'End').click();
  await button(page, /^Block$/).waitFor();
  expect((await lock()).state?.shouldLock).toBe(false);
});

test('a sheet is pulled shut by its grabber', async () => {
  const page = await brovik.openAs(await brovik.createAccount());
  await button(page, /^Lock length/).click();
  const sheet = page.getByRole('dialog');
  await sheet.waitFor();
  // It can be taken once it stands still, as a press waits for.
  await button(page, 'Done').click({ trial: true });
  // Measured after the trial click, because a sheet that still slides in would give a position
  // that is soon wrong.
  const top = await sheet.boundingBox();
  if (!top) throw new Error('No sheet');
  // 7 pixels below the top edge lies the grabber. From there the mouse goes 293 pixels down, in
  // ten moves, so that the sheet sees a drag and not a jump.
  await page.mouse.move(top.x + top.width / 2, top.y + 7);
  await page.mouse.down();
  await page.mouse.move(top.x + top.width / 2, top.y + 300, { steps: 10 });
  await page.mouse.up();
  await sheet.waitFor({ state: 'detached' });
});

test('a paired Block alone ends a lock-in, besides an emergency unlock', async () => {
  const session = await brovik.createAccount();
  // Paired before the page opens, so the home knows from the start that a tag is needed.
  await brovik.call('POST /lock/pair-tag', { tagId: 'block-1' }, session.token);
  const page = await brovik.openAs(session);
  await holdBlock(page);
  await button(page, 'Block, locked in').click();
  await page.getByRole('alertdialog', { name: 'Tap your tag to end' }).waitFor();
  await page.keyboard.press('Escape');
  // With a paired tag the home must offer no plain way out.
  expect(await button(page, 'End').count()).toBe(0);
  expect(await screenFaults(page)).toEqual([]);

  await button(page, "Can't reach your Block?").click();
  const sheet = page.getByRole('dialog', { name: 'Emergency unlock' });
  await sheet.getByText(/^This ends the lock now\. 5 left/).waitFor();
  expect(await screenFaults(page)).toEqual([]);
  // `delay` keeps the key down for 5.2 seconds, so the hold is also tested by keyboard.
  await button(page, 'Hold to unlock').press('Enter', { delay: 5200 });
  await page.getByRole('button', { name: 'Block', exact: true }).waitFor();
  const { state } = await brovik.call<LockResult>('GET /lock', undefined, session.token);
  // The sheet spoke of 5 left, and this unlock uses one.
  expect(state).toMatchObject({ shouldLock: false, emergencyUnlocksRemaining: 4 });

  await holdBlock(page);
  await button(page, "Can't reach your Block?").click();
  await button(page, 'Hold to unlock').waitFor();
  // Unlocks past the page while its sheet is open. The page has to notice, and to leave the sheet
  // for the home.
  await brovik.call('POST /lock/emergency-unlock', {}, session.token);
  await page.getByRole('button', { name: 'Block', exact: true }).waitFor();
  await expect.poll(() => new URL(page.url()).pathname).toBe('/lock');
});

test('a lock-in ends by itself when its time is up, also while the app is closed', async () => {
  const session = await brovik.createAccount();
  // The end is counted from the real time, without `ahead`, so this must be called while `ahead`
  // is 0.
  const lockFor = async (ms: number) => {
    await brovik.call('POST /lock/toggle', { locked: true }, session.token);
    await brovik.call(
      'POST /v2/lock/timer',
      { endsAt: new Date(Date.now() + ms).toISOString() },
      session.token,
    );
  };
  await lockFor(25 * 60_000);
  const page = await brovik.openAs(session);
  await page.getByRole('img', { name: /^Ends at/ }).waitFor();
  // One minute past the end of the 25. The page keeps the real time, so after the reload it can
  // learn from the backend alone that the lock is over.
  ahead = 26 * 60_000;
  await page.reload();
  await button(page, /^Block$/).waitFor();
  ahead = 0;

  await lockFor(25 * 60_000);
  // Installed before the reload, so that the page sets its timers on the clock that the test
  // controls.
  await page.clock.install();
  await page.reload();
  await page.getByRole('img', { name: /^Ends at/ }).waitFor();
  // The backend goes first: when the page's timers fire and it asks, the lock must already be over
  // there.
  ahead = 26 * 60_000;
  await page.clock.fastForward(ahead);
  await button(page, /^Block$/).waitFor();
  ahead = 0;
});

test('without a connection the home says what it does not know, and shows the lock once it is back', async () => {
  const session = await brovik.createAccount();
  await brovik.call('POST /lock/toggle', { locked: true }, session.token);
  const page = await brovik.openAs(session);
  // The page's own address ends in "/lock" too, so navigation goes through and the data requests
  // alone fail.
  await page.route(/\/(lock|me)$/, (route) =>
    route.request().isNavigationRequest() ? route.continue() : route.abort(),
  );
  await page.reload();
  await page.getByText("Couldn't load your lock settings").waitFor();
  // Without an answer the home can't tell whether a computer is linked, so it must not offer to
  // link one.
  expect(await button(page, 'Your computer').count()).toBe(1);
  expect(await button(page, 'Link your computer').count()).toBe(0);
  // Nothing is reloaded from here on: the page has to recover by itself.
  await page.unrouteAll();
  await button(page, 'Block, locked in').waitFor();
});

test('a lock-in that another device has ended is gone as soon as its controls are used', async () => {
  const session = await brovik.createAccount();
  await brovik.call('POST /lock/toggle', { locked: true }, session.token);
  const page = await brovik.openAs(session);
  await button(page, 'Pause').click();
  await button(page, 'Resume').waitFor();
  // Stands for the other device; the page still shows the pause.
  await brovik.call('POST /lock/toggle', { locked: false }, session.token);
  const home = button(page, /^Block$/);
  // On a busy computer the home has looked by itself before the click.
  await Promise.race([button(page, 'Resume').click(), home.waitFor()]);
  // The click may have won the race, and then the home is still to come.
  await home.waitFor();
});
