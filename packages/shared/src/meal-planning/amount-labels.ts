import { roundTo } from '../numbers';
import { fractionText, measurable } from './fractions';

const UNIT_ALIAS = new Map([
  ['lbs', 'lb'],
  ['pound', 'lb'],
  ['pounds', 'lb'],
  ['ounce', 'oz'],
  ['ounces', 'oz'],
  ['cups', 'cup'],
  ['tablespoon', 'tbsp'],
  ['tablespoons', 'tbsp'],
  ['teaspoon', 'tsp'],
  ['teaspoons', 'tsp'],
]);

/** Bought as whole things; the empty unit counts pieces. */
const WHOLE_UNITS = new Set(
  ',can,jar,head,bunch,bag,pack,clove,box,bottle,carton,dozen,loaf,block,pc,piece'.split(','),
);
const WORDS = new Set([
  ...WHOLE_UNITS,
  'cup',
  'dash',
  'package',
  'pinch',
  'scoop',
  'slice',
  'sprig',
  'stalk',
]);
const PLURAL = new Map([
  ['box', 'boxes'],
  ['bunch', 'bunches'],
  ['dash', 'dashes'],
  ['dozen', 'dozen'],
  ['loaf', 'loaves'],
  ['pinch', 'pinches'],
]);

export const pluralUnit = (unit: string): string => PLURAL.get(unit) ?? `${unit}s`;

/** Text in lower case, with single blanks. */
export const plainText = (text: string): string => text.trim().toLowerCase().replace(/\s+/g, ' ');

/**
 * One spelling for each unit of a list. Ticked groceries are stored under it, and a further alias would untick
 * them; the many words of recipes are for `cookUnit`.
 */
export function unitAlias(unit: string): string {
  const plain = plainText(unit);
  return UNIT_ALIAS.get(plain) ?? plain;
}

export const mealWholeUnit = (unit: string): boolean => WHOLE_UNITS.has(unitAlias(unit));

function rounded(amount: number, inQuarters: boolean): number {
  if (amount <= 0) return 0;
  if (amount >= 10) return Math.round(amount);
  return inQuarters ? measurable(amount) : Math.max(0.01, roundTo(amount, amount < 1 ? 2 : 1));
}

/** So many spoonfuls are measured in the next larger unit. */
const LARGER = new Map([
  ['tsp', { from: 3, each: 3, unit: 'tbsp' }],
  ['tbsp', { from: 8, each: 16, unit: 'cup' }],
]);

/** Less is no quarter of a cup. */
const LEAST_CUPS = 0.2;

/** An amount as every grocery, shop and pantry list shows it: "1½ cups", "2 cans", "1.2 kg", "12". */
export function mealAmountLabel(amount: number, unit = ''): string {
  const alias = unitAlias(unit);
  const larger = LARGER.get(alias);
  if (larger && amount >= larger.from) return mealAmountLabel(amount / larger.each, larger.unit);
  if (alias === 'cup' && amount > 0 && amount < LEAST_CUPS) return mealAmountLabel(amount * 48, 'tsp');
  if (alias === 'g' || alias === 'ml') {
    const whole = amount > 0 ? Math.max(1, Math.round(amount)) : 0;
    return whole < 1000 ? `${whole} ${alias}` : `${roundTo(whole / 1000, 1)} ${alias === 'g' ? 'kg' : 'l'}`;
  }
  const inQuarters = WHOLE_UNITS.has(alias) || alias === 'cup';
  const shown = rounded(amount, inQuarters);
  const number = inQuarters ? fractionText(shown) : String(shown);
  if (!alias) return number;
  const plural = shown > 1 && WORDS.has(alias);
  return `${number} ${plural ? pluralUnit(alias) : alias}`;
}
