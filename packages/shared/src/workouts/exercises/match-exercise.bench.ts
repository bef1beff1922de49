import { bench, describe } from 'vitest';
import { matchExercise } from './match-exercise';

describe('the exercise that a name means', () => {
  bench('by its id', () => {
    matchExercise('Bench press', 'bench_press');
  });
  bench('a name of the library', () => {
    matchExercise('DB Flyes');
  });
  bench('a free name, seen before', () => {
    matchExercise('Smith machine bench press');
  });
  let typed = 0;
  bench('a free name, never seen', () => {
    matchExercise(`Smith machine bench press ${typed++}`);
  });
});
