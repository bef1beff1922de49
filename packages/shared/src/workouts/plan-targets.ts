/*
 * Turns a body scan's muscle scores into weekly set goals, and looks up the tier of a single lift.
 * Muscles scored with enough confidence are ranked from lowest to highest; the place in that
 * ranking picks the tier, and the tier picks the sets. liftTier reads such a result through the
 * lift's first primary muscle.
 */
import { EXERCISE_BY_ID } from './exercises/library';
import { byTargetMuscle, type GymMuscle, TARGET_MUSCLES, type TargetMuscle } from './muscles';
import type { PlanTarget, VolumeTier } from './program-records';
import { type BodyScan, SCAN_MIN_CONFIDENCE } from './scan-records';

/** Sets a week. */
export const TIER_SETS: Record<VolumeTier, number> = { bring_up: 16, build: 12, keep: 10 };
export const TIER_LABEL: Record<VolumeTier, string> = { bring_up: 'Bring up', build: 'Build', keep: 'Keep' };

const KEPT = 2;

/** What a body scan asks of each muscle: most of the lowest scores, least of the two best. */
export function planTargets({ muscles }: Pick<BodyScan, 'muscles'>): Record<TargetMuscle, PlanTarget> {
  const scored = TARGET_MUSCLES.flatMap((muscle) => {
    const found = muscles[muscle];
    return found && found.confidence >= SCAN_MIN_CONFIDENCE ? { muscle, score: found.score } : [];
  }).sort((a, b) => a.score - b.score);
  // Ten scored muscles give floor(10 / 3) = 3 to bring up and put places 8 and 9 in 'keep'; with
  // three or fewer, none is kept.
  const lowest = Math.max(1, Math.floor(scored.length / 3));
  const best = scored.length > KEPT + 1 ? scored.length - KEPT : scored.length;

  return byTargetMuscle((muscle): PlanTarget => {
    const place = scored.findIndex((entry) => entry.muscle === muscle);
    const score = scored[place]?.score;
    // findIndex gives -1 for a muscle left out of the ranking, so it ends here without a score.
    if (score === undefined) return { tier: 'build', sets: TIER_SETS.build };
    let tier: VolumeTier = 'build';
    if (place < lowest) tier = 'bring_up';
    else if (place >= best) tier = 'keep';
    return { tier, sets: TIER_SETS[tier], score };
  });
}

/** The tier of the muscle that a lift is for. */
export function liftTier(
  exerciseId: string,
  targets?: Readonly<Partial<Record<GymMuscle, PlanTarget>>>,
): VolumeTier | undefined {
  const muscle = EXERCISE_BY_ID.get(exerciseId)?.primary[0];
  return muscle && targets?.[muscle]?.tier;
}
