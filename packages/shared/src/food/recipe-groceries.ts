import type * as z from 'zod';
import { mealAmountLabel } from '../meal-planning/amount-labels';
import { cookUnit, isMeasured } from '../meal-planning/cook-units';
import { byAisle, type FuelAisle } from '../meal-planning/food-tables';
import type { FuelIngredientSchema, FuelRecipe } from './recipes';

/** One line of the own recipes' grocery list. */
export interface RecipeGroceryItem {
  /** What a week's `checked` list holds. */
  key: string;
  name: string;
  aisle: FuelAisle;
  /** Absent where no recipe says how much. */
  amount?: number;
  unit: string;
  /** Amount and unit as text. */
  label: string;
}

interface PlannedRecipe {
  recipe: Partial<Pick<FuelRecipe, 'servings' | 'servingsTotal'>> & {
    ingredients?: readonly z.input<typeof FuelIngredientSchema>[];
  };
  /** How many are cooked. */
  servings: number;
}

/** Without a number it is what was written, as "a pinch"; a measure alone says nothing. */
function labelOf({ amount, unit }: Pick<RecipeGroceryItem, 'amount' | 'unit'>): string {
  if (amount !== undefined) return mealAmountLabel(amount, unit);
  return unit && !isMeasured(unit) ? unit : 'as needed';
}

export function buildGroceryList(planned: readonly PlannedRecipe[]): RecipeGroceryItem[] {
  const items = new Map<string, Omit<RecipeGroceryItem, 'label'>>();
  for (const { recipe, servings } of planned) {
    const batch = recipe.servings ?? recipe.servingsTotal ?? 1;
    const factor = batch > 0 ? servings / batch : 1;
    for (const { name: written, amount, unit: measure = '', aisle = 'other' } of recipe.ingredients ?? []) {
      const name = written.trim();
      // "1 can" and "3 cans" are of one food.
      const unit = cookUnit(measure);
      const key = `${aisle}:${name.toLowerCase()}:${unit}`;
      const before = items.get(key)?.amount;
      const isKnown = before !== undefined || amount !== undefined;
      items.set(key, {
        key,
        name,
        aisle,
        unit,
        ...(isKnown && { amount: (before ?? 0) + (amount ?? 0) * factor }),
      });
    }
  }
  return [...items.values()].map((item) => ({ ...item, label: labelOf(item) })).sort(byAisle);
}
