/*
 * Runs the gym store against a fake backend and follows what it holds and sends through failures,
 * late answers, restarts and a change of user. signedIn gives a test the backend, whose routes it
 * can swap at any time, and a getter for the store's state. A refused route plays the lost signal,
 * and a late answer is held back until arrive is called. After a restart the store is imported
 * again and read from there, not through the earlier getter.
 */
import { GymPrefsSchema, localDay } from '@brovik/shared';
import { beforeEach, expect, test, vi } from 'vitest';

import { accountRoutes } from '../../../test/account';
import { fakeBackend, lateAnswer, refuse, reply } from '../../../test/fake-backend';
import { restartApp, signedInApp } from '../../../test/fresh-app';

const program = (programId: string) => ({ programId, startedOn: '2026-03-02', weeks: 8 });
const workout = (id: string, date = '2026-03-02') => ({
  id,
  date,
  createdAt: `${date}T18:00:00.000Z`,
  title: id,
  exercises: [],
});

async function signedIn() {
  // The workouts come oldest first, so a test can see the store put the newest in front. The
  // features name only running; the others have to come from the defaults.
  const backend = fakeBackend({
    ...accountRoutes('ann'),
    '/v2/gym/workouts': { workouts: [workout('old', '2026-02-20'), workout('new')] },
    '/v2/gym/summary': { program: program('ppl'), prefs: GymPrefsSchema.parse({ barLb: 35 }) },
    '/v2/onboarding/answers': { answers: { sex: 'female', trainDays: 4 } },
    '/v2/you/features': { features: { running: false } },
    'PUT /v2/gym/program': ({ body }) => store({ program: body as object }),
    'PUT /v2/gym/prefs': ({ body }) => store({ prefs: GymPrefsSchema.parse(body) }),
  });
  // Writes what a PUT has sent into the summary route, so the next refresh reads it back. It is
  // called only once a request arrives, so it may stand below the routes that use it.
  const store = (change: object) => {
    Object.assign(backend.routes['/v2/gym/summary'] as object, change);
    return change;
  };
  const app = await signedInApp();
  // Imported here and not at the top, so that it comes after signedInApp.
  const data = await import('.');
  const signInAs = (id: string) => {
    Object.assign(backend.routes, accountRoutes(id));
    return app.useStore.getState().phoneVerify('5550101', '123456');
  };
  return { backend, data, gym: data.useGymData.getState, signInAs };
}

beforeEach(() => {
  vi.spyOn(console, 'warn').mockImplementation(() => {});
});

test('a refresh loads everything once, and keeps what it had when the next one fails', async () => {
  const { backend, gym } = await signedIn();
  // Both begin before either is answered, so they have to share one read.
  await Promise.all([gym().refresh(), gym().refresh()]);
  expect(backend.requests.filter(({ path }) => path === '/v2/gym/workouts')).toHaveLength(1);
  expect(gym()).toMatchObject({
    workouts: [{ id: 'new' }, { id: 'old' }],
    program: { programId: 'ppl' },
    prefs: { barLb: 35 },
    sex: 'female',
    features: { running: false, lifting: true },
    loaded: true,
    error: false,
  });
  const { workouts } = gym();
  await gym().refresh();
  // The very same array, not an equal one: what is worked out once for each list would be worked
  // out again for a new one.
  expect(gym().workouts).toBe(workouts);
  backend.routes['/v2/gym/workouts'] = refuse(500);
  await gym().refresh();
  expect(gym()).toMatchObject({ workouts: [{ id: 'new' }, { id: 'old' }], error: true });
});

test('a refresh asked for while the app starts waits for the session', async () => {
  await signedIn();
  const app = await restartApp();
  const { useGymData } = await import('.');
  // Not awaited yet: if it waits for the session, waiting here would keep bootstrap from ever
  // being called.
  const refreshed = useGymData.getState().refresh();
  await app.useStore.getState().bootstrap();
  await refreshed;
  expect(useGymData.getState()).toMatchObject({ loaded: true, workouts: [{ id: 'new' }, { id: 'old' }] });
});

test('where there is no signal the app starts with what it last read, and writes none of it over', async () => {
  const { backend, gym } = await signedIn();
  await gym().refresh();
  // The backend's list never gets this workout, so after the restart it can only come from what
  // was kept on the device.
  gym().upsertLocal(workout('just saved', '2026-03-03') as never);
  Object.assign(backend.routes, { '/v2/gym/workouts': refuse(500), '/v2/gym/summary': refuse(500) });
  const app = await restartApp();
  await app.useStore.getState().bootstrap();
  const { useGymData } = await import('.');
  await useGymData.getState().refresh();
  // Both loaded and error are true: there is something to show, but this run could not confirm it.
  expect(useGymData.getState()).toMatchObject({
    workouts: [{ id: 'just saved' }, { id: 'new' }, { id: 'old' }],
    program: { programId: 'ppl' },
    summary: { program: { programId: 'ppl' } },
    loaded: true,
    error: true,
  });
  // The summary has not been read since the restart, so the change must not go out yet: what it is
  // based on may be out of date.
  await useGymData.getState().setPrefs({ restSec: { dips: 60 } });
  expect(backend.requests.filter(({ method }) => method === 'PUT')).toEqual([]);
});

test('a workout saved while the rest could not be read is kept for the next start without a signal', async () => {
  const { backend, gym } = await signedIn();
  await gym().refresh();
  // One start of the app, with a refresh against whatever routes are set at that moment.
  const start = async () => {
    const app = await restartApp();
    await app.useStore.getState().bootstrap();
    const { useGymData } = await import('.');
    await useGymData.getState().refresh();
    return useGymData.getState;
  };
  const [workouts, summary] = [backend.routes['/v2/gym/workouts'], backend.routes['/v2/gym/summary']];
  const noSignal = { '/v2/gym/workouts': refuse(500), '/v2/gym/summary': refuse(500) };
  Object.assign(backend.routes, noSignal);
  const second = await start();
  const saved = workout('just saved', '2026-03-03');
  second().upsertLocal(saved as never);
  // The backend now lists the same three workouts that the store already holds. This refresh
  // brings nothing new, yet the start after it must still find the saved one.
  const all = { workouts: [...(workouts as { workouts: object[] }).workouts, saved] };
  Object.assign(backend.routes, { '/v2/gym/workouts': all, '/v2/gym/summary': summary });
  await second().refresh();
  Object.assign(backend.routes, noSignal);
  expect((await start())().workouts[0]?.id).toBe('just saved');
});

test('a refresh brings nothing back that was changed since it began', async () => {
  const { backend, gym } = await signedIn();
  await gym().refresh();
  // This list is the state before the four changes below. Taken whole, it would bring "old" back
  // and lose "just saved".
  const slow = lateAnswer({ workouts: [workout('old', '2026-02-20'), workout('new')] });
  backend.routes['/v2/gym/workouts'] = slow.route;
  const refreshed = gym().refresh();
  await gym().setProgram(program('full_body') as never);
  await gym().setPrefs({ barLb: 45 });
  gym().upsertLocal(workout('just saved', '2026-03-03') as never);
  gym().removeLocal('old');
  slow.arrive();
  await refreshed;
  expect(gym()).toMatchObject({ program: { programId: 'full_body' }, prefs: { barLb: 45 } });
  expect(gym().workouts.map(({ id }) => id)).toEqual(['just saved', 'new']);
});

test('a refresh read before a write has arrived does not undo it', async () => {
  const { backend, gym } = await signedIn();
  // This route takes the place of the one that stores what is sent, so the refresh below still
  // reads "ppl" while the write is unanswered.
  const slow = lateAnswer({ program: program('full_body') });
  backend.routes['PUT /v2/gym/program'] = slow.route;
  const written = gym().setProgram(program('full_body') as never);
  await gym().refresh();
  expect(gym().program?.programId).toBe('full_body');
  slow.arrive();
  await written;
  expect(gym().program?.programId).toBe('full_body');
});

test('of two writes the later one stands, here and at the backend', async () => {
  const { backend, gym } = await signedIn();
  const slow = lateAnswer({ program: program('upper_lower') });
  backend.routes['PUT /v2/gym/program'] = slow.route;
  const first = gym().setProgram(program('upper_lower') as never);
  const second = gym().setProgram(program('full_body') as never);
  // The route may be swapped only when the first write is at the backend, or that one would be
  // refused too.
  await vi.waitFor(() => expect(backend.requests.at(-1)?.method).toBe('PUT'));
  backend.routes['PUT /v2/gym/program'] = refuse(500);
  slow.arrive();
  await Promise.all([first, second]);
  // The second write was refused, but the late answer to the first must not take its place.
  expect(gym().program?.programId).toBe('full_body');
  const sent = backend.requests.filter(({ method, path }) => method === 'PUT' && path === '/v2/gym/program');
  // Only the first two are compared, so further tries of the refused write don't matter here.
  expect(sent.slice(0, 2).map(({ body }) => (body as { programId: string }).programId)).toEqual([
    'upper_lower',
    'full_body',
  ]);
});

test('a change leaves alone what another device has changed since the program was read', async () => {
  const { backend, gym } = await signedIn();
  const cardio = (perWeek: number) => [{ planId: 'zone2', perWeek }];
  // setProgram takes a whole program, so the fields not named here go along as the store last knew
  // them, perhaps out of date.
  const put = (program: object) => gym().setProgram({ ...gym().program, ...program } as never);
  const held = () => backend.routes['/v2/gym/summary'] as { program: object };
  const changeElsewhere = (program: object) => {
    backend.routes['/v2/gym/summary'] = { program: { ...held().program, ...program } };
  };
  // Puts the sent program in place of the held one without merging, so an outdated field sent
  // along would show.
  backend.routes['PUT /v2/gym/program'] = ({ body }) => {
    backend.routes['/v2/gym/summary'] = { program: body as object };
    return { program: body as object };
  };
  await gym().refresh();
  changeElsewhere({ programId: 'full_body', targets: {} });
  await put({ cardio: cardio(2) });
  // The store still had "ppl" when this was put. Only cardio was changed here, so the program and
  // targets from the other device have to survive.
  expect(held().program).toEqual({ ...program('full_body'), targets: {}, cardio: cardio(2) });
  expect(gym().program).toEqual(held().program);
  // What was changed here before counts as known.
  changeElsewhere({ cardio: cardio(3) });
  // The store holds 2 a week and the backend 3; cardio is not changed here, so 3 stays. Targets
  // were taken over as {} in the step before, so undefined is a real change and removes them.
  await put({ weeks: 9, targets: undefined });
  expect(held().program).toEqual({ ...program('full_body'), weeks: 9, cardio: cardio(3) });
  // A slip of the finger, taken back before it was saved.
  await Promise.all([put({ programId: 'ppl' }), put({ programId: 'full_body' })]);
  // The second put goes back to what the backend held before the first. It must still count as a
  // change, or "ppl" could be left standing.
  expect(held().program).toMatchObject({ programId: 'full_body' });
});

test('what was changed without a signal arrives after the next start, beside what another device has changed', async () => {
  const { backend, gym } = await signedIn();
  const held = { rules: {}, restSec: { dips: 60 } as Record<string, number>, lockWhileLifting: false };
  const programs = backend.routes['/v2/gym/summary'] as object;
  // A function, so that each read gives the present state of `held`.
  backend.routes['/v2/gym/summary'] = () => ({ ...programs, prefs: held });
  backend.routes['PUT /v2/gym/prefs'] = refuse(503);
  await gym().refresh();
  await gym().setPrefs({ restSec: { ...gym().prefs.restSec, squat: 120 } });
  // Built on the change before it, which was refused as well: 150 has to arrive in the end, not
  // 120.
  await gym().setPrefs({ restSec: { ...gym().prefs.restSec, squat: 150 } });
  await gym().setPrefs({ lockWhileLifting: true });
  // The other device changes dips and adds row, while the waiting change was made on a map with
  // dips at 60. Only squat may be taken from it, which gives 90, 45 and 150.
  held.restSec = { dips: 90, row: 45 };
  // Merges the top level only: a restSec that is sent replaces the whole map.
  backend.routes['PUT /v2/gym/prefs'] = ({ body }) => ({ prefs: Object.assign(held, body) });
  const app = await restartApp();
  await app.useStore.getState().bootstrap();
  const { useGymData } = await import('.');
  // No refresh is called after this start, so the waiting changes have to go out by themselves and
  // the test can only poll for them.
  await vi.waitFor(() =>
    expect(held).toMatchObject({ restSec: { dips: 90, row: 45, squat: 150 }, lockWhileLifting: true }),
  );
  // Once they have arrived, the next refresh must not send them again.
  const sent = backend.requests.length;
  await useGymData.getState().refresh();
  expect(backend.requests.slice(sent).filter(({ method }) => method === 'PUT')).toEqual([]);
});

test('the next user sees nothing of the last one, nor a late answer', async () => {
  const { backend, data, gym, signInAs } = await signedIn();
  await gym().refresh();
  // The draft of a workout under way has to go with its user too, not just the lists in the store.
  await data.saveLiveDraft({
    date: localDay(),
    title: 'Hers',
    startedAt: 1,
    exercises: [],
    current: 0,
    savedAt: 1,
  });
  const slow = lateAnswer({ workouts: [workout('hers')] });
  backend.routes['/v2/gym/workouts'] = slow.route;
  // Begins for the first user and is answered only after the next one has signed in.
  const late = gym().refresh();
  await signInAs('ben');
  expect(gym()).toMatchObject({ workouts: [], loaded: false });
  expect(gym().program).toBeUndefined();
  expect(await data.loadLiveDraft()).toBeNull();
  slow.arrive();
  await late;
  // The late answer counts neither as a read nor as a failure for the new user.
  expect(gym()).toMatchObject({ workouts: [], loaded: false, error: false });
});

test('what could not be read is not taken for none', async () => {
  const { backend, gym } = await signedIn();
  const summary = backend.routes['/v2/gym/summary'] as object;
  backend.routes['/v2/gym/summary'] = refuse(500);
  await gym().refresh();
  expect(gym()).toMatchObject({ workouts: [{}, {}], error: true });
  await gym().setPrefs({ restSec: { dips: 60 } });
  // Without preferences that were read there is nothing to lay the change over, so nothing is
  // sent.
  expect(backend.requests.filter(({ method }) => method === 'PUT')).toEqual([]);
  backend.routes['/v2/gym/summary'] = summary;
  await gym().refresh();
  backend.routes['/v2/gym/summary'] = refuse(500);
  await gym().refresh();
  // Unlike the first time, the refused summary is no error here, since one was read before and is
  // still held. `summary: {}` matches any object, so it only checks that there is one.
  expect(gym()).toMatchObject({ program: { programId: 'ppl' }, summary: {}, error: false });
});

test('a program waits for the workouts that were done of it', async () => {
  const { backend, gym } = await signedIn();
  const workouts = backend.routes['/v2/gym/workouts'] as object;
  backend.routes['/v2/gym/workouts'] = refuse(500);
  await gym().refresh();
  // The second refresh checks that the program is still held back when its summary has been asked
  // for before.
  await gym().refresh();
  expect(gym()).toMatchObject({ loaded: true, error: true });
  // Shown without its workouts, the program would look as if none of it had been done.
  expect(gym().program).toBeUndefined();
  backend.routes['/v2/gym/workouts'] = workouts;
  await gym().refresh();
  expect(gym()).toMatchObject({ workouts: [{}, {}], program: { programId: 'ppl' }, error: false });
});

test('an older backend lists workouts, and says that it can’t change them', async () => {
  const { backend, data } = await signedIn();
  backend.routes['/v2/gym/workouts'] = reply('not found', 404);
  backend.routes['/workouts'] = { workouts: [workout('v1')] };
  backend.routes['/v2/gym/summary'] = reply('not found', 404);
  expect(await data.gymApi.summary()).toEqual({});
  expect(await data.gymApi.workouts()).toMatchObject([{ id: 'v1' }]);
  const update = () => data.gymApi.update('a/b', { title: 'x' });
  backend.routes['PATCH /v2/gym/workouts/a%2Fb'] = reply('no such path', 404);
  await expect(update()).rejects.toBeInstanceOf(data.GymEditUnavailable);
  // The same status with another meaning: the path exists but the workout is gone, so the
  // backend's own error has to come through.
  backend.routes['PATCH /v2/gym/workouts/a%2Fb'] = refuse(404, 'This workout is gone.');
  await expect(update()).rejects.toMatchObject({ name: 'ApiError', status: 404 });
});
