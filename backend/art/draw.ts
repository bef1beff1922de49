// Draws what the people of a development backend post: `npx tsx backend/art/draw.ts`.
import { mkdirSync, writeFileSync } from 'node:fs';
import type { Page } from 'playwright-core';
import { launchBrowser } from '../../app/test/browser';
import { BODY_MAP } from '../../apps/mobile/src/ui/figures/body-map';
import { desk, type Scene, scenes } from './scenes';

const folder = new URL('../src/neighbours/pictures/', import.meta.url);
mkdirSync(folder, { recursive: true });

const svg = ({ width, height, body }: Scene) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}">${body}</svg>`;

async function save(page: Page, name: string, scene: Scene) {
  await page.setViewportSize({ width: scene.width, height: scene.height });
  await page.setContent(`<body style="margin:0">${svg(scene)}</body>`);
  writeFileSync(new URL(`${name}.jpg`, folder), await page.screenshot({ type: 'jpeg', quality: 78 }));
}

const FILM = { width: 540, height: 675, frames: 96, ms: 6000 };

/** A day at the desk in a few seconds. */
async function film(page: Page): Promise<Buffer> {
  const frames = Array.from({ length: FILM.frames }, (_, frame) =>
    svg(desk(FILM.width, FILM.height, frame / (FILM.frames - 1))),
  );
  const bytes = await page.evaluate(
    async ({ frames, width, height, ms }) => {
      const pictures = await Promise.all(
        frames.map(async (text) => {
          const picture = new Image();
          picture.src = `data:image/svg+xml;charset=utf-8,${encodeURIComponent(text)}`;
          await picture.decode();
          return createImageBitmap(picture, { resizeWidth: width, resizeHeight: height });
        }),
      );
      const canvas = Object.assign(document.createElement('canvas'), { width, height });
      const pen = canvas.getContext('2d');
      const recorder = new MediaRecorder(canvas.captureStream(24), {
        mimeType: 'video/mp4;codecs=avc1.42E01E',
        videoBitsPerSecond: 500_000,
      });
      const parts: Blob[] = [];
      recorder.ondataavailable = ({ data }) => parts.push(data);
      const stopped = new Promise((done) => {
        recorder.onstop = done;
      });
      recorder.start();
      for (const picture of pictures) {
        pen?.drawImage(picture, 0, 0);
        await new Promise((later) => setTimeout(later, ms / pictures.length));
      }
      recorder.stop();
      await stopped;
      return [...new Uint8Array(await new Blob(parts).arrayBuffer())];
    },
    { ...FILM, frames },
  );
  return Buffer.from(bytes);
}

const browser = await launchBrowser();
try {
  const page = await browser.newPage();
  const figure = (view: 'front' | 'back') => {
    const { silhouette, muscles } = BODY_MAP[`male_${view}`];
    return [silhouette, muscles] as Parameters<typeof scenes>[0];
  };
  for (const [name, scene] of Object.entries(scenes(figure('front'), figure('back')))) {
    await save(page, name, scene);
  }
  await save(page, 'film', desk(FILM.width, FILM.height, 0.45));
  writeFileSync(new URL('film.mp4', folder), await film(page));
} finally {
  await browser.close();
}
