import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import type { Page } from 'playwright-core';
import { afterAll, beforeAll, describe, expect, test } from 'vitest';
import { fillAccount } from './filled-account';
import { type Brovik, focusBlock, startBrovik } from './harness';
import { cutRings, overflowing, screenFaults } from './screen-faults';

/*
 * Every route of the full app, by its file, so that a new one is in it from its first day. One tab's alone:
 *   npx vitest run --config e2e/vitest.config.ts screens -t /gym
 * What a route with parameters opens with is in filled-account, beside what fills its tab. With SCREENSHOTS=folder in
 * the environment, each screen leaves a picture there.
 */

const ROUTES = 'apps/mobile/app';
/** Of development builds. */
const LEFT_OUT = ['/gallery'];

/** Addresses that lead on at once. To the screens among them other tests work their way, and look there. */
const LEADING_ON = [
  '/',
  '/fuel/photo',
  '/invite',
  '/join',
  '/lock/emergency',
  '/lock/timelapse',
  '/nutrition',
  '/squad/photos',
  '/squad/ping',
  '/start',
  // Nobody has asked, and no task's lock has ended.
  '/lock/task-done',
  ...['', '/fuel', '/gym', '/lock', '/squad', '/you'].map((tab) => `${tab}/screen-time-ask`),
];

const routes = readdirSync(ROUTES, { recursive: true, encoding: 'utf8' })
  .filter((file) => /(^|\/)[^_+/][^/]*\.tsx$/.test(file))
  .map((file) =>
    `/${file.replace(/\.tsx$/, '')}`.replace(/\/\([^/]+\)/g, '').replace(/(?<=.)\/index$|index$/, ''),
  )
  .filter((route) => !LEFT_OUT.includes(route))
  .sort();

const SMALL_PHONE = { width: 320, height: 640 };
const PHONE = { width: 390, height: 844 };
const WINDOW = { width: 440, height: 860 };
const { SCREENSHOTS } = process.env;
/** The app holds a part that loads back for up to 300 ms, so that parts don't flicker in one by one. */
const QUIET_MS = 350;
declare global {
  /** Waits until nothing has come or gone on the page for a while. */
  var drawn: (quietMs: number) => Promise<void>;
}

const clock = { behind: 0 };
let brovik: Brovik;
let account: Awaited<ReturnType<typeof fillAccount>>;
/** Those that no test uses at the moment. */
const tabs: Tab[] = [];

beforeAll(async () => {
  brovik = await startBrovik({ now: () => Date.now() - clock.behind });
  account = await fillAccount(brovik, clock);
});
afterAll(() => brovik?.close());

interface Tab {
  page: Page;
  /** What the console has said since it was last asked. */
  said: () => string[];
  /** Waits until the screen has drawn what it asked the backend for. */
  settled: () => Promise<void>;
}

async function openTab(): Promise<Tab> {
  const page = await brovik.openAs(account.session, '/lock', { viewport: PHONE, reducedMotion: 'reduce' });
  let lines: string[] = [];
  let underWay = 0;
  let lastMove = Date.now();
  const move = (by: number) => () => {
    underWay += by;
    lastMove = Date.now();
  };
  page.on('request', move(1));
  page.on('requestfinished', move(-1));
  page.on('requestfailed', move(-1));
  page.on('console', (message) => {
    if (['error', 'warning'].includes(message.type()))
      lines.push(`console: ${message.text()} (${message.location().url})`);
  });
  page.on('pageerror', (error) => lines.push(`error: ${error.message}`));
  const settled = async () => {
    const until = Date.now() + 10_000;
    const isBusy = () => underWay > 0 || Date.now() - lastMove < QUIET_MS;
    do {
      await page.evaluate((ms) => drawn(ms), QUIET_MS);
    } while (isBusy() && Date.now() < until);
  };
  // Also under the sheet that asks about the account's unposted film.
  await focusBlock(page).waitFor({ state: 'attached', timeout: 90_000 });
  await page.evaluate(() => {
    let changedAt = performance.now();
    new MutationObserver(() => {
      changedAt = performance.now();
    }).observe(document, { childList: true, subtree: true });
    window.drawn = async (quietMs) => {
      while (performance.now() - changedAt < quietMs) await new Promise((later) => setTimeout(later, 25));
    };
  });
  await settled();
  return {
    page,
    settled,
    said() {
      const said = new Set(lines);
      lines = [];
      return [...said];
    },
  };
}

/** Goes there as the browser's own buttons do, which is quicker than to load the app anew. */
const go = (page: Page, address: string) =>
  page.evaluate((to) => {
    history.pushState(null, '', to);
    dispatchEvent(new PopStateEvent('popstate'));
  }, address);

/** Whether the address has opened, and not what the app shows in its place. */
function whereabouts(page: Page, address: string): string[] {
  const at = decodeURI(new URL(page.url()).pathname);
  const [path = ''] = address.split('?');
  return at.startsWith(path) || LEADING_ON.includes(address) ? [] : [`it leads on to ${at}`];
}

async function faultsAt({ page, said, settled }: Tab, address: string): Promise<string[]> {
  said();
  await page.setViewportSize(PHONE);
  await go(page, address);
  await settled();
  const led = whereabouts(page, address);
  let faults = await screenFaults(page);
  if (faults.length > 0) {
    // On a busy machine a screen can stand half loaded for longer than it is quiet.
    await page.waitForTimeout(2000);
    await settled();
    faults = await screenFaults(page);
  }
  if (SCREENSHOTS) {
    await page.getByText('The climb starts now.').first().waitFor({ state: 'detached' });
    await page.screenshot({
      path: join(SCREENSHOTS, `${address.replace(/\W+/g, '-').slice(1, 80) || 'home'}.png`),
    });
  }
  faults.push(...(await cutRings(page)));
  for (const size of [SMALL_PHONE, WINDOW]) {
    await page.setViewportSize(size);
    // Some parts follow a new width only once they have measured it.
    if ((await overflowing(page)).length > 0) await page.waitForTimeout(500);
    faults.push(...(await overflowing(page)));
  }
  return [...led, ...faults, ...said()];
}

describe.concurrent('every screen opens, and is sound', () => {
  test.each(routes)('%s', async (route) => {
    const listed = account.addresses[route];
    expect(
      listed ?? !route.includes('['),
      `${route} needs an address: add it to e2e/filled-account`,
    ).toBeTruthy();
    let tab = tabs.pop() ?? (await openTab());
    for (const address of [listed ?? route].flat()) {
      let faults = await faultsAt(tab, address);
      if (faults.some((fault) => /no answer/.test(fault))) {
        // The machine was too busy to answer in time, and the screen says so rightly: once more, from the start.
        await tab.page.context().close();
        tab = await openTab();
        faults = await faultsAt(tab, address);
      }
      expect(faults, address).toEqual([]);
    }
    tabs.push(tab);
  });
});
