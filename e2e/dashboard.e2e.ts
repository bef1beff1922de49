/*
 * Checks the dashboard of a linked computer against the phone page and the backend: a lock-in run
 * from both ends, one that the Block ends, and a recorded day with its exports. One backend serves
 * the three tests, but its clock can be held, which the last test needs so that a made-up day
 * counts as today. That day goes through the companion's own tracker, fed with invented samples,
 * and from there over the API to the dashboard. Each test links a computer to a new account.
 */
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { type LockResult, localDay } from '@brovik/shared';
import type { Page } from 'playwright-core';
import { afterAll, beforeAll, expect, onTestFinished, test, vi } from 'vitest';
import type { Front } from '../app/src/activity/front-window';
import { ProductivityTracker } from '../app/src/activity/tracker';
import type { Companion } from '../app/src/companion';
import { type Brovik, startBrovik } from './harness';

let brovik: Brovik;
/** Where a test holds the backend's clock. */
let held: number | undefined;
beforeAll(async () => {
  // Asked anew on each call, so a test moves the backend's time by setting held; undefined gives
  // the real time back.
  brovik = await startBrovik({ now: () => held ?? Date.now() });
});
afterAll(() => brovik?.close());

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name });

test('a titled lock-in of 25 minutes, run from the computer and from the phone', async () => {
  const account = await brovik.createAccount();
  const computer = await brovik.startLinkedComputer(account);
  const dashboard = await computer.page('dashboard.html');
  const phone = await brovik.openAs(account);
  const onPhone = (name: string | RegExp) => button(phone, name).waitFor();
  const lock = () => brovik.call<LockResult>('GET /lock', undefined, account.token);
  const allow = () => computer.answer('Run');

  await dashboard.evaluate("localStorage.setItem('brovik.lockMinutes', '25')");
  await dashboard.reload();
  await dashboard.getByLabel('What are you working on? (optional)').fill('Pitch deck');
  await dashboard.keyboard.press('Enter');
  await allow();
  await dashboard.getByText(/^Ends at \d+:\d\d [ap]m( tomorrow)?, or when you say\.$/).waitFor();
  const { state, settings } = await lock();
  expect(settings.manualLockTitle).toBe('Pitch deck');
  // With −4 digits the two may differ by less than 5 seconds: half of 10,000 ms.
  expect(Date.parse(state.endsAt ?? '') - Date.parse(state.lockedSince ?? '')).toBeCloseTo(25 * 60_000, -4);
  await onPhone('Pitch deck. Change');

  await button(dashboard, 'Pause').click();
  await dashboard.getByText(/^Paused · 0:0\d$/).waitFor();
  await onPhone('Resume');
  await button(dashboard, 'Resume').click();
  await button(dashboard, 'Pause').waitFor();
  await onPhone('Pause');

  await button(dashboard, /^Pitch deck/).click();
  await dashboard.keyboard.type('Budget');
  await dashboard.keyboard.press('Enter');
  await button(dashboard, /^Budget/).waitFor();
  await onPhone('Budget. Change');

  await button(phone, 'Pause').click();
  await dashboard.getByText(/^Paused · /).waitFor();
  await button(phone, 'Resume').click();
  await button(dashboard, 'Pause').waitFor();
  await button(phone, 'Budget. Change').click();
  await phone.getByRole('textbox').fill('Taxes');
  await phone.keyboard.press('Enter');
  await button(dashboard, /^Taxes/).waitFor();

  // The lock-in's controls go away with it, so the focus has to land on the heading, or someone
  // using the keyboard would lose their place.
  await button(dashboard, 'End').press('Enter');
  await dashboard.locator('h1:focus', { hasText: 'Some sites are closed' }).waitFor();
  await onPhone(/^Block$/);
  // The lock is already over at the backend while the computer still has sites closed; All clear
  // comes after the question there is answered.
  expect((await lock()).state.shouldLock).toBe(false);
  await allow();
  await dashboard.getByText('All clear').waitFor();
});

test('a lock-in that the Block ends: only an emergency unlock ends it here, with a second click', async () => {
  const account = await brovik.createAccount();
  await brovik.call('POST /lock/pair-tag', { tagId: 'block-1' }, account.token);
  const computer = await brovik.startLinkedComputer(account);
  const dashboard = await computer.page('dashboard.html');
  await dashboard.getByText('30m', { exact: true }).click();
  await button(dashboard, 'Lock in').click();
  await dashboard.getByText('End it on your phone with your Block').waitFor();
  // isVisible doesn't wait, so the line before it has to prove that the lock-in is on show.
  expect(await button(dashboard, 'End').isVisible()).toBe(false);

  await (await computer.page('tray.html')).getByText('Open full app…').click();
  const fullApp = await computer.page(/^http:/);
  await fullApp.getByRole('img', { name: /^Ends at/ }).waitFor();
  // Seen without scrolling, above the tab bar.
  const wayOut = await button(fullApp, "Can't reach your Block?").boundingBox();
  const focusTab = await fullApp.getByRole('tab', { name: 'Focus' }).locator('svg').boundingBox();
  expect((wayOut?.y ?? 0) + (wayOut?.height ?? 0)).toBeLessThan(focusTab?.y ?? 0);

  await button(dashboard, 'Emergency unlock · 5 left').click();
  // A locator is looked up when it is used: the click below finds the button only if it still has
  // the second label after the update.
  const second = button(dashboard, 'Click again to unlock');
  await second.waitFor();
  // A result that comes meanwhile leaves it armed.
  await dashboard.evaluate('new Promise((come) => tarnwick.onUpdate(() => come()))');
  await second.click();
  await dashboard.getByText('All clear').waitFor();
  const { state } = await brovik.call<LockResult>('GET /lock', undefined, account.token);
  // Two clicks are one unlock: 5 left becomes 4.
  expect(state).toMatchObject({ shouldLock: false, emergencyUnlocksRemaining: 4 });
});

/** What was in front for how many minutes, from nine in the morning; nothing: nobody was there. */
const DAY: [minutes: number, app?: string, url?: string][] = [
  [90, 'Xcode'],
  [20, 'Google Chrome', 'https://www.youtube.com/watch'],
  [30],
  [60, 'Google Chrome', 'https://github.com/brovik'],
  [40, 'Slack'],
];

/** Records the day as the companion does on macOS, sample by sample, and gives its end. */
async function recordDay(token: string) {
  // The loop below sets this, and the tracker reads it through idleSeconds and read. No app means
  // 600 idle seconds, so nobody is there.
  let front: Partial<Front> = {};
  const app = {
    shell: { idleSeconds: () => (front.app ? 0 : 600), notify() {} },
    store: { load: () => ({ token }) },
    requests: {
      apiAuthed: (method: string, path: string, body: object) =>
        brovik.call(`${method} ${path}`, body, token),
    },
  } as unknown as Companion;
  const tracker = new ProductivityTracker(app, {
    read: async () => ({ app: '', ...front, title: async () => 'A window' }),
    stop() {},
  });
  // Date alone is faked. The requests to the backend need real timers, or the awaited flush might
  // not end.
  vi.useFakeTimers({ toFake: ['Date'], now: new Date().setHours(9, 0, 0, 0) });
  for (const [minutes, app, url] of DAY) {
    front = { app, url };
    // Twelve samples of 5 seconds are one minute, sent off with each twelfth. The 240 minutes of
    // the day end at 13:00.
    for (let sample = 1; sample <= minutes * 12; sample++) {
      vi.setSystemTime(Date.now() + 5000);
      await tracker.sample();
      if (sample % 12 === 0) await tracker.flush();
    }
  }
  // Taken before the real clock is back, or it would be the time of the test run.
  const end = Date.now();
  vi.useRealTimers();
  return end;
}

test('a recorded day shows where the time went, and is exported', async () => {
  const account = await brovik.createAccount();
  const end = await recordDay(account.token);
  held = end;
  // Runs also when the test fails, so the held clock doesn't outlast it.
  onTestFinished(() => {
    held = undefined;
  });
  const computer = await brovik.startLinkedComputer(account);
  const dashboard = await computer.page('dashboard.html');
  const figures = () => dashboard.locator('#figures').innerText();

  await dashboard.getByText('Xcode').waitFor();
  // Xcode's 90 minutes and GitHub's 60 are the 2.5 hours, YouTube's are the 20 minutes; Slack's 40
  // are in neither.
  const shown = /^81\s+Productive\s+2\.5h\s+Distracting\s+20m\s+Deep focus\s+2\.5h$/;
  expect(await figures()).toMatch(shown);
  await dashboard.getByText('This week').click();
  await dashboard.getByText('Your longest stretch of focus was 1 h 30 min').waitFor();
  expect(await figures()).toMatch(shown);

  const save = async (format: string) => {
    const path = join(computer.userData, `report.${format.toLowerCase()}`);
    await button(dashboard, `Export ${format}`).click();
    const dialog = await computer.page('dialog.html');
    await dialog.getByLabel('Save as').fill(path);
    await computer.answer('Save');
    await expect.poll(computer.output).toContain(`reveal ${path}`);
    return readFileSync(path);
  };
  // The address is cut to its host without www, and the line ends in CRLF.
  expect((await save('CSV')).toString()).toContain(
    `${localDay(new Date(end))},Google Chrome,youtube.com,Entertainment,distracting,20\r\n`,
  );
  expect((await save('PDF')).subarray(0, 5).toString()).toBe('%PDF-');
});
