import { type HealthWorkout, type ImportedActivity, localDay, MINUTE_MS } from '@brovik/shared';

import type { PhoneWorkout, Quantity } from '@/native/health-store';

/** Marks the workouts that this app saved to Health itself. */
export const OWN_WORKOUT_KEY = 'BrovikWorkoutId';

const MAX_MINUTES = 1440;
const MAX_KM = 1000;
const MAX_KCAL = 20_000;

const kinds: Partial<Record<ImportedActivity, string>> = {
  lifting: 'traditionalStrengthTraining functionalStrengthTraining coreTraining crossTraining',
  running: 'running',
  cycling: 'cycling handCycling',
  walking: 'walking hiking',
  swimming: 'swimming waterFitness',
  classes:
    'yoga pilates barre dance cardioDance socialDance highIntensityIntervalTraining mixedCardio kickboxing ' +
    'boxing martialArts basketball soccer tennis pickleball volleyball americanFootball baseball climbing ' +
    'rowing elliptical stairClimbing stepTraining flexibility',
};
const activityOf = new Map(
  Object.entries(kinds).flatMap(([activity, names]) =>
    names.split(' ').map((name) => [name, activity as ImportedActivity]),
  ),
);

const KM = { m: 0.001, km: 1, mi: 1.609344, yd: 0.0009144, ft: 0.0003048 };
const KCAL = { kcal: 1, Cal: 1, kJ: 1 / 4.184, cal: 0.001 };

/** The quantity in the table's own unit; nothing when it can't be one, or lies beyond what a workout can hold. */
function amount(units: Record<string, number>, most: number, decimals: number, measured?: Quantity) {
  const factor = measured && Object.hasOwn(units, measured.unit) ? units[measured.unit] : undefined;
  if (!measured || factor === undefined || !(measured.quantity > 0)) return undefined;
  const value = Number((measured.quantity * factor).toFixed(decimals));
  return value <= most ? value : undefined;
}

/** A workout of another app or device as the account keeps it; nothing for one that is not to be imported. */
export function importedWorkout(
  workout: PhoneWorkout,
  ownBundleId: string | null,
): HealthWorkout | undefined {
  const { id, startAt, endAt, sourceName, sourceBundleId, metadata } = workout;
  const isOwn = (ownBundleId && sourceBundleId === ownBundleId) || metadata?.[OWN_WORKOUT_KEY] !== undefined;
  const minutes = (endAt - startAt) / MINUTE_MS;
  if (isOwn || !(minutes >= 1 && minutes <= MAX_MINUTES)) return undefined;
  return {
    externalId: id,
    activity: activityOf.get(workout.activity) ?? 'other',
    date: localDay(new Date(startAt)),
    startAt: new Date(startAt).toISOString(),
    endAt: new Date(endAt).toISOString(),
    durationMin: Number(minutes.toFixed(1)),
    distanceKm: amount(KM, MAX_KM, 2, workout.distance),
    kcal: amount(KCAL, MAX_KCAL, 0, workout.energy),
    sourceName: sourceName?.slice(0, 80),
  };
}
