/*
 * Puts a check-in's numbers into the words and rows that explain its calorie target. isMove
 * decides whether a text speaks of a change or of a target that stays. breakdownRows lists the
 * parts that lead to toKcal and gives what they leave unexplained a row of its own. Direction is
 * told by a sign or by a word such as "more" or "Lose", chosen from the number itself.
 */
import {
  CHECKIN_LEAST_KCAL,
  CHECKIN_MAX_MOVE,
  CHECKIN_NEEDS,
  type DayDate,
  type FuelCheckin,
  fmt,
  fmtGoalRate,
  fmtRate,
  isWeightSteady,
  type MassUnit,
  nounFor,
  shortDate,
} from '@brovik/shared';

/** "Mar 3–16", "Mar 28 – Apr 10" */
export function dateRange({ from, to }: { from: DayDate; to: DayDate }): string {
  // The first seven characters are year and month, so the same month of two different years
  // doesn't count as one. Number drops the leading zero of the end day: "04" shows as 4.
  const isOneMonth = from.slice(0, 7) === to.slice(0, 7);
  return isOneMonth ? `${shortDate(from)}–${Number(to.slice(8))}` : `${shortDate(from)} – ${shortDate(to)}`;
}

/** "+150", "−150", "0" */
export const signedKcal = (kcal: number) =>
  kcal === 0 ? '0' : `${kcal > 0 ? '+' : '−'}${fmt(Math.abs(kcal))}`;

type Move = Pick<FuelCheckin, 'fromKcal' | 'toKcal'>;

/** Whether there is anything to approve: the first check-in comes also to who is on track. */
export const isMove = ({ fromKcal, toKcal }: Move) => fromKcal !== toKcal;

export const moveText = (move: Move) =>
  isMove(move)
    ? `Eat ${fmt(Math.abs(move.toKcal - move.fromKcal))} ${move.toKcal > move.fromKcal ? 'more' : 'less'} a day`
    : 'Keep your target';

export function sourceLine({ weighIns, foodDays, scan, scanKcal }: FuelCheckin): string {
  const read = `From ${weighIns} weigh-ins and ${foodDays} days of food in the last 14.`;
  // The scan is mentioned here only if it left the target alone. One that moved it has its own row
  // in breakdownRows.
  return scan && scanKcal === 0
    ? `${read} Body scan: muscle ${scan.from} → ${scan.to}, no change needed.`
    : read;
}

/** What the first check-in waits for. It is no date: who logs now and then also loses days that grow too old. */
export function firstText({ weighIns, foodDays }: { weighIns: number; foodDays: number }): string {
  // The larger shortfall decides, since one day can fill both needs: with 3 weigh-ins and 5 food
  // days lacking, it asks for 5 days. The 1 keeps the text from asking for 0 or fewer once both
  // are met.
  const days = Math.max(1, CHECKIN_NEEDS.weighIns - weighIns, CHECKIN_NEEDS.foodDays - foodDays);
  return `First check-in: log ${days} more ${nounFor(days, 'day')}`;
}

export type BreakdownRow = { label: string; sub: string; value: string };

/** The steps may be rounded so far from the target that they lead to. */
const ROUNDING = 25;

/** How the new target comes about. */
export function breakdownRows(checkin: FuelCheckin, unit: MassUnit): BreakdownRow[] {
  const { goalLbPerWk, trendLbPerWk, maintenanceKcal, goalKcal, liftingKcal, scanKcal, scan } = checkin;
  const perWeek = `${unit} a week`;
  const trend = isWeightSteady(trendLbPerWk)
    ? 'weight steady'
    : `${fmtRate(trendLbPerWk, unit)} ${perWeek} ${trendLbPerWk > 0 ? 'gained' : 'lost'}`;
  const goal =
    goalLbPerWk === 0
      ? 'Maintain'
      : `${goalLbPerWk > 0 ? 'Gain' : 'Lose'} ${fmtGoalRate(goalLbPerWk, unit)} ${perWeek}`;
  // What the parts don't explain: 2,400 − 300 + 0 + 0 is 2,100, so a toKcal of 2,200 leaves +100.
  // That is more than ROUNDING and gets a last row, while a difference of 25 gets none.
  const beyond = checkin.toKcal - (maintenanceKcal + goalKcal + liftingKcal + scanKcal);

  const rows: (BreakdownRow | false | undefined)[] = [
    {
      label: 'Maintenance',
      sub: `${fmt(checkin.avgKcal)} eaten a day, ${trend}`,
      value: fmt(maintenanceKcal),
    },
    { label: 'Your goal', sub: goal, value: signedKcal(goalKcal) },
    liftingKcal !== 0 && {
      label: 'Lifting',
      sub: `Volume up ${checkin.volumePct ?? 0}% on the 2 weeks before`,
      value: signedKcal(liftingKcal),
    },
    scanKcal !== 0 &&
      scan && { label: 'Body scan', sub: `Muscle ${scan.from} → ${scan.to}`, value: signedKcal(scanKcal) },
    Math.abs(beyond) > ROUNDING && {
      ...(checkin.toKcal === CHECKIN_LEAST_KCAL
        ? { label: 'Lowest target', sub: 'A check-in goes no lower' }
        : { label: 'Weekly limit', sub: `A check-in moves ${CHECKIN_MAX_MOVE} at most` }),
      value: signedKcal(beyond),
    },
  ];
  // Steps that don't apply stand in the list as false or undefined and drop out here, which keeps
  // the order of the others.
  return rows.filter((row) => !!row);
}
