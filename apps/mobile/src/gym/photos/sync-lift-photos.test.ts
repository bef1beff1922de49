/*
 * Runs the real photo store and sync code against a fake of the device's kept photos and a spied
 * upload call, and checks which images each request carries and what the user is told. Images are
 * plain strings such as 'a', so a request reads as ['a', 'known']: one image sent, one photo
 * merely named. A save with `shared` set starts a sync that nobody awaits; the `syncLiftPhotos`
 * awaited after it waits its turn in the same queue, so both are done when it returns. That makes
 * two requests, which is why saves with `false` are used where requests are counted exactly.
 */
import { DEFAULT_PRIVACY, type GymWorkout, type LiftPhotosResponse } from '@brovik/shared';
import { beforeEach, expect, test, vi } from 'vitest';

import { ApiError } from '@/api/req';
import { youApi } from '@/api/you';
import { useGymData } from '@/gym/data';
import { appState } from '@/store/state';
import { useDialogs } from '@/ui/alert/requests';

import { allKept } from '../../../test/fake-kept-photos';
import { liftPhotoApi } from './lift-photo-api';
import { useLiftPhotos } from './lift-photo-store';
import { catchUp, repostLiftPhotos, saveLiftPhotos, sendTakenBack, syncLiftPhotos } from './sync-lift-photos';

vi.mock('@/native/kept-photos', async () => {
  const device = await import('../../../test/fake-kept-photos');
  return {
    ...device,
    keepPhoto: async (user: string, name: string, jpeg: string) => {
      // The image 'too large' stands for a device that can't keep the photo; others go on to the
      // fake.
      if (jpeg === 'too large') throw new Error('no room');
      await device.keepPhoto(user, name, jpeg);
    },
  };
});
vi.mock('@/api/media', async (actual) => ({
  ...(await actual<object>()),
  // Leaves the address as it is, so that the string given to a save is the very image that a
  // request carries.
  prepareTaskPhoto: async (uri: string) => uri,
}));

const putAll = vi.spyOn(liftPhotoApi, 'putAll');
const privacy = vi.spyOn(youApi, 'getPrivacy');
const workout = { id: 'w1', date: '2026-03-09', createdAt: '', title: 'Push', exercises: [], private: false };
const photos = () => useLiftPhotos.getState();
const shots = () => photos().photos.w1?.shots ?? [];
/** What each request carried: a photo's image, or only that it is wanted. */
const sent = () => putAll.mock.calls.map(([, wanted]) => wanted.map(({ image = 'known' }) => image));
const alerts = () => useDialogs.getState().queue.map(({ title }) => title);
/**
 * Changes the answer to the next request only. What `change` leaves out stays as if all photos
 * were accepted, and later requests get the default answer again.
 */
const answer = (change: (ids: string[]) => Partial<LiftPhotosResponse>) =>
  putAll.mockImplementationOnce(async (_id, wanted) => {
    const ids = wanted.map(({ id }) => id);
    return { photos: ids, missing: [], refused: [], ...change(ids) };
  });

function signIn(userId: string) {
  appState.setState({ userId, ready: true });
  // The workout is in the list from the start, so the sync finds it without a refresh.
  useGymData.setState({ workouts: [workout as GymWorkout], loaded: true });
}

beforeEach(() => {
  localStorage.clear();
  useDialogs.setState({ queue: [] });
  vi.spyOn(liftPhotoApi, 'remove').mockResolvedValue({});
  privacy.mockReset().mockResolvedValue({ privacy: DEFAULT_PRIVACY });
  // The reset also drops one-time answers that an earlier test left unused; they would otherwise
  // reach this test's first request.
  putAll.mockReset().mockImplementation(async (_id, wanted) => ({
    photos: wanted.map(({ id }) => id),
    missing: [],
    refused: [],
  }));
  // Signing in as somebody else first makes 'ann' a change of account even when the test before
  // ended with her. The sync's queues, retries and catch-ups are cleared by such a change.
  signIn('nobody yet');
  signIn('ann');
});

test('photos outlast a restart and belong to one account; only what the post lacks is sent', async () => {
  expect(await saveLiftPhotos('w1', '2026-03-09', ['a', 'b'], true)).toBe(2);
  await syncLiftPhotos('w1');
  signIn('ben');
  await photos().load();
  expect(photos().photos).toEqual({});
  signIn('ann');
  // Two photos are there already and a workout holds six, so 'c' to 'f' fit and 'g' is left out.
  await saveLiftPhotos('w1', '2026-03-09', ['c', 'd', 'e', 'f', 'g'], true);
  await syncLiftPhotos('w1');
  expect(shots()).toHaveLength(6);
  expect(sent().slice(0, 1)).toEqual([['a', 'b']]);
  // The save's own sync sends the four new images; the awaited one after it names six known
  // photos. Hence the last request but one.
  expect(sent().at(-2)).toEqual(['known', 'known', 'c', 'd', 'e', 'f']);

  // The backend lacks the first photo although this device has it as posted. The same sync then
  // sends again, with the image of that one alone.
  answer((ids) => ({ photos: ids.slice(1), missing: ids.slice(0, 1) }));
  await syncLiftPhotos('w1');
  expect(sent().at(-1)).toEqual(['a', 'known', 'known', 'known', 'known', 'known']);
});

test('photos that are added at once share the room', async () => {
  const six = ['a', 'b', 'c', 'd', 'e', 'f'];
  const added = await Promise.all([
    photos().add('w1', '2026-03-09', six),
    photos().add('w1', '2026-03-09', six),
  ]);
  // The first call takes all six places and the second gets none. Six kept files show that the
  // second left nothing on the device.
  expect([added, shots().length, allKept().length]).toEqual([[6, 0], 6, 6]);
});

test('a photo that could not be kept adds nothing', async () => {
  expect(await saveLiftPhotos('w1', '2026-03-09', ['a', 'too large'], true)).toBe(0);
  // One failure undoes the whole save: 'a' could have been kept, yet neither its entry nor its
  // file remains.
  expect([shots(), allKept().length, alerts()]).toEqual([[], 0, ["Couldn't save the photo"]]);
});

test('nothing is sent of a workout that was made private meanwhile, and all of it when it is shared again', async () => {
  await saveLiftPhotos('w1', '2026-03-09', ['a'], true);
  await syncLiftPhotos('w1');
  putAll.mockClear();
  // The save below still says `shared`, but the sync looks at the workout itself and stops before
  // any request.
  useGymData.getState().upsertLocal({ ...workout, private: true });
  await saveLiftPhotos('w1', '2026-03-09', ['b'], true);
  await syncLiftPhotos('w1');
  expect(sent()).toEqual([]);
  useGymData.getState().upsertLocal(workout);
  // The new post has no photos, so the list of posted ones is emptied first. That is why 'a' is
  // sent as an image again and not as known.
  await repostLiftPhotos('w1');
  expect(sent()).toEqual([['a', 'b']]);
  await photos().setShare('w1', 'me');
  await syncLiftPhotos('w1');
  expect(sent().at(-1)).toEqual([]);
});

test('nor is anything of a user whose workouts nobody sees, also when the backend does not say so again', async () => {
  privacy.mockResolvedValue({ privacy: { ...DEFAULT_PRIVACY, workouts: 'me' } });
  await saveLiftPhotos('w1', '2026-03-09', ['a'], true);
  await syncLiftPhotos('w1');
  // With no answer about privacy, the 'me' that was told before still counts.
  privacy.mockRejectedValue(new ApiError(0, '/', ''));
  await syncLiftPhotos('w1');
  expect(sent()).toEqual([]);
});

test('a photo that was taken back leaves the post, however long that takes', async () => {
  const removeLast = () => photos().removeShot('w1', shots().at(-1)?.id ?? '');
  await saveLiftPhotos('w1', '2026-03-09', ['a', 'b'], false);
  await syncLiftPhotos('w1');
  // Nobody sees any workout now, but one day they may again.
  privacy.mockResolvedValue({ privacy: { ...DEFAULT_PRIVACY, workouts: 'me' } });
  signIn('ben');
  signIn('ann');
  await photos().load();
  await removeLast();
  await syncLiftPhotos('w1');
  // Though nobody sees the workout, the request goes out because 'b' was taken back. It names only
  // 'a', which was already posted.
  expect(sent()).toEqual([['a', 'b'], ['known']]);

  putAll.mockRejectedValueOnce(new ApiError(0, '/', ''));
  await removeLast();
  await syncLiftPhotos('w1');
  // The entry goes with its last photo, while the note of what was taken back must outlive the
  // failed request.
  expect([photos().photos, Object.keys(photos().takenBack)]).toEqual([{}, ['w1']]);
  // The next start tries again, whatever the user looks at.
  signIn('ben');
  signIn('ann');
  await sendTakenBack();
  expect(photos().takenBack).toEqual({});
  // The failed request counts as a call too: one empty list from it, one from the try at the next
  // start.
  expect(sent().slice(2)).toEqual([[], []]);
});

test('photos that the user keeps from now on leave the post also while nobody sees it', async () => {
  await saveLiftPhotos('w1', '2026-03-09', ['a'], false);
  await syncLiftPhotos('w1');
  useGymData.getState().upsertLocal({ ...workout, private: true });
  await photos().setShare('w1', 'me');
  await syncLiftPhotos('w1');
  // The empty list takes the photo off the post, even though the workout is private by then.
  expect(sent()).toEqual([['a'], []]);
});

test('photos that left with the post on another device go along again at the next look, without a word', async () => {
  await saveLiftPhotos('w1', '2026-03-09', ['a'], true);
  await syncLiftPhotos('w1');
  putAll.mockClear();
  answer((ids) => ({ photos: [], missing: ids }));
  catchUp('w1');
  // `catchUp` returns no promise, so the test has to wait for the requests themselves.
  await vi.waitFor(() => expect(sent()).toEqual([['known'], ['a']]));
  putAll.mockRejectedValueOnce(new ApiError(0, '/', ''));
  catchUp('w1');
  await syncLiftPhotos('w1');
  // Two requests above, the failed one and the awaited one make four. The failure raises no alert
  // because this catch-up was unasked.
  expect([sent().length, alerts()]).toEqual([4, []]);
});

test('a refused photo stays with the user', async () => {
  answer((ids) => ({ photos: ids.slice(1), refused: ids.slice(0, 1) }));
  await saveLiftPhotos('w1', '2026-03-09', ['a', 'b'], true);
  await syncLiftPhotos('w1');
  expect(shots().map(({ hidden }) => hidden)).toEqual([true, undefined]);
  // The refused photo is hidden on the device and left out of the next request, so it is told only
  // once.
  expect(sent().at(-1)).toEqual(['known']);
  expect(alerts()).toEqual(['This photo stays in your Lift photos']);
});

test.each([
  [0, ["Couldn't update your post"]],
  [503, ['Saved to your Lift photos']],
  [404, []],
])('after a failure of status %d the photos are still here', async (status, told) => {
  // Saving with `false` starts no sync, so the awaited one meets this failure.
  putAll.mockRejectedValueOnce(new ApiError(status, '/', ''));
  const single = vi.spyOn(liftPhotoApi, 'put').mockResolvedValue({});
  await saveLiftPhotos('w1', '2026-03-09', ['a'], false);
  await syncLiftPhotos('w1');
  // Only 404 leads to the upload of a single cover, and that succeeds here without a message.
  expect([alerts(), shots().length, single.mock.calls.length]).toEqual([told, 1, status === 404 ? 1 : 0]);
  single.mockRestore();
  // The next look at the workout sends what is missing.
  catchUp('w1');
  await syncLiftPhotos('w1');
  expect(photos().photos.w1?.posted).toHaveLength(1);
});

test('photos that could not be checked are sent once more by themselves', async () => {
  vi.useFakeTimers();
  try {
    // Added straight to the store, so that no sync runs before the one below.
    await photos().add('w1', '2026-03-09', ['a']);
    answer((ids) => ({ photos: [], retry: ids }));
    await syncLiftPhotos('w1');
    answer((ids) => ({ photos: [], retry: ids }));
    await vi.advanceTimersByTimeAsync(30_000);
    expect([sent(), alerts()]).toEqual([[['a'], ['a']], ['Not on your post yet']]);
    // A second failed check sets no further timer: even after another minute there are two
    // requests.
    await vi.advanceTimersByTimeAsync(60_000);
    expect(sent()).toHaveLength(2);
  } finally {
    // Must run also when an expectation fails, or later tests would wait on a clock that stands
    // still.
    vi.useRealTimers();
  }
});
