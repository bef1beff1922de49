import { type FuelMealItem, type FuelMealLog, type FuelSlot, roundTo, scaleMicros } from '@brovik/shared';

import type { MealChange } from '../fuel/fuel-api';
import { typedAmount } from '../fuel/texts';
import { totals } from '../log/item-amounts';

const NUMBERS = ['kcal', 'proteinG', 'carbsG', 'fatG'] as const;
export type MealNumber = (typeof NUMBERS)[number];
type Numbers = Record<MealNumber, string>;

/** A logged meal while it is edited: its foods by their factors, and the numbers as they stand in their fields. */
export type MealEdit = {
  scales: readonly number[];
  /** The factor of the whole meal. */
  amount: number;
  numbers: Numbers;
  /** Where the numbers come from, unless they are the meal's own. */
  from?: 'amount' | 'typing';
};

type Eaten = Pick<FuelMealLog, 'name' | 'items'> & Record<MealNumber, number>;

const texts = (of: Record<MealNumber, number>): Numbers => ({
  kcal: String(roundTo(of.kcal, 1)),
  proteinG: String(roundTo(of.proteinG, 1)),
  carbsG: String(roundTo(of.carbsG, 1)),
  fatG: String(roundTo(of.fatG, 1)),
});

export function startEdit(meal: Eaten, amount = 1): MealEdit {
  const edit = { scales: (meal.items ?? []).map(() => 1), amount: 1, numbers: texts(meal) };
  return amount === 1 ? edit : withAmount(meal, edit, amount);
}

/** "Egg (3)" counts its pieces: half of four are two, half of three are no whole number. */
const scaledName = (name: string, factor: number) =>
  name.replace(/ \((\d+)\)$/, (_, pieces) => {
    const count = roundTo(Number(pieces) * factor, 2);
    return Number.isInteger(count) ? ` (${count})` : '';
  });

function scaledItem(item: FuelMealItem, factor: number): FuelMealItem {
  const { name, grams, kcal, proteinG, carbsG, fatG } = item;
  return {
    ...item,
    name: scaledName(name, factor),
    ...(grams !== undefined && { grams: roundTo(grams * factor, 1) }),
    kcal: Math.round(kcal * factor),
    proteinG: roundTo(proteinG * factor, 1),
    carbsG: roundTo(carbsG * factor, 1),
    fatG: roundTo(fatG * factor, 1),
    ...scaleMicros(item, factor),
  };
}

export const scaledItems = ({ items = [] }: Eaten, { scales, amount }: MealEdit): FuelMealItem[] =>
  items.map((item, index) => scaledItem(item, (scales[index] ?? 1) * amount));

const times = (meal: Eaten, factor: number) => ({
  kcal: meal.kcal * factor,
  proteinG: meal.proteinG * factor,
  carbsG: meal.carbsG * factor,
  fatG: meal.fatG * factor,
});

/** The numbers follow what the meal is made of. */
function recomputed(meal: Eaten, edit: MealEdit): MealEdit {
  const sum = meal.items?.length ? totals(scaledItems(meal, edit)) : times(meal, edit.amount);
  return { ...edit, numbers: texts(sum), from: 'amount' };
}

export const withAmount = (meal: Eaten, edit: MealEdit, amount: number) =>
  recomputed(meal, { ...edit, amount });

/** Sets one food; the factor of the whole meal goes into the others. */
export const withServings = (meal: Eaten, edit: MealEdit, index: number, servings: number) =>
  recomputed(meal, {
    ...edit,
    scales: edit.scales.map((scale, at) => (at === index ? servings : scale * edit.amount)),
    amount: 1,
  });

export const withNumber = (edit: MealEdit, number: MealNumber, text: string): MealEdit => ({
  ...edit,
  numbers: { ...edit.numbers, [number]: text },
  from: 'typing',
});

/** What of a meal has changed. Typed totals take the place of the list of its foods. */
export function changeOf(meal: Eaten, edit: MealEdit, name: string, slot: FuelSlot): MealChange {
  const named = { name: name.trim(), slot };
  const { kcal, proteinG, carbsG, fatG } = edit.numbers;
  const numbers = {
    kcal: typedAmount(kcal),
    proteinG: typedAmount(proteinG),
    carbsG: typedAmount(carbsG),
    fatG: typedAmount(fatG),
  };
  const hasItems = !!meal.items?.length;
  if (edit.from === 'amount')
    return { ...named, ...numbers, ...(hasItems && { items: scaledItems(meal, edit) }) };
  // Against what the fields began with: a field shows less than the meal may hold.
  const before = texts(meal);
  const isChanged = NUMBERS.some((number) => numbers[number] !== typedAmount(before[number]));
  return isChanged ? { ...named, ...numbers, ...(hasItems && { items: [] }) } : named;
}
