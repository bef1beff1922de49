/** Packages the companion for the system it runs on: `npm run package`, or with `-- --mac` or `-- --win`. */
import { spawnSync } from 'node:child_process';
import { existsSync } from 'node:fs';
import { cp, rm } from 'node:fs/promises';
import { join } from 'node:path';
import { settings } from '../src/settings';
import { buildCompanion, dist } from './build';

const PACKAGER = 'electron-builder@26.18.1';

const web = join(import.meta.dirname, '../../apps/mobile/dist');
if (!existsSync(join(web, 'index.html'))) {
  console.error('Build the full app first: cd apps/mobile && npx expo export -p web');
  process.exit(1);
}
const options = process.argv.slice(2);
const isForMac = options.includes('--mac') || (process.platform === 'darwin' && !options.includes('--win'));
const isTrial = options.includes('-c.forceCodeSigning=false');
const missing = ['APPLE_ID', 'APPLE_APP_SPECIFIC_PASSWORD', 'APPLE_TEAM_ID'].filter(
  (name) => !process.env[name],
);
// The packager would only warn, and make a release that macOS refuses to open.
if (isForMac && !isTrial && missing.length) {
  console.error(`A release for macOS has to be notarised: set ${missing.join(', ')}.`);
  process.exit(1);
}
await rm(dist, { recursive: true, force: true });
await buildCompanion();
// The compressed copies are for the backend.
await cp(web, join(dist, 'web'), { recursive: true, filter: (file) => !file.endsWith('.br') });

const feed = ['-c.publish.provider=generic', `-c.publish.url=${settings.releaseFeed}`];
const { status } = spawnSync('npx', ['--yes', PACKAGER, ...feed, ...options], {
  cwd: join(import.meta.dirname, '..'),
  stdio: 'inherit',
  shell: process.platform === 'win32',
});
process.exit(status ?? 1);
