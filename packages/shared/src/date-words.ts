import type { DayDate } from './date-schemas';
import { addDaysIso, localDay, twoDigits } from './dates';

const MONTHS = [
  'January',
  'February',
  'March',
  'April',
  'May',
  'June',
  'July',
  'August',
  'September',
  'October',
  'November',
  'December',
];
/** By weekday, 0 for Sunday. */
export const WEEKDAY_NAMES = ['Sunday', 'Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday', 'Saturday'];

/** A point in time, or a calendar day as "2026-03-07". */
export type DayOrTime = Date | number | string;

/** A calendar day is taken at its noon, where no clock change reaches. */
const dateOf = (time: DayOrTime) =>
  new Date(typeof time === 'string' && /^\d{4}-\d{2}-\d{2}$/.test(time) ? `${time}T12:00:00` : time);

// On this device's clock, and in English whatever its language: the words stand in English sentences.

/** "March" */
export const monthName = (time: DayOrTime): string => MONTHS[dateOf(time).getMonth()] ?? '';

/** "March", with the year when it isn't this one. */
export const monthLabel = (time: DayOrTime, today = localDay()): string => {
  const year = String(dateOf(time).getFullYear());
  return today.startsWith(year) ? monthName(time) : `${monthName(time)} ${year}`;
};

/** "Saturday" */
export const weekdayName = (time: DayOrTime): string => WEEKDAY_NAMES[dateOf(time).getDay()] ?? '';

/** "Sat" */
export const shortWeekday = (time: DayOrTime): string => weekdayName(time).slice(0, 3);

/** "Mar 7" */
export const shortDate = (time: DayOrTime): string =>
  `${monthName(time).slice(0, 3)} ${dateOf(time).getDate()}`;

/** A day to come: "Mar 7", from a year on "Mar 7, 2028". */
export const comingDate = (day: DayDate): string =>
  day < addDaysIso(localDay(), 365) ? shortDate(day) : `${shortDate(day)}, ${day.slice(0, 4)}`;

/** "Sat, Mar 7" */
export const weekdayDate = (time: DayOrTime): string => `${shortWeekday(time)}, ${shortDate(time)}`;

/** The week that begins on a day: "Dec 1 – 7", "Dec 29 – Jan 4". The planner's screens have a longer one of their own. */
export function weekRange(first: DayDate): string {
  const last = addDaysIso(first, 6);
  const isOneMonth = last.slice(0, 7) === first.slice(0, 7);
  return `${shortDate(first)} – ${isOneMonth ? Number(last.slice(8)) : shortDate(last)}`;
}

/** The region that a locale names: "DE" for "de-DE". */
export const regionOf = (locale: string): string | undefined =>
  locale
    .split(/[-_]/)
    .slice(1)
    .find((part) => /^[A-Z]{2}$/.test(part));

/**
 * Writes times by this device's clock, in English as its region writes it: another script's words would turn the figures
 * of a line about, and another calendar would name other days than the rest of the app. The system's formatter alone
 * would stay in the time zone that it was made in, however far the device has flown since.
 */
export function localFormat(options: Intl.DateTimeFormatOptions): (time: Date) => string {
  const { locale, hourCycle } = new Intl.DateTimeFormat(undefined, { hour: 'numeric' }).resolvedOptions();
  const region = regionOf(locale);
  const format = new Intl.DateTimeFormat(region ? `en-${region}` : 'en', {
    ...(options.hour && { hourCycle }),
    ...options,
    calendar: 'gregory',
    numberingSystem: 'latn',
    timeZone: 'UTC',
  });
  return (time) => format.format(time.getTime() - time.getTimezoneOffset() * 60_000);
}

/** A minute of the day on a 12-hour clock: "12:30 pm". */
export function minuteLabel(minutes: number): string {
  const hour = Math.floor(minutes / 60) % 24;
  const minute = twoDigits(minutes % 60);
  return `${hour % 12 || 12}:${minute} ${hour < 12 ? 'am' : 'pm'}`;
}

/** "9:07 pm" */
export function clockLabel(time: DayOrTime): string {
  const date = dateOf(time);
  return minuteLabel(date.getHours() * 60 + date.getMinutes());
}

/** When a lock ends, within a day: "9:07 pm", or "9:07 pm tomorrow". */
export function lockEndLabel(end: DayOrTime, now: DayOrTime = Date.now()): string {
  const isToday = dateOf(end).toDateString() === dateOf(now).toDateString();
  return isToday ? clockLabel(end) : `${clockLabel(end)} tomorrow`;
}

/** Seconds as minutes on a clock: "2:05", "60:00". */
export function clock(seconds: number): string {
  const whole = Math.max(0, Math.round(seconds));
  return `${Math.floor(whole / 60)}:${twoDigits(whole % 60)}`;
}

function duration(minutes: number, hourUnit: string, minuteUnit: string): string {
  const whole = Math.max(0, Math.round(minutes));
  const [hours, rest] = [Math.floor(whole / 60), whole % 60];
  if (hours === 0) return `${rest}${minuteUnit}`;
  return rest === 0 ? `${hours}${hourUnit}` : `${hours}${hourUnit} ${rest}${minuteUnit}`;
}

/** "45m", "2h", "1h 5m": where there is little room. */
export const durationLabel = (minutes: number): string => duration(minutes, 'h', 'm');

/** "45 min", "2 h", "1 h 5 min". */
export const minutesLabel = (minutes: number): string => duration(minutes, ' h', ' min');

/** How long something went on that did take place, if only for seconds. */
export const tookLabel = (minutes: number): string =>
  Math.round(minutes) < 1 ? 'Under 1 min' : minutesLabel(minutes);
