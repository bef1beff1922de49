/*
 * Checks when the app asks for location and which position a workout gets, against a fake phone
 * and a fake backend. Fake timers let the time limits run out without waiting, and each test
 * starts with foreground location not allowed.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';

import { markTokenResolved } from '@/api/req';

import { fakeBackend } from '../../test/fake-backend';
import { locationService, phone, resetPhone } from '../../test/fake-phone';
import { askForLifting, spotNow } from './workout-spot';

vi.mock('@/native/location', () => import('../../test/fake-phone'));

/**
 * Hoisted because vi.mock factories are lifted above the imports, where an ordinary constant would
 * not be set yet.
 */
const ask = vi.hoisted(() => ({ shown: vi.fn(async () => {}), closed: vi.fn() }));
vi.mock('./location-ask', () => ({ showLocationAsk: ask.shown, closeLocationAsk: ask.closed }));

const stats = (...me: boolean[]) => ({ entries: me.map((own) => ({ user: { me: own } })) });

beforeEach(() => {
  vi.useFakeTimers();
  vi.clearAllMocks();
  resetPhone();
  phone.allowed.foreground = false;
  markTokenResolved();
});
afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});

test('only who could be tagged with friends is asked for location, and once', async () => {
  const backend = fakeBackend({ '/v2/squad/stats': stats(true) });
  expect(await askForLifting()).toBe(false);
  expect(ask.shown).not.toHaveBeenCalled();
  backend.routes['/v2/squad/stats'] = stats(true, false);
  // The second call answers false without showing the screen again: the answer tells only of a
  // permission given in that very call.
  expect([await askForLifting(), await askForLifting()]).toEqual([true, false]);
  expect([ask.shown.mock.calls, ask.closed.mock.calls.length]).toEqual([[['whileUsing', 'lifted']], 1]);
});

test('a silent backend holds no workout up', async () => {
  fakeBackend({ '/v2/squad/stats': () => new Promise(() => {}) });
  const asking = askForLifting();
  // Matches the limit on the stats request; the backend's promise never settles, so only the
  // timeout can end the wait.
  await vi.advanceTimersByTimeAsync(3000);
  expect(await asking).toBe(false);
});

test('a spot is the last position, else a fresh one if it comes in time, and never asked for', async () => {
  expect(await spotNow(3000)).toBeUndefined();
  phone.allowed.foreground = true;
  phone.at = { latitude: 51.501364, longitude: -0.14189 };
  expect(await spotNow(3000)).toEqual({ lat: 51.5014, lng: -0.1419 });

  // Without a last position the service is asked for a fresh one, which then never comes.
  vi.spyOn(locationService, 'lastPosition').mockResolvedValue(null);
  expect(await spotNow(3000)).toMatchObject({ lat: 51.5014 });
  vi.spyOn(locationService, 'position').mockReturnValue(new Promise(() => {}));
  const spot = spotNow(3000);
  await vi.advanceTimersByTimeAsync(3000);
  expect(await spot).toBeUndefined();
});
