/*
 * Checks how a saved program state becomes the days to train and the program to show. Each case
 * builds a state with `custom`, passes it to `programDef` or `programDays`, and compares the
 * result with literal values or with an entry of PROGRAMS. The built-in programs are checked as
 * data too, against the schema and the exercise library.
 */
import { expect, test } from 'vitest';
import { PROGRAMS } from './built-in-programs';
import { programDays, programDef } from './current-program';
import { EXERCISE_BY_ID } from './exercises/library';
import { type GymProgramState, WorkoutTemplateSchema } from './program-records';

const custom = (ids: string[], more?: Partial<GymProgramState>): GymProgramState => ({
  programId: 'custom',
  startedOn: '2024-03-04',
  weeks: 8,
  customDays: ids.map((id) => ({ id, name: id, exercises: [] })),
  ...more,
});

test('the built-in programs plan lifts of the library', () => {
  const days = PROGRAMS.flatMap((program) => program.days);
  // Parsing must give back equal days, so the schema may neither refuse nor alter a built-in one.
  expect(days.map((day) => WorkoutTemplateSchema.parse(day))).toEqual(days);
  const planned = days.flatMap((day) => day.exercises.map((each) => each.exerciseId));
  expect(planned.filter((id) => !EXERCISE_BY_ID.has(id))).toEqual([]);
});

/**
 * These ids in this order are what earns a custom split the built-in name; swapping two or adding
 * a fifth loses it.
 */
const upperLower = ['ul_upper_a', 'ul_lower_a', 'ul_upper_b', 'ul_lower_b'];
const madeFrom = { scanId: 's', date: '2024-03-01' };

test.each([
  ['edited', custom(upperLower), 'Upper / Lower', 4, '4 days · balanced'],
  ['edited, trained less', custom(upperLower, { daysPerWeek: 3 }), 'Upper / Lower', 3, '4 days · balanced'],
  [
    'reordered',
    custom(['ul_upper_b', 'ul_lower_a', 'ul_upper_a', 'ul_lower_b']),
    'My custom split',
    4,
    'Made from the library',
  ],
  ['extended', custom([...upperLower, 'arms']), 'My custom split', 5, 'Made from the library'],
  ['scanned', custom(upperLower, { madeFrom }), 'Made for you', 4, 'From your check-in'],
  ['empty', custom([], { customDays: undefined }), 'My custom split', 1, 'Made from the library'],
])('the program shown for custom days: %s', (_, state, name, daysPerWeek, blurb) => {
  // The 'empty' case has no customDays, so it expects an empty list and still 1 day a week.
  const days = state.customDays ?? [];
  expect(programDef(state)).toEqual({ id: 'custom', name, daysPerWeek, blurb, days });
});

test('a built-in program is itself, and no program has no days', () => {
  const ppl = custom([], { programId: 'ppl' });
  expect(programDef(ppl)).toEqual(PROGRAMS[1]);
  expect(programDef({ ...ppl, daysPerWeek: 4 })).toMatchObject({
    name: 'Push / Pull / Legs',
    daysPerWeek: 4,
  });
  // `toBe` asks for the very array of PROGRAMS, not a copy, so callers must not change it.
  expect(programDays(ppl)).toBe(PROGRAMS[1]?.days);
  expect(programDef()).toBeUndefined();
  expect(programDays()).toEqual([]);
  // The cast lets through an id that no program has.
  expect(programDays(custom([], { programId: 'gone' as 'ppl' }))).toEqual([]);
});
