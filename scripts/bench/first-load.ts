import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { gzipSync } from 'node:zlib';

import { createWebServer } from '../../app/src/windows/web-server';
import { type Brovik, startBrovik } from '../../e2e/harness';
import { buildFullApp, copyFullApp } from '../full-app';

const RUNS = 7;

/** What to wait for in the page, as selectors and texts. */
const MILESTONES = {
  "the app's first content": 'BROVIK',
  'the Focus tab, drawn': 'Friends',
};

type Session = Parameters<Brovik['openAs']>[0];

/** Opens the full app as the companion's window does: from its web server, signed in, nothing cached. */
export async function firstLoad(): Promise<Record<string, string>> {
  await buildFullApp();
  const brovik = await startBrovik();
  const folder = mkdtempSync(join(tmpdir(), 'brovik-first-load-'));
  try {
    copyFullApp(join(folder, 'page'), brovik.backend.url);
    const port = await createWebServer(join(folder, 'page'), join(folder, 'ports.json')).start();
    const session = await brovik.createAccount();
    const loads: Awaited<ReturnType<typeof load>>[] = [];
    for (let run = 0; run < RUNS; run += 1)
      loads.push(await load(brovik, session, `http://127.0.0.1:${port}/`));
    const steps = Object.keys(loads[0]?.times ?? {});
    return {
      ...Object.fromEntries(
        steps.map((step) => [step, `${median(loads.map(({ times }) => times[step] ?? 0)).toFixed(0)} ms`]),
      ),
      'first load, gzipped': `${((loads[0]?.bytes ?? 0) / 1000).toFixed(0)} kB`,
    };
  } finally {
    await brovik.close();
    rmSync(folder, { recursive: true, force: true });
  }
}

async function load(brovik: Brovik, session: Session, url: string) {
  const page = await brovik.openAs(session, 'about:blank');
  const files = new Set<string>();
  page.on('request', (request) => {
    if (request.url().startsWith(url)) files.add(request.url().slice(url.length) || 'index.html');
  });
  await page.addInitScript((milestones) => {
    const times: Record<string, number> = {};
    Object.assign(window, { times });
    new MutationObserver(() => {
      for (const [step, text] of Object.entries(milestones))
        if (!times[step] && document.getElementById('root')?.textContent?.includes(text))
          times[step] = performance.now();
    }).observe(document, { childList: true, subtree: true });
  }, MILESTONES);
  await page.goto(url);
  await page.waitForFunction(
    (count) => Object.keys((window as unknown as { times: object }).times).length === count,
    Object.keys(MILESTONES).length,
  );
  const times = await page.evaluate(() => ({
    'first paint': performance.getEntriesByName('first-contentful-paint')[0]?.startTime ?? 0,
    ...(window as unknown as { times: Record<string, number> }).times,
  }));
  await page.context().close();
  return { times: times as Record<string, number>, files };
}

const median = (values: number[]) => values.toSorted((a, b) => a - b)[Math.floor(values.length / 2)] ?? 0;

console.table(await firstLoad());
// The page's server keeps listening.
process.exit();
