import {
  type FuelFood,
  type FuelMacros,
  type FuelMealItem,
  type FuelPhotoItem,
  roundTo,
  scaleMicros,
} from '@brovik/shared';

import { fromUnit, toUnit, type WeightUnit } from '../fuel/weight-unit';

// The foods of a meal while somebody corrects them. Nothing here changes the item that it is given.

export const NO_PER_100 = { kcal: 0, proteinG: 0, carbsG: 0, fatG: 0 };

/** Whether it comes in pieces: then it weighs what they weigh together. */
export const isCounted = (item: FuelPhotoItem): item is FuelPhotoItem & { count: number; each: number } =>
  item.count !== undefined && item.each !== undefined;

/** So many times what is given, without its other fields. */
export const scaled = (macros: FuelMacros, factor: number): FuelMacros => ({
  kcal: macros.kcal * factor,
  proteinG: macros.proteinG * factor,
  carbsG: macros.carbsG * factor,
  fatG: macros.fatG * factor,
  ...scaleMicros(macros, factor),
});

export function per100Of(item: FuelPhotoItem): FuelMacros | undefined {
  if (item.per100g) return item.per100g;
  return item.grams ? scaled(item, 100 / item.grams) : undefined;
}

export type ItemChange = Partial<Pick<FuelPhotoItem, 'name' | 'count' | 'each' | 'grams'>> & {
  per100g?: Partial<FuelMacros>;
};

/** The item after a change: what it holds follows its weight. */
export function recompute(item: FuelPhotoItem, change: ItemChange): FuelPhotoItem {
  const density = per100Of(item);
  const per100g = change.per100g ? { ...(density ?? NO_PER_100), ...change.per100g } : density;
  const count = change.count ?? item.count;
  let each = change.each ?? item.each;
  let { grams } = item;
  if (change.grams !== undefined) {
    grams = change.grams;
    if (count) each = grams / count;
  } else if ((change.count ?? change.each) !== undefined && count !== undefined && each !== undefined) {
    grams = count * each;
  }
  const changed: FuelPhotoItem = {
    ...item,
    name: change.name ?? item.name,
    ...(count !== undefined && { count }),
    ...(each !== undefined && { each }),
    ...(grams !== undefined && { grams }),
  };
  // Kept with the item, so that one set to 0 g still knows what it is.
  return per100g && grams !== undefined ? { ...changed, per100g, ...scaled(per100g, grams / 100) } : changed;
}

/** The item when the whole meal was so many times as large. */
export function atAmount(item: FuelPhotoItem, factor: number): FuelPhotoItem {
  if (factor === 1) return item;
  if (isCounted(item) && item.count > 0) {
    const count = item.count * factor;
    return recompute(item, Number.isInteger(count) ? { count } : { each: item.each * factor });
  }
  return item.grams ? recompute(item, { grams: item.grams * factor }) : { ...item, ...scaled(item, factor) };
}

const gramStep = (grams: number) => {
  if (grams < 50) return 5;
  if (grams < 150) return 10;
  return grams < 400 ? 25 : 50;
};

/** The next multiple of `step`; one that is as good as reached counts as reached. */
const nextUp = (value: number, step: number, slack: number) => Math.floor(value / step + slack) * step + step;
const nextDown = (value: number, step: number, slack: number) =>
  Math.ceil(value / step - slack) * step - step;

export const stepGrams = (grams: number, up: boolean): number =>
  up ? nextUp(grams, gramStep(grams), 1e-9) : Math.max(5, nextDown(grams, gramStep(grams - 0.5), 1e-9));

/** Small steps up to `from`, large ones from there on. */
const UNIT_STEPS = {
  oz: { from: 8, small: 0.5, large: 1, least: 0.5 },
  lb: { from: 1, small: 0.05, large: 0.1, least: 0.05 },
};

/** The next weight that reads well in the user's unit, in grams. */
export function stepWeight(grams: number, up: boolean, unit: WeightUnit): number {
  if (unit === 'g') return stepGrams(grams, up);
  const { from, small, large, least } = UNIT_STEPS[unit];
  const value = roundTo(toUnit(grams, unit), 4);
  const step = (up ? value : value - 1e-6) < from ? small : large;
  const next = up ? nextUp(value, step, 1e-6) : nextDown(value, step, 1e-6);
  return fromUnit(Math.max(least, roundTo(next, 2)), unit);
}

export const roundedMacros = ({ kcal, proteinG, carbsG, fatG }: FuelFood['per100g']) => ({
  kcal: Math.round(kcal),
  proteinG: roundTo(proteinG, 1),
  carbsG: roundTo(carbsG, 1),
  fatG: roundTo(fatG, 1),
});

export const rounded = (item: FuelPhotoItem): FuelPhotoItem => ({
  ...item,
  ...(item.grams !== undefined && { grams: Math.round(item.grams) }),
  ...roundedMacros(item),
});

export const totals = (items: readonly Pick<FuelPhotoItem, 'kcal' | 'proteinG' | 'carbsG' | 'fatG'>[]) =>
  items.reduce(
    (sum, item) => ({
      kcal: sum.kcal + item.kcal,
      proteinG: sum.proteinG + item.proteinG,
      carbsG: sum.carbsG + item.carbsG,
      fatG: sum.fatG + item.fatG,
    }),
    NO_PER_100,
  );

/** The item as a food of a logged meal. */
export function loggedItem(item: FuelPhotoItem): FuelMealItem {
  const { name, grams, kcal, proteinG, carbsG, fatG, foodKey } = item;
  const pieces = isCounted(item) && item.count >= 1 ? ` (${Math.round(item.count)})` : '';
  return {
    name: `${name}${pieces}`,
    ...(grams !== undefined && { grams }),
    kcal,
    proteinG,
    carbsG,
    fatG,
    ...scaleMicros(item, 1),
    ...(foodKey && { foodKey }),
  };
}

/** The item as the photo's reader gets it back, when it is asked to look again. */
export function priorItem(item: FuelPhotoItem): FuelPhotoItem {
  const { name, grams, foodKey, x, y } = item;
  const per100g = per100Of(item);
  const hasPieces = isCounted(item) && Math.round(item.count) >= 1 && item.each > 0;
  return {
    name,
    ...(grams !== undefined && { grams: Math.round(grams) }),
    ...roundedMacros(item),
    ...(foodKey && { foodKey }),
    ...(x !== undefined && y !== undefined && { x, y }),
    ...(hasPieces && { count: Math.round(item.count), each: Math.max(0.1, roundTo(item.each, 1)) }),
    ...(per100g && { per100g: roundedMacros(per100g) }),
  };
}

/** "12.3", "12" */
export const tenths = (value: number) => String(roundTo(value, 1));

const NO_BREAK = '\u00a0';
/** Lets a text break only where a `SEPARATOR` is. */
export const keepTogether = (text: string) => text.replaceAll(' ', NO_BREAK);
/** Keeps each number with its unit. */
export const keepUnits = (text: string) => text.replace(/(\d) (g|oz|lb)\b/g, `$1${NO_BREAK}$2`);
export const SEPARATOR = `${NO_BREAK}· `;
