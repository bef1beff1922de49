import { type FuelMealLog, type FuelMicros, fmt, MICROS, roundTo } from '@brovik/shared';

import { dayMicros } from '../fuel/day-micros';

export const microText = (amount: number) => (amount >= 10 ? fmt(amount) : String(roundTo(amount, 1)));

const LOW = 0.5;
const MOST_NAMED = 3;

/** What is furthest below its daily value, by name, of what each of the foods tells. */
export const lowMicros = (amounts: FuelMicros, foods: readonly FuelMicros[] = []): string[] =>
  MICROS.filter(({ key }) => foods.every((food) => food[key] !== undefined))
    .flatMap(({ key, label, dv, limit }) =>
      dv && !limit ? [{ label, share: (amounts[key] ?? 0) / dv }] : [],
    )
    .filter(({ share }) => share < LOW)
    .sort((a, b) => a.share - b.share)
    .slice(0, MOST_NAMED)
    .map(({ label }) => label);

/** From how many of the day's meals the figures come; nothing when from all. */
export function countedLine(meals: number, counted: number): string | undefined {
  if (meals === 0) return 'Log a meal to see what it brings.';
  if (counted === 0) return 'Nothing to count yet.';
  return counted < meals ? `From ${counted} of ${meals} meals today.` : undefined;
}

/** What a day's meals bring, in a line. What some of them don't tell may be just what is low in the others. */
export function microsLine(meals: readonly Pick<FuelMealLog, 'items'>[]): string {
  const { amounts, counted } = dayMicros(meals);
  if (counted === 0) return meals.length > 0 ? 'Nothing to count yet' : 'Log a meal to see them';
  if (lowMicros(amounts).length === 0) return 'All at half their Daily Value or more';
  if (counted < meals.length) return `Known for ${counted} of ${meals.length} meals`;
  const low = lowMicros(
    amounts,
    meals.flatMap(({ items = [] }) => items),
  );
  return low.length > 0 ? `Low so far: ${low.join(', ')}` : 'Known in part';
}
