import {
  clamp,
  effectiveMacroTargets,
  type NutritionSettings,
  roundToMultiple,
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
    pace: rate === 0 ? USUAL_PACE : clamp(roundToMultiple(Math.abs(rate), LEAST_PACE), LEAST_PACE, MOST_PACE),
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

/** What to save. A rate between the slider's steps stays as it is while nobody touches the goal. */
export function changeFrom(opened: TargetsDraft, now: TargetsDraft): UpdateNutritionSettingsRequest {
  return {
    kcalTarget: now.kcal,
    proteinTargetG: now.protein,
    carbsTargetG: now.own ? now.carbs : null,
    fatTargetG: now.own ? now.fat : null,
    waterGoalOz: now.water,
    bottleOz: now.bottle,
    trackingRemindersEnabled: now.reminders,
    ...(rateOf(now) !== rateOf(opened) && { goalRateLbPerWk: rateOf(now) }),
  };
}
