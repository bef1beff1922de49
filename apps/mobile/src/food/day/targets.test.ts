/*
 * Checks that targets survive being opened in the editor and saved again. Each case runs draftOf
 * on parsed settings, then compares that draft with an edited copy through changeFrom.
 */
import { NutritionSettingsSchema } from '@brovik/shared';
import { expect, test } from 'vitest';

import { changeFrom, draftOf } from './targets';

const draft = (change: object = {}) => draftOf(NutritionSettingsSchema.parse({ userId: 'a', ...change }));

test.each([
  [-0.375, 'lose', 0.375],
  [0, 'maintain', 0.5],
  [-3, 'lose', 1.5],
  [0.5, 'gain', 0.5],
])('a goal of %d lb a week opens as %s by %d', (goalRateLbPerWk, direction, pace) => {
  const opened = draft({ goalRateLbPerWk });
  expect(opened).toMatchObject({ direction, pace });
  // Nor does it bring back what a check-in has changed meanwhile.
  expect(changeFrom(opened, { ...opened, water: 64 })).toEqual({ waterGoalOz: 64 });
});

test('a new goal is saved with its direction, and own macros go back to following the calories', () => {
  // Carbs alone make both macros the user's own; fat is then filled in from the effective targets,
  // rounded. Switching own off must send null for both.
  const opened = draft({ carbsTargetG: 250 });
  expect(opened).toMatchObject({ own: true, carbs: 250, fat: 69 });
  expect(changeFrom(opened, { ...opened, direction: 'lose', own: false })).toMatchObject({
    goalRateLbPerWk: -0.5,
    carbsTargetG: null,
    fatTargetG: null,
  });
});
