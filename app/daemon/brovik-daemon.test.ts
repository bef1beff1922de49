/*
 * Builds the service once into a temporary folder, then runs it as a real child process against a
 * stub backend and a hosts file of its own. Tests set the backend's answer, start the process and
 * poll the hosts file until the service has acted. The folder, the built scripts and the backend
 * are shared; the hosts file and the config are written anew before each test.
 */
import { type ChildProcess, spawn } from 'node:child_process';
import { once } from 'node:events';
import { existsSync, mkdirSync, mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterAll, afterEach, beforeAll, beforeEach, describe, expect, it } from 'vitest';
import { withBlock } from '../src/enforcement/blocker-hosts-core';
import type { DaemonStatus } from '../src/enforcement/daemon-status';
import { lockAnswer, startStubBackend } from '../test/stub-backend';
import { DOH_BOOTSTRAP_HOSTS } from './browser-doh';
import { buildService } from './build';

/**
 * Holds a comment and a letter outside ASCII, so the exact comparisons below also show that such
 * text survives blocking and lifting.
 */
const USERS_LINES = '127.0.0.1 localhost\n10.0.0.5 nas # Büro\n';

let folder: string;
let hosts: string;
let backend: Awaited<ReturnType<typeof startStubBackend>>;
let service: ChildProcess;

/**
 * Reads `backend.url` when called, so it must not run before `beforeAll` has started the backend.
 */
const config = (fields: object = {}) =>
  writeFileSync(
    join(folder, 'daemon-config.json'),
    JSON.stringify({ apiUrl: backend.url, token: 'a.b.c', pollSeconds: 1, enabled: true, ...fields }),
  );
const status = (): DaemonStatus => JSON.parse(readFileSync(join(folder, 'daemon-status.json'), 'utf8'));
const start = () => {
  // Without `--app` the service watches the Node executable, which stays in place during the
  // tests.
  service = spawn(
    process.execPath,
    [
      join(folder, 'bin', 'brovik-daemon.cjs'),
      '--config',
      join(folder, 'daemon-config.json'),
      '--hosts',
      hosts,
    ],
    {
      stdio: 'inherit',
    },
  );
};
const file = () => readFileSync(hosts, 'utf8');
const blocked = (...sites: string[]) => withBlock(USERS_LINES, [...sites, ...DOH_BOOTSTRAP_HOSTS]);

beforeAll(async () => {
  folder = mkdtempSync(join(tmpdir(), 'brovik-service-'));
  hosts = join(folder, 'hosts');
  mkdirSync(join(folder, 'bin'));
  await buildService(join(folder, 'bin'));
  backend = await startStubBackend();
});
afterAll(() => {
  backend.close();
  rmSync(folder, { recursive: true });
});
beforeEach(() => {
  writeFileSync(hosts, USERS_LINES);
  config();
});
afterEach(() => {
  // SIGKILL can't be caught: the service gets no chance to lift its block, which is why
  // `beforeEach` rewrites the hosts file.
  service.kill('SIGKILL');
});

describe('the installed service', { timeout: 30_000 }, () => {
  it('closes apps, heals a hand-edited file, and leaves no trace of a lock that ended', async () => {
    // The odd duration doubles as the name of the app to close, so the match finds this process
    // and hardly another one on the machine.
    const app = spawn('sleep', ['61.7342'], { stdio: 'ignore' });
    backend.json(lockAnswer(true, { blockedSites: ['news.test'], macApps: ['61.7342'] }));
    start();
    await expect.poll(file).toBe(blocked('news.test'));
    await expect.poll(() => app.signalCode).toBe('SIGTERM');

    // The backend's answer stays the same here: the edit alone must make the service put its block
    // back.
    writeFileSync(hosts, USERS_LINES);
    await expect.poll(file).toBe(blocked('news.test'));
    expect(status()).toMatchObject({ locked: true, managed: true, pid: service.pid });

    backend.json(lockAnswer(false));
    await expect.poll(file).toBe(USERS_LINES);
  });

  it('lifts the block of a service that was killed once the lock has ended', async () => {
    backend.json(lockAnswer(true, { blockedSites: ['news.test'] }));
    start();
    await expect.poll(file).toBe(blocked('news.test'));
    service.kill('SIGKILL');
    // Only after the exit is it certain that the old process writes nothing more. The next one has
    // to recognise the block without any memory of having made it.
    await once(service, 'exit');
    expect(file()).toBe(blocked('news.test'));
    backend.json(lockAnswer(false));
    start();
    await expect.poll(file).toBe(USERS_LINES);
  });

  it('lifts the block and ends when its files were deleted', async () => {
    backend.json(lockAnswer(true, { blockedSites: ['news.test'] }));
    start();
    await expect.poll(file).toBe(blocked('news.test'));
    const script = join(folder, 'bin', 'brovik-daemon.cjs');
    // The scripts are built only once, so this one is kept to be put back after the test.
    const text = readFileSync(script);
    rmSync(script);
    await once(service, 'exit');
    writeFileSync(script, text);
    expect(file()).toBe(USERS_LINES);
    expect(existsSync(`${hosts}.brovik-${service.pid}`)).toBe(false);
  });
});
