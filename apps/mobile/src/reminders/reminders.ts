/*
 * Works out which reminders fall on which mornings, without scheduling them. `comingDays` gives
 * the candidate days in order; each builder combines them with what was last done and answers with
 * days, texts and routes. The caller turns a day into a moment with `morningOf`. Days are ISO
 * dates, so comparing them as text puts them in order of time.
 */
import {
  addDaysIso,
  type BodyScan,
  counted,
  type DayDate,
  daysBetween,
  type GymProgramState,
  type GymWorkout,
  type MassUnit,
  programDays,
} from '@brovik/shared';

import { dayDate, templateMinutes, todayPlan } from '@/gym/session';
import { fmtBody } from '@/store/mass';

export type ReminderKind = 'workout' | 'weigh' | 'scan';

/** Of each kind. */
export const MOST_REMINDERS = 7;
const SCAN_REMINDERS = 4;
/**
 * One more than `MOST_REMINDERS`, as today can drop out and a full week should still remain.
 */
const CANDIDATE_DAYS = 8;
const WEEK = 7;

export type Reminder = { day: DayDate; title: string; body: string; route: string };

/** The morning of a day by the clock on the wall, also on one whose clocks change. */
export function morningOf(day: DayDate, morningMin: number): Date {
  const morning = dayDate(day);
  morning.setHours(Math.floor(morningMin / 60), morningMin % 60);
  return morning;
}

/** The next days whose morning is still to come. */
export const comingDays = (today: DayDate, morningMin: number, now: number): DayDate[] =>
  Array.from({ length: CANDIDATE_DAYS }, (_, later) => addDaysIso(today, later)).filter(
    (day) => morningOf(day, morningMin).getTime() > now,
  );

const later = (one: DayDate, other: DayDate) => (one > other ? one : other);

/** `lifts` are the lifting workouts, newest first. */
export function workoutReminders(
  days: readonly DayDate[],
  program: GymProgramState | undefined,
  lifts: readonly GymWorkout[],
  today: DayDate,
): Reminder[] {
  const plan = todayPlan(program, lifts, today);
  const [soonest] = days;
  if (!plan || !soonest) return [];
  // 3 days a week give a gap of 2, and 5 give 1. The floor of 1 keeps both reminders from falling
  // on the same day.
  const gap = Math.max(1, Math.round(WEEK / plan.daysPerWeek));
  const all = programDays(program);
  const at = all.findIndex(({ id }) => id === plan.template.id);
  const isDone = lifts.some(({ date }) => date === today);
  // The modulo leads from the last day back to the first. Without program days the index is NaN,
  // and the plan's own template is taken.
  const template = (isDone && all[(at + 1) % all.length]) || plan.template;
  const last = isDone ? today : lifts[0]?.date;
  const first = last ? later(addDaysIso(last, gap), soonest) : soonest;
  // With a long gap or a recent workout, either day can lie beyond the candidates and is then left
  // out.
  return [first, addDaysIso(first, gap)]
    .filter((day) => days.includes(day))
    .map((day) => ({
      day,
      title: `${template.name} today`,
      body: `${counted(template.exercises.length, 'lift')}, about ${templateMinutes(template)} min`,
      route: '/gym',
    }));
}

export type WeighedOn = { date: DayDate; weightLb: number };

export function weighReminders(
  days: readonly DayDate[],
  last: WeighedOn | undefined,
  today: DayDate,
  unit: MassUnit,
): Reminder[] {
  return days
    .filter((day) => day !== today || last?.date !== today)
    .slice(0, MOST_REMINDERS)
    .map((day, index) => {
      const when = last && daysBetween(last.date, day) === 1 ? 'Yesterday' : 'Last time';
      // Only the first reminder names the weight; by the later mornings it may be out of date.
      const weight = index === 0 && last ? ` ${when}: ${fmtBody(last.weightLb, unit)} ${unit}` : '';
      return {
        day,
        title: 'Morning weigh-in',
        body: `Step on the scale before you eat.${weight}`,
        route: '/fuel/weight',
      };
    });
}

/** One a week, for as long as no new check-in puts them off. */
export function scanReminders(
  days: readonly DayDate[],
  scans: readonly Pick<BodyScan, 'date'>[],
): Reminder[] {
  // `map` makes a new list, so sorting leaves the caller's as it was.
  const last = scans
    .map(({ date }) => date)
    .sort()
    .at(-1);
  const [soonest] = days;
  if (!last || !soonest) return [];
  const first = later(addDaysIso(last, WEEK), soonest);
  return Array.from({ length: SCAN_REMINDERS }, (_, place) => {
    // Not held to the candidate days: the last one comes 21 days after the first.
    const day = addDaysIso(first, place * WEEK);
    const weeks = Math.max(1, Math.round(daysBetween(last, day) / WEEK));
    return {
      day,
      title: 'Time for a body scan',
      body: `Your last check-in was ${weeks === 1 ? 'a week' : `${weeks} weeks`} ago.`,
      route: '/gym/scan',
    };
  });
}
