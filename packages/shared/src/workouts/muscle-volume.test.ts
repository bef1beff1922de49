/*
 * Checks how sets are shared out among muscles, averaged over weeks, traced back to their lifts
 * and graded into zones, along with the strengths that colour the figure.
 */
import { expect, test } from 'vitest';
import { OWN_EXERCISE } from './exercises/match-exercise';
import {
  muscleSources,
  sessionIntensity,
  setsPerMuscle,
  setsPerMuscleAvg4w,
  volumeZone,
} from './muscle-volume';
import { lift, workout } from './test-workouts';

test('a set counts whole for the muscles it trains and half for those that help', () => {
  // Three sets make 3 for the primary muscle and 3 / 2 = 1.5 for each that helps.
  expect(setsPerMuscle([workout('2024-03-04', [lift('bench_press', 3)])])).toEqual({
    chest: 3,
    delts: 1.5,
    triceps: 1.5,
  });
  expect(setsPerMuscle([workout('2024-03-04', [lift('Deadlift', 2)])])).toEqual({
    lower_back: 2,
    glutes: 2,
    hamstrings: 2,
    lats: 1,
    traps: 1,
    forearms: 1,
    quads: 1,
  });
});

test('weekly averages cover the 28 days up to today', () => {
  // The 28 days run from 2024-03-02 to 2024-03-29, both included, so the first and last dates here
  // fall outside. The two left give the chest 8 sets, and 8 / 4 = 2 a week.
  const history = ['2024-03-30', '2024-03-29', '2024-03-02', '2024-03-01'].map((date) =>
    workout(date, [lift('Bench press', 4)]),
  );
  expect(setsPerMuscleAvg4w(history, '2024-03-29')).toEqual({ delts: 1, chest: 2, triceps: 1 });
});

test('what trained a muscle', () => {
  // Entries of one lift are not added up, so the bench press is listed twice.
  const sources = muscleSources(workout('2024-03-04', [lift('bench', 3), lift('cgbp', 2), lift('bench', 1)]));
  expect(sources.chest).toEqual({
    direct: [
      { name: 'Bench press', sets: 3 },
      { name: 'Bench press', sets: 1 },
    ],
    helped: ['Close-grip bench press'],
  });
});

// Undefined stands for quads without any source. Where there is one, it carries the name that the
// user typed.
test.each([
  ['Paused squat', ['Paused squat']],
  ['Leg press calf raise, slow', undefined],
  ['Landmine squat', ['Landmine squat']],
  ['Sled sprint', undefined],
])('%s, added by the user, counts for the muscles that its name tells', (name, quads) => {
  const { quads: source } = muscleSources({ exercises: [{ ...lift(name, 3), exerciseId: OWN_EXERCISE }] });
  expect(source?.direct.map((each) => each.name)).toEqual(quads);
});

test('planned lifts colour the figure', () => {
  // The bench press first gives the triceps 0.55 as a helper, then the close-grip press raises
  // them to 1. The unknown id adds nothing.
  expect(sessionIntensity(['bench_press', 'close_grip_bench', 'unheard of'])).toEqual({
    chest: 1,
    triceps: 1,
    delts: 0.55,
  });
});

// Each bound belongs to the zone above it: 10 is already in range and 20 already the maximum.
test.each([
  [0, 'none'],
  [9.5, 'under'],
  [10, 'range'],
  [20, 'max'],
])('%f weekly sets are %s', (count, zone) => {
  expect(volumeZone(count)).toBe(zone);
});
