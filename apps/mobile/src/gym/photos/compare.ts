/*
 * Finds what two workouts can be compared by: the heaviest lift they share, and the time between
 * them in words. Lifts are matched by their exercise key, and only sets that aren't warm-ups and
 * have a weight count.
 */
import { counted, type DayDate, daysBetween, exerciseKey, type GymWorkout, isWarmup } from '@brovik/shared';

interface TopLift {
  name: string;
  weightLb: number;
}

/** The heaviest weight of each lift, by its key. */
function topWeights({ exercises }: Pick<GymWorkout, 'exercises'>): Map<string, TopLift> {
  const tops = new Map<string, TopLift>();
  for (const { name, exerciseId, sets } of exercises) {
    const key = exerciseKey(name, exerciseId);
    // Warm-ups count as 0, and the leading 0 keeps a lift without sets from giving -Infinity.
    const weightLb = Math.max(0, ...sets.map((set) => (isWarmup(set) ? 0 : set.weightLb)));
    // A lift entered twice keeps its heavier weight, and one with no weight never gets into the
    // map.
    if (weightLb > (tops.get(key)?.weightLb ?? 0)) tops.set(key, { name, weightLb });
  }
  return tops;
}

export interface SharedLift {
  key: string;
  name: string;
  beforeLb: number;
  afterLb: number;
}

/** The heaviest lift of the later workout that the earlier one has too. */
export function sharedLift(
  before: Pick<GymWorkout, 'exercises'>,
  after: Pick<GymWorkout, 'exercises'>,
): SharedLift | undefined {
  const earlier = topWeights(before);
  let shared: SharedLift | undefined;
  for (const [key, { name, weightLb: afterLb }] of topWeights(after)) {
    const beforeLb = earlier.get(key)?.weightLb;
    // Between equal weights the lift that comes first in the later workout stays.
    if (beforeLb !== undefined && afterLb > (shared?.afterLb ?? 0)) shared = { key, name, beforeLb, afterLb };
  }
  return shared;
}

/** "13 days" or "3 weeks" */
export function gapText(from: DayDate, to: DayDate): string {
  const days = daysBetween(from, to);
  // 13 days stay "13 days", 14 become "2 weeks", and 18 round up from 2.57 to "3 weeks".
  return days < 14 ? counted(days, 'day') : counted(Math.round(days / 7), 'week');
}
