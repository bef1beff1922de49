import { createHash } from 'node:crypto';
import { readdirSync, readFileSync, statSync } from 'node:fs';
import { join } from 'node:path';

const made = new Set(['node_modules', 'dist', '.expo', '.data']);

function* files(path: string): Generator<string> {
  if (!statSync(path).isDirectory()) yield path;
  else for (const name of readdirSync(path).sort()) if (!made.has(name)) yield* files(join(path, name));
}

/** Changes when the name or the text of any file below the paths changes; what is built does not count. */
export function fingerprint(paths: string[]): string {
  const hash = createHash('sha256');
  for (const path of paths)
    for (const file of files(path)) hash.update(file).update('\0').update(readFileSync(file));
  return hash.digest('hex');
}
