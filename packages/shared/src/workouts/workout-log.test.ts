/*
 * Checks the order of workout types and the limits on requests.
 */
import { expect, test } from 'vitest';
import { CreateWorkoutRequestSchema, nextWorkoutType, UpdateWorkoutRequestSchema } from './workout-log';

// Case and outer spaces are ignored. "Legs" and "Chest day" both reach "Push" by the fallback.
test.each([
  ['  PUSH ', 'Pull'],
  ['pull', 'Legs'],
  ['Legs', 'Push'],
  ['Upper', 'Lower'],
  ['Lower', 'Upper'],
  ['Full body', 'Full Body'],
  ['Chest day', 'Push'],
  [undefined, 'Push'],
])('after %j comes %s', (last, next) => {
  expect(nextWorkoutType(last)).toBe(next);
});

// Creating fills in an empty exercise list; an update must not, or a change of notes would also
// carry an empty list.
test('a workout is rated from 1 to 5, and a change fills in no defaults', () => {
  const rated = (rating: number) =>
    CreateWorkoutRequestSchema.safeParse({ date: '2026-01-05', title: 'Push', rating }).success;
  expect([0, 1, 5, 6].map(rated)).toEqual([false, true, true, false]);
  expect(UpdateWorkoutRequestSchema.parse({ notes: 'Heavy' })).toEqual({ notes: 'Heavy' });
});
