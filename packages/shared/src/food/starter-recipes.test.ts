/*
 * Holds the starters to the schema that saves a recipe.
 */
import { expect, it } from 'vitest';
import { recipeActiveMin } from './recipe-steps';
import { FuelCreateRecipeRequestSchema } from './recipes';
import { FUEL_STARTER_RECIPES } from './starter-recipes';

it('offers starters that can be saved as they are, with steps that wait only for earlier ones', () => {
  for (const starter of FUEL_STARTER_RECIPES) {
    // Equality also shows that parsing fills in no default.
    expect(FuelCreateRecipeRequestSchema.parse(starter)).toEqual(starter);
    starter.steps.forEach(({ needs = [] }, position) => {
      expect(needs.every((need) => need < position)).toBe(true);
    });
  }
  // The beef bowl, for example, has 8 + 2 + 6 = 16 hands-on minutes.
  expect(FUEL_STARTER_RECIPES.map(({ steps }) => recipeActiveMin(steps))).toEqual([16, 15, 9, 10]);
  expect(recipeActiveMin()).toBe(0);
});
