/*
 * Runs the alarm routes on a test backend, and reads the squad feed to see which wake-ups were
 * posted. The tests move a shared clock by hand: a missed alarm shows up when the feed is read
 * after its time has passed, so no test has to wait. Each test signs in new accounts, but the
 * clock stays where the test before left it, which is why those that depend on the time set it
 * first.
 */
import type { Alarm, AlarmSettings, FeedItem, LockResult } from '@brovik/shared';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { startTestBackend } from '../test-backend';

let backend: Awaited<ReturnType<typeof startTestBackend>>;

beforeAll(async () => {
  backend = await startTestBackend();
});
afterAll(() => backend.close());

test('an alarm is created, replaced whole and deleted; the answer always has the whole list', async () => {
  const { call } = await backend.signIn();
  const save = async (alarm: object) =>
    (await call<{ settings: AlarmSettings; alarm: Alarm }>('POST /alarm', alarm)).body;
  // A snooze window of 999 seconds is cut to the longest allowed, 300, and not refused.
  const { alarm } = await save({ hour: 7, minute: 30, modeId: 'gym', label: 'Up', snoozeWindowSec: 999 });
  expect(alarm).toMatchObject({ modeId: 'gym', snoozeWindowSec: 300, soundName: 'siren', enabled: true });
  await save({ id: 'second', hour: 9, minute: 0 });

  // Without this second the old and the new time would be equal, and a lost `createdAt` would go
  // unnoticed.
  backend.clock.now += 1000;
  // The request leaves out the label and the mode, so both go back to their defaults. The alarm
  // keeps its place before `second`, hence the hours 8 and 9.
  const replaced = await save({ id: alarm.id, hour: 8, minute: 0 });
  expect(replaced.settings.alarms.map(({ hour }) => hour)).toEqual([8, 9]);
  expect(replaced.alarm).toMatchObject({ label: 'Alarm', createdAt: alarm.createdAt });
  expect(replaced.alarm.modeId).toBeUndefined();

  expect(await call(`DELETE /alarm/${alarm.id}`)).toMatchObject({
    body: { settings: { alarms: [{ id: 'second' }] } },
  });
});

test('any Block of the account stops an alarm, also twice and late; another tag does not', async () => {
  const { call } = await backend.signIn();
  await call('POST /lock/pair-tag', { tagId: 'block' });
  // No alarm `a` was ever saved in this account: the answer depends on the tag alone. The tag is
  // paired with the lock and not with the alarms, so it counts because of `anyTag`.
  const stop = (tagId: string) =>
    call('POST /alarm/dismiss', { alarmId: 'a', tagId, anyTag: true, stoppedAt: '2026-06-01T05:00:00.000Z' });
  expect([(await stop('block')).status, (await stop('block')).status]).toEqual([200, 200]);
  expect(await stop('bus ticket')).toMatchObject({ status: 409, body: { error: expect.any(String) } });
});

test('the first tag that stops an alarm becomes its Block, and only a wanted change pairs another', async () => {
  const { call } = await backend.signIn();
  const stop = async (tagId: string) => (await call('POST /alarm/dismiss', { alarmId: 'a', tagId })).status;
  const pair = async (body: object) => (await call('POST /alarm/pair-tag', body)).status;
  // The calls run from left to right, and the order matters: the first stop pairs its tag, which
  // is why the two after it are refused.
  expect([await stop('first'), await stop('other'), await pair({ tagId: 'other' })]).toEqual([200, 409, 409]);
  expect([await pair({ tagId: 'other', replace: true }), await stop('other')]).toEqual([200, 200]);
});

test('an alarm for one time is slept through once', async () => {
  backend.clock.now = Date.parse('2026-06-01T22:00:00.000Z');
  const { call } = await backend.signIn();
  await call('PATCH /lock/settings', { tzOffsetMinutes: 0 });
  await call('POST /alarm/pair-tag', { tagId: 'block' });
  await call('POST /alarm', { hour: 7, minute: 30 });
  const posts = async (time: string) => {
    backend.clock.now = Date.parse(`${time}:00.000Z`);
    return (await call<{ items: FeedItem[] }>('GET /v2/squad/feed')).body.items.length;
  };
  // The alarm rings at 07:30 and counts as slept through half an hour later, so there is no post
  // at 07:59 and one at 08:01. Without repeat days, the next morning adds none.
  expect([await posts('2026-06-02T07:59'), await posts('2026-06-02T08:01')]).toEqual([0, 1]);
  expect(await posts('2026-06-03T08:01')).toBe(1);
});

test('friends hear when somebody got up or slept through', async () => {
  backend.clock.now = Date.parse('2026-06-01T22:00:00.000Z');
  const [ana, ben] = [await backend.signIn(), await backend.signIn()];
  await ana.call('POST /friends/request', { friendUserId: ben.userId });
  await ben.call('POST /friends/request', { friendUserId: ana.userId });
  // This offset is added to UTC, so 07:00 for Ana is 06:00 on the test's clock. The offset in the
  // activity batches has the opposite sign.
  await ana.call('PATCH /lock/settings', { tzOffsetMinutes: 60 });
  await ana.call('POST /alarm/pair-tag', { tagId: 'block' });
  await ana.call('POST /alarm', { id: 'work', hour: 7, minute: 0, repeatDays: [1, 2, 3, 4, 5] });
  const workdays = { hour: 7, minute: 0, repeatDays: [1, 2, 3, 4, 5] };
  await ana.call('POST /alarm', { ...workdays, id: 'quiet', postToFriends: false });
  await ana.call('POST /alarm', { ...workdays, id: 'off', enabled: false });
  // Without a Block nobody can tell who got up.
  await ben.call('PATCH /lock/settings', { tzOffsetMinutes: 60 });
  await ben.call('POST /alarm', workdays);
  const feed = async () =>
    (await ben.call<{ items: FeedItem[] }>('GET /v2/squad/feed')).body.items.map(({ post }) => post);
  const posts = async () => (await feed()).map(({ summary }) => summary);
  const at = (time: string) => {
    backend.clock.now = Date.parse(`${time}:00.000Z`);
  };
  const stop = (stoppedAt?: string) =>
    ana.call('POST /alarm/dismiss', { alarmId: 'work', tagId: 'block', anyTag: true, stoppedAt });

  // 06:04 UTC is 07:04 for Ana, minute 424 of the day and 4 minutes late. Stopping twice leaves
  // one post.
  at('2026-06-02T06:04');
  await stop();
  await stop();
  const up = { alarmMin: 420, upAtMin: 424, lateMin: 4, endedBy: 'verav' };
  expect(await posts()).toEqual([up]);

  // One minute short of the half hour there is still only yesterday's post. At 06:31 the missed
  // one joins it.
  at('2026-06-03T06:29');
  expect(await posts()).toHaveLength(1);
  at('2026-06-03T06:31');
  expect(await posts()).toEqual([{ alarmMin: 420, endedBy: 'missed' }, up]);
  // The phone had stopped it in time, but was offline.
  await stop('2026-06-03T06:01:00.000Z');
  expect((await posts())[0]).toMatchObject({ upAtMin: 421, endedBy: 'verav' });
  // The clocks went back, which the phone tells when it is opened.
  at('2026-06-04T06:31');
  // Under the old offset 07:00 has passed by 31 minutes, so this is posted as missed. With the
  // offset at 0, the stop at 07:02 turns the same post into a wake-up at minute 422, and the count
  // stays at three.
  expect((await posts())[0]).toEqual({ alarmMin: 420, endedBy: 'missed' });
  at('2026-06-04T07:02');
  await ana.call('PATCH /lock/settings', { tzOffsetMinutes: 0 });
  await stop();
  expect(await posts()).toMatchObject([{ upAtMin: 422, lateMin: 2, endedBy: 'verav' }, {}, {}]);
  at('2026-06-05T07:03');
  await ana.call('POST /alarm/emergency-stop', { alarmId: 'work' });
  expect((await posts())[0]).toMatchObject({ upAtMin: 423, endedBy: 'emergency' });
  // 6 and 7 June 2026 are a weekend, when this alarm does not repeat, so the four posts stay four.
  at('2026-06-07T12:00');
  const [newest] = await feed();
  expect(await posts()).toHaveLength(4);
  // Privacy hides the posts without deleting them: set back to friends, they return, less the one
  // that Ana deletes.
  await ana.call('PATCH /v2/you/privacy', { lockIns: 'me' });
  expect(await posts()).toEqual([]);
  await ana.call('PATCH /v2/you/privacy', { lockIns: 'friends' });
  await ana.call(`DELETE /v2/squad/posts/${newest?.id}`);
  expect(await posts()).toHaveLength(3);
});

test('one ring that two phones answer costs one emergency unlock', async () => {
  backend.clock.now = Date.parse('2026-06-01T05:00:00.000Z');
  const { call } = await backend.signIn();
  await call('POST /alarm', { id: 'work', hour: 6, minute: 0 });
  const stop = async () =>
    (await call<{ ok: boolean }>('POST /alarm/emergency-stop', { alarmId: 'work' })).body.ok;
  const left = async () => (await call<LockResult>('GET /lock')).body.state.emergencyUnlocksRemaining;
  backend.clock.now += 61 * 60_000;
  // The second stop finds the ring already stopped and succeeds without spending an unlock, so 4
  // are left. A day later the same call costs another.
  expect([await stop(), await stop(), await left()]).toEqual([true, true, 4]);
  backend.clock.now += 24 * 60 * 60_000;
  expect([await stop(), await left()]).toEqual([true, 3]);
});

test('friends hear who slept through for as long as one of the phones rings', async () => {
  backend.clock.now = Date.parse('2026-06-01T05:00:00.000Z');
  const ana = await backend.signIn();
  await ana.call('PATCH /lock/settings', { tzOffsetMinutes: 0 });
  await ana.call('POST /alarm', { id: 'work', hour: 6, minute: 0, repeatDays: [0, 1, 2, 3, 4, 5, 6] });
  await ana.call('POST /alarm/pair-tag', { tagId: 'block' });
  const phone = (change: string, name: string) =>
    ana.call(`POST /auth/device/${change}`, { deviceId: `${name}.secret`, rings: true });
  const missed = async () => {
    // A whole day takes the clock past 06:00 exactly once, so each call adds at most one missed
    // alarm.
    backend.clock.now += 24 * 60 * 60_000;
    return (await ana.call<{ items: FeedItem[] }>('GET /v2/squad/feed')).body.items.length;
  };
  await phone('link', 'old');
  await phone('link', 'new');
  expect(await missed()).toBe(1);
  await phone('unlink', 'old');
  expect(await missed()).toBe(2);
  // With no phone left to ring, the day passes without a post. Linking one again does not make up
  // for it: the count goes from 2 to 3.
  await phone('unlink', 'new');
  expect(await missed()).toBe(2);
  await phone('link', 'new');
  expect(await missed()).toBe(3);
});
