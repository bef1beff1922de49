/*
 * Turns a routine's hours and weekdays into a short text, a default name and an icon. Day lists
 * are first brought into one sorted form without repeats, so that their joined text can be
 * compared with fixed keys. Name and icon take the part of the day from the same function, so they
 * can't disagree about it.
 */
import { minuteLabel, WEEKDAY_NAMES } from '../date-words';
import type { LockSchedule } from './modes';

/**
 * Has to be spelled as join() writes a sorted list; it also serves as a key of NAMES.
 */
const WEEKDAYS = '1,2,3,4,5';
const WEEKEND = '0,6';

type PartOfDay = 'night' | 'morning' | 'afternoon';

/**
 * Sorts the fresh array made from the Set, so the caller's list keeps its order.
 */
const distinctDays = (days: readonly number[]) => [...new Set(days)].sort((a, b) => a - b);

function partOfDay(startMinutes: number): PartOfDay {
  // Night wraps around midnight, hence the "or": 1080 and 210 are both night, 240 is morning.
  if (startMinutes >= 18 * 60 || startMinutes < 4 * 60) return 'night';
  return startMinutes < 11 * 60 ? 'morning' : 'afternoon';
}

/** "9:00–11:30 am", or "10:00 pm–6:00 am" when the halves of the day differ. */
export function windowLabel(routine: Pick<LockSchedule, 'startMinutes' | 'endMinutes'>): string {
  const start = minuteLabel(routine.startMinutes);
  const end = minuteLabel(routine.endMinutes);
  return `${start.slice(-3) === end.slice(-3) ? start.slice(0, -3) : start}–${end}`;
}

/** "Mon–Fri", "Mon, Wed" */
export function daysLabel(days: readonly number[]): string {
  const distinct = distinctDays(days);
  if (distinct.length === 0 || distinct.length === 7) return 'Every day';
  if (distinct.join() === WEEKDAYS) return 'Mon–Fri';
  if (distinct.join() === WEEKEND) return 'Weekends';
  return distinct.map((day) => WEEKDAY_NAMES[day]?.slice(0, 3)).join(', ');
}

const NAMES = {
  [WEEKEND]: { night: 'Weekend nights', morning: 'Weekend mornings', afternoon: 'Weekends' },
  [WEEKDAYS]: { night: 'Weeknights', morning: 'Weekday mornings', afternoon: 'Weekdays' },
  other: { night: 'Evenings', morning: 'Mornings', afternoon: 'Afternoons' },
} as const satisfies Record<string, Record<PartOfDay, string>>;

/** The name of a routine that the user gave none. */
export function scheduleName(routine: Pick<LockSchedule, 'days' | 'startMinutes'>): string {
  const days = distinctDays(routine.days).join();
  const names = NAMES[days === WEEKEND || days === WEEKDAYS ? days : 'other'];
  return names[partOfDay(routine.startMinutes)];
}

const ICONS = { night: 'moon', morning: 'sun', afternoon: 'calendar' } as const;

export function scheduleIcon(routine: Pick<LockSchedule, 'startMinutes'>): 'moon' | 'sun' | 'calendar' {
  return ICONS[partOfDay(routine.startMinutes)];
}
