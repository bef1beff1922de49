/*
 * Checks when a post that is sent again keeps its request id and when it gets a new one. Each test
 * reads the ids that reach a fake backend: the same id means a repeat, another id a new wish. The
 * list of open tries lives in the module, so modules are loaded anew before each test, and session
 * and posting are imported together to share one state.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';

import { fakeBackend, lateAnswer, refuse } from '../../test/fake-backend';

let app: typeof import('./post-once') & typeof import('./session');
beforeEach(async () => {
  // Just the date is faked, for the age of a try; real timers keep running, so that `waitFor` can
  // poll.
  vi.useFakeTimers({ toFake: ['Date'] });
  vi.resetModules();
  app = { ...(await import('./session')), ...(await import('./post-once')) };
  app.setToken('a.b.c');
});
afterEach(() => void vi.useRealTimers());

const toast = { name: 'Toast' };

/** Posts to a backend that answers with this; gives the id under which it was posted. */
async function idOf(body: object, answer: object = {}, path = '/meals') {
  const backend = fakeBackend({ [`POST ${path}`]: answer });
  await app.postOnce(path, body).catch(() => {});
  return backend.requests[0]?.requestId;
}

test.each([
  ['without an answer, the same again is a repeat', refuse(502), toast, 1, true],
  ['however often', refuse(502), toast, 3, true],
  ['after an answer it is wanted twice', {}, toast, 1, false],
  ['after a refusal nothing was added', refuse(409), toast, 1, false],
  ['something else is no repeat', refuse(502), { name: 'Egg' }, 1, false],
])('%s', async (_, answer, next, failures, isRepeat) => {
  const first = await idOf(toast, answer);
  // Each failure puts the try back with its id, so three failures still leave one id.
  for (let more = 1; more < failures; more++) await idOf(toast, answer);
  expect((await idOf(next)) === first).toBe(isRepeat);
  // By now `next` has had its answer and its try is dropped, so even the repeat rows get a new id
  // here.
  expect(await idOf(next)).not.toBe(first);
});

test('two of the same at once are two, and each is repeated', async () => {
  const [one, two] = [lateAnswer(refuse(502)), lateAnswer(refuse(502))];
  const late = [one.route, two.route];
  // The first two requests wait for their late refusals; later ones find the list empty and get
  // `{}`.
  const backend = fakeBackend({ 'POST /meals': () => late.shift()?.() ?? {} });
  const posts = [app.postOnce('/meals', toast), app.postOnce('/meals', toast)].map((post) =>
    post.catch(() => {}),
  );
  await vi.waitFor(() => expect(backend.requests).toHaveLength(2));
  one.arrive();
  two.arrive();
  await Promise.all(posts);
  // Each of these takes up one failed try and drops it once answered, so the second finds the
  // other id. Sorting leaves open which comes first.
  await app.postOnce('/meals', toast);
  await app.postOnce('/meals', toast);
  const ids = backend.requests.map(({ requestId }) => requestId);
  expect(new Set(ids.slice(0, 2)).size).toBe(2);
  expect(ids.slice(2).sort()).toEqual(ids.slice(0, 2).sort());
});

test('much later, or once the user has seen what the backend holds, it is another one', async () => {
  const first = await idOf(toast, refuse(502));
  app.forgetTries('/water');
  // Five minutes are within the ten that a try lasts, and another path was forgotten. Eleven
  // minutes, further down, are too many.
  vi.setSystemTime(Date.now() + 5 * 60_000);
  expect(await idOf(toast, refuse(502))).toBe(first);
  app.forgetTries('/meals');
  const second = await idOf(toast, refuse(502));
  expect(second).not.toBe(first);
  vi.setSystemTime(Date.now() + 11 * 60_000);
  expect(await idOf(toast)).not.toBe(second);
});

test('what the user sees of the backend may be older than what is under way: that is repeated all the same', async () => {
  const lost = lateAnswer(refuse(502));
  const backend = fakeBackend({ 'POST /meals': lost.route });
  const post = app.postOnce('/meals', toast).catch(() => {});
  await vi.waitFor(() => expect(backend.requests).toHaveLength(1));
  // The try has no `failedAt` yet, so forgetting leaves it; the failure that follows makes it
  // repeatable.
  app.forgetTries('/meals');
  lost.arrive();
  await post;
  expect(await idOf(toast)).toBe(backend.requests[0]?.requestId);
});
