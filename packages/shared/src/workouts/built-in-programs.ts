/*
 * The built-in gym programs, written as compact rows and expanded into workout templates when the
 * module loads. `day` turns each row of a `Lift` into an exercise object, and `PROGRAMS` collects
 * the finished days under their program. The list is plain data, so a program is changed by
 * editing its rows.
 */
import type { GymProgramState, TemplateExercise, WorkoutTemplate } from './program-records';

/** A program as it is shown. */
export interface ProgramDef {
  /**
   * Tied to the type of the id in the saved program state, so a program can't be added here under
   * an id that state doesn't know.
   */
  id: GymProgramState['programId'];
  name: string;
  /** Training days a week. */
  daysPerWeek: number;
  /**
   * Repeats the number of days as text, so it has to change together with `daysPerWeek`.
   */
  blurb: string;
  /** In rotation. */
  days: WorkoutTemplate[];
}

/**
 * Positions carry the meaning: sets come before reps, and as both are numbers the compiler won't
 * notice a swap. `['deadlift', 3, 5]` is 3 sets of 5.
 */
type Lift = readonly [exerciseId: string, sets: number, reps: number, lastSet?: 'amrap'];

/**
 * Keeps the order of the rows. Spreading an undefined `lastSet` adds nothing, so `amrap` is either
 * true or missing, never false: `['bench_press', 4, 8, 'amrap']` becomes 4 sets of 8 with `amrap:
 * true`, `['barbell_row', 4, 8]` has no such key.
 */
const day = (id: string, name: string, focus: string, lifts: readonly Lift[]): WorkoutTemplate => ({
  id,
  name,
  focus,
  exercises: lifts.map(
    ([exerciseId, sets, reps, lastSet]): TemplateExercise => ({
      exerciseId,
      sets,
      reps,
      ...(lastSet && { amrap: true }),
    }),
  ),
});

/**
 * `days` may be shorter than `daysPerWeek`, since the days rotate. Push / Pull / Legs goes through
 * its 3 days twice to fill 6, and Full body has 2 days for 3 sessions, so one week is A, B, A and
 * the next starts with B. Don't take the length of `days` for the sessions in a week.
 */
export const PROGRAMS: readonly ProgramDef[] = [
  {
    id: 'upper_lower',
    name: 'Upper / Lower',
    daysPerWeek: 4,
    blurb: '4 days · balanced',
    days: [
      day('ul_upper_a', 'Upper A', 'Upper body', [
        ['bench_press', 4, 8, 'amrap'],
        ['barbell_row', 4, 8],
        ['overhead_press', 3, 8],
        ['pull_up', 3, 8],
        ['db_curl', 3, 12],
        ['triceps_pushdown', 3, 12],
      ]),
      day('ul_lower_a', 'Lower A', 'Lower body', [
        ['back_squat', 4, 6, 'amrap'],
        ['romanian_deadlift', 3, 8],
        ['leg_press', 3, 10],
        ['lying_leg_curl', 3, 12],
        ['standing_calf_raise', 4, 12],
        ['hanging_leg_raise', 3, 12],
      ]),
      day('ul_upper_b', 'Upper B', 'Upper body', [
        ['incline_db_press', 4, 10],
        ['lat_pulldown', 4, 10],
        ['seated_db_press', 3, 10],
        ['seated_cable_row', 3, 10],
        ['lateral_raise', 3, 15],
        ['hammer_curl', 3, 12],
      ]),
      day('ul_lower_b', 'Lower B', 'Lower body', [
        ['deadlift', 3, 5, 'amrap'],
        ['front_squat', 3, 8],
        ['bulgarian_split_squat', 3, 10],
        ['seated_leg_curl', 3, 12],
        ['hip_thrust', 3, 10],
        ['hanging_leg_raise', 3, 12],
      ]),
    ],
  },
  {
    id: 'ppl',
    name: 'Push / Pull / Legs',
    daysPerWeek: 6,
    blurb: '6 days · more volume',
    days: [
      day('ppl_push', 'Push', 'Chest, shoulders, triceps', [
        ['bench_press', 4, 8, 'amrap'],
        ['overhead_press', 3, 8],
        ['incline_db_press', 3, 10],
        ['lateral_raise', 4, 15],
        ['triceps_pushdown', 3, 12],
        ['overhead_cable_extension', 3, 12],
      ]),
      day('ppl_pull', 'Pull', 'Back, biceps', [
        ['deadlift', 3, 5],
        ['pull_up', 4, 8],
        ['barbell_row', 3, 8],
        ['face_pull', 3, 15],
        ['db_curl', 3, 12],
        ['hammer_curl', 3, 12],
      ]),
      day('ppl_legs', 'Legs', 'Lower body', [
        ['back_squat', 4, 6, 'amrap'],
        ['romanian_deadlift', 3, 8],
        ['leg_press', 3, 10],
        ['leg_extension', 3, 12],
        ['lying_leg_curl', 3, 12],
        ['standing_calf_raise', 4, 12],
      ]),
    ],
  },
  {
    id: 'full_body',
    name: 'Full body',
    daysPerWeek: 3,
    blurb: '3 days · simplest',
    days: [
      day('fb_a', 'Full body A', 'Full body', [
        ['back_squat', 3, 6],
        ['bench_press', 3, 8],
        ['barbell_row', 3, 8],
        ['lateral_raise', 3, 15],
        ['hanging_leg_raise', 3, 12],
      ]),
      day('fb_b', 'Full body B', 'Full body', [
        ['deadlift', 3, 5],
        ['overhead_press', 3, 8],
        ['lat_pulldown', 3, 10],
        ['walking_lunge', 3, 10],
        ['db_curl', 3, 12],
      ]),
    ],
  },
];
