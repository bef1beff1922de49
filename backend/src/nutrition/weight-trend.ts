import {
  addDaysIso,
  type Bodyweight,
  CHECKIN_MAX_MOVE,
  clamp,
  type DayDate,
  daysBetween,
  type NutritionSettings,
  type NutritionTrend,
  roundTo,
  roundToMultiple,
  sumOf,
} from '@brovik/shared';

/** A pound of body weight, spread over the days of a week. */
export const KCAL_PER_LB_PER_WEEK = 3500 / 7;
/** A smaller change isn't worth a new target. */
const LEAST_MOVE = 100;
const STEP = 50;

/** Finer than it is shown: it may be shown in kilograms. */
const averageLb = (weights: readonly Bodyweight[]) =>
  roundTo(sumOf(weights, ({ weightLb }) => weightLb) / weights.length, 2);

/** The weigh-ins from a day on, each with the average of its last seven days. */
const withAverages = (weights: readonly Bodyweight[], from: DayDate): NutritionTrend['days'] =>
  weights
    .filter(({ date }) => date >= from)
    .map(({ date, weightLb }) => ({
      date,
      weightLb,
      avg7Lb: averageLb(weights.filter((each) => each.date <= date && each.date > addDaysIso(date, -7))),
    }));

/**
 * How the weight moves: each weigh-in with the average of its last seven days, and week by week. Weeks end with the last
 * weigh-in, so that the last one's average is the same in both.
 */
export function weightTrend(
  weights: readonly Bodyweight[],
  from: DayDate,
  targets: Pick<NutritionSettings, 'kcalTarget' | 'goalRateLbPerWk'>,
): NutritionTrend {
  const last = weights.at(-1)?.date ?? from;
  const weeks = new Map<DayDate, Bodyweight[]>();
  for (const weight of weights) {
    const week = addDaysIso(last, -7 * Math.floor(daysBetween(weight.date, last) / 7) - 6);
    // Whole weeks only: of the one before, not all was read.
    if (addDaysIso(week, 6) >= from) weeks.set(week, [...(weeks.get(week) ?? []), weight]);
  }
  const averages = new Map([...weeks].map(([week, ofWeek]) => [week, averageLb(ofWeek)]));
  const weekly = [...averages].map(([week, avgLb]) => {
    const before = averages.get(addDaysIso(week, -7));
    return { weekStart: week, avgLb, ...(before !== undefined && { deltaLb: roundTo(avgLb - before, 2) }) };
  });
  return {
    days: withAverages(weights, from),
    weekly,
    suggestion: suggestionFrom(
      weekly.flatMap(({ deltaLb }) => deltaLb ?? []),
      targets,
    ),
  };
}

/** A new calorie target when the last weeks went another way than planned. */
function suggestionFrom(
  changes: readonly number[],
  { kcalTarget, goalRateLbPerWk }: Pick<NutritionSettings, 'kcalTarget' | 'goalRateLbPerWk'>,
): NutritionTrend['suggestion'] {
  // One week says little: water alone moves more.
  if (changes.length < 2) return null;
  const recent = changes.slice(-3);
  const rate = sumOf(recent) / recent.length;
  const wanted = roundToMultiple((goalRateLbPerWk - rate) * KCAL_PER_LB_PER_WEEK, STEP);
  const deltaKcal = clamp(wanted, -CHECKIN_MAX_MOVE, CHECKIN_MAX_MOVE);
  if (Math.abs(deltaKcal) < LEAST_MOVE || kcalTarget + deltaKcal <= 0) return null;
  const pace = (lb: number) => `${lb > 0 ? '+' : ''}${lb} lb a week`;
  return {
    deltaKcal,
    suggestedKcalTarget: kcalTarget + deltaKcal,
    reason: `Your weight moves ${pace(roundTo(rate, 1))}; your goal is ${pace(goalRateLbPerWk)}.`,
  };
}
