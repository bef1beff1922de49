import {
  type FuelFood,
  FuelFoodSourceSchema,
  type FuelMealItem,
  type FuelRecent,
  fmt,
  macrosFor,
} from '@brovik/shared';

import type { MealToLog } from '../fuel/fuel-store';
import { scaled } from './item-amounts';

/** A food with or without a weight: without one, its 100 g stand for one serving. */
export type Weighable = { food: FuelFood; weightless?: boolean };

/** So much of a food as the one item of a meal. */
export function itemOf({ food, weightless }: Weighable, grams: number): FuelMealItem {
  return {
    name: food.name,
    ...(!weightless && { grams }),
    ...macrosFor(food, grams),
    foodKey: food.key,
    ...(food.imageUrl && { imageUrl: food.imageUrl }),
  };
}

/** So much of a food as a meal of its own. */
export function mealOfFood(of: Weighable, grams: number): MealToLog {
  const item = itemOf(of, grams);
  const { name, kcal, proteinG, carbsG, fatG, foodKey } = item;
  return { name, kcal, proteinG, carbsG, fatG, foodKey, ...(!of.weightless && { grams }), items: [item] };
}

/** Something logged before, once more. One serving without a weight names no items: the backend adds those that it had. */
export function mealAgain(of: Weighable, grams: number): MealToLog {
  const { items, ...meal } = mealOfFood(of, grams);
  const isAsBefore = of.weightless && grams === of.food.servings[0]?.grams;
  return { ...meal, source: 'recent', ...(!isAsBefore && { items }) };
}

/** Where a food says it comes from, if a meal's source is one of a food. */
export const foodSource = (source: string | undefined): FuelFood['source'] =>
  FuelFoodSourceSchema.safeParse(source).data ?? 'custom';

/** Something logged before, to be measured out anew. A serving of an own recipe is taken whole. */
export function recentAsFood(recent: FuelRecent): Weighable | undefined {
  if (recent.prepId) return undefined;
  // A weight of 0 g says nothing.
  const grams = recent.grams || undefined;
  return {
    weightless: !grams,
    food: {
      key: recent.key,
      source: foodSource(recent.source),
      name: recent.name,
      per100g: scaled(recent, 100 / (grams ?? 100)),
      servings: [grams ? { label: `${fmt(grams)} g`, grams } : { label: '1 serving', grams: 100 }],
    },
  };
}
