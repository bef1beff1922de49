/*
 * Plays an evening with a phone and a linked computer on one account, and checks that a lock holds
 * until it is over and then frees them. `start` signs the app in and gives the handles with which
 * a test begins locks, moves the clock and cuts connections. The table of cases runs through one
 * shared test under each mix of connections; the tests after it cover places, signing out,
 * deletion and the routines that the system itself keeps. The fake phone and `computer` are shared
 * by the whole module, so the phone is reset before each test and the computer in `start`.
 */
import { LockModeSchema, type LockSchedule, LockScheduleSchema } from '@brovik/shared';
import { afterEach, beforeEach, describe, expect, onTestFinished, test, vi } from 'vitest';

import { createLockReader } from '../../../../app/src/enforcement/lock-reader';
import { DEFAULTS } from '../../../../app/src/store';
import { accountRoutes, lockOf } from '../../test/account';
import { fakeBackend } from '../../test/fake-backend';
import * as fakePhone from '../../test/fake-phone';
import { restartApp, signedInApp } from '../../test/fresh-app';
import { lockBackend } from '../../test/lock-backend';

vi.mock('@/native/app-blocker', () => fakePhone);
vi.mock('@/native/geofences', () => fakePhone);
vi.mock('@/native/location', () => fakePhone);

/** What the linked computer is answered; nothing while it has no connection. */
const computer = vi.hoisted(() => ({ asks: (): object => ({}), away: false }));
// Vitest lifts this mock above the imports, hence the hoisted `computer`. Its fields are read at
// each call, so a test can swap the answer or cut the connection at any time.
vi.mock('../../../../app/src/enforcement/lock-poll', () => ({
  fetchLockState: async () => (computer.away ? { error: 'Offline' } : computer.asks()),
}));

const { phone, carryTo } = fakePhone;
const gym = { latitude: 52, longitude: 0 };

beforeEach(() => {
  fakePhone.resetPhone();
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  // It is 20:00 on 1 June, as months count from 0. Only `Date` is faked: timers run for real,
  // which the short wait in `blockedAt` needs.
  vi.useFakeTimers({ toFake: ['Date'], now: new Date(2026, 5, 1, 20) });
});
afterEach(() => {
  vi.useRealTimers();
});

/**
 * From minute 1260 to minute 1380 of the day, so 21:00 to 23:00, an hour after the tests start.
 */
const evening = LockScheduleSchema.parse({ id: 'tv', startMinutes: 21 * 60, endMinutes: 23 * 60 });

/** A phone of an account with a Block, at eight in the evening. */
async function start(schedules: LockSchedule[] = []) {
  const account = lockBackend('ann');
  account.change((lock) => ({
    ...lock,
    settings: { ...lock.settings, ...lockOf('ann').settings, tagId: 'block', schedules },
  }));
  const backend = fakeBackend({ ...accountRoutes('ann'), ...account.routes });
  let app = await signedInApp();
  // A function and no constant, since `restart` puts another app in place of this one.
  const here = () => app.useStore.getState();
  // The computer asks the account directly and not through `backend`, so that either device can be
  // offline alone.
  Object.assign(computer, { asks: () => account.change(), away: false });
  const computerLock = createLockReader('/nowhere/last-lock.json', () => Date.now() / 1000);
  let isComputerClosed = false;
  return {
    account,
    backend,
    here,
    begin: (begun: Parameters<typeof app.beginLockIn>[0]) => app.beginLockIn(begun),
    // A timed lock-in is an open one that gets its end afterwards: 25 minutes from 20:00 end it at
    // 20:25.
    lockInFor: async (minutes: number) => {
      await here().toggleLock(true);
      await app.endLockInAfter(minutes);
    },
    async restart() {
      app = await restartApp();
      await here().bootstrap();
    },
    /** Who is blocked at that time: the phone, and the computer. */
    async blockedAt(time: string) {
      // Asking has effects: it sets the clock to that time of 1 June and lets both devices read.
      // The routine cases therefore begin with a mere question for 21:00.
      const [hour, minute] = time.split(':').map(Number);
      vi.setSystemTime(new Date(2026, 5, 1, hour, minute));
      await here().refreshLock();
      // The phone's own blocker comes last.
      await new Promise((done) => setTimeout(done, 5));
      const { state } = await computerLock.read({ ...DEFAULTS, token: 'a.b.c' });
      // When the reader gives no state, the computer stays as it last was.
      isComputerClosed = state?.shouldLock ?? isComputerClosed;
      return [phone.closed !== '' || phone.blocked.size > 0, isComputerClosed];
    },
  };
}
type Evening = Awaited<ReturnType<typeof start>>;

const endsWithBlock = (evening: Evening) => evening.here().toggleLock(false, 'block');
const endsElsewhere = ({ account }: Evening) => account.toggle({ locked: false, tagId: 'block' });
/**
 * Time alone ends these. The shared test compares with this very function to know them, so a case
 * that time ends must use it and not an empty function of its own.
 */
const ends = () => {};

type Case = {
  routines?: LockSchedule[];
  begin: (evening: Evening) => unknown;
  /** The connection is lost before it begins. */
  beginsAway?: boolean;
  /** Its last minute, in which it is ended where time doesn't do it. */
  last: string;
  end: (evening: Evening) => unknown;
  /** Who is still blocked when the phone has no connection: phone and computer. */
  awayAfter?: [boolean, boolean];
};

const cases: [string, Case][] = [
  ['a timed lock-in', { begin: ({ lockInFor }) => lockInFor(25), last: '20:24', end: ends }],
  [
    'a timed lock-in that the computer began',
    {
      async begin({ account, here }) {
        account.toggle({ locked: true }, true);
        await account.routes['POST /v2/lock/timer']({
          body: { endsAt: new Date(2026, 5, 1, 20, 25).toISOString() },
        } as never);
        // The lock was made at the account, behind the app's back, so the phone learns of it only
        // by reading.
        await here().refreshLock();
      },
      last: '20:24',
      end: ends,
    },
  ],
  [
    'an open lock-in that its Block ends here',
    {
      // Offline, the Block still frees the phone it is held to, but the account hears nothing of
      // it and the computer stays blocked: false, true.
      begin: ({ here }) => here().toggleLock(true),
      last: '20:24',
      end: endsWithBlock,
      awayAfter: [false, true],
    },
  ],
  [
    'an open lock-in that the second phone ends',
    {
      // The other way round: the account knows of the end and tells the computer, while an offline
      // phone can't hear of it.
      begin: ({ here }) => here().toggleLock(true),
      last: '20:24',
      end: endsElsewhere,
      awayAfter: [true, false],
    },
  ],
  [
    'an open lock-in that the computer began and its Block ends here',
    {
      async begin({ account, here }) {
        account.toggle({ locked: true }, true);
        await here().refreshLock();
      },
      last: '20:24',
      end: endsWithBlock,
      awayAfter: [false, true],
    },
  ],
  [
    'a routine',
    {
      routines: [evening],
      begin: ({ blockedAt }) => blockedAt('21:00'),
      beginsAway: true,
      last: '22:59',
      end: ends,
    },
  ],
  [
    'a routine that the Block ends',
    {
      routines: [evening],
      // At 21:30 the routine would go on until 23:00, so the phone must remember that its Block
      // ended it early.
      begin: ({ blockedAt }) => blockedAt('21:00'),
      beginsAway: true,
      last: '21:30',
      end: endsWithBlock,
      awayAfter: [false, true],
    },
  ],
  [
    'the lock-in after an alarm',
    {
      async begin({ begin, here }) {
        await begin({ modeId: 'default', tagId: 'block', startedAt: new Date().toISOString() });
        await here().refreshLock();
      },
      last: '20:24',
      end: endsWithBlock,
      awayAfter: [false, true],
    },
  ],
];

const places = [
  { isAway: false, isComputerAway: false },
  { isAway: true, isComputerAway: false },
  { isAway: false, isComputerAway: true },
  { isAway: true, isComputerAway: true },
];

// Eight cases in four mixes of connections make 32 runs.
test.each(cases.flatMap(([name, one]) => places.map((place) => ({ name, one, ...place }))))(
  '$name frees every device when it is over and none before; phone offline: $isAway, computer: $isComputerAway',
  async ({ one, isAway, isComputerAway }) => {
    const evening = await start(one.routines);
    expect(await evening.blockedAt('20:00')).toEqual([false, false]);
    // Only cases that need no word from the backend to begin may start offline. The routine was
    // already read at 20:00, with the connection still there.
    evening.backend.away = isAway && one.beginsAway === true;
    await one.begin(evening);
    evening.backend.away = isAway;
    // The computer is cut off only after this, so it has seen the lock before it has to judge
    // alone whether it is over.
    expect(await evening.blockedAt(one.last)).toEqual([true, true]);
    computer.away = isComputerAway;

    await one.end(evening);
    // The minute after the last one: "20:24" gives "20:25", and "22:59" reaches 60 and gives
    // "23:00".
    const minute = Number(one.last.slice(3)) + 1;
    const next =
      minute === 60 ? `${Number(one.last.slice(0, 2)) + 1}:00` : `${one.last.slice(0, 3)}${minute}`;
    // `awayAfter` counts only while the phone is offline; with a connection both devices are
    // expected to be free.
    const [phoneAfter, computerAfter] = (isAway && one.awayAfter) || [false, false];
    // Only time tells a computer without a connection that a lock is over.
    const after = [phoneAfter, isComputerAway ? one.end !== ends : computerAfter];
    expect(await evening.blockedAt(next)).toEqual(after);
    // Three days later without a connection the app is opened anew.
    await evening.restart();
    evening.backend.away = computer.away = false;
    // With both back online, an end that only one side knew has to reach the other. The phone
    // reads first in `blockedAt`, so the computer already finds what the phone had to tell.
    expect(await evening.blockedAt(next)).toEqual([false, false]);
  },
);

test.each([false, true])(
  'a place blocks from arriving until leaving; without a connection: %s',
  async (isAway) => {
    const { definePlaceTask } = await import('@/focus/places/place-task');
    definePlaceTask();
    const { blockedAt, backend } = await start();
    phone.circles = [{ id: 'gym', radiusM: 150, ...gym }];
    backend.away = isAway;
    await carryTo(gym);
    // A place blocks the phone alone; the computer stays free throughout.
    expect(await blockedAt('20:30')).toEqual([true, false]);
    // Two degrees of latitude are some 220 km, far outside the circle of 150 m.
    await carryTo({ latitude: 50, longitude: 0 });
    expect(await blockedAt('20:31')).toEqual([false, false]);
  },
);

test('a lock that ended days ago frees a phone that is opened without a connection', async () => {
  const { lockInFor, backend, restart, here } = await start();
  await lockInFor(25);
  // The blocker follows the store with a delay. Without this wait the phone might not be closed
  // yet, and being free later would prove nothing.
  await vi.waitFor(() => expect(phone.closed).toBe('default'));
  backend.away = true;
  vi.setSystemTime(new Date(2026, 5, 4, 20));
  await restart();
  await vi.waitFor(() => expect(phone.closed).toBe(''));
  expect(here().lockState).toMatchObject({ shouldLock: false, manualLock: false });
});

describe('who signs out during a lock', () => {
  // The columns are the name, the routines, a minute at which the lock must still hold, how it
  // begins and when it ends. The open lock-in has no end to check.
  test.each<[string, LockSchedule[], string, (evening: Evening) => unknown, string | undefined]>([
    ['a timed lock-in', [], '20:24', ({ lockInFor }) => lockInFor(25), '20:25'],
    ['a routine', [evening], '22:59', ({ blockedAt }) => blockedAt('21:00'), '23:00'],
    ['an open lock-in', [], '23:59', ({ here }) => here().toggleLock(true), undefined],
  ])('stays blocked until its end: %s', async (_, routines, last, begin, end) => {
    const now = await start(routines);
    await begin(now);
    await now.here().signOut();
    expect(await now.blockedAt(last)).toEqual([true, true]);
    await now.restart();
    expect(phone.closed).not.toBe('');
    if (end) expect((await now.blockedAt(end))[0]).toBe(false);
    // Nothing may stay registered with the system, or the routine would lock the phone again with
    // nobody signed in.
    expect(phone.routines).toEqual([]);
  });

  test('is free as soon as somebody signs in', async () => {
    const { backend, here } = await start();
    await here().toggleLock(true);
    await here().signOut();
    expect(phone.closed).toBe('default');
    // From here the backend answers for another account, so it is bob's sign-in that frees the
    // phone and not an end of ann's lock.
    Object.assign(backend.routes, accountRoutes('bob'), { '/lock': lockOf('bob') });
    await here().phoneVerify('5550101', '123456');
    await vi.waitFor(() => expect(phone.closed).toBe(''));
  });

  test('has nothing blocked once the account is deleted', async () => {
    const { backend, here } = await start([evening]);
    await here().toggleLock(true);
    backend.routes['DELETE /me'] = {};
    await here().deleteAccount();
    // Checked without waiting: the phone has to be free by the time `deleteAccount` resolves.
    expect([phone.closed, phone.routines]).toEqual(['', []]);
  });
});

test('the system knows the next routines, and on Android their apps: it locks also while the app is closed', async () => {
  const { AppBlocker } = fakePhone;
  // The fake blocker is shared with the other tests, so its style is put back.
  onTestFinished(() => void Object.assign(AppBlocker, { selectionStyle: 'system-picker' }));
  AppBlocker.selectionStyle = 'app-list';
  // Switched off, this routine must not reach the system, which is why only "night" is expected
  // below.
  const { here } = await start([{ ...evening, enabled: false }]);
  const mode = LockModeSchema.parse({ id: 'deep', androidPackages: ['com.chat'] });
  await here().saveMode(mode);
  await here().saveSchedule({ ...evening, id: 'night', modeId: 'deep' });
  await vi.waitFor(() =>
    expect([phone.routines.map(({ id }) => id), phone.apps]).toEqual([['night'], ['com.chat']]),
  );
  // The routine isn't saved again here: a change to its mode's apps has to reach the system by
  // itself.
  await here().changeMode('deep', () => ({ androidPackages: ['com.mail'] }));
  await vi.waitFor(() => expect(phone.apps).toEqual(['com.mail']));
});

test("an emergency unlock holds back the system's own routines", async () => {
  const { here, backend } = await start([evening]);
  // The unlock runs half an hour into the routine that starts at 21:00, so the system has to hold
  // "tv" back.
  const activeUnlockUntil = new Date(2026, 5, 1, 21, 30).toISOString();
  backend.routes['/lock'] = lockOf('ann', { schedules: [evening] }, { activeUnlockUntil });
  await here().refreshLock();
  await vi.waitFor(() => expect(phone.snoozed).toEqual(['tv']));
});
