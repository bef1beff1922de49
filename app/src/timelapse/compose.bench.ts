/*
 * Measures how long a headless Chromium takes to compose a long film. The companion is built into
 * a temporary folder, and a copy of its compose page gets an extra script whose functions draw
 * test pictures and take the times. The pictures are saved as files first, because a compose job
 * names them by path.
 */
import { mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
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
const composePage = readFileSync(join(files, 'compose.html'), 'utf8');
writeFileSync(
  join(files, 'bench.html'),
  composePage.replace('</body>', '<script src="bench.js"></script></body>'),
);

const browser = new Chromium({
  profile: join(folder, 'profile'),
  headless: true,
  hidden: true,
  flags: ['--allow-file-access-from-files'],
});
afterAll(async () => {
  // The browser goes first, as its profile lies in the folder that is deleted next.
  await browser.close();
  rmSync(folder, { recursive: true, force: true });
});
const page = await browser.open({ width: 400, height: 400 });
await page.load(pathToFileURL(join(files, 'bench.html')).href);

async function save(kind: 'screen' | 'camera', seed: number) {
  const path = join(folder, `${kind}-${seed}.jpg`);
  writeFileSync(path, Buffer.from(String(await page.call('picture', kind, seed)), 'base64'));
  return path;
}
const pictures: Picture[] = [];
for (let n = 1; n <= PICTURES; n++) pictures.push({ s: await save('screen', n), c: await save('camera', n) });
/**
 * The index wraps round: frame 40 shows the first picture again, so each of the 40 serves 15 of
 * the 600 frames, and neighbours always differ.
 */
const frames = Array.from({ length: FRAMES }, (_, i) => ({ ...pictures[i % PICTURES] }) as Picture);
const job: ComposeJob = { frames, phone: null, label: 'BROVIK · 1h locked in' };

bench(
  'a film of twenty seconds',
  async () => {
    // Taken before the whole run, as the yardstick for it: 3000 ms alone against 12000 ms composed
    // prints 25 %.
    const alone = Number(await page.call('encode', FRAMES, pictures));
    const { ms, encoderBusy } = (await page.call('measure', job)) as { ms: number; encoderBusy: number };
    console.log(
      `composed in ${(ms / 1000).toFixed(1)} s; the encoder had a frame waiting ${Math.round(encoderBusy * 100)} % ` +
        `of that, and alone, on a machine to itself, needs ${Math.round((alone / ms) * 100)} %`,
    );
  },
  { iterations: 1, time: 0, warmupIterations: 0, warmupTime: 0 },
);
