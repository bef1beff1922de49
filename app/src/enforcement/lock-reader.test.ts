import type { LockState } from '@brovik/shared';
import { afterAll, beforeAll, expect, it } from 'vitest';
import { lockAnswer, startStubBackend } from '../../test/stub-backend';
import { DEFAULTS } from '../store';
import { createLockReader } from './lock-reader';

let backend: Awaited<ReturnType<typeof startStubBackend>>;
beforeAll(async () => {
  backend = await startStubBackend();
});
afterAll(() => backend.close());

const MINUTE = 60_000;
const HOUR = 60 * MINUTE;
const locked = (state: Partial<LockState>) => lockAnswer(true, {}, state);
const ends = (inMs: number) => ({ endsAt: new Date(Date.now() + inMs).toISOString() });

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
  const read = createLockReader(() => runningFor);
  const cfg = { ...DEFAULTS, apiUrl: backend.url, token: 'a.b.c' };
  const online = () => {
    backend.answer = (_, response) => void response.writeHead(200, headers).end(JSON.stringify(answer));
    return read(cfg);
  };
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
