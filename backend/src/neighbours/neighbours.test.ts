/*
 * Runs whole test backends with the neighbours switched on or off and looks at them through
 * requests, as a signed-in newcomer would. The tests move backend.clock.now forward by hand; the
 * next request then makes the neighbours catch up on the time that has passed. Between them they
 * check what a newcomer finds, that the days go on, that nobody's lock-ins overlap, and that the
 * setting can leave the neighbours out.
 */
import { DAY_MS, type FeedItem, MINUTE_MS, PostKindSchema, type WeekStats } from '@brovik/shared';
import { afterEach, expect, test } from 'vitest';
import { startTestBackend } from '../test-backend';

const backends: { close: () => Promise<void> }[] = [];
// Emptying the list while closing keeps a later test from closing the same backend again.
afterEach(() => Promise.all(backends.splice(0).map((backend) => backend.close())));

async function start(neighbours: boolean) {
  const backend = await startTestBackend({ neighbours });
  // Noted before the test gets it, so it is closed even when an expectation fails.
  backends.push(backend);
  return backend;
}

test('a newcomer finds somebody, is a friend at once, has a squad and sees posts of every kind', async () => {
  const backend = await start(true);
  const sam = await backend.signIn();
  const ids: string[] = [];
  for (const handle of ['maya', 'theo', 'priya', 'jonas', 'aiko']) {
    const { body } = await sam.call<{ users: { userId: string }[] }>(
      `GET /v2/squad/users/search?q=${handle}`,
    );
    // If nobody is found the id is empty, and the expectation on the request's answer is there to
    // stop the test.
    const userId = body.users[0]?.userId ?? '';
    ids.push(userId);
    const asked = await sam.call('POST /friends/request', { friendUserId: userId });
    expect(asked.body).toEqual({ ok: true, status: 'accepted' });
  }
  const { group } = (await sam.call<{ group: { id: string } }>('POST /v2/squad/groups', { name: 'Street' }))
    .body;
  for (const userId of ids) await sam.call(`POST /v2/squad/groups/${group.id}/invite`, { userId });
  const { groups } = (await sam.call<{ groups: { memberIds: string[] }[] }>('GET /v2/squad/groups')).body;
  // The order counts too: the founder first, then the others as they were invited.
  expect(groups[0]?.memberIds).toEqual([sam.userId, ...ids]);

  const { items } = (await sam.call<{ items: FeedItem[] }>('GET /v2/squad/feed')).body;
  // Compared as sets in both directions, so a kind added to PostKindSchema fails here until a
  // neighbour posts one.
  expect(new Set(items.map(({ post }) => post.kind))).toEqual(new Set(PostKindSchema.options));
  const newest = Math.max(...items.map(({ post }) => Date.parse(post.createdAt)));
  // Posts, reactions and replies are written with a clock set to past moments, and none of the
  // posts may end up ahead of the present.
  expect(newest).toBeLessThanOrEqual(backend.clock.now);

  // Every photo that a post speaks of is there.
  const photos = items.flatMap(({ post: { authorId, id, kind, summary } }) => {
    // Check-ins don't set summary.photo, so they are taken before that test, with both poses.
    if (kind === 'checkin') return [`checkins/${authorId}/${id}/front`, `checkins/${authorId}/${id}/back`];
    if (summary.photo !== true) return [];
    const folder = kind === 'meal' || kind === 'task' ? `${kind}s` : 'lifts';
    return [`${folder}/${authorId}/${id}`];
  });
  // Keeps the loop below from passing on an empty or nearly empty list.
  expect(photos.length).toBeGreaterThan(6);
  for (const photo of photos) expect((await fetchStatus(backend, sam.token, photo)).status).toBe(200);
});

test('they live on while the backend runs', async () => {
  const backend = await start(true);
  const sam = await backend.signIn();
  const [maya] = (await sam.call<{ users: { userId: string }[] }>('GET /v2/squad/users/search?q=maya')).body
    .users;
  await sam.call('POST /friends/request', { friendUserId: maya?.userId });
  // Longer than the seven days already told at the start, so the week looked at here must have
  // been lived since.
  backend.clock.now += 8 * DAY_MS;
  const weekOfMaya = async () => {
    const { entries } = (await sam.call<WeekStats>('GET /v2/squad/stats')).body;
    return entries.find(({ user }) => user.userId === maya?.userId);
  };
  const week = await weekOfMaya();
  expect(week?.lockIns).toBeGreaterThan(0);
  expect(week?.workouts).toBeGreaterThan(0);
  expect(week?.screenMinutes7d).toBeGreaterThan(0);
  // Their days are this computer's, and begin with nothing.
  backend.clock.now = new Date(backend.clock.now).setHours(24, 1);
  // One minute past midnight, 96 minutes on average and even the heaviest day's 130 hundredths
  // come to about 0.09, which rounds to 0.
  expect((await weekOfMaya())?.today?.screenMinutes).toBe(0);
});

test('in two weeks nobody is locked in twice at once', async () => {
  const backend = await start(true);
  const sam = await backend.signIn();
  for (const handle of ['maya', 'aiko', 'jonas']) {
    const { body } = await sam.call<{ users: { userId: string }[] }>(
      `GET /v2/squad/users/search?q=${handle}`,
    );
    await sam.call('POST /friends/request', { friendUserId: body.users[0]?.userId });
  }
  // Keyed by post id, as the same post can come back in feed after feed.
  const seen = new Map<string, { who: string; from: number; to: number }>();
  for (let hours = 0; hours < 14 * 24; hours += 4) {
    // 84 steps of four hours make the two weeks. Each is longer than the hour that must pass
    // before the neighbours catch up.
    backend.clock.now += 4 * 60 * MINUTE_MS;
    const { items } = (await sam.call<{ items: FeedItem[] }>('GET /v2/squad/feed')).body;
    for (const { post } of items) {
      const { minutes, live } = post.summary;
      // Running lock-ins have no end yet, and without minutes no start can be worked out.
      if (!/lock/.test(post.kind) || live || !minutes) continue;
      const to = Date.parse(post.createdAt);
      // The post's creation counts as the end: 50 minutes posted at 10:00 run from 9:10.
      seen.set(post.id, { who: post.authorId, from: to - Number(minutes) * MINUTE_MS, to });
    }
  }
  const locks = [...seen.values()].sort((a, b) => a.from - b.from);
  expect(locks.length).toBeGreaterThan(14);
  // Sorted by start, each needs comparing only with those before it. 9:00 to 10:00 clashes with a
  // start at 9:30, but not with one at 10:00.
  const twice = locks.filter((one, at) =>
    locks.slice(0, at).some((before) => before.who === one.who && before.to > one.from),
  );
  expect(twice).toEqual([]);
});

/**
 * A const below its first use works here because the tests run only after the whole module has
 * loaded.
 */
const fetchStatus = async (backend: Awaited<ReturnType<typeof start>>, token: string, photo: string) => {
  const answer = await backend.app.inject({
    url: `/v2/media/${photo}`,
    headers: { authorization: `Bearer ${token}` },
  });
  return { status: answer.statusCode };
};

test('nobody lives on a backend that has no such people', async () => {
  const sam = await (await start(false)).signIn();
  expect((await sam.call('GET /v2/squad/users/search?q=maya')).body).toEqual({ users: [] });
});
