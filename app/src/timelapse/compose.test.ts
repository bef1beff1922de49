import { mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { pathToFileURL } from 'node:url';
import { afterAll, beforeAll, describe, expect, it } from 'vitest';
import { buildCompanion } from '../../scripts/build';
import { Chromium, findChromium } from '../shell/dev/chromium';
import type { Page } from '../shell/dev/page';
import type { ComposeResult } from './film';

const SIZE = { width: 400, height: 400 };

/** Run in a page: a JPEG of one colour. */
function paper(color: string) {
  const canvas = document.createElement('canvas');
  const pen = canvas.getContext('2d');
  if (pen) pen.fillStyle = color;
  pen?.fillRect(0, 0, canvas.width, canvas.height);
  return canvas.toDataURL('image/jpeg').replace(/^[^,]*,/, '');
}

/** Run in a page: which of red, green and blue a video shows most, for each second and place. */
async function look(mp4: string, places: [second: number, x: number, y: number][]) {
  const video = Object.assign(document.createElement('video'), { src: `data:video/mp4;base64,${mp4}` });
  const pen = new OffscreenCanvas(1080, 1920).getContext('2d');
  const seen: string[] = [];
  for (const [second, x, y] of places) {
    video.currentTime = second;
    await new Promise((done) => Object.assign(video, { onseeked: done }));
    pen?.drawImage(video, 0, 0);
    const [red = 0, green = 0, blue = 0] = pen?.getImageData(x, y, 1, 1).data ?? [];
    const most = Math.max(red, green, blue);
    seen.push(most === red ? 'red' : most === green ? 'green' : 'blue');
  }
  return seen;
}

describe.skipIf(!findChromium())('a film', { timeout: 60_000 }, () => {
  const folder = mkdtempSync(join(tmpdir(), 'brovik-compose-'));
  const file = (name: string, base64: string) => {
    writeFileSync(join(folder, name), Buffer.from(base64, 'base64'));
    return join(folder, name);
  };
  let browser: Chromium;
  let composer: Page;
  let viewer: Page;

  beforeAll(async () => {
    const files = await buildCompanion(join(folder, 'companion'));
    browser = new Chromium({
      profile: join(folder, 'profile'),
      headless: true,
      hidden: true,
      flags: ['--allow-file-access-from-files'],
    });
    [composer, viewer] = [await browser.open(SIZE), await browser.open(SIZE)];
    await composer.load(pathToFileURL(join(files, 'compose.html')).href);
  });
  afterAll(async () => {
    await browser.close();
    rmSync(folder, { recursive: true, force: true });
  });

  const picture = async (color: string) =>
    file(`${color}.jpg`, String(await viewer.call(`(${paper})`, color)));
  const compose = (frames: object[], phone: string) =>
    composer.call('compose', { frames, phone, label: 'BROVIK' }) as Promise<ComposeResult>;

  it('shows the phone’s clip as it goes along, and does without one that is damaged', async () => {
    const [red, green, blue] = [await picture('red'), await picture('#0f0'), await picture('blue')];
    const frames = (path: string, count: number) =>
      Array.from({ length: count }, () => ({ s: null, c: path }));
    const clip = await compose([...frames(red, 20), ...frames(blue, 20)], file('damaged.mp4', 'AAAA'));
    const film = await compose(frames(green, 30), file('phone.mp4', clip.mp4));

    const [bubble, beside] = [
      [260, 1600],
      [800, 1000],
    ] as const;
    const places = [
      [1, ...beside],
      [1, ...bubble],
      [9, ...bubble],
    ];
    expect(await viewer.call(`(${look})`, clip.mp4, places)).toEqual(['red', 'red', 'blue']);
    expect(await viewer.call(`(${look})`, film.mp4, places)).toEqual(['green', 'red', 'blue']);
  });
});
