import { randomUUID } from 'node:crypto';
import { symlinkSync, unlink } from 'node:fs';
import { join } from 'node:path';
import { exec } from '@vscode/sudo-prompt';
import type { ElevatedResult } from '../shell';

/** This program runs a script without a desktop where the variable is "1". */
export const scriptRunner = {
  executable: process.execPath,
  variable: 'ELECTRON_RUN_AS_NODE',
  version: process.versions.electron ?? '',
};

/** Windows looks for a program where the command stands before it looks in the system: in Downloads, there may be any. */
const inSystem = (command: string) =>
  process.platform === 'win32' ? `cd /d "%SystemRoot%\\System32" & ${command}` : command;

const prompt = (command: string, name: string) =>
  new Promise<ElevatedResult>((resolve) =>
    exec(inSystem(command), { name }, (error, _stdout, stderr) =>
      resolve(error ? { ok: false, error: String(stderr ?? '').trim() || error.message } : { ok: true }),
    ),
  );

/**
 * On Windows the prompt starts a batch file in the temporary folder, through programs that misread an apostrophe, or
 * a letter that the system's old code page lacks, in its path. A Jörg's and an O'Brien's goes by a plain name then.
 */
export async function runElevated(command: string, name: string): Promise<ElevatedResult> {
  const { TEMP, ProgramData = 'C:\\ProgramData' } = process.env;
  if (process.platform !== 'win32' || !TEMP || /^[\w\\:.~ -]+$/.test(TEMP)) return prompt(command, name);
  const plain = join(ProgramData, `brovik-${randomUUID()}`);
  try {
    symlinkSync(TEMP, plain, 'junction');
  } catch {
    return prompt(command, name);
  }
  process.env.TEMP = plain;
  const outcome = prompt(command, name);
  // The prompt has read it.
  process.env.TEMP = TEMP;
  return outcome.finally(() => unlink(plain, () => {}));
}
