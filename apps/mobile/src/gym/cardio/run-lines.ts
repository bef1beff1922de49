/*
 * Turns a recorded workout into a short line of text, with the pace and the source worked out on
 * their own for other screens to use.
 */
import { dotted, fmtMiles, type GymWorkout } from '@brovik/shared';

import { fmtClock, workoutMinutes } from '@/gym/session';

/**
 * Undefined when distance or time is missing or 0, which also avoids dividing by zero.
 */
export function paceSecPerMi(workout: GymWorkout): number | undefined {
  const minutes = workoutMinutes(workout);
  return workout.distanceMi && minutes ? (60 * minutes) / workout.distanceMi : undefined;
}

/** The app or device that recorded a workout. */
export function sourceLabel({ source }: Pick<GymWorkout, 'source'>): string | undefined {
  // "healthkit:Apple Watch" gives "Apple Watch". A bare "HealthKit:" leaves nothing, so "Apple
  // Health" is used.
  return source === undefined ? undefined : source.replace(/^healthkit:?/i, '').trim() || 'Apple Health';
}

/** "3.1 mi · 8:05 /mi · from Apple Watch" */
export function runLine(workout: GymWorkout): string {
  // Minutes take the distance's place when there is none.
  const minutes = workoutMinutes(workout);
  const pace = paceSecPerMi(workout);
  const source = sourceLabel(workout);
  return dotted(
    workout.distanceMi ? fmtMiles(workout.distanceMi) : minutes && `${Math.round(minutes)} min`,
    pace && `${fmtClock(pace)} /mi`,
    source && `from ${source}`,
  );
}
