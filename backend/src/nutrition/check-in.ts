import {
  addDaysIso,
  type Bodyweight,
  CHECKIN_LEAST_KCAL,
  CHECKIN_LEAST_OFF_LB,
  CHECKIN_MAX_MOVE,
  CHECKIN_NEEDS,
  CHECKIN_WINDOW_DAYS,
  clamp,
  type DayDate,
  daysBetween,
  effectiveMacroTargets,
  type FuelCheckin,
  type NutritionSettings,
  roundTo,
  roundToMultiple,
  sumOf,
} from '@brovik/shared';
import { KCAL_PER_LB_PER_WEEK } from './weight-trend';

/** A smaller change isn't worth asking. */
const LEAST_MOVE = 25;

export interface CheckinData {
  /** The last day that it reads: today. */
  to: DayDate;
  weights: readonly Pick<Bodyweight, 'date' | 'weightLb'>[];
  /** The days on which food was logged. */
  eaten: readonly { date: DayDate; kcal: number }[];
  targets: NutritionSettings;
  /** By how many percent the lifted volume rose against the two weeks before. */
  volumePct?: number;
}

export const windowStart = (to: DayDate) => addDaysIso(to, 1 - CHECKIN_WINDOW_DAYS);

export const isEnough = ({ weights, eaten }: Pick<CheckinData, 'weights' | 'eaten'>) =>
  weights.length >= CHECKIN_NEEDS.weighIns && eaten.length >= CHECKIN_NEEDS.foodDays;

const average = (values: readonly number[]) => sumOf(values) / Math.max(1, values.length);

/** The slope of the line that lies closest to the weigh-ins. Their 7-day averages lag behind in a first week. */
function trendLbPerWeek(weights: CheckinData['weights']): number {
  const [first] = weights;
  if (!first) return 0;
  const points = weights.map(({ date, weightLb }) => ({ day: daysBetween(first.date, date), lb: weightLb }));
  const day = average(points.map((point) => point.day));
  const lb = average(points.map((point) => point.lb));
  const spread = sumOf(points, (point) => (point.day - day) ** 2);
  const rise = sumOf(points, (point) => (point.day - day) * (point.lb - lb));
  return spread > 0 ? roundTo((rise / spread) * 7, 2) : 0;
}

/** More training wants some more food; nobody is told to eat less for a light week. */
function forLifting(volumePct = 0): number {
  if (volumePct < 10) return 0;
  return volumePct < 25 ? 50 : 100;
}

/**
 * Whether "eat 250 less" is so for what was really eaten. Who is far from the old target hasn't tried it yet, and would
 * be told to eat less for a target that is more than they eat.
 */
const isForEater = (move: number, really: number) => really / move >= 0.5 && really / move <= 2;

/** What the coach would change after two weeks: calories that hold the weight, plus what the goal asks. */
export function proposal({
  to,
  weights,
  eaten,
  targets,
  volumePct,
}: CheckinData): Omit<FuelCheckin, 'id' | 'createdAt'> {
  const { goalRateLbPerWk: goalLbPerWk, kcalTarget: fromKcal, proteinTargetG: proteinG } = targets;
  const trendLbPerWk = trendLbPerWeek(weights);
  // Today is still being eaten.
  const avgKcal = Math.round(average(eaten.filter(({ date }) => date < to).map(({ kcal }) => kcal)));
  const maintenanceKcal = roundToMultiple(avgKcal - trendLbPerWk * KCAL_PER_LB_PER_WEEK, 10);
  const goalKcal = Math.round(goalLbPerWk * KCAL_PER_LB_PER_WEEK);
  const liftingKcal = forLifting(volumePct);
  const wanted = roundToMultiple(maintenanceKcal + goalKcal + liftingKcal, 10);
  const toKcal = Math.max(
    CHECKIN_LEAST_KCAL,
    clamp(wanted, fromKcal - CHECKIN_MAX_MOVE, fromKcal + CHECKIN_MAX_MOVE),
  );

  const off = goalLbPerWk - trendLbPerWk;
  const move = toKcal - fromKcal;
  const isOnTrack =
    // Nobody burns so little: a weigh-in was mistyped, or it was water.
    maintenanceKcal < CHECKIN_LEAST_KCAL ||
    Math.abs(off) < CHECKIN_LEAST_OFF_LB ||
    Math.abs(move) < LEAST_MOVE ||
    off * move < 0 ||
    !isForEater(move, toKcal - avgKcal);

  const before = effectiveMacroTargets(targets);
  // Carbs that the user has set take the whole change; else both follow from the calories.
  const after =
    targets.carbsTargetG === undefined
      ? effectiveMacroTargets({ ...targets, kcalTarget: toKcal })
      : {
          ...before,
          carbsTargetG: Math.max(1, Math.round(before.carbsTargetG + (toKcal - fromKcal) / 4)),
        };
  return {
    from: windowStart(to),
    to,
    weighIns: weights.length,
    foodDays: eaten.length,
    goalLbPerWk,
    trendLbPerWk,
    avgKcal,
    maintenanceKcal,
    goalKcal,
    liftingKcal,
    ...(liftingKcal > 0 && { volumePct }),
    scanKcal: 0,
    fromKcal,
    toKcal,
    proteinG,
    carbs: { from: before.carbsTargetG, to: after.carbsTargetG },
    fat: { from: before.fatTargetG, to: after.fatTargetG },
    state: isOnTrack ? 'ontrack' : 'open',
  };
}
