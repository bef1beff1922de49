import { type FuelMealLog, type FuelMicros, hasMicros, sumMicros } from '@brovik/shared';

/** A day's vitamins and minerals, and in how many of its meals they are known. */
export function dayMicros(meals: readonly Pick<FuelMealLog, 'items'>[]): {
  amounts: FuelMicros;
  counted: number;
} {
  return {
    amounts: sumMicros(meals.flatMap(({ items = [] }) => items)),
    counted: meals.filter(({ items = [] }) => items.some(hasMicros)).length,
  };
}
