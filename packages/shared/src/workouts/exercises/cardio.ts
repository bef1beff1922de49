/*
 * Lists the cardio exercises as rows of id, name, equipment, primary and secondary muscles, which
 * `exerciseTable` turns into library entries. The equipment 'cardio' puts them in the cardio
 * category whatever their first muscle is, so 'run' isn't filed under legs for its quads. No row
 * is marked compound.
 */
import { exerciseTable } from './exercise-table';

export const CARDIO_EXERCISES = exerciseTable({
  exercises: [
    ['run', 'Run', 'cardio', ['quads', 'calves'], ['hamstrings', 'glutes']],
    ['cycling', 'Cycling', 'cardio', ['quads'], ['glutes', 'calves']],
    ['rowing_machine', 'Rowing machine', 'cardio', ['lats'], ['quads', 'glutes', 'biceps']],
    ['walk', 'Walk', 'cardio', ['calves'], ['quads']],
    ['stair_climber', 'Stair climber', 'cardio', ['glutes'], ['quads', 'calves']],
    ['elliptical', 'Elliptical', 'cardio', ['quads'], ['glutes']],
    ['jump_rope', 'Jump rope', 'cardio', ['calves'], ['delts']],
    ['swim', 'Swim', 'cardio', ['lats'], ['delts', 'triceps']],
  ],
  aliases: {
    run: ['running', 'outdoor run', 'jog', 'treadmill run'],
    cycling: ['bike', 'ride', 'spin', 'stationary bike'],
    rowing_machine: ['rower', 'erg', 'rowing'],
    walk: ['walking', 'treadmill walk', 'incline walk'],
    stair_climber: ['stairmaster', 'stairs'],
    elliptical: ['cross trainer'],
    jump_rope: ['skipping', 'jumping rope'],
    swim: ['swimming'],
  },
});
