/*
 * Runs the hosts file code on real files in a temporary folder, never on the system's own. Each
 * test gets a fresh directory, so a listing of it shows whether a staged copy was left behind.
 * Expected contents are built with `withBlock` and `buildBlock`, the same functions that define
 * the block. The last part forks writers and kills them to see what state they leave.
 */
import { fork } from 'node:child_process';
import { once } from 'node:events';
import {
  chmodSync,
  chownSync,
  lstatSync,
  mkdirSync,
  mkdtempSync,
  readdirSync,
  readFileSync,
  rmSync,
  statSync,
  symlinkSync,
  writeFileSync,
} from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { setTimeout as sleep } from 'node:timers/promises';
import { build } from 'esbuild';
import { afterAll, beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { buildBlock, START, withBlock } from './blocker-hosts-core';
import { createHostsKeeper, ensureHosts, removeStaged } from './hosts-file';

let folder: string;
let hosts: string;
beforeAll(() => {
  folder = mkdtempSync(join(tmpdir(), 'brovik-hosts-test-'));
});
afterAll(() => rmSync(folder, { recursive: true }));
// Only the directory is made. A test creates `hosts` itself, as a file, a link, a directory or not
// at all.
beforeEach(() => {
  const place = mkdtempSync(join(folder, 'etc-'));
  hosts = join(place, 'hosts');
});

const lines = '127.0.0.1 localhost\n10.0.0.5 nas\n';

describe('ensureHosts', () => {
  it('keeps the mode, the owner and every byte of a file in another encoding', () => {
    // These accented letters are single bytes that aren't valid UTF-8, so reading and writing the
    // file as UTF-8 would destroy them. The missing newline at the end matters too: one is added
    // before the block and remains after it is removed.
    const latin1 = Buffer.from('10.0.0.5 nas # Büro à', 'latin1');
    writeFileSync(hosts, latin1);
    chmodSync(hosts, 0o664);
    // Only root may give a file away. The two ids differ, so swapping owner and group would show.
    if (process.getuid?.() === 0) chownSync(hosts, 65534, 65533);
    const { uid, gid, mode } = statSync(hosts);
    expect(ensureHosts(hosts, ['x.com'])).toBe(true);
    expect(ensureHosts(hosts, ['x.com'])).toBe(false);
    expect(ensureHosts(hosts, [])).toBe(true);
    expect(readFileSync(hosts)).toEqual(Buffer.concat([latin1, Buffer.from('\n')]));
    expect(statSync(hosts)).toMatchObject({ uid, gid, mode });
    expect(readdirSync(join(hosts, '..'))).toEqual(['hosts']);
  });

  it('does not touch a file without a block while nothing is locked', () => {
    writeFileSync(hosts, '10.0.0.5 nas\n\n\n');
    expect(ensureHosts(hosts, [])).toBe(false);
    rmSync(hosts);
    expect(ensureHosts(hosts, [])).toBe(false);
    expect(readdirSync(join(hosts, '..'))).toEqual([]);
  });

  it('changes what a link points to and leaves the link', () => {
    const real = join(folder, 'dotfiles-hosts');
    writeFileSync(real, lines);
    // Replacing the path itself would put a plain file where the link was and leave the real file
    // unchanged.
    symlinkSync(real, hosts);
    ensureHosts(hosts, ['x.com']);
    expect(lstatSync(hosts).isSymbolicLink()).toBe(true);
    expect(readFileSync(real, 'utf8')).toBe(withBlock(lines, ['x.com']));
  });

  it('writes in place where the file cannot be replaced', () => {
    writeFileSync(hosts, lines);
    const { ino } = statSync(hosts);
    // A directory that isn't empty occupies the name of the staged copy, so the file can't be
    // replaced. The inode number compared at the end proves that it was rewritten in place.
    mkdirSync(join(`${hosts}.brovik-${process.pid}`, 'in the way'), { recursive: true });
    ensureHosts(hosts, ['x.com', 'y.com']);
    expect(readFileSync(hosts, 'utf8')).toBe(withBlock(lines, ['x.com', 'y.com']));
    // A damaged block: its start marker is gone and a pair of entries stands outside it. The
    // result must equal a clean block, with no entry left over or doubled.
    const halfMarked = `${lines}127.0.0.1 www.x.com\n::1 www.x.com\n${buildBlock(['y.com']).replace(START, '').trim()}\n`;
    writeFileSync(hosts, halfMarked);
    ensureHosts(hosts, ['x.com']);
    expect(readFileSync(hosts, 'utf8')).toBe(withBlock(lines, ['x.com']));
    // Here a line of the user's follows the block. It must survive when the block is rewritten.
    writeFileSync(hosts, `${withBlock('127.0.0.1 localhost\n', ['x.com', 'y.com'])}10.0.0.5 nas\n`);
    ensureHosts(hosts, ['x.com']);
    expect(readFileSync(hosts, 'utf8')).toBe(withBlock(lines, ['x.com']));
    ensureHosts(hosts, []);
    expect(readFileSync(hosts, 'utf8')).toBe(lines);
    expect(statSync(hosts).ino).toBe(ino);
  });

  it('leaves a file alone that exists but cannot be read', () => {
    // Reading a directory fails, though the path exists. That must not be taken for a missing or
    // empty file.
    mkdirSync(hosts);
    expect(() => ensureHosts(hosts, ['x.com'])).toThrow();
  });
});

it('the keeper sees every change of the file, whenever it comes', () => {
  writeFileSync(hosts, lines);
  writeFileSync(`${hosts}.brovik-1`, 'left by a killed service');
  const keep = createHostsKeeper(hosts);
  // The clock stands still a minute ahead, while file times come from the real one. Both writes
  // thus look old, and the keeper must notice the second all the same.
  vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + 60_000 });
  expect([keep(['x.com']), keep(['x.com']), keep(['x.com'])]).toEqual([true, false, false]);
  writeFileSync(hosts, lines);
  expect([keep(['x.com']), keep(['x.com']), keep(['y.com']), keep([])]).toEqual([true, false, true, true]);
  vi.useRealTimers();
  expect(readFileSync(hosts, 'utf8')).toBe(lines);
  expect(readdirSync(join(hosts, '..'))).toEqual(['hosts']);
});

describe('a writer that is killed at any moment', () => {
  // A function, because `folder` is set only when the hooks run, after this block was collected.
  const writer = () => join(folder, 'writer.cjs');
  // Bundled to plain JavaScript for the forked Node process. The writer's list jumps in length, 0,
  // 137, 274, then 11 sites, so successive writes differ greatly in size.
  beforeAll(() =>
    build({
      stdin: {
        resolveDir: import.meta.dirname,
        contents: `
          import { ensureHosts } from './hosts-file';
          const sites = Array.from({ length: 400 }, (_, n) => 'site-' + n + '.test');
          process.send('ready');
          const start = Date.now();
          for (let n = 0; Date.now() - start < 60_000; n++)
            ensureHosts(process.argv[2], sites.slice(0, (n * 137) % 400));`,
      },
      bundle: true,
      platform: 'node',
      outfile: writer(),
    }),
  );

  it.each([
    ['replacing the file', false],
    ['writing in place', true],
  ])(
    'never damages the file: %s',
    async (_, inPlace) => {
      const before = `${'10.0.0.5 nas # kept\n'.repeat(200)}${buildBlock(['old.test'])}\n`;
      // The text without any block. Whichever list was being written at the kill, stripping the
      // block must give exactly this.
      const wanted = withBlock(before);
      const kill = async (run: number) => {
        const path = `${hosts}-${run}`;
        writeFileSync(path, before);
        for (let round = 0; round < 8; round++) {
          const child = fork(writer(), [path]);
          // The pid is known only after the fork. The directory is made at once, before the child
          // has loaded and begun to write.
          if (inPlace) mkdirSync(join(`${path}.brovik-${child.pid}`, 'in the way'), { recursive: true });
          await once(child, 'message');
          // A random pause lets the kills fall at different points of a write. Each round starts
          // from what the previous one left.
          await sleep(Math.random() * 12);
          child.kill('SIGKILL');
          await once(child, 'exit');
          expect(withBlock(readFileSync(path, 'latin1'))).toBe(wanted);
        }
        if (!inPlace) removeStaged(path);
      };
      await Promise.all([0, 1, 2, 3, 4, 5].map(kill));
      // One file for each of the six runs; staged copies of killed writers must be gone.
      if (!inPlace) expect(readdirSync(join(hosts, '..'))).toHaveLength(6);
    },
    60_000,
  );
});
