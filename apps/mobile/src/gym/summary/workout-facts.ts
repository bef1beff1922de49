import {
  asLastDone,
  buildLastByExercise,
  exerciseKey,
  type GymExerciseLog,
  type GymPrefs,
  type GymWorkout,
  type ProgressionTarget,
  plainWorkoutTitle,
  topSets,
  type WorkoutTemplate,
  workoutDayName,
} from '@brovik/shared';

import { asBefore, planExercise, supersetGroups } from '@/gym/session';

/** The lifting workouts from before one, whatever their order. */
export const earlierLifts = (lifts: readonly GymWorkout[], { id, date, createdAt }: GymWorkout) =>
  lifts.filter(
    (other) => other.id !== id && (other.date < date || (other.date === date && other.createdAt < createdAt)),
  );

export interface NextLift {
  /** The lift's place in the workout. */
  place: number;
  target: ProgressionTarget;
  /** What was lifted now, when the target is another weight. */
  usedLb?: number;
}

/**
 * What each lift asks for next time, unless it was done again since; `all` workouts are newest first. Of a program's
 * day, those that it begins with then.
 */
export function nextLifts(
  workout: GymWorkout,
  all: readonly GymWorkout[],
  prefs: GymPrefs,
  day?: WorkoutTemplate,
): NextLift[] {
  const earlier = earlierLifts(all, workout);
  const doneSince = buildLastByExercise(
    all.filter((other) => other.id !== workout.id && !earlier.includes(other)),
  );
  const lifts = [workout, ...earlier];
  const last = buildLastByExercise(lifts);
  const planned = day && asLastDone(day, lifts).template.exercises;

  const next = new Map<string, NextLift>();
  for (const [place, { name, exerciseId, sets }] of workout.exercises.entries()) {
    const key = exerciseKey(name, exerciseId);
    const lift = planned
      ? planned.find((each) => each.exerciseId === key)
      : asBefore(key, lifts, prefs, last.get(key));
    if (sets.length === 0 || !lift || doneSince.has(key)) continue;
    const { target, last: done } = planExercise(lift, lifts, last, prefs);
    if (!target || target.weightLb <= 0) continue;
    const usedLb = topSets(done?.sets ?? [])[0]?.weightLb;
    // It may have gone on at another machine.
    next.set(key, { place, target, ...(usedLb !== target.weightLb && { usedLb }) });
  }
  return [...next.values()];
}

export interface LiftHeart {
  place: number;
  avgHr: number;
  /** Last time's. */
  before?: number;
}

export function heartByLift({ exercises }: GymWorkout, earlier: readonly GymWorkout[]): LiftHeart[] {
  const last = buildLastByExercise(earlier);
  return exercises.flatMap(({ name, exerciseId, avgHr }, place) => {
    if (!avgHr) return [];
    const before = last.get(exerciseKey(name, exerciseId))?.avgHr;
    return [{ place, avgHr: Math.round(avgHr), ...(before && { before: Math.round(before) }) }];
  });
}

/** "↑ 4", "↓ 2" or "same" */
export function heartChange({ avgHr, before }: LiftHeart): string | undefined {
  if (before === undefined) return undefined;
  const change = avgHr - before;
  return change === 0 ? 'same' : `${change > 0 ? '↑' : '↓'} ${Math.abs(change)}`;
}

/** The workout's exercises in order, with a superset's together where its first stands. */
export interface ExerciseBlock {
  /** Of a superset. */
  letter?: string;
  places: number[];
}

export function exerciseBlocks(exercises: readonly GymExerciseLog[]): ExerciseBlock[] {
  const groups = supersetGroups(exercises);
  return exercises.flatMap(({ superset }, place) => {
    const group = superset && groups.get(superset);
    if (!group) return [{ places: [place] }];
    return group.members[0] === place ? [{ letter: group.letter, places: group.members }] : [];
  });
}

/** A name to give the workout: "Push day" */
export function namePlaceholder({ title, exercises }: Pick<GymWorkout, 'title' | 'exercises'>): string {
  const name = (plainWorkoutTitle(title) ? workoutDayName(exercises) : undefined) ?? title.trim();
  if (plainWorkoutTitle(name)) return 'Workout';
  return /day$/i.test(name) || /\s/.test(name) ? name : `${name} day`;
}
