import { DAY_MS, MINUTE_MS, shortDate, twoDigits, weekdayName } from '@brovik/shared';

export { fmt as commas, minuteLabel as hm } from '@brovik/shared';

// The words of the Friends tab for plain numbers and times. Halves always round up.

/** "1:02:05" */
export function timer(seconds: number): string {
  const whole = Math.max(0, Math.floor(seconds));
  return `${Math.floor(whole / 3600)}:${twoDigits(Math.floor(whole / 60) % 60)}:${twoDigits(whole % 60)}`;
}

const midnight = (time: Date) => new Date(time.getFullYear(), time.getMonth(), time.getDate()).getTime();

/** Rounded, because a clock change makes a day an hour longer or shorter. */
const daysAgo = (time: Date, now: Date) => Math.round((midnight(now) - midnight(time)) / DAY_MS);

/** How long ago something was: by the time passed, and from a whole day on by the calendar. */
export function ago(time: string, now: number = Date.now()): string {
  const minutes = Math.max(0, Math.round((now - Date.parse(time)) / MINUTE_MS));
  const hours = Math.round(minutes / 60);
  const days = daysAgo(new Date(time), new Date(now));
  if (Number.isNaN(minutes)) return '';
  if (minutes < 1) return 'just now';
  if (minutes < 60) return `${minutes} min ago`;
  if (hours < 24 || days === 0) return `${hours} h ago`;
  return days === 1 ? 'Yesterday' : `${days} days ago`;
}

/** The calendar day as people name it: "Today", "Yesterday", "Monday", "Mar 5". */
export function dayLabel(time: Date | string | number, now: Date = new Date()): string {
  const days = daysAgo(new Date(time), now);
  if (days <= 0) return 'Today';
  if (days === 1) return 'Yesterday';
  return days < 7 ? weekdayName(time) : shortDate(time);
}

export interface DayPreset {
  label: string;
  /** Week days, 0 = Sunday. */
  days: readonly number[];
}

const DAY_PRESETS: readonly DayPreset[] = [
  { label: 'Weeknights', days: [1, 2, 3, 4] },
  { label: 'Weekdays', days: [1, 2, 3, 4, 5] },
  { label: 'Every day', days: [0, 1, 2, 3, 4, 5, 6] },
  { label: 'Weekends', days: [0, 6] },
];

/** "Weeknights", or "Some days"; a routine's days are named by `daysLabel` of shared. */
export function daysLabel(days: readonly number[]): string {
  const sorted = [...days].sort().join();
  return DAY_PRESETS.find((preset) => preset.days.join() === sorted)?.label ?? 'Some days';
}
