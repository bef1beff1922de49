import { join } from 'node:path';
import { createHostsWriter } from '../src/enforcement/blocker-hosts';
import { createDaemonManager } from '../src/enforcement/daemon-manager';
import { runElevated, scriptRunner } from '../src/shell/electron/elevate';
import { takeBack } from './take-back';

/** Run by the app's uninstaller on Windows. */
const shell = {
  packaged: true,
  runElevated,
  scriptRunner,
  openFiles: join(__dirname, '..'),
  // As Electron has it.
  userData: join(process.env.APPDATA ?? '', 'Brovik'),
};
const service = createDaemonManager(shell);
void takeBack(service, createHostsWriter(shell, { inheritsService: () => !service.isInstalled() }));
