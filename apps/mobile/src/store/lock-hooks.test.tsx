/*
 * Drives the lock hooks against a fake backend on a fake clock and checks what they answer and
 * which requests they send. A test mounts a hook, moves the clock, swaps the backend's routes or
 * the store's state in between, and reads the hook's latest answer. React draws on the real clock
 * while the hooks' timers and dates follow the fake one, so a step takes effect only once the
 * clock has been moved and React has had its turns. Routes are looked up by path when a request
 * comes, so a swapped one counts from the next request on.
 */
import { renderHook } from '@testing-library/react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';

import { markTokenResolved } from '@/api/req';

import { lockOf } from '../../test/account';
import { fakeBackend, lateAnswer, refuse } from '../../test/fake-backend';
import { useStore } from './app-store';
import { useLockStats, useLockTimer, useModeOptions } from './lock-hooks';

// Vitest lifts this above the imports, so the hooks loaded there already get the replaced router.
vi.mock('expo-router', () => import('../../test/focused-screen'));

beforeEach(() => {
  vi.useFakeTimers({ toFake: ['Date', 'setTimeout', 'clearTimeout', 'setInterval', 'clearInterval'] });
  markTokenResolved();
});
afterEach(() => vi.useRealTimers());

/** Mounts a hook and gives what it answered last. */
function use<T>(hook: () => T) {
  let answer: T;
  renderHook(() => {
    answer = hook();
  });
  return () => answer;
}

/**
 * Taken while the module loads, before `beforeEach` puts the fake clock in. With the faked one,
 * `draw` would wait for a clock that nobody moves.
 */
const realTimeout = setTimeout;

/** Lets React draw by itself, as in the app. It takes a few turns of the real clock. */
async function draw() {
  // With the flag on, React expects updates to be wrapped in `act`. Here they come from timers and
  // answers, outside of it.
  vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', false);
  for (let turn = 0; turn < 10; turn++) await new Promise((next) => realTimeout(next, 1));
}

/**
 * Draws first, so that effects have set their timers before the clock moves, and again afterwards,
 * so that the new answer can be read. `wait(0)` moves no time but lets pending answers through.
 */
async function wait(ms: number) {
  await draw();
  await vi.advanceTimersByTimeAsync(ms);
  await draw();
}
const inMinutes = (count: number) => new Date(Date.now() + count * 60_000).toISOString();

function timerBackend() {
  const timer = (endsAt: string) => ({ timer: { endsAt, lockedSince: inMinutes(0), setAt: inMinutes(0) } });
  // The end is accepted, yet the timer route goes on giving the same end time until `endNow` or a
  // test changes it.
  const backend = fakeBackend({ '/v2/lock/timer': timer(inMinutes(60)), 'POST /v2/lock/timer/end': {} });
  const ends = () => backend.requests.filter(({ path }) => path === '/v2/lock/timer/end').length;
  return { backend, ends, timer };
}

/** From now on the backend agrees that the time is up. */
function endNow({ routes }: ReturnType<typeof fakeBackend>) {
  routes['POST /v2/lock/timer/end'] = () => {
    // Changed within the answer to the end, because the hook reads the timer again right after
    // that answer.
    routes['/v2/lock/timer'] = { timer: null };
    return {};
  };
}

test('a lock-in is ended when its time is up, and again when the backend was away', async () => {
  const { backend, ends } = timerBackend();
  const lockTimer = use(() => useLockTimer(true));
  await wait(60 * 60_000);
  // The hook adds `END_DELAY_MS` to the end time, so at exactly 60 minutes nothing has been sent
  // yet.
  expect(ends()).toBe(0);
  backend.routes['POST /v2/lock/timer/end'] = refuse(503);
  await wait(250);
  expect(ends()).toBe(1);
  endNow(backend);
  // A refused end is not repeated directly: after 5 seconds the timer is read, and the timer
  // object that arrives sets off the next end. Hence the further 250 ms below.
  await wait(5000);
  await wait(250);
  expect(ends()).toBe(2);
  expect(lockTimer().timer).toBeNull();
});

test('on a device whose clock runs ahead the end time stays until the backend has reached it', async () => {
  const { backend, ends } = timerBackend();
  const lockTimer = use(() => useLockTimer(true));
  await wait(60 * 60_000 + 250);
  expect(ends()).toBe(1);
  expect(lockTimer().timer).not.toBeNull();
  // The end was accepted but the same end time came back, so the hook waits 5 seconds plus its
  // delay before it sends again. 4 seconds are too few; with the 1.5 below it is 5.5.
  await wait(4000);
  expect(ends()).toBe(1);
  endNow(backend);
  await wait(1500);
  await wait(0);
  expect([ends(), lockTimer().timer]).toEqual([2, null]);
});

test('the end time shows again after a pause, though the first reading fails', async () => {
  const { backend, timer } = timerBackend();
  const { settings } = lockOf('ann');
  useStore.setState({ lockSettings: { ...settings, manualLockPausedAt: inMinutes(0) } });
  const lockTimer = use(() => useLockTimer(true));
  await wait(0);
  backend.routes['/v2/lock/timer'] = refuse(503);
  // Resuming makes a new stretch, and the hook's effect reads once for it. That reading is the one
  // refused here.
  useStore.setState({ lockSettings: settings });
  await wait(0);
  const resumed = timer(inMinutes(90));
  backend.routes['/v2/lock/timer'] = resumed;
  await wait(5000);
  expect(lockTimer().timer).toEqual(resumed.timer);
});

test('a paused lock-in is not ended at its old end', async () => {
  const { backend, ends, timer } = timerBackend();
  const { settings } = lockOf('ann');
  use(() => useLockTimer(true));
  await wait(0);
  useStore.setState({ lockSettings: { ...settings, manualLockPausedAt: inMinutes(0) } });
  // Runs past the old end at 60 minutes. The pause must have cleared the timeout that was set for
  // it.
  await wait(70 * 60_000);
  expect(ends()).toBe(0);
  backend.routes['/v2/lock/timer'] = timer(inMinutes(60));
  useStore.setState({ lockSettings: settings });
  await wait(59 * 60_000);
  expect(ends()).toBe(0);
  await wait(61_000);
  expect(ends()).toBe(1);
});

test('a lock-in without an end time does not take that of the last one', async () => {
  const { backend, ends } = timerBackend();
  const { state } = lockOf('ann');
  const lockIn = () => useStore.setState({ lockState: { ...state, lockedSince: inMinutes(0) } });
  lockIn();
  const lockTimer = use(() => useLockTimer(true));
  await wait(60_000);
  expect(lockTimer().timer).not.toBeNull();
  backend.routes['/v2/lock/timer'] = { timer: null };
  // One minute after the first, so `lockedSince` differs and the held timer no longer belongs to
  // this lock-in. The wait below passes the old end too.
  lockIn();
  await wait(60 * 60_000);
  expect([lockTimer().timer, ends()]).toEqual([null, 0]);
});

test('a refused mode option is taken back without undoing another', async () => {
  const strict = lateAnswer(refuse(500));
  fakeBackend({
    '/v2/lock/mode-options': { options: {} },
    'PUT /v2/lock/mode-options/work': ({ body }) => {
      const change = body as { strict?: boolean; breaksPerDay?: number };
      if (change.strict === undefined) return { options: { breaksPerDay: change.breaksPerDay } };
      return strict.route();
    },
  });
  const options = use(useModeOptions);
  await wait(0);
  // The expectation is attached before the refusal arrives, otherwise the promise would reject
  // with nobody listening.
  const refusal = expect(options().set('work', { strict: true })).rejects.toThrow();
  await wait(0);
  expect(options().get('work').strict).toBe(true);
  void options().set('work', { breaksPerDay: 4 });
  strict.arrive();
  await refusal;
  await wait(0);
  // The backend never gave a value for `strict`, so once the change is taken back the default
  // shows through.
  expect(options().get('work')).toMatchObject({ strict: false, breaksPerDay: 4 });
});

test('a changed mode option does not come back from a reading that began before', async () => {
  const answer = lateAnswer({ options: {} });
  const backend = fakeBackend({
    '/v2/lock/mode-options': answer.route,
    'PUT /v2/lock/mode-options/work': { options: { strict: true } },
  });
  const options = use(useModeOptions);
  await wait(0);
  await options().set('work', { strict: true });
  // Any reading that begins from here on finds the change; only the held one still lacks it.
  backend.routes['/v2/lock/mode-options'] = { options: { work: { strict: true } } };
  answer.arrive();
  await wait(0);
  expect(options().get('work').strict).toBe(true);
});

test('a screen begins with the figures that another one shows', async () => {
  const backend = fakeBackend({ '/v2/lock/stats': { todayMinutes: 12 } });
  use(() => useLockStats());
  await wait(0);
  backend.routes['/v2/lock/stats'] = lateAnswer({}).route;
  // Read straight after mounting, without a wait: the figures can only come from the shared store,
  // as the route's answer never arrives.
  expect(use(() => useLockStats())().stats).toEqual({ todayMinutes: 12 });
});

test("yesterday's minutes don't stand as today's on a screen that stays open", async () => {
  // Without a zone the time is local, as is the midnight that the hook reckons with.
  vi.setSystemTime(new Date('2026-03-02T23:50:30'));
  const backend = fakeBackend({ '/v2/lock/stats': { todayMinutes: 90 } });
  const figures = use(() => useLockStats());
  await wait(5 * 60_000);
  expect([backend.requests.length, figures().stats?.todayMinutes]).toEqual([1, 90]);
  const answer = lateAnswer({ todayMinutes: 1 });
  backend.routes['/v2/lock/stats'] = answer.route;
  // From 23:55:30 this leads to 00:00:06. The minutes drop to 0 before the new answer is there,
  // since `reload` clears them ahead of its request.
  await wait(4.6 * 60_000);
  expect(figures().stats?.todayMinutes).toBe(0);
  answer.arrive();
  await wait(60_000);
  expect([backend.requests.length, figures().stats?.todayMinutes]).toEqual([2, 1]);
});

test('without a connection a new day begins with no minutes, and counts its own lock-ins', async () => {
  vi.setSystemTime(new Date('2026-03-02T23:50:30'));
  const backend = fakeBackend({ '/v2/lock/stats': { todayMinutes: 90, totalMinutes: 90 } });
  const figures = use(() => useLockStats());
  await wait(0);
  backend.routes['/v2/lock/stats'] = refuse(503);
  await wait(20 * 60_000);
  expect(figures().stats).toEqual({ todayMinutes: 0, totalMinutes: 90 });
  const { state } = lockOf('me', {}, { shouldLock: true, lockedSince: inMinutes(0), endsAt: inMinutes(25) });
  useStore.setState({ lockState: state });
  // The lock ran from 00:10:30 to 00:35:30 and is seen to end at 00:36:30. Counting stops at
  // `endsAt`, which gives 25 minutes and not 26.
  await wait(26 * 60_000);
  useStore.setState({ lockState: { ...state, shouldLock: false } });
  await wait(10 * 60_000);
  expect(figures().stats?.todayMinutes).toBe(25);
});

test.each([
  [90, 3],
  [0, 0],
])('without a connection the days in a row go on after a day with %i minutes: %i', async (minutes, days) => {
  vi.setSystemTime(new Date('2026-03-02T23:50:30'));
  const backend = fakeBackend({ '/v2/lock/stats': { todayMinutes: minutes, streakDays: 3 } });
  const figures = use(() => useLockStats());
  await wait(0);
  backend.routes['/v2/lock/stats'] = refuse(503);
  await wait(20 * 60_000);
  // The first reading after midnight moves `readAt` to midnight even though it fails. Otherwise
  // another one would find 0 minutes today and wipe the 3 days.
  expect(figures().stats?.streakDays).toBe(days);
});

test.each([
  ['the first of its day', 1, 0, 4],
  ['not the first of its day', 1, 20, 3],
  ['known to the backend', -1, 0, 3],
  ['running at a backend whose clock is ahead', 1, 0, 3, true],
])('a lock-in ended offline, %s, counts its day once', async (_, beginsIn, todayMinutes, days, runs?) => {
  const backend = fakeBackend({ '/v2/lock/stats': { todayMinutes, streakDays: 3 } });
  const lock = { shouldLock: true, lockedSince: inMinutes(beginsIn), endsAt: inMinutes(30) };
  const { state } = lockOf('me', {}, lock);
  // With the lock known before the reading, `readAt` is put just after its beginning, though that
  // is a minute ahead. So the lock counts as held in the figures and adds no day.
  if (runs) useStore.setState({ lockState: state });
  const figures = use(() => useLockStats());
  await wait(0);
  // Refused before the lock begins, so that the reading its beginning sets off can't move `readAt`
  // past it.
  backend.routes['/v2/lock/stats'] = refuse(503);
  useStore.setState({ lockState: state });
  await wait(31 * 60_000);
  useStore.setState({ lockState: { ...state, shouldLock: false } });
  await wait(0);
  expect(figures().stats?.streakDays).toBe(days);
});

test.each([
  ['is over', 30, () => ({ manualLockPauses: [{ at: inMinutes(5), sec: 600 }] })],
  ['lasted until its end', 25, () => ({ manualLockPausedAt: inMinutes(20) })],
])('a lock-in that ended offline counts today, without a pause that %s', async (_, minutes, pause) => {
  const backend = fakeBackend({ '/v2/lock/stats': { todayMinutes: 5 } });
  const lock = { shouldLock: true, lockedSince: inMinutes(0), endsAt: inMinutes(35) };
  const { state, settings } = lockOf('me', {}, lock);
  // `pause` is called only here, so its times are reckoned from the fake clock, like those of the
  // lock.
  useStore.setState({ lockState: state, lockSettings: { ...settings, ...pause() } });
  const figures = use(() => useLockStats());
  await wait(0);
  backend.routes['/v2/lock/stats'] = refuse(503);
  await wait(36 * 60_000);
  // The settings lose the pause in the same step as the lock ends, so the hook has to take it from
  // the state before. Of 35 minutes a pause of 10 leaves 25, one from minute 20 on leaves 20; the
  // 5 known ones are added.
  useStore.setState({ lockState: { ...state, shouldLock: false }, lockSettings: settings });
  await wait(0);
  expect(figures().stats?.todayMinutes).toBe(minutes);
});

test('the figures from before the lock changed do not replace those from after it', async () => {
  const answer = lateAnswer({ todayMinutes: 0 });
  const backend = fakeBackend({
    '/v2/lock/stats': answer.route,
  });
  const figures = use(() => useLockStats());
  await wait(0);
  backend.routes['/v2/lock/stats'] = { todayMinutes: 90 };
  // The lock's beginning starts a second reading. The first is then no longer the latest, and its
  // 0 minutes are dropped when they arrive.
  useStore.setState({ lockState: lockOf('ann', {}, { shouldLock: true }).state });
  await wait(0);
  answer.arrive();
  await wait(0);
  expect(figures().stats?.todayMinutes).toBe(90);
});
