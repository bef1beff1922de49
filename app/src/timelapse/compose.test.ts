/*
 * Composes small films in a headless Chromium and looks at the colours that come out. One page
 * composes, as in the app; the other draws the test pictures and plays the results. Helpers marked
 * as run in a page are sent there as source text, so they can use nothing from this module.
 * Without a Chromium on the computer the tests are skipped.
 */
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

/** Run in a page: a JPEG of two colours, one over the other. */
function paper(...colors: string[]) {
  const canvas = document.createElement('canvas');
  const pen = canvas.getContext('2d');
  // A new canvas is 300 by 150, so the first colour fills rows 0 to 74 and the second rows 75 to
  // 149.
  for (const [i, color] of colors.entries()) {
    if (pen) pen.fillStyle = color;
    pen?.fillRect(0, (i * canvas.height) / 2, canvas.width, canvas.height / 2);
  }
  return canvas.toDataURL('image/jpeg').replace(/^[^,]*,/, '');
}

/** The video with a note to show it upside down, as phones leave one in place of turning the picture. */
function upsideDown(mp4: string) {
  const video = Buffer.from(mp4, 'base64');
  // In a version 0 track header the display matrix begins 44 bytes after the start of the box's
  // name.
  const matrix = video.indexOf('tkhd') + 44;
  // Bytes 0 and 16 hold the horizontal and vertical scale. Negating both is a half turn; the
  // encoded pictures stay as they are.
  for (const place of [0, 16]) video.writeInt32BE(-video.readInt32BE(matrix + place), matrix + place);
  return video.toString('base64');
}

/** Run in a page: which of red, green and blue a video shows most, for each second and place. */
async function look(mp4: string, places: [second: number, x: number, y: number][]) {
  const video = Object.assign(document.createElement('video'), { src: `data:video/mp4;base64,${mp4}` });
  const pen = new OffscreenCanvas(1080, 1920).getContext('2d');
  const seen: string[] = [];
  for (const [second, x, y] of places) {
    video.currentTime = second;
    let shown: VideoFrame | null = null;
    // `seeked` can come before the picture does; a video that has none yet throws.
    while (!shown || Math.abs(shown.timestamp / 1e6 - second) > 0.05) {
      shown?.close();
      const soon = new Promise((later) => setTimeout(later, 5));
      shown = await soon.then(() => new VideoFrame(video)).catch(() => null);
    }
    // Drawn unscaled, so the places are given in the film's own pixels.
    pen?.drawImage(shown, 0, 0);
    shown.close();
    const [red = 0, green = 0, blue = 0] = pen?.getImageData(x, y, 1, 1).data ?? [];
    // JPEG and video compression shift colours a little, so the strongest channel is compared and
    // not an exact value.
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

  const picture = async (name: string, ...colors: string[]) =>
    file(`${name}.jpg`, String(await viewer.call(`(${paper})`, ...colors)));
  const frames = (path: unknown, count: number) =>
    Array.from({ length: count }, () => ({ s: null, c: path }));
  const compose = (frames: object[], phone: string | null = null) =>
    composer.call('compose', { frames, phone, label: 'BROVIK' }) as Promise<ComposeResult>;

  it('shows the phone’s clip as it goes along, and does without one that is damaged', async () => {
    const [early, late] = [await picture('early', 'red', '#0f0'), await picture('late', 'blue', 'red')];
    // This film doubles as the phone's clip below. Its own phone file is no video, and it must
    // come out all the same.
    const clip = await compose([...frames(early, 20), ...frames(late, 20)], file('damaged.mp4', 'AAAA'));
    const film = await compose(
      frames(await picture('person', 'blue', 'blue'), 30),
      file('phone.mp4', upsideDown(clip.mp4)),
    );

    // The phone's bubble has its centre at 260, 1600 and a radius of 200, so the first two places
    // lie 100 above and below the middle. The third is outside it, on the person.
    const [top, bottom, beside] = [
      [260, 1500],
      [260, 1700],
      [800, 1000],
    ] as const;
    const places = [
      [1, ...beside],
      [1, ...top],
      [1, ...bottom],
      [9, ...top],
      [9, ...bottom],
    ];
    // The person is blue throughout. Turned over, the early picture has green above red at second
    // 1, and the late one red above blue at second 9. Without the turn, each pair would be the
    // other way round.
    expect(await viewer.call(`(${look})`, film.mp4, places)).toEqual(['blue', 'green', 'red', 'red', 'blue']);
  });

  it('fails, and keeps nobody waiting, when its pictures can’t be read or drawn', async () => {
    await expect(compose(frames('/nowhere.jpg', 30))).rejects.toThrow("can't be read");
    const good = await picture('good', 'red', 'red');
    const notAPath = 5;
    // One readable picture satisfies the check at the start, so this failure has to come from a
    // later step and still reject the call.
    await expect(compose([...frames(good, 1), ...frames(notAPath, 30)])).rejects.toThrow();
  });
});
