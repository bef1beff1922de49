import { join } from 'node:path';
import { createHostsWriter } from '../src/enforcement/blocker-hosts';
import { createDaemonManager } from '../src/enforcement/daemon-manager';
import { runElevated, scriptRunner } from '../src/shell/electron/elevate';

/**
 * Run by the app's uninstaller on Windows: with one prompt, takes away what only an administrator may. The service and
 * the block of another user of the computer stay.
 */
const shell = {
  packaged: true,
  runElevated,
  scriptRunner,
  openFiles: join(__dirname, '..'),
  // As Electron has it.
  userData: join(process.env.APPDATA ?? '', 'Brovik'),
};
const service = createDaemonManager(shell);
const hosts = createHostsWriter(shell, { inheritsService: () => !service.isInstalled() });
if (service.isInstalled() && service.isOurs()) void service.uninstall();
else if (!hosts.holds([])) void hosts.apply([]);
