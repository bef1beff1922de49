import {
  asLastDone,
  counted,
  type GymProgramState,
  type GymWorkout,
  programDays,
  type WorkoutTemplate,
} from '@brovik/shared';

import { type TodayPlan, templateMinutes, templateMuscles, todayPlan } from '../session';

export type Today = TodayPlan & {
  /** The day as it will be lifted, with last time's swaps. */
  day: WorkoutTemplate;
  /** The workout that it became. */
  done?: GymWorkout;
};

type Pick = { day?: string; templateId?: string };

/** The day picked for today, if one was and the program still has it. */
export const pickedDay = (program: GymProgramState | undefined, pick: Pick, today: string) =>
  pick.day === today ? programDays(program).find(({ id }) => id === pick.templateId) : undefined;

/** Whether a workout was one of this program day. */
export const isOfDay = ({ templateId, title }: GymWorkout, { id, name }: WorkoutTemplate): boolean =>
  templateId === id || title.trim().toLowerCase() === name.trim().toLowerCase();

/** What to lift today. `lifts` are the lifting workouts, newest first. */
export function todayView(
  program: GymProgramState | undefined,
  lifts: readonly GymWorkout[],
  pick: Pick,
  today: string,
): Today | undefined {
  const plan = todayPlan(program, lifts, today);
  if (!plan) return undefined;
  const template = pickedDay(program, pick, today) ?? plan.template;
  const done = lifts.find((workout) => workout.date === today && isOfDay(workout, template));
  return {
    ...plan,
    template,
    day: asLastDone(template, lifts).template,
    done,
    // Until it is done, today's own workout is the next one.
    ...(plan.next && !done && { next: template.name }),
  };
}

/** "6 exercises · 7 muscles · about 62 min" */
export const dayLine = (day: WorkoutTemplate): string =>
  [
    counted(day.exercises.length, 'exercise'),
    counted(templateMuscles(day).length, 'muscle'),
    `about ${templateMinutes(day)} min`,
  ].join(' · ');
