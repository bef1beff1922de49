import { mkdtempSync, renameSync, rmSync, writeFileSync } from 'node:fs';
import { rm } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';

const PATIENCE_MS = 200;

/**
 * Writes beside the file and renames, so that a crash or a full disk leaves the old content whole. A link put
 * at either place is replaced, never followed. Without `flush` a power cut may lose the new content.
 */
export function writeWhole(path: string, content: string | Uint8Array, { mode = 0o600, flush = true } = {}) {
  const staged = `${path}.tmp`;
  try {
    rmSync(staged, { force: true });
    writeFileSync(staged, content, { mode, flush, flag: 'wx' });
    rename(staged, path);
  } catch (error) {
    rmSync(staged, { force: true });
    throw error;
  }
}

/** On Windows a virus scanner or a reader may hold a file for a moment. */
function rename(from: string, to: string) {
  for (const until = Date.now() + PATIENCE_MS; ; ) {
    try {
      return renameSync(from, to);
    } catch (error) {
      if (process.platform !== 'win32' || Date.now() > until) throw error;
    }
  }
}

/** Lends a fresh directory that only this user can read. What it was for succeeds also where it can't be removed. */
export async function withStaging<T>(prefix: string, work: (staging: string) => Promise<T>): Promise<T> {
  const staging = mkdtempSync(join(tmpdir(), prefix));
  try {
    return await work(staging);
  } finally {
    await rm(staging, { recursive: true, force: true, maxRetries: 3 }).catch(() => {});
  }
}
