/*
 * Works out what a live workout shows about muscles, for the week, the day or one lift.
 * `liveMuscles` first totals the sets of today and of the last seven days, then returns a function
 * that builds the view of the span it is given. The spans share those totals: `recent` and `lift`
 * measure their bars against the week, while `today` uses today's sets alone. Nothing is stored,
 * so new work needs a new call.
 */
import {
  addDaysIso,
  type GymExerciseLog,
  type GymMuscle,
  type GymWorkout,
  setsPerMuscle,
  TARGET_MUSCLES,
  trainedAs,
} from '@brovik/shared';

import { light } from '@/ui';

import {
  byMostSets,
  countReached,
  fmtSets,
  isTarget,
  type MuscleGoals,
  untargetedMuscles,
  ZONE,
  zoneFills,
  zoneLegend,
} from './muscle-goals';
import {
  helpedFoot,
  type MuscleView,
  partBar,
  wholeBar,
  workedFills,
  workedLead,
  workedLegend,
  workedMuscles,
} from './muscle-view';

export type LiveSpan = 'recent' | 'today' | 'lift';

export type LiveWork = {
  /** The session's day. */
  date: string;
  /**
   * Must not be among `lifts` already, or today's sets count twice.
   */
  exercises: readonly GymExerciseLog[];
  /** The lift that is asked about. */
  ex: GymExerciseLog;
  lifts: readonly GymWorkout[];
};

/** What the workout under way adds to the muscles; only checked sets count. */
export function liveMuscles(
  { date, exercises, ex, lifts }: LiveWork,
  goals: MuscleGoals,
): (span: LiveSpan) => MuscleView {
  // Workouts already saved on the same day belong to today as well, so a second session adds to
  // the first.
  const earlier = lifts.filter((workout) => workout.date === date).flatMap((workout) => workout.exercises);
  const todays = { exercises: [...earlier, ...exercises] };
  // Both ends count, so minus 6 makes seven days: for 2026-03-09 it is 2026-03-03. ISO dates
  // compare correctly as text. The session's day is left out of the filter below because `todays`
  // already holds it.
  const from = addDaysIso(date, -6);
  const recent = setsPerMuscle([
    ...lifts.filter((workout) => from <= workout.date && workout.date < date),
    todays,
  ]);
  const { sets: today, direct, helpers, captionOf } = workedMuscles(todays);

  // Functions rather than finished views, so that only the span asked for is built.
  const views: Record<LiveSpan, () => MuscleView> = {
    recent: () => {
      const bar = (muscle: GymMuscle) => {
        // The part is today's share of the week's total, which already contains it.
        const part = today[muscle] ?? 0;
        return partBar(muscle, recent, part, goals, part > 0 ? `+${fmtSets(part)} today` : undefined);
      };
      const reached = countReached(TARGET_MUSCLES, recent, goals);
      return {
        lead: `${reached} of ${TARGET_MUSCLES.length} muscles hit optimal, counting today so far`,
        fills: zoneFills(recent, goals),
        legends: [
          zoneLegend(goals),
          [
            { color: light.text3, label: 'Other days' },
            { color: ZONE.max, label: 'Today' },
          ],
        ],
        bars: byMostSets(TARGET_MUSCLES, recent).map(bar),
        others: untargetedMuscles(recent).map(bar),
      };
    },
    today: () => ({
      lead:
        direct.length > 0
          ? workedLead(direct.length, helpers.length)
          : 'Nothing yet. Sets count once you check them off.',
      fills: workedFills(direct, helpers),
      legends: [workedLegend(true)],
      bars: direct.map((muscle) => ({
        ...wholeBar(muscle, today[muscle] ?? 0),
        goal: isTarget(muscle) ? goals.goal(muscle) : undefined,
        caption: captionOf(muscle),
      })),
      foot: helpedFoot(helpers, today),
    }),
    lift: () => {
      const lift = trainedAs(ex.name, ex.exerciseId);
      if (!lift)
        return {
          lead: `Brovik doesn't know what ${ex.name} works yet`,
          fills: {},
          legends: [],
          bars: [],
        };
      // Cardio keeps its coloured body but gets neither bars nor their legend.
      const counts = lift.category !== 'cardio';
      // A muscle listed as both main and helper stays main, so it gets one bar.
      const helpers = lift.secondary.filter((muscle) => !lift.primary.includes(muscle));
      const own = setsPerMuscle([{ exercises: [ex] }]);
      const bar = (role: string) => (muscle: GymMuscle) => {
        const part = own[muscle] ?? 0;
        return partBar(
          muscle,
          recent,
          part,
          goals,
          part > 0 ? `${role} · +${fmtSets(part)} from this lift` : role,
        );
      };
      return {
        lead: counts
          ? `What ${ex.name} works, and each muscle's last 7 days`
          : `What ${ex.name} works. It's cardio, so it doesn't add muscle volume`,
        fills: workedFills(lift.primary, helpers),
        legends: [
          [
            { color: ZONE.max, label: 'Main muscle' },
            { color: ZONE.under, label: 'Helper' },
            { color: light.muscle, label: 'Not worked' },
          ],
          ...(counts
            ? [
                [
                  { color: light.text3, label: 'Other sets' },
                  { color: ZONE.max, label: 'This lift' },
                ],
              ]
            : []),
        ],
        bars: counts
          ? [...lift.primary.map(bar('Main muscle')), ...helpers.map(bar('Helper, counted half'))]
          : [],
      };
    },
  };
  return (span) => views[span]();
}
