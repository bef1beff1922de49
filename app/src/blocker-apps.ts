import { spawn } from 'node:child_process';
import { basename } from 'node:path';

/** pkill and taskkill take patterns: a name must close only the processes that are called exactly so. */
const literal = (name: string) => name.replace(/[\\.*+?|()[\]{}^]/g, '\\$&');

/** The program that closes one app, with its arguments; null for a name that no process can have. */
export function closeCommand(entry: unknown, platform = process.platform): [string, string[]] | null {
  const name = String(entry).trim();
  if (!name || name.startsWith('-') || name.includes('\0')) return null;
  if (platform === 'win32') {
    if (/[*?]/.test(name)) return null;
    return ['taskkill', ['/IM', name.endsWith('.exe') ? name : `${name}.exe`, '/F']];
  }
  if (platform !== 'darwin') return ['pkill', ['-f', literal(name)]];
  const app = name.replace(/\.app$/, '');
  return app ? ['pkill', ['-x', literal(app)]] : null;
}

/** This program enforces the lock: closing it would only lift the block until it is started again. */
function isOwnProgram(entry: unknown) {
  const bare = (name: string) =>
    name
      .trim()
      .toLowerCase()
      .replace(/\.(exe|app)$/, '');
  return bare(String(entry)) === bare(basename(process.execPath));
}

/** Starts closing the apps with these process names and returns at once. What fails is tried at the next poll. */
export function killApps(names: readonly unknown[]): void {
  for (const name of names) {
    const command = isOwnProgram(name) ? null : closeCommand(name);
    if (command) spawn(...command, { stdio: 'ignore', windowsHide: true }).on('error', () => {});
  }
}
