/*
 * Plays a phone that locks itself while the backend is away, and checks what becomes of that lock
 * afterwards. `begun` brings the app into that state with the backend still away; tests go on from
 * there by restarting, letting time pass, ending the lock or letting the backend answer a read or
 * change, which first settles the stored lock-in. Outcomes show in the mode that the fake phone
 * blocks, '' for none, and in the toggles that the backend received.
 */
import type { LockSession } from '@brovik/shared';
import { beforeEach, expect, test, vi } from 'vitest';

import { accountRoutes, lockOf } from '../../test/account';
import { fakeBackend, lateAnswer } from '../../test/fake-backend';
import * as fakePhone from '../../test/fake-phone';
import { restartApp, signedInApp } from '../../test/fresh-app';

vi.mock('@/native/app-blocker', () => fakePhone);
const { phone } = fakePhone;
beforeEach(() => {
  fakePhone.resetPhone();
  vi.spyOn(console, 'warn').mockImplementation(() => {});
});

const hoursAgo = (hours: number) => new Date(Date.now() - hours * 3_600_000).toISOString();
const settings = { modes: [{ id: 'default' }, { id: 'deep' }] };
const locked = (activeModeId: string) =>
  lockOf('ann', settings, { shouldLock: true, manualLock: true, activeModeId });

/** A phone whose alarm was stopped without a connection, so many hours ago. */
async function begun(hours: number, lockBefore = lockOf('ann', settings)) {
  const free = lockOf('ann', settings);
  const backend = fakeBackend({
    ...accountRoutes('ann'),
    '/lock': lockBefore,
    '/v2/lock/sessions': { sessions: [] },
  });
  backend.routes['PATCH /lock/settings'] = free;
  backend.routes['POST /lock/toggle'] = ({ body }: { body?: unknown }) => {
    const isStart = (body as { locked: boolean }).locked;
    backend.routes['/lock'] = isStart ? locked('deep') : free;
    return { ...backend.routes['/lock'], locked: isStart };
  };
  const app = await signedInApp();
  // The modes must be in the store before the connection goes: beginLockIn looks its mode up there
  // and locks nothing when it isn't found.
  await app.useStore.getState().refreshLock();
  backend.away = true;
  const startedAt = hoursAgo(hours);
  await app.beginLockIn({ modeId: 'deep', tagId: 'block', startedAt });
  await vi.waitFor(() => expect(phone.closed).toBe(lockBefore.state.activeModeId ?? 'deep'));
  // This read fails while it tries to tell the start, and an error that is no refusal must leave
  // the stored lock-in to be told later.
  await app.useStore.getState().refreshLock();
  const toggles = () =>
    backend.requests.filter(({ path }) => path === '/lock/toggle').map(({ body }) => body);
  return { app, backend, startedAt, toggles };
}

test('a lock-in that begins without a connection holds at once, and is told with its start before its end', async () => {
  const { backend, startedAt, toggles } = await begun(2);
  const { useStore } = await restartApp();
  await useStore.getState().bootstrap();
  expect(useStore.getState().lockState).toMatchObject({ manualLock: true, lockedSince: startedAt });
  // Without a tag, endLockHere refuses for as long as a begun lock-in is stored.
  expect((await useStore.getState().toggleLock(false)).ok).toBe(false);
  backend.away = false;
  backend.requests.length = 0;
  expect((await useStore.getState().toggleLock(false, 'block')).ok).toBe(true);
  await useStore.getState().refreshLock();
  // changeLock tells the stored start before it sends the end that was asked for, so a single call
  // with the Block leaves both, in this order.
  expect(toggles()).toEqual([
    { locked: true, startedAt },
    { locked: false, tagId: 'block', anyTag: true },
  ]);
  await vi.waitFor(() => expect(phone.closed).toBe(''));
});

test('a start with a connection tells it before it reads the lock, so that the phone blocks on', async () => {
  const { backend, toggles } = await begun(2);
  // Emptied so that the history covers this start alone; a '' in it would show that the phone
  // opened for a moment.
  phone.closedSoFar.length = 0;
  backend.away = false;
  const { useStore } = await restartApp();
  await useStore.getState().bootstrap();
  expect(toggles()).toHaveLength(1);
  await vi.waitFor(() => expect(phone.closedSoFar).toContain('deep'));
  expect(phone.closedSoFar).not.toContain('');
});

/**
 * isOvertaken compares only the end with the lock-in's start. For one begun 2 hours ago, an end 1
 * hour ago is later and counts unless a schedule made it; an end 3 hours ago doesn't.
 */
const ended = (hours: number, endedBy?: LockSession['endedBy']) => ({
  '/v2/lock/sessions': { sessions: [{ startedAt: hoursAgo(9), endedAt: hoursAgo(hours), endedBy }] },
});
// A row gives the hours since the lock-in began, the routes that changed meanwhile and the mode
// blocked in the end. At 13 hours the 12 of LIFETIME_MS are over, so the lock-in is dropped before
// the backend is asked about it.
test.each<[string, number, object, string]>([
  ['nothing', 2, {}, 'deep'],
  ['a routine came to its end', 2, ended(1, 'schedule'), 'deep'],
  ['an earlier lock-in had ended before', 2, ended(3, 'verav'), 'deep'],
  ['another one was ended on the second phone', 2, ended(1, 'verav'), ''],
  ['another one runs on the second phone', 2, { '/lock': locked('default') }, 'default'],
  ['its mode was deleted', 2, { '/lock': lockOf('ann') }, ''],
  ['half a day went by', 13, {}, ''],
])('what holds once the backend answers again, when meanwhile %s', async (_what, hours, routes, blocks) => {
  const { app, backend, toggles } = await begun(hours);
  Object.assign(backend.routes, routes);
  backend.away = false;
  await app.useStore.getState().refreshLock();
  await vi.waitFor(() => expect(phone.closed).toBe(blocks));
  expect(toggles()).toHaveLength(blocks === 'deep' ? 1 : 0);
});

test('its Block ends it without a connection too, for good; another tag does not', async () => {
  const { app, backend, toggles } = await begun(2);
  const store = app.useStore.getState();
  expect((await store.toggleLock(false, 'bus ticket')).ok).toBe(false);
  expect((await store.toggleLock(false, 'block')).ok).toBe(true);
  await vi.waitFor(() => expect(phone.closed).toBe(''));
  backend.away = false;
  await store.refreshLock();
  expect(toggles()).toEqual([]);
});

test('it ends after half a day without a connection, also for a phone that was started anew', async () => {
  const { backend } = await begun(11);
  const { useStore } = await restartApp();
  // Moves only the clock, as timers aren't faked: 11 hours plus 2 exceed the 12 of LIFETIME_MS,
  // and that check needs no answer from the backend.
  vi.setSystemTime(Date.now() + 2 * 3_600_000);
  await useStore.getState().bootstrap();
  await useStore.getState().refreshLock();
  vi.useRealTimers();
  await vi.waitFor(() => expect(phone.closed).toBe(''));
  expect(backend.away).toBe(true);
});

test('a lock-in that ran before goes on until the backend ends it', async () => {
  // beginLockIn stores the new lock-in but holds nothing over a manual lock that runs already, so
  // dropping the stored one must not open the phone.
  const { app } = await begun(2, locked('default'));
  const { signOut, toggleLock } = app.useStore.getState();
  phone.closedSoFar.length = 0;
  expect((await toggleLock(false, 'block')).ok).toBe(false);
  await signOut();
  expect(phone.closedSoFar).not.toContain('');
});

test('it ends with a sign-out, here and for good', async () => {
  const { app, backend, toggles } = await begun(2);
  await app.useStore.getState().signOut();
  await vi.waitFor(() => expect(phone.closed).toBe(''));
  backend.away = false;
  await app.useStore.getState().phoneVerify('5550100', '123456');
  await app.useStore.getState().refreshLock();
  expect(toggles()).toEqual([]);
});

test('neither a read that was under way nor an edited mode undoes it before the backend has heard of it', async () => {
  const backend = fakeBackend({ ...accountRoutes('ann'), '/lock': lockOf('ann', settings) });
  const { useStore, beginLockIn } = await signedInApp();
  const { refreshLock, setActiveMode } = useStore.getState();
  await refreshLock();
  const read = lateAnswer(lockOf('ann', settings));
  backend.routes['/lock'] = read.route;
  backend.requests.length = 0;
  const reading = refreshLock();
  // The read has to be under way before the lock-in begins, otherwise it would tell the start
  // first instead of bringing an outdated answer.
  await vi.waitFor(() => expect(backend.requests.map(({ path }) => path)).toContain('/lock'));
  await beginLockIn({ modeId: 'deep', tagId: 'block', startedAt: hoursAgo(0) });
  read.arrive();
  await reading;
  expect(useStore.getState().lockState?.manualLock).toBe(true);

  phone.closedSoFar.length = 0;
  // PATCH answers with whatever '/lock' holds at that moment: unlocked until the start is told,
  // locked in 'deep' afterwards. An unlocked answer on the way must not open the phone.
  Object.assign(backend.routes, {
    '/lock': lockOf('ann', settings),
    '/v2/lock/sessions': { sessions: [] },
    'PATCH /lock/settings': () => backend.routes['/lock'] as object,
    'POST /lock/toggle': () => {
      backend.routes['/lock'] = locked('deep');
      return { ...locked('deep'), locked: true };
    },
  });
  await setActiveMode('deep');
  await vi.waitFor(() => expect(phone.closedSoFar).toContain('deep'));
  expect(phone.closedSoFar).not.toContain('');
});
