import {
  type ActivityBatch,
  addDaysIso,
  changesOf,
  type DayDate,
  daysBetween,
  MINUTE_MS,
  type ProductivityReport,
  ProductivitySettingsSchema,
  type ProductivityToday,
  weekStart,
} from '@brovik/shared';
import { Refusal } from '../http/refusal';
import type { Locks } from '../lock/locks';
import { kind, type Records } from '../store/records';
import { iso, utcDay } from '../time';
import { type DayLog, DayLogSchema, withBatch } from './day-log';
import { figuresOf, mostUsed, productivityDay } from './figures';
import { insightsOf } from './insights';

const MOST_DAYS = 366;

const DAYS = kind('activity-day', DayLogSchema);
const SETTINGS = kind('activity-settings', ProductivitySettingsSchema);

/** What the user may change; the rest is the backend's. */
export const ActivityChangesSchema = changesOf(
  ProductivitySettingsSchema.pick({
    trackingEnabled: true,
    breakReminderMinutes: true,
    focusMusicTrack: true,
    focusMusicVolume: true,
    captureTitles: true,
  }),
);

export interface Span {
  from?: DayDate;
  to?: DayDate;
}

/** What accounts do at their computers, day by day. */
export function createActivity(records: Records, locks: Locks, now: () => number) {
  const time = () => iso(now());
  const emptyDay = (day: DayDate): DayLog => DayLogSchema.parse({ day, updatedAt: time() });

  const settings = (userId: string) =>
    records.of(userId).get(SETTINGS) ?? ProductivitySettingsSchema.parse({ userId, updatedAt: time() });

  /** By the clock of the computer that reported last, else the phone's. */
  function today(userId: string): DayDate {
    const [newest] = records.of(userId).list(DAYS, { last: 1 });
    const behindUtc = newest?.tzOffsetMinutes ?? -(locks.read(userId).settings.tzOffsetMinutes ?? 0);
    return utcDay(now() - behindUtc * MINUTE_MS);
  }

  /** Without dates, this week so far. */
  function span(userId: string, { from, to = today(userId) }: Span) {
    const first = from ?? weekStart(to);
    const length = daysBetween(first, to) + 1;
    if (length < 1) throw new Refusal(400, 'The report has to begin before it ends.');
    if (length > MOST_DAYS) throw new Refusal(400, 'A report covers a year at most.');
    return { from: first, to, length };
  }

  return {
    settings,

    changeSettings: (userId: string, changes: Partial<ReturnType<typeof settings>>) =>
      records.of(userId).put(SETTINGS, { ...settings(userId), ...changes, updatedAt: time() }),

    add(userId: string, batch: ActivityBatch) {
      const account = records.of(userId);
      const log = account.get(DAYS, batch.day) ?? emptyDay(batch.day);
      account.put(DAYS, withBatch(log, batch, now()), batch.day);
    },

    day(userId: string, date: DayDate = today(userId)): ProductivityToday {
      const log = records.of(userId).get(DAYS, date) ?? emptyDay(date);
      const figures = figuresOf([log]);
      return {
        day: productivityDay(userId, log),
        settings: settings(userId),
        score: figures.score,
        ...mostUsed(figures),
      };
    },

    /** The days of a span as they were kept, and what they add up to. */
    report(userId: string, wanted: Span): { logs: DayLog[]; report: ProductivityReport } {
      const { from, to, length } = span(userId, wanted);
      const logs = records.of(userId).list(DAYS, { from, to });
      const figures = figuresOf(logs);
      const weeksAgo = Math.ceil(length / 7);
      const earlier = (day: DayDate) => addDaysIso(day, -7 * weeksAgo);
      const past = records.of(userId).list(DAYS, { from: earlier(from), to: earlier(to) });
      // Today is not over yet: beside a whole day it would always look worse.
      const current = today(userId);
      const { topApps, topCategories } = mostUsed(figures);
      return {
        logs,
        report: {
          from,
          to,
          days: logs.map((log) => productivityDay(userId, log)),
          totalSeconds: figures.totalSeconds,
          productiveSeconds: figures.productiveSeconds,
          distractingSeconds: figures.distractingSeconds,
          focusSeconds: figures.focusSeconds,
          score: figures.score,
          topApps,
          topCategories,
          insights: insightsOf(logs, {
            days: logs.filter(({ day }) => day < current),
            past: past.filter(({ day }) => day < earlier(current)),
            weeksAgo,
          }),
        },
      };
    },
  };
}
