import {
  FUEL_PLAN_SLOTS,
  FUEL_STARTER_RECIPES,
  type FuelRecipe,
  type FuelWeekPlan,
  fuelCellKey,
} from '@brovik/shared';

/** A recipe of this week, and how many servings of it are cooked. */
export interface PlannedRecipe {
  recipe: FuelRecipe;
  servings: number;
}

const MOST_SERVINGS = 30;

/** The week's lunches, then its dinners. */
const CELLS = FUEL_PLAN_SLOTS.flatMap((slot) =>
  Array.from({ length: 7 }, (_, day) => fuelCellKey(day, slot)),
);

export const plannedRecipes = (
  { items }: FuelWeekPlan,
  recipes: readonly FuelRecipe[] | null,
): PlannedRecipe[] =>
  items.flatMap(({ recipeId, servings }) => {
    const recipe = recipes?.find(({ id }) => id === recipeId);
    return recipe ? [{ recipe, servings }] : [];
  });

/** The week with so many servings of a recipe; with none of them, without it. */
export function withServings(plan: FuelWeekPlan, recipeId: string, servings: number): FuelWeekPlan {
  const item = { recipeId, servings: Math.min(MOST_SERVINGS, servings) };
  const isThis = (other: { recipeId: string }) => other.recipeId === recipeId;
  const items =
    servings <= 0
      ? plan.items.filter((other) => !isThis(other))
      : plan.items.some(isThis)
        ? plan.items.map((other) => (isThis(other) ? item : other))
        : [...plan.items, item];
  const meals = items.flatMap((each) => Array.from({ length: each.servings }, () => each.recipeId));
  const cells = Object.fromEntries(meals.slice(0, CELLS.length).map((id, place) => [CELLS[place], id]));
  return { ...plan, items, cells };
}

/** The starter recipes that the user has made none of their own from. */
export const unsavedStarters = (recipes: readonly FuelRecipe[] | null) =>
  FUEL_STARTER_RECIPES.filter(({ starterId }) => !recipes?.some((own) => own.starterId === starterId));
