/*
 * Checks how workouts get from the phone's Health to the backend, and what the readings give while
 * Health is on, off or missing. The native store and the import request are faked, while the code
 * between them and its stored flags are real. The fake backend remembers ids in a set, so a
 * workout sent twice counts once, and the tests can compare what was sent with what was new. The
 * clock stands still unless a test moves it.
 */
import type { HealthWorkout } from '@brovik/shared';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';

import { ApiError } from '@/api/req';
import type { PhoneWorkout } from '@/native/health-store';
import { appState } from '@/store/state';

import { health, phoneWorkout, resetHealth } from '../../test/fake-health';
import { healthConnectedHere, healthReadsHeartRate, setHealthEnabled } from './access';
import { tryToConnect } from './ask-to-connect';
import { connectHealth, syncHealth } from './connect';
import { importedWorkout } from './phone-workout';
import { readActiveKcal, readLatestWeightLb, readStepsToday, saveWorkoutToHealth } from './readings';

// The fake takes the place of the native module for all the code under test; the tests steer it
// through the health object.
vi.mock('@/native/health-store', () => import('../../test/fake-health'));

const DAY = 86_400_000;
/**
 * Months count from zero, so this is 2 March 2026 at noon UTC.
 */
const start = Date.UTC(2026, 2, 2, 12);

/** The backend takes each workout once. */
const taken = new Set<string>();
const importWorkouts = vi.hoisted(() => vi.fn());
vi.mock('@/api/you', () => ({ youApi: { importWorkouts } }));

beforeEach(() => {
  localStorage.clear();
  resetHealth();
  taken.clear();
  // The answer counts the ids that are new to the set: a batch of 100 with 95 known ones gives 5.
  importWorkouts.mockReset().mockImplementation(async (batch: HealthWorkout[]) => {
    const before = taken.size;
    for (const { externalId } of batch) taken.add(externalId);
    return { imported: taken.size - before, health: { imported: taken.size } };
  });
  appState.setState({ userId: 'ann' });
  // Faking the date alone leaves real timers running, so that whatever waits for one still goes
  // on.
  vi.useFakeTimers({ toFake: ['Date'], now: start });
});
afterEach(() => void vi.useRealTimers());

// The first 90 workouts lie from 89 days before the start up to the start, within the first
// import's 90 days. Then come 55 rounds of five new days, each with two imports at once: 55 times
// 5 is 275, and with the first 90 that makes 365. A workout counted by both imports would push the
// sum above 275.
test('a year of workouts comes in once, however often two imports overlap', async () => {
  const year = Array.from({ length: 365 }, (_, day) => phoneWorkout(start + (day - 89) * DAY));
  health.workouts = year.slice(0, 90);
  let imported = 0;
  const add = (answer: { imported: number }) => {
    imported += answer.imported;
  };
  expect(await connectHealth()).toEqual({ ok: true, imported: 90 });
  for (let day = 90; day < 365; day += 5) {
    // In the first round this is five days after the start, the time of the newest workout in the
    // list, number 94.
    vi.setSystemTime(start + (day - 89 + 4) * DAY);
    health.workouts = year.slice(0, day + 5);
    for (const answer of await Promise.all([syncHealth(), syncHealth()])) add(answer);
  }
  expect([taken.size, imported]).toEqual([365, 275]);
});

test('many workouts go out in batches; with none the account’s record is asked for', async () => {
  health.workouts = Array.from({ length: 250 }, (_, index) => phoneWorkout(start - index * 60_000));
  await connectHealth();
  health.workouts = [];
  expect(await syncHealth()).toEqual({ imported: 0, health: { imported: 250 } });
  // The last call is the sync without workouts, which still sends one empty batch to get the
  // account's record.
  expect(importWorkouts.mock.calls.map(([batch]) => batch.length)).toEqual([100, 100, 50, 0]);
});

test('a failed import is tried again whole, and a refused question connects nothing', async () => {
  health.answer = () => Promise.reject(new Error('Denied.'));
  expect(await connectHealth()).toEqual({ ok: false, error: 'Denied.' });
  expect(await healthConnectedHere()).toBe(false);

  health.answer = async () => {};
  health.workouts = [phoneWorkout(start - 80 * DAY)];
  // By now connectHealth has noted the connection, so its rejection leaves Health connected. That
  // is why tryToConnect answers ok with nothing imported. No failed import writes its time, so the
  // last sync still looks back 90 days and finds the workout that is 80 days old.
  importWorkouts.mockRejectedValueOnce(new ApiError(0, '/v2/you/health/import', ''));
  await expect(connectHealth()).rejects.toThrow();
  importWorkouts.mockRejectedValueOnce(new ApiError(0, '/v2/you/health/import', ''));
  expect(await tryToConnect()).toEqual({ ok: true, imported: 0 });
  expect(await syncHealth()).toMatchObject({ imported: 1 });
});

test('the next user of the phone has Health connected only by asking for it', async () => {
  health.workouts = [phoneWorkout(start - DAY)];
  await connectHealth();
  // The connection belongs to the account: for the new user syncHealth finds none and returns
  // before any request.
  appState.setState({ userId: 'bob' });
  expect(await syncHealth()).toEqual({ imported: 0 });
  expect(importWorkouts).toHaveBeenCalledOnce();
  expect(await connectHealth()).toMatchObject({ ok: true });
});

test('switched off, nothing is read from Health or saved there', async () => {
  health.totals = {
    HKQuantityTypeIdentifierStepCount: 4321.6,
    HKQuantityTypeIdentifierActiveEnergyBurned: 512.4,
  };
  health.latest = { HKQuantityTypeIdentifierBodyMass: { value: 171.96, at: start } };
  const lift = {
    id: 'w1',
    startAt: new Date(start - DAY).toISOString(),
    endAt: new Date(start).toISOString(),
  };
  // The same five uses run three times: connected, switched off, and switched on with the store
  // missing. The last two must give the same answers.
  const use = async () => [
    await readStepsToday(),
    await readActiveKcal('2026-03-02'),
    (await readLatestWeightLb())?.lb,
    await saveWorkoutToHealth(lift),
    await healthReadsHeartRate(),
  ];
  await connectHealth();
  expect(await use()).toEqual([4322, 512, 172, true, true]);
  // The ISO times reach the store as milliseconds, and the workout carries its id as a mark. By
  // such a mark the import knows the app's own workouts and leaves them out.
  expect(health.saved).toMatchObject([{ endAt: start, metadata: { BrovikWorkoutId: 'w1' } }]);
  await setHealthEnabled(false);
  expect(await use()).toEqual([undefined, undefined, undefined, false, false]);
  await setHealthEnabled(true);
  health.isMissing = true;
  expect(await use()).toEqual([undefined, undefined, undefined, false, false]);
});

// An undefined result means that the workout is left out. A minute is the shortest that comes in.
// 3.1 miles are 4.989 km, kept as 4.99, and 2092 kJ divided by 4.184 are 500 kcal. An unknown unit
// or a distance of 1001 km costs the workout its distance, not its place.
test.each<[string, Partial<PhoneWorkout>, object | undefined]>([
  ['59 seconds', { endAt: start + 59_000 }, undefined],
  ['a watch left running', { endAt: start + 25 * 3_600_000 }, undefined],
  ['saved by this app', { sourceBundleId: 'brovik' }, undefined],
  ['marked by this app', { metadata: { BrovikWorkoutId: 'x' } }, undefined],
  ['a minute', { endAt: start + 60_000 }, { durationMin: 1 }],
  [
    'miles and kilojoules',
    { distance: { quantity: 3.1, unit: 'mi' }, energy: { quantity: 2092, unit: 'kJ' } },
    { distanceKm: 4.99, kcal: 500 },
  ],
  ['units nobody knows', { distance: { quantity: 5, unit: 'furlong' } }, { distanceKm: undefined }],
  ['a distance beyond belief', { distance: { quantity: 1001, unit: 'km' } }, { distanceKm: undefined }],
  ['a kind of its own', { activity: 'curling' }, { activity: 'other' }],
])('a workout from the phone: %s', (_what, fields, kept) => {
  const imported = importedWorkout(phoneWorkout(start, fields), 'brovik');
  if (kept) expect(imported).toMatchObject(kept);
  else expect(imported).toBeUndefined();
});
