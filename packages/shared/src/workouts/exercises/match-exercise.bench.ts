/*
 * Times the three ways through `matchExercise`: by id, by a remembered name and by a new name.
 */
import { bench, describe } from 'vitest';
import { matchExercise } from './match-exercise';

describe('the exercise that a name means', () => {
  bench('by its id', () => {
    matchExercise('Bench press', 'bench_press');
  });
  bench('by its name', () => {
    matchExercise('Smith machine bench press');
  });
  // The counter makes each name new, so no remembered result is used.
  let typed = 0;
  bench('by a name never seen before', () => {
    matchExercise(`Smith machine bench press ${typed++}`);
  });
});
