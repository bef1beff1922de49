/*
 * Runs the settings stores against a fake backend and checks what they show when requests are
 * refused, cut off, overtaken or answered after another user has signed in. Each test signs in
 * through signedIn(), and most then swap entries of backend.routes to steer later answers. Where
 * the order of requests matters, a test waits until one is seen to be out before it goes on. The
 * features' copy in localStorage is checked too, as it has to follow what is shown and outlast a
 * restart.
 */
import { DEFAULT_FEATURES, DEFAULT_NOTIFICATION_PREFS, DEFAULT_PRIVACY } from '@brovik/shared';
import { renderHook } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';

import { accountRoutes } from '../../test/account';
import { fakeBackend, lateAnswer, refuse } from '../../test/fake-backend';
import { restartApp, signedInApp } from '../../test/fresh-app';

beforeEach(() => {
  vi.spyOn(console, 'warn').mockImplementation(() => {});
});

/**
 * Running is off here and on in the defaults, so a test can tell an answered record from an
 * untouched one. The PATCH route remembers nothing: it lays each body over the same base, so {
 * cycling: true } answers running false and cycling true, whatever was sent before.
 */
async function signedIn() {
  const backend = fakeBackend({
    ...accountRoutes('ann'),
    '/v2/you/features': { features: { ...DEFAULT_FEATURES, running: false } },
    '/v2/you/privacy': { privacy: { ...DEFAULT_PRIVACY, workouts: 'me' } },
    '/v2/you/notifications': { notifications: { water: true } },
    'PATCH /v2/you/features': ({ body }: { body?: unknown }) => ({
      features: { ...DEFAULT_FEATURES, running: false, ...(body as object) },
    }),
  });
  const app = await signedInApp();
  return { app, backend, settings: await import('./settings') };
}

test('a refused change is taken back, also on the device, and leaves others standing', async () => {
  const { backend, settings } = await signedIn();
  await settings.refreshFeatures();
  const { set } = settings.useFeaturesStore.getState();
  // Taken before the route is replaced: the new route hands other changes to this one and would
  // otherwise call itself.
  const accept = backend.routes['PATCH /v2/you/features'] as (request: object) => object;
  backend.routes['PATCH /v2/you/features'] = (request: { body?: unknown }) =>
    'water' in (request.body as object) ? refuse(500) : accept(request);
  // Neither call is awaited, so both changes are under way at the next check: set() shows a change
  // before its first await.
  const refused = set({ water: false });
  const kept = set({ cycling: true });
  expect(settings.currentFeatures()).toMatchObject({ water: false, cycling: true });
  await expect(refused).rejects.toMatchObject({ status: 500 });
  await kept;
  const now = { ...DEFAULT_FEATURES, running: false, cycling: true };
  expect(settings.currentFeatures()).toEqual(now);
  // update() doesn't wait for the cache to be written, so the copy is polled for.
  await vi.waitFor(() => expect(JSON.parse(localStorage.getItem('brovik.v2.features') ?? '')).toEqual(now));
});

test('a change that a renewed session cuts off is taken back', async () => {
  const { backend, settings } = await signedIn();
  await settings.refreshFeatures();
  let answer: ((features: object) => void) | undefined;
  backend.routes['PATCH /v2/you/features'] = () => new Promise((later) => (answer = later));
  const cutOff = settings.useFeaturesStore.getState().set({ water: false });
  await vi.waitFor(() => expect(answer).toBeDefined());
  const { setToken } = await import('@/api/req');
  // Still ann, but in a new session. sameUser() therefore holds in set(), whose finally block
  // drops the change, and the late answer with water false never reaches the saved record.
  setToken('ann.t.2');
  answer?.({ features: { ...DEFAULT_FEATURES, water: false } });
  await expect(cutOff).rejects.toThrow('the session has ended');
  expect(settings.currentFeatures()).toEqual({ ...DEFAULT_FEATURES, running: false });
});

test('what was read while a change was saved does not undo it', async () => {
  const { backend, settings } = await signedIn();
  const [change, read] = [lateAnswer(), lateAnswer()];
  const features = { ...DEFAULT_FEATURES, water: false };
  backend.routes['PATCH /v2/you/features'] = change.route;
  backend.routes['/v2/you/features'] = read.route;
  const last = () => backend.requests.at(-1)?.method;
  const changing = settings.useFeaturesStore.getState().set({ water: false });
  await vi.waitFor(() => expect(last()).toBe('PATCH'));
  const reading = settings.refreshFeatures();
  await vi.waitFor(() => expect(last()).toBe('GET'));
  change.arrive({ features });
  await changing;
  // The read that overlapped the change is made again and then gets this. Its older answer still
  // has water as in the defaults and would overwrite what was saved.
  backend.routes['/v2/you/features'] = { features };
  read.arrive({ features: DEFAULT_FEATURES });
  await reading;
  expect(settings.currentFeatures()).toEqual(features);
});

test('a change that still waits its turn is not made for the next user', async () => {
  const { app, backend, settings } = await signedIn();
  const answer = lateAnswer(refuse(500));
  backend.routes['PATCH /v2/you/features'] = answer.route;
  const { set } = settings.useFeaturesStore.getState();
  // Changes go out one at a time, so the second still waits when the first has been sent.
  // allSettled() keeps a rejection from ending the test, since only what was sent matters.
  const changes = Promise.allSettled([set({ water: false }), set({ cycling: true })]);
  const sent = () => backend.requests.filter(({ method }) => method === 'PATCH').map(({ body }) => body);
  await vi.waitFor(() => expect(sent()).toHaveLength(1));
  Object.assign(backend.routes, accountRoutes('bob'), { 'PATCH /v2/you/features': refuse(500) });
  await app.useStore.getState().phoneVerify('5550101', '123456');
  answer.arrive();
  await changes;
  expect(sent()).toEqual([{ water: false }]);
});

test('privacy decides nothing until the backend has told it', async () => {
  const { backend, settings } = await signedIn();
  const known = backend.routes['/v2/you/privacy'];
  backend.routes['/v2/you/privacy'] = refuse(500);
  expect(await settings.knownPrivacy()).toBeUndefined();
  // `loaded` tells only that a load has ended; `synced` needs an answer from the backend.
  expect(settings.usePrivacy.getState()).toMatchObject({ loaded: true, synced: false });
  backend.routes['/v2/you/privacy'] = known as object;
  expect(await settings.knownPrivacy()).toMatchObject({ workouts: 'me' });
});

test('a screen opened without a connection hears of the privacy settings once there is one', async () => {
  const { backend, settings } = await signedIn();
  backend.away = true;
  const { result } = renderHook(settings.usePrivacyNow);
  await vi.waitFor(() => expect(result.current).toBeNull());
  backend.away = false;
  // The hook reads on mounting and when whenOutdated() calls it, so without this event it would
  // stay at null.
  document.dispatchEvent(new Event('visibilitychange'));
  await vi.waitFor(() => expect(result.current).toMatchObject({ workouts: 'me' }));
});

test('what one user asked for does not count as loaded for the next', async () => {
  const { app, backend, settings } = await signedIn();
  const answer = lateAnswer({ privacy: { ...DEFAULT_PRIVACY, workouts: 'me' } });
  backend.routes['/v2/you/privacy'] = answer.route;
  const loading = settings.usePrivacy.getState().load();
  // Ann's request must be out before bob signs in. When it is answered, sameUser() no longer holds
  // in load(), so `loaded` stays false.
  await vi.waitFor(() => expect(backend.requests.at(-1)?.path).toBe('/v2/you/privacy'));
  Object.assign(backend.routes, accountRoutes('bob'));
  await app.useStore.getState().phoneVerify('5550101', '123456');
  answer.arrive();
  await loading;
  expect(settings.usePrivacy.getState()).toMatchObject({ privacy: DEFAULT_PRIVACY, loaded: false });
});

test('the next user starts from the defaults, not from the last one’s settings', async () => {
  const { app, backend, settings } = await signedIn();
  await Promise.all([settings.refreshFeatures(), settings.knownPrivacy(), settings.notifPrefs()]);
  expect(await settings.notifPrefs()).toEqual({ ...DEFAULT_NOTIFICATION_PREFS, water: true });

  // With this read refused, bob's features can come only from the defaults or from ann's copy on
  // the device, which must not be used.
  backend.routes['/v2/you/features'] = refuse(500);
  Object.assign(backend.routes, accountRoutes('bob'));
  await app.useStore.getState().phoneVerify('5550101', '123456');
  expect(settings.usePrivacy.getState()).toMatchObject({
    privacy: DEFAULT_PRIVACY,
    loaded: false,
    synced: false,
  });
  await settings.refreshFeatures();
  expect(settings.currentFeatures()).toEqual(DEFAULT_FEATURES);
});

test('who signs out and in again gets the own switches back', async () => {
  const { app, settings } = await signedIn();
  const { rerender } = renderHook(settings.useFeatures);
  const lifts = () => settings.currentFeatures().running;
  await vi.waitFor(() => expect(lifts()).toBe(false));
  await app.useStore.getState().signOut();
  // The account change also clears featuresLoadedFor. If that still held ann, the hook would skip
  // the load after the next sign-in and the defaults would stay.
  expect(lifts()).toBe(true);
  await app.useStore.getState().phoneVerify('5550100', '123456');
  rerender();
  await vi.waitFor(() => expect(lifts()).toBe(false));
});

test('without a connection the settings last seen show', async () => {
  const { backend, settings } = await signedIn();
  await settings.refreshFeatures();
  // The copy is written in the background, so the restart has to wait until it is stored along
  // with its owner.
  await vi.waitFor(() => expect(localStorage.getItem('brovik.v2.features.copyOf')).toBe('ann'));
  backend.away = true;
  const app = await restartApp();
  await app.useStore.getState().bootstrap();
  const again = await import('./settings');
  await again.refreshFeatures();
  // The new store starts from the defaults; with the backend away, running can be off only through
  // the kept copy.
  expect(again.currentFeatures().running).toBe(false);
  expect(again.visibleTabs(again.currentFeatures())).toMatchObject({ gym: true, fuel: true });
});
