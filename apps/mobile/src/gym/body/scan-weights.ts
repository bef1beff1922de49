import { addDaysIso, type DayDate } from '@brovik/shared';

/** A weighed day, in pounds. */
export interface WeighIn {
  date: DayDate;
  weightLb: number;
}

const LOOK_BACK_DAYS = 6;

/** The weight to show for a day: the last one up to then, unless it is too old. */
export function weightOn(weights: readonly WeighIn[] | null | undefined, day: DayDate): number | undefined {
  const last = weights?.findLast(({ date }) => date <= day);
  return last && last.date >= addDaysIso(day, -LOOK_BACK_DAYS) ? last.weightLb : undefined;
}
