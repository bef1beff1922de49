/*
 * Checks the account's settings, health import, summary and profile photo over the backend's
 * routes. The tests share one backend, but each signs in an account of its own, so counts such as
 * three workouts start from zero.
 */
import { DEFAULT_PRIVACY, type YouSummary } from '@brovik/shared';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { startTestBackend } from '../test-backend';

let backend: Awaited<ReturnType<typeof startTestBackend>>;

beforeAll(async () => {
  backend = await startTestBackend();
});
afterAll(() => backend.close());

test('a settings change leaves every other field as it was, and the answer is the whole record', async () => {
  const { call } = await backend.signIn();
  await call('PATCH /v2/you/privacy', { autoPost: false });
  // This change names only tasks, so autoPost must come from the stored record and the remaining
  // fields from the defaults.
  const changed = await call('PATCH /v2/you/privacy', { tasks: 'me' });
  expect(changed.body).toEqual({ privacy: { ...DEFAULT_PRIVACY, autoPost: false, tasks: 'me' } });
  expect((await call('GET /v2/you/privacy')).body).toEqual(changed.body);
  expect((await call('PATCH /v2/you/notifications', { morningMin: 239 })).status).toBe(400);
});

test('a workout from the health store counts once', async () => {
  const { call } = await backend.signIn();
  const workout = (externalId: string, date: string) => ({
    externalId,
    date,
    activity: 'running',
    startAt: `${date}T07:00:00.000Z`,
    endAt: `${date}T07:30:00.000Z`,
    durationMin: 30,
  });
  const load = (...workouts: object[]) => call('POST /v2/you/health/import', { workouts });
  // The id b comes twice in one request and again in the next. The first load keeps a and b, the
  // second adds only c: 1 imported now, 3 in all.
  await load(workout('a', '2026-05-20'), workout('b', '2026-05-28'), workout('b', '2026-05-28'));
  expect((await load(workout('b', '2026-05-28'), workout('c', '2026-05-31'))).body).toMatchObject({
    imported: 1,
    health: { imported: 3 },
  });

  // 1 June 2026 is a Monday, and its week has no workout yet, which doesn't break the streak. The
  // week before has the 28th and 31st, the one before that the 20th: 2 weeks.
  const { body } = await call<YouSummary>(
    'GET /v2/you/summary?today=2026-06-01&since=2026-06-01T00%3A00%3A00.000Z',
  );
  expect(body).toMatchObject({ workouts: 3, weekStreak: 2, mac: { linked: false, online: false } });
});

test('a profile photo is served to signed-in users only, and goes when it is removed', async () => {
  const { call, token } = await backend.signIn();
  const image = Buffer.from('ffd8ffc0000b08001e002801011100', 'hex').toString('base64');
  expect((await call('PUT /v2/you/avatar', { image: 'bm90IGEgcGhvdG8=' })).status).toBe(422);
  const { avatar } = (await call<{ avatar: string }>('PUT /v2/you/avatar', { image })).body;
  // An address from elsewhere would tell its owner who looks at it, and when.
  await call('PATCH /profile', { avatarImageUrl: 'https://example.org/photo.jpg' });
  // PATCH /profile leaves avatarImageUrl out of its schema, so the uploaded photo's path still
  // stands.
  expect((await call('GET /v2/you/avatar')).body).toEqual({ avatar });
  // Injected directly, so that a request goes out with just the headers given here, or with none.
  const photo = (headers = {}) => backend.app.inject({ url: avatar, headers });
  const authorization = `Bearer ${token}`;
  expect(await photo({ authorization })).toMatchObject({
    statusCode: 200,
    headers: { 'content-type': 'image/jpeg' },
  });
  expect((await photo()).statusCode).toBe(401);
  // The encoded slashes keep the climbing path inside the userId parameter, so the request reaches
  // the photo route, which must not find a file outside the media folder.
  const outside = '/v2/media/avatars/..%2F..%2Fsession.key/x';
  expect((await backend.app.inject({ url: outside, headers: { authorization } })).statusCode).toBe(404);
  await call('DELETE /v2/you/avatar');
  expect((await photo({ authorization })).statusCode).toBe(404);
});
