/*
 * Follows workouts through the API: saved by one account, then read back from its log, its summary
 * and the feed of a friend. The tests share one backend, so each signs in accounts of its own, and
 * nothing here moves the clock from noon UTC on 2026-06-01. Most of what is checked is what a post
 * shows, to whom, and how it changes when the workout, an earlier one or a privacy setting does.
 */
import type {
  FeedItem,
  GymSummary,
  GymWorkout,
  GymWorkoutResponse,
  GymWorkoutsResponse,
} from '@brovik/shared';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { startTestBackend } from '../test-backend';

let backend: Awaited<ReturnType<typeof startTestBackend>>;
beforeAll(async () => {
  backend = await startTestBackend();
});
afterAll(() => backend.close());

async function person() {
  const user = await backend.signIn();
  return {
    ...user,
    // The given fields come last and so win over the date and title filled in here. What returns
    // is the workout as the backend answers it, with its id.
    save: async (workout: object) =>
      (
        await user.call<GymWorkoutResponse>('POST /v2/gym/workouts', {
          date: '2026-06-01',
          title: 'Push',
          ...workout,
        })
      ).body.workout,
    list: async () => (await user.call<GymWorkoutsResponse>('GET /v2/gym/workouts')).body.workouts,
    feed: async () => (await user.call<{ items: FeedItem[] }>('GET /v2/squad/feed')).body.items,
    summary: async () => (await user.call<GymSummary>('GET /v2/gym/summary')).body,
  };
}
type Person = Awaited<ReturnType<typeof person>>;

/**
 * One asks and the other accepts; only then do they see each other's posts.
 */
async function friends(): Promise<[Person, Person]> {
  const [ann, ben] = [await person(), await person()];
  await ann.call('POST /friends/request', { friendUserId: ben.userId });
  await ben.call('POST /friends/respond', { fromUserId: ann.userId, accept: true });
  return [ann, ben];
}

/**
 * A warm-up and one working set, so summaries should count one set and a volume of five times the
 * weight. The note is there to be looked for where friends must not find it.
 */
const bench = (weightLb: number) => {
  const sets = [
    { weightLb: 45, reps: 5, kind: 'warmup' },
    { weightLb, reps: 5 },
  ];
  return [{ name: 'Bench press', exerciseId: 'bench_press', notes: 'Left elbow', sets }];
};

test('friends see a workout with its record, but neither notes nor places', async () => {
  const [ann, ben] = await friends();
  // A record needs an earlier lift to beat, and this one counts although it is private. Neither it
  // nor the older app's workout may show up in Ben's feed.
  await ann.save({ date: '2026-05-25', exercises: bench(200), private: true });
  await ann.call('POST /workouts', { date: '2026-05-25', title: 'From an older app' });
  const spots = [{ lat: 40.7, lng: -74 }];
  const { id } = await ann.save({ exercises: bench(225.5), notes: 'Tired', spots, caption: 'Yes!' });
  // 225.5 lb beats the 200 of the week before, which makes this a record. The volume is 225.5 × 5
  // = 1127.5, without the warm-up.
  const [item, ...others] = await ben.feed();
  expect(others).toEqual([]);
  expect(item?.post).toMatchObject({
    kind: 'pr',
    refId: id,
    caption: 'Yes!',
    summary: {
      title: 'Push',
      sets: 1,
      volumeLb: 1127.5,
      prExercise: 'Bench press',
      prWeightLb: 225.5,
      prs: 1,
    },
  });
  const { body } = await ben.call<{ workout: GymWorkout }>(
    `GET /v2/squad/posts/${ann.userId}/${item?.post.id}`,
  );
  // A friend gets the working set without the warm-up.
  expect(body.workout.exercises[0]?.sets).toHaveLength(1);
  // The whole answer is searched as text, so a note or a place can't slip through in some nested
  // field.
  expect(JSON.stringify(body)).not.toMatch(/elbow|Tired|40\.7/);

  // Neither the warm-up at 230 nor the set at 240 that wasn't done may count. That leaves 215,
  // which is below 225.5 and so no record.
  const sets = [
    { weightLb: 230, reps: 1, kind: 'warmup' },
    { weightLb: 215, reps: 5 },
    { weightLb: 240, reps: 5, done: false },
  ];
  // The weight on an assisted pull-up takes load off the lifter, so 220 here must not outrank the
  // 215 of the bench press as the top lift.
  const helped = { name: 'Assisted pull-up', sets: [{ weightLb: 220, reps: 8 }] };
  await ann.save({ date: '2026-06-02', exercises: [{ name: 'Bench press', sets }, helped] });
  expect((await ben.feed())[0]?.post).toMatchObject({
    kind: 'workout',
    summary: { date: '2026-06-02', top: 'Bench press 215 lb × 5' },
  });
});

test('a record on a post follows what was lifted before it, when that is corrected or deleted', async () => {
  const ann = await person();
  // The weight is a slip for 135. As long as it stands, the 225 of the later workout is no record.
  const first = await ann.save({ date: '2026-05-25', exercises: bench(1355) });
  const later = await ann.save({ exercises: bench(225) });
  const prs = async () => (await ann.feed()).find(({ post }) => post.refId === later.id)?.post.summary.prs;
  expect(await prs()).toBeUndefined();
  // With 135 in its place, 225 is the best so far, and the post of the later workout has to change
  // though that workout wasn't touched.
  await ann.call(`PATCH /v2/gym/workouts/${first.id}`, { exercises: bench(135) });
  expect(await prs()).toBe(1);
  // It may also have waited on a phone without a connection.
  const late = await ann.save({ date: '2026-05-27', exercises: bench(300) });
  // The late one is dated between the two, and its 300 takes the record away again.
  expect(await prs()).toBeUndefined();
  for (const { id } of [first, late]) await ann.call(`DELETE /workouts/${id}`);
  // With both gone nothing was lifted before, and a first lift is no record.
  expect(await prs()).toBeUndefined();
});

test('a title stays the program’s on a post, though the program is another one by now', async () => {
  const ann = await person();
  // The day has the name that the workout gets as its title below, so the title counts as the
  // program's and not as one typed by hand.
  const customDays = [{ id: 'own', name: 'Chest blast', exercises: [] }];
  const program = { programId: 'custom', startedOn: '2026-05-01', weeks: 8, customDays };
  await ann.call('PUT /v2/gym/program', program);
  const { id } = await ann.save({ title: 'Chest blast', exercises: bench(200) });
  await ann.call('PUT /v2/gym/program', { ...program, programId: 'ppl', customDays: undefined });
  const typed = async () => (await ann.feed())[0]?.post.summary.customTitle;
  // Only the exercises change, at a time when no day of the program is called "Chest blast" any
  // more. The title must not be judged anew against the new program.
  await ann.call(`PATCH /v2/gym/workouts/${id}`, { exercises: bench(205) });
  expect(await typed()).toBeUndefined();
  await ann.call(`PATCH /v2/gym/workouts/${id}`, { title: 'Back to the bar' });
  expect(await typed()).toBe(true);
});

test('a private workout is nobody else’s, until it is shared', async () => {
  const [ann, ben] = await friends();
  await ann.call('PATCH /v2/you/privacy', { autoPost: false });
  const { id, ...saved } = await ann.save({ exercises: bench(100) });
  // The workout didn't say whether it is private, so the account's setting against posting by
  // itself decides.
  expect(saved.private).toBe(true);
  expect(await ben.feed()).toEqual([]);
  const change = (body: object) =>
    ann.call<GymWorkoutResponse>(`PATCH /v2/gym/workouts/${id}`, body).then((answer) => answer.body.workout);
  await change({ private: false, title: 'Monster bench', notes: 'Good' });
  expect((await ben.feed())[0]?.post.summary).toMatchObject({ title: 'Monster bench', customTitle: true });
  // An empty note removes the field instead of storing empty text.
  expect((await change({ notes: '', exercises: [] })).notes).toBeUndefined();
  expect((await ben.feed())[0]?.post.summary.sets).toBe(0);
  await change({ private: true });
  expect(await ben.feed()).toEqual([]);
  await change({ private: false });
  // A post that its author deletes leaves the workout, which can be shared again.
  await ann.call(`DELETE /v2/squad/posts/${id}`);
  // Deleting the post turns the workout private, which keeps it in the log and lets the next
  // change share it again.
  expect([await ben.feed(), await ann.list()]).toMatchObject([[], [{ id, private: true }]]);
  await change({ private: false });
  expect(await ben.feed()).toHaveLength(1);
  await ann.call(`DELETE /workouts/${id}`);
  expect([await ben.feed(), await ann.list()]).toEqual([[], []]);
  expect((await ben.call(`PATCH /v2/gym/workouts/${id}`, { title: 'Mine' })).status).toBe(404);
});

test('what is from when runs or workouts were nobody else’s stays so', async () => {
  const [ann, ben] = await friends();
  // The run is saved while runs are the owner's alone, and "Own" while workouts are. Both settings
  // are open again at the end, yet only "Shared" was open to friends when it was saved.
  await ann.call('PATCH /v2/you/privacy', { cardio: 'me' });
  await ann.save({ title: 'Easy run', exercises: [], activity: 'running', durationMin: 30 });
  await ann.save({ title: 'Shared', exercises: bench(100) });
  await ann.call('PATCH /v2/you/privacy', { cardio: 'friends', workouts: 'me' });
  await ann.save({ title: 'Own', exercises: bench(100) });
  await ann.call('PATCH /v2/you/privacy', { workouts: 'friends' });
  expect((await ben.feed()).map(({ post }) => post.summary.title)).toEqual(['Shared']);
});

test('a workout that is sent again is still one', async () => {
  const ann = await person();
  const startedAt = '2026-06-01T10:00:00.000Z';
  const first = await ann.save({ startedAt, exercises: bench(100) });
  // The same start makes it the same workout: the second save keeps the id and replaces the
  // content, and no second post appears.
  const again = await ann.save({ startedAt, exercises: bench(110) });
  expect(again.id).toBe(first.id);
  expect(await ann.list()).toEqual([again]);
  expect(await ann.feed()).toHaveLength(1);

  // The request that got no answer arrives after the one that was sent later.
  const longer = await ann.save({ startedAt, endedAt: '2026-06-01T11:00:00.000Z', exercises: bench(120) });
  await ann.save({ startedAt, endedAt: '2026-06-01T10:50:00.000Z', exercises: [] });
  // The request that ended at 10:50 is older than the stored one that ended at 11:00, so its empty
  // exercises must not overwrite anything.
  expect(await ann.list()).toEqual([longer]);

  // Sent again as private, the workout loses the post it had.
  await ann.save({ startedAt, exercises: bench(120), private: true });
  expect(await ann.feed()).toEqual([]);
});

test('figures that can’t be reckoned keep no workout from being saved', async () => {
  const ann = await person();
  // Neither time can be parsed, and 1e308 × 5 is more than a number can hold and becomes Infinity.
  // The workout and its post must be there all the same.
  const { id } = await ann.save({ startedAt: 'noon', endedAt: 'late', exercises: bench(1e308) });
  expect((await ann.list()).map((workout) => workout.id)).toEqual([id]);
  expect((await ann.feed())[0]?.post.summary).toMatchObject({ sets: 1 });
});

test('friends at the same gym at the same time lifted together, unless one keeps it private', async () => {
  const [ann, ben] = await friends();
  const at = (from: string, to: string, lat: number) => ({
    startedAt: `2026-06-01T${from}:00.000Z`,
    endedAt: `2026-06-01T${to}:00.000Z`,
    spots: [{ lat, lng: -74 }],
  });
  await ann.save(at('08:00', '09:00', 40.7));
  // Ben's first visit is at the same place but begins after Ann has left. The second overlaps with
  // hers, but 0.01 degrees of latitude are about 1.1 km, which is another gym.
  await ben.save(at('09:30', '10:00', 40.7));
  await ben.save(at('08:10', '09:00', 40.71));
  expect((await ann.feed()).flatMap((item) => item.with ?? [])).toEqual([]);
  // Half an hour in common, and 0.0005 degrees are only some 55 metres.
  const { id } = await ben.save(at('08:30', '09:30', 40.7005));
  const together = async () =>
    (await ann.feed()).flatMap((item) => (item.with ?? []).map((user) => [item.author.userId, user.userId]));
  // Each post names the other person, so the pair appears once from either side.
  expect(await together()).toEqual([
    [ben.userId, ann.userId],
    [ann.userId, ben.userId],
  ]);
  await ben.call('PATCH /v2/you/privacy', { workouts: 'me' });
  expect(await together()).toEqual([]);
  // Opened again, so that below only the workout's own flag can part them.
  await ben.call('PATCH /v2/you/privacy', { workouts: 'friends' });
  await ben.call(`PATCH /v2/gym/workouts/${id}`, { private: true });
  expect(await together()).toEqual([]);
});

test('a run or ride goes to whom the runs and rides go, whatever the other workouts do', async () => {
  const [ann, ben] = await friends();
  const timed = { name: 'Easy run', type: 'run', placement: 'session', minutes: 30 };
  await ann.save({ title: 'Easy run', activity: 'running', cardio: [timed], startedAt: '1' });
  await ann.save({ title: 'Run', activity: 'running', durationMin: 27.5, distanceMi: 3, startedAt: '2' });
  await ann.save({ exercises: bench(200), startedAt: '3' });
  const seen = async () => (await ben.feed()).map(({ post }) => post.summary.title);
  expect(await seen()).toEqual(['Push', 'Run', 'Easy run']);
  // The duration is rounded for show, 27.5 to 28, but the pace is not taken from that: 27.5 / 3 is
  // 9:10 a mile, while 28 / 3 would be 9:20.
  expect((await ben.feed())[1]?.post).toMatchObject({
    kind: 'run',
    summary: { distanceMi: 3, durationMin: 28, paceLabel: '9:10 /mi' },
  });
  const counted = async () =>
    (await ben.call<{ entries: { workouts: number }[] }>('GET /v2/squad/stats')).body.entries[1]?.workouts;
  expect(await counted()).toBe(3);
  await ann.call('PATCH /v2/you/privacy', { cardio: 'me' });
  expect(await seen()).toEqual(['Push']);
  // The count in the friends' statistics follows the same settings as the feed, so with the runs
  // hidden only the lifting is left.
  expect(await counted()).toBe(1);
  await ann.call('PATCH /v2/you/privacy', { cardio: 'friends', workouts: 'me' });
  await ann.save({ title: 'Long run', exercises: [], activity: 'running', startedAt: '4' });
  // Runs that were shared when saved come back once the setting allows it, and a new one is posted
  // even while the other workouts are hidden.
  expect(await seen()).toEqual(['Long run', 'Run', 'Easy run']);
});

test('the first program is the one chosen at the start, and a new one replaces it whole', async () => {
  const ann = await person();
  expect(await ann.summary()).toMatchObject({ prefs: { barLb: 45 } });
  expect((await ann.summary()).program).toBeUndefined();
  await ann.call('PUT /v2/onboarding/answers', { split: 'ppl' });
  // The answer about the split makes the program, which starts on the backend's current day.
  expect((await ann.summary()).program).toEqual({ programId: 'ppl', startedOn: '2026-06-01', weeks: 8 });
  const own = { programId: 'custom', startedOn: '2026-06-01', weeks: 8, customDays: [], cardio: [] };
  await ann.call('PUT /v2/gym/program', own);
  // Sending the program without its cardio has to remove it. Merging with the stored one would
  // keep the old value.
  const { cardio: _, ...without } = own;
  await ann.call('PUT /v2/gym/program', without);
  expect((await ann.summary()).program).not.toHaveProperty('cardio');
});

test('preferences change field by field, each of them whole', async () => {
  const ann = await person();
  await ann.call('PUT /v2/gym/prefs', { barLb: 35, restSec: { bench_press: 90, dips: 60 } });
  // The bar isn't mentioned and stays at 35, but the rest times are replaced as a whole, so the 90
  // for the bench press goes.
  await ann.call('PUT /v2/gym/prefs', { restSec: { dips: 60 } });
  expect((await ann.summary()).prefs).toMatchObject({ barLb: 35, restSec: { dips: 60 } });
  // The check above would pass with a leftover bench press entry, since it allows additional keys.
  // This one doesn't.
  expect((await ann.summary()).prefs?.restSec).toEqual({ dips: 60 });
});

test('workouts from the phone’s health store are in the log, and stay deleted', async () => {
  const ann = await person();
  const run = {
    externalId: 'h1',
    activity: 'running',
    date: '2026-06-01',
    startAt: '2026-06-01T07:00:00.000Z',
    endAt: '2026-06-01T07:30:00.000Z',
    durationMin: 30,
    distanceKm: 5,
    sourceName: 'Watch',
  };
  const importIt = () => ann.call('POST /v2/you/health/import', { workouts: [run] });
  await importIt();
  const [imported] = await ann.list();
  expect(imported).toMatchObject({
    title: 'Run',
    activity: 'running',
    source: 'healthkit:Watch',
    private: true,
  });
  // 5 km divided by 1.609344 is about 3.107 miles.
  expect(imported?.distanceMi).toBeCloseTo(3.107);
  await ann.call(`DELETE /workouts/${imported?.id}`);
  // The phone sends the same workout with the same external id again, and the deletion has to
  // outlast that.
  await importIt();
  expect(await ann.list()).toEqual([]);
});
