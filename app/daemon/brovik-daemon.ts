import { join } from 'node:path';
import { parseArgs } from 'node:util';
import { HOSTS } from '../src/enforcement/blocker-hosts-core';
import { createService } from './service';

const { values } = parseArgs({
  options: { config: { type: 'string' }, hosts: { type: 'string' }, app: { type: 'string' } },
  strict: false,
});
const path = (value: unknown) => (typeof value === 'string' && value) || undefined;

const service = createService({
  config: path(values.config) ?? join(__dirname, 'daemon-config.json'),
  hosts: path(values.hosts) ?? HOSTS,
  script: __filename,
  app: path(values.app) ?? process.execPath,
  end: () => process.exit(0),
});

for (const signal of ['SIGTERM', 'SIGINT'] as const) process.on(signal, service.shutdown);
void service.loop();
