/** Draws the icons of the companion and of the phone: `npx tsx scripts/draw-icons.ts`, after a change here. */
import { join } from 'node:path';
import { MARK_BEARD, MARK_FIGURE, MARK_SIZE } from '../../apps/mobile/src/ui/brand/mark';
import { launchBrowser } from '../test/browser';

const markScale = 13 / MARK_SIZE;
const mark = `
  <g transform="translate(5.5 5.3) scale(${markScale})" fill="#fff">
    <path fill-rule="evenodd" d="${MARK_FIGURE}"/><path d="${MARK_BEARD}"/>
  </g>`;
const ground = (shape: string) => `
  <linearGradient id="g" x2="0" y2="1"><stop stop-color="#7467F5"/><stop offset="1" stop-color="#5D4FEA"/></linearGradient>
  <rect ${shape} fill="url(#g)"/>`;
const icon = ground('x="1.6" y="1.6" width="20.8" height="20.8" rx="5.2"') + mark;
/** Phones cut the corners themselves. */
const phoneIcon = ground('width="24" height="24"') + mark;

const glyph = `
  <rect x="3" y="3" width="18" height="18" rx="6" fill="none" stroke="#000" stroke-width="2.4"/>
  <rect x="8" y="8" width="8" height="8" rx="2.6"/>`;
/** The Block filled, with a padlock left open in it. */
const lockedGlyph = `
  <mask id="lock">
    <rect width="24" height="24" fill="#fff"/>
    <path d="M9.2 11V9a2.8 2.8 0 0 1 5.6 0v2" fill="none" stroke="#000" stroke-width="2"/>
    <rect x="7" y="11" width="10" height="7.2" rx="1.8" fill="#000"/>
  </mask>
  <rect x="1.8" y="1.8" width="20.4" height="20.4" rx="7.2" mask="url(#lock)"/>`;

const companion = 'app/assets';
const phone = 'apps/mobile/assets/icon';
const pictures: [file: string, size: number, drawing: string][] = [
  [`${companion}/icon.png`, 1024, icon],
  [`${companion}/trayTemplate.png`, 18, glyph],
  [`${companion}/trayTemplate@2x.png`, 36, glyph],
  [`${companion}/trayLockedTemplate.png`, 18, lockedGlyph],
  [`${companion}/trayLockedTemplate@2x.png`, 36, lockedGlyph],
  [`${phone}/icon.png`, 1024, phoneIcon],
  [`${phone}/mark.png`, 1024, mark],
];

const browser = await launchBrowser();
const page = await browser.newPage();
for (const [file, size, drawing] of pictures) {
  await page.setViewportSize({ width: size, height: size });
  await page.setContent(
    `<body style="margin:0"><svg width="${size}" height="${size}" viewBox="0 0 24 24" style="display:block">${drawing}</svg>`,
  );
  await page.screenshot({ path: join(import.meta.dirname, '../..', file), omitBackground: true });
}
await browser.close();
