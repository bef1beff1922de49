import { existsSync, readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { dirname, join } from 'node:path';
import { run } from './steps';

const folder = dirname(createRequire(import.meta.url).resolve('electron/package.json'));

/** Read from its files: importing the package would start a download. */
function installed(): string | null {
  const name = join(folder, 'path.txt');
  if (!existsSync(name)) return null;
  const binary = join(folder, 'dist', readFileSync(name, 'utf8').trim());
  return existsSync(binary) ? binary : null;
}

/** Electron's program, fetched when it can be; null where the companion runs on Chromium instead. */
export async function electronBinary(): Promise<string | null> {
  if (process.platform === 'linux') return null;
  if (!installed()) await run({ command: [process.execPath, join(folder, 'install.js')] });
  const binary = installed();
  if (!binary) console.log('Electron could not be fetched: the companion runs on Chromium.');
  return binary;
}
