import { dirname, join } from 'node:path';
import { parseArgs } from 'node:util';
import { HOSTS } from '../src/blocker-hosts-core';
import { createService } from './service';

const { values } = parseArgs({
  options: { config: { type: 'string' }, hosts: { type: 'string' } },
  strict: false,
});
const path = (value: unknown) => (typeof value === 'string' && value) || undefined;

/** Windows keeps a program that runs, also when the app is uninstalled, but not the folder beside it. */
const app =
  process.platform === 'win32' && process.versions.electron
    ? join(dirname(process.execPath), 'resources')
    : process.execPath;

const service = createService({
  config: path(values.config) ?? join(__dirname, 'daemon-config.json'),
  hosts: path(values.hosts) ?? HOSTS,
  script: __filename,
  app,
  end: () => process.exit(0),
});

for (const signal of ['SIGTERM', 'SIGINT'] as const) process.on(signal, service.shutdown);
void service.loop();
