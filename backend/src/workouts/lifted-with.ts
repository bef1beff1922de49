import type { GymWorkout, WorkoutSpot } from '@brovik/shared';
import { z } from 'zod';
import type { Friends } from '../friends/friends';
import { kind, type Records } from '../store/records';
import { sharesWithFriends } from '../you/settings';
import { WORKOUTS } from './workouts';

/** Whose workouts were at the same gym at the same time, by the own workout's id. */
const TOGETHER = kind(
  'lifted-with',
  z.object({ others: z.array(z.object({ userId: z.string(), workoutId: z.string() })) }),
);

const SAME_GYM_M = 150;
const M_PER_DEGREE = 111_320;
/** How many of a friend's latest workouts are looked at. */
const LATEST = 10;

function isNear(a: WorkoutSpot, b: WorkoutSpot): boolean {
  const north = (a.lat - b.lat) * M_PER_DEGREE;
  const east = (a.lng - b.lng) * M_PER_DEGREE * Math.cos((a.lat * Math.PI) / 180);
  return Math.hypot(north, east) <= SAME_GYM_M;
}

function wereTogether(a: GymWorkout, b: GymWorkout): boolean {
  if (!a.startedAt || !a.endedAt || !b.startedAt || !b.endedAt) return false;
  const overlap =
    Date.parse(a.startedAt) < Date.parse(b.endedAt) && Date.parse(b.startedAt) < Date.parse(a.endedAt);
  return overlap && (a.spots ?? []).some((spot) => (b.spots ?? []).some((other) => isNear(spot, other)));
}

/** Remembers with both which friends were there too. */
export function noteLiftedWith(records: Records, friends: Friends, userId: string, workout: GymWorkout) {
  const note = (of: string, workoutId: string, other: { userId: string; workoutId: string }) => {
    const before = records.of(of).get(TOGETHER, workoutId)?.others ?? [];
    const others = [...before.filter((each) => each.workoutId !== other.workoutId), other];
    records.of(of).put(TOGETHER, { others }, workoutId);
  };
  for (const { friendUserId } of friends.of(userId)) {
    const [theirs] = records
      .of(friendUserId)
      .list(WORKOUTS, { last: LATEST })
      .filter((other) => wereTogether(workout, other));
    if (!theirs) continue;
    note(userId, workout.id, { userId: friendUserId, workoutId: theirs.id });
    note(friendUserId, theirs.id, { userId, workoutId: workout.id });
  }
}

/** Names an account that is no more with nobody's workouts. */
export function forgetLiftedWith(records: Records, userId: string) {
  for (const { userId: of, workoutId } of records
    .of(userId)
    .list(TOGETHER)
    .flatMap(({ others }) => others)) {
    const others = (records.of(of).get(TOGETHER, workoutId)?.others ?? []).filter(
      (other) => other.userId !== userId,
    );
    records.of(of).put(TOGETHER, { others }, workoutId);
  }
}

/** Who shares having been there; who keeps that workout or all of them private isn't named. */
export const liftedWith = (records: Records, userId: string, workoutId: string): string[] =>
  (records.of(userId).get(TOGETHER, workoutId)?.others ?? [])
    .filter(
      (other) =>
        records.of(other.userId).get(WORKOUTS, other.workoutId)?.private === false &&
        sharesWithFriends(records, other.userId, 'workouts'),
    )
    .map((other) => other.userId);
