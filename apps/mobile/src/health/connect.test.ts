import { beforeEach, expect, test, vi } from 'vitest';

import { ApiError } from '@/api/req';
import type { HealthModule, PhoneWorkout } from '@/native/health-store';

import { connectHealth, healthConnectedHere, syncHealth } from './connect';
import { importedWorkout } from './phone-workout';

const start = Date.UTC(2026, 2, 2, 12);
const workout = (fields: Partial<PhoneWorkout> = {}): PhoneWorkout => ({
  id: 'w',
  activity: 'running',
  startAt: start,
  endAt: start + 30 * 60_000,
  ...fields,
});

const phone = vi.hoisted(() => ({ store: undefined as HealthModule | undefined }));
vi.mock('@/native/health-store', () => ({ healthStore: () => phone.store }));

const importWorkouts = vi.hoisted(() => vi.fn());
vi.mock('@/api/you', () => ({ youApi: { importWorkouts } }));

let workouts: PhoneWorkout[];
const workoutsSince = vi.fn(async (_from: number) => workouts);

beforeEach(() => {
  localStorage.clear();
  vi.clearAllMocks();
  importWorkouts.mockImplementation(async (batch: unknown[]) => ({ imported: batch.length, health: {} }));
  workouts = [];
  phone.store = { isAvailable: () => true, requestAccess: async () => {}, workoutsSince };
});

test('connecting imports the last three months in batches; the next import begins a day before it', async () => {
  workouts = Array.from({ length: 250 }, (_, index) => workout({ id: `w${index}` }));
  expect(await connectHealth()).toEqual({ ok: true, imported: 250 });
  expect(importWorkouts.mock.calls.map(([batch]) => batch.length)).toEqual([100, 100, 50]);

  workouts = [];
  expect(await syncHealth()).toEqual({ imported: 0, health: {} });
  const [first = 0, second = 0] = workoutsSince.mock.calls.map(([from]) => (Date.now() - from) / 86_400_000);
  expect([Math.round(first), Math.round(second)]).toEqual([90, 1]);
});

test('a failed import is tried again whole, and a refused question connects nothing', async () => {
  phone.store = {
    ...(phone.store as HealthModule),
    requestAccess: () => Promise.reject(new Error('Denied.')),
  };
  expect(await connectHealth()).toEqual({ ok: false, error: 'Denied.' });
  expect(await healthConnectedHere()).toBe(false);

  phone.store = { ...phone.store, requestAccess: async () => {} };
  importWorkouts.mockRejectedValueOnce(new ApiError(0, '/v2/you/health/import', ''));
  await expect(connectHealth()).rejects.toThrow();
  expect(localStorage.getItem('brovik.health.lastSync')).toBeNull();
});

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
  const imported = importedWorkout(workout(fields), 'brovik');
  if (kept) expect(imported).toMatchObject(kept);
  else expect(imported).toBeUndefined();
});
