/*
 * Starts the service from the command line: options give the paths, defaults stand in for absent
 * ones, and the loop runs until `end` or a signal. Only the installed copy knows of a successor
 * and removes itself.
 */
import { spawn } from 'node:child_process';
import { join } from 'node:path';
import { parseArgs } from 'node:util';
import { HOSTS } from '../src/enforcement/blocker-hosts-core';
import { daemonPaths, freshBase, selfRemoval } from '../src/enforcement/daemon-files';
import { createService } from './service';

const { values } = parseArgs({
  options: {
    config: { type: 'string' },
    hosts: { type: 'string' },
    app: { type: 'string' },
    user: { type: 'string' },
  },
  strict: false,
});
const paths = daemonPaths();
/** Started by hand from elsewhere it is not the one that is installed. */
const isInstalled = __filename === paths.script;
/**
 * With `strict: false` an option without its value arrives as `true`. That and an empty string
 * count as not given, so the defaults apply.
 */
const text = (value: unknown) => (typeof value === 'string' && value) || undefined;

const service = createService({
  config: text(values.config) ?? join(__dirname, 'daemon-config.json'),
  hosts: text(values.hosts) ?? HOSTS,
  script: __filename,
  app: text(values.app) ?? process.execPath,
  user: text(values.user),
  closingApps: isInstalled ? paths.closingApps : undefined,
  successor: isInstalled ? freshBase(paths) : undefined,
  end: () => process.exit(0),
  remove() {
    // Detached and without a reference, the removal can go on after this process has exited.
    if (isInstalled)
      spawn(...selfRemoval(paths), {
        detached: true,
        stdio: 'ignore',
        windowsHide: true,
        windowsVerbatimArguments: true,
      }).unref();
  },
});

for (const signal of ['SIGTERM', 'SIGINT'] as const) process.on(signal, service.shutdown);
void service.loop();
