import {
  addDaysIso,
  type DayDate,
  daysBetween,
  daysToAverage,
  type FuelDiaryDay,
  sumOf,
  twoDigits,
  weekStart,
} from '@brovik/shared';

/** "2026-03" */
export const monthOf = (day: DayDate) => day.slice(0, 7);

/** So many months later. */
export function monthAfter(month: string, months: number): string {
  const [year = 0, number = 1] = month.split('-').map(Number);
  const count = year * 12 + number - 1 + months;
  return `${Math.floor(count / 12)}-${twoDigits((count % 12) + 1)}`;
}

/** The month's days, after an empty place for each weekday before the first. */
export function monthGrid(month: string): (DayDate | null)[] {
  const first = `${month}-01`;
  const before = daysBetween(weekStart(first), first);
  const length = daysBetween(first, `${monthAfter(month, 1)}-01`);
  return [
    ...Array.from({ length: before }, () => null),
    ...Array.from({ length }, (_, index) => addDaysIso(first, index)),
  ];
}

/** The days with food, and what they hold on average. */
export function monthFigures(days: readonly FuelDiaryDay[], today: DayDate) {
  const logged = days.filter(({ meals }) => meals > 0);
  const whole = daysToAverage(logged, ({ date }) => date === today);
  const average = (number: 'kcal' | 'proteinG') =>
    Math.round(sumOf(whole, (day) => day[number]) / Math.max(1, whole.length));
  return { logged, kcal: average('kcal'), proteinG: average('proteinG') };
}
