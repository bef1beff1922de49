/*
 * Drives the request layer against a fake backend: waiting for the session, renewed tokens, time
 * limits, repeats and uploads. The session and its token are module state, so each test loads the
 * modules anew and settles the session with `setToken` or `markTokenResolved`, unless the wait
 * itself is tested. Verbs from `calls` are imported inside the tests, after that reset, so that
 * they share the state that `app` changes. Where limits are measured, a fake clock is moved to
 * just before and then past the limit.
 */
import { beforeEach, expect, test, vi } from 'vitest';

import { fakeBackend, lateAnswer, refuse, reply } from '../../test/fake-backend';
import { secrets } from '../../test/fake-token-store';

// Gate, token and rotation live as long as the app: each test starts another one.
let app: typeof import('./req') & typeof import('./session');
beforeEach(async () => {
  vi.resetModules();
  secrets.clear();
  app = { ...(await import('./session')), ...(await import('./req')) };
  // Vitest runs a function returned from `beforeEach` after the test, so a fake clock doesn't
  // reach the next one.
  return () => vi.useRealTimers();
});

const rotating = (token: string, status = 200) => reply({}, status, { 'x-brovik-session': token });

test('requests wait for the stored session, those that settle it do not', async () => {
  const backend = fakeBackend({ '/me': { id: 1 }, 'POST /auth/renew': {} });
  // Not awaited yet: it is held until a token is set, while the renewal below goes out first and
  // without a token.
  const me = app.req('/me');
  await app.req('/auth/renew', { method: 'POST' });
  expect(backend.requests.map(({ path, token }) => [path, token])).toEqual([['/auth/renew', undefined]]);
  app.setToken('a.b.c');
  expect(await me).toEqual({ id: 1 });
  expect(backend.requests[1]?.token).toBe('a.b.c');
});

test('what is read anew lets all else have a connection first', async () => {
  fakeBackend({ '/me': {}, '/alarm': {}, 'POST /me': {} });
  const fetched = vi.spyOn(globalThis, 'fetch');
  app.setToken('a.b.c');
  await app.req('/me');
  await Promise.all([app.req('/me'), app.req('/alarm'), app.req('/me', { method: 'POST' })]);
  // The first entry is the read before the spy's other calls. Of the three sent together, just the
  // second read of `/me` is low; `/alarm` is new and the POST is a change.
  expect(fetched.mock.calls.map(([, options]) => options?.priority)).toEqual(['auto', 'low', 'auto', 'auto']);
});

test('a session that never settles holds a request up for eight seconds', async () => {
  vi.useFakeTimers();
  const backend = fakeBackend({ '/me': {} });
  const me = app.req('/me');
  await vi.advanceTimersByTimeAsync(7999);
  expect(backend.requests).toHaveLength(0);
  await vi.advanceTimersByTimeAsync(1);
  expect(await me).toEqual({});
});

test.each([
  ['another token is taken', 'd.e.f', true],
  ['the held token changes nothing', 'a.b.c', false],
  ['two parts are no token', 'd.e', false],
  ['four parts are no token', 'd.e.f.g', false],
])('a renewed token in an answer: %s', async (_what, offered, taken) => {
  // The status is 401 throughout: a renewed token counts even when the answer that carries it is a
  // refusal.
  fakeBackend({ '/me': rotating(offered, 401) });
  app.setToken('a.b.c');
  await expect(app.req('/me')).rejects.toMatchObject({ status: 401 });
  expect(app.sessionToken()).toBe(taken ? offered : 'a.b.c');
  // The store may follow the token in memory a little later, so it is polled. A token that was
  // merely set isn't expected there.
  await vi.waitFor(() => expect(secrets.get('tarnwick.token')).toBe(taken ? offered : undefined));
});

test('what arrives for the last session changes nothing in the next', async () => {
  const answer = lateAnswer(rotating('a.a.2'));
  fakeBackend({ '/me': answer.route });
  app.setToken('a.a.1');
  const me = app.req('/me');
  await Promise.resolve();
  app.setToken('b.b.1');
  answer.arrive();
  // Status 0 makes this a call without an answer, not a refusal by the backend. The `a.a.2` it
  // carried must not replace `b.b.1`.
  await expect(me).rejects.toMatchObject({ name: 'ApiError', status: 0 });
  expect(app.sessionToken()).toBe('b.b.1');
});

test('a renewed token does not come back after signing out', async () => {
  fakeBackend({ '/me': rotating('a.a.2') });
  app.setToken('a.a.1');
  await app.req('/me');
  app.setToken(null);
  // Storing `a.a.2` may still be under way here; the deletion has to have the last word.
  await app.deleteStoredToken();
  expect(secrets.has('tarnwick.token')).toBe(false);
});

test('failures tell status, path and what the backend says', async () => {
  const backend = fakeBackend({
    '/refused': refuse(409, 'That number is taken.'),
    '/odd': reply('', 404),
    '/text': reply('hello'),
  });
  app.markTokenResolved();
  const refusal = await app.req('/refused').catch((error) => error);
  expect(refusal).toMatchObject({ status: 409, path: '/refused' });
  expect(app.apiErrorMessage(refusal, 'Try again.')).toBe('That number is taken.');
  const odd: Error = await app.req<never>('/odd').catch((error) => error);
  // The trailing space is part of the message: the empty body is its third piece. It doesn't parse
  // either, so the error has no sentence and the fallback is shown.
  expect(odd.message).toBe('404 /odd ');
  expect(app.apiErrorMessage(odd, 'Try again.')).toBe('Try again.');
  // A successful answer that isn't JSON fails as a `SyntaxError`, so the helpers that look for an
  // `ApiError` don't take it for a refusal.
  await expect(app.req('/text')).rejects.toBeInstanceOf(SyntaxError);
  expect(app.failureText(odd, "Couldn't save it.")).toBe(
    "Couldn't save it. Brovik has a problem. Try again in a moment.",
  );
  backend.away = true;
  const unanswered = await app.req('/me').catch((error) => error);
  expect(unanswered).toMatchObject({ status: 0, message: '0 /me Failed to fetch' });
  // With status 0 the hint is about the connection; the 404 above got the one about the backend.
  expect(app.apiErrorMessage(unanswered)).toBe('Check your connection and try again.');
});

test('a request that nobody answers ends after half a minute; a photo has longer to get there', async () => {
  vi.useFakeTimers();
  fakeBackend({ '/me': () => new Promise(() => {}), 'PUT /photo': () => new Promise(() => {}) });
  app.markTokenResolved();
  const ended: string[] = [];
  const note = (error: Error) => void ended.push(error.message);
  void app.req('/me').catch(note);
  // A million characters earn more time: at 89,999 ms this is still under way, and by 149,999 ms
  // it has ended.
  void app.req('/photo', { method: 'PUT', body: JSON.stringify('x'.repeat(1_000_000)) }).catch(note);
  await vi.advanceTimersByTimeAsync(29_999);
  expect(ended).toEqual([]);
  await vi.advanceTimersByTimeAsync(60_000);
  expect(ended).toEqual(['0 /me no answer']);
  await vi.advanceTimersByTimeAsync(60_000);
  expect(ended).toEqual(['0 /me no answer', '0 /photo no answer']);
});

test('a read is given up when nothing at all is answered, and asked once more when what came later is', async () => {
  vi.useFakeTimers();
  const { get } = await import('./calls');
  const backend = fakeBackend({ '/slow': () => new Promise(() => {}), '/quick': {} });
  app.markTokenResolved();
  // The expectation is attached before the clock moves, so that the rejection finds a handler.
  const silent = expect(get('/slow')).rejects.toMatchObject({ message: '0 /slow no answer' });
  await vi.advanceTimersByTimeAsync(10_000);
  await silent;

  const held = get('/slow');
  await vi.advanceTimersByTimeAsync(5000);
  // The first request to `/slow` never ends, so this answer can reach `held` only through a second
  // one, set off by the answer from `/quick`.
  backend.routes['/slow'] = { is: 'back' };
  await get('/quick');
  expect(await held).toEqual({ is: 'back' });
});

test.each([
  ['breaks', 0],
  ['fails at the backend', 503],
])('a read that %s is asked again while others are answered', async (_what, status) => {
  vi.useFakeTimers();
  const { get } = await import('./calls');
  let failures = 2;
  const backend = fakeBackend({
    '/quick': {},
    '/broken': () => {
      // With 2 failures the first two requests fail and the third is answered.
      if (failures-- <= 0) return { is: 'here' };
      if (status) return refuse(status);
      throw new TypeError('Failed to fetch');
    },
  });
  app.markTokenResolved();
  await get('/quick');
  expect(await get('/broken')).toEqual({ is: 'here' });

  // Eleven seconds on, no other answer is recent. One failure is set, so a second request would
  // have succeeded; the rejection and the single request show that none was sent.
  await vi.advanceTimersByTimeAsync(11_000);
  backend.requests = [];
  failures = 1;
  await expect(get('/broken')).rejects.toMatchObject({ status });
  expect(backend.requests).toHaveLength(1);
});

test('a change whose answer was lost is sent again, at once and a moment later, and never for the next account', async () => {
  const { post, postUnrepeated } = await import('./calls');
  const { postOnce } = await import('./post-once');
  const lost = () => {
    throw new TypeError('Failed to fetch');
  };
  const backend = fakeBackend({
    'POST /meals': () => {
      // The second request still fails but swaps the route, so the third is answered with id 1.
      if (backend.requests.length === 2) backend.routes['POST /meals'] = { id: 1 };
      return lost();
    },
    'POST /name': () => {
      app.setToken('d.e.f');
      return lost();
    },
    'POST /code': lost,
  });
  app.setToken('a.b.c');
  expect(await postOnce('/meals', { name: 'Toast' })).toEqual({ id: 1 });
  const [first, ...again] = backend.requests.splice(0);
  // Both repeats equal the first request, its id included, so the backend can tell that it is one
  // change.
  expect(again).toEqual([first, first]);

  await expect(post('/name')).rejects.toMatchObject({ status: 0 });
  // The account changes during the first attempt. The repeats still carry `a.b.c`; under `d.e.f`
  // they would rename the next account.
  expect(backend.requests.splice(0).map(({ token }) => token)).toEqual(['a.b.c', 'a.b.c', 'a.b.c']);

  await expect(postUnrepeated('/code')).rejects.toMatchObject({ status: 0 });
  expect(backend.requests).toHaveLength(1);
});

test('an answer that breaks off is lost', async () => {
  const { post } = await import('./calls');
  const backend = fakeBackend({ 'POST /pause': { paused: true } });
  // Taken before the stub replaces it, or the stub would call itself.
  const { fetch } = globalThis;
  const breakOff = async () => {
    throw new TypeError('network error');
  };
  vi.stubGlobal('fetch', async (...asked: Parameters<typeof fetch>) => {
    const answer = await fetch(...asked);
    // Headers arrive but reading the body fails, except for the second request. So the first post
    // succeeds on its repeat, and the second post, from request three on, never gets a whole
    // answer.
    return backend.requests.length === 2 ? answer : { ...answer, text: breakOff, json: breakOff };
  });
  app.markTokenResolved();
  expect(await post('/pause')).toEqual({ paused: true });
  await expect(post('/pause')).rejects.toMatchObject({ status: 0 });
});

/** The one upload under way, for a test to move on. */
function fakeUpload() {
  // Placeholders until `send` runs, which ties them to the request then under way.
  const upload = {
    loaded: (_: number) => {},
    answer: (_text: string, _status?: number) => {},
    aborted: false,
  };
  vi.stubGlobal(
    'XMLHttpRequest',
    class {
      upload = { onprogress: (_: object) => {} };
      status = 200;
      responseText = '';
      onload = () => {};
      open() {}
      setRequestHeader() {}
      getResponseHeader = () => null;
      abort = () => {
        upload.aborted = true;
      };
      send() {
        // `this.upload` is the request's own progress target, not the outer `upload` that the test
        // holds.
        upload.loaded = (loaded) => this.upload.onprogress({ lengthComputable: true, loaded, total: 100 });
        upload.answer = (text, status = 200) => {
          Object.assign(this, { responseText: text, status });
          this.onload();
        };
      }
    },
  );
  return upload;
}

test('an upload may take its time as long as it moves; then the answer must follow', async () => {
  vi.useFakeTimers();
  const upload = fakeUpload();
  app.markTokenResolved();
  const wait = (ms: number) => vi.advanceTimersByTimeAsync(ms);
  const send = async (...loaded: number[]) => {
    const outcome = app
      .reqUpload('/photo', {}, { stallMs: 8000, answerMs: 25_000 })
      .catch(({ message }: Error) => message);
    for (const part of loaded) {
      // One millisecond under the stall limit of 8000, so each part arrives just in time and
      // starts the wait again.
      await wait(7999);
      upload.loaded(part);
    }
    // Wrapped in an object, because an async function that returned the promise itself would make
    // `await send` wait for the outcome.
    return { outcome };
  };

  const stalled = await send(50);
  await wait(8000);
  expect(await stalled.outcome).toBe('0 /photo upload stalled');
  expect(upload.aborted).toBe(true);

  // At 100 of 100 all is sent, so the 8000 no longer apply and the 25,000 for the answer begin.
  const unanswered = await send(50, 100);
  await wait(25_000);
  expect(await unanswered.outcome).toBe('0 /photo no answer');

  const answered = await send(50, 100);
  await wait(24_999);
  upload.answer('{"kcal":500}');
  expect(await answered.outcome).toEqual({ kcal: 500 });

  // The body isn't JSON, yet it stands in the message after status and path.
  const refused = await send(100);
  upload.answer('Too large.', 413);
  expect(await refused.outcome).toBe('413 /photo Too large.');
});
