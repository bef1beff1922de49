/*
 * Runs the hosts writer from end to end on a hosts file in a temporary folder. `writer` builds one
 * with a `runElevated` that hands the command to `sh` without special rights, after calling
 * `whileOpen`, which stands for the time a prompt stays open. The tests change the file, the lock
 * or the app in that gap, then compare the whole file with what `withBlock` yields. All tests
 * share the folder and the hosts file, which is written anew before each of them.
 */
import { spawnSync } from 'node:child_process';
import {
  mkdirSync,
  mkdtempSync,
  readdirSync,
  readFileSync,
  rmSync,
  symlinkSync,
  writeFileSync,
} from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterAll, beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { buildService } from '../../daemon/build';
import { createHostsWriter, hostsPath } from './blocker-hosts';
import { blockOwner, frameOf, HOSTS, withBlock } from './blocker-hosts-core';
import { ensureHosts } from './hosts-file';

const LINES = '10.0.0.5 nas\n';
let folder: string;
let hosts: string;
/** What happens while the prompt is open; false cancels it. */
const whileOpen = vi.fn<() => boolean>();

beforeAll(async () => {
  // Quotes, spaces and `$(…)` go into every path that the command carries. Badly quoted, it would
  // run `touch pwned`, and the folder listing in the first test would show the file.
  folder = join(mkdtempSync(join(tmpdir(), 'brovik-writer-')), `it's $(touch pwned) "here"`);
  hosts = join(folder, 'hosts');
  // The users' folders must exist, since a block whose user has no data folder any more counts as
  // left over.
  for (const name of ['tmp', 'ann', 'ben']) mkdirSync(join(folder, name), { recursive: true });
  vi.stubEnv('TMPDIR', join(folder, 'tmp'));
  await buildService(join(folder, 'daemon'));
});
afterAll(() => rmSync(join(folder, '..'), { recursive: true }));
beforeEach(() => {
  whileOpen.mockReset().mockReturnValue(true);
  // Recursive, because the last test puts a directory in the file's place.
  rmSync(hosts, { recursive: true, force: true });
  writeFileSync(hosts, LINES);
});

const frame = (user = 'ann') => frameOf(blockOwner(join(folder, user)));
/**
 * Node itself plays the app that runs the script; a `program` that doesn't exist plays an app that
 * was thrown away.
 */
const writer = ({ user = 'ann', inheritsService = true, program = process.execPath } = {}) =>
  createHostsWriter(
    {
      packaged: false,
      userData: join(folder, user),
      openFiles: folder,
      scriptRunner: { executable: program, variable: 'RUN_AS_SCRIPT', version: '' },
      async runElevated(command, name) {
        expect(name).toMatch(/^[a-z0-9 ]+$/i);
        if (!whileOpen()) return { ok: false, error: 'User did not grant permission.' };
        const { status, stderr } = spawnSync('sh', ['-c', command], { cwd: folder, encoding: 'utf8' });
        return status === 0 ? { ok: true } : { ok: false, error: stderr };
      },
    },
    { hosts, inheritsService: () => inheritsService },
  );

it('keeps what was written to the hosts file while its prompt was open', async () => {
  whileOpen.mockImplementationOnce(() => {
    writeFileSync(hosts, `${LINES}10.0.0.6 printer\n`);
    return true;
  });
  // The second site has a line break inside, so `hostOf` gives null for it and only x.com reaches
  // the file.
  expect(await writer().apply(['x.com', 'a.com\n6.6.6.6 bank.com'])).toBe(true);
  expect(readFileSync(hosts, 'utf8')).toBe(withBlock(`${LINES}10.0.0.6 printer\n`, ['x.com'], frame()));
  expect(writer().holds(['x.com'])).toBe(true);
  expect(await writer().apply([])).toBe(true);
  expect(readFileSync(hosts, 'utf8')).toBe(`${LINES}10.0.0.6 printer\n`);
  expect(readdirSync(folder).sort()).toEqual(['ann', 'ben', 'daemon', 'hosts', 'tmp']);
  expect(readdirSync(join(folder, 'tmp'))).toEqual([]);
});

// A new writer deletes the staging folders with its user's prefix, and with them the list of sites
// that the open prompt would have read.
it('blocks nothing when a prompt is approved after the app was started anew', async () => {
  whileOpen.mockImplementationOnce(() => {
    writer();
    return true;
  });
  expect(await writer().apply(['x.com'])).toBe(false);
  expect(readFileSync(hosts, 'utf8')).toBe(LINES);
});

it('does what the lock asks for when its prompt is approved, not what it asked for before', async () => {
  const ann = writer();
  whileOpen.mockImplementationOnce(() => {
    ann.revise(['y.com']);
    return true;
  });
  expect(await ann.apply(['x.com'])).toBe(true);
  expect(readFileSync(hosts, 'utf8')).toBe(withBlock(LINES, ['y.com'], frame()));
  // `revise(null)` deletes the list, so the approved command changes nothing and the block for
  // y.com stays.
  whileOpen.mockImplementationOnce(() => {
    ann.revise(null);
    return true;
  });
  expect(await ann.apply([])).toBe(false);
  expect(ann.holds(['y.com'])).toBe(true);
});

it('keeps to its own block beside those of other users and of their service', async () => {
  const ann = writer({ inheritsService: false });
  const ben = writer({ user: 'ben', inheritsService: false });
  await ann.apply(['x.com']);
  await ben.apply(['y.com']);
  ensureHosts(hosts, ['z.com']);
  expect([ann.holds(['x.com']), ben.holds(['y.com']), ben.holds([])]).toEqual([true, true, false]);
  expect(await ben.apply([])).toBe(true);
  expect([ben.holds([]), ben.holdsOthers()]).toEqual([true, true]);
  ensureHosts(hosts, []);
  expect(readFileSync(hosts, 'utf8')).toBe(withBlock(LINES, ['x.com'], frame()));
  // Without the service's block, ann's is the only one left: no other user's for ann, but one for
  // ben.
  expect([ann.holdsOthers(), ben.holdsOthers()]).toEqual([false, true]);
});

it('opens what is left of a user who was removed from the computer', async () => {
  const zoe = join(folder, 'zoe');
  mkdirSync(zoe);
  await writer({ user: 'zoe' }).apply(['z.com']);
  expect([writer().holds([]), writer().holdsOthers()]).toEqual([true, true]);
  rmSync(zoe, { recursive: true });
  expect(writer().holds([])).toBe(false);
  await writer().apply([]);
  expect(readFileSync(hosts, 'utf8')).toBe(LINES);
});

it('opens the sites, and closes none, once another user has thrown away the app that runs here', async () => {
  await writer({ user: 'ben' }).apply(['y.com']);
  const before = readFileSync(hosts, 'utf8');
  await writer().apply(['x.com']);
  const ann = writer({ program: join(folder, 'gone') });
  whileOpen.mockClear();
  // With sites to close, a missing program ends `canAsk` before any prompt; opening sites goes on
  // without it.
  expect([await ann.apply(['z.com']), ann.holds(['x.com'])]).toEqual([false, true]);
  expect(whileOpen).not.toHaveBeenCalled();
  const whole = readFileSync(hosts, 'utf8');
  // With its end marker gone, the block has no certain end, so the file has to stay as it is.
  const torn = whole.replace(frame().end, '# own line');
  writeFileSync(hosts, torn);
  await ann.apply([]);
  expect(readFileSync(hosts, 'utf8')).toBe(torn);
  const elsewhere = join(folder, 'hosts of mine');
  // `$&` puts the start marker back, so the printer's line lands inside the block and has to
  // outlive it.
  writeFileSync(elsewhere, whole.replace(frame().start, '$&\n10.0.0.7 printer'));
  rmSync(hosts);
  symlinkSync('hosts of mine', hosts);
  expect([await ann.apply([]), readFileSync(elsewhere, 'utf8')]).toEqual([
    true,
    `${before}10.0.0.7 printer\n`,
  ]);
});

it('takes over what a service that was killed has left, and lifts it', async () => {
  // dns.test is closed too, yet x.com alone is held: an undefined `orMore` falls back to true for
  // the service's frame.
  ensureHosts(hosts, ['x.com', 'dns.test']);
  expect([writer().holds(['x.com']), writer().holds([]), writer().holdsOthers()]).toEqual([
    true,
    false,
    false,
  ]);
  await writer().apply(['y.com']);
  expect(readFileSync(hosts, 'utf8')).toBe(withBlock(LINES, ['y.com'], frame()));
});

it('has nothing to ask for where no hosts line can carry the sites', async () => {
  // The space makes `hostOf` return null, so nothing is wanted and a file without a block already
  // holds these sites.
  const sites = ['my site'];
  expect(writer().holds(sites)).toBe(true);
  await writer().apply(['x.com']);
  await writer().apply(sites);
  expect([writer().holds(sites), readFileSync(hosts, 'utf8')]).toEqual([true, LINES]);
});

it('changes the system’s own file in a released build alone', () => {
  const files = [true, false].map((packaged) => hostsPath({ packaged, userData: folder }));
  expect(files).toEqual([HOSTS, hosts]);
});

it('leaves the file as it was when the prompt is cancelled', async () => {
  whileOpen.mockReturnValue(false);
  expect(await writer().apply(['x.com'])).toBe(false);
  expect(readFileSync(hosts, 'utf8')).toBe(LINES);
});

it('does not even ask when the file cannot be read', async () => {
  rmSync(hosts);
  // Reading a directory as a file fails, which makes `canAsk` false before `runElevated` is
  // reached.
  mkdirSync(hosts);
  expect(await writer().apply(['x.com'])).toBe(false);
  expect(whileOpen).not.toHaveBeenCalled();
});
