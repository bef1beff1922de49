/*
 * Reads a lock from a stub backend, then has that backend answer 502 and checks what is still
 * known of the lock as time passes. The first test moves the seconds that one reader counts. The
 * second moves the date and makes a new reader for each read, so that only the file carries the
 * lock over. The tests share the file, so each begins with an answered read that replaces its
 * content.
 */
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import type { LockState } from '@brovik/shared';
import { afterAll, beforeAll, expect, it, onTestFinished, vi } from 'vitest';
import { lockAnswer, startStubBackend } from '../../test/stub-backend';
import { DEFAULTS } from '../store';
import { createLockReader } from './lock-reader';

let backend: Awaited<ReturnType<typeof startStubBackend>>;
const folder = mkdtempSync(join(tmpdir(), 'brovik-lock-'));
const file = join(folder, 'last-lock.json');
beforeAll(async () => {
  backend = await startStubBackend();
});
afterAll(() => {
  backend.close();
  rmSync(folder, { recursive: true });
});

const MINUTE = 60_000;
const HOUR = 60 * MINUTE;
const locked = (state: Partial<LockState>) => lockAnswer(true, {}, state);
const ends = (inMs: number) => ({ endsAt: new Date(Date.now() + inMs).toISOString() });

// In the last case the end is 35 minutes past by the computer's clock, but 25 minutes ahead by the
// backend's, whose date header is an hour behind. `seen` holds what is expected 24 minutes, 26
// minutes and a day after the read.
it.each<[string, ReturnType<typeof locked>, (boolean | undefined)[], { date: string }?]>([
  ['a timed lock-in ends', locked(ends(25 * MINUTE)), [undefined, false, false]],
  ['so does a routine', locked({ manualLock: false, ...ends(25 * MINUTE) }), [undefined, false, false]],
  ['one without an end goes on', locked({}), [undefined, undefined, undefined]],
  ['none begins', lockAnswer(false), [undefined, undefined, undefined]],
  [
    'none ends early where the computer’s clock is ahead',
    locked(ends(25 * MINUTE - HOUR)),
    [undefined, false, false],
    { date: new Date(Date.now() - HOUR).toUTCString() },
  ],
])('while nobody answers, %s', async (_, answer, seen, headers) => {
  let runningFor = 1000;
  const { read } = createLockReader(file, () => runningFor);
  const cfg = { ...DEFAULTS, apiUrl: backend.url, token: 'a.b.c' };
  const online = () => {
    backend.answer = (_, response) => void response.writeHead(200, headers).end(JSON.stringify(answer));
    return read(cfg);
  };
  // Minutes count from the online read, not from the last call. A lock that still holds comes back
  // as `lastLock`, so `shouldLock` is undefined until its end has passed.
  const later = async (minutes: number, token = cfg.token) => {
    runningFor = 1000 + minutes * 60;
    backend.json({}, 502);
    return (await read({ ...cfg, token })).state?.shouldLock;
  };

  await online();
  expect(await later(26, 'of another account')).toBeUndefined();
  expect([await later(24), await later(26), await later(24 * 60)]).toEqual(seen);
  // Prolonged meanwhile: what the backend says stands.
  expect(await online()).toMatchObject(answer);
});

it('ends a lock at its time also after a crash, but knows none of an account that has left', async () => {
  const cfg = { ...DEFAULTS, apiUrl: backend.url, token: 'a.b.c' };
  const before = locked(ends(25 * MINUTE));
  const start = () => createLockReader(file).read(cfg);
  // Only the date is faked: the requests to the backend still need real timers.
  vi.useFakeTimers({ toFake: ['Date'] });
  onTestFinished(() => void vi.useRealTimers());
  backend.json(before);
  await start();
  backend.json({}, 502);
  vi.advanceTimersByTime(24 * MINUTE);
  expect((await start()).lastLock).toEqual(before);
  vi.advanceTimersByTime(2 * MINUTE);
  expect((await start()).state?.shouldLock).toBe(false);
  // A 401 makes the reader remove the file, so the next one starts with no lock to fall back on.
  backend.json({}, 401);
  await start();
  backend.json({}, 502);
  expect(await start()).toEqual({ error: expect.any(String) });
});
