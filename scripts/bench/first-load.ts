import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { sumOf } from '@brovik/shared';
import { createWebServer } from '../../app/src/windows/web-server';
import { firstLoad, MOST_KB } from '../../e2e/first-load';
import { type Brovik, startBrovik } from '../../e2e/harness';
import { buildFullApp, copyFullApp } from '../full-app';
import { marksIn, median } from '../trace-marks';

const RUNS = 7;

/** Texts by which the page shows how far it is. */
const MILESTONES = { 'home shows': 'Routines' };
const STEPS = ['first paint', ...Object.keys(MILESTONES)];

/** A browser keeps the scripts' compiled form from the second start on, and uses it from the third. */
const STARTS = 3;

type Session = Awaited<ReturnType<Brovik['createAccount']>>;

/** Opens the page for the first time and again; says when it showed what. */
async function startOften(brovik: Brovik, session: Session, url: string) {
  const page = await brovik.openAs(session, 'about:blank');
  await page.addInitScript((texts) => {
    performance.mark('start');
    new PerformanceObserver(() => performance.mark('first paint')).observe({ type: 'paint', buffered: true });
    new MutationObserver(() => {
      for (const [name, text] of Object.entries(texts))
        if (!performance.getEntriesByName(name).length && document.body?.textContent?.includes(text))
          performance.mark(name);
    }).observe(document, { childList: true, subtree: true });
  }, MILESTONES);

  const starts: { passed: number; busy: number }[][] = [];
  for (let start = 0; start < STARTS; start += 1) {
    await brovik.browser.startTracing(page, { categories: ['blink.user_timing'] });
    await page.goto(url);
    await page.waitForFunction(
      (steps) => steps.every((step) => performance.getEntriesByName(step).length),
      STEPS,
    );
    starts.push(stepsIn(await brovik.browser.stopTracing()));
    // The browser keeps a script's compiled form a moment after the page has loaded.
    await page.waitForTimeout(2000);
  }
  await page.context().close();
  return starts;
}

/** The time that passed until each step, and the page's main thread's share of it, in milliseconds. */
function stepsIn(trace: Buffer) {
  const marks = marksIn(trace);
  const find = (name: string) => marks.findLast((mark) => mark.name === name) ?? { ts: 0, tts: 0 };
  const start = find('start');
  return STEPS.map(find).map(({ ts, tts }) => ({
    passed: (ts - start.ts) / 1000,
    busy: (tts - start.tts) / 1000,
  }));
}

// The companion's window: the page comes from its web server, and its session with it.
await buildFullApp();
const brovik = await startBrovik();
const folder = mkdtempSync(join(tmpdir(), 'brovik-first-load-'));
const build = join(folder, 'page');
copyFullApp(build, brovik.backend.url);
const port = await createWebServer(build, join(folder, 'ports.json')).start();
const session = await brovik.createAccount();

const runs: Awaited<ReturnType<typeof startOften>>[] = [];
for (let run = 0; run < RUNS; run += 1)
  runs.push(await startOften(brovik, session, `http://127.0.0.1:${port}/`));

const typical = (start: number, step: number) => {
  const all = runs.flatMap((starts) => starts[start]?.[step] ?? []);
  const [passed, busy] = [median(all.map((one) => one.passed)), median(all.map((one) => one.busy))];
  return `${passed.toFixed(0)} ms, ${busy.toFixed(0)} of them busy`;
};
console.table(
  Object.fromEntries(
    STEPS.map((step, index) => [
      step,
      { 'first start': typical(0, index), 'later start': typical(STARTS - 1, index) },
    ]),
  ),
);
const files = await firstLoad(brovik, session);
const kb = sumOf(files, ({ bytes }) => bytes) / 1000;
console.table(files);
console.log(`First load on its way: ${kb.toFixed(0)} kB in ${files.length} files, of ${MOST_KB} at most`);

await brovik.close();
rmSync(folder, { recursive: true, force: true });
// The web server has no end of its own.
process.exit(kb > MOST_KB ? 1 : 0);
