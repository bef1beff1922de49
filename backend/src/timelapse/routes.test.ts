/*
 * Plays phone, computer and viewers against the timelapse routes, from the first notice of a film
 * to its posting or discarding. The tests share one backend with its data folder and clock, so
 * each signs in accounts of its own, and the clock stands still unless a test moves it. Uploads
 * carry short texts in place of videos, so the body of an answer tells whose file was served.
 */
import { type FeedPost, TIMELAPSE_POSTER_MAX_BYTES, type Timelapse } from '@brovik/shared';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { startTestBackend } from '../test-backend';

let backend: Awaited<ReturnType<typeof startTestBackend>>;

beforeAll(async () => {
  backend = await startTestBackend();
  // Older films count as posted without an answer.
  backend.clock.now = Date.parse('2026-12-01T09:00:00.000Z');
});
afterAll(() => backend.close());

type Person = Awaited<ReturnType<typeof person>>;

async function person() {
  const user = await backend.signIn();
  // The usual `call` parses each answer as JSON, which the bytes of a film are not. This sends
  // with the same token and leaves the answer raw.
  const send = (method: 'GET' | 'PUT', url: string, payload?: Buffer, headers: Record<string, string> = {}) =>
    backend.app.inject({
      method,
      url,
      payload,
      headers: { authorization: `Bearer ${user.token}`, ...headers },
    });
  const lists = async (name: 'recent' | 'pending') =>
    (await user.call<{ items: Timelapse[] }>(`GET /v2/lock/timelapse/${name}`)).body.items;
  return { ...user, send, lists };
}

/**
 * The two durations differ so that a film's length tells whose video is shown. For the phone no
 * source is sent, and the route then takes the phone for granted.
 */
const upload = (who: Person, tl: string, video: string, from?: 'mac') =>
  who.send('PUT', `/v2/lock/timelapse/${tl}/video`, Buffer.from(video), {
    'content-type': 'video/mp4',
    'x-duration-sec': from ? '31.5' : '12',
    ...(from && { 'x-source': from }),
  });

/** Locks in for an hour and gives the lock-in's key. */
async function lockIn({ call }: Person) {
  const { body } = await call<{ state: { lockedSince: string } }>('POST /lock/toggle', { locked: true });
  backend.clock.now += 3_600_000;
  await call('POST /lock/toggle', { locked: false });
  // The key is the start in milliseconds as text: 2026-12-01T09:00:00.000Z becomes
  // "1796115600000". Any other moment would name a film that belongs to no lock-in.
  return String(Date.parse(body.state.lockedSince));
}

test('a film is the phone’s until the computer’s replaces it, and the phone’s clip stays at hand', async () => {
  const ana = await person();
  const tl = String(backend.clock.now);
  const path = `/v2/lock/timelapse/${tl}`;
  const startedAt = new Date(backend.clock.now).toISOString();
  await ana.call(`POST ${path}/start`, { startedAt });
  await ana.call(`POST ${path}/start`, { startedAt, source: 'mac' });
  // A repeated start must not list the computer twice, since the sources are joined as a set.
  await ana.call(`POST ${path}/start`, { startedAt, source: 'mac' });
  const read = async () => (await ana.call<{ timelapse: Timelapse }>(`GET ${path}`)).body.timelapse;
  expect(await read()).toMatchObject({ sources: ['phone', 'mac'], state: 'soon', poster: false, startedAt });
  // The phone can ask about a film before any video of it is here.
  expect((await ana.lists('pending')).map((film) => film.tl)).toEqual([tl]);

  await upload(ana, tl, 'phone');
  expect(await read()).toMatchObject({ state: 'ready', durationSec: 12, phoneClip: true });
  await upload(ana, tl, 'computer', 'mac');
  // A phone video that comes after the computer's replaces only the phone's own clip. The
  // computer's stays the one shown, so the duration is still 31.5.
  await upload(ana, tl, 'phone, late');
  expect((await ana.send('GET', `${path}/phone`)).body).toBe('phone, late');
  expect(await read()).toMatchObject({ durationSec: 31.5 });

  // Both ends of a range count, so 0-2 asks for three bytes. "com" is how "computer" begins, which
  // proves that the computer's file is served.
  const part = await ana.send('GET', `/v2/media/timelapse/${ana.userId}/${tl}.mp4`, undefined, {
    range: 'bytes=0-2',
  });
  expect([part.statusCode, part.body, part.headers['content-type']]).toEqual([206, 'com', 'video/mp4']);
});

test('no film is awaited of a lock-in that was too short for one', async () => {
  const ana = await person();
  // Tells whether the film is awaited while the lock-in runs, whether it still is afterwards, and
  // what the post says of it. The clock stands still between taking the key and locking in, so the
  // key matches the lock-in's start.
  const filmed = async (seconds: number) => {
    const tl = String(backend.clock.now);
    const startedAt = new Date(backend.clock.now).toISOString();
    await ana.call('POST /lock/toggle', { locked: true });
    await ana.call(`POST /v2/lock/timelapse/${tl}/start`, { startedAt, source: 'mac' });
    backend.clock.now += seconds * 1000;
    const running = (await ana.lists('recent')).some((film) => film.tl === tl);
    await ana.call('POST /lock/toggle', { locked: false });
    const post = await ana.call<{ item: { post: FeedPost } }>(`GET /v2/squad/posts/${ana.userId}/ls-${tl}`);
    const isAwaited = (await ana.lists('recent')).some((film) => film.tl === tl);
    return [running, isAwaited, post.body.item.post.summary.timelapse];
  };
  // After 20 seconds the lock-in falls short of the minute a film needs. Exactly 60 seconds are
  // enough, because only less than a minute counts as too short.
  expect(await filmed(20)).toEqual([true, false, undefined]);
  expect(await filmed(60)).toEqual([true, true, 'soon']);
});

test('a discarded film is gone for good, also for an upload that is still on its way', async () => {
  const ana = await person();
  const tl = String(backend.clock.now);
  await upload(ana, tl, 'film', 'mac');
  await upload(ana, tl, 'clip');
  expect((await ana.call(`DELETE /v2/lock/timelapse/${tl}`)).status).toBe(200);
  expect((await ana.send('GET', `/v2/lock/timelapse/${tl}/phone`)).statusCode).toBe(404);
  expect((await ana.send('GET', `/v2/media/timelapse/${ana.userId}/${tl}.mp4`)).statusCode).toBe(404);
  // Discarding keeps the record and marks it, and that mark turns the late upload away. Were the
  // record deleted instead, this upload would make a new one and bring the film back.
  expect((await upload(ana, tl, 'film', 'mac')).statusCode).toBe(410);
  expect((await ana.call(`PUT /v2/lock/timelapse/${tl}/caption`, { caption: '' })).status).toBe(409);
  expect([await ana.lists('recent'), await ana.lists('pending')]).toEqual([[], []]);
});

test('an upload with nothing in it leaves the film as it was', async () => {
  const ana = await person();
  const tl = String(backend.clock.now);
  await upload(ana, tl, 'film');
  // First a body without bytes, then a request without any body. Both are refused, and the film
  // stored before must still be there.
  expect((await upload(ana, tl, '')).statusCode).toBe(400);
  expect((await ana.send('PUT', `/v2/lock/timelapse/${tl}/video`)).statusCode).toBe(400);
  expect((await ana.send('GET', `/v2/lock/timelapse/${tl}/phone`)).body).toBe('film');
});

test('a poster has its limit, a video may be larger than any other request', async () => {
  const ana = await person();
  const poster = (size: number) =>
    ana.send('PUT', '/v2/lock/timelapse/1800000000000/poster', Buffer.alloc(size), {
      'content-type': 'image/jpeg',
    });
  // The limit itself is still allowed; one byte more is not.
  expect((await poster(TIMELAPSE_POSTER_MAX_BYTES)).statusCode).toBe(200);
  expect((await poster(TIMELAPSE_POSTER_MAX_BYTES + 1)).statusCode).toBe(413);
  // No start was sent for this key. An upload makes the film's record by itself when there is
  // none.
  expect((await upload(ana, '1800000000000', 'x'.repeat(9_000_000))).statusCode).toBe(200);
});

test('friends see a film once it is posted, unless its lock-in is hidden from them', async () => {
  const [ana, friend, stranger] = [await person(), await person(), await person()];
  await ana.call('POST /friends/request', { friendUserId: friend.userId });
  await friend.call('POST /friends/request', { friendUserId: ana.userId });
  const tl = await lockIn(ana);
  await upload(ana, tl, 'film', 'mac');
  // The three statuses stand for the owner, the friend and the stranger, in this order.
  const see = async () =>
    Promise.all(
      [ana, friend, stranger].map(
        async (who) => (await who.send('GET', `/v2/media/timelapse/${ana.userId}/${tl}.mp4`)).statusCode,
      ),
    );
  // Until the owner has answered with a caption, the film is theirs alone.
  expect(await see()).toEqual([200, 404, 404]);
  await ana.call(`PUT /v2/lock/timelapse/${tl}/caption`, { caption: ' Deep work ' });
  expect((await ana.lists('recent'))[0]).toMatchObject({ tl, posted: true, caption: 'Deep work' });
  expect(await ana.lists('pending')).toEqual([]);
  expect(await see()).toEqual([200, 200, 404]);

  await ana.call('PATCH /v2/you/privacy', { lockIns: 'me' });
  expect(await see()).toEqual([200, 404, 404]);
  // Lock-ins are opened to friends again, so that only the mode's option can hide the next one.
  await ana.call('PATCH /v2/you/privacy', { lockIns: 'friends' });
  await ana.call('PUT /v2/lock/mode-options/default', { postToSquad: false });
  const hidden = await lockIn(ana);
  await upload(ana, hidden, 'film', 'mac');
  // An empty caption is an answer too and posts the film, so the 404 below comes from the hidden
  // lock-in.
  await ana.call(`PUT /v2/lock/timelapse/${hidden}/caption`, { caption: '' });
  const url = `/v2/media/timelapse/${ana.userId}/${hidden}.mp4`;
  expect((await friend.send('GET', url)).statusCode).toBe(404);
});
