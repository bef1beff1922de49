/*
 * Drives the routes for friends, invitations, contact matching and the leaderboard through one
 * backend that all tests here share. Each test signs in its own people with `person` and acts as
 * them over the API, so what one caller does is checked in what another is then told. The steps
 * inside a test build on each other: requests, refusals and blocks stay in the store and decide
 * what later calls answer.
 */
import type { ContactMatch, FriendSummaryResponse, LeaderboardEntry } from '@brovik/shared';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { startTestBackend } from '../test-backend';

let backend: Awaited<ReturnType<typeof startTestBackend>>;

beforeAll(async () => {
  backend = await startTestBackend();
});
afterAll(() => backend.close());

/**
 * `friendNames` asks the backend afresh at each call, so the same person can be compared before
 * and after a step.
 */
async function person(name: string) {
  const user = await backend.signIn();
  await user.call('PATCH /profile', { name });
  const friendNames = async () =>
    (await user.call<{ friends: { name: string }[] }>('GET /friends')).body.friends.map(
      (friend) => friend.name,
    );
  return { ...user, friendNames };
}

test('two people are friends once both have asked, and strangers again when one leaves', async () => {
  const [ana, ben] = [await person('Ana'), await person('Ben')];
  const ask = (from: typeof ana, to: typeof ana) =>
    from.call('POST /friends/request', { friendUserId: to.userId });
  expect((await ask(ana, ben)).body).toEqual({ ok: true, status: 'pending' });
  // One request is not a friendship yet: the summary needs the relation `friend`, so even the one
  // who asked gets 404.
  expect((await ana.call(`GET /friends/${ben.userId}/summary`)).status).toBe(404);
  // Ben's own request meets Ana's and counts as a yes, without a call to `/friends/respond`.
  expect((await ask(ben, ana)).body).toEqual({ ok: true, status: 'accepted' });
  expect([await ana.friendNames(), await ben.friendNames()]).toEqual([['Ben'], ['Ana']]);

  // One side leaving is enough to empty both lists.
  await ben.call(`DELETE /friends/${ana.userId}`);
  expect([await ana.friendNames(), await ben.friendNames()]).toEqual([[], []]);
});

test('an answer needs a request, and a deleted account leaves nobody’s list behind', async () => {
  const [ana, ben, eve] = [await person('Ana'), await person('Ben'), await person('Eve')];
  const answer = async (who: typeof eve, from: typeof eve, accept: boolean) =>
    (await who.call('POST /friends/respond', { fromUserId: from.userId, accept })).status;
  // Without a request there is nothing to accept, so a yes alone can't make somebody a friend.
  expect(await answer(eve, ana, true)).toBe(404);
  expect(await eve.friendNames()).toEqual([]);
  await ana.call('POST /friends/request', { friendUserId: eve.userId });
  // From two devices.
  expect([await answer(eve, ana, false), await answer(eve, ana, false)]).toEqual([200, 200]);
  // The refusal used up the request. Changing one's mind afterwards needs a new one.
  expect(await answer(eve, ana, true)).toBe(404);
  expect((await eve.call('GET /friends')).body).toEqual({ friends: [], requests: [] });
  expect((await ana.call(`GET /friends/${eve.userId}/summary`)).status).toBe(404);
  await eve.call('POST /friends/request', { friendUserId: ben.userId });
  // A late no doesn't quietly end the friendship that the yes made: it gets 409, and parting takes
  // the DELETE below.
  expect([await answer(ben, eve, true), await answer(ben, eve, false)]).toEqual([200, 409]);
  await ben.call(`DELETE /friends/${eve.userId}`);

  const { code } = (await ana.call<{ code: string }>('GET /referral')).body;
  // As a phone's keyboard writes what was read out.
  const typed = `${code.charAt(0)}${code.slice(1).toLowerCase()} `;
  // The letters after the first are in lower case and a space follows, so this passes through the
  // fallback to `plainLinkCode` when the exact lookup finds nobody.
  expect((await ben.call('POST /v2/squad/friends/link', { ref: typed })).body).toEqual({ ok: true });
  // An unknown code has nobody to ask, so the answer lacks `requested`.
  expect((await ben.call('POST /v2/squad/friends/link', { ref: 'nobody' })).body).toEqual({ ok: false });
  expect(await ben.friendNames()).toEqual(['Ana']);
  await ana.call('DELETE /me');
  expect(await ben.friendNames()).toEqual([]);
});

test('an invitation makes friends at once, but whoever was sent away has to ask', async () => {
  const [ana, ben, eve] = [await person('Ana'), await person('Ben'), await person('Eve')];
  const { code } = (await ana.call<{ code: string }>('GET /referral')).body;
  const join = async (who: typeof ana) => (await who.call('POST /v2/squad/friends/link', { ref: code })).body;
  expect(await join(ben)).toEqual({ ok: true });
  await ana.call(`DELETE /friends/${ben.userId}`);
  // The code that worked a moment ago now only leaves a request, because Ana removed Ben in
  // between.
  expect(await join(ben)).toEqual({ ok: false, requested: true });
  expect((await ana.call('GET /friends')).body).toMatchObject({ friends: [], requests: [{ name: 'Ben' }] });
  await ana.call('POST /friends/respond', { fromUserId: ben.userId, accept: true });
  expect(await ana.friendNames()).toEqual(['Ben']);

  await eve.call('POST /friends/request', { friendUserId: ana.userId });
  await ana.call('POST /friends/respond', { fromUserId: eve.userId, accept: false });
  // A declined request counts like a removal: the code no longer makes Eve a friend at once.
  expect(await join(eve)).toEqual({ ok: false, requested: true });

  const cem = await person('Cem');
  await ana.call(`POST /v2/squad/blocks/${cem.userId}`);
  expect(await join(cem)).toEqual({ ok: false });
  await ana.call(`DELETE /v2/squad/blocks/${cem.userId}`);
  // During the block not even a request is made. Lifting it allows a request, but doesn't bring
  // back the instant friendship.
  expect(await join(cem)).toEqual({ ok: false, requested: true });
});

test('nobody can fill a stranger’s lists with an endless name', async () => {
  const { call } = await person('Ana');
  expect((await call('PATCH /profile', { name: 'A'.repeat(201) })).status).toBe(400);
});

test('people find each other by phone number', async () => {
  const [ana, ben] = [await person('Ana'), await person('Ben')];
  const phone = '5550001111';
  const { devCode } = (await backend.call<{ devCode: string }>('POST /auth/phone/start', { body: { phone } }))
    .body;
  await ben.call('POST /channel/phone/verify', { phone, code: devCode });
  // The first number is Ben's as a contacts book may write it, with country code and spaces;
  // `phoneDigits` has to lead both spellings to the same holder. The second belongs to nobody and
  // must simply yield no match.
  const phones = ['+1 555 000 1111', '5552223333'];
  const matches = async () =>
    (await ana.call<{ matches: ContactMatch[] }>('POST /friends/match', { phones })).body.matches;
  expect(await matches()).toEqual([{ userId: ben.userId, name: 'Ben', pending: false, friend: false }]);
  // Ben blocks Ana, not the other way round, and still disappears from what she finds.
  await ben.call(`POST /v2/squad/blocks/${ana.userId}`);
  expect(await matches()).toEqual([]);
  // Exactly 5000 entries, the longest list that `refuseExcess` in the app lets through; one more
  // would be answered with 400.
  const longBook = Array.from({ length: 5000 }, (_, index) => `+1 555 ${1_000_000 + index}`);
  expect((await ana.call('POST /friends/match', { phones: longBook })).status).toBe(200);
});

test('the board ranks friends by the minutes of the day or week, unless they keep them to themselves', async () => {
  const [ana, ben, eve] = [await person('Ana'), await person('Ben'), await person('Eve')];
  for (const friend of [ben, eve]) {
    await ana.call('POST /friends/request', { friendUserId: friend.userId });
    await friend.call('POST /friends/respond', { fromUserId: ana.userId, accept: true });
  }
  const report = (user: typeof ana, day: string, focusMinutes: number) =>
    user.call('POST /screentime', { day, focusMinutes });
  // Reports carry the sum of the day, so 40 replaces 30 and doesn't make 70. The 500 minutes fall
  // on a Sunday, the day before this week begins, and must not count.
  await report(ben, '2026-06-01', 30);
  await report(ben, '2026-06-01', 40);
  await report(ben, '2026-05-31', 500);
  // Only the distraction is reported here; the 40 focus minutes of the same day have to survive
  // the merge.
  await ben.call('POST /screentime', { day: '2026-06-01', distractionMinutes: 25 });
  await report(eve, '2026-06-01', 40);

  const board = async () =>
    (await ana.call<{ entries: LeaderboardEntry[] }>('GET /leaderboard?period=week')).body.entries.map(
      ({ name, focusMinutes, rank }) => [name, focusMinutes, rank],
    );
  // Ben and Eve share first place with 40 minutes, and Ana comes third, not second, since two
  // people are ahead of her. The order within a tie is left open.
  expect(await board()).toEqual(
    expect.arrayContaining([
      ['Ben', 40, 1],
      ['Eve', 40, 1],
      ['Ana', 0, 3],
    ]),
  );

  const listed = async () =>
    (await ana.call<{ friends: { name: string }[] }>('GET /friends')).body.friends.find(
      ({ name }) => name === 'Ben',
    );
  expect(await listed()).toMatchObject({ focusMinutes: 40, distractionMinutes: 25 });
  await ben.call('PATCH /v2/you/privacy', { lockIns: 'me', screenTime: 'me' });
  expect(await listed()).toMatchObject({ focusMinutes: 0, distractionMinutes: 0 });
  // Ben is left out altogether instead of standing there with 0 minutes, so Ana moves up to
  // second.
  expect(await board()).toEqual([
    ['Eve', 40, 1],
    ['Ana', 0, 2],
  ]);
  // The summary still answers a friend, but with 0, just as on a day without a record.
  const summary = await ana.call<FriendSummaryResponse>(`GET /friends/${ben.userId}/summary?date=2026-06-01`);
  expect(summary.body.focusMinutes).toBe(0);
});
