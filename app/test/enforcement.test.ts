/*
 * Checks enforcement with real processes, a test backend and a hosts file in a temporary folder.
 * The same scenario runs once for the app's own enforcement and once for the system service; a
 * further test lets two apps share one hosts file and counts their prompts. The tests act through
 * the phone's requests and through signals, and see the effect in the file, in exit codes and in
 * what the processes print.
 */
import { type ChildProcess, spawn } from 'node:child_process';
import { once } from 'node:events';
import { mkdirSync, mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { setTimeout as sleep } from 'node:timers/promises';
import { build } from 'esbuild';
import { afterAll, beforeAll, beforeEach, describe, expect, it, onTestFinished } from 'vitest';
import { startTestBackend } from '../../backend/src/test-backend';
import { buildService } from '../daemon/build';

const USERS_LINES = '127.0.0.1 localhost\n10.0.0.5 nas\n';

let folder: string;
let hosts: string;
let backend: Awaited<ReturnType<typeof startTestBackend>>;
let phone: Awaited<ReturnType<typeof backend.signIn>>;
let enforcer: ChildProcess;

/**
 * Node reads NODE_EXTRA_CA_CERTS when a process starts, so the backend's certificate has to come
 * through the environment. Standard output is piped because prompts are counted there.
 */
const run = (script: string, ...args: string[]) =>
  spawn(process.execPath, [join(folder, script), ...args], {
    stdio: ['ignore', 'pipe', 'inherit'],
    env: { ...process.env, NODE_EXTRA_CA_CERTS: backend.certificate, BROVIK_HOSTS_FILE: hosts },
  });
const file = () => readFileSync(hosts, 'utf8');

beforeAll(async () => {
  folder = mkdtempSync(join(tmpdir(), 'brovik-enforcement-'));
  hosts = join(folder, 'hosts');
  const bundled = { bundle: true, platform: 'node', outfile: join(folder, 'in-app.cjs') } as const;
  await Promise.all([
    buildService(join(folder, 'daemon')),
    build({ ...bundled, entryPoints: [join(import.meta.dirname, 'in-app.ts')] }),
  ]);
  backend = await startTestBackend();
});
afterAll(async () => {
  await backend.close();
  rmSync(folder, { recursive: true });
});

// The starters are functions because this table is evaluated before beforeAll has set the folder
// and the hosts path.
describe.each([
  ['the app', () => run('in-app.cjs', folder, folder)],
  [
    'the system service',
    () => run('daemon/brovik-daemon.cjs', '--config', join(folder, 'config.json'), '--hosts', hosts),
  ],
])('%s follows the phone', { timeout: 60_000 }, (_, start) => {
  // Serves as the duration for `sleep` and as the name to block. Drawing 420337 gives 61.4203371:
  // a process that lasts longer than the test's 60 seconds, so it cannot end by itself in time.
  const appName = `61.${Math.floor(Math.random() * 1e6)}1`;

  beforeEach(async () => {
    phone = await backend.signIn();
    await phone.call('PATCH /lock/settings', {
      modes: [{ id: 'default', blockedSites: ['news.test'], macApps: [appName] }],
    });
    const { token } = phone;
    writeFileSync(
      join(folder, 'config.json'),
      JSON.stringify({ apiUrl: backend.url, token, pollSeconds: 1 }),
    );
    writeFileSync(hosts, USERS_LINES);
    enforcer = start();
    // Vitest runs a function returned from beforeEach as the cleanup of that test.
    return () => void enforcer.kill('SIGKILL');
  });

  it('through a lock-in and its end, and takes its block back when it is told to quit', async () => {
    // Started before the lock, so the lock has to end an app that is already open. SIGTERM as its
    // signal tells that apart from a sleep that ran out.
    const app = spawn('sleep', [appName], { stdio: 'ignore' });
    await phone.call('POST /lock/toggle', { locked: true });
    await expect.poll(file).toContain('\n127.0.0.1 news.test\n');
    await expect.poll(() => app.signalCode).toBe('SIGTERM');
    const ofTheLock = file();
    await phone.call('POST /lock/toggle', { locked: false });
    await expect.poll(file).toBe(USERS_LINES);
    // Another program puts back what it saved during the lock.
    writeFileSync(hosts, ofTheLock);
    // The phone is unlocked all along, so the enforcer has to notice a leftover block without any
    // change of the lock.
    await expect.poll(file).toBe(USERS_LINES);

    await phone.call('POST /lock/toggle', { locked: true });
    await expect.poll(file).toContain('\n127.0.0.1 news.test\n');
    enforcer.kill('SIGTERM');
    // Code 0 and no signal: the process handled SIGTERM itself instead of dying from it.
    expect(await once(enforcer, 'exit')).toEqual([0, null]);
    expect(file()).toBe(USERS_LINES);
  });
});

it('gives each of two users a block of their own, with one prompt for each change', {
  timeout: 60_000,
}, async () => {
  writeFileSync(hosts, USERS_LINES);
  const users = await Promise.all(
    ['ann', 'ben'].map(async (name) => {
      const phone = await backend.signIn();
      await phone.call('PATCH /lock/settings', {
        modes: [{ id: 'default', blockedSites: [`${name}.test`] }],
      });
      const userData = join(folder, name);
      mkdirSync(userData);
      const { token } = phone;
      writeFileSync(join(userData, 'config.json'), JSON.stringify({ apiUrl: backend.url, token }));
      const app = run('in-app.cjs', userData, folder);
      let prompts = 0;
      app.stdout?.on('data', (text) => {
        // One chunk may hold several prompts. Two of them split the text into three parts, which
        // counts as 2.
        prompts += String(text).split('A prompt').length - 1;
      });
      const locked = (locked: boolean) => phone.call('POST /lock/toggle', { locked });
      return { app, locked, prompts: () => prompts };
    }),
  );
  onTestFinished(() => {
    for (const { app } of users) app.kill('SIGKILL');
  });
  const [ann, ben] = users as [(typeof users)[0], (typeof users)[0]];

  await ann.locked(true);
  await expect.poll(file).toContain('\n127.0.0.1 ann.test\n');
  // Leaves the apps time for a prompt too many: Ben's must not ask because of Ann's block.
  await sleep(3000);
  expect([ann.prompts(), ben.prompts()]).toEqual([1, 0]);

  await ben.locked(true);
  await expect.poll(file).toContain('\n127.0.0.1 ben.test\n');
  ben.app.kill('SIGTERM');
  await once(ben.app, 'exit');
  expect(file()).toContain('\n127.0.0.1 ann.test\n');
  expect(file()).not.toContain('ben.test');

  await ann.locked(false);
  await expect.poll(file).toBe(USERS_LINES);
  // Ann was asked for locking and unlocking, Ben for locking and quitting.
  expect([ann.prompts(), ben.prompts()]).toEqual([2, 2]);
});
