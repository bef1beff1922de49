import { spawn } from 'node:child_process';
import { once } from 'node:events';
import {
  chmodSync,
  closeSync,
  existsSync,
  fchmodSync,
  fchownSync,
  fsyncSync,
  ftruncateSync,
  openSync,
  readdirSync,
  readFileSync,
  realpathSync,
  renameSync,
  rmSync,
  statSync,
  writeFileSync,
  writeSync,
} from 'node:fs';
import { basename, dirname, isAbsolute, join } from 'node:path';
import {
  dataOf,
  type Frame,
  frameOf,
  holdsBlock,
  keptLines,
  ownersIn,
  SERVICE,
  withBlock,
} from './blocker-hosts-core';

const STAGED = '.brovik-';

const isMissing = (error: unknown) => (error as NodeJS.ErrnoException).code === 'ENOENT';

/** A missing file counts as empty; one that exists but cannot be read throws. */
export function readHosts(path: string): string {
  try {
    return readFileSync(path, 'latin1');
  } catch (error) {
    if (isMissing(error)) return '';
    throw error;
  }
}

/** A server's folder may only be out of reach, and another user's is closed to us: both count as there. */
function isGone(folder: string) {
  try {
    return isAbsolute(folder) && !folder.startsWith('\\\\') && !statSync(folder, { throwIfNoEntry: false });
  } catch {
    return false;
  }
}

/** The blocks of users who were removed from the computer, or whose Brovik was: nobody else opens their sites. */
export const leftFrames = (content: string, own?: Frame) =>
  ownersIn(content)
    .filter((owner) => isGone(dataOf(owner)))
    .map(frameOf)
    .filter(({ start }) => start !== own?.start);

/** The hosts file may be a link: what it points to is replaced, not the link. */
function targetOf(path: string) {
  try {
    return realpathSync(path);
  } catch {
    return path;
  }
}

/** Writes the new file beside the old one, with its owner and mode. */
function stage(target: string, content: string): string {
  const staged = `${target}${STAGED}${process.pid}`;
  rmSync(staged, { force: true });
  const file = openSync(staged, 'wx', 0o644);
  try {
    writeFileSync(file, content, 'latin1');
    try {
      const { uid, gid, mode } = statSync(target);
      fchownSync(file, uid, gid);
      fchmodSync(file, mode & 0o7777);
    } catch (error) {
      if (!isMissing(error)) throw error;
    }
    fsyncSync(file);
  } catch (error) {
    rmSync(staged, { force: true });
    throw error;
  } finally {
    closeSync(file);
  }
  return staged;
}

/**
 * For a file that cannot be replaced (a mounted file, a full disk). The user's lines stay where they are; the
 * block is written into its frame, end marker first, so that a write cut short can still be told and removed.
 */
function writeInPlace(target: string, before: string, kept: string, block: string) {
  const end = block.slice(block.lastIndexOf('\n', block.length - 2) + 1);
  const file = openSync(target, 'r+');
  const write = (content: string, from: number) => {
    const bytes = Buffer.from(content, 'latin1');
    for (let at = 0; at < bytes.length; ) at += writeSync(file, bytes, at, bytes.length - at, from + at);
  };
  try {
    // Lines that stood behind the old block move up.
    if (!before.startsWith(kept)) write(kept.padEnd(before.length, '\n'), 0);
    ftruncateSync(file, kept.length);
    if (block) {
      write(end.padStart(block.length, '\n'), kept.length);
      write(block.slice(0, -end.length), kept.length);
    }
    fsyncSync(file);
  } finally {
    closeSync(file);
  }
}

/** Windows neither replaces nor writes a file that is marked read-only. */
function unlocked<T>(target: string, change: () => T): T {
  const mode = process.platform === 'win32' && existsSync(target) ? statSync(target).mode : 0o600;
  if (mode & 0o200) return change();
  chmodSync(target, mode | 0o200);
  try {
    return change();
  } finally {
    chmodSync(target, mode);
  }
}

/** False when another program has changed the file since it was read. */
function replace(target: string, before: string, kept: string, block: string): boolean {
  let staged: string | null = null;
  try {
    staged = stage(target, kept + block);
    if (readHosts(target) !== before) return false;
    renameSync(staged, target);
  } catch {
    if (readHosts(target) !== before) return false;
    writeInPlace(target, before, kept, block);
  } finally {
    if (staged) rmSync(staged, { force: true });
  }
  return true;
}

/**
 * Makes the hosts file hold the block for these domains, or no block for none, and nothing in the `emptied` frames and
 * in those of users who are gone. Answers whether it was changed; a file that needs no change is not written. Throws
 * when the file cannot be read or written.
 */
export function ensureHosts(
  path: string,
  domains: readonly string[],
  frame: Frame = SERVICE,
  emptied: readonly Frame[] = [],
): boolean {
  const target = targetOf(path);
  for (let attempt = 0; attempt < 5; attempt++) {
    const before = readHosts(target);
    const others = [...emptied, ...leftFrames(before, frame)]
      .filter((old) => holdsBlock(before, old))
      .reduce((content, old) => withBlock(content, [], old), before);
    const after = domains.length || holdsBlock(others, frame) ? withBlock(others, domains, frame) : others;
    if (after === before) return false;
    const kept = keptLines(others, domains, frame);
    if (unlocked(target, () => replace(target, before, kept, after.slice(kept.length)))) return true;
  }
  throw new Error('The hosts file is being changed by another program.');
}

/** Removes what a killed writer left beside the hosts file. */
export function removeStaged(path: string) {
  const target = targetOf(path);
  for (const name of readdirSync(dirname(target)))
    if (name.startsWith(basename(target) + STAGED)) rmSync(join(dirname(target), name), { force: true });
}

/** A change of the file in the moment after this look at it may not show in its times. */
const RECENT_MS = 2_000;
/** A user who has a block in an unchanged file may be gone by now. */
const LOOK_AGAIN_MS = 60_000;

/** Another text for each state of the file; null while it is missing or has just been changed. */
function versionOf(path: string) {
  const stats = statSync(path, { throwIfNoEntry: false });
  if (!stats || Math.abs(Date.now() - stats.ctimeMs) < RECENT_MS) return null;
  const { dev, ino, size, mtimeMs, ctimeMs } = stats;
  return [dev, ino, size, mtimeMs, ctimeMs, Math.floor(Date.now() / LOOK_AGAIN_MS)].join();
}

/**
 * `ensureHosts` for a caller that asks every second: a long hosts file is read again only when the file or the
 * list of domains has changed.
 */
export function createHostsKeeper(path: string, emptied: readonly Frame[] = []) {
  let settled: string | null = null;
  try {
    removeStaged(path);
  } catch {
    // They take up room, nothing more.
  }

  return (domains: readonly string[]): boolean => {
    const version = versionOf(path);
    const seen = version && [version, ...domains].join();
    if (seen && seen === settled) return false;
    const changed = ensureHosts(path, domains, SERVICE, emptied);
    settled = changed ? null : seen;
    return changed;
  };
}

/** Answers questions about the file's content, also for a caller that asks every second. */
export function createHostsReader(path: string) {
  let read: string | null = null;
  let answers = new Map<string, boolean>();

  return (question: string, answer: (content: string) => boolean): boolean => {
    const version = versionOf(path);
    if (!version || version !== read) answers = new Map();
    read = version;
    const known = answers.get(question) ?? answer(readHosts(path));
    answers.set(question, known);
    return known;
  };
}

export function flushCommands(platform = process.platform): [string, string[]][] {
  if (platform === 'win32') return [['ipconfig', ['/flushdns']]];
  if (platform !== 'darwin') return [];
  return [
    ['dscacheutil', ['-flushcache']],
    ['killall', ['-HUP', 'mDNSResponder']],
  ];
}

/** Makes the system forget, command by command, what it looked up before the change. Never fails. */
export async function flushDns() {
  for (const [program, args] of flushCommands()) {
    try {
      await once(spawn(program, args, { stdio: 'ignore', windowsHide: true }), 'close');
    } catch {
      // The system forgets by itself after a while.
    }
  }
}
