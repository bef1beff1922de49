import { type FuelMealLog, mealSlot, scaleMicros } from '@brovik/shared';

import type { FoodToMeasure } from '../fuel/hand-over';
import { foodSource } from '../log/food-to-log';
import { scaled } from '../log/item-amounts';

/**
 * A logged meal of one food, for the screen that sets a food's amount: by its weight or, where nobody knows that,
 * by servings. Nothing for a meal that needs its own editor.
 */
export function mealAsFood(meal: FuelMealLog): FoodToMeasure | undefined {
  const { id, name, source, items = [], date } = meal;
  const [item] = items;
  if (source === 'prep' || meal.prepId || items.length > 1) return undefined;
  const food = { key: item?.foodKey ?? `meal:${id}`, source: foodSource(source), name };
  const place = { slot: mealSlot(meal), date };
  // A weight of 0 g says nothing.
  if (item?.grams) {
    const { grams } = item;
    return {
      ...place,
      food: {
        ...food,
        per100g: scaled(item, 100 / grams),
        servings: [{ label: `${Math.round(grams)} g`, grams }],
      },
      edit: { id, grams },
    };
  }
  if (source === 'photo') return undefined;
  return {
    ...place,
    food: {
      ...food,
      per100g: { ...scaled(meal, 1), ...(item && scaleMicros(item, 1)) },
      servings: [{ label: '1 serving', grams: 100 }],
    },
    edit: { id, grams: 100 },
    weightless: true,
  };
}
