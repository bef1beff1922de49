// `node scripts/run.mjs TASK` installs what the lock file asks for, then runs scripts/TASK.ts.
import { spawn, spawnSync } from 'node:child_process';
import { createRequire } from 'node:module';
import { fileURLToPath } from 'node:url';
import { isInstalled } from './installed.mjs';

const root = fileURLToPath(new URL('..', import.meta.url));
process.chdir(root);

const [major, minor] = process.versions.node.split('.').map(Number);
// As `engines` in package.json: what the full app's bundler and Electron's download run on.
if (major < 20 || (major === 20 && minor < 20) || major === 21 || (major === 22 && minor < 13)) {
  console.error(`Brovik needs Node 20.20, or 22.13 and newer; this is ${process.version}.`);
  process.exit(1);
}

if (!isInstalled()) {
  console.log('Installing packages (a minute or two, once) …');
  // A single text: Windows finds npm through a shell only.
  const npm = spawnSync('npm ci --no-audit --no-fund --loglevel=error', { stdio: 'inherit', shell: true });
  if (npm.status !== 0) process.exit(npm.status ?? 1);
}

const tsx = createRequire(import.meta.url).resolve('tsx/cli');
const [task, ...rest] = process.argv.slice(2);
const child = spawn(process.execPath, [tsx, `scripts/${task}.ts`, ...rest], { stdio: 'inherit' });
// A Ctrl-C reaches the task through the terminal; it tidies up and ends, and so does this.
for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, () => child.kill(signal));
// Ended from elsewhere, npm takes only its shell along: without it the task would run on unseen.
const parent = process.ppid;
setInterval(() => process.ppid !== parent && child.kill('SIGTERM'), 1000).unref();
child.on('exit', (code, signal) => process.exit(code ?? (signal ? 1 : 0)));
