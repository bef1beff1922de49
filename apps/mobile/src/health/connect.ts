import { DAY_MS, type HealthLink } from '@brovik/shared';
import { applicationId } from 'expo-application';

import { youApi } from '@/api/you';
import type { PhoneWorkout } from '@/native/health-store';
import { sameSession, storedTextFor } from '@/store';

import { askForHealth, connectedHealth, healthAvailable, noteConnected, setHealthEnabled } from './access';
import { importedWorkout } from './phone-workout';

/** When the last import ended, as ISO time. */
const lastSync = storedTextFor('guest', 'brovik.health.lastSync');

const FIRST_IMPORT_MS = 90 * DAY_MS;
const BATCH = 100;

export type HealthImport = { imported: number; health?: HealthLink };
export type HealthConnection = { ok: true; imported: number } | { ok: false; error: string };

/** Connects the phone's Health and takes over its workouts. Only the import's request can reject. */
export async function connectHealth(): Promise<HealthConnection> {
  if (!healthAvailable()) return { ok: false, error: 'Apple Health needs the installed app on an iPhone.' };
  try {
    await askForHealth();
  } catch (error) {
    const reason = error instanceof Error && error.message;
    return { ok: false, error: reason || "Apple Health didn't answer." };
  }
  await Promise.all([noteConnected(), setHealthEnabled(true)]);
  const { imported } = await syncHealth();
  return { ok: true, imported };
}

/** Imports the workouts that other apps and devices have saved in Health since the last time. */
export async function syncHealth(): Promise<HealthImport> {
  const still = sameSession();
  const store = await connectedHealth();
  if (!store) return { imported: 0 };

  const now = Date.now();
  const last = Date.parse((await lastSync.read()) ?? '');
  // A day of overlap lets in what was written late; the backend takes each workout once.
  const since = Number.isNaN(last) ? now - FIRST_IMPORT_MS : last - DAY_MS;
  let found: PhoneWorkout[];
  try {
    found = await store.workoutsSince(since);
  } catch {
    return { imported: 0 };
  }
  const workouts = found.flatMap((workout) => importedWorkout(workout, applicationId) ?? []);

  const total: HealthImport = { imported: 0 };
  // An empty list still asks for the account's health record.
  for (let first = 0; first === 0 || first < workouts.length; first += BATCH) {
    // They are the workouts of whoever was signed in when this began.
    if (!still()) return { imported: 0 };
    const { imported, health } = await youApi.importWorkouts(workouts.slice(first, first + BATCH));
    total.imported += imported;
    total.health = health;
  }
  if (still()) await lastSync.write(new Date(now).toISOString());
  return total;
}
