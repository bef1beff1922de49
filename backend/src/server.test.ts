/*
 * Drives one backend, started once for the whole run, over real HTTPS, through its `call` helper
 * and through the app's `inject`. The tests share its clock too, and time that one of them moves
 * forward stays moved for those after it. So tests that need an account sign in for themselves.
 */
import { readFileSync, writeFileSync } from 'node:fs';
import { request } from 'node:https';
import { join } from 'node:path';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { startTestBackend } from './test-backend';

const DAY = 86_400_000;
let backend: Awaited<ReturnType<typeof startTestBackend>>;

beforeAll(async () => {
  backend = await startTestBackend();
});
afterAll(() => backend.close());

/** A real request that trusts nothing but the backend's own certificate. */
function fetchSecurely(path: string, headers: Record<string, string> = {}, method = 'GET') {
  return new Promise<{ status?: number; headers: NodeJS.Dict<string | string[]>; text: string }>(
    (resolve, reject) => {
      const ca = readFileSync(backend.certificate);
      request(`${backend.url}${path}`, { ca, headers, method }, async (response) => {
        const chunks = await response.toArray();
        resolve({ status: response.statusCode, headers: response.headers, text: chunks.join('') });
      })
        .on('error', reject)
        .end();
    },
  );
}

test('answers over HTTPS with a certificate that a client can trust', async () => {
  expect(await fetchSecurely('/health')).toMatchObject({ status: 200, text: '{"ok":true}' });
});

test('lets a page on this machine read answers and the renewed session, and no other page', async () => {
  const preflight = await fetchSecurely(
    '/lock',
    { origin: 'http://127.0.0.1:5173', 'access-control-request-method': 'PATCH' },
    'OPTIONS',
  );
  // A page's script can read a header of this kind only if it is exposed, so without the last
  // entry a browser would hide the renewed session from the app.
  expect(preflight.headers).toMatchObject({
    'access-control-allow-origin': 'http://127.0.0.1:5173',
    'access-control-allow-headers': 'authorization, content-type',
    'access-control-expose-headers': 'x-brovik-session',
  });
  // The request itself may succeed; it is the missing header that makes a browser withhold the
  // answer from the page.
  const stranger = await fetchSecurely('/health', { origin: 'https://example.com' });
  expect(stranger.headers).not.toHaveProperty('access-control-allow-origin');
});

test('a browser that opens an address gets the app, which then asks its own origin', async () => {
  const token = '<meta name="brovik-api-url" content="https://elsewhere"/>';
  // `join` treats the certificate's file name as one more segment, which `..` takes away, so the
  // page lands beside the certificate. It is written after the backend has started.
  writeFileSync(join(backend.certificate, '../index.html'), `<html><head>${token}</head></html>`);

  const page = await fetchSecurely('/lock', { accept: 'text/html,*/*' });
  expect(page.text).toBe('<html><head><meta name="brovik-api-url" content=""></head></html>');
  // Without `text/html` in `accept` the request reaches the API, which answers 401 because no
  // session is sent.
  expect((await fetchSecurely('/me', { accept: '*/*' })).status).toBe(401);
  expect((await fetchSecurely('/download', { accept: 'text/html' })).text).toContain('shows a code');
});

test('refuses with a sentence: unknown addresses, wrong fields, broken JSON, no session', async () => {
  // `Promise.all` keeps the order of the calls, not of the answers, so the statuses below line up
  // with them. `a.b.c` has the three parts of a token and still counts as no session.
  const answers = await Promise.all([
    backend.call('GET /nowhere'),
    backend.call('POST /auth/device', { body: { deviceId: '' } }),
    backend.call('GET /me'),
    backend.call('GET /me', { token: 'a.b.c' }),
  ]);
  expect(answers.map(({ status }) => status)).toEqual([404, 400, 401, 401]);
  for (const { body } of answers)
    expect(body).toEqual(expect.objectContaining({ error: expect.any(String) }));
});

test('takes large bodies only where photos come, and keeps no endless list, number or time', async () => {
  const { call } = await backend.signIn();
  const photo = 'x'.repeat(1_400_000);
  const status = async (...request: Parameters<typeof call>) => (await call(...request)).status;
  expect(await status('PATCH /profile', { name: photo })).toBe(413);
  // Only the size matters here: the text is no real photo, so any status but 413 will do.
  expect(await status('POST /v2/squad/tasks', { title: 'Write', photo })).not.toBe(413);
  const ids = Array.from({ length: 5001 }, (_, id) => ({ id: String(id) }));
  expect(await status('PATCH /lock/settings', { modes: ids.slice(0, 101) })).toBe(400);
  expect(await status('PATCH /lock/settings', { disabledPresetIds: ids.map(({ id }) => id) })).toBe(400);
  // The start is a valid time, but 60 seconds later it is 10000-01-01T00:00:59, a year that no
  // longer fits four digits.
  const events = [{ app: 'Clock', startedAt: '9999-12-31T23:59:59Z', seconds: 60 }];
  expect(await status('POST /activity/batch', { day: '9999-12-31', events })).toBe(400);
  // This is a finite number, so it survives JSON, yet doubling it already gives Infinity.
  expect(await status('PUT /v2/onboarding/answers', { sex: 'male', weightLb: 1.7e308 })).toBe(400);
});

test('refuses deep nesting before it is parsed, and no text for the brackets in it', async () => {
  const { token } = await backend.signIn();
  // `inject` gets the payload as a raw string, so broken JSON goes out exactly as written.
  const send = async (payload: string) => {
    const headers = { authorization: `Bearer ${token}`, 'content-type': 'application/json' };
    const { app } = backend;
    const { statusCode, body } = await app.inject({
      method: 'POST',
      url: '/v2/squad/tasks',
      headers,
      payload,
    });
    return [statusCode, JSON.parse(body).detail];
  };
  // A parser would name the place.
  expect(await send('['.repeat(1000))).toEqual([400, undefined]);
  // The title starts with a backslash and a quote, which JSON escapes to `\\\"`. A depth count
  // that misreads those escapes would think the string had ended and take the 120 brackets for
  // nesting.
  const title = `\\"${'[{'.repeat(60)}"`;
  expect(await send(JSON.stringify({ title, status: 'doing' }))).toEqual([200, undefined]);
});

test('accepts a JSON request without a body', async () => {
  const { token } = await backend.signIn();
  // The header promises JSON but nothing follows, and parsing an empty string as JSON would fail.
  const headers = { 'content-type': 'application/json' };
  expect(await backend.call('POST /auth/link/start', { token, headers })).toMatchObject({ status: 200 });
});

test('hands out one new token past half of a session, and keeps the old one valid to its end', async () => {
  const { token, call } = await backend.signIn();
  expect((await call('GET /me')).headers).not.toHaveProperty('x-brovik-session');

  // The clock goes to day 50, then 80, then 110 after sign-in. The first token still works on day
  // 80 and has ended by day 110, when the one handed out on day 50 is only 60 days old.
  backend.clock.now += 50 * DAY;
  const [first, second] = await Promise.all([call('GET /me'), call('GET /me')]);
  const next = String(first.headers['x-brovik-session']);
  expect(next.split('.')).toHaveLength(3);
  expect(first.headers['cache-control']).toBe('no-store');
  // Requests sent at the same moment must get the same token, not one each.
  expect(second.headers['x-brovik-session']).toBe(next);

  backend.clock.now += 30 * DAY;
  expect((await call('GET /me')).status).toBe(200);
  backend.clock.now += 30 * DAY;
  expect((await call('GET /me')).status).toBe(401);
  expect((await backend.call('GET /me', { token: next })).status).toBe(200);
  // `token` has expired by now, as the 401 above shows, and renewing still accepts it.
  expect(await backend.call('POST /auth/renew', { body: { token } })).toMatchObject({ status: 200 });
});

test('does what is repeated under its id once, for this account and until something is deleted', async () => {
  const [ann, ben] = await Promise.all([backend.signIn(), backend.signIn()]);
  const glass = { date: '2026-06-01', addOz: 8 };
  // Gives the ounces of the day or, when the answer has none, the status, so a refusal shows up as
  // 400 among the sums.
  const pour = async ({ call }: typeof ann, requestId?: string, addOz = 8) => {
    const { status, body } = await call<{ water?: { ounces: number } }>('POST /nutrition/water', {
      ...glass,
      addOz,
      requestId,
    });
    return body.water?.ounces ?? status;
  };
  // The calls run one after another: `a` pours 8, its repeat gets the same 8 back, `b` makes 16,
  // and a call without an id always pours, making 24. Further down, the refused `c` adds nothing,
  // so its second try makes 32.
  expect([await pour(ann, 'a'), await pour(ann, 'a'), await pour(ann, 'b'), await pour(ann)]).toEqual([
    8, 8, 16, 24,
  ]);
  expect(await pour(ben, 'a')).toBe(8);
  // A refusal is no answer to keep.
  expect([await pour(ann, 'c', Number.NaN), await pour(ann, 'c')]).toEqual([400, 32]);

  const meal = {
    date: '2026-06-01',
    name: 'Toast',
    kcal: 90,
    proteinG: 3,
    carbsG: 17,
    fatG: 1,
    requestId: 'd',
  };
  const log = async () =>
    (await ann.call<{ meal: { id: string } }>('POST /v2/fuel/meals', meal)).body.meal.id;
  const id = await log();
  expect(await log()).toBe(id);
  await ann.call(`DELETE /nutrition/meals/${id}`);
  // After the deletion the kept answer would name a meal that is gone, so the same id has to log a
  // new one.
  expect(await log()).not.toBe(id);
});
