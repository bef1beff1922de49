/*
 * Runs the queue of untold changes against a fake backend that first can't be reached and then
 * answers again. offline() signs in, adds three notes while the backend is away, and hands each
 * test the means to let it come back. From there the tests look at two sides: what left() still
 * holds, and which bodies reached /notes.
 */
import { beforeEach, expect, test, vi } from 'vitest';

import { accountRoutes } from '../../test/account';
import { fakeBackend, refuse } from '../../test/fake-backend';
import { restartApp, signedInApp } from '../../test/fresh-app';

beforeEach(() => {
  vi.spyOn(console, 'warn').mockImplementation(() => {});
});

/** What a feature makes of it, each time that the app starts. */
async function notes() {
  // Imported at the call, so that after a restart a second call takes the modules as they stand
  // then.
  const [{ makeUntold }, { put }] = await Promise.all([import('./untold'), import('@/api/calls')]);
  const onRefused = vi.fn();
  const untold = makeUntold<{ note: string }>('notes', (note) => put('/notes', note), onRefused);
  return { ...untold, onRefused };
}

async function offline() {
  const backend = fakeBackend({ ...accountRoutes('ann'), 'PUT /notes': {} });
  const app = await signedInApp();
  const untold = await notes();
  // Only now, as signing in needs answers. Each add below still ends, though its note isn't told.
  backend.away = true;
  for (const note of ['a', 'b', 'c']) await untold.add({ note });
  // comeBack() empties the list of requests, so this counts from the return on, without the
  // attempts made while away.
  const told = () => backend.requests.flatMap(({ path, body }) => (path === '/notes' ? [body] : []));
  const comeBack = (answer: object = {}) => {
    backend.requests = [];
    backend.away = false;
    backend.routes['PUT /notes'] = answer;
  };
  return { app, untold, told, comeBack };
}
const all = [{ note: 'a' }, { note: 'b' }, { note: 'c' }];

test('with the first answer the backend hears of all, in order and once', async () => {
  const { untold, told, comeBack } = await offline();
  comeBack();
  await vi.waitFor(() => expect(untold.left()).toEqual([]), 3000);
  expect(told()).toEqual(all);
  await untold.add({ note: 'd' });
  expect(told().slice(3)).toEqual([{ note: 'd' }]);
});

test('one that is refused holds up no other, and its feature hears of it', async () => {
  const { untold, told, comeBack } = await offline();
  // A 422 for b drops it from the queue, and c is sent after it: the backend sees three bodies, a,
  // b and c, and b isn't tried again.
  comeBack(({ body }: { body: { note: string } }) => (body.note === 'b' ? refuse(422) : {}));
  await vi.waitFor(() => expect(untold.left()).toEqual([]), 3000);
  expect(told()).toEqual(all);
  expect(untold.onRefused).toHaveBeenCalledOnce();
});

test('they leave with their user', async () => {
  const { app, untold, told, comeBack } = await offline();
  await app.useStore.getState().signOut();
  comeBack();
  await app.useStore.getState().phoneVerify('5550100', '123456');
  await untold.load();
  expect([untold.left(), told()]).toEqual([[], []]);
});

// The last one: the app that it closes lives on here, and asks on.
test('after the app was closed, too', async () => {
  const { told, comeBack } = await offline();
  const app = await restartApp();
  const untold = await notes();
  await app.useStore.getState().bootstrap();
  await untold.load();
  // The backend is still away here, so these can only come from the copy on the device.
  expect(untold.left()).toEqual(all);
  comeBack();
  await vi.waitFor(() => expect(untold.left()).toEqual([]), 3000);
  expect(told().slice(-3)).toEqual(all);
});
