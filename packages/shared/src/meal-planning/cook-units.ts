import { roundTo } from '../numbers';
import { pluralUnit } from './amount-labels';
import { FRACTIONS, fractionText, measurable } from './fractions';
import type { MealIngredient } from './plan-records';

/** Grams or millilitres of one. */
const MEASURES = new Map<string, { of: 'mass' | 'volume'; size: number }>([
  ['g', { of: 'mass', size: 1 }],
  ['kg', { of: 'mass', size: 1000 }],
  ['oz', { of: 'mass', size: 28.3495 }],
  ['lb', { of: 'mass', size: 453.592 }],
  ['ml', { of: 'volume', size: 1 }],
  ['l', { of: 'volume', size: 1000 }],
  ['tsp', { of: 'volume', size: 4.92892 }],
  ['tbsp', { of: 'volume', size: 14.7868 }],
  ['cup', { of: 'volume', size: 236.588 }],
]);

const ALIASES = {
  g: 'gram grams',
  kg: 'kilogram kilograms kilo kilos',
  oz: 'ounce ounces',
  lb: 'pound pounds lbs',
  ml: 'milliliter milliliters millilitre millilitres',
  l: 'liter liters litre litres',
  tsp: 'teaspoon teaspoons tsps',
  tbsp: 'tablespoon tablespoons tbsps tbs',
  cup: 'cups',
};

const COUNT_UNITS =
  'can jar scoop clove head bunch bag pack package slice piece box bottle carton block stalk sprig pinch dash'.split(
    ' ',
  );

/** Every word that means a unit of the kitchen. */
export const UNIT_WORDS: ReadonlyMap<string, string> = new Map([
  ...[...MEASURES.keys()].map((unit) => [unit, unit] as const),
  ...Object.entries(ALIASES).flatMap(([unit, words]) =>
    words.split(' ').map((word) => [word, unit] as const),
  ),
  ...COUNT_UNITS.flatMap((unit) => [unit, `${unit}s`, pluralUnit(unit)].map((word) => [word, unit] as const)),
]);

const COUNTED = new Set([...COUNT_UNITS, 'cup']);

/** One spelling for each unit of a recipe; a word that is none ("large") stays. */
export function cookUnit(text: string): string {
  const word = text.trim().toLowerCase().replace(/\.$/, '');
  return UNIT_WORDS.get(word) ?? word;
}

export const isMeasured = (unit: string): boolean => MEASURES.has(cookUnit(unit));

const MIXED = /^(?:(\d+)\s+)?(\d+)\/(\d+)$/;
const WITH_GLYPH = new RegExp(`^(\\d+(?:\\.\\d+)?)?\\s*([${[...FRACTIONS.keys()].join('')}])$`);

/** Reads "1 1/2", "3/4", "1½" and "1.5"; NaN when it is no number. */
export function cookNumber(text: string): number {
  const written = text.trim();
  const [, whole, over, under] = MIXED.exec(written) ?? [];
  if (under) return Number(whole ?? 0) + Number(over) / Number(under);
  const [, before, glyph] = WITH_GLYPH.exec(written) ?? [];
  if (glyph) return Number(before ?? 0) + (FRACTIONS.get(glyph) ?? 0);
  return Number(written);
}

const THOUSAND = new Map([
  ['g', 'kg'],
  ['ml', 'l'],
]);

/** Whole from 10 up, and a little salt in eighths. */
function rounded(amount: number, unit: string): number {
  if (amount >= 10) return Math.round(amount);
  return measurable(amount, unit === 'tsp' && amount < 0.25 ? 1 / 8 : 1 / 4);
}

/** An amount as the steps of a recipe show it: "1½ cups", "⅛ tsp", "1.3 kg". */
export function cookLabel(amount: number, unit: string): string {
  const name = cookUnit(unit);
  const thousand = THOUSAND.get(name);
  if (thousand && amount >= 1000) return `${roundTo(amount / 1000, 1)} ${thousand}`;
  if (thousand) return `${Math.max(1, Math.round(amount))} ${name}`;
  const shown = rounded(amount, name);
  return `${fractionText(shown)} ${shown > 1 && COUNTED.has(name) ? pluralUnit(name) : name}`.trim();
}

/** What is known of a food's weight, by volume or by the piece. */
export interface CookWeight {
  gPerMl?: number;
  gPer?: { unit: string; g: number };
}

export function cookWeight(food?: Pick<MealIngredient, 'amount' | 'unit' | 'grams'>): CookWeight {
  if (!food?.grams || food.amount <= 0) return {};
  const unit = cookUnit(food.unit);
  const measure = MEASURES.get(unit);
  if (!measure) return { gPer: { unit, g: food.grams / food.amount } };
  return measure.of === 'volume' ? { gPerMl: food.grams / (food.amount * measure.size) } : {};
}

/** The grams of one. */
function unitGrams(unit: string, { gPerMl, gPer }: CookWeight): number | undefined {
  const measure = MEASURES.get(unit);
  if (!measure) return gPer?.unit === unit ? gPer.g : undefined;
  if (measure.of === 'mass') return measure.size;
  return gPerMl && gPerMl * measure.size;
}

/** The amount in another unit, if what is known of the food's weight allows it. */
export function cookConvert(
  amount: number,
  fromUnit: string,
  toUnit: string,
  weight: CookWeight = {},
): number | undefined {
  const [from, to] = [cookUnit(fromUnit), cookUnit(toUnit)];
  if (from === to) return amount;
  const [source, target] = [MEASURES.get(from), MEASURES.get(to)];
  if (source && source.of === target?.of) return (amount * source.size) / target.size;
  const [grams, each] = [unitGrams(from, weight), unitGrams(to, weight)];
  return grams && each && (amount * grams) / each;
}

/** The values for which each unit is handy. */
const HANDY = {
  cup: [0.25, 60],
  tbsp: [0.5, 24],
  tsp: [0.25, 12],
  ml: [5, Number.POSITIVE_INFINITY],
  g: [1, Number.POSITIVE_INFINITY],
  oz: [0.25, 240],
  lb: [0.25, Number.POSITIVE_INFINITY],
} as const;
const VOLUME_FIRST = ['cup', 'tbsp', 'tsp', 'ml', 'g', 'oz', 'lb'] as const;
const MASS_FIRST = ['lb', 'oz', 'g', 'cup', 'tbsp', 'tsp', 'ml'] as const;

/** Labels write a thousand grams as a kilogram, so neither kg nor l is a choice of its own. */
export function choiceUnit(unit: string): string {
  const name = cookUnit(unit);
  if (name === 'kg') return 'g';
  return name === 'l' ? 'ml' : name;
}

/** A pound's quarters are too rough for 5½ oz. */
const isTellable = (amount: number, unit: string) => Math.abs(rounded(amount, unit) - amount) <= 0.1 * amount;

/** The units in which an amount can be shown, its own first. */
export function cookUnits(amount: number, unit: string, weight: CookWeight = {}): string[] {
  const own = choiceUnit(unit);
  const order = MEASURES.get(own)?.of === 'mass' ? MASS_FIRST : VOLUME_FIRST;
  const others = order.filter((other) => {
    const value = cookConvert(amount, unit, other, weight);
    if (other === own || value === undefined || !isTellable(value, other)) return false;
    return HANDY[other][0] <= value && value <= HANDY[other][1];
  });
  return [own, ...others];
}
