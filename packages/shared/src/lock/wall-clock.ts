const MINUTE_MS = 60_000;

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

/** The clock of somebody whose local time is UTC plus `offsetMinutes`. */
export function clockAtOffset(offsetMinutes: number): WallClock {
  const shift = offsetMinutes * MINUTE_MS;
  return {
    weekday: (at) => new Date(at + shift).getUTCDay(),
    minuteOfDay: (at) => new Date(at + shift).getUTCHours() * 60 + new Date(at + shift).getUTCMinutes(),
    onDay(at, dayShift, minutes) {
      const day = new Date(at + shift);
      return (
        Date.UTC(day.getUTCFullYear(), day.getUTCMonth(), day.getUTCDate() + dayShift, 0, minutes) - shift
      );
    },
  };
}
