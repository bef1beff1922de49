import {
  counted,
  daysBetween,
  type GymProgramState,
  type GymWorkout,
  nextWorkoutType,
  programDays,
  programDef,
  type WorkoutTemplate,
} from '@brovik/shared';

export type TodayPlan = {
  template: WorkoutTemplate;
  programName: string;
  /** From 1. */
  week: number;
  weeks: number;
  /** All its weeks have passed. It goes on until another one is picked. */
  isOver: boolean;
  daysPerWeek: number;
  /** The name of the day after this one. */
  next?: string;
};

/** "week 3", or "past its 8 weeks" once it has run them. */
export const weekText = ({ week, weeks, isOver }: TodayPlan): string =>
  isOver ? `past its ${counted(weeks, 'week')}` : `week ${week}`;

const plain = (text = '') => text.trim().toLowerCase();

/** The day that a workout was run from; two days may share a name, so the id decides first. */
const dayOf = (days: readonly WorkoutTemplate[], { templateId, title }: GymWorkout) =>
  days.find(({ id }) => id === templateId) ?? days.find(({ name }) => plain(name) === plain(title));

/** The program day to do today. `workouts` are the lifting workouts, newest first. */
export function todayPlan(
  state: GymProgramState | undefined,
  workouts: readonly GymWorkout[],
  today: string,
): TodayPlan | undefined {
  const program = programDef(state);
  const days = programDays(state);
  const [first] = days;
  if (!state || !program || !first) return undefined;

  const after = (day: WorkoutTemplate) => days[(days.indexOf(day) + 1) % days.length] ?? first;

  function todays(): WorkoutTemplate {
    for (const workout of workouts) {
      const day = dayOf(days, workout);
      if (day) return workout.date === today ? day : after(day);
    }
    const [newest] = workouts;
    if (state?.programId !== 'ppl' || !newest) return first as WorkoutTemplate;
    const type = plain(nextWorkoutType(newest.title));
    return days.find(({ name }) => plain(name) === type) ?? (first as WorkoutTemplate);
  }

  const template = todays();
  const since = Math.max(0, daysBetween(state.startedOn, today));
  const week = Math.floor(since / 7) + 1;
  return {
    template,
    programName: program.name,
    week: Math.min(state.weeks, week),
    weeks: state.weeks,
    isOver: week > state.weeks,
    daysPerWeek: program.daysPerWeek,
    ...(days.length > 1 && { next: after(template).name }),
  };
}
