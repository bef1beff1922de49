import { spawnSync } from 'node:child_process';
import { readdirSync } from 'node:fs';
import { ensureChromium } from './chromium';
import { tool } from './steps';

/** What stands beside the code it measures (`*.bench.ts`), then each script of `scripts/bench`. */
await ensureChromium();
const scripts = readdirSync('scripts/bench').map((name) => ['tsx', `scripts/bench/${name}`]);
const runs = [['vitest', 'bench', '--run'], ...scripts].map(([name = '', ...args]) => {
  console.log(`\n${[name, ...args].join(' ')}`);
  const [program = '', ...rest] = tool(name, args);
  return spawnSync(program, rest, { stdio: 'inherit' }).status;
});
process.exitCode = runs.every((status) => status === 0) ? 0 : 1;
