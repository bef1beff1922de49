/*
 * Texts and sums for recipes: what a serving holds, which planned recipes have a missing or empty
 * list of ingredients or steps, and the servings of a whole plan.
 */
import { type FuelRecipe, fmt, sumOf } from '@brovik/shared';

import type { PlannedRecipe } from './recipe-week';

/** "540 kcal · 48 g protein" */
export const perServing = ({ kcal, proteinG }: Pick<FuelRecipe, 'kcal' | 'proteinG'>): string =>
  `${fmt(kcal)} kcal · ${Math.round(proteinG)} g protein`;

/** The planned recipes that have none of these yet. */
export const lacking = (planned: readonly PlannedRecipe[], what: 'ingredients' | 'steps'): FuelRecipe[] =>
  planned.map(({ recipe }) => recipe).filter((recipe) => !recipe[what]?.length);

export const totalServings = (planned: readonly PlannedRecipe[]): number =>
  sumOf(planned, ({ servings }) => servings);
