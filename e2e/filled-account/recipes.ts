/*
 * Saves recipes through the backend and uses the ids it answers to fill the week's plan and the
 * recipe addresses. The week's plan and its grocery list are written under the same `week`.
 */
import { FUEL_STARTER_RECIPES, type FuelRecipeResponse, localDay, weekStart } from '@brovik/shared';
import type { Fill } from './person';

/** Two recipes planned for this week, one of them without ingredients and steps, and one that is ready to eat. */
export const fillRecipes: Fill = async ({ me }) => {
  const week = weekStart(localDay());
  // Answers the id alone; the response holds the saved recipe as `prep`.
  const save = async (recipe: object) =>
    (await me.call<FuelRecipeResponse>('POST /v2/fuel/recipes', recipe)).prep.id;
  const [bowl, chicken] = FUEL_STARTER_RECIPES;
  const planned = await save({ ...chicken });
  const plain = await save({
    name: 'Overnight oats with berries',
    kcal: 380,
    proteinG: 22,
    carbsG: 50,
    fatG: 9,
    servings: 5,
  });
  const ready = await save({ ...bowl });
  // Three cooked servings are what makes this recipe ready to eat.
  await me.call(`POST /v2/fuel/recipes/${ready}/cooked`, { servings: 3 });
  await me.call(`PUT /v2/fuel/week/${week}`, {
    weekStart: week,
    items: [
      { recipeId: planned, servings: 4 },
      { recipeId: plain, servings: 5 },
    ],
  });
  await me.call(`PUT /v2/fuel/grocery/${week}`, { weekStart: week, checked: ['produce:broccoli:head'] });
  // The last two ids are not among those saved here.
  return {
    '/fuel/recipe': [planned, ready, plain, 'boiled-eggs', 'gone'].map((id) => `/fuel/recipe?id=${id}`),
    '/fuel/recipe-edit': ['/fuel/recipe-edit', `/fuel/recipe-edit?id=${planned}`],
  };
};
