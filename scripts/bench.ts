import { spawnSync } from 'node:child_process';
import { readdirSync } from 'node:fs';
import { ensureChromium } from './chromium';

/** What stands beside the code it measures (`*.bench.ts`), then each script of `scripts/bench`. */
await ensureChromium();
const scripts = readdirSync('scripts/bench').map((name) => ['tsx', `scripts/bench/${name}`]);
const runs = [['vitest', 'bench', '--run'], ...scripts].map((command) => {
  console.log(`\n${command.join(' ')}`);
  return spawnSync('npx', command, { stdio: 'inherit', shell: process.platform === 'win32' }).status;
});
process.exitCode = runs.every((status) => status === 0) ? 0 : 1;
