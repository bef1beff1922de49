import { existsSync, mkdirSync, readdirSync, readFileSync } from 'node:fs';
import { rename, rm } from 'node:fs/promises';
import { join } from 'node:path';
import { writeWhole } from '../files';
import type { TimelapseMeta } from './film';

/** So many of the lock-ins that aren't filmed are remembered. */
const MOST_UNFILMED = 50;
/** Before the key of a film that is being deleted. */
const GONE = 'gone-';
const isKey = (name: string) => /^\d+$/.test(name);

function readKeys(path: string): string[] {
  try {
    const keys: unknown = JSON.parse(readFileSync(path, 'utf8'));
    return Array.isArray(keys) ? keys.map(String) : [];
  } catch {
    return [];
  }
}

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

  /** The keys of lock-ins, also for the next run. */
  function keptKeys(file: string) {
    const keys = new Set(readKeys(join(root, file)));
    function save() {
      try {
        mkdirSync(root, { recursive: true, mode: 0o700 });
        writeWhole(join(root, file), JSON.stringify([...keys].slice(-MOST_UNFILMED)));
      } catch {
        // The next start asks again.
      }
    }
    return {
      has: (key: string) => keys.has(key),
      add(key: string) {
        keys.add(key);
        save();
      },
      delete(key: string) {
        if (keys.delete(key)) save();
      },
    };
  }

  return {
    path,
    write,
    declined: keptKeys('declined.json'),
    /** The account takes no other film of these. */
    discarded: keptKeys('discarded.json'),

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
  };
}
