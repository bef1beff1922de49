import type { Meal, MealApplianceId } from '@brovik/shared';
import { type Dish, SERVINGS } from './dishes';

/** How many servings an appliance takes at once: two trays, a basket, large pots. */
export const HOLDS: Record<MealApplianceId, number> = {
  oven: 12,
  air_fryer: 6,
  microwave: 6,
  rice_cooker: 16,
  stove: 24,
};
/** What two pans take. */
const PANS_HOLD = 10;
/** The part of the work that doesn't grow with the amount: getting out the board and the pan. */
const SETTING_UP = 0.5;

interface Work {
  /** At work, and without the cook; of the dish as it is written. */
  activeMin: number;
  passiveMin: number;
  appliance?: MealApplianceId;
  /** Fried, each piece on the pan. */
  isFried: boolean;
}

/** The minutes of a step for `amount` times the dish: more to cut and to fry, and one load after the other. */
export function stepWork(
  { activeMin, passiveMin, appliance, isFried }: Work,
  amount: number,
): Pick<Work, 'activeMin' | 'passiveMin' | 'appliance'> {
  const holds = appliance && (appliance === 'stove' && isFried ? PANS_HOLD : HOLDS[appliance]);
  const loads = holds ? Math.ceil((amount * SERVINGS) / holds - 0.05) : 1;
  return {
    activeMin: Math.max(1, Math.round(activeMin * (SETTING_UP + (1 - SETTING_UP) * amount))),
    passiveMin: passiveMin * Math.max(1, loads),
    appliance,
  };
}

/** How much of the work of another serving it is to make one twice as large. */
const LARGER = 0.35;

/** How many times the dish it is to cook so many servings of these foods. */
export function amountOf(
  dish: Pick<Dish, 'grams'>,
  foods: readonly (Pick<Meal['ingredients'][number], 'grams'> | null)[],
  serves: number,
): number {
  const servings = serves / SERVINGS;
  const grams = foods.reduce((sum, food) => sum + (food?.grams ?? 0), 0);
  return servings * (1 - LARGER) + (grams / dish.grams) * LARGER;
}
