/*
 * Tests body check-ins from scoring to deletion, as their owner and a friend see them. Requests go
 * through the backend's routes, and the data directory is searched as well, to prove that photos
 * are on disk only while they are shared. The clock of the shared backend is moved by the last
 * test.
 */
import { readdirSync, readFileSync, statSync } from 'node:fs';
import { join } from 'node:path';
import type { BodyScan, FeedItem } from '@brovik/shared';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { startTestBackend } from '../test-backend';

let backend: Awaited<ReturnType<typeof startTestBackend>>;
beforeAll(async () => {
  backend = await startTestBackend();
});
afterAll(() => backend.close());

/** A small JPEG that nothing else looks like. */
function photo(mark: string): string {
  // All photos share this beginning, and the repeated mark after it makes them differ. Equal marks
  // give equal bytes, which lets a test send the same photo twice.
  const frame = [0xff, 0xd8, 0xff, 0xc0, 0x00, 0x0b, 0x08, 0x00, 0x40, 0x00, 0x30, 0x01, 0x01, 0x11, 0x00];
  return Buffer.concat([Buffer.from(frame), Buffer.from(mark.repeat(80))]).toString('base64');
}

/** Whether the photo is anywhere on the backend's disk, as bytes or as text. */
function isOnDisk(photo: string): boolean {
  // Only the last 40 characters or bytes are searched for, since the beginning is common to all
  // test photos and would match any of them.
  return readdirSync(backend.data, { recursive: true, encoding: 'utf8' })
    .map((name) => join(backend.data, name))
    .filter((path) => statSync(path).isFile())
    .map((path) => readFileSync(path))
    .some(
      (file) => file.includes(photo.slice(-40)) || file.includes(Buffer.from(photo, 'base64').subarray(-40)),
    );
}

/**
 * A friendship needs both steps, the request and its acceptance, before one sees the other's
 * posts.
 */
async function friends() {
  const [ann, ben] = [await backend.signIn(), await backend.signIn()];
  await ann.call('POST /friends/request', { friendUserId: ben.userId });
  await ben.call('POST /friends/respond', { fromUserId: ann.userId, accept: true });
  return { ann, ben };
}
type Person = Awaited<ReturnType<typeof friends>>['ann'];

const score = (person: Person, date: string, photos: object) =>
  person.call<{ scan: BodyScan }>('POST /v2/gym/scans', { date, ...photos });
const scans = async (person: Person) =>
  (await person.call<{ scans: BodyScan[] }>('GET /v2/gym/scans')).body.scans;

test('a friend sees what is shared of a check-in, and the disk holds no more than that', async () => {
  const { ann, ben } = await friends();
  const photos = { front: photo('Ann from before'), back: photo('Ann from behind') };
  const { scan } = (await score(ann, '2026-06-01', photos)).body;
  const path = `/v2/gym/scans/${scan.id}`;
  // Collects in one go what the friend gets, the feed's post and the back photo, and whether the
  // disk still holds either picture.
  const seen = async () => {
    const { items } = (await ben.call<{ items: FeedItem[] }>('GET /v2/squad/feed')).body;
    const image = await backend.app.inject({
      url: `/v2/media/checkins/${ann.userId}/${scan.id}/back`,
      headers: { authorization: `Bearer ${ben.token}` },
    });
    // What is taken back stays in no browser.
    if (image.statusCode === 200) expect(image.headers['cache-control']).toContain('no-store');
    return {
      post: items[0]?.post.summary,
      photo: image.statusCode === 200 && image.rawPayload.includes('Ann from behind'),
      kept: isOnDisk(photos.front) || isOnDisk(photos.back),
    };
  };
  const nothing = { post: undefined, photo: false, kept: false };
  expect(scan).toMatchObject({ share: 'private', shareable: true });
  expect(await seen()).toEqual(nothing);

  // There is no earlier check-in to compare with, so the post shows the strongest muscles.
  await ann.call(`PATCH ${path}`, { share: 'scores' });
  const scores = { overall: scan.overall, gainsKind: 'top' };
  expect(await seen()).toMatchObject({ post: { ...scores, photos: false }, photo: false, kept: false });

  // The photos are sent again because scoring kept only their hashes.
  await ann.call(`PATCH ${path}`, { share: 'photos', ...photos });
  expect(await seen()).toMatchObject({
    post: { ...scores, photos: true, poses: 'front|back' },
    photo: true,
    kept: true,
  });
  // The post takes the scan's own id, so the two are expected to be equal.
  expect(await scans(ann)).toMatchObject([{ share: 'photos', postId: scan.id }]);

  // Each way back takes the photos off the disk: a lower level, the post's own menu, the scan's end.
  await ann.call(`PATCH ${path}`, { share: 'scores' });
  // The post remains at this level, but the photo files behind it are gone.
  expect(await seen()).toMatchObject({ post: { photos: false }, photo: false, kept: false });
  await ann.call(`PATCH ${path}`, { share: 'photos', ...photos });
  await ann.call(`PATCH ${path}`, { share: 'private' });
  expect(await seen()).toEqual(nothing);
  await ann.call(`PATCH ${path}`, { share: 'photos', ...photos });
  await ann.call(`DELETE /v2/squad/posts/${scan.id}`);
  expect(await seen()).toEqual(nothing);
  // Nobody changed the scan itself: its level is read from its post, so without one it counts as
  // private.
  expect(await scans(ann)).toMatchObject([{ share: 'private' }]);
  await ann.call(`PATCH ${path}`, { share: 'photos', ...photos });
  await ann.call(`DELETE ${path}`);
  expect(await seen()).toEqual(nothing);
  expect(await scans(ann)).toEqual([]);
});

test('only the photos of the check-in itself can be shared with it, and only by its owner', async () => {
  const { ann, ben } = await friends();
  const photos = { front: photo('front 1'), back: photo('back 1'), left: photo('left 1') };
  const { scan } = (await score(ann, '2026-06-01', photos)).body;
  const share = (person: Person, sent: object) =>
    person.call(`PATCH /v2/gym/scans/${scan.id}`, { share: 'photos', ...sent });
  // Every pose of the scan must come with the request, so leaving out the left side is refused
  // just like swapping it for another picture.
  const { left: _, ...two } = photos;
  expect((await share(ann, two)).status).toBe(400);
  expect((await share(ann, { ...photos, left: photo('another') })).status).toBe(400);
  // A scan is looked up among the caller's own, so to a friend it is as good as gone, even with
  // the right photos.
  expect((await share(ben, photos)).status).toBe(410);
  // The refused attempts leave no post behind.
  expect(await scans(ann)).toMatchObject([{ share: 'private' }]);
});

test('a check-in lies near the last one, whose end its post follows', async () => {
  const { ann, ben } = await friends();
  const first = (await score(ann, '2026-05-04', { front: photo('a1'), back: photo('b1') })).body.scan;
  // The id names the scan to compare with, so the new scores are worked out from the earlier ones.
  const previous = { id: first.id, front: photo('a1'), back: photo('b1') };
  const second = (await score(ann, '2026-06-01', { front: photo('a2'), back: photo('b2'), previous })).body
    .scan;
  // Close to the last result means at most 6 points away overall, in either direction.
  expect(Math.abs(second.overall - first.overall)).toBeLessThanOrEqual(6);
  // The list is sorted with the newest first.
  expect((await scans(ann)).map(({ id }) => id)).toEqual([second.id, first.id]);

  await ann.call(`PATCH /v2/gym/scans/${second.id}`, { share: 'scores' });
  const summary = async () =>
    (await ben.call<{ items: FeedItem[] }>('GET /v2/squad/feed')).body.items[0]?.post.summary;
  expect(await summary()).toMatchObject({ since: '2026-05-04', change: second.overall - first.overall });
  // Removing a scan rewrites the post of the one after it. With nothing left before it, that post
  // must lose its date and change, and not point at a check-in that no longer exists.
  await ann.call(`DELETE /v2/gym/scans/${first.id}`);
  expect(await summary()).not.toHaveProperty('since');
});

test('three check-ins a day are scored, and one that is sent again counts once', async () => {
  const ann = await backend.signIn();
  const send = (mark: string) =>
    score(ann, '2026-06-01', { front: photo(mark), back: photo(`${mark} back`) });
  // Five requests make four different check-ins. The second "2" matches a stored scan by date and
  // hashes and is answered with it before the limit is looked at, so only "4" is one too many.
  const sent = [await send('1'), await send('2'), await send('2'), await send('3'), await send('4')];
  expect(sent.map(({ status }) => status)).toEqual([200, 200, 200, 200, 429]);
  expect(await scans(ann)).toHaveLength(3);
  // The limit goes by the day on which a scan was made, not by the date it states: a day later "4"
  // is accepted though it still says 2026-06-01.
  backend.clock.now += 86_400_000;
  expect((await send('4')).status).toBe(200);
  // This is only the second scan of the new day, so the refusal is about the unreadable front
  // photo and not the limit.
  expect((await score(ann, '2026-06-02', { front: 'x'.repeat(100), back: photo('b') })).status).toBe(400);
});
