/*
 * Turns a saved recipe into the strings that the editor's fields hold, and back. draftOf notes in
 * each row's from what it was made of, and recipeOf uses that to keep what the form doesn't show,
 * such as an aisle or what a step waits for. Both must be given the same recipe, since a step's
 * from is an index into its steps.
 */
import type { FuelCreateRecipeRequest, FuelIngredient, FuelRecipe, FuelRecipeStep } from '@brovik/shared';

import { amountText, guessAisle, guessStep, parseAmount } from '../fuel/recipe-text';
import { typedAmount } from '../fuel/texts';

/** An ingredient as it is written, and the one that it was before. */
export interface IngredientDraft {
  /**
   * Tells rows apart while names are empty or alike; it isn't saved.
   */
  key: number;
  name: string;
  amount: string;
  from?: FuelIngredient;
}

/** A step as it is written, and where it stood in the saved recipe. */
export interface StepDraft {
  key: number;
  text: string;
  minutes: string;
  /**
   * Missing for a step added in the form. 0 is a real place, so compare with undefined.
   */
  from?: number;
}

export type RecipeNumber = 'kcal' | 'proteinG' | 'carbsG' | 'fatG';

export interface RecipeDraft extends Record<RecipeNumber, string> {
  name: string;
  servings: number;
  ingredients: readonly IngredientDraft[];
  steps: readonly StepDraft[];
}

const NEW_SERVINGS = 3;

/**
 * Shared by ingredients and steps and not reset, so no two rows get the same key.
 */
let lastKey = 0;
export const newIngredient = (): IngredientDraft => ({ key: ++lastKey, name: '', amount: '' });
export const newStep = (): StepDraft => ({ key: ++lastKey, text: '', minutes: '' });

const lengthOf = ({ activeMin, passiveMin = 0 }: FuelRecipeStep) => activeMin + passiveMin;

export function draftOf(recipe: FuelRecipe | undefined): RecipeDraft {
  const text = (number: RecipeNumber) => (recipe ? String(recipe[number]) : '');
  return {
    name: recipe?.name ?? '',
    kcal: text('kcal'),
    proteinG: text('proteinG'),
    carbsG: text('carbsG'),
    fatG: text('fatG'),
    servings: recipe?.servings ?? recipe?.servingsTotal ?? NEW_SERVINGS,
    ingredients: (recipe?.ingredients ?? []).map((from) => ({
      ...newIngredient(),
      name: from.name,
      amount: amountText(from),
      from,
    })),
    steps: (recipe?.steps ?? []).map((step, from) => ({
      ...newStep(),
      text: step.text,
      minutes: String(lengthOf(step)),
      from,
    })),
  };
}

function ingredientOf({ name, amount, from }: IngredientDraft): FuelIngredient {
  const written = name.trim();
  return {
    name: written,
    ...parseAmount(amount),
    aisle: from?.name.trim() === written ? from.aisle : guessAisle(written),
    ...(from?.foodKey !== undefined && { foodKey: from.foodKey }),
  };
}

function stepsOf(drafts: readonly StepDraft[], saved: readonly FuelRecipeStep[]): FuelRecipeStep[] {
  // Empty steps go first, so that the places found below are those in the list that is saved.
  const written = drafts.filter(({ text }) => text.trim());
  return written.map(({ text, minutes, from }) => {
    const before = from === undefined ? undefined : saved[from];
    const length = typedAmount(minutes);
    // A step of 2 active and 33 passive minutes is written as 35. Left at 35 with the same text,
    // it keeps that split and its equipment; at 40 it is guessed anew.
    if (before?.text !== text.trim() || lengthOf(before) !== length) return guessStep(text.trim(), length);
    // The steps that it waits for may stand elsewhere now, or be gone.
    const needs = before.needs
      ?.map((need) => written.findIndex((step) => step.from === need))
      .filter((place) => place >= 0);
    return { ...before, ...(needs && { needs }) };
  });
}

/** The recipe as it is written; `saved` is what it was before. */
export const recipeOf = (draft: RecipeDraft, saved: FuelRecipe | undefined): FuelCreateRecipeRequest => ({
  name: draft.name.trim(),
  kcal: typedAmount(draft.kcal),
  proteinG: typedAmount(draft.proteinG),
  carbsG: typedAmount(draft.carbsG),
  fatG: typedAmount(draft.fatG),
  servings: draft.servings,
  ingredients: draft.ingredients.filter(({ name }) => name.trim()).map(ingredientOf),
  steps: stepsOf(draft.steps, saved?.steps ?? []),
});
