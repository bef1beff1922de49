/*
 * Derives a weekly budget range from people and planned meals, and adds up the costs of meals and
 * plans.
 */
import { clamp, roundToMultiple, sumOf, toCents } from '../numbers';
import type { Meal, MealSlotDays } from './plan-records';
import { mealLoad } from './planned-days';

/** The weekly budgets to offer for a household and its planned meals, in steps of 5 dollars. */
export function budgetRange(
  people: number,
  slots?: MealSlotDays,
): { min: number; max: number; default: number } {
  const others = clamp(people, 1, 8) - 1;
  // Without slots the load is 1; with them it is at least 1/7.
  const load = slots ? Math.max(1, mealLoad(slots)) / 7 : 1;
  // The cap of 1.6 holds only the minimum back when many meals are planned.
  const min = Math.max(5, roundToMultiple((15 + 10 * others) * Math.min(load, 1.6), 5));
  return {
    min,
    max: Math.max(min + 20, roundToMultiple((90 + 45 * others) * load, 5)),
    default: Math.max(min, roundToMultiple((50 + 30 * others) * load, 5)),
  };
}

const totalCost = (items: readonly { costUsd: number }[]) => toCents(sumOf(items, (item) => item.costUsd));

export const mealCost = (meal: Pick<Meal, 'ingredients'>): number => totalCost(meal.ingredients);
/**
 * Adds stored meal costs, so a changed meal needs its new `mealCost` first.
 */
export const planTotal = (meals: readonly Pick<Meal, 'costUsd'>[]): number => totalCost(meals);
