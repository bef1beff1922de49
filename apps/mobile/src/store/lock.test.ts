import type { LockMode, UpdateLockSettings } from '@brovik/shared';
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';

import { accountRoutes, lockOf } from '../../test/account';
import { fakeBackend, lateAnswer, refuse } from '../../test/fake-backend';
import { signedInApp } from '../../test/fresh-app';

beforeEach(() => {
  vi.spyOn(console, 'warn').mockImplementation(() => {});
});

const mode = (id: string, extra: Partial<LockMode> = {}) =>
  ({ ...lockOf('').settings.modes[0], id, ...extra }) as LockMode;

/** Signs in at a backend that keeps the lock's settings; `slow` holds its answers up. */
async function signedIn(settings = {}) {
  let held = lockOf('ann', settings);
  const backend = fakeBackend({
    ...accountRoutes('ann'),
    '/lock': () => held,
    'PATCH /lock/settings': ({ body }: { body?: unknown }) => {
      held = lockOf('ann', { ...held.settings, ...(body as UpdateLockSettings) });
      return held;
    },
    'POST /events': {},
    'POST /screentime': {},
  });
  const { useStore } = await signedInApp();
  return { backend, store: useStore.getState, settings: () => held.settings, setState: useStore.setState };
}

const modeNames = (modes?: LockMode[]) => modes?.map(({ id, name }) => `${id} ${name}`);

test('two quick edits both last', async () => {
  const { store, settings } = await signedIn();
  await Promise.all([
    store().saveMode(mode('work')),
    store().saveMode(mode('sleep')),
    store().changeMode('work', () => ({ name: 'Work' })),
    store().changeMode('work', ({ macApps }) => ({ macApps: [...macApps, 'Mail'] })),
  ]);
  expect(modeNames(settings().modes)).toEqual(['default Focus', 'work Work', 'sleep Focus']);
  expect(settings().modes[1]?.macApps).toEqual(['Mail']);
  expect(store().lockSettings).toEqual(settings());
});

test('a setting shows before the backend has it, whatever is answered until then, and goes when it is refused', async () => {
  const { store, settings, backend } = await signedIn();
  const [first, second] = [lateAnswer(), lateAnswer(refuse(500))];
  const syncs = () => store().lockSettings?.syncDesktop;
  backend.routes['PATCH /lock/settings'] = first.route;
  const earlier = store().setActiveMode('default');
  const change = store().updateLock({ syncDesktop: false });
  expect(syncs()).toBe(false);
  await vi.waitFor(() => expect(backend.requests.at(-1)?.method).toBe('PATCH'));
  backend.routes['PATCH /lock/settings'] = second.route;
  first.arrive({ settings: settings() });
  await earlier;
  expect(syncs()).toBe(false);
  await vi.waitFor(() => expect(backend.requests.at(-1)?.body).toEqual({ syncDesktop: false }));
  second.arrive();
  await expect(change).rejects.toMatchObject({ status: 500 });
  expect(syncs()).toBe(true);
});

test('of two quick choices that both fail, neither stays', async () => {
  const { store, settings, backend } = await signedIn();
  backend.routes['PATCH /lock/settings'] = refuse(500);
  await Promise.allSettled(['work', 'sleep'].map((id) => store().setActiveMode(id)));
  expect(store().lockSettings).toEqual(settings());
});

test('edits that wait are sent together; one that is refused takes no other with it', async () => {
  const { store, settings, backend } = await signedIn();
  const change = backend.routes['PATCH /lock/settings'] as (call: { body: UpdateLockSettings }) => object;
  const sent: number[] = [];
  backend.routes['PATCH /lock/settings'] = (call: { body: UpdateLockSettings }) => {
    sent.push(call.body.modes?.length ?? 0);
    return call.body.modes?.some(({ id }) => id === 'refused') ? refuse(422) : change(call);
  };
  const save = (...ids: string[]) => Promise.allSettled(ids.map((id) => store().saveMode(mode(id))));
  await save('work', 'sleep', 'gym');
  expect(sent).toEqual([4]);
  const outcomes = await save('study', 'refused', 'read');
  expect(outcomes.map(({ status }) => status)).toEqual(['fulfilled', 'rejected', 'fulfilled']);
  expect(settings().modes.map(({ id }) => id)).toEqual(['default', 'work', 'sleep', 'gym', 'study', 'read']);
});

test('two quick edits both last on a slow connection, while the lock is read anew', async () => {
  const { store, settings, backend } = await signedIn();
  const secondsTaken = [9, 1];
  for (const path of ['/lock', 'PATCH /lock/settings']) {
    const answer = backend.routes[path] as (request: object) => object;
    backend.routes[path] = async (request: object) => {
      const then = answer(request);
      await new Promise((resolve) => setTimeout(resolve, (secondsTaken.shift() ?? 6) * 1000));
      return then;
    };
  }
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  const edits = [store().saveMode(mode('work')), store().saveMode(mode('sleep'))];
  await vi.advanceTimersByTimeAsync(1000);
  void store().refreshLock();
  await vi.advanceTimersByTimeAsync(60_000);
  await Promise.all(edits);
  expect(modeNames(settings().modes)).toEqual(['default Focus', 'work Focus', 'sleep Focus']);
});

test('a saved mode wipes none that another device has added; without a connection nothing is sent', async () => {
  const { store, settings, setState, backend } = await signedIn({ modes: [mode('default'), mode('work')] });
  setState({ lockSettings: lockOf('ann').settings });
  backend.routes['/lock'] = refuse(500);
  await expect(store().saveMode(mode('sleep'))).rejects.toMatchObject({ status: 500 });
  backend.routes['/lock'] = () => ({ settings: settings(), state: {} });
  await store().saveMode(mode('sleep'));
  expect(settings().modes.map(({ id }) => id)).toEqual(['default', 'work', 'sleep']);

  setState({ lockSettings: { ...settings(), modes: [mode('default'), mode('deleted elsewhere')] } });
  await expect(store().changeMode('deleted elsewhere', () => ({ name: 'Back' }))).rejects.toThrow();
  expect(store().lockSettings?.modes.map(({ id }) => id)).toEqual(['default', 'work', 'sleep']);
});

test.each([
  ['a change', 'here'],
  ['a later refresh', 'on another device'],
])('a refresh that crosses %s does not bring the older lock back', async (_, where) => {
  const { store, backend, settings } = await signedIn();
  const older = { settings: settings(), state: lockOf('ann').state };
  const answer = lateAnswer(older);
  const read = backend.routes['/lock'] as () => object;
  backend.routes['/lock'] = answer.route;
  const refresh = store().refreshLock();
  await vi.waitFor(() => expect(backend.requests.at(-1)?.path).toBe('/lock'));
  backend.routes['/lock'] = read;
  const body = { modes: [mode('default'), mode('work')] };
  if (where === 'here') await store().updateLock(body);
  else {
    (backend.routes['PATCH /lock/settings'] as (call: { body: object }) => unknown)({ body });
    await store().refreshLock();
  }
  answer.arrive();
  await refresh;
  expect(store().lockSettings?.modes).toHaveLength(2);
});

test('two devices in different time zones do not undo each other: the one that was opened last counts', async () => {
  const { store, settings, backend } = await signedIn({ tzOffsetMinutes: 600 });
  const own = 0 - new Date().getTimezoneOffset();
  const toldOwn = () => vi.waitFor(() => expect(settings().tzOffsetMinutes).toBe(own));
  await toldOwn();
  const change = backend.routes['PATCH /lock/settings'] as (call: { body: object }) => unknown;
  change({ body: { tzOffsetMinutes: 600 } });
  await store().refreshLock();
  await store().setActiveMode('default');
  expect(settings().tzOffsetMinutes).toBe(600);

  document.dispatchEvent(new Event('visibilitychange'));
  await store().refreshLock();
  await toldOwn();
});

test.each([false, true])(
  "routines follow the phone's time zone, whatever a page says; on a phone: %s",
  async (IS_PHONE) => {
    vi.doMock('@/native/this-device', () => ({ IS_PHONE }));
    onTestFinished(() => void vi.doUnmock('@/native/this-device'));
    const elsewhere = { name: 'Asia/Kolkata', isPhones: !IS_PHONE };
    const { store, settings } = await signedIn({ tzOffsetMinutes: 330, timeZone: elsewhere });
    await store().setActiveMode('default');
    const { timeZone: name } = Intl.DateTimeFormat().resolvedOptions();
    expect(settings().timeZone).toEqual(IS_PHONE ? { name, isPhones: true } : elsewhere);
  },
);

test('deleting the active mode makes the first remaining one active; the default mode stays', async () => {
  const { store, settings } = await signedIn({
    modes: [mode('default'), mode('work')],
    activeModeId: 'work',
  });
  await store().deleteMode('default');
  expect(settings().modes).toHaveLength(2);
  await store().deleteMode('work');
  expect(settings()).toMatchObject({ activeModeId: 'default', modes: [{ id: 'default' }] });
});

test('the phone closes and opens its apps as the lock says, one after another', async () => {
  const done: unknown[] = [];
  vi.doMock('@/native/app-blocker', async (original) => {
    const { createAppBlocker } = await original<typeof import('@/native/app-blocker')>();
    const module = {
      isSupported: () => true,
      async applyBlock(modeId: string, isAllowlist: boolean) {
        // Longer than the unlock that follows.
        await new Promise((resolve) => setTimeout(resolve, 20));
        done.push(['closed', modeId, isAllowlist]);
      },
      clearBlock: async () => done.push('open'),
      setManualSessionActive: async (on: boolean) => done.push(on),
      clearSchedules: async () => {},
    };
    return { AppBlocker: createAppBlocker(module as never, 'ios') };
  });
  onTestFinished(() => void vi.doUnmock('@/native/app-blocker'));
  const modes = [mode('default'), mode('work', { blockMode: 'allowlist' })];
  const { store, backend } = await signedIn({ modes });
  await vi.waitFor(() => expect(done).toEqual(['open', false]));
  const answer = (on: boolean) =>
    lockOf('ann', { modes }, { shouldLock: on, manualLock: on, activeModeId: 'work' });
  for (const on of [true, false]) {
    backend.routes['POST /lock/toggle'] = answer(on);
    await store().toggleLock(on);
  }
  await vi.waitFor(() => expect(done.slice(2)).toEqual([['closed', 'work', true], true, 'open', false]));
});

test('a lock-in counts focus minutes, by half minutes, under the UTC day, for each account', async () => {
  const { store, backend } = await signedIn();
  const answer = (locked: boolean) => ({ ...lockOf('ann', {}, { shouldLock: locked }), locked });
  const lockFor = async (seconds: number) => {
    backend.routes['POST /lock/toggle'] = answer(true);
    expect(await store().toggleLock(true)).toMatchObject({ ok: true });
    vi.setSystemTime(Date.now() + seconds * 1000);
    backend.routes['POST /lock/toggle'] = answer(false);
    await store().toggleLock(false, 'tag');
  };
  vi.useFakeTimers({ toFake: ['Date'], now: Date.parse('2026-03-07T12:00:00Z') });
  await lockFor(29);
  await lockFor(30);
  await lockFor(600);
  const counted = () => localStorage.getItem('brovik.focusMin.2026-03-07');
  await vi.waitFor(() => expect(counted()).toBe('11'));
  Object.assign(backend.routes, accountRoutes('bob'));
  await store().phoneVerify('5550101', '123456');
  await lockFor(120);
  await vi.waitFor(() => expect(counted()).toBe('2'));
  vi.useRealTimers();
  const sent = (path: string) => backend.requests.filter((one) => one.path === path).map((one) => one.body);
  expect(sent('/screentime')).toEqual([
    { day: '2026-03-07', focusMinutes: 1 },
    { day: '2026-03-07', focusMinutes: 11 },
    { day: '2026-03-07', focusMinutes: 2 },
  ]);
  expect(sent('/lock/toggle').slice(0, 2)).toEqual([
    { locked: true },
    { locked: false, tagId: 'tag', anyTag: true },
  ]);
  // An end that arrives again must not end the routine that holds from then on.
  expect(backend.requests.filter((one) => one.path === '/lock/toggle' && !one.requestId)).toEqual([]);
});

const free = {};
const lockIn = { manualLock: true, shouldLock: true, lockedSince: '2026-03-07T12:00:00.000Z' };
const routine = { shouldLock: true, lockedSince: '2026-03-07T12:30:00.000Z' };
test.each([
  { change: 'lock-in', before: free, after: lockIn },
  { change: 'end', before: lockIn, after: free },
  { change: 'end before a routine', before: lockIn, after: routine },
  { change: 'emergency unlock', before: lockIn, after: free },
])('a lost answer: the lock tells whether its $change was heard', async ({ change, before, after }) => {
  const { store, backend } = await signedIn();
  for (const heard of [false, true]) {
    backend.routes['/lock'] = lockOf('ann', {}, before);
    await store().refreshLock();
    const lose = () => {
      if (heard) backend.routes['/lock'] = lockOf('ann', {}, after);
      throw new TypeError('Failed to fetch');
    };
    Object.assign(backend.routes, { 'POST /lock/toggle': lose, 'POST /lock/emergency-unlock': lose });
    const answer =
      change === 'emergency unlock' ? store().emergencyUnlock() : store().toggleLock(before === free);
    expect(await answer).toMatchObject({ ok: heard });
  }
});

test.each([true, false])('a start lost in an outage is found if it was heard: %s', async (hasBegun) => {
  const { store, backend } = await signedIn();
  const { ifBegun } = await import('./lock');
  const run = vi.fn();
  backend.away = true;
  expect(await store().toggleLock(true)).toMatchObject({ ok: false });
  ifBegun(run);
  await store().refreshLock();
  backend.away = false;
  const justNow = { ...lockIn, lockedSince: new Date(Date.now() - 1000).toISOString() };
  backend.routes['/lock'] = lockOf('ann', {}, hasBegun ? justNow : free);
  const sent = backend.requests.length;
  await vi.waitFor(() => expect(backend.requests.length).toBeGreaterThan(sent), 5000);
  await store().refreshLock();
  expect(run).toHaveBeenCalledTimes(hasBegun ? 1 : 0);
});

test.each([true, false])('an end time without an answer stands when the lock says so: %s', async (isSet) => {
  const { backend } = await signedIn();
  const endsAt = isSet ? new Date(Date.now() + 3_600_000).toISOString() : undefined;
  backend.routes['POST /v2/lock/timer'] = () => {
    backend.routes['/lock'] = lockOf('ann', {}, { manualLock: true, endsAt });
    throw new TypeError('Failed to fetch');
  };
  const { endLockInAfter } = await import('./lock');
  const end = endLockInAfter(60);
  expect(
    await end.then(
      () => true,
      () => false,
    ),
  ).toBe(isSet);
});

test.each([true, false])('a pause without an answer was made when the lock says so: %s', async (isPaused) => {
  const { backend } = await signedIn();
  const manualLockPausedAt = new Date().toISOString();
  backend.routes['POST /v2/lock/pause'] = () => {
    backend.routes['/lock'] = lockOf('ann', isPaused ? { manualLockPausedAt } : {}, { manualLock: true });
    throw new TypeError('Failed to fetch');
  };
  const { changeLockIn } = await import('./lock');
  const { lockApi } = await import('@/api/lock');
  const pause = changeLockIn(lockApi.pause, ({ settings }) => Boolean(settings.manualLockPausedAt));
  expect(
    await pause.then(
      () => true,
      () => false,
    ),
  ).toBe(isPaused);
});

test('a lock-in that its time has ended stops counting there', async () => {
  const { store, backend, setState } = await signedIn();
  const minutesFrom = (start: number, minutes: number) => new Date(start + minutes * 60_000).toISOString();
  const start = Date.parse('2026-03-07T12:00:00Z');
  vi.useFakeTimers({ toFake: ['Date'], now: start });
  const locked = lockOf('ann', {}, { manualLock: true, endsAt: minutesFrom(start, 25) });
  backend.routes['POST /lock/toggle'] = { ...locked, locked: true };
  await store().toggleLock(true);
  vi.setSystemTime(start + 5 * 3_600_000);
  setState({ lockState: lockOf('ann').state });
  await vi.waitFor(() => expect(localStorage.getItem('brovik.focusMin.2026-03-07')).toBe('25'));
  await store().reportFocusNow();
  vi.useRealTimers();
  expect(backend.requests.at(-1)?.body).toEqual({ day: '2026-03-07', focusMinutes: 25 });
});

test('one Block is paired for the lock and the alarms, and the first answer decides', async () => {
  const { store, backend } = await signedIn();
  const tried = () =>
    backend.requests.filter(({ path }) => path.endsWith('/pair-tag')).map(({ path }) => path);
  backend.routes['POST /lock/pair-tag'] = { settings: lockOf('ann', { tagId: 'block' }).settings };
  backend.routes['POST /alarm/pair-tag'] = refuse(500);
  expect(await store().pairTag('block', true)).toEqual({ ok: true });
  expect(store().lockSettings?.tagId).toBe('block');
  expect(await store().pairAlarmTag('block')).toEqual({ ok: false, error: 'No.' });
  expect(tried()).toEqual(['/lock/pair-tag', '/alarm/pair-tag', '/alarm/pair-tag']);
});

test('a change that is answered shows that the backend is back, before the lock is read again', async () => {
  const { store, backend } = await signedIn();
  backend.away = true;
  await store().refreshLock();
  expect(store().lockError).toBe(true);
  backend.away = false;
  Object.assign(backend.routes, { '/lock': lateAnswer().route, 'POST /lock/toggle': lockOf('ann') });
  await store().toggleLock(false);
  expect(store().lockError).toBe(false);
});

test('a refusal reaches the screen as a sentence', async () => {
  const { store, backend } = await signedIn();
  backend.routes['POST /lock/toggle'] = refuse(409, "That's not your Block.");
  expect(await store().toggleLock(false)).toEqual({ ok: false, error: "That's not your Block." });
  backend.away = true;
  const noConnection = { ok: false, error: 'Check your connection and try again.' };
  expect(await store().toggleLock(false)).toEqual(noConnection);
  expect(await store().emergencyUnlock()).toEqual(noConnection);
});

test('routines are reported only while the backend does not know the time zone', async () => {
  const routine = { id: 'r', modeId: 'work', startMinutes: 0, endMinutes: 1439, days: [], enabled: true };
  const { store, backend, setState } = await signedIn({
    modes: [mode('default'), mode('work')],
    schedules: [routine],
  });
  const patches = () => backend.requests.filter(({ method }) => method === 'PATCH').map(({ body }) => body);
  await store().reEnforceSchedule();
  expect(patches()).toEqual([]);
  setState(({ lockSettings }) => ({
    lockSettings: lockSettings && { ...lockSettings, tzOffsetMinutes: undefined },
  }));
  vi.useFakeTimers({ toFake: ['Date'], now: new Date(2026, 2, 7, 12) });
  await store().reEnforceSchedule();
  vi.useRealTimers();
  expect(patches()).toEqual([{ scheduledOn: true, scheduledModeId: 'work' }]);
});
