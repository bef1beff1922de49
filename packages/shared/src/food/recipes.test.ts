/*
 * Tests the limits of the request and week schemas by parsing values on both sides of them, and
 * that an update stays partial.
 */
import { expect, it } from 'vitest';
import { FuelGroceryStateSchema, FuelWeekPlanSchema } from './recipe-week';
import {
  FuelCookedRequestSchema,
  FuelCreateRecipeRequestSchema,
  FuelUpdateRecipeRequestSchema,
} from './recipes';

it('changes only the given fields of a recipe', () => {
  // Creating a recipe defaults `ingredients` and `steps` to empty lists. An update must not, or a
  // new name would bring along empty lists that nobody sent.
  expect(FuelUpdateRecipeRequestSchema.parse({ name: 'Chili' })).toEqual({ name: 'Chili' });
});

it('bounds a batch, a week and its list', () => {
  const recipe = { name: 'Chili', kcal: 1, proteinG: 1, carbsG: 1, fatG: 1 };
  const weekStart = '2026-02-23';
  const items = (length: number, servings = 1) => Array(length).fill({ recipeId: 'a', servings });
  // Each sits exactly on its upper limit.
  const accepted = [
    FuelCreateRecipeRequestSchema.safeParse({ ...recipe, servings: 30 }),
    FuelCookedRequestSchema.safeParse({ servings: 60 }),
    FuelWeekPlanSchema.safeParse({ weekStart, items: items(20, 30) }),
    FuelGroceryStateSchema.safeParse({ weekStart, checked: Array(400).fill('a') }),
  ];
  // One step outside: a batch of 0, and otherwise one more than the largest number allowed.
  const refused = [
    FuelCreateRecipeRequestSchema.safeParse({ ...recipe, servings: 0 }),
    FuelCreateRecipeRequestSchema.safeParse({ ...recipe, servings: 31 }),
    FuelCookedRequestSchema.safeParse({ servings: 61 }),
    FuelWeekPlanSchema.safeParse({ weekStart, items: items(21) }),
    FuelWeekPlanSchema.safeParse({ weekStart, items: items(1, 31) }),
    FuelGroceryStateSchema.safeParse({ weekStart, checked: Array(401).fill('a') }),
  ];
  // Comparing the filtered results with an empty list makes a failure print the offending ones.
  expect(accepted.filter(({ success }) => !success)).toEqual([]);
  expect(refused.filter(({ success }) => success)).toEqual([]);
});
