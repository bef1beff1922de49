import {
  addDaysIso,
  counted,
  type DayDate,
  dotted,
  durationLabel,
  localDay,
  monthName,
  shortDate,
  shortWeekday,
  sumOf,
  weekdayDate,
  weekRange,
  weekStart,
} from '@brovik/shared';

export type ScreenTimeRange = 'week' | 'month';

/** Minutes that the phone counted on a day; null where it counted none. */
export interface RecordedDay {
  total: number | null;
  blocked: number | null;
}
export type RecordedDays = Readonly<Record<DayDate, RecordedDay>>;

export interface ScreenTimeBar {
  day: DayDate;
  /** The day's local midnight. */
  date: Date;
  total: number | null;
  /** The part of the total that went to blocked apps. */
  blocked: number;
  /** The day lies before the first one with a total. */
  notCounted: boolean;
}
export type CountedBar = ScreenTimeBar & { total: number };

export interface ScreenTimeView {
  bars: ScreenTimeBar[];
  label: string;
  avg: number | null;
  blockedAvg: number | null;
  /** Days that are over and have a total. The averages are theirs. */
  finishedDays: number;
  /** The day on which counting began, while the view shows days before it. */
  since: Date | null;
  /** In percent against last week. */
  change: number | null;
  blockedChange: number | null;
  best: CountedBar | null;
}

export const isCounted = (bar: ScreenTimeBar): bar is CountedBar => bar.total !== null;

function barOf(day: DayDate, recorded: RecordedDay | undefined, first: DayDate | undefined): ScreenTimeBar {
  const total = recorded?.total ?? null;
  return {
    day,
    date: new Date(`${day}T00:00:00`),
    total,
    blocked: total === null ? 0 : Math.min(total, recorded?.blocked ?? 0),
    notCounted: first !== undefined && day < first,
  };
}

const mean = (values: number[]): number | null =>
  values.length > 0 ? Math.round(sumOf(values) / values.length) : null;

const averages = (bars: CountedBar[]) => ({
  avg: mean(bars.map(({ total }) => total)),
  blockedAvg: mean(bars.map(({ blocked }) => blocked)),
});

const percentChange = (value: number | null, before: number | null): number | null =>
  value === null || before === null || before <= 0 ? null : Math.round(((value - before) / before) * 100);

/** What the phone counted this week or this month. Today shows, but no average counts it before it is over. */
export function screenTimeView(range: ScreenTimeRange, days: RecordedDays, now = new Date()): ScreenTimeView {
  const today = localDay(now);
  const isWeek = range === 'week';
  const start = isWeek ? weekStart(today) : `${today.slice(0, 8)}01`;
  const count = isWeek ? 7 : new Date(now.getFullYear(), now.getMonth() + 1, 0).getDate();
  const [first] = Object.keys(days)
    .filter((day) => days[day]?.total != null)
    .sort();
  const barsFrom = (from: DayDate, length: number) =>
    Array.from({ length }, (_, index) => {
      const day = addDaysIso(from, index);
      return barOf(day, day <= today ? days[day] : undefined, first);
    });

  const bars = barsFrom(start, count);
  const finished = bars.filter(isCounted).filter(({ day }) => day < today);
  const { avg, blockedAvg } = averages(finished);
  const before = averages(isWeek ? barsFrom(addDaysIso(start, -7), 7).filter(isCounted) : []);
  return {
    bars,
    label: isWeek ? weekRange(start) : monthName(start),
    avg,
    blockedAvg,
    finishedDays: finished.length,
    since: first && bars.some(({ notCounted }) => notCounted) ? new Date(`${first}T12:00:00`) : null,
    change: percentChange(avg, before.avg),
    blockedChange: percentChange(blockedAvg, before.blockedAvg),
    best: finished.length > 1 ? finished.reduce((best, bar) => (bar.total <= best.total ? bar : best)) : null,
  };
}

export interface ChangeLine {
  /** The change against last week in percent, where there is one. */
  change?: number;
  text: string;
}

/** The line under the average: how it compares, or how much it rests on. */
export function changeLine(range: ScreenTimeRange, view: ScreenTimeView): ChangeLine | null {
  const { change, since, finishedDays } = view;
  if (range === 'week' && change !== null) {
    if (change === 0) return { text: 'Same as last week' };
    return { change, text: change < 0 ? 'less than last week' : 'more than last week' };
  }
  const days = finishedDays > 0 && `${counted(finishedDays, 'day')} so far`;
  const text = dotted(since && `Counting since ${shortDate(since)}`, (since || range === 'month') && days);
  return text ? { text } : null;
}

/** What the time in blocked apps is, under its name. */
export function blockedSub(range: ScreenTimeRange, { blockedChange, label }: ScreenTimeView): string {
  if (range === 'month') return `Daily average in ${label}`;
  if (blockedChange === null) return 'Daily average';
  if (blockedChange === 0) return 'Daily average · same as last week';
  return `Daily average · ${Math.abs(blockedChange)}% ${blockedChange < 0 ? 'less' : 'more'}`;
}

/** "Tue · 3h 10m"; in a month with the date, and without the weekday where the window is narrow. */
export function bestDay(range: ScreenTimeRange, { date, total }: CountedBar, isNarrow: boolean): string {
  const day = range === 'week' ? shortWeekday(date) : isNarrow ? shortDate(date) : weekdayDate(date);
  return `${day} · ${durationLabel(total)}`;
}
