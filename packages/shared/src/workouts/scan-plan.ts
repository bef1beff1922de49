/*
 * Builds a training week from a body scan. planFromScan checks the options, turns the scores into
 * weekly set goals and narrows each muscle's pool of lifts to the equipment. fittingWeek then
 * rebuilds the week with smaller goals for the muscles of overlong days, and trim cuts what still
 * doesn't fit. The sets are counted again from the finished days, so the returned targets hold
 * what is planned rather than what was wanted.
 */
import { sumOf } from '../numbers';
import type { Equipment } from './equipment';
import type { Exercise } from './exercises/exercise-table';
import { EXERCISE_BY_ID } from './exercises/library';
import { LIFT_POOLS } from './lift-pools';
import { plannedSetsPerMuscle } from './muscle-volume';
import { byTargetMuscle, TARGET_MUSCLES, type TargetMuscle } from './muscles';
import { planTargets, TIER_SETS } from './plan-targets';
import {
  type PlanEquipment,
  type PlanOptions,
  PlanOptionsSchema,
  type PlanTarget,
  type WorkoutTemplate,
} from './program-records';
import type { BodyScan } from './scan-records';
import { buildWeek, type DayKind, MIN_SETS, type PlannedDay, type Pools, weekOf } from './training-week';

/** The session lengths to choose from. */
export const PLAN_LENGTHS: readonly { minutes: PlanOptions['minutes']; label: string }[] = [
  { minutes: 45, label: '30–45 min' },
  { minutes: 60, label: '45–60 min' },
  { minutes: 75, label: '60–75 min' },
  { minutes: 90, label: '75–90 min' },
];

/** The most sets that a session of so many minutes has time for. */
export const DAY_SET_BUDGET: Record<PlanOptions['minutes'], number> = { 45: 14, 60: 18, 75: 22, 90: 26 };

const isAvailable: Record<PlanEquipment, (equipment: Equipment) => boolean> = {
  full_gym: (equipment) => equipment !== 'cardio',
  dumbbells: (equipment) => ['dumbbell', 'bodyweight', 'kettlebell'].includes(equipment),
  bodyweight: (equipment) => equipment === 'bodyweight',
};

const setsOf = ({ lifts }: PlannedDay) => sumOf(lifts, ({ sets }) => sets);

/**
 * Going from 1 down to 0.3 in steps of 0.05 takes about 14 cuts, so 40 rounds leave room to spare.
 * A goal of 16 sets shrinks to 4.8 at the least.
 */
const ROUNDS = 40;
const LESS = 0.05;
const LEAST = 0.3;

/** The week with as many of the wanted sets as its days have time for. */
function fittingWeek(
  kinds: readonly DayKind[],
  targets: Readonly<Record<TargetMuscle, PlanTarget>>,
  pools: Pools,
  budget: number,
): PlannedDay[] {
  const weights = byTargetMuscle(() => 1);
  // Reads the weights as they stand at the call, so a rebuild starts from the full goals with the
  // cuts made so far.
  const build = () =>
    buildWeek(
      kinds,
      byTargetMuscle((muscle) => targets[muscle].sets * weights[muscle]),
      pools,
    );

  let week = build();
  for (let round = 0; round < ROUNDS; round++) {
    const tooLong = week.filter((day) => setsOf(day) > budget);
    if (tooLong.length === 0) break;
    // The set keeps a muscle on two overlong days from being cut twice in one round.
    for (const muscle of new Set(tooLong.flatMap(({ muscles }) => muscles))) {
      weights[muscle] = Math.max(LEAST, weights[muscle] - LESS);
    }
    week = build();
  }
  for (const day of week) trim(day, budget);
  return week;
}

/** Takes sets off the largest lifts, but leaves each its least. */
function trim(day: PlannedDay, budget: number): void {
  while (setsOf(day) > budget) {
    // A tie goes to the earlier lift: 4, 4, 3 becomes 3, 4, 3.
    const largest = day.lifts.reduce((most, lift) => (lift.sets > most.sets ? lift : most));
    // Many lifts at their least can still exceed the budget; the day then stays too long.
    if (largest.sets <= MIN_SETS) return;
    largest.sets -= 1;
  }
}

const HEAVY = new Set(['back_squat', 'front_squat', 'deadlift']);

function repsOf({ id, primary, compound }: Exercise): number {
  // Tested before compound, so a compound lift for the rear delts gets 15 reps too.
  if (primary[0] === 'rear_delts' || id.includes('lateral_raise')) return 15;
  if (!compound) return 12;
  return HEAVY.has(id) ? 6 : 8;
}

export interface ScanPlan {
  days: WorkoutTemplate[];
  /** With the weekly sets that the days give each muscle. */
  targets: Record<TargetMuscle, PlanTarget>;
  options: PlanOptions;
  /** Every muscle that the equipment can train gets nearly what its tier asks. */
  fullDose: boolean;
}

/**
 * For a tier of 16 sets the bar is 14.4, so 15 sets pass and 14 don't.
 */
const FULL_DOSE = 0.9;

/** A training program for what a body scan shows. Throws on options out of bounds. */
export function planFromScan(
  scan: Pick<BodyScan, 'id' | 'muscles'>,
  chosen: Partial<PlanOptions> = {},
): ScanPlan {
  // An empty choice becomes 4 days of 60 minutes in a full gym.
  const options = PlanOptionsSchema.parse(chosen);
  const wanted = planTargets(scan);
  const lowest = TARGET_MUSCLES.filter((muscle) => wanted[muscle].tier === 'bring_up');
  const pools = byTargetMuscle((muscle) =>
    LIFT_POOLS[muscle]
      .flatMap((id) => EXERCISE_BY_ID.get(id) ?? [])
      .filter(({ equipment }) => isAvailable[options.equipment](equipment)),
  );
  const week = fittingWeek(weekOf(options.days, lowest), wanted, pools, DAY_SET_BUDGET[options.minutes]);

  // Days without lifts go before the numbering, so the ids have no gaps. Compound lifts move to
  // the front of their day, and lifts of the same sort keep their order.
  const days = week
    .filter(({ lifts }) => lifts.length > 0)
    .map(({ name, focus, lifts }, index) => ({
      id: `scan_${scan.id.slice(0, 8)}_${index}`,
      name,
      focus,
      exercises: [...lifts]
        .sort((a, b) => Number(b.lift.compound) - Number(a.lift.compound))
        .map(({ lift, sets }) => ({ exerciseId: lift.id, sets, reps: repsOf(lift) })),
    }));
  const given = plannedSetsPerMuscle(days);
  const setsFor = (muscle: TargetMuscle) => Math.round(given[muscle] ?? 0);
  return {
    days,
    targets: byTargetMuscle((muscle) => ({ ...wanted[muscle], sets: setsFor(muscle) })),
    options,
    fullDose: TARGET_MUSCLES.every(
      (muscle) => pools[muscle].length === 0 || setsFor(muscle) >= FULL_DOSE * TIER_SETS[wanted[muscle].tier],
    ),
  };
}
