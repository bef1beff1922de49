import { join } from 'node:path';
import { HOSTS, holdsBlock } from '../src/enforcement/blocker-hosts-core';
import { createDaemonManager } from '../src/enforcement/daemon-manager';
import { readHosts } from '../src/enforcement/hosts-file';
import { runElevated, scriptRunner } from '../src/shell/electron/elevate';

/** Run by the app's uninstaller on Windows: with one prompt, takes away what only an administrator may. */
const shell = { packaged: true, runElevated, scriptRunner, openFiles: join(__dirname, '..') };
const service = createDaemonManager(shell);
if (service.isInstalled() || holdsBlock(readHosts(HOSTS))) void service.uninstall();
