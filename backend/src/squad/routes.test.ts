/*
 * Plays through the squad's features over the backend's routes, with several signed-in people
 * checking what each of them gets to see. All tests share one backend, and nothing here clears it
 * in between, so each test signs up people of its own. Time stands still unless a test moves
 * `backend.clock.now`, which is how sessions get their length. `person`, `befriend` and `circle`
 * build the cast, and `lock` starts and ends their lock-ins.
 */
import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import type {
  FeedItem,
  FeedPost,
  SaveTaskResult,
  SquadComment,
  SquadNotificationKind,
  SquadUser,
} from '@brovik/shared';
import { afterAll, beforeAll, beforeEach, expect, test } from 'vitest';
import { startTestBackend } from '../test-backend';

let backend: Awaited<ReturnType<typeof startTestBackend>>;
const MINUTE = 60_000;

beforeAll(async () => {
  backend = await startTestBackend();
});
beforeEach(() => {
  // A week passes before each test, which keeps its times well away from those of the test before.
  backend.clock.now += 7 * 24 * 60 * MINUTE;
});
afterAll(() => backend.close());

type Person = Awaited<ReturnType<typeof person>>;

/**
 * Signs up a new account and gives it a name. `feed` and `posts` ask the backend again on each
 * call, so the same person can be used to look before and after a change.
 */
async function person(name: string) {
  const user = await backend.signIn();
  await user.call('PATCH /profile', { name });
  const feed = async () => (await user.call<{ items: FeedItem[] }>('GET /v2/squad/feed')).body.items;
  return { ...user, name, feed, posts: async () => (await feed()).map(({ post }) => post) };
}

/**
 * Takes a request from one side and an acceptance from the other, for each pair. The others don't
 * become friends of each other.
 */
async function befriend(one: Person, ...others: Person[]) {
  for (const other of others) {
    await one.call('POST /friends/request', { friendUserId: other.userId });
    await other.call('POST /friends/respond', { fromUserId: one.userId, accept: true });
  }
}

/** Ana with a friend, somebody who is only in her squad, and a stranger. */
async function circle() {
  // The awaits run one after the other, so the accounts are created in this order.
  const [ana, friend, mate, stranger] = [
    await person('Ana'),
    await person('Ben'),
    await person('Mia'),
    await person('Eve'),
  ];
  await befriend(ana, friend);
  const { group } = (await ana.call<{ group: { id: string } }>('POST /v2/squad/groups', { name: 'Owls' }))
    .body;
  // Being in the same group takes an invitation and its acceptance, and deliberately no
  // friendship: Mia stands for those who must not see Ana's posts.
  await ana.call(`POST /v2/squad/groups/${group.id}/invite`, { userId: mate.userId });
  await mate.call(`POST /v2/squad/groups/${group.id}/accept`);
  return { ana, friend, mate, stranger, group };
}

/** How a JPEG of 40 × 30 begins: a comment, then the frame's header. */
const PICTURE = Buffer.concat([
  Buffer.from('ffd8 fffe0004cafe ffc0000b08001e002801011100'.replaceAll(' ', ''), 'hex'),
  Buffer.alloc(200),
]).toString('base64');

/**
 * `more` carries what a single call needs besides, such as a title at the start or a `tagId` at
 * the end.
 */
const lock = ({ call }: Person, locked: boolean, more = {}) => call('POST /lock/toggle', { locked, ...more });

test('a lock-in is a post that friends see while it runs and after; nobody else does', async () => {
  const { ana, friend, mate, stranger } = await circle();
  await lock(ana, true, { title: 'Thesis' });
  // Read while the session is still running; its id is compared with that of the finished post
  // further down.
  const [live] = await friend.posts();
  expect(live).toMatchObject({
    kind: 'lock_session',
    summary: { live: true, title: 'Thesis', modeName: 'Focus' },
  });
  await ana.call('POST /v2/lock/pause');
  expect((await friend.posts())[0]?.summary.paused).toBe(true);
  await ana.call('POST /v2/lock/resume');
  backend.clock.now += 50 * MINUTE;
  // Ended with a `tagId`, which the next assertions expect to turn the post into a
  // `verified_lockin`.
  await lock(ana, false, { tagId: 'block' });

  const [post] = await friend.posts();
  // The kind changes when the session ends but the id doesn't, so links, reactions and comments
  // made while it ran still lead to the same post.
  expect(post).toMatchObject({
    id: live?.id,
    kind: 'verified_lockin',
    summary: { minutes: 50, endedBy: 'verav' },
  });
  expect(post?.summary).not.toHaveProperty('live');
  // A finished lock-in is dated by its end, 50 minutes after it appeared live.
  expect(post?.createdAt).toBe(new Date(backend.clock.now).toISOString());
  expect([await mate.posts(), await stranger.posts()]).toEqual([[], []]);
  // Knowing the post's address must not help either: reading, reacting and commenting all answer
  // 404, as if there were no such post.
  for (const outsider of [mate, stranger]) {
    const path = `/v2/squad/posts/${ana.userId}/${post?.id}`;
    const tries = [`GET ${path}`, `POST ${path}/react`, `POST ${path}/comments`];
    for (const request of tries) expect((await outsider.call(request, { text: 'hi' })).status).toBe(404);
  }

  // Privacy is applied when posts are read. The post disappears for Ben while Ana keeps it, and
  // comes back unchanged once the setting is reverted.
  await ana.call('PATCH /v2/you/privacy', { lockIns: 'me' });
  expect([await friend.posts(), await ana.posts()]).toEqual([[], [post]]);
  await ana.call('PATCH /v2/you/privacy', { lockIns: 'friends' });
  expect(await friend.posts()).toEqual([post]);
  // Unlike the privacy setting, taking the post down removes it for its author too.
  await ana.call(`DELETE /v2/squad/posts/${post?.id}`);
  expect([await friend.posts(), await ana.posts()]).toEqual([[], []]);

  // These kinds come from features of their own. Accepting them here would let anybody claim 600
  // minutes of locking in.
  for (const kind of ['verified_lockin', 'meal'])
    expect((await ana.call('POST /v2/squad/posts', { kind, summary: { minutes: 600 } })).status).toBe(400);

  // With `postToSquad` off, a running session doesn't become a post at all.
  await ana.call('PUT /v2/lock/mode-options/default', { postToSquad: false });
  await lock(ana, true);
  expect(await friend.posts()).toEqual([]);
});

// Three things happen while everything is private: one task is begun, another is finished, and a
// lock-in is completed. Opening the settings afterwards must not publish them in retrospect.
test('what was done in private stays so when more is shared later', async () => {
  const { ana, friend } = await circle();
  await ana.call('PATCH /v2/you/privacy', { lockIns: 'me', tasks: 'me' });
  const { body: doing } = await ana.call<SaveTaskResult>('POST /v2/squad/tasks', { title: 'Essay' });
  await ana.call('POST /v2/squad/tasks', { title: 'Surprise party', status: 'done' });
  await lock(ana, true);
  backend.clock.now += 50 * MINUTE;
  await lock(ana, false);
  await ana.call('PATCH /v2/you/privacy', { lockIns: 'friends', tasks: 'friends' });
  // Only this step happens after the opening, so only this task may reach friends.
  await ana.call(`PATCH /v2/squad/tasks/${doing.post.id}`, { status: 'done' });
  const seen = (await friend.posts()).map(({ summary }) => [summary.title, summary.lockSessionId]);
  // "Essay" arrives without its `lockSessionId`, since the session it was worked on in was
  // private. Neither the party nor the lock-in shows up.
  expect(seen).toEqual([['Essay', undefined]]);
  // The author still sees both tasks and the lock-in.
  expect(await ana.posts()).toHaveLength(3);
});

test('a film is announced to friends, and shown to them once it is posted', async () => {
  // Sets the time outright instead of moving it, so the tests that follow count on from here.
  backend.clock.now = Date.parse('2026-12-10T09:00:00.000Z');
  const { ana, friend } = await circle();
  await lock(ana, true);
  // A film is addressed by the start of its lock-in in milliseconds, so this has to be read before
  // the clock moves.
  const tl = String(backend.clock.now);
  await ana.call(`POST /v2/lock/timelapse/${tl}/start`, {
    startedAt: new Date(backend.clock.now).toISOString(),
  });
  // Reduces the viewer's newest post to film status, unposted mark and caption, so that both sides
  // can be compared in one line.
  const film = async (viewer: Person) => {
    const [post] = await viewer.posts();
    return [post?.summary.timelapse, post?.summary.tlUnposted, post?.caption];
  };
  expect(await film(friend)).toEqual(['soon', undefined, undefined]);
  await lock(ana, false);
  // Sent with `inject` because the body is the raw video with its own content type.
  await backend.app.inject({
    method: 'PUT',
    url: `/v2/lock/timelapse/${tl}/video`,
    headers: { authorization: `Bearer ${ana.token}`, 'content-type': 'video/mp4' },
    payload: 'film',
  });
  // Uploading isn't posting: Ana sees that her film is ready but unposted, while Ben is still told
  // "soon" and learns nothing of the mark.
  expect([await film(ana), await film(friend)]).toEqual([
    ['ready', true, undefined],
    ['soon', undefined, undefined],
  ]);
  // Saving the caption is what posts the film; from then on both see the same.
  await ana.call(`PUT /v2/lock/timelapse/${tl}/caption`, { caption: 'Chapter two' });
  expect([await film(ana), await film(friend)]).toEqual([
    ['ready', undefined, 'Chapter two'],
    ['ready', undefined, 'Chapter two'],
  ]);
  await ana.call(`DELETE /v2/lock/timelapse/${tl}`);
  expect(await film(friend)).toEqual([undefined, undefined, undefined]);

  // The second lock-in needs a start of its own, since that is the key of its film. Being later,
  // it is also the first post that `film` reads.
  backend.clock.now += MINUTE;
  await lock(ana, true);
  const startedAt = new Date(backend.clock.now).toISOString();
  await ana.call(`POST /v2/lock/timelapse/${backend.clock.now}/start`, { startedAt });
  backend.clock.now += 30 * MINUTE;
  await lock(ana, false);
  // No video is uploaded this time, so the announcement stands after the session has ended.
  expect((await film(friend))[0]).toBe('soon');
  // What isn't here by then won't be.
  backend.clock.now += 24 * 60 * MINUTE;
  // A day later the promise is dropped, so that friends don't wait for a film that never came.
  expect((await film(friend))[0]).toBeUndefined();
});

test('people bump and comment, and hear of each other', async () => {
  const { ana, friend: ben } = await circle();
  const cleo = await person('Cleo');
  await befriend(ana, cleo);
  await ana.call('POST /v2/squad/posts', { kind: 'run', summary: { title: 'Morning run' } });
  // Ben and Cleo use this address too: a post is found by its author and its id, whoever asks.
  const path = `/v2/squad/posts/${ana.userId}/${(await ana.posts())[0]?.id}`;

  await ben.call(`POST ${path}/react`, { kind: 'nice' });
  // A second reaction replaces the first, which is why the counts below are one bump and no
  // "nice".
  await ben.call(`POST ${path}/react`, { kind: 'bump' });
  const say = (who: Person, text: string, replyTo?: string) =>
    who.call<{ comment: SquadComment }>(`POST ${path}/comments`, { text, replyTo });
  const { comment } = (await say(ben, 'Fast!')).body;
  const reply = (await say(cleo, 'Very', comment.id)).body.comment;
  // Threads are one level deep. Ana answers Cleo's reply, yet her comment is attached to Ben's, at
  // the top.
  expect((await say(ana, 'Thanks', reply.id)).body.comment.replyTo).toBe(comment.id);
  await ana.call(`POST ${path}/comments/${comment.id}/bump`);
  // Cleo bumps the post and the comment and takes both back. Neither may leave a trace in the
  // counts or the news below.
  for (const taken of [`${path}/react`, `${path}/comments/${comment.id}/bump`]) {
    await cleo.call(`POST ${taken}`);
    await cleo.call(`DELETE ${taken}`);
  }

  const [item] = await ben.feed();
  expect(item).toMatchObject({
    bumps: 1,
    nices: 0,
    mine: 'bump',
    comments: 3,
    author: { name: 'Ana', friend: true },
  });
  // The feed carries the last two of the three comments, the older one first.
  expect(item?.latestComments?.map(({ text }) => text)).toEqual(['Very', 'Thanks']);
  // Leaves out what befriending itself caused, so that only news about the post remains.
  const news = async ({ call }: Person) =>
    (
      await call<{ items: { kind: SquadNotificationKind; actor: SquadUser; text?: string }[] }>(
        'GET /v2/squad/notifications?invites=1',
      )
    ).body.items
      .filter(({ kind }) => !kind.startsWith('friend'))
      .map(({ kind, actor, text }) => [kind, actor.name, text]);
  // `arrayContaining` ignores order and further entries, so what must be absent is asserted
  // separately below.
  expect(await news(ben)).toEqual(
    expect.arrayContaining([
      ['reply', 'Cleo', 'Very'],
      ['comment_bump', 'Ana', 'Fast!'],
    ]),
  );
  expect(await news(ana)).toEqual(
    expect.arrayContaining([
      ['bump', 'Ben', undefined],
      ['comment', 'Ben', 'Fast!'],
      ['comment', 'Cleo', 'Very'],
    ]),
  );

  // A bump that was taken back takes its notification with it.
  expect(await news(ana)).not.toContainEqual(['bump', 'Cleo', undefined]);
  expect(await news(ben)).not.toContainEqual(['comment_bump', 'Cleo', 'Fast!']);
  const { comments } = (await ben.call<{ comments: SquadComment[] }>(`GET ${path}`)).body;
  // Seen by Ben, who may delete his own comment but not the two by others. Its single bump is
  // Ana's.
  expect(comments.map(({ bumps, canDelete }) => [bumps, canDelete])).toEqual([
    [1, true],
    [0, undefined],
    [0, undefined],
  ]);

  const unread = async () =>
    (await ana.call<{ unread: number }>('GET /v2/squad/notifications/unread')).body.unread;
  expect(await unread()).toBeGreaterThan(0);
  // Marking the news as seen brings the count to zero without removing the news.
  await ana.call('POST /v2/squad/notifications/seen');
  expect(await unread()).toBe(0);

  // Cleo wrote neither the comment nor the post, so she is refused. The answer is 403 here,
  // because she may see the comment.
  expect((await cleo.call(`DELETE ${path}/comments/${comment.id}`)).status).toBe(403);
  await ben.call(`DELETE ${path}/comments/${comment.id}`);
  // Deleting the comment at the top of a thread removes its replies as well: all three are gone.
  expect((await ana.call<{ comments: object[] }>(`GET ${path}`)).body.comments).toEqual([]);
  expect((await say(cleo, 'Still?', comment.id)).status).toBe(404);
  // Both of Ben's notifications were about the deleted comment and disappear with it.
  expect(await news(ben)).toEqual([]);

  const { comment: rude } = (await say(cleo, 'Show-off')).body;
  const answer = (await say(ana, 'I am', rude.id)).body.comment;
  // Names the post and the comment together; only the comment is hidden, or Ana's own post would
  // vanish for her.
  await ana.call('POST /v2/squad/reports', {
    authorId: ana.userId,
    postId: item?.post.id,
    commentId: rude.id,
  });
  // Turned into text as a whole, so the words are caught wherever they might remain, in the news
  // or in the thread.
  expect(JSON.stringify([await news(ana), await ana.call(`GET ${path}`)])).not.toContain('Show-off');
  // Hiding differs from deleting: the answer to a reported comment stays.
  expect((await ana.call(`GET ${path}`)).body).toMatchObject({ comments: [{ id: answer.id }] });
  // Now the thread is really deleted, Ana's answer included. That is why just the next two
  // comments are counted below.
  await ana.call(`DELETE ${path}/comments/${rude.id}`);

  await say(cleo, 'One more');
  await cleo.call(`POST ${path}/react`);
  const bumped = (await say(ben, 'Again?')).body.comment;
  await cleo.call(`POST ${path}/comments/${bumped.id}/bump`);
  // Two bumps on the post, Ben's from earlier and Cleo's; the one on "Again?" is Cleo's.
  expect((await ben.feed())[0]).toMatchObject({ bumps: 2, comments: 2, latestComments: [{}, { bumps: 1 }] });
  await cleo.call('DELETE /me');
  // With her account go Cleo's comment, her bump on the post and her bump on Ben's comment. What
  // Ben did remains.
  expect((await ben.feed())[0]).toMatchObject({ bumps: 1, comments: 1, latestComments: [{ bumps: 0 }] });
});

test('blocking parts two people everywhere; a report hides one post', async () => {
  const { ana, friend: ben, group } = await circle();
  await ben.call('POST /v2/squad/posts', { kind: 'run' });
  await ben.call('POST /v2/squad/posts', { kind: 'checkin' });
  const [checkin, run] = await ana.posts();
  // Without a `commentId` the report concerns the post itself, and Ben's other post stays.
  await ana.call('POST /v2/squad/reports', { authorId: ben.userId, postId: run?.id, reason: 'spam' });
  expect((await ana.posts()).map(({ id }) => id)).toEqual([checkin?.id]);
  await ana.call(`POST /v2/squad/mutes/${ben.userId}`, { kind: 'checkin' });
  // The run is hidden by the report and the check-in by the mute, so nothing is left.
  expect(await ana.posts()).toEqual([]);
  await ana.call(`DELETE /v2/squad/mutes/${ben.userId}?kind=checkin`);
  // Unmuting brings back the check-in only; the reported run stays hidden.
  expect(await ana.posts()).toHaveLength(1);

  await ben.call('PUT /v2/squad/handle', { handle: '@Ben_1' });
  // "%40" is an encoded "@", which limits the search to handles.
  const find = async () =>
    (await ana.call<{ users: SquadUser[] }>('GET /v2/squad/users/search?q=%40ben')).body.users;
  expect(await find()).toMatchObject([{ handle: 'ben_1', relation: 'friend' }]);
  const { post } = (await ana.call<{ post: FeedPost }>('POST /v2/squad/posts', { kind: 'run' })).body;
  const bumped = `/v2/squad/posts/${ana.userId}/${post.id}`;
  await ben.call(`POST ${bumped}/react`, {});
  expect((await ana.call(`GET ${bumped}`)).body).toMatchObject({ item: { bumps: 1 }, reactors: [{}] });
  await ana.call(`POST /v2/squad/blocks/${ben.userId}`);
  // Blocking also works backwards: the bump Ben gave before no longer counts, and he is gone from
  // those who reacted.
  expect((await ana.call(`GET ${bumped}`)).body).toMatchObject({ item: { bumps: 0 }, reactors: [] });
  // Ana's own post has to go first, or her feed wouldn't be empty and couldn't show that Ben's
  // posts are gone.
  await ana.call(`DELETE /v2/squad/posts/${post.id}`);
  expect([await ana.posts(), await find()]).toEqual([[], []]);
  // The block holds in both directions. Ben can't befriend Ana, and below Ana can't invite Ben,
  // though she is the one who blocked.
  expect((await ben.call('POST /friends/request', { friendUserId: ana.userId })).status).toBe(404);
  const invite = `POST /v2/squad/groups/${group.id}/invite`;
  expect((await ana.call(invite, { userId: ben.userId })).status).toBe(404);
  const { code } = (await ana.call<{ code: string }>('GET /referral')).body;
  // The referral link is another way to become friends, so it must fail too. It answers normally
  // with `ok: false` instead of an error status.
  expect((await ben.call('POST /v2/squad/friends/link', { ref: code })).body).toEqual({ ok: false });
  // The list of blocked people still names Ben, or Ana couldn't find whom to unblock.
  expect((await ana.call<{ users: SquadUser[] }>('GET /v2/squad/blocks')).body.users).toMatchObject([
    { userId: ben.userId, name: 'Ben' },
  ]);
  await ana.call(`DELETE /v2/squad/blocks/${ben.userId}`);
  // Unblocking makes Ben findable again but doesn't restore the friendship.
  expect(await find()).toMatchObject([{ relation: 'none' }]);
});

test('a handle belongs to one person, who can give it back and is found by it and by name', async () => {
  const [ana, ben] = [await person('Ana'), await person('Ben')];
  const check = async (handle: string) =>
    (await ben.call(`GET /v2/squad/handle/check?handle=${encodeURIComponent(handle)}`)).body;
  await ana.call('PUT /v2/squad/handle', { handle: 'owl_girl' });
  // The same handle in other capitals and with an "@" is still the same handle.
  expect((await ben.call('PUT /v2/squad/handle', { handle: '@Owl_Girl' })).status).toBe(409);
  expect(await check('@Owl_Girl')).toEqual({
    handle: 'owl_girl',
    available: false,
    reason: '@owl_girl is taken.',
  });
  expect(await check('a-b')).toMatchObject({ available: false, reason: 'Letters, numbers and _ only.' });
  await ana.call('PUT /v2/squad/handle', { handle: 'anna' });
  // Choosing another handle frees the old one at once for everybody.
  expect(await check('owl_girl')).toEqual({ handle: 'owl_girl', available: true });

  const find = async (text: string) =>
    (await ben.call<{ users: SquadUser[] }>(`GET /v2/squad/users/search?q=${encodeURIComponent(text)}`)).body
      .users;
  await ana.call('PATCH /profile', { name: 'Maya Silva' });
  // Ben's name begins with "silv" too, but he has no handle and therefore must not be found.
  await ben.call('PATCH /profile', { name: 'Silvan' });
  // "Maya Silva" is listed as "maya silva" and as "silva", so "maya s" finds the first and "Silv"
  // the second. Each result must hold exactly one person.
  for (const text of ['Silv', 'maya s', '@ann']) expect(await find(text)).toMatchObject([{ handle: 'anna' }]);
  expect([await find('@silv'), await find('ana')]).toEqual([[], []]);
});

test('a task is current until it is done, and says what it took', async () => {
  const { ana, friend: ben, stranger } = await circle();
  const current = async () => (await ana.call<{ task?: FeedPost }>('GET /v2/squad/tasks/current')).body.task;
  expect(await current()).toBeUndefined();
  const make = (body: object) => ana.call<{ post: FeedPost }>('POST /v2/squad/tasks', body);
  // The spaces around the title are trimmed; the finished task below shows it without them.
  const { post } = (await make({ title: ' Write chapter 2 ' })).body;
  await lock(ana, true);
  const { lockedSince } = (await ana.call<{ state: { lockedSince: string } }>('GET /lock')).body.state;
  expect((await current())?.summary).toMatchObject({
    status: 'doing',
    lockSessionId: lockedSince,
    lockedNow: true,
  });
  backend.clock.now += 40 * MINUTE;
  await lock(ana, false, { tagId: 'block' });
  // The link to the session outlasts it, so the task still knows what it was worked on in.
  expect((await current())?.summary.lockSessionId).toBe(lockedSince);

  const noPicture = 'bm90IGEgcGljdHVyZQ=='.repeat(10);
  const fakeJpeg = `/9j/${'A'.repeat(200)}`;
  // Both must be refused before the task changes: it is still the current one afterwards, and no
  // file may be left behind.
  for (const photo of [noPicture, fakeJpeg]) {
    const refused = await ana.call<{ error: string }>(`PATCH /v2/squad/tasks/${post.id}`, {
      status: 'done',
      photo,
    });
    expect([refused.status, typeof refused.body.error]).toEqual([422, 'string']);
  }
  expect((await current())?.id).toBe(post.id);
  // Ben can see this task, but a task is changed only by its author; for him there is none with
  // this id.
  expect((await ben.call(`PATCH /v2/squad/tasks/${post.id}`, { status: 'done' })).status).toBe(404);

  const done = await ana.call<{ post: FeedPost }>(`PATCH /v2/squad/tasks/${post.id}`, {
    status: 'done',
    photo: PICTURE,
  });
  // The 40 minutes and the one verified lock-in come from the session above, and the shape is the
  // width of the picture by its height: 40 / 30 = 1.333.
  expect(done.body.post.summary).toMatchObject({
    title: 'Write chapter 2',
    status: 'done',
    minutes: 40,
    veravLockIns: 1,
    photo: true,
    shapes: '1.333',
  });
  expect(await current()).toBeUndefined();
  expect((await ben.posts())[0]).toEqual(done.body.post);
  const photo = async ({ token }: Person) =>
    (
      await backend.app.inject({
        url: `/v2/media/tasks/${ana.userId}/${post.id}`,
        headers: { authorization: `Bearer ${token}` },
      })
    ).statusCode;
  // The photo follows the post: friends get it, a stranger gets the same 404 as for the post.
  expect([await photo(ana), await photo(ben), await photo(stranger)]).toEqual([200, 200, 404]);

  await ana.call('PATCH /v2/you/privacy', { lockIns: 'me' });
  const [seen] = await ben.posts();
  // Hiding lock-ins leaves the finished task visible but strips what it says about them.
  expect(seen?.summary).toMatchObject({ title: 'Write chapter 2', status: 'done' });
  expect(seen?.summary).not.toHaveProperty('veravLockIns');
  expect(seen?.summary).not.toHaveProperty('lockSessionId');

  await lock(ana, true);
  // The task begins five minutes into a running lock-in. That session counts for it as well,
  // although it started earlier.
  backend.clock.now += 5 * MINUTE;
  const begunLocked = (await make({ title: 'Chapter 3' })).body.post;
  backend.clock.now += 40 * MINUTE;
  await lock(ana, false, { tagId: 'block' });
  const after = await ana.call(`PATCH /v2/squad/tasks/${begunLocked.id}`, { status: 'done' });
  expect(after.body).toMatchObject({ post: { summary: { veravLockIns: 1 } } });

  const secret = (await make({ title: 'Secret', onlyMe: true })).body.post;
  // Being private doesn't keep a task from being Ana's current one; it only keeps it from Ben, in
  // the feed and by its address.
  expect((await current())?.summary.title).toBe('Secret');
  expect((await ben.posts()).map(({ summary }) => summary.title)).not.toContain('Secret');
  expect((await ben.call(`GET /v2/squad/posts/${ana.userId}/${secret.id}`)).status).toBe(404);
  expect((await make({ title: 'Dishes', status: 'done' })).body.post.summary.status).toBe('done');

  const photos = () => readdirSync(join(backend.data, 'media', ana.userId)).length;
  // Only the accepted photo was stored, and deleting its post deletes the file with it.
  expect(photos()).toBe(1);
  await ana.call(`DELETE /v2/squad/posts/${post.id}`);
  expect(photos()).toBe(0);
});

// A lock-in begun after a task counts for it when it has the same name, whatever the capitals, or
// no name at all.
test.each([
  ['Essay', false],
  ['clean the kitchen', true],
  [undefined, true],
])('a lock-in named %s after "Clean the kitchen" was begun: for that task? %s', async (title, isFor) => {
  const ana = await person('Ana');
  await ana.call('POST /v2/squad/tasks', { title: 'Clean the kitchen' });
  // Puts the start of the lock-in clearly after that of the task.
  backend.clock.now += MINUTE;
  await lock(ana, true, { title });
  const { task } = (await ana.call<{ task: FeedPost }>('GET /v2/squad/tasks/current')).body;
  expect(Boolean(task.summary.lockSessionId)).toBe(isFor);
  // What is begun during a lock-in is worked on in it, whatever that is called.
  const { post } = (await ana.call<SaveTaskResult>('POST /v2/squad/tasks', { title: 'Outline' })).body;
  // Holds in all three cases, even while the running lock-in is called "Essay".
  expect(post.summary).toMatchObject({ lockedNow: true });
});

test('a friend’s posts come in pages, newest first and each once', async () => {
  const { ana, friend: ben, mate } = await circle();
  // The clock isn't moved between these posts, so paging can't rely on time alone to tell them
  // apart. `minutes` numbers them from 0 to 22.
  for (let index = 0; index < 23; index++) {
    await ana.call('POST /v2/squad/posts', { kind: 'run', summary: { minutes: index } });
  }
  const page = async (before = '') => {
    // An empty `before` adds nothing to the address, which asks for the first page.
    const path = `GET /v2/squad/friends/${ana.userId}/posts${before && `?before=${encodeURIComponent(before)}`}`;
    const { items, next } = (await ben.call<{ items: FeedItem[]; next?: string }>(path)).body;
    return { seen: items.map(({ post }) => post.summary.minutes), next };
  };
  const first = await page();
  const second = await page(first.next);
  // Together the two pages must count down from 22 to 0, so a post repeated or skipped at the seam
  // would show.
  expect([...first.seen, ...second.seen]).toEqual(Array.from({ length: 23 }, (_, index) => 22 - index));
  // The last page has no `next`, which tells the reader to stop.
  expect(second.next).toBeUndefined();
  // Sharing a squad isn't enough to page through somebody's posts.
  expect((await mate.call(`GET /v2/squad/friends/${ana.userId}/posts`)).status).toBe(404);
});
