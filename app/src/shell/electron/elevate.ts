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

function prompt(command: string, name: string) {
  const whole = inSystem(command);
  return new Promise<ElevatedResult>((resolve) =>
    exec(whole, { name }, (error) => {
      if (!error) return resolve({ ok: true });
      // Behind the command, which can be a page long, stands what it wrote.
      const reason = error.message.replace(`Command failed: ${whole}`, '').trim();
      resolve({ ok: false, error: reason });
    }),
  );
}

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
