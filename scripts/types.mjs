// Checks the types of every package at once.
import { spawnSync } from 'node:child_process';
import { existsSync } from 'node:fs';

const run = (command, args, cwd = '.') =>
  spawnSync(command, args, { cwd, stdio: 'inherit', shell: false }).status;

if (!existsSync('apps/mobile/expo-env.d.ts'))
  run('npx', ['expo', 'customize', 'tsconfig.json'], 'apps/mobile');
const packages = ['packages/shared', 'backend', 'app', 'apps/mobile'];
// Filtering runs tsc for every package even after one fails, so all errors are printed; a null
// status, from a program that couldn't start, counts as failure too.
process.exitCode = packages.filter((dir) => run('npx', ['tsc', '--noEmit', '-p', dir]) !== 0).length ? 1 : 0;
