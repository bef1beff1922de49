/*
 * Lists lifts that work much of the body, turned into library entries by `exerciseTable`. The
 * first primary muscle alone decides a lift's category, so the order within that list matters:
 * 'power_clean' is filed by traps, not glutes. A row without 'compound' gets `compound: false`.
 */
import { exerciseTable } from './exercise-table';

export const FULL_BODY_EXERCISES = exerciseTable({
  exercises: [
    [
      'power_clean',
      'Power clean',
      'barbell',
      ['traps', 'glutes'],
      ['hamstrings', 'quads', 'delts'],
      'compound',
    ],
    ['snatch', 'Snatch', 'barbell', ['traps', 'glutes'], ['hamstrings', 'quads', 'delts'], 'compound'],
    ['thruster', 'Thruster', 'barbell', ['quads'], ['delts', 'glutes', 'triceps'], 'compound'],
    ['turkish_get_up', 'Turkish get-up', 'kettlebell', ['delts'], ['abs', 'glutes']],
    ['sled_push', 'Sled push', 'other', ['quads'], ['glutes', 'calves']],
    ['burpee', 'Burpees', 'bodyweight', ['quads'], ['chest', 'delts', 'abs']],
  ],
  aliases: {
    power_clean: ['clean', 'hang clean'],
    snatch: ['power snatch'],
    thruster: ['thrusters'],
    turkish_get_up: ['tgu', 'get up'],
    sled_push: ['prowler'],
    burpee: ['burpee'],
  },
});
