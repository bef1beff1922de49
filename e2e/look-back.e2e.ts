/*
 * Tests the page of a finished workout through its whole life: a changed weight, added photos,
 * sharing with a friend, and deleting. The workouts are saved through the API, and then the
 * owner's page and the friend's feed are kept open side by side, so that each change by the one
 * can be checked with the other. An older private workout of the same title is there from the
 * start and must be the only one left at the end. The steps build on each other and can't be
 * reordered.
 */
import { type GymWorkoutResponse, type GymWorkoutsResponse, localDay } from '@brovik/shared';
import type { Page } from 'playwright-core';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { type Brovik, startBrovik } from './harness';
import { screenFaults } from './screen-faults';

let brovik: Brovik;
beforeAll(async () => {
  brovik = await startBrovik();
});
afterAll(() => brovik?.close());

const bench = (weightLb: number) => [
  { name: 'Bench press', exerciseId: 'bench_press', sets: [{ weightLb, reps: 5 }] },
];

/** One upright picture and one that is wide. */
const takePictures = (page: Page) =>
  Promise.all(
    [400, 200].map(async (height) => ({
      name: `${height}.jpg`,
      mimeType: 'image/jpeg',
      buffer: await page.screenshot({ type: 'jpeg', clip: { x: 0, y: 0, width: 300, height } }),
    })),
  );

test('a workout is edited, gets photos, is seen by a friend until it is private, and is deleted only for good', async () => {
  const [ana, ben] = [await brovik.createAccount({ name: 'Ana Silva' }), await brovik.createAccount()];
  // Each asks the other, and the two crossing requests make them friends without a separate
  // answer.
  for (const [me, friend] of [
    [ana, ben],
    [ben, ana],
  ] as const)
    await brovik.call('POST /friends/request', { friendUserId: friend.userId }, me.token);
  // Gives Ben's feed a post that stays, which later shows that the feed has loaded.
  await brovik.call('POST /v2/squad/tasks', { title: 'Read a map' }, ben.token);
  const save = (body: object) => brovik.call<GymWorkoutResponse>('POST /v2/gym/workouts', body, ana.token);
  // Has the same title as the workout under test but an older date, so a deletion that hits the
  // wrong one is noticed.
  await save({ date: '2026-01-05', title: 'Push', exercises: bench(135), private: true });
  const { workout } = await save({ date: localDay(), title: 'Push', exercises: bench(145) });

  const page = await brovik.openAs(ana, `/gym/summary?id=${workout.id}`);
  const button = (name: string | RegExp) => page.getByRole('button', { name, exact: true });
  await page.getByRole('heading', { name: 'Bench press 145 × 5' }).waitFor();
  await button('Edit').click();
  await page.getByLabel('Weight in pounds').fill('155');
  await button('Save').click();
  await page.getByRole('heading', { name: 'Bench press 155 × 5' }).waitFor();

  // The pictures are cut from the page itself, which saves keeping image files for the test.
  const pictures = await takePictures(page);
  await button('Choose photos').click();
  // The wait starts before the press that opens the chooser; started afterwards, it could miss the
  // event.
  const chooser = page.waitForEvent('filechooser');
  await button('Allow').click();
  await (await chooser).setFiles(pictures);
  await button('Photo 2').waitFor();
  expect(await screenFaults(page)).toEqual([]);

  const bens = await brovik.openAs(ben, '/squad');
  const post = bens.getByRole('article').filter({ hasText: 'Ana Silva' });
  // The second of two is waited for, so both photos must have reached the friend.
  await post.getByRole('button', { name: 'Post-lift photo 2 of 2' }).waitFor();
  // Another device of Ana's doesn't have them, but shows what friends see.
  const other = await brovik.openAs(ana, `/gym/summary?id=${workout.id}`);
  await other.getByText(/^On your post, but not on this/).waitFor();
  await other.getByRole('button', { name: 'Photo 2' }).waitFor();
  await other.context().close();
  // After a reload the photos can't come from the page's memory any more.
  await page.reload();
  await button('Photo 2').waitFor();
  // Also set up before the click. Without waiting for the answer, Ben's reload could overtake the
  // change and still find the post.
  const told = page.waitForResponse((answer) => answer.request().method() === 'PATCH');
  await page.getByRole('switch', { name: 'Shared with friends' }).click();
  await told;
  await bens.reload();
  await bens.getByRole('article').filter({ hasText: 'Read a map' }).waitFor();
  // A count doesn't wait, and an unloaded feed has no posts either, so this means something only
  // after Ben's own post has appeared.
  expect(await post.count()).toBe(0);

  const remove = async () => {
    await button('Delete workout').click();
    await button('Delete').click();
  };
  // Offline the deletion has to fail with a message, and the workout has to stay.
  await page.context().setOffline(true);
  await remove();
  await page.getByRole('alertdialog', { name: "Couldn't delete the workout" }).waitFor();
  await button('OK').click();
  await page.context().setOffline(false);
  await button('History').click();
  // Both workouts begin with this title. The first is today's, and its second photo, waited for
  // next, confirms that and shows that the failed deletion took nothing away.
  await button(/^Push/).first().click();
  await button('Photo 2').waitFor();
  await remove();
  // The list must match in length too, so one workout remains and it is the old one.
  await expect
    .poll(() => brovik.call<GymWorkoutsResponse>('GET /v2/gym/workouts', undefined, ana.token))
    .toMatchObject({ workouts: [{ date: '2026-01-05' }] });
});
