import { buildGroceryList, checkedAfter, type RecipeGroceryItem } from '@brovik/shared';

import { useFuel } from '../fuel/fuel-store';
import { plannedRecipes } from './recipe-week';

/** This week's groceries as they are now. */
export function weekGroceries(): RecipeGroceryItem[] {
  const { week, preps } = useFuel.getState();
  return week ? buildGroceryList(plannedRecipes(week, preps)) : [];
}

/** Ticks this week's groceries by what was bought when they were these. */
export function keepTicks(before: readonly RecipeGroceryItem[]) {
  const { grocery, toggleGrocery } = useFuel.getState();
  const { checked = [] } = grocery ?? {};
  const after = checkedAfter(checked, before, weekGroceries());
  for (const key of new Set([...checked, ...after])) {
    if (checked.includes(key) !== after.includes(key)) toggleGrocery(key);
  }
}
