import { type DayDate, localDay } from '@brovik/shared';

import { connectedHealth, HEALTH_TYPES, readableHealth } from './access';
import { OWN_WORKOUT_KEY } from './phone-workout';

const midnight = (day: DayDate) => new Date(`${day}T00:00:00`).getTime();
const lastMoment = (day: DayDate) => new Date(`${day}T23:59:59.999`).getTime();

/** Steps since midnight; nothing when Health has none, or can't be read. */
export async function readStepsToday(): Promise<number | undefined> {
  const now = Date.now();
  const store = await readableHealth();
  const steps = await store
    ?.total(HEALTH_TYPES.steps, 'count', midnight(localDay(new Date(now))), now)
    .catch(() => null);
  return steps == null ? undefined : Math.round(steps);
}

/** The active kilocalories of a day; 0 when Health has none, nothing when it can't be read. */
export async function readActiveKcal(day: DayDate): Promise<number | undefined> {
  const store = await readableHealth();
  if (!store) return undefined;
  try {
    const until = Math.min(Date.now(), lastMoment(day));
    return Math.round((await store.total(HEALTH_TYPES.activeEnergy, 'kcal', midnight(day), until)) ?? 0);
  } catch {
    return undefined;
  }
}

/** The newest body weight in Health. */
export async function readLatestWeightLb(): Promise<{ lb: number; at: string } | undefined> {
  const store = await readableHealth();
  const sample = await store?.latest(HEALTH_TYPES.weight, 'lb').catch(() => null);
  return sample
    ? { lb: Math.round(sample.value * 10) / 10, at: new Date(sample.at).toISOString() }
    : undefined;
}

/** A finished lifting workout; its times are ISO texts. */
export type LiftingWorkout = { id: string; startAt: string; endAt: string; kcal?: number };

/** Saves a lifting workout to Health; answers whether it is there now. */
export async function saveWorkoutToHealth({ id, startAt, endAt, kcal }: LiftingWorkout): Promise<boolean> {
  const store = await connectedHealth();
  if (!store) return false;
  try {
    await store.saveWorkout({
      activity: 'traditionalStrengthTraining',
      startAt: Date.parse(startAt),
      endAt: Date.parse(endAt),
      kcal,
      metadata: { [OWN_WORKOUT_KEY]: id },
    });
    return true;
  } catch {
    return false;
  }
}
