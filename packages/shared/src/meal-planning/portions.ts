import { roundToMultiple } from '../numbers';
import { cookConvert, cookUnit } from './cook-units';
import type { Meal, MealIngredient } from './plan-records';
import { foodYield, isAddedWhenEaten, type Yield } from './yields';

/** One food of a container. */
export interface PortionLine {
  ingredient: MealIngredient;
  amount: number;
  unit: string;
  /** Absent when the food's weight is not known. */
  rawG?: number;
  /** With `how`, only of a food whose weight changes. */
  cookedG?: number;
  how?: Yield['how'];
}

/** A cooked batch, divided into containers. */
export interface BatchPortions {
  /** How many containers. */
  serves: number;
  lines: PortionLine[];
  /** Some of it was water, which cooks in and has no line. */
  water: boolean;
  /** Cooked, of one container and of all; only when every food's weight is known. */
  eachG?: number;
  batchG?: number;
}

export function mealPortions(meal: Pick<Meal, 'serves' | 'ingredients' | 'steps'>): BatchPortions {
  const serves = Math.max(1, meal.serves);
  const lines: PortionLine[] = [];
  let water = false;
  let eachG = 0;
  for (const ingredient of meal.ingredients) {
    if (isAddedWhenEaten(ingredient, meal.steps)) continue;
    const { factor, how } = foodYield(ingredient, meal.steps);
    if (factor === 0) {
      water = true;
      continue;
    }
    const rawG = ingredient.grams ? ingredient.grams / serves : undefined;
    eachG += rawG === undefined ? Number.NaN : rawG * factor;
    lines.push({
      ingredient,
      amount: ingredient.amount / serves,
      unit: ingredient.unit,
      ...(rawG !== undefined && { rawG }),
      ...(rawG !== undefined && factor !== 1 && { cookedG: rawG * factor }),
      ...(how && { how }),
    });
  }
  return { serves, lines, water, ...(eachG > 0 && { eachG, batchG: eachG * serves }) };
}

/** The next smaller unit of each, and the least amount that it is good for itself. */
const SMALLER = new Map([
  ['cup', { unit: 'tbsp', least: 0.25 }],
  ['tbsp', { unit: 'tsp', least: 0.5 }],
  ['lb', { unit: 'oz', least: 0.25 }],
]);

/** Whether an amount can be measured in quarters without being off by much. */
const isNearQuarter = (amount: number) => Math.abs(amount - roundToMultiple(amount, 0.25)) <= 0.15 * amount;

/** An amount in a smaller unit where that is easier to measure: a third of a cup in tablespoons. */
export function portionAmount(amount: number, unit: string): { amount: number; unit: string } {
  const own = cookUnit(unit);
  const smaller = SMALLER.get(own);
  if (!smaller || (amount >= smaller.least && isNearQuarter(amount))) return { amount, unit: own };
  return portionAmount(cookConvert(amount, own, smaller.unit) ?? amount, smaller.unit);
}

/** Grams as a kitchen scale needs them. */
export const portionGrams = (grams: number): number =>
  grams >= 100 ? roundToMultiple(grams, 5) : Math.max(1, Math.round(grams));
