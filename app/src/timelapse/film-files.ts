import { existsSync, mkdirSync, readdirSync, readFileSync } from 'node:fs';
import { rename, rm } from 'node:fs/promises';
import { join } from 'node:path';
import { writeWhole } from '../files';
import type { TimelapseMeta } from './film';

/** Lock-ins that aren't filmed: their user declined, or has discarded the film. */
export type Unfilmed = 'declined' | 'discarded';
/** Of them the newest are remembered. */
const MOST_UNFILMED = 50;
/** Before the key of a film that is being deleted. */
const GONE = 'gone-';
const isKey = (name: string) => /^\d+$/.test(name);

export type FilmFiles = ReturnType<typeof createFilmFiles>;

/** The films on disk, readable by their user alone: a folder for each lock-in, named by its key. */
export function createFilmFiles(userData: string) {
  const root = join(userData, 'timelapse');
  const path = (key: string, file = '') => join(root, key, file);

  function write(key: string, file: string, content: string | Uint8Array, flush = false) {
    mkdirSync(path(key), { recursive: true, mode: 0o700 });
    writeWhole(path(key, file), content, { flush });
  }

  function folders() {
    try {
      return readdirSync(root);
    } catch {
      return [];
    }
  }

  const removeFolder = (name: string) => rm(path(name), { recursive: true, force: true, maxRetries: 3 });
  for (const name of folders()) {
    // Without its record no film can be made of the pictures: they would stay for good.
    const isLost = isKey(name) && !existsSync(path(name, 'meta.json'));
    if (isLost || name.startsWith(GONE)) void removeFolder(name).catch(() => {});
  }

  return {
    path,
    write,

    keys: () => folders().filter(isKey),

    /** Null without a record that can be read. */
    readMeta(key: string): TimelapseMeta | null {
      try {
        const film: TimelapseMeta | null = JSON.parse(readFileSync(path(key, 'meta.json'), 'utf8'));
        return film?.key === key && Array.isArray(film.frames) ? film : null;
      } catch {
        return null;
      }
    },

    /** A write that fails is made up for by the next one, which holds the whole record again. */
    writeMeta(film: TimelapseMeta) {
      try {
        write(film.key, 'meta.json', JSON.stringify(film), true);
      } catch (error) {
        console.error('[timelapse]', (error as Error).message);
      }
    },

    removeFile: (key: string, file: string) => rm(path(key, file), { force: true }).catch(() => {}),

    /** Under another name first: should the app end meanwhile, the next start deletes the rest. */
    async remove(key: string) {
      const gone = `${GONE}${key}`;
      await rename(path(key), path(gone)).catch(() => {});
      await Promise.all([removeFolder(gone), removeFolder(key)]);
    },

    readUnfilmed(why: Unfilmed): string[] {
      try {
        const keys: unknown = JSON.parse(readFileSync(join(root, `${why}.json`), 'utf8'));
        return Array.isArray(keys) ? keys.map(String) : [];
      } catch {
        return [];
      }
    },

    writeUnfilmed(why: Unfilmed, keys: Iterable<string>) {
      try {
        mkdirSync(root, { recursive: true, mode: 0o700 });
        writeWhole(join(root, `${why}.json`), JSON.stringify([...keys].slice(-MOST_UNFILMED)));
      } catch {
        // The next start asks again.
      }
    },
  };
}
