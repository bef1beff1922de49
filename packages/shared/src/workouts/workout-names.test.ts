/*
 * Checks the names given to workouts by their sets, their titles and their captions.
 */
import { expect, test } from 'vitest';
import { lift } from './test-workouts';
import { plainWorkoutTitle, workoutDayName, workoutName } from './workout-names';

// The cases sit near the limits: 7 of 10 sets on legs is just a leg day, 3 of 10 just a full body,
// and 3 of 11 too few for either. Core, cardio and unknown lifts leave nothing to name.
test.each([
  ['Push day', [lift('Bench', 4), lift('Lateral raise', 2)]],
  ['Leg day', [lift('Squat', 7), lift('Bench', 3)]],
  ['Full body', [lift('Squat', 3), lift('Bench', 3), lift('Barbell row', 4)]],
  ['Pull day', [lift('Barbell row', 3), lift('Curl', 3)]],
  ['Upper body', [lift('Squat', 3), lift('Bench', 4), lift('Barbell row', 4)]],
  [undefined, [lift('Plank', 3), lift('Run', 1), lift('Battle ropes', 3)]],
])('%s', (name, exercises) => {
  expect(workoutDayName(exercises)).toBe(name);
});

test('a title that says nothing', () => {
  expect([undefined, '', ' Gym ', 'Gym day'].map((title) => plainWorkoutTitle(title))).toEqual([
    true,
    true,
    true,
    false,
  ]);
});

// The caption replaces only a title that says nothing.
test.each([
  ['Workout', 'Beach lifting', 'Beach lifting'],
  ['Workout', undefined, 'Workout'],
  ['Upper A', 'New record!', 'Upper A'],
])('a workout titled %s and posted as %s is %s', (title, caption, name) => {
  expect(workoutName({ title, caption })).toBe(name);
});
