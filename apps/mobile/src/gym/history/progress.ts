import {
  addDaysIso,
  CARDIO_ACTIVITY,
  type DayDate,
  daysBetween,
  e1rmByWeek,
  fmtMiles,
  type GymWorkout,
  isCardio,
  type MassUnit,
  type PersonalRecord,
  type WeekMaximum,
  weekStart,
} from '@brovik/shared';

import { paceSecPerMi } from '@/gym/cardio/run-lines';
import { maximumBasis, trendStart } from '@/gym/exercises/lift-history';
import { fmtK } from '@/gym/session';
import { wholeChange, wholeMass } from '@/store/mass';

const TOP_LIFTS = 5;
const WEEKS = 8;
const MILES_5K = { least: 3.1, exact: 3.107 };

/** The lifts that were trained most. */
export const topLifts = (records: ReadonlyMap<string, PersonalRecord>): PersonalRecord[] =>
  [...records.values()]
    .filter(({ best1RM }) => best1RM > 0)
    .sort((a, b) => b.timesTrained - a.timesTrained)
    .slice(0, TOP_LIFTS);

export interface LiftTrend {
  /** The best estimated maximum, in pounds, of each of the last twelve weeks that has one. */
  weeks: WeekMaximum[];
  /** In whole units. */
  gain: number;
}

export function liftTrend(
  lifts: readonly GymWorkout[],
  key: string,
  today: DayDate,
  unit: MassUnit,
): LiftTrend {
  const since = trendStart(today);
  const weeks = e1rmByWeek(lifts, key).filter(({ week }) => week >= since);
  return { weeks, gain: wholeChange(weeks[0]?.e1rm ?? 0, weeks.at(-1)?.e1rm ?? 0, unit) };
}

/** From the first week to the last, with those between them in which the lift wasn't trained. */
const weeksPassed = ([first, ...later]: readonly WeekMaximum[]): number =>
  daysBetween(first?.week ?? '', later.at(-1)?.week ?? first?.week ?? '') / 7;

/** "+12 in 2 wk" */
export const gainLabel = ({ weeks, gain }: LiftTrend): string | undefined =>
  gain > 0 ? `+${gain} in ${weeksPassed(weeks)} wk` : undefined;

/** What is told to others. */
export function liftBrag({ key, name, best1RM }: PersonalRecord, trend: LiftTrend, unit: MassUnit): string {
  const gained = gainLabel(trend);
  return `${name} est. max ${wholeMass(best1RM, unit)} ${unit}${maximumBasis(key)}${gained ? ` (${gained})` : ''}`;
}

/** The same of the week under way. Who only runs has no pounds to tell of. */
export const weekBrag = (volumeLb: number, unit: MassUnit, miles = 0): string =>
  volumeLb === 0 && miles > 0
    ? `${fmtMiles(miles)} run this week`
    : `${fmtK(volumeLb, unit)} ${unit} lifted this week`;

/** Every run, those before or after lifting too. */
export const runsOf = (workouts: readonly GymWorkout[]): GymWorkout[] =>
  workouts.flatMap((workout) => {
    if (isCardio(workout)) return workout.activity === CARDIO_ACTIVITY.run ? workout : [];
    const runs = workout.cardio?.filter(({ type }) => type === 'run') ?? [];
    return runs.map(({ distanceMi, minutes }) => ({ ...workout, distanceMi, durationMin: minutes }));
  });

/** Miles of each of the last weeks, oldest first. */
export function weeklyMiles(
  cardio: readonly GymWorkout[],
  today: DayDate,
): { week: DayDate; miles: number }[] {
  const last = weekStart(today);
  const weeks = Array.from({ length: WEEKS }, (_, at) => addDaysIso(last, 7 * (at + 1 - WEEKS)));
  const miles = new Map(weeks.map((week) => [week, 0]));
  for (const { date, distanceMi = 0 } of cardio) {
    const week = weekStart(date);
    const before = miles.get(week);
    if (before !== undefined) miles.set(week, before + distanceMi);
  }
  return weeks.map((week) => ({ week, miles: miles.get(week) ?? 0 }));
}

/** The seconds of the fastest 5 km, by the pace of whole workouts that were long enough. */
export function best5k(cardio: readonly GymWorkout[]): number | undefined {
  const times = cardio.flatMap((workout) => {
    const pace = (workout.distanceMi ?? 0) >= MILES_5K.least && paceSecPerMi(workout);
    return pace ? [pace * MILES_5K.exact] : [];
  });
  return times.length > 0 ? Math.min(...times) : undefined;
}
