/*
 * Lists the shoulder exercises with their other names and form cues, turned into library entries
 * by `exerciseTable`. The first primary muscle decides the category, and the 'compound' mark is
 * set row by row: the handstand push-up has it, the pike push-up doesn't. Aliases only feed name
 * matching, where they are read through the same synonyms as typed text.
 */
import { exerciseTable } from './exercise-table';

/**
 * The keys of `aliases` and `cues` are checked against the row ids by the compiler, so a misspelt
 * one fails the build. A short alias can matter: "ohp" is read as "overhead", which shares one of
 * two words with 'Overhead press' and scores 0.5, while the alias 'ohp' is read the same way and
 * scores the full 1.25.
 */
export const SHOULDERS_EXERCISES = exerciseTable({
  exercises: [
    ['overhead_press', 'Overhead press', 'barbell', ['delts'], ['triceps', 'traps', 'abs'], 'compound'],
    ['seated_db_press', 'Seated DB shoulder press', 'dumbbell', ['delts'], ['triceps'], 'compound'],
    ['arnold_press', 'Arnold press', 'dumbbell', ['delts'], ['triceps'], 'compound'],
    ['machine_shoulder_press', 'Machine shoulder press', 'machine', ['delts'], ['triceps'], 'compound'],
    ['push_press', 'Push press', 'barbell', ['delts'], ['triceps', 'quads'], 'compound'],
    ['lateral_raise', 'Lateral raise', 'dumbbell', ['delts'], ['traps']],
    ['cable_lateral_raise', 'Cable lateral raise', 'cable', ['delts'], []],
    ['machine_lateral_raise', 'Machine lateral raise', 'machine', ['delts'], []],
    ['front_raise', 'Front raise', 'dumbbell', ['delts'], []],
    ['upright_row', 'Upright row', 'barbell', ['delts'], ['traps', 'biceps']],
    ['z_press', 'Z press', 'barbell', ['delts'], ['triceps', 'abs'], 'compound'],
    ['pike_push_up', 'Pike push-up', 'bodyweight', ['delts'], ['triceps']],
    ['handstand_push_up', 'Handstand push-up', 'bodyweight', ['delts'], ['triceps', 'traps'], 'compound'],
    ['db_y_raise', 'Y raise', 'dumbbell', ['rear_delts'], ['traps', 'delts']],
  ],
  aliases: {
    overhead_press: ['ohp', 'military press', 'standing press', 'shoulder press', 'press'],
    seated_db_press: ['dumbbell shoulder press', 'db shoulder press', 'seated dumbbell press'],
    machine_shoulder_press: ['shoulder press machine'],
    lateral_raise: ['side raise', 'lateral raises', 'side lateral raise', 'laterals', 'db lateral raise'],
    cable_lateral_raise: ['cable laterals'],
    front_raise: ['front raises'],
    upright_row: ['upright rows'],
    pike_push_up: ['pike pushups'],
    handstand_push_up: ['hspu'],
    db_y_raise: ['y raises'],
  },
  cues: {
    overhead_press: 'Squeeze your glutes and move your head through once the bar has passed it',
    lateral_raise: 'Lead with your elbows and stop at shoulder height',
  },
});
