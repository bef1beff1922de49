/*
 * Plays one long story against a started backend: a user shares a workout with a friend, sends,
 * reorders and removes its photos, then makes it private and shares it again. The steps build on
 * the state that earlier ones left, so their order matters. What is checked is the route's answer,
 * the friend's feed, who can load a photo and what lies in the media folder.
 */
import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import type { FeedItem, GymWorkoutResponse } from '@brovik/shared';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { startTestBackend } from '../test-backend';

let backend: Awaited<ReturnType<typeof startTestBackend>>;
beforeAll(async () => {
  backend = await startTestBackend();
});
afterAll(() => backend.close());

/** The head of a JPEG of 30 by 40 points is all that the backend reads. */
const PHOTO = Buffer.concat([
  Buffer.from([0xff, 0xd8, 0xff, 0xc0, 0, 17, 8, 0, 40, 0, 30, 3]),
  Buffer.alloc(100),
]).toString('base64');

test('the photos of a workout stand on its post as long as it is shared, in the order of the phone', async () => {
  const [ann, ben, eve] = [await backend.signIn(), await backend.signIn(), await backend.signIn()];
  await ann.call('POST /friends/request', { friendUserId: ben.userId });
  await ben.call('POST /friends/respond', { fromUserId: ann.userId, accept: true });
  const sets = [{ weightLb: 100, reps: 5 }];
  const workout = { date: '2026-06-01', title: 'Push', exercises: [{ name: 'Bench press', sets }] };
  const { id } = (await ann.call<GymWorkoutResponse>('POST /v2/gym/workouts', workout)).body.workout;
  // Sends no takenOff, so the list stands for all that the post is to have.
  const send = async (...photos: { id: string; image?: string }[]) =>
    (await ann.call(`PUT /v2/gym/workouts/${id}/photos`, { photos })).body;
  const change = (body: object) => ann.call(`PATCH /v2/gym/workouts/${id}`, body);
  const summary = async () =>
    (await ben.call<{ items: FeedItem[] }>('GET /v2/squad/feed')).body.items[0]?.post.summary;
  const seenBy = async (who: typeof ann, shot: string) =>
    (
      await backend.app.inject({
        url: `/v2/media/lifts/${ann.userId}/${id}/${shot}`,
        headers: { authorization: `Bearer ${who.token}` },
      })
    ).statusCode;

  const notOne = Buffer.alloc(100).toString('base64');
  // Two images are read, 'unread' holds bytes that aren't a photo, and 'absent' has neither an
  // image nor a place on the post.
  expect(
    await send(
      { id: 'first1', image: PHOTO },
      { id: 'second', image: PHOTO },
      { id: 'unread', image: notOne },
      { id: 'absent' },
    ),
  ).toEqual({ photos: ['first1', 'second'], missing: ['absent'], refused: ['unread'] });
  // Bare ids are enough for photos that the post already has; here they just change places.
  expect(await send({ id: 'second' }, { id: 'first1' })).toMatchObject({ photos: ['second', 'first1'] });
  expect(await summary()).toMatchObject({ sets: 1, photos: 'second,first1' });
  await change({ title: 'Chest' });
  // A new title writes the post's summary anew, and the photos have to survive that. A shape is
  // width by height: 30 / 40 = 0.75.
  expect(await summary()).toMatchObject({ photo: true, photos: 'second,first1', shapes: '0.75,0.75' });
  expect([await seenBy(ben, 'first1'), await seenBy(eve, 'first1')]).toEqual([200, 404]);

  // Another device has photos of its own, and takes only those away.
  const sendMore = async (shots: string[], takenOff: string[]) => {
    const photos = shots.map((shot) => ({ id: shot, image: PHOTO }));
    return (await ann.call(`PUT /v2/gym/workouts/${id}/photos`, { photos, takenOff })).body;
  };
  expect(await sendMore(['laptop'], [])).toMatchObject({ photos: ['second', 'first1', 'laptop'] });
  // With takenOff an empty list removes just what is named; without it the same list would clear
  // the post.
  expect(await sendMore([], ['laptop'])).toMatchObject({ photos: ['second', 'first1'] });

  await send({ id: 'second' });
  expect([await seenBy(ben, 'first1'), await seenBy(ben, 'second')]).toEqual([404, 200]);
  // The file of 'first1' has left the disk too, not just the post.
  expect(readdirSync(join(backend.data, 'media', ann.userId))).toHaveLength(1);
  await change({ private: true });
  // A private workout has no post, so even a good photo lands in none of the three lists.
  expect(await send({ id: 'second', image: PHOTO })).toEqual({ photos: [], missing: [], refused: [] });
  await change({ private: false });
  // Sharing again makes a new post that begins without photos, so a bare 'second' is now missing
  // and needs its image again.
  expect(await summary()).not.toHaveProperty('photos');
  expect(await send({ id: 'second' })).toMatchObject({ missing: ['second'] });
  // The id is looked up among the caller's own workouts, and ben has none with it.
  expect((await ben.call(`PUT /v2/gym/workouts/${id}/photos`, { photos: [] })).status).toBe(410);
});
