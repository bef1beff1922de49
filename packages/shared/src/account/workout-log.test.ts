/*
 * Checks which workout type follows the last one, with stray spaces, other case, unknown names and
 * none at all.
 */
import { expect, test } from 'vitest';
import { nextWorkoutType } from './workout-log';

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
