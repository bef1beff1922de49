import { type DayDate, localDay } from '@brovik/shared';

/** The colour scale ends here, or at the month's longest day if that is longer. */
const FULL_MINUTES = 240;

export interface HeatMapDay {
  day: DayDate;
  /** The day of the month. */
  date: number;
  minutes: number;
  /** The strength of its colour; 0 without a lock. */
  heat: number;
  isFuture: boolean;
}

/** The weeks of a month, Monday first, with gaps where the month doesn't reach. */
export function heatMapWeeks(
  year: number,
  month: number,
  days: readonly number[],
  now = new Date(),
): (HeatMapDay | undefined)[][] {
  const today = localDay(now);
  const scale = Math.max(FULL_MINUTES, ...days);
  const offset = (new Date(year, month - 1, 1).getDay() + 6) % 7;
  const weeks = Math.ceil((offset + days.length) / 7);
  return Array.from({ length: weeks }, (_, week) =>
    Array.from({ length: 7 }, (_, column) => {
      const date = week * 7 + column - offset + 1;
      const minutes = days[date - 1];
      if (minutes === undefined) return undefined;
      const day = localDay(new Date(year, month - 1, date));
      const heat = minutes > 0 ? 0.15 + 0.8 * (minutes / scale) : 0;
      return { day, date, minutes, heat, isFuture: day > today };
    }),
  );
}
