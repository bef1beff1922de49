/*
 * Checks how missing fat and carb targets are worked out from calories and protein, while given
 * ones are kept.
 */
import { expect, test } from 'vitest';
import { effectiveMacroTargets } from './nutrition-log';

// In the first row 69 g of fat is about a quarter of 2500 kcal; 2500 - 4 × 200 - 9 × 69 leaves
// 1079 kcal, or 270 g of carbs. In the second nothing is left, and carbs stop at 0.
test.each([
  [
    { kcalTarget: 2500, proteinTargetG: 200 },
    { fatTargetG: 69, carbsTargetG: 270 },
  ],
  [
    { kcalTarget: 1200, proteinTargetG: 300 },
    { fatTargetG: 33, carbsTargetG: 0 },
  ],
  [
    { kcalTarget: 2500, proteinTargetG: 200, fatTargetG: 50 },
    { fatTargetG: 50, carbsTargetG: 313 },
  ],
  [
    { kcalTarget: 2500, proteinTargetG: 200, carbsTargetG: 100 },
    { fatTargetG: 69, carbsTargetG: 100 },
  ],
])('targets of %j', (settings, targets) => {
  expect(effectiveMacroTargets(settings)).toEqual(targets);
});
