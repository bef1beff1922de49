/*
 * Holds the starter recipes as plain data in the shape of a request to create a recipe, each with
 * a `starterId` of its own. Small helpers build the ingredients and steps, so that a recipe reads
 * like a table. Ingredient amounts are for the whole batch given by `servings`, such as 225 g of
 * rice for 3. Steps refer to each other by position from 0, so inserting or moving one means
 * renumbering the `needs` that point at or past it.
 */
import type { FuelAisle, FuelEquipment } from '../meal-planning/food-tables';
import type { FuelRecipeStep } from './recipe-steps';
import type { FuelCreateRecipeRequest, FuelIngredient } from './recipes';

/**
 * The amount is required here. A food bought as needed, like the shredded cheese, is written out
 * as an object without one.
 */
const food = (name: string, amount: number, unit: string, aisle: FuelAisle): FuelIngredient => ({
  name,
  amount,
  unit,
  aisle,
});

/**
 * The pair is hands-on minutes first, then those that run on their own: [1, 34] is one minute of
 * work and 34 in the oven. `needs` must be given, because a step without it would wait for the one
 * before; an empty list lets it start at any time. A missing detail leaves no key behind.
 */
const step = (
  text: string,
  [activeMin, passiveMin]: [active: number, passive: number],
  equipment: FuelEquipment,
  needs: number[],
  detail?: string,
): FuelRecipeStep => ({ text, activeMin, passiveMin, equipment, needs, ...(detail && { detail }) });

/**
 * One object shared by three recipes, so a change to it shows in all of them. It needs nothing and
 * therefore fits at any position, but steps that wait for it must name its place in their own
 * recipe: 1 in the beef bowl, 2 in the chicken and salmon.
 */
const cookRice = step(
  'Cook the rice',
  [2, 18],
  'ricecooker',
  [],
  'Rinse the rice, add water to the line, lid on, press cook.',
);

/** Offered to every user until saved as a recipe of their own. */
export const FUEL_STARTER_RECIPES: readonly (FuelCreateRecipeRequest & { starterId: string })[] = [
  {
    starterId: 'beef-taco-bowl',
    name: 'Beef taco bowl',
    kcal: 610,
    proteinG: 42,
    carbsG: 62,
    fatG: 20,
    servings: 3,
    ingredients: [
      food('Ground beef, 90/10', 450, 'g', 'meat'),
      food('White rice, dry', 225, 'g', 'pantry'),
      food('Black beans, canned', 1, 'can', 'pantry'),
      food('Salsa', 1, 'jar', 'pantry'),
      food('Limes', 2, '', 'produce'),
      { name: 'Shredded cheese', aisle: 'dairy' },
    ],
    steps: [
      step(
        'Brown the beef',
        [8, 0],
        'stove',
        [],
        'Medium-high, one batch. Drain, then stir in the taco seasoning and ½ cup water.',
      ),
      cookRice,
      step(
        'Assemble and pack',
        [6, 0],
        'none',
        [0, 1],
        'Rice, beef, beans and salsa in each container. Lime and cheese go in at lunch.',
      ),
    ],
  },
  {
    starterId: 'chicken-rice',
    name: 'Chicken + rice',
    kcal: 540,
    proteinG: 48,
    carbsG: 58,
    fatG: 10,
    servings: 2,
    ingredients: [
      food('Chicken thighs', 600, 'g', 'meat'),
      food('White rice, dry', 150, 'g', 'pantry'),
      food('Broccoli', 1, 'head', 'produce'),
    ],
    steps: [
      step(
        'Season the chicken',
        [4, 0],
        'none',
        [],
        'Salt, pepper, garlic powder, a little oil. Sheet pan, skin up.',
      ),
      step('Roast the chicken thighs', [1, 34], 'oven', [0], '425°F until 175°F inside.'),
      cookRice,
      step('Steam the broccoli', [3, 7], 'stove', [], 'Florets in a lidded pot with an inch of water.'),
      step('Pack', [5, 0], 'none', [1, 2, 3]),
    ],
  },
  {
    starterId: 'salmon-rice',
    name: 'Air-fryer salmon + rice',
    kcal: 540,
    proteinG: 38,
    carbsG: 52,
    fatG: 18,
    servings: 2,
    ingredients: [
      food('Salmon fillets', 2, '', 'frozen'),
      food('White rice, dry', 150, 'g', 'pantry'),
      food('Broccoli', 1, 'head', 'produce'),
      food('Lemon', 1, '', 'produce'),
    ],
    steps: [
      step('Season the salmon', [2, 0], 'none', [], 'Straight from frozen: salt, garlic powder, lemon.'),
      step('Air-fry the salmon', [1, 13], 'airfryer', [0], '390°F, 12–14 min from frozen.'),
      cookRice,
      step('Pack', [4, 0], 'none', [1, 2]),
    ],
  },
  {
    starterId: 'boiled-eggs',
    name: 'Hard-boiled eggs',
    kcal: 140,
    proteinG: 12,
    carbsG: 1,
    fatG: 10,
    servings: 6,
    ingredients: [food('Eggs', 12, '', 'dairy')],
    steps: [
      step('Boil the eggs', [2, 12], 'stove', [], 'Cover with water, bring to a boil, then 12 minutes.'),
      step('Ice bath and peel', [8, 0], 'none', [0]),
    ],
  },
];
