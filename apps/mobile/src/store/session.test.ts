/*
 * Drives the account store through the life of an installation: sign-ins, restarts, lost
 * connections, sign-outs and deletions, against a scripted backend. A test usually begins with
 * signedIn, which sets up the routes, installs the app, starts it and signs in by phone. It then
 * changes backend.routes or backend.away and often calls restartApp, whose new app finds what the
 * last one left in localStorage and secrets. Those two stores and the backend object carry over
 * between the apps of a test, so the order of its steps matters. Part of the work after a sign-in
 * isn't awaited by the store, so checks on it poll with vi.waitFor.
 */
import { beforeEach, expect, test, vi } from 'vitest';

import { accountRoutes, lockOf } from '../../test/account';
import { fakeBackend, lateAnswer, refuse, reply } from '../../test/fake-backend';
import { allKept, keepPhoto } from '../../test/fake-kept-photos';
import { secrets } from '../../test/fake-token-store';
import { installApp, restartApp } from '../../test/fresh-app';

// Vitest lifts this call above the imports, so the store's own import of the kept photos gets the
// fake as well.
vi.mock('@/native/kept-photos', () => import('../../test/fake-kept-photos'));
beforeEach(() => {
  // The store warns about failed readings, failed deletions and refused sessions, which several
  // tests bring about on purpose.
  vi.spyOn(console, 'warn').mockImplementation(() => {});
});

type App = Awaited<ReturnType<typeof restartApp>>;
/**
 * Has to be the key that the app itself stores the token under: with another one, the checks that
 * the token is gone would pass without proving anything.
 */
const TOKEN = 'tarnwick.token';

/**
 * Takes a snapshot of just these four fields, so that toEqual can compare them exactly while the
 * rest of the state is free to change.
 */
const summary = ({ useStore }: App) => {
  const { ready, online, userId, sessionExpired } = useStore.getState();
  return { ready, online, userId, sessionExpired };
};

/**
 * Resolves once bootstrap has ended, and takes the snapshot only then. A test that looks at a
 * start halfway keeps the promise and calls summary itself.
 */
async function start(app: App) {
  await app.useStore.getState().bootstrap();
  return summary(app);
}

/**
 * Who gets signed in depends on the id given to accountRoutes, not on the phone number. When this
 * resolves, the session and the mark of a saved account are written, but the channel, the recovery
 * link and the push token may still be under way.
 */
async function signedIn(id = 'ann', profile = {}) {
  const backend = fakeBackend(accountRoutes(id, undefined, profile));
  const app = await installApp();
  await start(app);
  await app.useStore.getState().phoneVerify('5550100', '123456');
  return { app, backend };
}

test('a user signs in, and stays signed in through a restart, also without a connection', async () => {
  const { app, backend } = await signedIn('ann', { name: 'Ann' });
  expect(summary(app)).toEqual({ ready: true, online: true, userId: 'ann', sessionExpired: false });
  expect(await start(await restartApp())).toMatchObject({ online: true, userId: 'ann' });

  // From here on the user and the profile can only come from what the sign-in wrote to the device.
  backend.away = true;
  const offline = await restartApp();
  expect(await start(offline)).toEqual({ ready: true, online: false, userId: 'ann', sessionExpired: false });
  expect(offline.useStore.getState().profile?.name).toBe('Ann');

  backend.away = false;
  await offline.useStore.getState().refreshLock();
  expect(offline.useStore.getState().lockSettings?.userId).toBe('ann');
});

test('the first records are asked for side by side', async () => {
  const { backend } = await signedIn();
  const app = await restartApp();
  const me = lateAnswer(accountRoutes('ann')['/me']);
  // Emptied in place, because the fake goes on adding to the same array; what follows then belongs
  // to this start alone.
  backend.requests.length = 0;
  backend.routes['/me'] = me.route;
  const starting = start(app);
  // The answer of /me is held back until arrive is called, so a start that waited for it before
  // asking for the others would never get past this check.
  await vi.waitFor(() =>
    expect(backend.requests.map(({ path }) => path)).toEqual(
      expect.arrayContaining(['/me', '/messages', '/lock']),
    ),
  );
  me.arrive();
  expect(await starting).toMatchObject({ userId: 'ann' });
});

test('a start shows the account that it knows while the backend stays silent', async () => {
  const { backend } = await signedIn();
  const app = await restartApp();
  const me = lateAnswer(accountRoutes('ann')['/me']);
  backend.routes['/me'] = me.route;
  // The clock is replaced before bootstrap runs, so the time limit that the start sets falls under
  // the fake one.
  vi.useFakeTimers();
  const starting = start(app);
  await vi.advanceTimersByTimeAsync(2999);
  expect(summary(app)).toMatchObject({ ready: false });
  // 2999 ms and one more make the limit of 3000 ms: the start is still waiting just before it, and
  // shows the known account at it.
  await vi.advanceTimersByTimeAsync(1);
  vi.useRealTimers();
  expect(summary(app)).toMatchObject({ ready: true, online: false, userId: 'ann' });
  // Passing the limit doesn't end the start. It still takes the late answer, and only then counts
  // as online.
  me.arrive();
  expect(await starting).toMatchObject({ online: true, userId: 'ann' });
});

test('a refused session is renewed during the start, by the device where its token is too old', async () => {
  const { backend } = await signedIn();
  // Only the renewed token is accepted, so the start succeeds only if it asks for /me again with
  // the new token instead of the one it began with.
  backend.routes['/me'] = ({ token }: { token?: string }) =>
    token === 'ann.t.2' ? accountRoutes('ann')['/me'] : refuse(401);
  backend.routes['POST /auth/renew'] = { userId: 'ann', token: 'ann.t.2' };
  expect(await start(await restartApp())).toMatchObject({ userId: 'ann', sessionExpired: false });
  expect(secrets.get(TOKEN)).toBe('ann.t.2');

  // ensureRecoveryLink runs without being awaited. Without an id on the device, findSession would
  // skip the recovery by device, and the second half of this test would fail.
  await vi.waitFor(() => expect(secrets.has('brovik.deviceId')).toBe(true));
  backend.routes['/me'] = ({ token }: { token?: string }) =>
    token === 'ann.t.3' ? accountRoutes('ann')['/me'] : refuse(401);
  // A refusal that names no deleted account counts as no answer in findSession, which then goes on
  // from the token to the device.
  backend.routes['POST /auth/renew'] = refuse(401);
  backend.routes['POST /auth/device/recover'] = { userId: 'ann', token: 'ann.t.3' };
  expect(await start(await restartApp())).toMatchObject({ userId: 'ann', sessionExpired: false });
});

test('a session that nothing renews has expired; its token and its account are gone', async () => {
  const { backend } = await signedIn();
  backend.routes['/me'] = refuse(401);
  expect(await start(await restartApp())).toEqual({
    ready: true,
    online: false,
    userId: null,
    sessionExpired: true,
  });
  expect(secrets.has(TOKEN)).toBe(false);
  // Without a backend, a user could only come from the device's own records, so null shows that
  // these went along with the token.
  backend.away = true;
  expect(await start(await restartApp())).toMatchObject({ userId: null });
});

test('recovery brings back only the last user, and nobody after a sign-out', async () => {
  const { app, backend } = await signedIn();
  await app.useStore.getState().setFunnelDone();
  await start(await restartApp());
  await vi.waitFor(() => expect(secrets.has('brovik.deviceId')).toBe(true));
  // With no token there is nothing to renew, which leaves the device as the way back.
  secrets.delete(TOKEN);
  // The device is recognised, but for bob, while the last user noted on this device is ann;
  // sameUser turns such a session down.
  backend.routes['POST /auth/device/recover'] = { userId: 'bob', token: 'bob.t.1' };
  expect(await start(await restartApp())).toMatchObject({ userId: null });
  backend.routes['POST /auth/device/recover'] = { userId: 'ann', token: 'ann.t.3' };
  const again = await restartApp();
  expect(await start(again)).toMatchObject({ userId: 'ann' });

  await again.useStore.getState().signOut();
  expect(secrets.has(TOKEN)).toBe(false);
  // The sign-out has left its mark, at which recoverSession returns before it looks for a session.
  // The empty list below shows that such a start sends no request at all.
  backend.requests.length = 0;
  expect(await start(await restartApp())).toMatchObject({ userId: null });
  expect(backend.requests).toEqual([]);
});

test('a phone that was set up from a backup, which holds no secrets, can recover its session too', async () => {
  const { backend } = await signedIn();
  // The note is the last thing that ensureRecoveryLink writes, so once it is there the id has been
  // linked and the ticket kept.
  await vi.waitFor(() => expect(localStorage.getItem('brovik.recoveryLinked')).toBe('ann'));
  // Leaves the note in localStorage but takes the id away. If the note alone counted as linked, no
  // new link would be made and the wait at the end would time out.
  secrets.clear();
  backend.requests.length = 0;
  const app = await restartApp();
  await start(app);
  await app.useStore.getState().phoneVerify('5550100', '123456');
  await vi.waitFor(() => expect(backend.requests.map(({ path }) => path)).toContain('/auth/device/link'));
});

test('the next account sees nothing of the last, not even of answers under way', async () => {
  const { app, backend } = await signedIn('ann', { coachName: 'Max' });
  const store = app.useStore;
  backend.routes['POST /coach/name'] = {};
  await store.getState().setCoachName('Rex');
  const answer = lateAnswer({ reply: { id: '1', userId: 'ann', role: 'assistant', text: 'Secret' } });
  backend.routes['POST /chat'] = answer.route;
  await app.copyFor('workouts').write('Secret run');
  const chat = store.getState().sendMessage('My secret');
  // The message has to be on its way before the sign-out, or there would be no answer left to
  // arrive in the next user's session.
  await vi.waitFor(() => expect(backend.requests.at(-1)?.path).toBe('/chat'));

  await store.getState().signOut();
  Object.assign(backend.routes, accountRoutes('bob'));
  await store.getState().phoneVerify('5550101', '123456');
  answer.arrive();
  await chat;
  expect(store.getState()).toMatchObject({ userId: 'bob', messages: [], coachName: null, sending: false });
  // Spreading localStorage gives a plain object of its entries, so one search covers keys and
  // values.
  const kept = JSON.stringify({ ...localStorage });
  expect(kept).not.toMatch(/Rex|Max|secret/i);
  // With its quotes this finds only an entry whose whole key or value is ann, such as the note of
  // the recovery link. Longer texts that contain the name, like the ticket kept for her, aren't
  // meant.
  expect(kept).not.toContain('"ann"');
});

test('a start that fails shows the lock as the backend has just told it, not as it was last time', async () => {
  const { backend } = await signedIn();
  backend.routes['/lock'] = lockOf('ann', {}, { manualLock: true, shouldLock: true });
  const me = lateAnswer(refuse(503));
  backend.routes['/me'] = me.route;
  const app = await restartApp();
  const starting = start(app);
  const isLocked = () => app.useStore.getState().lockState?.manualLock;
  // Waits until the new lock shows while /me is still open. Only then does the failure arrive, so
  // the last check proves that falling back to the known account doesn't put the older lock over
  // it.
  await vi.waitFor(() => expect(isLocked()).toBe(true));
  me.arrive();
  expect(await starting).toMatchObject({ userId: 'ann', online: false });
  expect(isLocked()).toBe(true);
});

test('a start that is asked for again while it runs asks the backend once', async () => {
  const { backend } = await signedIn();
  const app = await restartApp();
  backend.requests.length = 0;
  // Both calls are made before either can get an answer, so the second one has to join the first.
  await Promise.all([start(app), start(app)]);
  expect(backend.requests.filter(({ path }) => path === '/me')).toHaveLength(1);
});

test('a start that is made up for leaves what is under way alone', async () => {
  const { backend } = await signedIn();
  backend.away = true;
  const app = await restartApp();
  await start(app);
  backend.away = false;
  // Held back so that the whole second start happens between the request and its answer. The ok at
  // the end shows that this start didn't count as a change of session, after which the answer
  // would no longer be taken.
  const answer = lateAnswer({ ...lockOf('ann', {}, { manualLock: true }), locked: true });
  backend.routes['POST /lock/toggle'] = answer.route;
  const locking = app.useStore.getState().toggleLock(true);
  await vi.waitFor(() => expect(backend.requests.at(-1)?.path).toBe('/lock/toggle'));
  expect(await start(app)).toMatchObject({ online: true });
  answer.arrive();
  expect(await locking).toMatchObject({ ok: true });
});

test('onboarding that one user has finished is still to come for the next', async () => {
  const { app, backend } = await signedIn('ann');
  await app.useStore.getState().setFunnelDone();
  await app.useStore.getState().signOut();
  // The route for the profile exists so that sending ann's finished onboarding for bob would
  // succeed and be recorded, instead of failing unnoticed.
  Object.assign(backend.routes, accountRoutes('bob'), { 'PATCH /profile': {} });
  await app.useStore.getState().phoneVerify('5550101', '123456');
  expect(app.useStore.getState().funnelDone).toBe(false);
  const again = await restartApp();
  await start(again);
  expect(again.useStore.getState().funnelDone).toBe(false);
  expect(backend.requests.map(({ path }) => path)).not.toContain('/profile');
});

test('switching accounts without signing out drops the last one’s records', async () => {
  const { app, backend } = await signedIn('ann');
  const store = app.useStore;
  store.setState({ smsNumber: '555', mealPreps: [{ name: 'Chili' }] as never });
  await store.getState().setCoachName('Rex');
  // With bob's lock refused, nothing replaces ann's. It can only be null because completeSignIn
  // drops the records when the user changes.
  Object.assign(backend.routes, accountRoutes('bob'), { '/lock': refuse(500) });
  await store.getState().phoneVerify('5550101', '123456');
  expect(store.getState()).toMatchObject({
    userId: 'bob',
    smsNumber: null,
    mealPreps: [],
    lockSettings: null,
  });
  expect(JSON.stringify({ ...localStorage })).not.toContain('Rex');
});

test('a guest is offered to save the account, also where a saved one was signed in before', async () => {
  const { app, backend } = await signedIn();
  expect(await app.isAccountSaved()).toBe(true);
  await app.useStore.getState().signOut();
  // The answer to a phone sign-in has the form of any session, so it is moved to the route that
  // makes guests.
  const { 'POST /auth/phone/verify': guest, ...routes } = accountRoutes('guest');
  Object.assign(backend.routes, routes, { 'POST /auth/device': guest });
  await app.useStore.getState().continueAsGuest();
  expect(await app.isAccountSaved()).toBe(false);
});

// Here left says whether the guest's account can be returned to, and asked how often the backend
// may be asked for it. Only the first row gives true; the next three are settled without that
// request, and the last only by an answer with another user.
test.each([
  { account: 'that is still there', left: true, asked: 1 },
  { account: 'but to none that got a number here', saved: true, asked: 0 },
  { account: 'but to none that got one elsewhere', phone: '5550102', asked: 0 },
  { account: 'but to none that was deleted elsewhere', deletedAccount: 'guest', asked: 0 },
  { account: 'but to none that was lost with an unlinked computer', asked: 1 },
])('a guest who signs in with a number can go back to the account $account', async (was) => {
  const { left = false, saved, phone, deletedAccount, asked } = was;
  const guest = (id: string, onboardingComplete: boolean) => ({
    'POST /auth/device': accountRoutes(id, undefined, { onboardingComplete })['POST /auth/phone/verify'],
  });
  const backend = fakeBackend({ ...accountRoutes('guest'), ...guest('guest', false) });
  const app = await installApp();
  await app.useStore.getState().continueAsGuest();
  if (saved) await app.markAccountSaved();
  backend.routes['/me'] = { ...accountRoutes('guest')['/me'], channel: { phone } };
  backend.routes['POST /auth/deleted'] = { deletedAccount };
  await app.useStore.getState().refreshChannel();
  // The ticket is kept by work that isn't awaited, and the backend is asked about a deleted
  // account by its ticket.
  await vi.waitFor(() => expect(JSON.stringify({ ...localStorage })).toContain('ticket of guest'));
  // The same request now gives the old guest back, with onboarding complete, or a new one called
  // another, as it would on a device that the backend doesn't know.
  Object.assign(backend.routes, accountRoutes('bob'), guest(left ? 'guest' : 'another', left));
  await app.useStore.getState().phoneVerify('5550101', '123456');
  backend.requests.length = 0;
  expect(await app.hasGuestLeft()).toBe(left);
  // Asking for a guest's account makes one where there is none.
  expect(backend.requests.filter(({ path }) => path === '/auth/device')).toHaveLength(asked);
});

test('so is one whose account comes with a later start', async () => {
  const { app, backend } = await signedIn();
  await app.useStore.getState().signOut();
  // Onboarding has ended without a connection.
  localStorage.setItem('brovik.v2.onboarding.unsent', '1');
  const { 'POST /auth/phone/verify': guest, ...routes } = accountRoutes('guest');
  Object.assign(backend.routes, routes, { 'POST /auth/device': guest });
  const later = await restartApp();
  // Nobody calls continueAsGuest here: the start itself gets the account, and it must not take
  // over the mark that ann's was saved.
  expect(await start(later)).toMatchObject({ userId: 'guest' });
  expect(await later.isAccountSaved()).toBe(false);
});

test('of two sign-ins the later one counts, though the first is completed after it', async () => {
  const { app, backend } = await signedIn('ann');
  const store = app.useStore.getState;
  const answer = lateAnswer({ messages: [] });
  backend.routes['/messages'] = answer.route;
  backend.requests.length = 0;
  const first = store().phoneVerify('5550100', '123456');
  // By now the first sign-in has stored its token and waits for the messages, but hasn't yet set
  // the user.
  await vi.waitFor(() => expect(backend.requests.map(({ path }) => path)).toContain('/messages'));
  Object.assign(backend.routes, accountRoutes('bob'));
  await store().phoneVerify('5550101', '123456');
  // Lets the first sign-in run on to its check of still(), where it has to stop; otherwise it
  // would put ann over bob.
  answer.arrive();
  await first;
  expect(store()).toMatchObject({ userId: 'bob', profile: { id: 'bob' } });
});

test('a sign-out does not wait for a silent backend', async () => {
  const { app, backend } = await signedIn();
  // This promise never settles, so only a time limit of the sign-out's own can end the wait.
  backend.routes['POST /auth/device/unlink'] = () => new Promise<object>(() => {});
  vi.useFakeTimers();
  const leaving = app.useStore.getState().signOut();
  await vi.advanceTimersByTimeAsync(300);
  vi.useRealTimers();
  await leaving;
  expect(app.useStore.getState().userId).toBeNull();
});

// The number is how many goodbyes the backend should get: one for ann if bob comes next, none if
// she is back herself.
test.each([
  ['the next user is signed in', 'bob', 1],
  ['the same one is back', 'ann', 0],
])(
  'a sign-out without a connection is told later, with nothing that opens the account: %s',
  async (_who, next, times) => {
    const { app, backend } = await signedIn();
    await vi.waitFor(() => expect(localStorage.getItem('brovik.recoveryLinked')).toBe('ann'));
    const linked = backend.requests.find(({ path }) => path === '/auth/device/link')?.body as {
      deviceId: string;
    };
    backend.away = true;
    await app.useStore.getState().signOut();
    const deviceId = secrets.get('brovik.deviceId');
    // The token is gone, and what stays serves only to tell of the sign-out later. The id that was
    // linked could recover the session, so the one that remains has to be a different one.
    expect([...secrets.keys()]).toEqual(['brovik.deviceId', 'brovik.goodbye']);
    expect(linked.deviceId).not.toBe(deviceId);

    const restarted = await restartApp();
    // A try without a connection has to leave the note in place for the next one.
    await restarted.sendGoodbye();
    expect(secrets.has('brovik.goodbye')).toBe(true);
    backend.away = false;
    backend.requests.length = 0;
    Object.assign(backend.routes, accountRoutes(next), { 'POST /auth/device/goodbye': {} });
    await restarted.useStore.getState().phoneVerify('5550101', '123456');
    await vi.waitFor(() => expect(secrets.has('brovik.goodbye')).toBe(false));
    // Once the note is gone a further call sends nothing, which the exact list of bodies below
    // confirms.
    await restarted.sendGoodbye();
    const goodbyes = backend.requests.filter(({ path }) => path === '/auth/device/goodbye');
    expect(goodbyes.map(({ body }) => body)).toEqual(Array(times).fill({ deviceId, userId: 'ann' }));
  },
);

test('a backend that asks for a session instead of hearing of a sign-out is told once', async () => {
  const { app, backend } = await signedIn();
  backend.away = true;
  await app.useStore.getState().signOut();
  expect(secrets.has('brovik.goodbye')).toBe(true);
  backend.away = false;
  // A refusal is an answer too, unlike a lost connection. Keeping the note after it would mean
  // asking again with the same result.
  backend.routes['POST /auth/device/goodbye'] = refuse(401);
  await app.sendGoodbye();
  expect(secrets.has('brovik.goodbye')).toBe(false);
});

test.each(['/me', '/messages'])(
  'no late answer of %s to a start brings back who has signed out',
  async (path) => {
    const { backend } = await signedIn();
    // The first start ends offline with the account known to the device, so the later one runs
    // while a user is already showing and can sign out.
    backend.away = true;
    const app = await restartApp();
    expect(await start(app)).toMatchObject({ userId: 'ann', online: false });

    backend.away = false;
    const answer = backend.routes[path] as object;
    const late = lateAnswer(answer);
    backend.routes[path] = late.route;
    backend.requests.length = 0;
    const madeUpFor = start(app);
    await vi.waitFor(() => expect(backend.requests.map((request) => request.path)).toContain(path));
    await app.useStore.getState().signOut();
    late.arrive();
    expect(await madeUpFor).toMatchObject({ userId: null });
  },
);

test('a name that was changed on another device shows, unless it was changed here meanwhile', async () => {
  const { app, backend } = await signedIn('ann', { name: 'Ann' });
  const { refreshChannel, saveProfile } = app.useStore.getState();
  const named = (name: string) => accountRoutes('ann', undefined, { name })['/me'];
  backend.routes['/me'] = named('Anna');
  await refreshChannel();
  expect(app.useStore.getState().profile?.name).toBe('Anna');

  // This answer is older than the change made here, but arrives after it; taking it would bring
  // the old name back.
  const late = lateAnswer(named('Anna'));
  backend.routes['/me'] = late.route;
  backend.routes['PATCH /profile'] = named('Annie') as object;
  const reading = refreshChannel();
  await saveProfile({ name: 'Annie' });
  late.arrive();
  await reading;
  expect(app.useStore.getState().profile?.name).toBe('Annie');
});

test('a failed reading of the profile signs nobody out; a refused one does', async () => {
  const { app, backend } = await signedIn();
  backend.routes['/me'] = refuse(503);
  await app.useStore.getState().refresh();
  expect(app.useStore.getState().userId).toBe('ann');
  backend.routes['/me'] = refuse(401);
  await app.useStore.getState().refresh();
  expect(app.useStore.getState().userId).toBeNull();
});

test('an account that could not be deleted stays signed in', async () => {
  const { app, backend } = await signedIn();
  const { storedFor } = app;
  // The fake has no route for the deletion yet and answers 404. That names no deleted account, so
  // deleteAccount passes the error on before anything is erased.
  await expect(app.useStore.getState().deleteAccount()).rejects.toMatchObject({ status: 404 });
  expect(app.useStore.getState().userId).toBe('ann');
  backend.routes['DELETE /me'] = {};
  await storedFor('account', 'draft').write('hers');
  await app.useStore.getState().deleteAccount();
  expect(app.useStore.getState().userId).toBeNull();
  expect(JSON.stringify({ ...localStorage })).not.toMatch(/ann|hers/);
});

test('an account is gone though the answer to its deletion was lost', async () => {
  const { app, backend } = await signedIn();
  const { deleteAccount } = app.useStore.getState();
  backend.routes['DELETE /me'] = () => Promise.reject(new TypeError('Failed to fetch'));
  await expect(deleteAccount()).rejects.toMatchObject({ status: 0 });
  expect(app.useStore.getState().userId).toBe('ann');
  // The first request deletes the account but loses its answer, and leaves a 401 that names ann
  // for the next one. A single call of deleteAccount has to get through both: the request is
  // repeated, and a refusal for the very user being deleted counts as success.
  backend.routes['DELETE /me'] = () => {
    backend.routes['DELETE /me'] = reply({ error: 'Gone.', deletedAccount: 'ann' }, 401);
    throw new TypeError('Failed to fetch');
  };
  await deleteAccount();
  expect(app.useStore.getState().userId).toBeNull();
});

test.each(['at a start', 'while the app is open'])(
  'an account that was deleted on another device leaves this one too, %s',
  async (when) => {
    const { app, backend } = await signedIn();
    await app.storedFor('account', 'draft').write('hers');
    // The name in the answer is what sets this 401 apart from an ended session. Hence
    // sessionExpired stays false below, and deletedElsewhere is set instead.
    backend.routes['/me'] = reply({ error: 'Gone.', deletedAccount: 'ann' }, 401);
    const now = when === 'at a start' ? await restartApp() : app;
    if (when === 'at a start') await start(now);
    else await now.useStore.getState().refresh();
    expect(summary(now)).toEqual({ ready: true, online: true, userId: null, sessionExpired: false });
    expect(now.useStore.getState().deletedElsewhere).toBe(true);
    expect(JSON.stringify({ ...localStorage })).not.toMatch(/ann|hers/);
  },
);

test('what waits for who has signed out goes once they have deleted it elsewhere, and only then', async () => {
  const { app, backend } = await signedIn();
  await app.storedFor('account', 'draft').write('hers');
  for (const photo of ['scan.s1.front', 'scan.s2.front', 'lift.w1-a.jpg', 'scan-draft.2026-06-01.5.front'])
    await keepPhoto('ann', photo, 'jpeg');
  await vi.waitFor(() => expect(JSON.stringify({ ...localStorage })).toContain('ticket of ann'));
  await app.useStore.getState().signOut();
  Object.assign(backend.routes, accountRoutes('bob'));
  await app.useStore.getState().phoneVerify('5550101', '123456');
  await app.storedFor('account', 'draft').write('his');

  const asked = vi.fn((_: { body?: unknown }): object => ({}));
  backend.routes['POST /auth/deleted'] = asked;
  // Neither a failure nor an answer that names no account may erase anything; her draft has to
  // survive both.
  for (const answer of [refuse(500), {}]) {
    asked.mockReturnValue(answer);
    await app.eraseDeleted();
    expect(JSON.stringify({ ...localStorage })).toMatch(/hers/);
  }
  // The ids are taken out of the photos' names: scan.s1.front gives s1, and lift.w1-a.jpg gives
  // w1.
  expect(asked.mock.lastCall?.[0].body).toEqual({
    ticket: 'ticket of ann',
    photosOf: expect.arrayContaining(['s1', 's2', 'w1']),
  });
  // Of the four photos, those of s1 and w1 go. The one of s2 wasn't named, and the draft belongs
  // to no record that the backend could name.
  asked.mockReturnValue({ deleted: ['s1', 'w1'] });
  await app.eraseDeleted();
  expect(allKept()).toEqual(['ann/scan-draft.2026-06-01.5.front', 'ann/scan.s2.front']);

  asked.mockReturnValue({ deletedAccount: 'ann' });
  await app.eraseDeleted();
  expect(JSON.stringify({ ...localStorage })).not.toMatch(/ann|hers/);
  // Both drafts have the same name but are kept for each user apart, so erasing hers must not
  // touch his.
  expect(await app.storedFor('account', 'draft').read()).toBe('his');
  expect(app.useStore.getState().userId).toBe('bob');
});

test('in the companion’s window its session wins, and goes when the computer is unlinked', async () => {
  const { backend } = await signedIn('ann');
  // Answers for whoever the token names: bob.t.1 gives bob. The user after a start thus shows
  // which token was used.
  const byToken = ({ token }: { token?: string }) => accountRoutes(token?.split('.')[0] ?? '')['/me'];
  backend.routes['/me'] = byToken;
  globalThis.__brovik = { token: 'bob.t.1', apiUrl: '' };
  expect(await start(await restartApp())).toMatchObject({ userId: 'bob' });

  // Linked to another account, and no connection at the first start: the last one's must not show.
  globalThis.__brovik = { token: 'cid.t.1', apiUrl: '' };
  backend.away = true;
  expect(await start(await restartApp())).toMatchObject({ userId: null, online: false });
  backend.away = false;
  expect(await start(await restartApp())).toMatchObject({ userId: 'cid' });

  globalThis.__brovik = { token: '', apiUrl: '' };
  expect(await start(await restartApp())).toMatchObject({ userId: null });
  expect(secrets.has(TOKEN)).toBe(false);
});

test('the device id is made once, and moves out of the plain storage of older versions', async () => {
  await signedIn();
  await start(await restartApp());
  await vi.waitFor(() => expect(localStorage.getItem('brovik.recoveryLinked')).toBe('ann'));
  // Thirteen digits, then one to six digits or small letters.
  expect(secrets.get('brovik.deviceId')).toMatch(/^dev-\d{13}-[0-9a-z]{1,6}$/);
  // Puts the phone back to having its id in plain storage only. The note goes as well, so that the
  // next start links again and has to look for the id.
  secrets.delete('brovik.deviceId');
  localStorage.removeItem('brovik.recoveryLinked');
  localStorage.setItem('tarnwick.deviceId', 'dev-1-old');
  await start(await restartApp());
  // The same id has to turn up among the secrets: a new one would mean that the old one was lost
  // on the way.
  await vi.waitFor(() => expect(secrets.get('brovik.deviceId')).toBe('dev-1-old'));
  expect(localStorage.getItem('tarnwick.deviceId')).toBeNull();
});

test('a record that says the same as before redraws nothing', async () => {
  const { app, backend } = await signedIn();
  const before = app.useStore.getState().lockSettings;
  backend.routes['/lock'] = lockOf('ann');
  await app.useStore.getState().refreshLock();
  // Compares by identity, not by content: an equal but new object would fail here, as it would
  // make whatever selects it from the store draw again.
  expect(app.useStore.getState().lockSettings).toBe(before);
});
