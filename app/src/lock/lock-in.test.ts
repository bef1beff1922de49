/*
 * Runs the lock-in actions of a whole companion against a local stub backend, over real HTTP and
 * real time. An action sends its request, the handler set in `beforeEach` notes it in `asked` and
 * replies from `answers`, and the test checks the returned result and `app.lock.last`. Tests that
 * need a lost answer put their own handler in place and destroy the socket; what such a handler
 * takes itself never reaches `asked`. The backend is shared, while companion, data folder, answers
 * and handler are new for each test.
 */
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { json } from 'node:stream/consumers';
import type { LockSettings } from '@brovik/shared';
import { afterAll, beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { lockAnswer, startStubBackend } from '../../test/stub-backend';
import { type Companion, createCompanion } from '../companion';
import type { Shell } from '../shell/shell';
import { DEFAULTS } from '../store';
import { setupLockIn } from './lock-in';

let backend: Awaited<ReturnType<typeof startStubBackend>>;
let app: Companion;
let actions: ReturnType<typeof setupLockIn>;
/** What the backend was asked, and what it answers to each path. */
let asked: [request: string, body: unknown][];
/**
 * An object is sent as JSON with status 200, a number as a bare status. A path without an entry
 * gets 500, so a request that a test didn't foresee fails.
 */
let answers: Record<string, object | number>;
const notify = vi.fn();

const locked = (settings: Partial<LockSettings> = {}) => {
  const answer = lockAnswer(true);
  return { ...answer, settings: { ...answer.settings, manualLock: true, ...settings } };
};

beforeAll(async () => {
  backend = await startStubBackend();
});
afterAll(() => backend.close());
beforeEach(() => {
  const userData = mkdtempSync(join(tmpdir(), 'brovik-lock-in-'));
  app = createCompanion({ userData, notify } as unknown as Shell);
  app.store.save({ ...DEFAULTS, apiUrl: backend.url, token: 'a.b.c', computerId: 'id' });
  actions = setupLockIn(app);
  asked = [];
  answers = { '/lock/toggle': locked(), '/v2/lock/timer': {} };
  notify.mockClear();
  backend.answer = async (request, response) => {
    const { method, url = '' } = request;
    asked.push([`${method} ${url}`, method === 'GET' ? undefined : await json(request)]);
    const answer = answers[url] ?? 500;
    if (typeof answer === 'number') response.writeHead(answer).end();
    else response.end(JSON.stringify(answer));
  };
  // Vitest runs a function returned from `beforeEach` as the cleanup after the test.
  return () => rmSync(userData, { recursive: true });
});

describe('a lock-in from here', () => {
  // Each emoji takes two UTF-16 units, so a cut by string length would keep 40 of them, not 80.
  const long = `  ${'😀'.repeat(100)}  `;
  // None of these rows gives minutes above 0, so no timer request follows the toggle. False or
  // empty choices become undefined and drop out of the JSON. An explicit `false` beats the stored
  // `lockAnytime`, while null falls back to it.
  it.each([
    ['the tray, with nothing said', {}, [], { locked: true }],
    ['the tray, when lock-ins end when the user says', { lockAnytime: true }, [], { anytime: true }],
    ['a page, with its own choice', { lockAnytime: true }, [0, false, ' '], { locked: true }],
    ['a page, with a long title', {}, [0, true, long], { anytime: true, title: '😀'.repeat(80) }],
    ['a page that leaves values out', {}, [null, null, null], { locked: true }],
  ])('is asked for as %s wants it', async (_, config, values, body) => {
    app.store.save({ ...app.store.load(), ...config });
    expect(await actions.startLockIn(...(values as []))).toEqual({ ok: true });
    expect(asked).toEqual([['POST /lock/toggle', { locked: true, ...body, requestId: expect.any(String) }]]);
    expect(app.lock.last).toMatchObject({ state: { manualLock: true } });
  });

  // Text is converted with `Number`. 0 and 'soon' fail the test for more than 0; infinity and
  // 1e300 pass it but give an invalid date, so no timer is sent for them either.
  it.each([
    ['25', true],
    [1.5, true],
    [0, false],
    ['soon', false],
    [Number.POSITIVE_INFINITY, false],
    [1e300, false],
  ])('of %s minutes has an end on the backend’s clock: %s', async (minutes, hasEnd) => {
    expect(await actions.startLockIn(minutes)).toEqual({ ok: true });
    const timer = asked.find(([request]) => request === 'POST /v2/lock/timer')?.[1] as { endsAt: string };
    expect(!!timer).toBe(hasEnd);
    // 25 minutes must end 1,500,000 ms after the answer's `updatedAt`, whatever this computer's
    // clock says. This needs `lockAnswer` to give the same `updatedAt` on both calls.
    if (hasEnd)
      expect(Date.parse(timer.endsAt) - Date.parse(locked().settings.updatedAt)).toBe(
        Number(minutes) * 60_000,
      );
  });

  it('runs on without an end time that could not be set, and says so', async () => {
    answers['/v2/lock/timer'] = 500;
    expect(await actions.startLockIn(25)).toEqual({ ok: true });
    expect(notify).toHaveBeenCalledExactlyOnceWith({
      title: 'Locked, with no end time',
      body: 'End it on your phone with your Block.',
    });
  });

  it('gets its end also when the answer to its start was lost', async () => {
    const answer = backend.answer;
    backend.answer = (request, response) => {
      if (request.url === '/lock/toggle') request.socket.destroy();
      else if (request.url === '/lock') response.end(JSON.stringify(locked()));
      else return answer(request, response);
    };
    expect(await actions.startLockIn(25)).toEqual({ ok: true });
    expect(asked).toEqual([['POST /v2/lock/timer', { endsAt: expect.any(String) }]]);
  });

  it('gets its end also when the connection broke off as it began', async () => {
    const { answer } = backend;
    backend.answer = (request) => void request.socket.destroy();
    expect(await actions.startLockIn(25)).toMatchObject({ ok: false });
    backend.answer = answer;
    // The start has already been reported as failed, but a background loop goes on asking for the
    // lock. It sleeps 5 seconds before its first try, hence the long timeout below.
    answers['/lock'] = lockAnswer(true, {}, { lockedSince: new Date(Date.now() - 1000).toISOString() });
    const ends = () => asked.filter(([request]) => request === 'POST /v2/lock/timer').length;
    await expect.poll(ends, { timeout: 15_000 }).toBe(1);
  }, 30_000);

  it('has its end time also when the answer to that was lost', async () => {
    const { answer } = backend;
    backend.answer = (request, response) => {
      if (request.url === '/v2/lock/timer') request.socket.destroy();
      else if (request.url === '/lock') {
        // An `endsAt` in the account's lock proves that the timer was set, so no notice is due.
        response.end(JSON.stringify(lockAnswer(true, {}, { endsAt: '2026-12-31T12:25:00Z' })));
      } else return answer(request, response);
    };
    expect(await actions.startLockIn(25)).toEqual({ ok: true });
    expect(notify).not.toHaveBeenCalled();
  });

  it('that is refused changes nothing, and says why', async () => {
    // Success without a state is no lock-in: with neither refusal nor error, the action's own
    // sentence is used.
    answers = { '/lock/toggle': {} };
    expect(await actions.startLockIn()).toEqual({ ok: false, error: "Couldn't lock in. Try again." });
    expect(await actions.endLockIn()).toEqual({ ok: false, error: "Couldn't end it. Try again." });
    backend.answer = (_, response) =>
      void response.writeHead(409).end('{"error":"A routine holds this lock. End it on your phone."}');
    expect(await actions.endLockIn()).toEqual({
      ok: false,
      error: 'A routine holds this lock. End it on your phone.',
    });
    backend.answer = (_, response) => void response.writeHead(503).end();
    expect(await actions.startLockIn()).toEqual({ ok: false, error: 'Server error 503' });
    app.store.save({ ...app.store.load(), token: '' });
    expect(await actions.endLockIn()).toEqual({ ok: false, error: 'not linked' });
    expect(app.lock.last).toEqual({});
  });
});

it('shows a pause and a title at once, and holds them against a slower poll', async () => {
  const before = locked({ manualLockTitle: 'Old' });
  app.lock.update(before);
  answers = {
    '/v2/lock/pause': locked({ manualLockPausedAt: '2026-12-31T12:00:00Z' }),
    '/v2/lock/title': { settings: locked({ manualLockTitle: 'New' }).settings },
  };
  expect(await actions.pauseLockIn(true)).toEqual({ ok: true });
  expect(app.lock.last.settings?.manualLockPausedAt).toBeTruthy();
  expect(await actions.setLockTitle('New')).toEqual({ ok: true });
  // The title's answer had no state, so the known one was kept. This poll still reads 'Old' and is
  // overlaid by the hold.
  app.lock.update(before);
  expect(app.lock.last).toMatchObject({ state: { manualLock: true }, settings: { manualLockTitle: 'New' } });
  expect(await actions.pauseLockIn(false)).toEqual({ ok: false, error: 'Server error 500' });
});

// The actions are wrapped in functions because the table is built before `beforeEach` has assigned
// `actions`.
it.each([
  ['a pause', () => actions.pauseLockIn(true), locked({ manualLockPausedAt: '2026-12-31T12:00:00Z' })],
  ['an end', () => actions.endLockIn(), lockAnswer(false)],
])('without an answer to %s the account’s lock tells whether it was made', async (_, act, after) => {
  const before = lockAnswer(true, {}, { lockedSince: '2026-12-31T11:00:00Z' });
  app.lock.update(before);
  // With `before` the change isn't visible and the action fails, leaving `last` untouched. So the
  // second round still compares against the lock from 11:00, and `after` shows the change.
  for (const lock of [before, after]) {
    backend.answer = (request, response) => {
      if (request.method === 'POST') request.socket.destroy();
      else response.end(JSON.stringify(lock));
    };
    expect(await act()).toMatchObject({ ok: lock === after });
  }
});

it('shows an emergency unlock of a routine at once, or says why there is none', async () => {
  const routine = lockAnswer(true, {}, { manualLock: false });
  app.lock.update(routine);
  answers = { '/lock/emergency-unlock': { ok: false, error: 'None left.', state: routine.state } };
  expect(await actions.emergencyUnlock()).toEqual({ ok: false, error: 'None left.' });
  answers = { '/lock/emergency-unlock': { ok: true, state: lockAnswer(false).state } };
  expect(await actions.emergencyUnlock()).toEqual({ ok: true });
  // This poll still has `shouldLock` true, against the unlock just made, and is passed over within
  // the 10 seconds.
  app.lock.update(routine);
  expect(app.lock.last).toMatchObject({ state: { shouldLock: false }, settings: routine.settings });
});

describe('the timelapse choice', () => {
  const film = () => app.lock.last.settings?.macTimelapse;

  it('shows at once; of two quick clicks the second stays', async () => {
    app.lock.update(locked());
    // The answer carries the first click's choice. As an own answer it doesn't release the hold,
    // so the second choice stays on show.
    answers = { '/lock/settings': locked({ macTimelapse: { screen: true, camera: false } }) };
    expect(actions.setTimelapse({ screen: true })).toEqual({ ok: true });
    // Saving starts in a promise callback, after both clicks. By then the first choice is no
    // longer the newest, so only one PATCH is sent.
    actions.setTimelapse({ screen: true, camera: true });
    expect(film()).toEqual({ screen: true, camera: true });
    await expect
      .poll(() => asked)
      .toEqual([['PATCH /lock/settings', { macTimelapse: { screen: true, camera: true } }]]);
    expect(film()).toEqual({ screen: true, camera: true });
  });

  it('is saved for the account that it was made in', async () => {
    app.lock.update(locked());
    actions.setTimelapse({ screen: true });
    // The token changes before the queued save runs, so the save finds another account and sends
    // nothing.
    app.store.save({ ...app.store.load(), token: 'another.account.now' });
    answers['/v2/lock/pause'] = locked();
    await actions.pauseLockIn(true);
    expect(asked.map(([request]) => request)).toEqual(['POST /v2/lock/pause']);
  });

  it('that could not be saved stands until it is', async () => {
    app.lock.update(locked());
    const { answer } = backend;
    backend.answer = (_, response) => {
      // Only the first request fails, and it isn't noted. The one entry awaited below is the
      // second try, 5 seconds later.
      backend.answer = answer;
      response.writeHead(500).end('{"error":"Something went wrong on our side. Try again."}');
    };
    answers = { '/lock/settings': locked({ macTimelapse: { screen: false, camera: false } }) };
    actions.setTimelapse({ camera: false });
    await expect.poll(() => asked, { timeout: 9000 }).toHaveLength(1);
    app.lock.update(locked({ macTimelapse: { screen: false, camera: true } }));
    expect(film()).toEqual({ screen: false, camera: false });
  }, 20_000);
});
