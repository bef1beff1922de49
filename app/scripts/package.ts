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
await rm(dist, { recursive: true, force: true });
await buildCompanion();
await cp(web, join(dist, 'web'), { recursive: true });

const feed = ['-c.publish.provider=generic', `-c.publish.url=${settings.releaseFeed}`];
const { status } = spawnSync('npx', ['--yes', PACKAGER, ...feed, ...process.argv.slice(2)], {
  cwd: join(import.meta.dirname, '..'),
  stdio: 'inherit',
  shell: process.platform === 'win32',
});
process.exit(status ?? 1);
