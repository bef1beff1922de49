import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { AxeResults, RunOptions } from 'axe-core';
import type { Page } from 'playwright-core';
import { afterAll, beforeAll, describe, expect, test } from 'vitest';
import { fillAccount } from './filled-account';
import { type Brovik, startBrovik } from './harness';

/*
 * Every route of the full app, by its file, so that a new one is in it from its first day. One tab's alone:
 *   npx vitest run --config e2e/vitest.config.ts screens -t /gym
 * What a route with parameters opens with is in filled-account, beside what fills its tab. With SCREENSHOTS=folder in
 * the environment, each screen leaves a picture there.
 */

const ROUTES = 'apps/mobile/app';
/** Of development builds. */
const LEFT_OUT = ['/gallery'];

const routes = readdirSync(ROUTES, { recursive: true, encoding: 'utf8' })
  .filter((file) => /(^|\/)[^_+/][^/]*\.tsx$/.test(file))
  .map((file) =>
    `/${file.replace(/\.tsx$/, '')}`.replace(/\/\([^/]+\)/g, '').replace(/(?<=.)\/index$|index$/, ''),
  )
  .filter((route) => !LEFT_OUT.includes(route))
  .sort();

const PHONE = { width: 390, height: 844 };
const WINDOW = { width: 440, height: 860 };
const { SCREENSHOTS } = process.env;
/** The app holds a part that loads back for up to 300 ms, so that parts don't flicker in one by one. */
const QUIET_MS = 350;
declare global {
  /** Waits until nothing has come or gone on the page for a while. */
  var drawn: (quietMs: number) => Promise<void>;
}
const axe = readFileSync('node_modules/axe-core/axe.min.js', 'utf8');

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
  await page.getByRole('button', { name: /^Block/ }).waitFor({ timeout: 90_000 });
  await page.evaluate(axe);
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

/** Serious faults for those who can't see the screen or use a mouse. The palette's own colours are not judged here. */
async function accessibilityFaults(page: Page): Promise<string[]> {
  const options: RunOptions = {
    resultTypes: ['violations'],
    // The latter takes texts in several elements for one long word; `speechless` does its work.
    rules: { 'color-contrast': { enabled: false }, 'label-content-name-mismatch': { enabled: false } },
  };
  const { violations } = await page.evaluate(
    (chosen) => (window as unknown as { axe: { run(o: object): Promise<AxeResults> } }).axe.run(chosen),
    options,
  );
  return violations
    .filter(({ id, impact }) => /serious|critical/.test(impact ?? '') || id === 'landmark-one-main')
    .flatMap(({ id, help, nodes }) => nodes.map(({ html }) => `${id}: ${help}: ${html.slice(0, 300)}`));
}

/** Buttons whose name lacks words that are seen on them: who speaks to the computer says what is to be seen. */
const speechless = (page: Page) =>
  page.evaluate(() => {
    const words = (text: string): string[] => text.toLowerCase().match(/\p{L}{2,}|\d+/gu) ?? [];
    const seen = (element: Element): string[] =>
      [...element.childNodes].flatMap((node) => {
        if (node.nodeType === 3) return words(node.textContent ?? '');
        return node instanceof HTMLElement && node.checkVisibility({ opacityProperty: true })
          ? seen(node)
          : [];
      });
    return [...document.querySelectorAll('button[aria-label], a[aria-label]')]
      .filter((button) => button.checkVisibility({ opacityProperty: true }))
      .flatMap((button) => {
        const name = button.getAttribute('aria-label') ?? '';
        // "Sat" is spoken as "Saturday".
        const isSaid = (word: string) => words(name).some((spoken) => spoken.startsWith(word));
        const missing = seen(button).filter((word) => !isSaid(word));
        return missing.length > 0
          ? [`the button "${name}" is not called by its words: ${missing.join(' ')}`]
          : [];
      });
  });

/** Words and controls that stick out of the page, and not in a list that scrolls sideways. */
const overflowing = (page: Page) =>
  page.evaluate(() => {
    const scrolls = (element: Element | null): boolean =>
      element !== null &&
      ((/auto|scroll/.test(getComputedStyle(element).overflowX) &&
        element.scrollWidth > element.clientWidth + 1) ||
        scrolls(element.parentElement));
    const isShown = (element: Element) =>
      element.checkVisibility({ opacityProperty: true, visibilityProperty: true });
    return [...document.querySelectorAll('body *')]
      .filter((element) => {
        const says = [...element.childNodes].some((node) => node.nodeType === 3 && node.textContent?.trim());
        if (!says && !element.matches('button, input, textarea, [role=button], [role=switch]')) return false;
        const { left, right, width } = element.getBoundingClientRect();
        return width > 0 && (left < -1 || right > innerWidth + 1) && isShown(element) && !scrolls(element);
      })
      .map((element) => `wider than the page (${innerWidth}): ${element.outerHTML.slice(0, 200)}`);
  });

async function faultsAt({ page, said, settled }: Tab, address: string): Promise<string[]> {
  said();
  await page.setViewportSize(PHONE);
  await go(page, address);
  await settled();
  const look = async () => [
    ...(await accessibilityFaults(page)),
    ...(await speechless(page)),
    ...(await overflowing(page)),
  ];
  let faults = await look();
  if (faults.length > 0) {
    // On a busy machine a screen can stand half loaded for longer than it is quiet.
    await page.waitForTimeout(2000);
    await settled();
    faults = await look();
  }
  if (SCREENSHOTS) {
    await page.getByText('The climb starts now.').first().waitFor({ state: 'detached' });
    await page.screenshot({
      path: join(SCREENSHOTS, `${address.replace(/\W+/g, '-').slice(1, 80) || 'home'}.png`),
    });
  }
  await page.setViewportSize(WINDOW);
  return [...faults, ...(await overflowing(page)), ...said()];
}

describe.concurrent('every screen opens, and is sound', () => {
  test.each(routes)('%s', async (route) => {
    const listed = account.addresses[route];
    expect(
      listed ?? !route.includes('['),
      `${route} needs an address: add it to e2e/filled-account`,
    ).toBeTruthy();
    const tab = tabs.pop() ?? (await openTab());
    try {
      for (const address of [listed ?? route].flat())
        expect(await faultsAt(tab, address), address).toEqual([]);
    } finally {
      tabs.push(tab);
    }
  });
});
