/*
 * Starts the backend from its settings, prints its address, and closes it on SIGINT or SIGTERM
 * before exiting.
 */
import { createBackend } from './server';
import { readSettings } from './settings';

const settings = readSettings();
const backend = await createBackend(settings).catch((error: NodeJS.ErrnoException) => {
  if (error.code !== 'EADDRINUSE') throw error;
  console.error(`Port ${settings.port} is taken. Set BROVIK_PORT to another one.`);
  process.exit(1);
});
console.log(`Brovik backend ready at ${backend.url}`);

// Who reads along may leave: the backend runs on.
for (const output of [process.stdout, process.stderr]) output.on('error', () => {});
for (const signal of ['SIGINT', 'SIGTERM'] as const) {
  // `once` drops the handler after its first signal, so repeating that signal during a slow close
  // isn't handled here again.
  process.once(signal, () => void backend.close().then(() => process.exit(0)));
}
