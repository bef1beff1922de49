import { type FuelMicros, fmt, MICROS, roundTo } from '@brovik/shared';

export const microText = (amount: number) => (amount >= 10 ? fmt(amount) : String(roundTo(amount, 1)));

const LOW = 0.5;
const MOST_NAMED = 3;

/** What is furthest below its daily value, by name. */
export const lowMicros = (amounts: FuelMicros): string[] =>
  MICROS.flatMap(({ key, label, dv, limit }) =>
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
