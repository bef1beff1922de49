/*
 * Holds a ranked list of lift ids for each target muscle and finds replacements for a lift. The
 * search takes the first primary muscle of the given lift, gathers the library's other lifts that
 * share it, and uses the muscle's pool only to order them. An id in a pool must match the
 * library's, or the search can't offer it.
 */
import type { Exercise } from './exercises/exercise-table';
import { EXERCISE_BY_ID, EXERCISES } from './exercises/library';
import type { GymMuscle, TargetMuscle } from './muscles';

/** The lifts that a plan may choose for each muscle, the best first. */
export const LIFT_POOLS: Record<TargetMuscle, readonly string[]> = {
  chest: [
    'bench_press',
    'incline_db_press',
    'db_bench_press',
    'chest_press_machine',
    'incline_bench_press',
    'cable_fly',
    'pec_deck',
    'push_up',
    'dips',
  ],
  lats: [
    'pull_up',
    'barbell_row',
    'lat_pulldown',
    'seated_cable_row',
    'chest_supported_row',
    'db_row',
    'machine_row',
    'inverted_row',
  ],
  delts: [
    'overhead_press',
    'lateral_raise',
    'seated_db_press',
    'cable_lateral_raise',
    'machine_shoulder_press',
    'arnold_press',
    'pike_push_up',
  ],
  rear_delts: ['face_pull', 'reverse_pec_deck', 'reverse_db_fly', 'cable_rear_delt_fly', 'db_y_raise'],
  biceps: ['db_curl', 'barbell_curl', 'hammer_curl', 'incline_db_curl', 'cable_curl', 'preacher_curl'],
  triceps: [
    'triceps_pushdown',
    'overhead_cable_extension',
    'skull_crusher',
    'db_overhead_extension',
    'close_grip_bench',
    'diamond_push_up',
    'bench_dip',
  ],
  abs: ['cable_crunch', 'hanging_leg_raise', 'ab_wheel', 'crunch', 'plank', 'dead_bug'],
  quads: [
    'back_squat',
    'leg_press',
    'hack_squat',
    'bulgarian_split_squat',
    'front_squat',
    'goblet_squat',
    'leg_extension',
    'walking_lunge',
    'split_squat',
    'bodyweight_squat',
  ],
  hamstrings: [
    'romanian_deadlift',
    'lying_leg_curl',
    'seated_leg_curl',
    'db_rdl',
    'good_morning',
    'nordic_curl',
  ],
  glutes: ['hip_thrust', 'glute_bridge', 'cable_kickback', 'hip_abduction'],
  calves: ['standing_calf_raise', 'seated_calf_raise', 'leg_press_calf_raise'],
};

/**
 * Widened so that any muscle can be looked up: one without a pool, such as traps, gives undefined
 * instead of a type error.
 */
const pools: Partial<Record<GymMuscle, readonly string[]>> = LIFT_POOLS;

/** What can stand in for a lift: those for the same muscle, the plan's own choices first. */
export function swapOptions(exerciseId: string): Exercise[] {
  // Only the first primary muscle decides; an unknown id ends in an empty list.
  const muscle = EXERCISE_BY_ID.get(exerciseId)?.primary[0];
  if (!muscle) return [];
  const pool = pools[muscle] ?? [];
  // A lift outside the pool gets the pool's length and so sorts behind the planned ones. For
  // chest, with nine ids, bench_press is 0, dips is 8 and the rest are 9, which leaves those to be
  // ordered by name.
  const place = ({ id }: Exercise) => (pool.includes(id) ? pool.indexOf(id) : pool.length);
  // The filter makes a new array, so sorting in place leaves the shared library's order alone.
  return EXERCISES.filter(
    ({ id, equipment, primary }) => id !== exerciseId && equipment !== 'cardio' && primary[0] === muscle,
  ).sort((a, b) => place(a) - place(b) || a.name.localeCompare(b.name));
}
