/*
 * Pins the contents of the exercise library and the way names are matched to it. The library tests
 * count exercises and make sure no two share a name; the others follow a typed name through
 * `matchExercise`, `idOfNamed` and `exerciseKey`. A near match is enough to find an exercise, but
 * one that the user adds needs the same words to count as the library's.
 */
import { expect, test } from 'vitest';
import { nameTokens } from './exercise-names';
import { EXERCISES } from './library';
import { exerciseKey, idOfNamed, matchExercise } from './match-exercise';

const countBy = (value: (exercise: (typeof EXERCISES)[number]) => string) => {
  const counts: Record<string, number> = {};
  for (const exercise of EXERCISES) counts[value(exercise)] = (counts[value(exercise)] ?? 0) + 1;
  return counts;
};

// Adding an exercise means raising its count here in both tables, which each add up to 152.
test('the library is whole', () => {
  expect(countBy((exercise) => exercise.category)).toEqual({
    chest: 16,
    back: 28,
    legs: 41,
    shoulders: 15,
    arms: 26,
    core: 18,
    cardio: 8,
  });
  expect(countBy((exercise) => exercise.equipment)).toEqual({
    bodyweight: 33,
    dumbbell: 31,
    barbell: 30,
    machine: 22,
    cable: 18,
    cardio: 8,
    ez_bar: 4,
    smith: 2,
    kettlebell: 2,
    other: 2,
  });
  expect(EXERCISES.filter((exercise) => exercise.compound)).toHaveLength(63);
  expect(EXERCISES.filter((exercise) => exercise.cue)).toHaveLength(25);
});

test('no name belongs to two exercises', () => {
  const owners = new Map<string, string>();
  for (const { id, name, aliases } of EXERCISES) {
    for (const text of [name, id, ...aliases]) {
      // Words are compared after synonyms, so "rows" and "row" collide. An exercise may repeat a
      // key of its own.
      const key = nameTokens(text).join(' ');
      expect([key, owners.get(key) ?? id]).toEqual([key, id]);
      owners.set(key, id);
    }
  }
  expect(owners.size).toBe(363);
});

// A score is the shared words divided by all different words, plus 0.25 if the entry is wholly
// contained, and must reach 0.5. One known word among four typed gives 1/4 + 0.25 = 0.5; among
// five it gives 0.45 and finds nothing.
test.each([
  ['Bench', 'bench_press'],
  ['DB Flyes', 'db_fly'],
  ['OHP', 'overhead_press'],
  ['press', 'overhead_press'],
  ['row', 'barbell_row'],
  ['Curl', 'db_curl'],
  ['Push up', 'push_up'],
  ['chin-ups', 'chin_up'],
  ['Farmer’s walk', 'farmer_carry'],
  // Half of all words shared is just enough.
  ['Lat pull-downs', 'lat_pulldown'],
  ['one two three bench', 'bench_press'],
  ['one two three four bench', undefined],
  ['Romanian deadlifts', undefined],
  ['Landmine row', 'landmine_press'],
  ['Smith machine bench press', 'smith_bench_press'],
  // Two exercises match equally well.
  ['Chest fly machine', 'db_fly'],
  ['Pull-up (weighted)', 'pull_up'],
  ['Curl w/ dumbbells', 'db_curl'],
  ['constructor', undefined],
  ['…!', undefined],
  ['', undefined],
])('%j means %s', (name, id) => {
  expect(matchExercise(name)?.id).toBe(id);
  // The second call answers from the remembered results, where a name without a match is kept as
  // well.
  expect(matchExercise(name)?.id).toBe(id);
});

test('a library id decides, any other id leaves it to the name', () => {
  expect(matchExercise('Squat', 'bench_press')?.id).toBe('bench_press');
  expect(matchExercise('Squat', 'my_lift')?.id).toBe('back_squat');
});

test.each([
  ['BB Bench', 'bench_press'],
  ['Landmine row', 'custom:landmine row'],
])('%j, added by the user, is kept under %s', (name, key) => {
  expect(exerciseKey(name, idOfNamed(name))).toBe(key);
  // A key passed back as the id must give the same key, or a lift's records would split.
  expect(exerciseKey(name, key)).toBe(key);
});

// Accented Latin letters drop out of a key, but a name with letters of another script is kept
// whole: 'Тяга 2' would otherwise shrink to "2" and clash with other lifts.
test.each([
  ['Cable  Row!', 'seated_cable_row'],
  ['Battle Ropes', 'custom:battle ropes'],
  ['Überzüge!', 'custom:berz ge'],
  [' Жим  Лёжа', 'custom:жим лёжа'],
  ['Тяга 2', 'custom:тяга 2'],
  ['引体向上', 'custom:引体向上'],
  ['', 'custom:'],
])('%j is kept under %s', (name, key) => {
  expect(exerciseKey(name)).toBe(key);
});
