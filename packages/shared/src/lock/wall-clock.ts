import type { DayDate } from '../date-schemas';
import { DAY_MS, localDay, MINUTE_MS } from '../dates';
import type { LockSettings } from './lock-records';

/** How moments read on somebody's wall clock. */
export interface WallClock {
  day(at: number): DayDate;
  weekday(at: number): number;
  minuteOfDay(at: number): number;
  /** The moment `minutes` after midnight of the day that lies `dayShift` days after the day of `at`. */
  onDay(at: number, dayShift: number, minutes: number): number;
}

/** The clock of the device this runs on; its clock changes are the calendar's business. */
export const deviceClock: WallClock = {
  day: (at) => localDay(new Date(at)),
  weekday: (at) => new Date(at).getDay(),
  minuteOfDay: (at) => new Date(at).getHours() * 60 + new Date(at).getMinutes(),
  onDay(at, dayShift, minutes) {
    const day = new Date(at);
    return new Date(day.getFullYear(), day.getMonth(), day.getDate() + dayShift, 0, minutes).getTime();
  },
};

/** A clock that is so many milliseconds ahead of UTC at each moment. */
function clockAhead(aheadAt: (at: number) => number): WallClock {
  const dayOf = (at: number) => Math.floor((at + aheadAt(at)) / DAY_MS);
  return {
    day: (at) => new Date(at + aheadAt(at)).toISOString().slice(0, 10),
    // The first day of the epoch was a Thursday.
    weekday: (at) => (((dayOf(at) + 4) % 7) + 7) % 7,
    minuteOfDay: (at) => Math.floor((at + aheadAt(at) - dayOf(at) * DAY_MS) / MINUTE_MS),
    onDay(at, dayShift, minutes) {
      const reading = (dayOf(at) + dayShift) * DAY_MS + minutes * MINUTE_MS;
      // By the clock of the day before, unless it has been changed since. A time that a change leaves out is read by that.
      const first = reading - aheadAt(reading - DAY_MS);
      const second = reading - aheadAt(first);
      return aheadAt(second) === aheadAt(first) ? second : first;
    },
  };
}

/** The clock of somebody whose local time is UTC plus `offsetMinutes`: every day has 24 hours. */
export const clockAtOffset = (offsetMinutes: number): WallClock =>
  clockAhead(() => offsetMinutes * MINUTE_MS);

/** No clock on earth changes within one. */
const QUARTER = 15 * MINUTE_MS;
const MOST_KEPT = 10_000;

/** The clock of a time zone, such as "Europe/Berlin", with its changes in spring and autumn. */
function makeClock(timeZone: string): WallClock {
  const format = new Intl.DateTimeFormat('en-US', {
    timeZone,
    hourCycle: 'h23',
    year: 'numeric',
    month: 'numeric',
    day: 'numeric',
    hour: 'numeric',
    minute: 'numeric',
  });
  const kept = new Map<number, number>();
  return clockAhead((at) => {
    const quarter = Math.floor(at / QUARTER) * QUARTER;
    let ahead = kept.get(quarter);
    if (ahead === undefined) {
      const [month = 1, day, year = 0, hour, minute] = (format.format(quarter).match(/\d+/g) ?? []).map(
        Number,
      );
      ahead = Date.UTC(year, month - 1, day, hour, minute) - quarter;
      if (kept.size > MOST_KEPT) kept.clear();
      kept.set(quarter, ahead);
    }
    return ahead;
  });
}

const clocks = new Map<string, WallClock>();

/** Nothing for a zone that this device doesn't know. */
function clockIn(timeZone: string): WallClock | undefined {
  const known = clocks.get(timeZone);
  if (known) return known;
  try {
    const clock = makeClock(timeZone);
    clocks.set(timeZone, clock);
    return clock;
  } catch {
    return undefined;
  }
}

/** The wall clock by which an account's routines go; until a device has told its own, UTC. */
export const clockOf = (settings: Pick<LockSettings, 'timeZone' | 'tzOffsetMinutes'>): WallClock =>
  (settings.timeZone && clockIn(settings.timeZone.name)) ?? clockAtOffset(settings.tzOffsetMinutes ?? 0);
