import { mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { pathToFileURL } from 'node:url';
import { build } from 'esbuild';
import { afterAll, bench } from 'vitest';
import { buildCompanion } from '../../scripts/build';
import { Chromium } from '../shell/dev/chromium';
import type { ComposeJob, Picture } from './film';

const FRAMES = 600;
const PICTURES = 40;

const folder = mkdtempSync(join(tmpdir(), 'brovik-compose-'));
const files = await buildCompanion(join(folder, 'companion'));
await build({
  entryPoints: [join(import.meta.dirname, '../../test/bench-page.ts')],
  bundle: true,
  outfile: join(files, 'bench.js'),
});
writeFileSync(join(files, 'bench.html'), '<script src="bench.js"></script>');

const browser = new Chromium({
  profile: join(folder, 'profile'),
  headless: true,
  hidden: true,
  flags: ['--allow-file-access-from-files'],
});
afterAll(async () => {
  await browser.close();
  rmSync(folder, { recursive: true, force: true });
});
async function open(name: string) {
  const page = await browser.open({ width: 400, height: 400 });
  await page.load(pathToFileURL(join(files, name)).href);
  return page;
}
const [composer, helper] = [await open('compose.html'), await open('bench.html')];

async function save(name: string, ...picture: [width: number, height: number, seed: number]) {
  writeFileSync(join(folder, name), Buffer.from(String(await helper.call('picture', ...picture)), 'base64'));
  return join(folder, name);
}
const pictures: Picture[] = [];
for (let n = 1; n <= PICTURES; n++) {
  pictures.push({ s: await save(`s${n}.jpg`, 1440, 900, n), c: await save(`c${n}.jpg`, 1280, 720, n) });
}
const frames = Array.from({ length: FRAMES }, (_, i) => ({ ...pictures[i % PICTURES] }) as Picture);
const job: ComposeJob = { frames, phone: null, label: 'BROVIK · 1h locked in' };

bench(
  'a film of twenty seconds',
  async () => {
    const started = performance.now();
    await composer.call('compose', job);
    const all = performance.now() - started;
    const alone = Number(await helper.call('encode', FRAMES));
    const share = Math.round((alone / all) * 100);
    console.log(`composed in ${(all / 1000).toFixed(1)} s; the encoder alone takes ${share} % of that`);
  },
  { iterations: 1, time: 0, warmupIterations: 0, warmupTime: 0 },
);
