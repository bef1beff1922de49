/*
 * Checks the steps between the backend and a list of things to block: fetching the lock, choosing
 * the lists of the active mode and taking the backend's own host off them. The fetch runs over
 * real connections to a stub backend, which a test makes answer, hang or break off. Failures are
 * expected as values with an `error` text, not as exceptions. The other two functions are called
 * with plain data and need no server.
 */
import { afterAll, beforeAll, describe, expect, it } from 'vitest';
import { lockAnswer, startStubBackend } from '../../test/stub-backend';
import type { LockPollResult } from '../lock/lock-result';
import { DEFAULTS } from '../store';
import { fetchLockState, resolveActiveModeLists, withoutBackend } from './lock-poll';

let backend: Awaited<ReturnType<typeof startStubBackend>>;
beforeAll(async () => {
  backend = await startStubBackend();
});
afterAll(() => backend.close());
const config = () => ({ ...DEFAULTS, apiUrl: backend.url, token: 'a.b.c', computerId: 'this-computer' });

describe('fetchLockState', () => {
  it('reads state and settings, and names this computer', async () => {
    const answer = lockAnswer(true);
    // The extra field is missing from the expected result: what the client does not know is
    // dropped.
    backend.json({ ...answer, more: 1 });
    expect(await fetchLockState(config())).toEqual(answer);
    expect(backend.requests.at(-1)).toMatchObject({
      url: '/lock',
      headers: {
        authorization: 'Bearer a.b.c',
        'x-brovik-client': 'desktop',
        'x-brovik-computer': 'this-computer',
      },
    });
  });

  const refused = { error: 'Session expired. Re-link this computer from your phone.', unauthorized: true };
  // 401 and 403 both mean that the link is refused, and only they set `unauthorized`. A body that
  // is not JSON counts as no answer, even with status 200.
  it.each([
    [401, '{}', refused],
    [403, '{}', refused],
    [502, '{}', { error: "Brovik can't answer right now (server error 502)." }],
    [200, '<html>', { error: expect.stringMatching(/^Brovik doesn't answer\./) }],
  ])('answers status %i with body %s as a value', async (status, body, result) => {
    backend.answer = (_, response) => void response.writeHead(status).end(body);
    expect(await fetchLockState(config())).toEqual(result);
  });

  it('sends nothing without a token', async () => {
    // The backend is shared, so the count is compared with the one before and not with zero.
    const before = backend.requests.length;
    expect(await fetchLockState({ ...config(), token: '' })).toEqual({
      error: 'Not linked yet. Open Settings for a code.',
    });
    expect(backend.requests).toHaveLength(before);
  });

  it('gives up on a request that hangs, before or in the answer', async () => {
    const late = { error: expect.stringMatching(/^Brovik doesn't answer\./) };
    backend.answer = () => {};
    expect(await fetchLockState(config(), undefined, 50)).toEqual(late);
    // Here the headers and a first byte do arrive, so the 50 ms must also cover reading the body.
    backend.answer = (_, response) => void response.write('{');
    expect(await fetchLockState(config(), undefined, 50)).toEqual(late);
  });

  // The answer takes 5 s, so the default limit has to be longer than that. The test gets 10 s
  // because Vitest's own default is 5 s.
  it('follows the lock over a slow connection', async () => {
    const answer = lockAnswer(true);
    backend.answer = (_, response) => void setTimeout(() => response.end(JSON.stringify(answer)), 5000);
    expect(await fetchLockState(config())).toEqual(answer);
  }, 10_000);

  // No short limit is passed: the error must come from the closed connection. Waiting for the
  // default limit, which is over 5 s, would fail the test.
  it('does not wait for the rest of an answer that was cut off', async () => {
    backend.answer = (request, response) => void response.write('{', () => request.socket.destroy());
    expect(await fetchLockState(config())).toEqual({
      error: expect.stringMatching(/^Brovik doesn't answer\./),
    });
  });

  it('asks again when the kept connection was closed under it', async () => {
    backend.json(lockAnswer(false));
    await fetchLockState(config());
    // The handler puts a normal answer in its place before it cuts the connection, so only the
    // first try fails. That answer is locked and the earlier one was not, which shows that it came
    // from the repeat.
    backend.answer = (request) => {
      backend.json(lockAnswer(true));
      request.socket.destroy();
    };
    expect(await fetchLockState(config())).toEqual(lockAnswer(true));
  });
});

describe('resolveActiveModeLists', () => {
  // The two spellings of one site show that the config's own list is passed on as it stands when
  // there is no mode.
  const cfg = { blockedSites: ['Own.test', 'own.test', 'www.kept.test'], blockedApps: ['Mail'] };
  const mode = (id: string, fields: object) => ({ ...lockAnswer(true, { id, ...fields }).settings.modes[0] });
  const result = (modes: object[], active?: string, stateActive?: string) => {
    const answer = lockAnswer(true, {}, { activeModeId: stateActive });
    return { ...answer, settings: { ...answer.settings, modes, activeModeId: active } } as LockPollResult;
  };
  const a = mode('a', { blockedSites: ['a.test'], macApps: ['A'] });
  // The service x gives x.com and twitter.com, and the unknown one gives nothing. ' B.test ' is
  // trimmed and lowercased, the second x.com is left out, and so is the blank entry.
  const b = mode('b', { blockedServiceIds: ['x', 'gone'], blockedSites: [' B.test ', 'x.com', ' '] });
  const unknown = mode('c', { blockedServiceIds: ['gone'], desktopExemptSites: ['OWN.test', 'kept.test'] });

  // The id in the state goes before the one in the settings, and an empty one counts as none. Apps
  // fall back on their own: mode b has sites but gets Mail from the config.
  it.each([
    ['the mode in the state', result([a, b], 'a', 'b'), ['x.com', 'twitter.com', 'b.test'], ['Mail']],
    ['the mode in the settings', result([b, a], 'a', ''), ['a.test'], ['A']],
    ['the first mode when none has the id', result([a, b], 'z'), ['a.test'], ['A']],
    ['the config less the exempt sites, for an empty mode', result([unknown]), ['www.kept.test'], ['Mail']],
    ['the config without modes', result([]), cfg.blockedSites, ['Mail']],
    ['the config without settings', {}, cfg.blockedSites, ['Mail']],
  ])('takes %s', (_, answer, sites, macApps) => {
    expect(resolveActiveModeLists(answer, cfg)).toEqual({ sites, macApps });
  });
});

it('never blocks the way to the backend', () => {
  const sites = ['https://API.brovik.test/lock', 'brovik.test', 'news.test'];
  // The entry is matched by host, whatever its case, path or port. The parent domain brovik.test
  // stays blocked.
  expect(withoutBackend(sites, 'https://api.brovik.test:4780')).toEqual(['brovik.test', 'news.test']);
  expect(withoutBackend(sites, 'https://www.brovik.test')).toEqual([sites[0], 'news.test']);
});
