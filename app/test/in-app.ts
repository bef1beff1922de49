/*
 * Builds a companion on a partial shell that runs an elevated command at once through `exec`, and
 * lets SIGTERM end the process after enforcement has stopped.
 */
import { exec } from 'node:child_process';
import { createCompanion } from '../src/companion';
import { setupEnforcement } from '../src/enforcement/enforcement';
import type { Shell } from '../src/shell/shell';

/** The companion's main process with nothing but its enforcement; every prompt is approved. */
const [userData = '', openFiles = ''] = process.argv.slice(2);
const app = createCompanion({
  userData,
  openFiles,
  scriptRunner: { executable: process.execPath, variable: 'RUN_AS_SCRIPT', version: '' },
  notify: () => {},
  runElevated(command) {
    // The test with two users counts this very text in the output, once for each elevated command.
    console.log('A prompt');
    return new Promise((resolve) =>
      exec(command, (error) => resolve(error ? { ok: false, error: error.message } : { ok: true })),
    );
  },
} satisfies Partial<Shell> as unknown as Shell);
setupEnforcement(app);
app.enforcement.setupMode();
process.on('SIGTERM', () => void app.enforcement.stop().then(() => process.exit(0)));
