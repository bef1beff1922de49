import { DAY_MS, MINUTE_MS } from '../dates';

/** How moments read on somebody's wall clock. */
export interface WallClock {
  weekday(at: number): number;
  minuteOfDay(at: number): number;
  /** The moment `minutes` after midnight of the day that lies `dayShift` days after the day of `at`. */
  onDay(at: number, dayShift: number, minutes: number): number;
}

/** The clock of the device this runs on; its clock changes are the calendar's business. */
export const deviceClock: WallClock = {
  weekday: (at) => new Date(at).getDay(),
  minuteOfDay: (at) => new Date(at).getHours() * 60 + new Date(at).getMinutes(),
  onDay(at, dayShift, minutes) {
    const day = new Date(at);
    return new Date(day.getFullYear(), day.getMonth(), day.getDate() + dayShift, 0, minutes).getTime();
  },
};

/** The clock of somebody whose local time is UTC plus `offsetMinutes`: every day has 24 hours. */
export function clockAtOffset(offsetMinutes: number): WallClock {
  const shift = offsetMinutes * MINUTE_MS;
  const dayOf = (at: number) => Math.floor((at + shift) / DAY_MS);
  return {
    // The first day of the epoch was a Thursday.
    weekday: (at) => (((dayOf(at) + 4) % 7) + 7) % 7,
    minuteOfDay: (at) => Math.floor((at + shift - dayOf(at) * DAY_MS) / MINUTE_MS),
    onDay: (at, dayShift, minutes) => (dayOf(at) + dayShift) * DAY_MS + minutes * MINUTE_MS - shift,
  };
}
