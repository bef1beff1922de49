/*
 * Drives the app's account and lock store in real browser pages against a test backend. Each
 * device has storage of its own, and starting it again stands for a reload, so a test can tell
 * what was kept from what was only in memory. Actions go through the page, and the state is read
 * back from there. Time is moved by hand on the backend's clock, and a page learns of it at its
 * next start or refresh.
 */
import { afterAll, beforeAll, beforeEach, expect, test } from 'vitest';
import { startTestBackend } from '../backend/src/test-backend';
import { IN_INDIA, india } from './india';
import { openStorePages, type StorePage } from './store-page';

let backend: Awaited<ReturnType<typeof startTestBackend>>;
let pages: Awaited<ReturnType<typeof openStorePages>>;

beforeAll(async () => {
  backend = await startTestBackend();
  pages = await openStorePages(backend.url);
});
// The tests push the shared clock ahead, by more than a token's lifetime in one case, so each
// begins again at the real time.
beforeEach(() => {
  backend.clock.now = Date.now();
});
afterAll(async () => {
  // Either may be undefined if the setup failed halfway, and closing must not hide that first
  // error.
  await pages?.close();
  await backend?.close();
});

/**
 * Counts up so that each call gives a number without an account; tests on the one backend would
 * otherwise sign in to each other's.
 */
let lastPhone = 5_550_100_000;
const newPhone = () => String(lastPhone++);

async function signIn({ act }: StorePage, phone: string) {
  // The test backend hands the code back in its answer, so no message has to be read.
  const { devCode } = await act<{ devCode: string }>('phoneStart', phone);
  await act('phoneVerify', phone, devCode);
}

test('an account on a device: sign in, reload, backend away, sign out, another account', async () => {
  const { context, start } = await pages.device();
  let app = await start();
  expect(await app.state()).toMatchObject({ ready: true, online: true, userId: null });

  await signIn(app, newPhone());
  await app.act('saveProfile', { name: 'Ann Lee' });
  await app.act('refresh');
  const { userId } = await app.state();
  expect(userId).toBeTruthy();

  app = await start();
  expect(await app.state()).toMatchObject({ online: true, userId, lockSettings: { userId } });
  // Spreading copies the stored entries into a plain object that can leave the page as text.
  // Neither a token nor a device id may be readable in it.
  const plain = await app.page.evaluate(() => JSON.stringify({ ...localStorage }));
  expect(plain).not.toMatch(/token|deviceId/i);

  // Cuts the page off from the backend alone. The start that follows must take the user and the
  // name from what the device kept, and mustn't treat a failed call as a sign-out.
  await context.route(`${backend.url}/**`, (route) => route.abort());
  app = await start();
  expect(await app.state()).toMatchObject({ online: false, userId, profile: { name: 'Ann Lee' } });
  await context.unroute(`${backend.url}/**`);
  app = await start();
  expect(await app.state()).toMatchObject({ online: true, userId });

  await app.act('signOut');
  // Started again after signing out, to see that the stored copy is gone too and not just the
  // state in memory.
  app = await start();
  expect(await app.state()).toMatchObject({ userId: null, profile: null, sessionExpired: false });
  await signIn(app, newPhone());
  const next = await app.state();
  expect(next.userId).not.toBe(userId);
  // Searches the whole state, so a leftover of the first account shows up in whatever field it
  // sits.
  expect(JSON.stringify(next)).not.toMatch(/Ann Lee/);
});

test('a session that grows old is renewed, and one that ran out is recovered', async () => {
  const { start } = await pages.device();
  let app = await start();
  await signIn(app, newPhone());
  const { userId } = await app.state();
  const first = await app.token();
  const day = 24 * 60 * 60_000;
  // The token's middle part holds its expiry in seconds. It is compared with the backend's clock,
  // which issued it, to get the lifetime in milliseconds.
  const lifetime = JSON.parse(atob(first.split('.')[1] ?? '')).exp * 1000 - backend.clock.now;

  // At 70% of its lifetime the token still works, but the next start must already trade it for a
  // new one.
  backend.clock.now += lifetime * 0.7;
  app = await start();
  const second = await app.token();
  expect(second).not.toBe(first);

  // The second token was issued at the current clock, so a whole lifetime and a day more puts it
  // past its end. The same user must come back without signing in again.
  backend.clock.now += lifetime + day;
  app = await start();
  expect(await app.state()).toMatchObject({ userId, sessionExpired: false });
});

test('two devices change one lock: quick edits last, a lock-in shows on both', async () => {
  const phone = newPhone();
  const [one, two] = await Promise.all([pages.device(), pages.device()]).then((devices) =>
    Promise.all(devices.map(({ start }) => start())),
  );
  if (!one || !two) throw new Error('No pages.');
  await signIn(one, phone);
  await signIn(two, phone);

  const mode = (id: string) => ({
    id,
    name: id,
    blockMode: 'blocklist',
    androidPackages: [],
    iosSelectionActive: false,
    blockedSites: [],
    blockedServiceIds: [],
    desktopExemptSites: [],
    macApps: [],
  });
  // Both saves start before either is answered. If each sent a list made from the same old state,
  // the later one would wipe out the other's mode.
  await Promise.all([one.act('saveMode', mode('work')), one.act('saveMode', mode('sleep'))]);
  await two.act('refreshLock');
  const { lockSettings } = (await two.state()) as { lockSettings: { modes: { id: string }[] } };
  expect(lockSettings.modes.map(({ id }) => id)).toEqual(['default', 'work', 'sleep']);

  await two.act('setActiveMode', 'work');
  // Locked on one device and released on the other, with a refresh on the opposite side each time,
  // so both directions are covered.
  expect(await two.act('toggleLock', true, undefined, true)).toMatchObject({ ok: true });
  await one.act('refreshLock');
  expect(await one.state()).toMatchObject({
    lockState: { shouldLock: true, manualLock: true, activeModeId: 'work' },
  });
  expect(await one.act('emergencyUnlock')).toMatchObject({ ok: true });
  await two.act('refreshLock');
  // One unlock was used, which leaves 4 of 5.
  expect(await two.state()).toMatchObject({ lockState: { shouldLock: false, emergencyUnlocksRemaining: 4 } });
});

test('a lock-in is named, paused and resumed, and ends when its time is up', async () => {
  const app = await (await pages.device()).start();
  await signIn(app, newPhone());
  const minutes = (count: number) => count * 60_000;
  const start = backend.clock.now;
  const endsAt = new Date(start + minutes(60)).toISOString();
  await app.act('toggleLock', true);
  await app.act('setTimer', endsAt);
  await app.act('title', 'Write the report');
  // Paused at minute 0 and resumed at minute 10, which makes a pause of 600 seconds and moves the
  // end from minute 60 to 70. The lock-in counts as locked during the pause as well.
  await app.act('pause');
  expect(await app.state()).toMatchObject({
    lockSettings: { manualLockTitle: 'Write the report' },
    lockState: { shouldLock: true },
  });

  backend.clock.now += minutes(10);
  await app.act('resume');
  // Minute 65 lies past the first end but before the new one, so a pause that wasn't added would
  // show here as an unlocked state.
  backend.clock.now = start + minutes(65);
  await app.act('refreshLock');
  expect(await app.state()).toMatchObject({
    lockSettings: { manualLockPauses: [{ sec: 600 }] },
    lockState: { shouldLock: true, endsAt: new Date(start + minutes(70)).toISOString() },
  });

  backend.clock.now = start + minutes(71);
  await app.act('refreshLock');
  expect(await app.state()).toMatchObject({ lockState: { shouldLock: false, manualLock: false } });
});

test('a routine locks past midnight in the device’s own time zone', async () => {
  const app = await (await pages.device(IN_INDIA)).start();
  await signIn(app, newPhone());
  await app.act('refreshLock');
  const start = backend.clock.now;
  // An hour on India's clock, on a day counted from the start of the test.
  const at = (day: number, hour: number) => india.onDay(start, day, hour * 60);
  // The end, minute 360, is smaller than the start, minute 1320, so the routine runs into the next
  // morning. Only the weekday on which it starts is listed.
  const night = {
    id: 'night',
    modeId: 'default',
    days: [india.weekday(at(1, 22))],
    startMinutes: 22 * 60,
    endMinutes: 6 * 60,
    enabled: true,
  };
  await app.act('saveSchedule', night);
  const locks: unknown[] = [];
  // In turn: an hour before the start, within the first evening, the next morning before the end,
  // an hour after it, and the next evening, whose weekday isn't listed.
  for (const now of [at(1, 21), at(1, 23), at(2, 5), at(2, 7), at(2, 23)]) {
    backend.clock.now = now;
    await app.act('refreshLock');
    const { lockState } = (await app.state()) as { lockState: { shouldLock: boolean; routineId?: string } };
    // Gives false or the routine's id, so a lock that came from something else wouldn't pass.
    locks.push(lockState.shouldLock && lockState.routineId);
  }
  expect(locks).toEqual([false, 'night', 'night', false, false]);
});
