/*
 * Checks the way from a saved recipe to the editor's draft and back, with a starter recipe as the
 * saved one. All tests but the last go through edited, which makes a draft, applies a change and
 * reads it back as a recipe. The last one starts from an empty draft to check how typed text is
 * read.
 */
import {
  FUEL_STARTER_RECIPES,
  type FuelCreateRecipeRequest,
  type FuelRecipe,
  prepTasks,
  schedulePrep,
} from '@brovik/shared';
import { expect, test } from 'vitest';

import { draftOf, newIngredient, newStep, type RecipeDraft, recipeOf } from './recipe-draft';

const starter = FUEL_STARTER_RECIPES.find(({ starterId }) => starterId === 'chicken-rice');
/**
 * recipeOf writes no starterId, so without it chicken is just what an unchanged save has to equal.
 */
const { starterId: _, ...chicken } = starter as NonNullable<typeof starter>;
const saved: FuelRecipe = {
  ...chicken,
  id: 'r1',
  userId: 'u1',
  servingsTotal: 2,
  servingsLeft: 0,
  createdAt: '2026-06-01T10:00:00Z',
};
const edited = (change: (draft: RecipeDraft) => Partial<RecipeDraft>) => {
  const draft = draftOf(saved);
  return recipeOf({ ...draft, ...change(draft) }, saved);
};
const needsOf = ({ steps }: FuelCreateRecipeRequest) => steps.map(({ text, needs }) => [text, needs]);

test('a recipe that was not changed is saved as it was', () => {
  expect(edited(() => ({}))).toEqual(chicken);
});

test('a removed step leaves the others waiting for the right ones', () => {
  // With the first step gone the others move up by one, so Pack's needs go from [1, 2, 3] to [0,
  // 1, 2].
  const recipe = edited(({ steps }) => ({ steps: steps.slice(1) }));
  expect(needsOf(recipe)).toEqual([
    ['Roast the chicken thighs', []],
    ['Cook the rice', []],
    ['Steam the broccoli', []],
    ['Pack', [0, 1, 2]],
  ]);
  // The scheduler reads the same indexes: Pack may start only after the steps it needs.
  const { steps } = schedulePrep(prepTasks([{ id: 'r1', ...recipe }]));
  expect(steps.at(-1)).toMatchObject({ text: 'Pack', start: 35 });
});

test('a step that is written anew is guessed anew, and the others still wait for it', () => {
  // The text stays the same here, so the new length alone causes the guess.
  const recipe = edited(({ steps }) => ({
    steps: steps.map((step) => (step.from === 1 ? { ...step, minutes: '40' } : step)),
  }));
  expect(recipe.steps[1]).toEqual({
    text: 'Roast the chicken thighs',
    activeMin: 2,
    passiveMin: 38,
    equipment: 'oven',
  });
  expect(recipe.steps[4]?.needs).toEqual([1, 2, 3]);
});

test('an ingredient keeps its aisle until it becomes another one', () => {
  const { ingredients } = edited((draft) => ({
    ingredients: draft.ingredients.map((one, place) =>
      place === 0 ? { ...one, name: 'Tofu' } : { ...one, amount: '2 kg' },
    ),
  }));
  expect(ingredients).toEqual([
    { name: 'Tofu', amount: 600, unit: 'g', aisle: 'other' },
    { name: 'White rice, dry', amount: 2, unit: 'kg', aisle: 'pantry' },
    { name: 'Broccoli', amount: 2, unit: 'kg', aisle: 'produce' },
  ]);
});

test('what is typed freely becomes a sound recipe', () => {
  const draft: RecipeDraft = {
    ...draftOf(undefined),
    name: ' Chili ',
    kcal: '-3',
    proteinG: '12 g',
    carbsG: '1,5',
    ingredients: [
      { ...newIngredient(), name: 'Salt', amount: 'a pinch' },
      { ...newIngredient(), name: ' ', amount: '2' },
    ],
    steps: [{ ...newStep(), text: 'Stir' }, newStep()],
  };
  // "a pinch" has no number and becomes the unit, while the nameless ingredient and the empty step
  // are dropped.
  expect(recipeOf(draft, undefined)).toEqual({
    name: 'Chili',
    kcal: 0,
    proteinG: 12,
    carbsG: 1.5,
    fatG: 0,
    servings: 3,
    ingredients: [{ name: 'Salt', unit: 'a pinch', aisle: 'pantry' }],
    steps: [{ text: 'Stir', activeMin: 0, passiveMin: 0, equipment: 'stove' }],
  });
});
