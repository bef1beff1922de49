/*
 * Checks the derived macro targets and the edges of the nutrition schemas, including what null
 * means in a settings update.
 */
import { expect, test } from 'vitest';
import {
  CreateMealPrepRequestSchema,
  effectiveMacroTargets,
  LogMealRequestSchema,
  NutritionSettingsSchema,
  UpdateNutritionSettingsRequestSchema,
} from './nutrition-log';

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
  // In the first case fat is 625 / 9, so 69 g, and carbs are (2500 - 800 - 621) / 4, so 270 g. In
  // the second, protein alone uses up all 1200 kcal, and carbs stop at 0 instead of going
  // negative.
  expect(effectiveMacroTargets(settings)).toEqual(targets);
});

const date = '2026-01-05';
const prep = { name: 'Chili', kcal: 500, proteinG: 40, carbsG: 50, fatG: 10 };

test.each([
  [NutritionSettingsSchema, { userId: 'u', bottleOz: 8 }, { userId: 'u', bottleOz: 7 }],
  [NutritionSettingsSchema, { userId: 'u', bottleOz: 64 }, { userId: 'u', bottleOz: 65 }],
  [CreateMealPrepRequestSchema, { ...prep, servingsTotal: 1 }, { ...prep, servingsTotal: 0 }],
  [LogMealRequestSchema, { date, presetId: 'm4-salmon-swap' }, { presetId: 'm4-salmon-swap' }],
])('limits %#', (schema, valid, refused) => {
  expect(schema.safeParse(valid).success).toBe(true);
  expect(schema.safeParse(refused).success).toBe(false);
});

test('null clears a macro target, but not the calories', () => {
  // The result holds the sent field alone: no default slips in that would overwrite a stored
  // setting.
  expect(UpdateNutritionSettingsRequestSchema.parse({ carbsTargetG: null })).toEqual({ carbsTargetG: null });
  expect(UpdateNutritionSettingsRequestSchema.safeParse({ kcalTarget: null }).success).toBe(false);
});
