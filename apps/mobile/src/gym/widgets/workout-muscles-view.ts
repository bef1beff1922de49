/*
 * Turns one workout into three views: the workout alone, its calendar week and a four-week
 * average. The muscles it trained directly are found once and set the bars in all three; only the
 * sets behind them change with the span. The caller gets a function and asks it for the span to
 * show.
 */
import {
  addDaysIso,
  type DayDate,
  type GymMuscle,
  type GymWorkout,
  type MuscleSets,
  setsPerMuscle,
  setsPerMuscleAvg4w,
  weekStart,
} from '@brovik/shared';

import { light } from '@/ui';

import {
  byMostSets,
  countReached,
  fmtSets,
  isTarget,
  labelOf,
  lowerLabel,
  type MuscleGoals,
  ZONE,
  zoneFills,
  zoneLegend,
} from './muscle-goals';
import {
  againstGoal,
  helpedFoot,
  type MuscleView,
  partBar,
  wholeBar,
  workedFills,
  workedLead,
  workedLegend,
  workedMuscles,
} from './muscle-view';

export type WorkoutSpan = 'workout' | 'week' | 'month';

/** What a workout worked, and where that leaves its week and the last four. Nothing when the library knows none of it. */
export function workoutMuscles(
  workout: GymWorkout,
  lifts: readonly GymWorkout[],
  goals: MuscleGoals,
  fresh: boolean,
  today: DayDate,
): ((span: WorkoutSpan) => MuscleView) | undefined {
  const { sets: own, direct, helpers, captionOf } = workedMuscles(workout);
  // Muscles that only helped aren't enough for a view.
  if (direct.length === 0) return undefined;
  // It may have been finished on a later day.
  const isToday = workout.date === today;
  // Needs both: a workout just finished but dated yesterday is "this workout".
  const when = fresh && isToday ? 'today' : 'this workout';
  // Sorted by label before the order by sets, so that equal muscles can stand alphabetically. The
  // copy matters because `sort` would reorder `direct` itself.
  const rows = (sets: MuscleSets): GymMuscle[] =>
    byMostSets(
      [...direct].sort((a, b) => (labelOf(a) < labelOf(b) ? -1 : 1)),
      sets,
    );
  // This `when` hides the outer one and brings its own space or comma.
  const reached = (sets: MuscleSets, when: string) => {
    const targets = direct.filter(isTarget);
    if (targets.length === 0) return 'What you trained has no weekly target';
    const count = countReached(targets, sets, goals);
    // "target muscles" as soon as one trained muscle has no goal, since the count leaves that one
    // out.
    const kind = targets.length < direct.length ? 'target muscles' : 'muscles';
    // For a single target, `slice` cuts the plural "s", as in "The muscle you trained got less
    // than optimal this week".
    const who =
      targets.length > 1
        ? `${count} of the ${targets.length} ${kind} you trained hit`
        : `The ${kind.slice(0, -1)} you trained ${count > 0 ? 'hit' : 'got less than'}`;
    return `${who} optimal${when}`;
  };

  // Functions, so only the span asked for is counted, anew on each call.
  const views: Record<WorkoutSpan, () => MuscleView> = {
    workout: () => ({
      lead: workedLead(direct.length, helpers.length),
      fills: workedFills(direct, helpers),
      legends: [workedLegend(isToday)],
      bars: rows(own).map((muscle) => ({
        ...wholeBar(muscle, own[muscle] ?? 0),
        goal: isTarget(muscle) ? goals.goal(muscle) : undefined,
        caption: captionOf(muscle),
      })),
      foot: helpedFoot(helpers, own),
    }),
    week: () => {
      // The week of the workout, not of today: one of Wednesday 4 March 2026 gets the 2nd to the
      // 8th.
      const monday = weekStart(workout.date);
      // `lifts` must contain the workout itself. `partBar` takes its sets away from the week's to
      // get those of other days, which would otherwise come out too low or negative.
      const week = setsPerMuscle(lifts.filter(({ date }) => monday <= date && date <= addDaysIso(monday, 6)));
      return {
        lead: reached(week, ` ${monday === weekStart(today) ? 'this' : 'that'} week`),
        fills: zoneFills(week, goals),
        legends: [
          zoneLegend(goals),
          [
            { color: light.text3, label: 'Other days' },
            { color: ZONE.max, label: 'This workout' },
          ],
        ],
        bars: rows(week).map((muscle) =>
          partBar(muscle, week, own[muscle] ?? 0, goals, `+${fmtSets(own[muscle] ?? 0)} ${when}`),
        ),
        foot:
          helpers.length > 0
            ? `Helped ${when}, counted half: ${helpers.map(lowerLabel).join(', ')}`
            : undefined,
      };
    },
    month: () => {
      // Sets a week, so the weekly goals still apply: 20 sets in the four weeks count as 5.
      const month = setsPerMuscleAvg4w(lifts, workout.date);
      return {
        lead: reached(month, ', averaged over 4 weeks'),
        fills: zoneFills(month, goals),
        legends: [zoneLegend(goals)],
        bars: rows(month).map((muscle) => ({
          ...wholeBar(muscle, month[muscle] ?? 0),
          ...againstGoal(muscle, month[muscle] ?? 0, goals),
        })),
      };
    },
  };
  return (span) => views[span]();
}
