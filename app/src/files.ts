import { renameSync, rmSync, writeFileSync } from 'node:fs';

/** Writes beside the file and renames, so that a crash or a full disk leaves the old content whole. */
export function writeWhole(path: string, content: string | Uint8Array) {
  const staged = `${path}.tmp`;
  try {
    writeFileSync(staged, content, { mode: 0o600, flush: true });
    renameSync(staged, path);
  } catch (error) {
    rmSync(staged, { force: true });
    throw error;
  }
}
