/** Takes the README's picture: `npx tsx scripts/readme-picture.ts`, after a change of what it shows. */
import { startBrovik } from '../e2e/harness';
import { buildFullApp } from './full-app';

/**
 * At a scale of 2 the phone's picture has 780 by 1688 pixels, which keeps it sharp in the sheet.
 */
const PHONE = { viewport: { width: 390, height: 844 }, deviceScaleFactor: 2 };
const LOCKED_FOR = 42 * 60_000;

await buildFullApp();
/**
 * The clock runs 42 minutes late while the lock is set and is put right afterwards, so the lock
 * looks 42 minutes old. The reset must therefore stand between the toggle and the opening of the
 * pages.
 */
let behind = LOCKED_FOR;
const brovik = await startBrovik({ now: () => Date.now() - behind });
const account = await brovik.createAccount();
const mode = {
  id: 'default',
  blockedServiceIds: ['youtube', 'instagram'],
  blockedSites: ['news.ycombinator.com', 'reddit.com'],
  macApps: ['Discord', 'Steam'],
};
await brovik.call('PATCH /lock/settings', { modes: [mode] }, account.token);
await brovik.call('POST /lock/toggle', { locked: true, title: 'Pitch deck' }, account.token);
behind = 0;

const settings = await (await brovik.startComputer()).page('settings.html');
// Waits for a code such as AB2C-9XYZ, so that the picture is not taken before it shows.
await settings.getByText(/^[A-Z2-9]{4}-[A-Z2-9]{4}$/).waitFor();
const linked = await brovik.startLinkedComputer(account, { enabled: false });
const dashboard = await linked.page('dashboard.html');
await dashboard.getByText('Pitch deck').waitFor();
const phone = await brovik.openAs(account, '/lock', PHONE);
await phone.getByText('Pitch deck').waitFor();

/**
 * The order counts: the sheet's style gives its first image the phone's width and rounder corners.
 */
const windows = await Promise.all(
  [phone, dashboard, settings].map((page) => page.screenshot({ animations: 'disabled' })),
);
/**
 * The widths 390 + 400 + 400 and two gaps of 36 make 1262, which leaves 39 on either side; the
 * phone's height of 844 leaves 40 above and below.
 */
const sheet = await brovik.browser.newPage({ viewport: { width: 1340, height: 924 } });
await sheet.setContent(`
  <style>
    body { display: flex; align-items: center; justify-content: center; gap: 36px; height: 100vh; margin: 0; background: #d8d5ec }
    img { width: 400px; border-radius: 14px; box-shadow: 0 12px 40px rgb(40 30 90 / 0.25) }
    img:first-child { width: 390px; border-radius: 36px }
  </style>
  ${windows.map((picture) => `<img src="data:image/png;base64,${picture.toString('base64')}">`).join('')}`);
await sheet.screenshot({ path: 'docs/brovik.png' });
await brovik.close();
