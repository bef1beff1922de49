import { createBackend } from './server';
import { readSettings } from './settings';

const backend = await createBackend(readSettings());
console.log(`Brovik backend ready at ${backend.url}`);

for (const signal of ['SIGINT', 'SIGTERM'] as const) {
  process.once(signal, () => void backend.close().then(() => process.exit(0)));
}
