import {
  addDaysIso,
  type BoardMetric,
  type DayDate,
  daysBetween,
  setVolume,
  weekStart,
} from '@brovik/shared';
import { screenTimeBetween } from '../friends/screen-time';
import { localDay } from '../lock/lock';
import type { Locks } from '../lock/locks';
import { daysInARow, lockStats } from '../lock/stats';
import type { Records } from '../store/records';
import { workoutDays, workoutsOf } from '../workouts/workouts';
import { sharesWithFriends } from '../you/settings';

/** Reaches back to Monday on every phone's calendar. */
const EIGHT_DAYS = 8 * 86_400_000;

export type Weeks = ReturnType<typeof createWeeks>;

/** What people did this week, Monday first, each by the clock of the own phone. */
export function createWeeks(records: Records, locks: Locks, now: () => number) {
  const today = (userId: string) => localDay(locks.read(userId).settings, now());
  const lockWeek = (userId: string) =>
    lockStats(locks.read(userId), locks.history(userId, now() - EIGHT_DAYS), 'week', now());
  const trainedSince = (userId: string, from: DayDate) =>
    workoutDays(records, userId).filter((day) => day >= from && day <= today(userId));

  /** Days in a row with a workout or a lock-in. */
  function streak(userId: string): number {
    const locked = locks.history(userId).map(({ day }) => day as DayDate);
    return daysInARow(new Set([...workoutDays(records, userId), ...locked]), today(userId));
  }

  function volume(userId: string): number {
    const from = weekStart(today(userId));
    return workoutsOf(records, userId)
      .filter(({ date }) => date >= from && date <= today(userId))
      .flatMap(({ exercises }) => exercises)
      .reduce((sum, { sets }) => sum + setVolume(sets), 0);
  }

  return {
    streak,
    lockWeek,
    workouts: (userId: string) => trainedSince(userId, weekStart(today(userId))).length,

    /** Screen minutes today and over seven days, as far as the phone has counted them. */
    screenTime(userId: string) {
      const to = today(userId);
      const counted = screenTimeBetween(records, userId, addDaysIso(to, -6), to).filter(
        ({ screenMinutes }) => screenMinutes !== undefined,
      );
      const minutes = counted.map((day) => day.screenMinutes ?? 0);
      return {
        today: counted.find(({ day }) => day === to)?.screenMinutes ?? null,
        week: minutes.length > 0 ? minutes.reduce((sum, each) => sum + each, 0) : null,
      };
    },

    value(userId: string, metric: BoardMetric): number {
      if (metric === 'verified') return lockWeek(userId).verified;
      if (metric === 'focus') return lockWeek(userId).totalMinutes;
      return metric === 'volume' ? volume(userId) : streak(userId);
    },

    shares(userId: string, metric: BoardMetric): boolean {
      const lockIns = metric === 'volume' || sharesWithFriends(records, userId, 'lockIns');
      const workouts =
        ['verified', 'focus'].includes(metric) || sharesWithFriends(records, userId, 'workouts');
      return lockIns && workouts;
    },

    daysLeft: (userId: string) => 7 - daysBetween(weekStart(today(userId)), today(userId)),
  };
}
