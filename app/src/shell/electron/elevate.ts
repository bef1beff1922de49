import { exec } from 'node:child_process';
import { tmpdir } from 'node:os';
import { promisify } from 'node:util';
import { exec as prompt } from '@vscode/sudo-prompt';
import type { ElevatedResult } from '../shell';

/** This program runs a script without a desktop where the variable is "1". */
export const scriptRunner = { executable: process.execPath, variable: 'ELECTRON_RUN_AS_NODE' };

const isPlain = (path: string) => /^[\x20-\x7e]+$/.test(path);

/**
 * On Windows the prompt starts a batch file in the temporary folder, whose path is read in the system's old
 * code page. There a Jörg has no such folder, but its short name holds.
 */
async function shortenTemp() {
  if (process.platform !== 'win32' || isPlain(tmpdir())) return;
  const { stdout } = await promisify(exec)('for %I in ("%TEMP%") do @echo %~sI', { windowsHide: true });
  if (isPlain(stdout.trim())) process.env.TEMP = stdout.trim();
}

export async function runElevated(command: string, name: string): Promise<ElevatedResult> {
  await shortenTemp().catch(() => {});
  return new Promise((resolve) => {
    prompt(command, { name }, (error, _stdout, stderr) =>
      resolve(error ? { ok: false, error: String(stderr ?? '').trim() || error.message } : { ok: true }),
    );
  });
}
