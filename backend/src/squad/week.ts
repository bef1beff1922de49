import {
  addDaysIso,
  type BoardMetric,
  DAY_MS,
  type DayDate,
  daysBetween,
  type FriendWorkoutStats,
  type GymWorkout,
  isCardio,
  isLifting,
  monthlyVolume,
  roundTo,
  setsPerMuscle,
  setsPerMuscleAvg4w,
  sumOf,
  weeklyVolume,
  weekStart,
  workoutVolume,
} from '@brovik/shared';
import { screenTimeBetween } from '../friends/screen-time';
import type { Locks } from '../lock/locks';
import { daysInARow, minutesByDay } from '../lock/stats';
import { ANSWERS } from '../onboarding/answers';
import type { Records } from '../store/records';
import { gymWorkoutsOf } from '../workouts/workouts';
import { sharesWithFriends } from '../you/settings';

/** Reaches back to the first moment of a week anywhere on earth, from its last one. */
const NINE_DAYS = 9 * DAY_MS;

export type Weeks = ReturnType<typeof createWeeks>;

/**
 * What people did lately, each by the days of the own phone's calendar. What friends see of somebody leaves out the
 * workouts and lock-ins that are kept private; `own` counts them too.
 */
export function createWeeks(records: Records, locks: Locks, now: () => number) {
  function workouts(userId: string, own = false): GymWorkout[] {
    const all = gymWorkoutsOf(records, userId);
    if (own) return all;
    const showsCardio = sharesWithFriends(records, userId, 'cardio');
    return all.filter((workout) => !workout.private && (showsCardio || !isCardio(workout)));
  }
  const lockIns = (userId: string, own = false, since = now() - NINE_DAYS) =>
    locks.history(userId, since).filter(({ onlyMe }) => own || !onlyMe);

  /** Days in a row with a workout or a lock-in. */
  function streak(userId: string, own = false): number {
    const trained = workouts(userId, own).map(({ date }) => date);
    const locked = minutesByDay(locks.read(userId), lockIns(userId, own, 0), now()).keys();
    return daysInARow(new Set([...trained, ...locked]), locks.dayOf(userId));
  }

  return {
    streak,

    /** The Monday with which this week began for somebody. */
    monday: (userId: string) => weekStart(locks.dayOf(userId)),
    daysLeft: (userId: string) => 7 - daysBetween(weekStart(locks.dayOf(userId)), locks.dayOf(userId)),

    lastSevenDays(userId: string, own: boolean) {
      const to = locks.dayOf(userId);
      const isRecent = (day: string) => day > addDaysIso(to, -7) && day <= to;
      return {
        lockIns: lockIns(userId, own).filter(({ day = '' }) => isRecent(day)).length,
        workouts: workouts(userId, own).filter(({ date }) => isRecent(date)).length,
      };
    },

    /** Screen minutes today and over seven days, as far as the phone has counted them. */
    screenTime(userId: string) {
      const to = locks.dayOf(userId);
      const counted = screenTimeBetween(records, userId, addDaysIso(to, -6), to).filter(
        ({ screenMinutes }) => screenMinutes !== undefined,
      );
      return {
        today: counted.find(({ day }) => day === to)?.screenMinutes ?? null,
        week: counted.length > 0 ? sumOf(counted, ({ screenMinutes = 0 }) => screenMinutes) : null,
      };
    },

    /**
     * A figure of the week that began on that Monday. It is the viewer's week for everybody on a board: a friend for
     * whom Monday has come earlier still shows what the others are measured by.
     */
    value(userId: string, metric: BoardMetric, monday: DayDate, own = false): number {
      const isInWeek = (day: string) => day >= monday && day < addDaysIso(monday, 7);
      if (metric === 'streak') return streak(userId, own);
      if (metric === 'volume') {
        const lifted = workouts(userId, own).filter(({ date }) => isInWeek(date));
        // Whoever lifted the same in another order shares a place: a sum's last decimals depend on it.
        return roundTo(sumOf(lifted, workoutVolume), 3);
      }
      if (metric === 'verified') {
        return lockIns(userId, own).filter(({ day = '', verifiedEnd }) => verifiedEnd && isInWeek(day))
          .length;
      }
      const days = [...minutesByDay(locks.read(userId), lockIns(userId, own), now())];
      return Math.round(sumOf(days, ([day, minutes]) => (isInWeek(day) ? minutes : 0)));
    },

    shares(userId: string, metric: BoardMetric): boolean {
      const showsLockIns = metric === 'volume' || sharesWithFriends(records, userId, 'lockIns');
      const showsWorkouts =
        ['verified', 'focus'].includes(metric) || sharesWithFriends(records, userId, 'workouts');
      return showsLockIns && showsWorkouts;
    },

    /** What somebody's friends see of their lifting. */
    lifting(userId: string): FriendWorkoutStats {
      const day = locks.dayOf(userId);
      const lifts = workouts(userId).filter((workout) => isLifting(workout) && workout.date <= day);
      const since = (from: DayDate) => lifts.filter(({ date }) => date >= from);
      return {
        weeks: weeklyVolume(lifts, day).map(({ week, volume }) => ({ week, volumeLb: volume })),
        months: monthlyVolume(lifts, day).map(({ month, volume }) => ({ month, volumeLb: volume })),
        weekStart: weekStart(day),
        workoutsThisWeek: since(weekStart(day)).length,
        setsLast7: setsPerMuscle(since(addDaysIso(day, -6))),
        setsAvg4w: setsPerMuscleAvg4w(lifts, day),
        figure: records.of(userId).get(ANSWERS)?.sex === 'female' ? 'female' : 'male',
      };
    },
  };
}
