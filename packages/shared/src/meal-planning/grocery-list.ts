/*
 * Turns the ingredients of a plan's meals into one sorted grocery list. Each ingredient is looked
 * up by its key: the first one opens a line, later ones add their amount, cost and dish to it.
 * Cents and labels are worked out once the totals are final.
 */
import { toCents } from '../numbers';
import { mealAmountLabel, plainText, unitAlias } from './amount-labels';
import { byAisle, type FuelAisle } from './food-tables';
import { foodPhotoQuery } from './photo-queries';
import type { MealIngredient, MealPlan } from './plan-records';

/** One line of a plan's grocery list. */
export interface GroceryItem {
  /** What a plan's `checked` list holds. */
  key: string;
  /**
   * Name, aisle and photo query come from the first ingredient with this key; later spellings
   * don't change them.
   */
  name: string;
  aisle: FuelAisle;
  amount: number;
  unit: string;
  /** Amount and unit as text. */
  label: string;
  costUsd: number;
  /** The dishes that use it. */
  meals: string[];
  photoQuery: string;
}

/** Ingredients of one food and unit share a line. */
export const groceryKey = (food: Pick<MealIngredient, 'name' | 'unit'>): string =>
  `${plainText(food.name)}:${unitAlias(food.unit)}`;

/**
 * Changes the item in place. A dish that lists a food twice is still named once.
 */
export const addDish = (item: GroceryItem, dish: string): void => {
  if (!item.meals.includes(dish)) item.meals.push(dish);
};

export function mealGroceryList(plan: Pick<MealPlan, 'meals'>): GroceryItem[] {
  const items = new Map<string, GroceryItem>();
  for (const meal of plan.meals) {
    for (const food of meal.ingredients) {
      const key = groceryKey(food);
      const item = items.get(key);
      if (item) {
        item.amount += food.amount;
        item.costUsd += food.costUsd;
        addDish(item, meal.name);
      } else {
        items.set(key, {
          key,
          name: food.name.trim(),
          aisle: food.aisle,
          amount: food.amount,
          unit: unitAlias(food.unit),
          label: '',
          costUsd: food.costUsd,
          meals: [meal.name],
          photoQuery: foodPhotoQuery(food),
        });
      }
    }
  }
  // The labels set above are empty because an amount can grow until the last meal is read.
  // Rounding the cost here keeps fractions of a cent from being lost at each addition.
  return [...items.values()]
    .map((item) => ({
      ...item,
      costUsd: toCents(item.costUsd),
      label: mealAmountLabel(item.amount, item.unit),
    }))
    .sort(byAisle);
}
