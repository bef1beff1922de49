import {
  clamp,
  effectiveMacroTargets,
  type NutritionSettings,
  type UpdateNutritionSettingsRequest,
} from '@brovik/shared';

const LEAST_PACE = 0.25;
const MOST_PACE = 1.5;
const USUAL_PACE = 0.5;

export type Direction = 'lose' | 'maintain' | 'gain';

/** The nutrition targets as their editor holds them. */
export type TargetsDraft = {
  direction: Direction;
  /** Pounds a week. */
  pace: number;
  kcal: number;
  protein: number;
  /** Carbs and fat are the user's own instead of following from the calories. */
  own: boolean;
  carbs: number;
  fat: number;
  water: number;
  bottle: number;
  reminders: boolean;
};

export function draftOf(targets: NutritionSettings): TargetsDraft {
  const { goalRateLbPerWk: rate, carbsTargetG, fatTargetG } = targets;
  const macros = effectiveMacroTargets(targets);
  return {
    direction: rate > 0 ? 'gain' : rate < 0 ? 'lose' : 'maintain',
    pace: rate === 0 ? USUAL_PACE : clamp(Math.abs(rate), LEAST_PACE, MOST_PACE),
    kcal: targets.kcalTarget,
    protein: targets.proteinTargetG,
    own: carbsTargetG !== undefined || fatTargetG !== undefined,
    carbs: Math.round(macros.carbsTargetG),
    fat: Math.round(macros.fatTargetG),
    water: targets.waterGoalOz,
    bottle: targets.bottleOz,
    reminders: targets.trackingRemindersEnabled,
  };
}

export const rateOf = ({ direction, pace }: Pick<TargetsDraft, 'direction' | 'pace'>) =>
  direction === 'maintain' ? 0 : direction === 'lose' ? -pace : pace;

/** What to save: only what was changed, as the rest may have changed elsewhere, by a check-in for one. */
export function changeFrom(saved: TargetsDraft, now: TargetsDraft): UpdateNutritionSettingsRequest {
  const isNew = (...names: (keyof TargetsDraft)[]) => names.some((name) => now[name] !== saved[name]);
  return {
    ...(rateOf(now) !== rateOf(saved) && { goalRateLbPerWk: rateOf(now) }),
    ...(isNew('kcal') && { kcalTarget: now.kcal }),
    ...(isNew('protein') && { proteinTargetG: now.protein }),
    ...(isNew('own', 'carbs', 'fat') && {
      carbsTargetG: now.own ? now.carbs : null,
      fatTargetG: now.own ? now.fat : null,
    }),
    ...(isNew('water') && { waterGoalOz: now.water }),
    ...(isNew('bottle') && { bottleOz: now.bottle }),
    ...(isNew('reminders') && { trackingRemindersEnabled: now.reminders }),
  };
}
