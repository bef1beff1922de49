import { EXERCISE_BY_ID } from './exercises/library';
import { exerciseKey } from './exercises/match-exercise';
import { runsOfTemplate } from './last-time';
import type { TemplateExercise, WorkoutTemplate } from './program-records';
import type { GymExerciseLog, GymWorkout } from './workout-records';

/** A lift that stood in for a planned one, and the workout where it did. */
interface Swap {
  exerciseId: string;
  run: GymWorkout;
}

const entriesOf = ({ exercises }: GymWorkout, id: string): GymExerciseLog[] =>
  exercises.filter((log) => log.sets.length > 0 && exerciseKey(log.name, log.exerciseId) === id);

/** The library lift that was logged in place of a planned one. */
const standInOf = ({ exercises }: GymWorkout, planned: string): string | undefined =>
  exercises.find((log) => log.swappedFrom === planned && EXERCISE_BY_ID.has(log.exerciseId ?? ''))
    ?.exerciseId;

/**
 * Newest first, the first run that did the planned lift or swapped it decides. A swap in the middle of the lift was for
 * that day.
 */
function lastSwap(
  { exerciseId }: TemplateExercise,
  runs: readonly GymWorkout[],
  taken: ReadonlyMap<string, Swap>,
): Swap | undefined {
  for (const run of runs) {
    const entries = entriesOf(run, exerciseId);
    if (entries.some((log) => !log.swappedFrom)) return undefined;
    const standIn = standInOf(run, exerciseId);
    if (standIn && !taken.has(standIn)) return { exerciseId: standIn, run };
    // It was done after all, in the place of another.
    if (entries.length > 0) return undefined;
  }
  return undefined;
}

/**
 * A program day with last time's swaps in place. `from` gives, by its position in that day, the
 * planned lift for which a lift stands in.
 */
export function asLastDone(
  template: WorkoutTemplate,
  workouts: readonly GymWorkout[],
): { template: WorkoutTemplate; from: Map<number, TemplateExercise> } {
  const runs = runsOfTemplate(workouts, template);
  const swaps = new Map<string, Swap>();
  const lifts = template.exercises.map((planned) => {
    const swap = lastSwap(planned, runs, swaps);
    if (!swap) return { lift: planned };
    swaps.set(swap.exerciseId, swap);
    return { lift: { ...planned, exerciseId: swap.exerciseId }, planned };
  });
  const from = new Map<number, TemplateExercise>();
  if (swaps.size === 0) return { template, from };

  // A lift that now stands elsewhere leaves its own place, unless it was done in both.
  const kept = lifts.filter(({ lift, planned }) => {
    const swap = planned ? undefined : swaps.get(lift.exerciseId);
    return !swap || entriesOf(swap.run, lift.exerciseId).length > 1;
  });
  kept.forEach(({ planned }, position) => {
    if (planned) from.set(position, planned);
  });
  return { template: { ...template, exercises: kept.map(({ lift }) => lift) }, from };
}
