import type { HealthLink } from '@brovik/shared';
import { applicationId } from 'expo-application';

import { youApi } from '@/api/you';
import { healthStore } from '@/native/health-store';
import { readStored, removeStored, writeStored } from '@/store/device-storage';

import { importedWorkout } from './phone-workout';

const CONNECTED = 'brovik.health.connected';
const ENERGY_ASKED = 'brovik.health.energyAsked';
const HEART_ASKED = 'brovik.health.heartAsked';
/** "1" while the user has switched Health off in the app. */
const OFF = 'brovik.health.off';
const LAST_SYNC = 'brovik.health.lastSync';

const DAY_MS = 24 * 60 * 60_000;
const FIRST_IMPORT_MS = 90 * DAY_MS;
const BATCH = 100;

const WORKOUTS = 'HKWorkoutTypeIdentifier';
const ACTIVE_ENERGY = 'HKQuantityTypeIdentifierActiveEnergyBurned';
const READ = [
  WORKOUTS,
  'HKQuantityTypeIdentifierStepCount',
  'HKQuantityTypeIdentifierBodyMass',
  ACTIVE_ENERGY,
  'HKQuantityTypeIdentifierHeartRate',
];
const WRITE = [WORKOUTS, ACTIVE_ENERGY];

export type HealthImport = { imported: number; health?: HealthLink };
export type HealthConnection = { ok: true; imported: number } | { ok: false; error: string };

export const healthAvailable = () => healthStore() !== undefined;
export const healthConnectedHere = async () => (await readStored(CONNECTED)) === '1';
export const healthEnabled = async () => (await readStored(OFF)) !== '1';

/** Connects the phone's Health and takes over its workouts. Only the import's request can reject. */
export async function connectHealth(): Promise<HealthConnection> {
  const store = healthStore();
  if (!store) return { ok: false, error: 'Apple Health needs the installed app on an iPhone.' };
  try {
    await store.requestAccess(READ, WRITE);
  } catch (error) {
    const reason = error instanceof Error && error.message;
    return { ok: false, error: reason || "Apple Health didn't answer." };
  }
  await Promise.all([CONNECTED, ENERGY_ASKED, HEART_ASKED].map((key) => writeStored(key, '1')));
  await removeStored(OFF);
  const { imported } = await syncHealth();
  return { ok: true, imported };
}

/** Imports the workouts that other apps and devices have saved in Health since the last time. */
export async function syncHealth(): Promise<HealthImport> {
  const store = healthStore();
  if (!store || !(await healthEnabled()) || !(await healthConnectedHere())) return { imported: 0 };

  const now = Date.now();
  const last = Date.parse((await readStored(LAST_SYNC)) ?? '');
  // A day of overlap lets in what was written late; the backend takes each workout once.
  const since = Number.isNaN(last) ? now - FIRST_IMPORT_MS : last - DAY_MS;
  let found: Awaited<ReturnType<typeof store.workoutsSince>>;
  try {
    found = await store.workoutsSince(since);
  } catch {
    return { imported: 0 };
  }
  const workouts = found.flatMap((workout) => importedWorkout(workout, applicationId) ?? []);

  const total: HealthImport = { imported: 0 };
  // An empty list still asks for the account's health record.
  for (let first = 0; first === 0 || first < workouts.length; first += BATCH) {
    const { imported, health } = await youApi.importWorkouts(workouts.slice(first, first + BATCH));
    total.imported += imported;
    total.health = health;
  }
  await writeStored(LAST_SYNC, new Date(now).toISOString());
  return total;
}
