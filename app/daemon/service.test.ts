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
import { afterAll, beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { killApps } from '../src/enforcement/blocker-apps';
import { frameOf, withBlock } from '../src/enforcement/blocker-hosts-core';
import { flushDns } from '../src/enforcement/hosts-file';
import { lockAnswer, startStubBackend } from '../test/stub-backend';
import { disableDoH, dropPrivateRelay, restoreDoH } from './browser-doh';
import { createService } from './service';

vi.mock('../src/enforcement/blocker-apps');
vi.mock('../src/enforcement/hosts-file', async (original) => ({
  ...(await original<typeof import('../src/enforcement/hosts-file')>()),
  flushDns: vi.fn(async () => {}),
}));
vi.mock('./browser-doh', () => ({
  DOH_BOOTSTRAP_HOSTS: ['doh.test'],
  disableDoH: vi.fn(),
  restoreDoH: vi.fn(),
  dropPrivateRelay: vi.fn(),
}));

const OPEN = '10.0.0.5 nas\n';
const BLOCKED = withBlock(OPEN, ['news.test', 'doh.test']);

let backend: Awaited<ReturnType<typeof startStubBackend>>;
let folder: string;
let service: ReturnType<typeof createService>;
const end = vi.fn();
const remove = vi.fn();

beforeAll(async () => {
  backend = await startStubBackend();
});
afterAll(() => backend.close());
beforeEach(() => {
  vi.clearAllMocks();
  folder = mkdtempSync(join(tmpdir(), 'brovik-poll-'));
  writeFileSync(join(folder, 'hosts'), OPEN);
  config({});
  service = createService({
    config: join(folder, 'config.json'),
    hosts: join(folder, 'hosts'),
    script: join(folder, 'hosts'),
    app: join(folder, 'app'),
    user: 'ann',
    closingApps: join(folder, 'closing-apps'),
    successor: join(folder, 'successor'),
    end,
    remove,
  });
  return () => rmSync(folder, { recursive: true });
});

const config = (fields: object) =>
  writeFileSync(
    join(folder, 'config.json'),
    JSON.stringify({ apiUrl: backend.url, token: 'a.b.c', ...fields }),
  );
const status = () => JSON.parse(readFileSync(join(folder, 'daemon-status.json'), 'utf8'));
const hosts = () => readFileSync(join(folder, 'hosts'), 'utf8');
const poll = async (answer: unknown, code?: number) => {
  backend.json(answer, code);
  await service.tick();
  return status();
};
const news = lockAnswer(true, { blockedSites: ['news.test'], macApps: ['Slack'] });

it('restarts the private relay once for each start of web blocking', async () => {
  for (const answer of [news, news, lockAnswer(false), news]) await poll(answer);
  expect(dropPrivateRelay).toHaveBeenCalledTimes(2);
  expect(disableDoH).toHaveBeenCalledTimes(3);
  expect(restoreDoH).toHaveBeenCalledTimes(1);
  expect(killApps).toHaveBeenCalledTimes(3);
});

it('lifts the block at the third refusal in a row, and puts it back when the session is accepted', async () => {
  await poll(news);
  for (const code of [401, 403, 500, 401, 403]) {
    expect(await poll({}, code)).toMatchObject({ managed: true });
    expect(hosts()).toBe(BLOCKED);
  }
  expect(status()).toMatchObject({
    error: 'Session expired — re-link this computer from your phone.',
    needsRelink: false,
  });
  expect(await poll({}, 401)).toMatchObject({ needsRelink: true });
  expect(hosts()).toBe(OPEN);
  await poll(news);
  expect(hosts()).toBe(BLOCKED);
});

it('lifts the block though its connection died while the computer slept', async () => {
  await poll(news);
  const timeout = vi.spyOn(AbortSignal, 'timeout').mockReturnValueOnce(AbortSignal.timeout(50));
  backend.answer = () => {};
  await service.tick();
  expect(timeout).toHaveBeenCalledWith(12_000);
  expect(status().error).toMatch("Brovik doesn't answer.");
  await poll(lockAnswer(false));
  expect(hosts()).toBe(OPEN);
});

describe('during a lock', () => {
  beforeEach(() => poll(news));

  it.each([
    ['the token is empty', { token: '' }, news, 'Not linked', BLOCKED],
    ['its user has unlinked the computer', { token: '', userId: '' }, news, 'Not linked', OPEN],
    ['the answer has no state', {}, {}, 'No state', BLOCKED],
    [
      'the backend is gone',
      { apiUrl: 'http://127.0.0.1:9' },
      news,
      expect.stringMatching("Brovik doesn't answer."),
      BLOCKED,
    ],
    ['this computer is switched off', { enabled: false }, news, undefined, OPEN],
    [
      'the account has computers switched off',
      {},
      { ...news, settings: { ...news.settings, syncDesktop: false } },
      undefined,
      OPEN,
    ],
    ['the answer has no settings', {}, { state: news.state }, undefined, OPEN],
    [
      'the only site is the backend itself',
      {},
      lockAnswer(true, { blockedSites: ['127.0.0.1'] }),
      undefined,
      OPEN,
    ],
  ])('when %s', async (_, fields, answer, error, file) => {
    config(fields);
    expect((await poll(answer)).error).toEqual(error);
    expect(hosts()).toBe(file);
  });

  it('tells an app that is started while nobody answers until when it holds', async () => {
    const endsAt = new Date(Date.now() + 60_000).toISOString();
    await poll(lockAnswer(true, {}, { endsAt }));
    expect(await poll({}, 502)).toMatchObject({
      state: { shouldLock: true, endsAt },
      error: expect.stringContaining('502'),
    });
    config({ token: '', userId: '' });
    expect((await poll({}, 502)).state).toBeUndefined();
  });

  it('a mode with only apps leaves the web open and closes them', async () => {
    const appsOnly = { blockedSites: ['a.test'], desktopExemptSites: ['a.test'], macApps: ['Slack'] };
    expect(await poll(lockAnswer(true, appsOnly))).toMatchObject({ locked: true });
    expect(hosts()).toBe(OPEN);
    expect(killApps).toHaveBeenCalledTimes(2);
    // The computer's other users see it.
    expect(readdirSync(folder)).toContain('closing-apps');
    await poll(lockAnswer(false));
    expect(readdirSync(folder)).not.toContain('closing-apps');
  });

  it('a config that cannot be read changes nothing', async () => {
    writeFileSync(join(folder, 'config.json'), '{"token": "a.b');
    const told = await poll(lockAnswer(false));
    expect(told).toEqual({ error: 'No config yet.', heartbeat: told.heartbeat, pid: process.pid });
    expect(hosts()).toBe(BLOCKED);
  });
});

it('takes over the block that the app made while there was no service, and lifts it when the lock is over', async () => {
  const anns = withBlock(OPEN, ['news.test'], frameOf('ann'));
  const bens = (lines: string) => withBlock(lines, ['ben.test'], frameOf('ben'));
  writeFileSync(join(folder, 'hosts'), bens(anns));
  await poll({}, 500);
  expect(hosts()).toBe(bens(anns));
  await poll(news);
  expect(hosts()).toBe(withBlock(bens(OPEN), ['news.test', 'doh.test']));
  writeFileSync(join(folder, 'hosts'), bens(anns));
  await poll(lockAnswer(false));
  expect(hosts()).toBe(bens(OPEN));
});

it('says so when it can not change the hosts file, until it can', async () => {
  rmSync(join(folder, 'hosts'));
  mkdirSync(join(folder, 'hosts'));
  expect(await poll(news)).toMatchObject({ locked: true, hostsRefused: true });
  rmSync(join(folder, 'hosts'), { recursive: true });
  expect((await poll(news)).hostsRefused).toBeUndefined();
});

it('takes everything back when it is unloaded during a lock, and ends when names are looked up anew', async () => {
  await poll(news);
  let flushed = () => {};
  vi.mocked(flushDns).mockReturnValueOnce(
    new Promise((resolve) => {
      flushed = resolve;
    }),
  );
  const ended = service.shutdown();
  expect(hosts()).toBe(OPEN);
  expect(restoreDoH).toHaveBeenCalled();
  expect(status()).toMatchObject({ stopped: true, error: 'Daemon stopped.' });
  expect(end).not.toHaveBeenCalled();
  flushed();
  await ended;
  expect(end).toHaveBeenCalled();
});

it('leaves its block to a newer service that takes its place during a lock', async () => {
  await poll(news);
  vi.mocked(restoreDoH).mockClear();
  writeFileSync(join(folder, 'successor'), '');
  await service.shutdown();
  expect(hosts()).toBe(BLOCKED);
  expect(restoreDoH).not.toHaveBeenCalled();
});

it('writes its status in place of a link, never through it', async () => {
  const victim = join(folder, 'victim');
  writeFileSync(victim, 'precious');
  for (const name of ['daemon-status.json', 'daemon-status.json.tmp'])
    symlinkSync(victim, join(folder, name));
  expect(await poll(news)).toMatchObject({ locked: true });
  expect(readFileSync(victim, 'utf8')).toBe('precious');
});

describe('the loop', () => {
  beforeEach(() => {
    vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
    return () => vi.useRealTimers();
  });
  const turn = () => service.loop();

  it.each([
    [undefined, 5],
    [0, 5],
    [0.2, 1],
    [3, 3],
  ])('with pollSeconds %s polls again after %d s', async (pollSeconds, seconds) => {
    mkdirSync(join(folder, 'app'));
    config({ pollSeconds, token: '' });
    await turn();
    vi.advanceTimersByTime(seconds * 1000 - 1);
    expect(vi.getTimerCount()).toBe(1);
    vi.advanceTimersByTime(1);
    expect(vi.getTimerCount()).toBe(0);
  });

  it('outlives an update of the app, and removes itself and the block when the app was thrown away', async () => {
    await poll(news);
    for (let missing = 0; missing < 2; missing++) {
      mkdirSync(join(folder, 'app'));
      await turn();
      rmSync(join(folder, 'app'), { recursive: true });
      for (let n = 0; n < 60; n++) await turn();
    }
    expect(end).not.toHaveBeenCalled();
    expect(hosts()).toBe(BLOCKED);
    await turn();
    expect([remove, end].map((call) => call.mock.calls.length)).toEqual([1, 1]);
    expect(hosts()).toBe(OPEN);
  });

  it('is started again, not removed, while it can not open the sites', async () => {
    await poll(news);
    rmSync(join(folder, 'hosts'));
    mkdirSync(join(folder, 'hosts'));
    for (let n = 0; n <= 60; n++) await turn();
    expect([remove, end].map((call) => call.mock.calls.length)).toEqual([0, 1]);
  });
});
