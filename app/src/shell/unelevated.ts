import { exec } from 'node:child_process';
import type { Shell } from './shell';

/**
 * Stands in for the system's administrator prompt in every build that isn't packaged: it asks like the real one, and
 * the command runs with the developer's own rights, which reach neither the system's hosts file nor its services.
 */
export const unelevated =
  (messageBox: Shell['messageBox']): Shell['runElevated'] =>
  async (command, name) => {
    const choice = await messageBox({
      type: 'question',
      message: `${name} wants to run a command as administrator`,
      detail: `Here it runs with your own rights, against the hosts file of this test set-up:\n\n${command}`,
      buttons: ['Run', 'Cancel'],
      defaultId: 0,
      cancelId: 1,
    });
    if (choice !== 0) return { ok: false, error: 'User did not grant permission.' };
    return new Promise((resolve) =>
      exec(command, { windowsHide: true }, (error, _, stderr) =>
        resolve(error ? { ok: false, error: stderr.trim() || error.message } : { ok: true }),
      ),
    );
  };
