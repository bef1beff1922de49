/*
 * Runs the request helpers against a local stub backend, so headers, broken connections and
 * timeouts pass through the real fetch. Each test sets how the stub answers and then compares the
 * returned record, as failures are expected to come back as values and not to be thrown. The stub
 * also keeps the requests it received, which shows what was sent and how often.
 */
import type { ServerResponse } from 'node:http';
import { afterEach, beforeEach, expect, it } from 'vitest';
import { startStubBackend } from '../test/stub-backend';
import { createRequests, LEFT_ACCOUNT } from './requests';
import { DEFAULTS, type Store } from './store';

let backend: Awaited<ReturnType<typeof startStubBackend>>;
beforeEach(async () => {
  backend = await startStubBackend();
});
afterEach(() => backend.close());

/**
 * Only load is stubbed, as nothing else of the store is used here. Leaving out the timeout keeps
 * the default of ten seconds.
 */
const requests = (token = 'a.b.c', apiUrl = backend.url, timeoutMs?: number) =>
  createRequests({ load: () => ({ ...DEFAULTS, apiUrl, token, computerId: 'id' }) } as Store, timeoutMs);

it('sends nothing for an unlinked computer', async () => {
  // toEqual ignores keys that are undefined, so the empty refusal in the record does not matter.
  expect(await requests('').apiAuthed('GET', '/lock')).toEqual({ error: 'not linked' });
  expect(backend.requests).toEqual([]);
});

it('names the account and the computer, and a content type only with a body', async () => {
  const { apiAuthed, apiPost } = requests();
  await apiAuthed('GET', '/lock');
  await apiAuthed('PATCH', '/lock', { on: true });
  await apiPost('/pair');
  const [get, patch, post] = backend.requests.map(({ headers }) => headers);
  const account = { authorization: 'Bearer a.b.c', 'x-brovik-client': 'desktop' };
  expect(get).toMatchObject({ ...account, 'x-brovik-computer': 'id' });
  expect(get).not.toHaveProperty('content-type');
  expect(patch).toMatchObject({ ...account, 'content-type': 'application/json' });
  expect(post).toMatchObject({ 'x-brovik-computer': 'id', 'content-type': 'application/json' });
  // Pairing happens before there is an account, so no token goes out even though this store has
  // one.
  expect(post).not.toHaveProperty('authorization');
});

/**
 * The two calls report a refusal differently: for a 500 with "Full.", apiAuthed keeps the status
 * in error and the sentence in refusal, while apiPost puts the sentence in error.
 */
const answers: [name: string, status: number, body: string, authed: object, post: object][] = [
  ['success', 200, '{"a":1}', { a: 1 }, { ok: true, data: { a: 1 } }],
  [
    'told failure',
    500,
    '{"error":"Full."}',
    { error: 'Server error 500', refusal: 'Full.' },
    { ok: false, error: 'Full.' },
  ],
  ['untold failure', 502, 'bad', { error: 'Server error 502' }, { ok: false, error: 'Server error 502' }],
  [
    'no JSON',
    200,
    'hello',
    { error: "Couldn't reach the server." },
    { ok: false, error: "Couldn't reach the server." },
  ],
];
it.each(answers)('%s', async (_name, status, body, authed, post) => {
  backend.answer = (_, response) => void response.writeHead(status).end(body);
  expect(await requests().apiAuthed('GET', '/x')).toEqual(authed);
  expect(await requests().apiPost('/x')).toEqual(post);
});

// The limit is ten seconds: half an hour behind is reported, three seconds ahead counts as the
// same clock.
it.each([
  [-1_800_000, -1_800_000],
  [3_000, undefined],
])('knows when the clock of the backend is %i ms ahead', async (ahead, known) => {
  backend.answer = (_, response) => {
    response.setHeader('date', new Date(Date.now() + ahead).toUTCString());
    response.end('{}');
  };
  const asked = requests();
  await asked.apiAuthed('GET', '/x');
  // The header has whole seconds and the request takes time, so the value can only be nearly
  // right.
  if (known) expect(Math.abs((asked.aheadMs ?? 0) - known)).toBeLessThan(3_000);
  else expect(asked.aheadMs).toBeUndefined();
});

it('drops an answer for an account that the computer has left meanwhile', async () => {
  let token = 'a.b.c';
  const store = { load: () => ({ ...DEFAULTS, apiUrl: backend.url, token }) } as Store;
  backend.answer = (_, response) => {
    // Empties the token while the request is under way. The store reads it anew at each load, so
    // the check after the answer sees the change.
    token = '';
    response.end('{"a":1}');
  };
  expect(await createRequests(store).apiAuthed('GET', '/x')).toEqual({ error: LEFT_ACCOUNT });
});

it('sends again what lost its answer, at once and a moment later', async () => {
  // Promises seven bytes, sends four and cuts the connection: the headers arrive, and only reading
  // the body fails.
  const breaksOff = (response: ServerResponse) =>
    response.writeHead(200, { 'content-length': 7 }).write('{"a"', () => response.destroy());
  // The first attempt gets no answer, the second half of one, and the third, a second later,
  // succeeds.
  backend.answer = (request, response) => {
    if (backend.requests.length === 1) request.socket.destroy();
    else if (backend.requests.length === 2) breaksOff(response);
    else response.end('{"a":1}');
  };
  expect(await requests().apiAuthed('POST', '/x', {})).toEqual({ a: 1 });
  backend.answer = (request) => void request.socket.destroy();
  expect(await requests().apiAuthed('POST', '/x', {})).toEqual({ error: "Couldn't reach the server." });
  // Three attempts for each of the two calls: after the third failure it gives up.
  expect(backend.requests).toHaveLength(6);
});

it('tells a slow server from an absent one', async () => {
  backend.answer = () => {};
  // All attempts of one call share a single time limit, so after 50 ms the later ones fail with
  // the same timeout error.
  const impatient = requests('a.b.c', backend.url, 50);
  expect(await impatient.apiPost('/x')).toEqual({ ok: false, error: "Brovik didn't answer in time." });
  expect(await impatient.apiAuthed('GET', '/x')).toEqual({ error: "Brovik didn't answer in time." });
  // No connection comes about here, so fetch fails by itself and not through the timeout.
  const absent = requests('a.b.c', 'http://127.0.0.1:1');
  expect(await absent.apiPost('/x')).toEqual({ ok: false, error: "Couldn't reach the server." });
  expect(await absent.apiAuthed('GET', '/x')).toEqual({ error: "Couldn't reach the server." });
});
