/*
 * Runs the pure functions of the recipe week on hand-made plans and recipes, with no store or
 * backend. The plans start empty and go through withServings, so their cells are the ones that it
 * laid out.
 */
import type { FuelRecipe, FuelWeekPlan } from '@brovik/shared';
import { expect, test } from 'vitest';

import { plannedRecipes, unsavedStarters, withServings } from './recipe-week';

const empty: FuelWeekPlan = { weekStart: '2026-06-01', items: [], cells: {} };
/**
 * Each pair is one change, applied in turn to the plan that the last one left; naming a recipe
 * twice changes it again.
 */
const planOf = (...servings: [recipeId: string, count: number][]) =>
  servings.reduce((plan, [recipeId, count]) => withServings(plan, recipeId, count), empty);
const itemsOf = ({ items }: FuelWeekPlan) => items.map(({ recipeId, servings }) => `${recipeId} ${servings}`);

test.each([
  ['caps the servings', planOf(['a', 45]), ['a 30']],
  ['keeps a recipe’s place', planOf(['a', 2], ['b', 3], ['a', 4]), ['a 4', 'b 3']],
  ['drops a recipe without servings', planOf(['a', 2], ['b', 3], ['a', 0]), ['b 3']],
])('a change of servings %s', (_, plan, items) => expect(itemsOf(plan)).toEqual(items));

test('the servings are eaten at the lunches from Monday on, then at the dinners', () => {
  const { cells } = planOf(['a', 10], ['b', 6]);
  expect(Object.keys(cells)).toHaveLength(14);
  // Of 16 servings, 14 find a cell: a takes the seven lunches and dinners 0 to 2, b dinners 3 to
  // 6, and its last two are left out.
  expect(cells).toMatchObject({ '0-lunch': 'a', '6-lunch': 'a', '2-dinner': 'a', '3-dinner': 'b' });
  expect(planOf(['a', 1]).cells).toEqual({ '0-lunch': 'a' });
});

test('a recipe that is gone stays in the plan, unseen', () => {
  const plan = withServings(planOf(['gone', 2]), 'a', 1);
  expect(plannedRecipes(plan, [{ id: 'a' } as FuelRecipe])).toEqual([{ recipe: { id: 'a' }, servings: 1 }]);
  expect(plan.cells).toEqual({ '0-lunch': 'gone', '1-lunch': 'gone', '2-lunch': 'a' });
});

test('a starter that was saved is no longer offered', () => {
  const saved = [{ starterId: 'chicken-rice' } as FuelRecipe];
  expect(unsavedStarters(saved).map(({ starterId }) => starterId)).toEqual([
    'beef-taco-bowl',
    'salmon-rice',
    'boiled-eggs',
  ]);
});
