import type { Page } from 'playwright-core';
import { button } from './harness';

const picture = (color: string) => ({
  name: 'photo.svg',
  mimeType: 'image/svg+xml',
  buffer: Buffer.from(
    `<svg xmlns="http://www.w3.org/2000/svg" width="60" height="80"><rect width="60" height="80" fill="${color}"/></svg>`,
  ),
});

/** Chooses files for the four sides of a check-in, on the page that asks for them, and has them scored. */
export async function scoreFiles(page: Page, colors: string[]) {
  for (const [index, side] of ['Front', 'Left side', 'Back', 'Right side'].entries()) {
    const choosing = page.waitForEvent('filechooser');
    await button(page, `${side} photo`).click();
    await (await choosing).setFiles(picture(colors[index] ?? ''));
    await button(page, `${side} photo, picked. Pick another`).waitFor();
  }
  await button(page, 'Score my check-in').click();
}
