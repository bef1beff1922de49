import { minuteLabel } from './lock/routine-labels';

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
const WEEKDAYS = ['Sunday', 'Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday', 'Saturday'];

/** A point in time, or a calendar day as "2026-03-07". */
export type DayOrTime = Date | number | string;

/** A calendar day is taken at its noon, where no clock change reaches. */
const dateOf = (time: DayOrTime) =>
  new Date(typeof time === 'string' && /^\d{4}-\d{2}-\d{2}$/.test(time) ? `${time}T12:00:00` : time);

// On this device's clock, and in English whatever its language: the words stand in English sentences.

/** "March" */
export const monthName = (time: DayOrTime): string => MONTHS[dateOf(time).getMonth()] ?? '';

/** "Saturday" */
export const weekdayName = (time: DayOrTime): string => WEEKDAYS[dateOf(time).getDay()] ?? '';

/** "Sat" */
export const shortWeekday = (time: DayOrTime): string => weekdayName(time).slice(0, 3);

/** "Mar 7" */
export const shortDate = (time: DayOrTime): string =>
  `${monthName(time).slice(0, 3)} ${dateOf(time).getDate()}`;

/** "Sat, Mar 7" */
export const weekdayDate = (time: DayOrTime): string => `${shortWeekday(time)}, ${shortDate(time)}`;

/** "9:07 pm" */
export function clockLabel(time: DayOrTime): string {
  const date = dateOf(time);
  return minuteLabel(date.getHours() * 60 + date.getMinutes());
}
