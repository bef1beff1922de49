import type { Meal, MealApplianceId } from '@brovik/shared';
import { type Dish, SERVINGS } from './dishes';

/** How many servings an appliance takes at once: two trays, a basket, a large pot. */
const HOLDS: Record<MealApplianceId, number> = {
  oven: 12,
  air_fryer: 6,
  microwave: 6,
  rice_cooker: 16,
  stove: 24,
};
/** The part of the work that doesn't grow with the amount: getting out the board and the pan. */
const SETTING_UP = 0.5;

interface Work {
  /** At work, and without the cook; of the dish as it is written. */
  activeMin: number;
  passiveMin: number;
  appliance?: MealApplianceId;
}

/** The minutes of a step for `amount` times the dish: more to cut and to fry, and one load after the other. */
export function stepWork({ activeMin, passiveMin, appliance }: Work, amount: number): Work {
  const loads = appliance ? Math.ceil((amount * SERVINGS) / HOLDS[appliance] - 0.05) : 1;
  return {
    activeMin: Math.max(1, Math.round(activeMin * (SETTING_UP + (1 - SETTING_UP) * amount))),
    passiveMin: passiveMin * Math.max(1, loads),
    appliance,
  };
}

/** How many times the dish is cooked, by the weight of its foods. */
export const amountOf = (
  dish: Pick<Dish, 'grams'>,
  foods: readonly (Pick<Meal['ingredients'][number], 'grams'> | null)[],
): number => foods.reduce((sum, food) => sum + (food?.grams ?? 0), 0) / dish.grams;
