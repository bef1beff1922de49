/*
 * Runs the scan store against a fake backend and a fake photo storage, and checks three things
 * after each step: what the store shows, which requests went out and which photos are still kept.
 * A test starts signed in as ann with no scans, and uploads are answered with s1, s2 and so on.
 * Tests then swap single routes to have an answer refused, lost or late.
 */
import type { BodyScan, BodyScanUpload, ScanShareUpdate } from '@brovik/shared';
import { beforeEach, expect, test, vi } from 'vitest';

import { useStore } from '@/store';

import { accountRoutes } from '../../../test/account';
import { fakeBackend, lateAnswer, refuse } from '../../../test/fake-backend';
import { allKept, room } from '../../../test/fake-kept-photos';
import { PhotosNotOnPhone } from './scan-api';
import { deletePhotos } from './scan-photos';
import { useScans } from './scan-store';

// The store gets the same fake module that the tests import, so `room` and `allKept` act on the
// storage it really uses.
vi.mock('@/native/kept-photos', () => import('../../../test/fake-kept-photos'));
vi.mock('@/api/media', async (original) => ({
  ...(await original<object>()),
  // Photos pass through unchanged, so an upload's body can be compared with plain strings such as
  // "one front".
  preparePhoto: async (uri: string) => uri,
}));

/**
 * Reads the state anew at each call; a state held in a variable would miss later updates.
 */
const scans = useScans.getState;
const photos = (mark: string) => ({ front: `${mark} front`, back: `${mark} back` });
const scan = (id: string) =>
  ({ id, date: '2026-03-02', photoHash: { front: 'f', back: 'b' } }) as Partial<BodyScan>;

let backend: ReturnType<typeof fakeBackend>;
async function signIn(userId: string) {
  Object.assign(backend.routes, accountRoutes(userId));
  await useStore.getState().phoneVerify('5550100', '123456');
}
const sent = (method: string) => backend.requests.filter((request) => request.method === method);

beforeEach(async () => {
  localStorage.clear();
  // Has to come after the clear, which would wipe it: submitting asks for this consent before
  // anything is uploaded.
  localStorage.setItem('brovik.aiPhotoConsent', '1');
  // Module state that outlives a test, and one test below sets it.
  room.isFull = false;
  let made = 0;
  backend = fakeBackend({
    '/v2/gym/scans': { scans: [] },
    'POST /v2/gym/scans': () => ({ scan: scan(`s${++made}`) }),
  });
  await useStore.getState().signOut();
  await signIn('ann');
});

test.each([
  { status: 400, keeps: false },
  { status: 422, keeps: false },
  { status: 429, keeps: true },
  { status: 500, keeps: true },
  { status: 503, keeps: true, off: true },
])('after a $status the photos are kept: $keeps', async ({ status, keeps, off = false }) => {
  // Replaces the route that hands out ids, for this test only: `beforeEach` makes a new backend.
  backend.routes['POST /v2/gym/scans'] = refuse(status);
  // The store settles the draft before it passes the error on, so what is kept can be checked
  // right after the rejection.
  await expect(scans().submit('2026-03-02', photos('one'))).rejects.toMatchObject({ status });
  expect(allKept()).toHaveLength(keeps ? 2 : 0);
  expect(scans()).toMatchObject({ off, saved: keeps ? { date: '2026-03-02' } : undefined });

  await signIn('ben');
  // A refresh ends by reading the draft of whoever is signed in, so this shows that ann's kept
  // photos don't turn up for ben.
  await scans().refresh();
  expect(scans().saved).toBeUndefined();
});

test('a check-in that was scored counts, also where its photos find no room', async () => {
  room.isFull = true;
  await scans().submit('2026-03-02', photos('one'));
  expect(scans()).toMatchObject({ scans: [{ id: 's1' }], saved: undefined });
  // Without them it can't be shared with photos, and no request says that it is.
  await expect(scans().setShare('s1', 'photos')).rejects.toBeInstanceOf(PhotosNotOnPhone);
  // Reading the kept photos comes before the request, so their absence stops it.
  expect(sent('PATCH')).toEqual([]);
});

test('a check-in is compared with the newest whose photos are still here', async () => {
  for (const mark of ['one', 'two']) await scans().submit('2026-03-02', photos(mark));
  // Removes only the photos: s2 stays first in the store's list and has to be passed over there.
  await deletePhotos('ann', 's2');
  await scans().submit('2026-03-02', photos('three'));
  const previous = sent('POST')
    .filter(({ path }) => path === '/v2/gym/scans')
    .map(({ body }) => (body as BodyScanUpload).previous);
  // The first upload has nothing before it, the second gets s1, and the third gets s1 again
  // because s2 has no photos left.
  expect(previous).toEqual([undefined, { id: 's1', ...photos('one') }, { id: 's1', ...photos('one') }]);

  backend.routes['DELETE /v2/gym/scans/s1'] = {};
  await scans().remove('s1');
  expect(allKept()).toEqual(['ann/scan.s3.back', 'ann/scan.s3.front']);
});

test('photos leave the phone again only to be shared, and only their own check-in says so', async () => {
  for (const mark of ['one', 'two']) await scans().submit('2026-03-02', photos(mark));
  // Echoes the share level, as the store puts the returned scan in place of its own.
  backend.routes['PATCH /v2/gym/scans/s1'] = ({ body }) => ({
    scan: { ...scan('s1'), share: (body as ScanShareUpdate).share },
  });
  await scans().setShare('s1', 'photos');
  await scans().setShare('s1', 'scores');
  // Photos are read and sent for the level "photos" alone; going back to "scores" sends just the
  // level.
  expect(sent('PATCH').map(({ body }) => body)).toEqual([
    { share: 'photos', ...photos('one') },
    { share: 'scores' },
  ]);
  expect(scans().scans.map(({ id, share }) => [id, share])).toEqual([
    ['s2', undefined],
    ['s1', 'scores'],
  ]);
});

test('photos go with their check-in, also when the answer to its deletion was lost', async () => {
  await scans().submit('2026-03-02', photos('one'));
  backend.routes['DELETE /v2/gym/scans/s1'] = () => Promise.reject(new TypeError('Failed to fetch'));
  // Not awaited yet: the scan leaves the list before the first wait, which the next line checks.
  const removed = scans().remove('s1');
  expect(scans().scans).toEqual([]);
  await expect(removed).rejects.toMatchObject({ status: 0 });
  expect(scans().scans).toMatchObject([{ id: 's1' }]);
  // Photos are deleted only after the backend has confirmed, so a lost answer leaves both.
  expect(allKept()).toHaveLength(2);
  // The list comes back without s1 while its photos are still kept, which is what makes the
  // refresh delete them.
  await scans().refresh();
  expect(allKept()).toEqual([]);
});

test('a check-in that was deleted on another device takes its photos along, but not those of a newer one', async () => {
  await scans().submit('2026-03-02', photos('one'));
  const list = lateAnswer({ scans: [] });
  backend.routes['/v2/gym/scans'] = list.route;
  const refreshing = scans().refresh();
  // By now the refresh has noted which photos are kept, just s1's. Submitting earlier could put s2
  // in that note, and the empty list would then delete its photos too.
  await vi.waitFor(() => expect(sent('GET').at(-1)?.path).toBe('/v2/gym/scans'));
  await scans().submit('2026-03-02', photos('two'));
  list.arrive();
  await refreshing;
  expect(allKept()).toEqual(['ann/scan.s2.back', 'ann/scan.s2.front']);
});
