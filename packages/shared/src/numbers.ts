export const clamp = (value: number, min: number, max: number): number => Math.min(max, Math.max(min, value));

/** To so many decimals, halves upwards. */
export function roundTo(value: number, decimals: number): number {
  const scale = 10 ** decimals;
  return Math.round(value * scale) / scale;
}

/** To the nearest multiple of `step`, halves upwards. */
export const roundToMultiple = (value: number, step: number): number => Math.round(value / step) * step;

/** Dollars to whole cents. */
export const toCents = (dollars: number): number => roundTo(dollars, 2);

/** Rounded to a whole number, with commas: "1,250". */
export const fmt = (value: number): string => (Math.round(value) || 0).toLocaleString('en-US');

/** Rounded to one decimal, which is written also when it is none: "15.0". */
export const fmtTenths = (value: number): string => roundTo(value, 1).toFixed(1);

/** The sum of numbers, or of a number of each item. */
export function sumOf(values: readonly number[]): number;
export function sumOf<Item>(items: readonly Item[], value: (item: Item) => number): number;
export function sumOf(items: readonly unknown[], value: (item: never) => number = Number): number {
  return items.reduce<number>((sum, item) => sum + value(item as never), 0);
}

/** The sum of numbers with one decimal, of which floating point makes 5.4999… where it is 5.5. */
export const sumOfTenths = <Item>(items: readonly Item[], value: (item: Item) => number): number =>
  roundTo(sumOf(items, value), 1);
