/*
 * Checks the lock's routes from the outside: calls go through a test backend, and the answers, the
 * list of sessions and the statistics are compared with what should follow. The backend and its
 * clock are shared by all tests, and time passes by setting `backend.clock.now`. Some tests add
 * minutes to it and others set a date, even an earlier one, so a test must work from the clock it
 * sets or finds. Each test signs in through `account`, which also gives it `toggle` and `read`. No
 * timer fires in between: a lock that ran out is brought up to date by the next call.
 */
import type {
  EmergencyUnlockResult,
  LockResult,
  LockSession,
  LockStats,
  LockToggleResult,
} from '@brovik/shared';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { startTestBackend } from '../test-backend';

const MINUTE = 60_000;
let backend: Awaited<ReturnType<typeof startTestBackend>>;

beforeAll(async () => {
  backend = await startTestBackend();
});
afterAll(() => backend.close());

/**
 * The headers of a request from a computer, with the id by which the backend tells computers
 * apart. Calls without them count as the phone's.
 */
const desktop = (id = 'mac-1') => ({ 'x-brovik-client': 'desktop', 'x-brovik-computer': id });
/**
 * The tap of the paired Block. `anyTag` alone opens nothing: below, 'bus ticket' carries it too
 * and gets a 409.
 */
const block = { tagId: 'block', anyTag: true };

/**
 * Without `paired` the account has no Block, and then anyone may end its lock-in. `toggle` gives
 * the whole response, for tests that look at the status, while `read` gives just the body. A
 * `read` with computer headers is also a visit of that computer.
 */
async function account({ paired = false } = {}) {
  const user = await backend.signIn();
  if (paired) await user.call('POST /lock/pair-tag', { tagId: 'block' });
  const toggle = (body: object, headers?: Record<string, string>) =>
    user.call<LockToggleResult>('POST /lock/toggle', body, headers);
  const read = async (headers?: Record<string, string>) =>
    (await user.call<LockResult>('GET /lock', undefined, headers)).body;
  return { ...user, toggle, read };
}

// The columns are the name, whether a Block is paired, what the start adds, what the end adds and
// the status of the end.
test.each([
  ['no Block paired', false, {}, {}, 200],
  ['the Block paired, ended without it', true, {}, {}, 409],
  ['the Block paired, another tag', true, {}, { tagId: 'bus ticket', anyTag: true }, 409],
  ['the Block paired, tapped', true, {}, block, 200],
  ['the Block paired, ends when the user says', true, { anytime: true }, {}, 200],
])('who may end a lock-in: %s', async (_case, paired, how, proof, status) => {
  const { toggle } = await account({ paired });
  const started = await toggle({ locked: true, ...how }, desktop());
  expect(started.body).toMatchObject({ locked: true, state: { shouldLock: true, manualLock: true } });
  // Without a Block there is nothing to wait for, so such a lock-in may be ended at any time even
  // if nobody asked for that.
  expect(started.body.settings.manualLockAnytime).toBe(!paired || 'anytime' in how);

  const ended = await toggle({ locked: false, ...proof });
  expect(ended.status).toBe(status);
  expect(ended.body).toMatchObject(status === 200 ? { locked: false } : { error: expect.any(String) });
});

// Without `anyTag` the alarm's tag is refused, and with it the lock ends while 'block' stays the
// account's Block. An account that has none takes the tag that ended its lock, and the answer says
// so with `paired`.
test('the Block that stops the alarms ends a lock too, and the first tag of an account becomes its Block', async () => {
  const { call, toggle } = await account({ paired: true });
  await call('POST /alarm/pair-tag', { tagId: 'bedside' });
  await toggle({ locked: true });
  expect((await toggle({ locked: false, tagId: 'bedside' })).status).toBe(409);
  const bedside = await toggle({ locked: false, tagId: 'bedside', anyTag: true });
  expect(bedside.body).toMatchObject({ locked: false, settings: { tagId: 'block' } });

  const fresh = await account();
  await fresh.toggle({ locked: true });
  const ended = await fresh.toggle({ locked: false, tagId: 'new', anyTag: true });
  expect(ended.body).toMatchObject({ locked: false, paired: true, settings: { tagId: 'new' } });
});

// In minutes from the start: the timer is set at 1 to end at 31, the pause lasts from 1 to 6, and
// the end moves to 36. Of these 36 minutes 5 were paused, which leaves the 31 minutes and 300
// seconds expected below.
test('a lock-in in progress: one start for every client, title, pause, end time, history', async () => {
  const { call, read, toggle } = await account();
  const { lockedSince } = (await toggle({ locked: true, title: ' Pitch deck ' }, desktop())).body.state;
  backend.clock.now += MINUTE;
  // Starting a lock that already holds must not restart it: `lockedSince` names the lock for every
  // client and later becomes the session's id.
  expect((await toggle({ locked: true })).body.state.lockedSince).toBe(lockedSince);
  await call('POST /v2/lock/title', { title: ' Pitch deck, again ' });

  const endsAt = new Date(backend.clock.now + 30 * MINUTE).toISOString();
  expect((await call('POST /v2/lock/timer', { endsAt })).body).toMatchObject({
    timer: { endsAt, lockedSince },
  });
  const paused = await call<LockResult>('POST /v2/lock/pause', {});
  // A pause is not an end, so both flags stay true.
  expect(paused.body.state).toMatchObject({ shouldLock: true, manualLock: true });
  backend.clock.now += 5 * MINUTE;
  // At minute 6 the pause holds the timer back, so this call must not end the lock. The session
  // below still runs to minute 36 and ends by its timer.
  await call('POST /v2/lock/timer/end');
  const resumed = await call<LockResult>('POST /v2/lock/resume');
  expect((await read(desktop())).settings).toEqual(resumed.body.settings);

  // Exactly the 30 minutes that were left at the pause. An end that equals the present moment
  // counts as passed, and the read on the next line is what carries it out.
  backend.clock.now += 30 * MINUTE;
  expect((await read(desktop())).state).toMatchObject({ shouldLock: false, manualLock: false });
  expect((await call('GET /v2/lock/timer')).body).toEqual({ timer: null, ended: true });
  expect((await call<{ sessions: LockSession[] }>('GET /v2/lock/sessions?days=2')).body.sessions).toEqual([
    expect.objectContaining({
      id: lockedSince,
      source: 'desktop',
      title: 'Pitch deck, again',
      minutes: 31,
      pausedSec: 300,
      endedBy: 'timer',
    }),
  ]);
  expect((await call('POST /v2/lock/pause')).status).toBe(409);

  // The running lock is listed behind the finished one, hence two sessions.
  await toggle({ locked: true });
  expect((await call<{ sessions: LockSession[] }>('GET /v2/lock/sessions')).body.sessions).toHaveLength(2);
});

// The numbers are how many minutes ago the phone says it began, and how many minutes ago the lock
// counts from. A 0 in the second place means that the phone's word is taken as it is.
test.each([
  ['since the phone began it', 120, 0],
  ['since the lock-in before it ended', 300, 60],
  ['for half a day at most', 24 * 60, 12 * 60],
])('a lock-in that is told late counts %s', async (_what, minutesAgo, expected) => {
  const { toggle } = await account();
  // Reads the clock when it is called, so the same number means a later time once the clock has
  // moved on.
  const ago = (minutes: number) => new Date(backend.clock.now - minutes * MINUTE).toISOString();
  // Only this row has an earlier lock. It began 300 minutes ago and ended 60 minutes ago, so the
  // new one, said to have begun 300 minutes ago as well, can count from 60 minutes ago at the
  // earliest.
  if (minutesAgo === 300) {
    await toggle({ locked: true });
    backend.clock.now += 240 * MINUTE;
    await toggle({ locked: false });
    backend.clock.now += 60 * MINUTE;
  }
  const { state } = (await toggle({ locked: true, startedAt: ago(minutesAgo) })).body;
  expect(state.lockedSince).toBe(ago(expected || minutesAgo));
});

// The routine holds from 7:00 to 9:00. At 7:30 the phone tells of a lock-in that began at 6:30,
// and it ends at 10:00.
test('a routine that begins and ends under a lock-in takes nothing from it, also when that is told late', async () => {
  const { call, toggle } = await account({ paired: true });
  const morning = { id: 'a', startMinutes: 7 * 60, endMinutes: 9 * 60 };
  await call('PATCH /lock/settings', { tzOffsetMinutes: 0, schedules: [morning] });
  // The next midnight in UTC, so that the clock moves forward. It is the phone's midnight too,
  // because the offset was set to 0.
  const midnight = Math.ceil(backend.clock.now / (24 * 60 * MINUTE)) * 24 * 60 * MINUTE;
  const at = (minutes: number) => new Date(midnight + minutes * MINUTE).toISOString();
  backend.clock.now = midnight + 450 * MINUTE;
  const { state } = (await toggle({ locked: true, startedAt: at(390) })).body;
  expect(state).toMatchObject({ manualLock: true, lockedSince: at(390) });
  backend.clock.now = midnight + 600 * MINUTE;
  await toggle({ locked: false, ...block });
  const { body } = await call<{ sessions: LockSession[] }>('GET /v2/lock/sessions');
  // Matching a list also compares its length: the half hour that the routine held before the phone
  // spoke up must leave no session of its own.
  expect(body.sessions).toMatchObject([{ startedAt: at(390), endedAt: at(600) }]);
});

// The request also names the lock, the Block and the number of emergency unlocks. Those are
// ignored without an error, while the new mode joins the default one instead of replacing the
// list.
test('a settings change touches only what it names, and never what only the backend decides', async () => {
  const { call, read } = await account({ paired: true });
  const before = (await read()).settings;
  await call('PATCH /lock/settings', {
    syncDesktop: false,
    modes: [{ id: 'gym', blockedSites: ['example.com'] }],
    manualLock: true,
    tagId: 'mine',
    emergencyUnlocksTotal: 99,
    emergencyUnlocksRemaining: 99,
  });
  const { settings, state } = await read();
  expect(state.shouldLock).toBe(false);
  expect(settings.modes.map(({ id }) => id)).toEqual(['default', 'gym']);
  // The two changed fields are evened out and all others must be equal. That includes `updatedAt`,
  // which a change sets to the present time, so the clock must stand still in this test.
  expect({ ...settings, modes: [], syncDesktop: true }).toEqual({ ...before, modes: [] });
});

// One unlock leaves 4, and four alarm stops use these up. After that both the next alarm stop and
// the next unlock are refused, and the lock holds.
test('emergency unlocks answer 200 with a reason, and alarms spend the same allowance', async () => {
  const { call, toggle } = await account({ paired: true });
  const unlock = () => call<EmergencyUnlockResult>('POST /lock/emergency-unlock');
  expect(await unlock()).toMatchObject({ status: 200, body: { ok: false, error: expect.any(String) } });

  await toggle({ locked: true });
  expect((await unlock()).body).toMatchObject({
    ok: true,
    state: { shouldLock: false, emergencyUnlocksRemaining: 4 },
  });
  for (let n = 0; n < 4; n++) await call('POST /alarm/emergency-stop', { alarmId: 'any' });
  expect((await call('POST /alarm/emergency-stop', { alarmId: 'any' })).body).toMatchObject({ ok: false });
  await toggle({ locked: true });
  expect((await unlock()).body).toMatchObject({ ok: false, state: { shouldLock: true } });
});

// Swapping or removing the Block, giving the alarms another tag and shortening the timer would
// each open the lock without the Block, so each gets a 409 while it holds.
test('a lock-in that waits for the Block has no way around it', async () => {
  const { call, read, toggle } = await account({ paired: true });
  // No lock holds yet: here the 409 is for replacing a paired Block without saying `replace`.
  expect((await call('POST /lock/pair-tag', { tagId: 'other' })).status).toBe(409);
  await toggle({ locked: true });
  expect((await call('POST /lock/pair-tag', { tagId: 'other', replace: true })).status).toBe(409);
  expect((await call('DELETE /lock/pair-tag')).status).toBe(409);
  expect((await call('POST /alarm/pair-tag', { tagId: 'other', replace: true })).status).toBe(409);
  // The Block itself may stop the alarms too, as that adds no second tag that could end the lock.
  expect((await call('POST /alarm/pair-tag', block)).status).toBe(200);

  const endIn = (minutes: number) => new Date(backend.clock.now + minutes * MINUTE).toISOString();
  expect((await call('POST /v2/lock/timer', { endsAt: endIn(60) })).status).toBe(200);
  backend.clock.now += 10 * MINUTE;
  // The timer still has 50 minutes to go, and this would cut them to 1.
  expect((await call('POST /v2/lock/timer', { endsAt: endIn(1) })).status).toBe(409);
  await toggle({ locked: false, ...block });
  expect((await call('POST /lock/pair-tag', { tagId: 'other', replace: true })).status).toBe(200);
  await call('DELETE /lock/pair-tag');
  expect((await read()).settings.tagId).toBeUndefined();
});

// 'mac-1' is seen again before 'mac-3' comes, so 'mac-2' is the one seen longest ago and is
// dropped. That shows at the end: with 'mac-3' and 'mac-1' unlinked, no computer is left.
test('an account keeps the two computers that it saw last, and knows which are awake', async () => {
  const { call, read } = await account();
  expect((await read()).state).toMatchObject({ desktopLinked: false, desktopActive: false });
  for (const id of ['mac-1', 'mac-2', 'mac-1', 'mac-3']) {
    backend.clock.now += MINUTE;
    await read(desktop(id));
  }
  // Nine minutes after the last visit a computer still counts as active, at ten it no longer does.
  // The reads in between carry no computer headers, so they do not extend this.
  backend.clock.now += 9 * MINUTE;
  expect((await read()).state).toMatchObject({ desktopLinked: true, desktopActive: true });
  backend.clock.now += MINUTE;
  expect((await read()).state).toMatchObject({ desktopLinked: true, desktopActive: false });

  await call('POST /computers/unlink', {}, desktop('mac-3'));
  expect((await read()).state.desktopLinked).toBe(true);
  await call('POST /computers/unlink', {}, desktop('mac-1'));
  expect((await read()).state.desktopLinked).toBe(false);
});

// Locked from 22:30 to 00:55 with a pause from 00:05 to 00:45. The first day has its 90 minutes up
// to midnight. The second has 5 before the pause and 10 after it, and none of the 40 paused
// minutes is taken from the first day.
test('a pause takes its minutes from the day on which it was', async () => {
  const { call, toggle } = await account();
  await call('PATCH /lock/settings', { tzOffsetMinutes: 0 });
  backend.clock.now = Date.parse('2026-07-01T22:30:00.000Z');
  await toggle({ locked: true, anytime: true });
  backend.clock.now += 95 * MINUTE;
  await call('POST /v2/lock/pause', {});
  const days = async () => (await call<LockStats>('GET /v2/lock/stats')).body.month.days.slice(0, 2);
  backend.clock.now += 40 * MINUTE;
  expect(await days()).toEqual([90, 5]);
  await call('POST /v2/lock/resume');
  backend.clock.now += 10 * MINUTE;
  await toggle({ locked: false });
  expect(await days()).toEqual([90, 15]);
});

// Locked at 22:30 and paused from 22:55 until the next morning, so just the first day counts. The
// result must be the same while the pause lasts and once the lock has ended.
test('a day that was only paused is none of the days in a row', async () => {
  const { call, toggle } = await account();
  await call('PATCH /lock/settings', { tzOffsetMinutes: 0 });
  backend.clock.now = Date.parse('2026-07-01T22:30:00.000Z');
  await toggle({ locked: true, anytime: true });
  backend.clock.now += 25 * MINUTE;
  await call('POST /v2/lock/pause', {});
  // The extra 300 milliseconds keep the pause from being a whole number of seconds. Such a
  // remainder must not pass for locked time and make this a second day in a row.
  backend.clock.now = Date.parse('2026-07-02T07:00:00.300Z');
  const today = async () => (await call<LockStats>('GET /v2/lock/stats')).body;
  expect(await today()).toMatchObject({ todayMinutes: 0, streakDays: 1 });
  await toggle({ locked: false });
  expect(await today()).toMatchObject({ todayMinutes: 0, streakDays: 1 });
});

// At two hours ahead of UTC the lock runs from 23:30 on 30 June to 01:00 on 1 July. July gets 60
// of the 90 minutes, yet the longest lock is given whole. The last reads happen on 2 July, and a
// day without a lock so far does not break the two days in a row.
test('statistics count a lock past midnight on both days, on the phone’s calendar', async () => {
  const { call, toggle } = await account({ paired: true });
  await call('PATCH /lock/settings', { tzOffsetMinutes: 120 });
  backend.clock.now = Date.parse('2026-06-30T21:30:00.000Z');
  await toggle({ locked: true });
  backend.clock.now += 90 * MINUTE;
  await toggle({ locked: false, ...block });
  backend.clock.now += 24 * 60 * MINUTE;

  const { body } = await call<LockStats>('GET /v2/lock/stats?range=month');
  expect(body).toMatchObject({
    todayMinutes: 0,
    totalMinutes: 60,
    sessions: 1,
    longestMinutes: 90,
    streakDays: 2,
  });
  expect(body.month).toMatchObject({ year: 2026, month: 7 });
  expect(body.month.days.slice(0, 2)).toEqual([60, 0]);
  expect((await call<LockStats>('GET /v2/lock/stats?range=year')).body).toMatchObject({
    totalMinutes: 90,
    sessions: 1,
    verified: 1,
    longestMinutes: 90,
  });
});

// Midnight in New York was at 05:00 UTC that night, as the clocks went forward only at 2 am. Up to
// 10:00 UTC that makes 300 minutes for the 14th. With the offset that holds at the end, midnight
// would fall at 04:00 UTC, and the first row would give 60 and 360 instead.
test.each([
  ['10 pm', '2027-03-14T03:00:00.000Z', [120, 300]],
  ['half past 11 pm', '2027-03-14T04:30:00.000Z', [30, 300]],
])('a night whose clocks change counts by the midnight that there was, from %s', async (_, start, days) => {
  backend.clock.now = Date.parse(start);
  const { call, toggle } = await account({ paired: true });
  const zone = (tzOffsetMinutes: number) =>
    call('PATCH /lock/settings', {
      tzOffsetMinutes,
      timeZone: { name: 'America/New_York', isPhones: true },
    });
  await zone(-300);
  await toggle({ locked: true });
  backend.clock.now = Date.parse('2027-03-14T10:00:00.000Z');
  await zone(-240);
  await toggle({ locked: false, ...block });
  const { body } = await call<LockStats>('GET /v2/lock/stats?range=month');
  expect(body.month.days.slice(12, 14)).toEqual(days);
});

// The locks begin at 00:15 on the 23rd, 24th and 25th, two hours ahead of UTC. Counted with the
// later offset of one hour they would begin at 23:15 on the days before. Each finished lock keeps
// the offset of its own time, so they stay where they were.
test('a day that has passed keeps its locks when the clocks change or the phone flies away', async () => {
  backend.clock.now = Date.parse('2026-10-22T12:00:00.000Z');
  const { call, toggle } = await account({ paired: true });
  await call('PATCH /lock/settings', { tzOffsetMinutes: 120 });
  // A quarter past midnight, on the last three nights of summer time.
  for (const night of ['2026-10-22', '2026-10-23', '2026-10-24']) {
    backend.clock.now = Date.parse(`${night}T22:15:00.000Z`);
    await toggle({ locked: true });
    backend.clock.now += 30 * MINUTE;
    await toggle({ locked: false, ...block });
  }
  backend.clock.now += 8 * 60 * MINUTE;
  await call('PATCH /lock/settings', { tzOffsetMinutes: 60 });
  const { body } = await call<LockStats>('GET /v2/lock/stats?range=month');
  expect(body).toMatchObject({ todayMinutes: 30, streakDays: 3 });
  expect(body.month.days.slice(21, 25)).toEqual([0, 30, 30, 30]);
});

// The first answer shows the options with defaults filled in, the list at the end just what was
// set. The refused 6 leaves no trace there. A mode need not be among the account's modes to have
// options.
test('the options of a mode are merged over their defaults', async () => {
  const { call } = await account();
  await call('PUT /v2/lock/mode-options/my%20mode', { strict: true });
  const { body } = await call('PUT /v2/lock/mode-options/my%20mode', { breaksPerDay: 0 });
  expect(body).toEqual({ options: { breaksPerDay: 0, strict: true, liveActivity: true, postToSquad: true } });
  expect((await call('PUT /v2/lock/mode-options/x', { breaksPerDay: 6 })).status).toBe(400);
  await call('PUT /v2/lock/mode-options/x', { strict: false });
  expect((await call('GET /v2/lock/mode-options')).body).toEqual({
    options: { 'my mode': { strict: true, breaksPerDay: 0 }, x: { strict: false } },
  });
});

test('the phone hears when a computer has closed the sites, and when it has opened them', async () => {
  const { read } = await account();
  const tells = (blocks: string) => read({ ...desktop(), 'x-brovik-computer-blocks': blocks });
  // Asks as the phone does, without computer headers, so the question itself reports nothing about
  // a computer.
  const heard = async () => (await read()).state?.desktopBlocking;
  await tells('no');
  expect(await heard()).toBe(false);
  await tells('yes');
  // Not every request of the computer says so.
  await read(desktop());
  expect(await heard()).toBe(true);
  await tells('no');
  expect(await heard()).toBe(false);
});
