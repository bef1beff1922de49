import { spawn } from 'node:child_process';
import { basename } from 'node:path';

/** pkill and taskkill take patterns: a name must close only the processes that are called exactly so. */
const literal = (name: string) => name.replace(/[\\.*+?|()[\]{}^]/g, '\\$&');

const bare = (name: string) => name.toLowerCase().replace(/\.(exe|app)$/, '');

/** The program that closes one app, with its arguments; null for a name that must not or cannot be closed. */
export function closeCommand(
  entry: unknown,
  platform = process.platform,
  ownProgram = basename(process.execPath),
): [string, string[]] | null {
  const name = String(entry).trim();
  if (!name || name.startsWith('-') || name.includes('\0')) return null;
  // This program enforces the lock: closing it would lift the block until it is started again.
  if (bare(name) === bare(ownProgram)) return null;
  if (platform === 'win32') {
    if (/[*?]/.test(name)) return null;
    return ['taskkill', ['/IM', name.endsWith('.exe') ? name : `${name}.exe`, '/F']];
  }
  if (platform !== 'darwin') return ['pkill', ['-f', literal(name)]];
  const app = name.replace(/\.app$/, '');
  return app ? ['pkill', ['-x', literal(app)]] : null;
}

/** Starts closing the apps with these process names and returns at once. What fails is tried at the next poll. */
export function killApps(names: readonly unknown[]): void {
  for (const name of names) {
    const command = closeCommand(name);
    if (command) spawn(...command, { stdio: 'ignore', windowsHide: true }).on('error', () => {});
  }
}
