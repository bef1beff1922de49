/*
 * Checks over HTTP what friends and squad members learn of each other's week: squads, pings,
 * screen time asks, the board and the friend page. The tests share one backend and its clock,
 * which they move by hand, so time that passes in one is still gone in the next. Each test signs
 * in new people and so starts without friends or records. The helpers send the same requests that
 * a client would, and the week's rows are looked up by name.
 */
import type { SquadUser } from '@brovik/shared';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { startTestBackend } from '../test-backend';

let backend: Awaited<ReturnType<typeof startTestBackend>>;
const MINUTE = 60_000;

beforeAll(async () => {
  backend = await startTestBackend();
});
afterAll(() => backend.close());

type Person = Awaited<ReturnType<typeof person>>;
/**
 * Null stands for a figure that its owner keeps private, as opposed to a zero. The optional fields
 * are missing where they don't apply, as `ping` is for somebody who takes no pings.
 */
interface Row {
  user: SquadUser;
  lockIns: number | null;
  workouts: number | null;
  screenMinutes7d: number | null;
  screenAsk?: string;
  ping?: string;
  friendship?: string;
}

/**
 * Privacy shows in two ways here: `food` and `workoutStats` are left out, while `prsThisMonth`
 * stays and becomes null.
 */
interface FriendPage {
  streakDays: number;
  food?: { days: { kcal: number }[] };
  prsThisMonth: number | null;
  workoutStats?: {
    weeks: { volumeLb: number }[];
    workoutsThisWeek: number;
    setsLast7: Record<string, number>;
  };
}

async function person(name: string) {
  const user = await backend.signIn();
  await user.call('PATCH /profile', { name });
  // Without a group these are the user and their friends, with one the squad's members. A refused
  // request has no entries and gives an empty object. Rows are keyed by name, so the people in a
  // test need different ones.
  const week = async (group = '') => {
    const { body } = await user.call<{ entries: Row[] }>(`GET /v2/squad/stats${group && `?group=${group}`}`);
    return Object.fromEntries((body.entries ?? []).map((row) => [row.user.name, row]));
  };
  return { ...user, name, week };
}

/**
 * The second request, going the other way, accepts the first. Who asks first matters to the
 * notifications: `one` gets the acceptance and `other` the request.
 */
async function befriend(one: Person, other: Person) {
  await one.call('POST /friends/request', { friendUserId: other.userId });
  await other.call('POST /friends/request', { friendUserId: one.userId });
}

/**
 * The clock moves while the lock is on, so the lock lasts just that many minutes. Passing a
 * `tagId` as the end makes it count as verified.
 */
async function lockIn({ call }: Person, minutes: number, end = {}) {
  await call('POST /lock/toggle', { locked: true });
  backend.clock.now += minutes * MINUTE;
  await call('POST /lock/toggle', { locked: false, ...end });
}

test('a squad’s members see each other’s week, friends or not, but not what somebody keeps private', async () => {
  const [ana, ben, eve] = [await person('Ana'), await person('Ben'), await person('Eve')];
  const { group } = (await ana.call<{ group: { id: string } }>('POST /v2/squad/groups', { name: 'Owls' }))
    .body;
  const path = `/v2/squad/groups/${group.id}`;
  await ana.call(`POST ${path}/invite`, { userId: ben.userId });
  expect((await ben.call('GET /v2/squad/groups')).body).toMatchObject({
    groups: [],
    invites: [{ groupId: group.id, name: 'Owls', from: { name: 'Ana' } }],
  });
  // An invite alone opens nothing: until Ben accepts, the squad's week is as absent for him as for
  // a stranger.
  expect((await ben.call(`GET /v2/squad/stats?group=${group.id}`)).status).toBe(404);
  // Accepting twice is no error, as when a tap is sent again.
  const joins = [await ben.call(`POST ${path}/accept`), await ben.call(`POST ${path}/accept`)];
  expect(joins.map(({ status }) => status)).toEqual([200, 200]);
  await lockIn(ben, 30);
  await ben.call('POST /screentime', { day: '2026-06-01', screenMinutes: 80 });

  expect((await ana.week(group.id)).Ben).toMatchObject({
    lockIns: 1,
    screenMinutes7d: 80,
    friendship: 'none',
  });
  // Sharing a squad doesn't make them friends, so Ben is missing from Ana's list of friends.
  expect(await ana.week()).not.toHaveProperty('Ben');
  await ben.call('PATCH /v2/you/privacy', { lockIns: 'me', screenTime: 'me' });
  expect((await ana.week(group.id)).Ben).toMatchObject({ lockIns: null, screenMinutes7d: null });

  // To somebody outside, the squad doesn't seem to exist: 404, where a member who isn't the owner
  // gets 403 below.
  expect((await eve.call(`GET /v2/squad/stats?group=${group.id}`)).status).toBe(404);
  // One body serves all three requests, with a name for the change and a user for the invite.
  for (const request of [`PATCH ${path}`, `POST ${path}/accept`, `POST ${path}/invite`]) {
    expect((await eve.call(request, { name: 'Mine', userId: eve.userId })).status).toBe(404);
  }
  expect((await ben.call(`PATCH ${path}`, { name: 'Mine' })).status).toBe(403);
  expect((await ben.call(`DELETE ${path}/members/${ana.userId}`)).status).toBe(403);
  expect((await ben.call(`DELETE ${path}`)).status).toBe(403);

  // The one who stays takes over, and the last one out closes the squad.
  await ana.call(`POST ${path}/leave`);
  expect((await ben.call(`PATCH ${path}`, { name: 'Mine' })).status).toBe(200);
  await ben.call('DELETE /me');
  expect((await ana.call<{ groups: object[] }>('GET /v2/squad/groups')).body.groups).toEqual([]);
});

test('an invite can be declined or withdrawn, a member be sent away, and only the owner’s leaving hands a squad on', async () => {
  const [ana, ben, eve] = [await person('Ana'), await person('Ben'), await person('Eve')];
  const { group } = (await ana.call<{ group: { id: string } }>('POST /v2/squad/groups', { name: 'Owls' }))
    .body;
  const path = `/v2/squad/groups/${group.id}`;
  const invite = (who: Person) => ana.call(`POST ${path}/invite`, { userId: who.userId });
  const accept = async (who: Person) => (await who.call(`POST ${path}/accept`)).status;
  await invite(eve);
  const news = async (query = '') =>
    (await eve.call<{ items: object[] }>(`GET /v2/squad/notifications${query}`)).body.items;
  // An invite shows up only for a client that asks for invites.
  expect(await news()).toEqual([]);
  expect(await news('?invites=1')).toMatchObject([{ pending: true, group: { id: group.id, name: 'Owls' } }]);
  await eve.call(`DELETE ${path}/invite`);
  expect(await news('?invites=1')).toEqual([]);
  expect(await accept(eve)).toBe(404);
  await invite(eve);
  // The owner withdraws an open invite by the same request that sends a member away.
  await ana.call(`DELETE ${path}/members/${eve.userId}`);
  expect(await accept(eve)).toBe(404);

  for (const who of [ben, eve]) await invite(who);
  expect([await accept(ben), await accept(eve)]).toEqual([200, 200]);
  await ben.call(`POST ${path}/leave`);
  // Ben wasn't the owner, so his leaving passes nothing on to Eve.
  expect((await eve.call(`PATCH ${path}`, { name: 'Mine' })).status).toBe(403);
  await ana.call(`DELETE ${path}/members/${eve.userId}`);
  expect((await eve.call(`GET /v2/squad/stats?group=${group.id}`)).status).toBe(404);
  await ana.call(`DELETE ${path}`);
  expect((await ana.call('GET /v2/squad/groups')).body).toEqual({ groups: [], invites: [] });
});

test('a friend can be pinged once a day, without a name too, but not while locked in', async () => {
  const [ana, ben] = [await person('Ana'), await person('Ben')];
  const ping = (anonymous = false) => ana.call(`POST /v2/squad/friends/${ben.userId}/ping`, { anonymous });
  expect((await ping()).status).toBe(404);
  await befriend(ana, ben);
  await ben.call('POST /lock/toggle', { locked: true });
  expect((await ana.week()).Ben?.ping).toBe('locked');
  // The refusal carries the state too, so a client can show why.
  expect(await ping()).toMatchObject({ status: 409, body: { ping: 'locked' } });
  const lockedNow = async () =>
    (await ana.call<{ friends: { name: string }[] }>('GET /v2/squad/locked-now')).body.friends.length;
  expect(await lockedNow()).toBe(1);
  await ben.call('PATCH /v2/you/privacy', { lockIns: 'me' });
  // With lock-ins private, Ben looks ready although he is still locked in. Saying `locked` would
  // give away what he hides.
  expect([(await ana.week()).Ben?.ping, await lockedNow()]).toEqual(['ready', 0]);
  await ben.call('POST /lock/toggle', { locked: false });
  expect((await ping(true)).status).toBe(200);
  // The second ping of the day, this time with a name, must not reach Ben: his news below holds a
  // single ping, the anonymous one.
  expect((await ping()).body).not.toHaveProperty('ping');
  expect((await ana.week()).Ben?.ping).toBe('sent');

  const news = await ben.call<{ items: { kind: string }[] }>('GET /v2/squad/notifications');
  expect(news.body.items.map(({ kind }) => kind).sort()).toEqual(['friend_request', 'lock_in_ping']);
  expect((await ana.call('GET /v2/squad/notifications')).body).toMatchObject({
    items: [{ kind: 'friend_accept', actor: { name: 'Ben' } }],
  });
  const pinged = news.body.items.find(({ kind }) => kind === 'lock_in_ping');
  expect(pinged).toMatchObject({ anonymous: true, actor: { name: 'A friend' } });
  // The whole item is searched as text, so that Ana's id can't slip through in a field that nobody
  // thought of.
  expect(JSON.stringify(pinged)).not.toContain(ana.userId);

  backend.clock.now += 24 * 60 * MINUTE;
  expect((await ana.week()).Ben?.ping).toBe('ready');
  await ben.call('PATCH /v2/you/notifications', { lockInPings: false });
  // The field is gone rather than set to some state, so there is nothing to offer.
  expect((await ana.week()).Ben).not.toHaveProperty('ping');
});

test('an ask for screen time waits for its answer', async () => {
  const [ana, ben] = [await person('Ana'), await person('Ben')];
  const ask = () => ana.call(`POST /v2/squad/friends/${ben.userId}/screen-time-ask`);
  // Asking takes a friendship, as pinging does.
  expect((await ask()).status).toBe(404);
  await befriend(ana, ben);
  const asks = async () =>
    (await ben.call<{ askers: SquadUser[] }>('GET /v2/squad/screen-time-asks')).body.askers.map(
      ({ name }) => name,
    );
  expect((await ana.week()).Ben?.screenAsk).toBe('ready');
  await ask();
  // Ana's row and Ben's list are two sides of the same ask. Answering empties the list.
  expect([(await ana.week()).Ben?.screenAsk, await asks()]).toEqual(['sent', ['Ana']]);
  await ben.call('POST /v2/squad/screen-time-asks/answer');
  expect(await asks()).toEqual([]);
});

test('the board ranks friends, equals together and who keeps it private last; the friend page agrees', async () => {
  const [ana, ben, eve] = [await person('Ana'), await person('Ben'), await person('Eve')];
  await befriend(ana, ben);
  await befriend(ana, eve);
  await lockIn(ben, 50, { tagId: 'block' });
  await lockIn(ana, 20);
  // Eve hasn't locked in yet. She is last because she is hidden, and her value reads 0.
  await eve.call('PATCH /v2/you/privacy', { lockIns: 'me' });
  const board = async (metric: string) =>
    (
      await ana.call<{ entries: { user: SquadUser; value: number; rank: number; hidden: boolean }[] }>(
        `GET /v2/squad/board?metric=${metric}`,
      )
    ).body.entries.map(({ user, value, rank, hidden }) => [user.name, value, rank, hidden]);
  expect(await board('focus')).toEqual([
    ['Ben', 50, 1, false],
    ['Ana', 20, 2, false],
    ['Eve', 0, 3, true],
  ]);
  expect((await board('verified')).slice(0, 2)).toEqual([
    ['Ben', 1, 1, false],
    ['Ana', 0, 2, false],
  ]);
  // Both locked in today, so both have a streak of one and share the first rank. The names are
  // left out because the order among equals is open.
  expect((await board('streak')).slice(0, 2).map(([, value, rank]) => [value, rank])).toEqual([
    [1, 1],
    [1, 1],
  ]);

  const page = (id: string) => ana.call(`GET /v2/squad/friends/${id}`);
  expect((await page(ben.userId)).body).toMatchObject({
    user: { name: 'Ben' },
    verifiedThisWeek: 1,
    lockedMinutesWeek: 50,
    streakDays: 1,
    recent: [{ post: { kind: 'verified_lockin' } }],
  });
  expect((await page(eve.userId)).body).toMatchObject({
    verifiedThisWeek: null,
    lockedNow: false,
    recent: [],
  });
  // This lock is made while Eve's lock-ins are private. Sharing them again afterwards doesn't
  // bring it out: Ana still counts 0, and Eve herself sees 1.
  await lockIn(eve, 90, { tagId: 'block' });
  await eve.call('PATCH /v2/you/privacy', { lockIns: 'friends' });
  expect((await page(eve.userId)).body).toMatchObject({
    verifiedThisWeek: 0,
    lockedMinutesWeek: 0,
    streakDays: 0,
  });
  expect([(await ana.week()).Eve?.lockIns, (await eve.week()).Eve?.lockIns]).toEqual([0, 1]);
  await ben.call(`DELETE /friends/${ana.userId}`);
  expect((await page(ben.userId)).status).toBe(404);
});

test('a new week begins for everybody at the viewer’s midnight, wherever a friend is', async () => {
  const [ana, kei] = [await person('Ana'), await person('Kei')];
  await befriend(ana, kei);
  // Nine hours ahead. Ana sets no offset, and her days turn at midnight UTC.
  await kei.call('PATCH /lock/settings', { tzOffsetMinutes: 9 * 60 });
  const board = async ({ call }: Person, metric = 'focus') => {
    const { body } = await call<{ resetsInDays: number; entries: { user: SquadUser; value: number }[] }>(
      `GET /v2/squad/board?metric=${metric}`,
    );
    return [body.resetsInDays, ...body.entries.map(({ user, value }) => `${user.name} ${value}`)];
  };
  // That is 23:00 on Sunday for Kei, so the 90 minutes run until 00:30 on Monday there.
  backend.clock.now = Date.parse('2026-08-02T14:00:00Z');
  // Over Monday's midnight in Japan, on a Sunday evening for Ana.
  await lockIn(kei, 90, { tagId: 'block' });
  const sets = [{ weightLb: 100, reps: 5 }];
  const workout = { date: '2026-08-02', title: 'Push', exercises: [{ name: 'Bench press', sets }] };
  await kei.call('POST /v2/gym/workouts', workout);
  await lockIn(ana, 40);
  // The viewer's date picks the week, and a friend's minutes count on the friend's own dates. Ana
  // is still in the week that ends on Sunday, which holds 60 of Kei's minutes. For Kei the new
  // week has begun with the other 30, and Ana's 40 belong to the old one.
  expect(await board(ana)).toEqual([1, 'Kei 60', 'Ana 40']);
  expect(await board(kei)).toEqual([7, 'Kei 30', 'Ana 0']);
  // Unlike its minutes, a verified lock isn't split: it counts for the day it began, Kei's Sunday.
  // The workout is dated that Sunday as well, and 100 lb times 5 makes 500.
  expect(await board(ana, 'verified')).toEqual([1, 'Kei 1', 'Ana 0']);
  expect(await board(ana, 'volume')).toEqual([1, 'Kei 500', 'Ana 0']);
  for (const metric of ['verified', 'volume'])
    expect((await board(kei, metric)).sort()).toEqual([7, 'Ana 0', 'Kei 0']);

  // Ana's lock runs from 23:50 to 00:20, so 10 minutes stay in the old week and 20 open the new
  // one.
  backend.clock.now = Date.parse('2026-08-02T23:50:00Z');
  await lockIn(ana, 30);
  expect(await board(ana)).toEqual([7, 'Kei 30', 'Ana 20']);
  // Both were locked in over a midnight.
  expect((await board(ana, 'streak')).sort()).toEqual([7, 'Ana 2', 'Kei 2']);
  // Her row doesn't start over on Monday as the board does. It covers today and the six days
  // before: on 8 August that reaches back to the 2nd, when both locks began, and on the 9th just
  // to the 3rd.
  expect((await ana.week()).Ana).toMatchObject({ lockIns: 2 });
  backend.clock.now = Date.parse('2026-08-08T12:00:00Z');
  expect((await ana.week()).Ana).toMatchObject({ lockIns: 2 });
  backend.clock.now = Date.parse('2026-08-09T12:00:00Z');
  expect((await ana.week()).Ana).toMatchObject({ lockIns: 0 });
});

test('a friend sees what somebody lifts, but nothing of a workout that is kept private', async () => {
  const [ana, ben] = [await person('Ana'), await person('Ben')];
  await befriend(ana, ben);
  // Taken from the backend's clock, since the real date may lie in another week.
  const date = new Date(backend.clock.now).toISOString().slice(0, 10);
  // The options come last, so they can replace the exercises as well as add a field.
  const lifts = (reps: number, options = {}) =>
    ben.call('POST /v2/gym/workouts', {
      date,
      title: 'Push',
      exercises: [{ name: 'Bench Press', sets: [{ weightLb: 100, reps }] }],
      ...options,
    });
  await lifts(5);
  await lifts(7, { private: true });
  const page = async () => (await ana.call<FriendPage>(`GET /v2/squad/friends/${ben.userId}`)).body;
  await ben.call('POST /nutrition/meals', { date, name: 'Toast', kcal: 120 });
  // Seven days, oldest first, with zeros for days without a meal. Today's toast comes last.
  expect((await page()).food?.days.map(({ kcal }) => kcal)).toEqual([0, 0, 0, 0, 0, 0, 120]);
  await ben.call('PATCH /v2/you/privacy', { meals: 'me' });
  expect(await page()).not.toHaveProperty('food');
  const { weeks, workoutsThisWeek, setsLast7 } = (await page()).workoutStats ?? {};
  // Just the shared workout counts: 100 lb times 5 is 500, in one set for the chest. The private
  // one would have added 700.
  expect([weeks?.at(-1)?.volumeLb, workoutsThisWeek, setsLast7?.chest]).toEqual([500, 1, 1]);
  expect([(await ana.week()).Ben?.workouts, (await ben.week()).Ben?.workouts]).toEqual([1, 2]);
  const heavier = (weightLb: number) => {
    const sets = [{ weightLb, reps: 5 }];
    return lifts(5, { exercises: ['Bench Press', 'Back Squat'].map((name) => ({ name, sets })) });
  };
  await heavier(110);
  await heavier(120);
  // A first time is no record. At 110 the bench press beats its earlier 100 and the squat is new,
  // which makes one; at 120 both improve, which makes three. All of it happened on one day, so the
  // streak is 1.
  expect(await page()).toMatchObject({ prsThisMonth: 3, streakDays: 1 });
  const board = async (metric: string) =>
    (
      await ana.call<{ entries: { user: SquadUser; hidden: boolean }[] }>(
        `GET /v2/squad/board?metric=${metric}`,
      )
    ).body.entries.find(({ user }) => user.name === 'Ben')?.hidden;
  expect([await board('volume'), await board('streak')]).toEqual([false, false]);
  await ben.call('PATCH /v2/you/privacy', { workouts: 'me' });
  // Ben has no lock-ins here and his meals are private already, so without the workouts nothing is
  // left for Ana to count as a streak. The board therefore marks the streak as hidden along with
  // the volume.
  expect(await page()).toMatchObject({ prsThisMonth: null, streakDays: 0 });
  expect(await page()).not.toHaveProperty('workoutStats');
  expect((await ana.week()).Ben?.workouts).toBeNull();
  expect([await board('volume'), await board('streak')]).toEqual([true, true]);
});
