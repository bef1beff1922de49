import {
  type FuelFood,
  type FuelLogMealRequest,
  type FuelPhotoItem,
  type FuelPhotoReadRequest,
  type FuelPhotoReadResponse,
  fmt,
  MAX_MEAL_ITEMS,
  macrosFor,
  nameOfFoods,
  roundTo,
} from '@brovik/shared';

import { fromUnit, type WeightUnit, weightNumber } from '../../fuel/weight-unit';
import {
  atAmount,
  type ItemChange,
  isCounted,
  loggedItem,
  NO_PER_100,
  priorItem,
  recompute,
  roundedMacros,
  stepWeight,
  totals,
} from '../../log/item-amounts';
import { countText, MAX_AMOUNT, stepFrom } from '../../log/servings';

/** What was read from the photo, as it has been corrected since. */
export type ReadMeal = Omit<FuelPhotoReadResponse, 'left'> & {
  /** How many times as large the whole meal was as `items` say. */
  amount: number;
};

/** A food's weight while it is typed, in the user's unit. */
export interface TypedWeight {
  index: number;
  text: string;
}

/** The weight that is typed, in grams; nothing for none. */
function typedGrams(text: string, unit: WeightUnit): number | undefined {
  const value = Number(text);
  return Number.isFinite(value) && value > 0 ? fromUnit(value, unit) : undefined;
}

/** The foods at the meal's amount, and the one that is being weighed at what is typed. */
export function shownItems({ items, amount }: ReadMeal, typed?: TypedWeight, unit: WeightUnit = 'g') {
  const grams = typed && typedGrams(typed.text, unit);
  return items.map((item, index) =>
    grams && index === typed.index ? recompute(item, { grams }) : atAmount(item, amount),
  );
}

/** The meal with its foods as they are shown. */
export const withItems = (meal: ReadMeal, items: FuelPhotoItem[]): ReadMeal => ({
  ...meal,
  items,
  amount: 1,
});

export const changeItem = (meal: ReadMeal, index: number, change: ItemChange): ReadMeal => ({
  ...meal,
  items: meal.items.map((item, at) => (at === index ? recompute(item, change) : item)),
});

/** The meal without one of its foods, nor that one in its name. */
export function withoutItem(meal: ReadMeal, index: number): ReadMeal {
  const items = meal.items.filter((_, at) => at !== index);
  const mayBeNamed = items.length > 0 && meal.items[index]?.name.trim();
  return { ...meal, name: mayBeNamed ? nameOfFoods(items) : meal.name, items };
}

/** Keeps the weight that was typed for a food. */
export function withWeight(meal: ReadMeal, { index, text }: TypedWeight, unit: WeightUnit): ReadMeal {
  const grams = typedGrams(text, unit);
  return grams ? changeItem(meal, index, { grams: grams / meal.amount }) : meal;
}

/** One piece or one step of weight more or less; nothing when there is no less. */
export function stepOf(item: FuelPhotoItem, up: boolean, unit: WeightUnit): ItemChange | undefined {
  if (isCounted(item)) {
    const count = Math.max(1, Math.round(item.count) + (up ? 1 : -1));
    return up || item.count > 1 ? { count } : undefined;
  }
  const { grams = 0 } = item;
  const next = stepWeight(grams, up, unit);
  return up || next < grams - 0.01 ? { grams: next } : undefined;
}

/** So much of a food that was looked up. */
export const lookedUp = ({ name, key, ...food }: FuelFood, grams: number): FuelPhotoItem => ({
  name,
  grams,
  ...macrosFor(food, grams),
  per100g: food.per100g,
  foodKey: key,
});

export const byHand = (name: string): FuelPhotoItem => ({
  name,
  grams: 0,
  ...NO_PER_100,
  per100g: NO_PER_100,
});

/** The meal once a food's editor is closed: one without a name is nothing, or gets one. */
export function afterEditing(meal: ReadMeal, index: number): ReadMeal {
  const item = meal.items[index];
  if (!item || item.name.trim()) return meal;
  return item.grams || item.kcal ? changeItem(meal, index, { name: 'Food' }) : withoutItem(meal, index);
}

/** What the meal is logged with, and shown with before. */
export const totalsOf = (rows: readonly FuelPhotoItem[]) => roundedMacros(totals(rows));

export type Totals = ReturnType<typeof totalsOf>;
/** The numbers at the top, which rescale the whole meal when they are typed. */
export type TopNumber = keyof Totals | 'amount';

export const topText = (number: TopNumber, amount: number, sums: Totals): string => {
  if (number === 'amount') return countText(amount);
  return number === 'kcal' ? fmt(sums.kcal) : String(Math.round(sums[number]));
};

/** The same as a field begins with it. */
export const topToType = (number: TopNumber, amount: number, sums: Totals): string =>
  String(number === 'amount' ? roundTo(amount, 2) : Math.round(sums[number]));

/** The amount that makes a typed number true, from what it was when the typing began. */
export function amountFor(number: TopNumber, text: string, from: { amount: number; sums: Totals }) {
  const value = Number(text);
  if (!Number.isFinite(value) || value <= 0) return undefined;
  if (number === 'amount') return Math.min(MAX_AMOUNT, value);
  const total = from.sums[number];
  return total > 0 ? Math.min(MAX_AMOUNT, (from.amount * value) / total) : undefined;
}

/** The next half step of the amount; nothing where there is none. */
export function stepAmount(amount: number, up: boolean): number | undefined {
  const next = Math.min(MAX_AMOUNT, stepFrom(amount, up));
  return (up ? next > amount : next < amount) ? next : undefined;
}

/** What can be typed into a number: digits, and where decimals are meant one point. */
export const numberText = (text: string, decimal: boolean) =>
  decimal ? text.replace(',', '.').replace(/[^\d.]/g, '') : text.replace(/\D/g, '');

/** A food's weight as a field begins with it. */
export const weightToType = (grams: number, unit: WeightUnit) =>
  weightNumber(grams, unit).replaceAll(',', '');

/** What goes along when the reader is asked to look again. */
export const priorOf = (name: string, items: readonly FuelPhotoItem[]): FuelPhotoReadRequest['prior'] => ({
  name: name.slice(0, 120),
  items: items.slice(0, MAX_MEAL_ITEMS).map(priorItem),
});

/** The meal to log. Its totals hold all foods, the list only as many as the backend takes. */
export const mealToLog = (
  name: string,
  rows: readonly FuelPhotoItem[],
): Omit<FuelLogMealRequest, 'date'> => ({
  source: 'photo',
  name: name.trim() || 'Meal',
  ...totalsOf(rows),
  items: rows.slice(0, MAX_MEAL_ITEMS).map(loggedItem),
});
