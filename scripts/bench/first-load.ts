import { mkdtempSync, readFileSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { gzipSync } from 'node:zlib';
import { createWebServer } from '../../app/src/windows/web-server';
import { type Brovik, startBrovik } from '../../e2e/harness';
import { buildFullApp, copyFullApp } from '../full-app';

const RUNS = 7;

/** Texts by which the page shows how far it is. */
const MILESTONES = { 'app draws': 'BROVIK', 'tabs are there': 'Friends' };

declare global {
  var milestones: Record<string, number>;
}

type Session = Awaited<ReturnType<Brovik['createAccount']>>;

/** Opens the page with an empty cache, and says when it showed what, and which files it asked for. */
async function load(brovik: Brovik, session: Session, url: string) {
  const page = await brovik.openAs(session, 'about:blank');
  const files = new Set<string>();
  page.on('request', (request) => {
    if (request.url().startsWith(url)) files.add(request.url().slice(url.length) || 'index.html');
  });
  await page.addInitScript((texts) => {
    globalThis.milestones = {};
    new MutationObserver(() => {
      for (const [name, text] of Object.entries(texts))
        if (document.body?.textContent?.includes(text)) milestones[name] ??= performance.now();
    }).observe(document, { childList: true, subtree: true });
  }, MILESTONES);
  await page.goto(url);
  await page.waitForFunction(
    (count) => Object.keys(milestones).length === count,
    Object.keys(MILESTONES).length,
  );
  const times = await page.evaluate(() => ({
    'first paint': performance.getEntriesByName('first-contentful-paint')[0]?.startTime ?? 0,
    ...milestones,
  }));
  await page.context().close();
  return { times: Object.entries(times), files: [...files] };
}

const median = (values: number[]) => values.toSorted((a, b) => a - b)[Math.floor(values.length / 2)] ?? 0;
const gzipped = (file: string) => gzipSync(readFileSync(file)).length;

// The companion's window: the page comes from its web server, and its session with it.
await buildFullApp();
const brovik = await startBrovik();
const folder = mkdtempSync(join(tmpdir(), 'brovik-first-load-'));
const build = join(folder, 'page');
copyFullApp(build, brovik.backend.url);
const port = await createWebServer(build, join(folder, 'ports.json')).start();
const session = await brovik.createAccount();

const loads: Awaited<ReturnType<typeof load>>[] = [];
for (let run = 0; run < RUNS; run += 1) loads.push(await load(brovik, session, `http://127.0.0.1:${port}/`));

const { times = [], files = [] } = loads[0] ?? {};
const bytes = files.reduce((sum, file) => sum + gzipped(join(build, file)), 0);
console.table({
  ...Object.fromEntries(
    times.map(([name], step) => [name, `${median(loads.map((l) => l.times[step]?.[1] ?? 0)).toFixed(0)} ms`]),
  ),
  'first load': `${(bytes / 1000).toFixed(0)} kB gzipped, ${files.length} files`,
});

await brovik.close();
rmSync(folder, { recursive: true, force: true });
// The web server has no end of its own.
process.exit();
