import { renameSync, rmSync, writeFileSync } from 'node:fs';

/**
 * Writes beside the file and renames, so that a crash or a full disk leaves the old content whole. A link put
 * at either place is replaced, never followed. Without `flush` a power cut may lose the new content.
 */
export function writeWhole(path: string, content: string | Uint8Array, { mode = 0o600, flush = true } = {}) {
  const staged = `${path}.tmp`;
  try {
    rmSync(staged, { force: true });
    writeFileSync(staged, content, { mode, flush, flag: 'wx' });
    renameSync(staged, path);
  } catch (error) {
    rmSync(staged, { force: true });
    throw error;
  }
}
