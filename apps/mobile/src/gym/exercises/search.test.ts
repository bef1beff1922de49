/*
 * Checks the search against the real exercise library: the order of results, what a query matches,
 * which names may become custom exercises, and the text of a row. Two lifts with known dates stand
 * in for the user's history.
 */
import { computePRs, EXERCISE_BY_ID, EXERCISES, type Exercise } from '@brovik/shared';
import { expect, test } from 'vitest';

import { customName, exerciseLine, ownExercises, searchExercises } from './search';

/**
 * The warm-up comes first on purpose: a row must pass over it and show 135 × 8.
 */
const done = (date: string) => ({
  date,
  title: 'Push',
  sets: [
    { weightLb: 45, reps: 10, kind: 'warmup' as const },
    { weightLb: 135, reps: 8 },
  ],
});
/**
 * The older date is put in first, so the expected order can't come from the order of the map.
 */
const last = new Map([
  ['dips', done('2026-03-01')],
  ['bench_press', done('2026-03-08')],
]);
const ids = (found: Exercise[]) => found.map(({ id }) => id);

test('what was done last comes first, then all by name', () => {
  // A lone space is trimmed to a blank query, which matches the whole library.
  const [first, second, ...others] = searchExercises({ text: ' ' }, last);
  expect([first?.id, second?.id]).toEqual(['bench_press', 'dips']);
  const names = others.map(({ name }) => name);
  expect(names).toEqual(names.toSorted((a, b) => a.localeCompare(b)));
  // The two lifts done before are moved to the front, not repeated, so two fewer remain.
  expect(names).toHaveLength(EXERCISES.length - 2);
});

test('a search finds names and aliases anywhere, and muscles by their beginning', () => {
  // Capitals don't matter. The lateral raise is found through its muscle, whose label begins with
  // these letters; "houl" is inside that label but not at its start.
  const found = ids(searchExercises({ text: 'SHOUL' }, last));
  expect(found).toContain('lateral_raise');
  expect(ids(searchExercises({ text: 'houl' }, last))).not.toContain('lateral_raise');
  expect(ids(searchExercises({ text: 'ench pre' }, last))).toContain('bench_press');
  // The two filters exclude each other, so nothing is left to search.
  expect(searchExercises({ text: '', category: 'cardio', noCardio: true }, last)).toEqual([]);
  // No name has it, but the lines of many do.
  expect(ids(searchExercises({ text: 'dumbbells' }, last))).toContain('lateral_raise');
});

test('only a new name can become an exercise of one’s own', () => {
  // A blank text and a library name in other capitals are refused; the third is returned without
  // its spaces.
  expect(['  ', 'BENCH PRESS', ' Sled drag '].map(customName)).toEqual([undefined, undefined, 'Sled drag']);
});

test('an exercise of one’s own is found again by a part of its name', () => {
  const log = { date: '2026-03-01', createdAt: '', id: '1', title: 'Push' };
  const lift = (name: string) => ({ name, sets: [{ weightLb: 100, reps: 5 }] });
  const records = computePRs([{ ...log, exercises: [lift('Tyre flips'), lift('Bench press')] }]);
  const named = (text: string) => ownExercises(text, records).map(({ name }) => name);
  // "press" finds nothing because the bench press belongs to the library, and a blank search lists
  // none at all.
  expect([named('tyre'), named('press'), named(' ')]).toEqual([['Tyre flips'], [], []]);
});

test('an exercise in a line', () => {
  const bench = EXERCISE_BY_ID.get('bench_press') as Exercise;
  // The spaces in the last part are non-breaking, which `\s` matches and a plain space would not.
  expect(exerciseLine(bench, last.get('bench_press'), 'lb')).toMatch(
    /^Chest, \w+ · barbell · last\s135\s×\s8$/,
  );
});
