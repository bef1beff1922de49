import { counted, type DayDate, sumOf, type WeekStatsEntry } from '@brovik/shared';

import type { ReadWeek } from '@/api/squad';
import type { IconName } from '@/ui';

export type ColumnKey = 'lockIns' | 'workouts' | 'screenToday' | 'screenWeek';

export interface WeekColumn {
  key: ColumnKey;
  /** Of the phone's usual type size. */
  width: number;
  icon?: IconName;
  label?: string;
  /** As it is spoken. */
  name: string;
  /** Null when it isn't shared. */
  value: (entry: WeekStatsEntry) => number | null;
  text: (value: number) => string;
  lessIsBetter?: boolean;
}

const hoursText = (hours: number) => `${hours} h`;

/** "59m", "1.67 h", "11.4 h" */
function dayText(minutes: number): string {
  const whole = Math.max(0, Math.round(minutes));
  if (whole < 60) return `${whole}m`;
  // In hundredths of an hour, and from ten hours on in tenths.
  return hoursText(whole < 600 ? Math.round((whole * 5) / 3) / 100 : Math.round(whole / 6) / 10);
}

const weekText = (minutes: number) => (minutes < 60 ? dayText(minutes) : hoursText(Math.round(minutes / 60)));

export const WEEK_COLUMNS: readonly WeekColumn[] = [
  {
    key: 'lockIns',
    width: 28,
    icon: 'lock',
    name: 'Lock-ins, last 7 days',
    value: ({ lockIns }) => lockIns,
    text: String,
  },
  {
    key: 'workouts',
    width: 32,
    icon: 'dumbbell',
    name: 'Workouts, last 7 days',
    value: ({ workouts }) => workouts,
    text: String,
  },
  {
    key: 'screenToday',
    width: 68,
    label: 'Today',
    name: 'Screen time today',
    value: ({ today }) => today?.screenMinutes ?? null,
    text: dayText,
    lessIsBetter: true,
  },
  {
    key: 'screenWeek',
    width: 58,
    label: '7 days',
    name: 'Screen time, last 7 days',
    value: ({ screenMinutes7d }) => screenMinutes7d ?? null,
    text: weekText,
    lessIsBetter: true,
  },
];

export const columnOf = (key: ColumnKey) => WEEK_COLUMNS.find((column) => column.key === key) as WeekColumn;

/** Without a connection the figures of another day stay: those of today are then not known. */
export const entriesOn = (day: DayDate, { entries, readOn }: ReadWeek): WeekStatsEntry[] =>
  readOn === day ? entries : entries.map((entry) => ({ ...entry, today: undefined }));

export interface RankedEntry {
  entry: WeekStatsEntry;
  /** Absent for who doesn't share the figure. Equals share a rank. */
  rank?: number;
}

/** The best first, and who doesn't share the figure last. */
export function rankEntries(entries: readonly WeekStatsEntry[], column: WeekColumn): RankedEntry[] {
  const score = (entry: WeekStatsEntry) => {
    const value = column.value(entry);
    return value === null ? null : column.lessIsBetter ? -value : value;
  };
  const scores = entries.map(score).filter((each) => each !== null);
  return entries
    .map((entry) => {
      const own = score(entry);
      return { entry, own, rank: own === null ? undefined : 1 + scores.filter((each) => each > own).length };
    })
    .sort((a, b) => (b.own ?? Number.NEGATIVE_INFINITY) - (a.own ?? Number.NEGATIVE_INFINITY) || 0)
    .map(({ entry, rank }) => ({ entry, rank }));
}

const ALL_COLUMNS = sumOf(WEEK_COLUMNS, ({ width }) => width);
/** What of the window's width the columns leave to the names. */
const BESIDE = 188;

/** The columns' widths: larger for a large type, as far as the window has room. */
export function columnWidths(windowWidth: number, fontScale: number): Record<ColumnKey, number> {
  const scale = Math.min(Math.max(1, fontScale), (windowWidth - BESIDE) / ALL_COLUMNS);
  return Object.fromEntries(WEEK_COLUMNS.map(({ key, width }) => [key, Math.floor(width * scale)])) as Record<
    ColumnKey,
    number
  >;
}

const BEFORE_COLUMN = 6;
/** What is pressed leaves the gap before its column out: its focus ring would cover the column before. */
export const inColumn = (width: number) => ({ marginLeft: BEFORE_COLUMN, width: width - BEFORE_COLUMN });

const LONGEST_LINE = 10;

/** A name on one or two short lines. One that is a handle stays whole. */
export function nameLines(name: string): string[] {
  const [first = '', ...others] = name.trim().split(/\s+/);
  const rest = others.join(' ');
  if (first.startsWith('@') || !rest) return [name.trim()];
  return Math.max(first.length, rest.length) > LONGEST_LINE ? [first] : [first, rest];
}

/** A row as it is spoken. */
export function rowLabel({ entry, rank }: RankedEntry): string {
  const { user, screenMinutes7d } = entry;
  const figures = WEEK_COLUMNS.map(({ key, name, value, text }) => {
    const shared = value(entry);
    // Who shares the week's screen time shares today's, once the phone has counted it.
    const isShared = user.me || (key === 'screenToday' && !!screenMinutes7d);
    return `${name}: ${shared !== null ? text(shared) : isShared ? 'not known' : 'not shared'}`;
  });
  return [user.name, rank && `number ${rank}`, ...figures].filter(Boolean).join(', ');
}

/** "Mon – Sun · resets in 3 days" */
export const resetsLine = (days: number) => `Mon – Sun · resets in ${counted(days, 'day')}`;
