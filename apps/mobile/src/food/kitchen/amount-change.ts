import {
  cookConvert,
  cookUnit,
  cookUnits,
  cookWeight,
  type MealIngredient,
  roundToMultiple,
} from '@brovik/shared';

const MAX_CHOICES = 5;
/** So little off is the same amount. */
const SAME = 0.01;

/** An amount that a step says, and what the user makes of it. */
export interface AmountEdit {
  /** As the step says it. */
  from: number;
  stepUnit: string;
  /** The units to choose from, the step's own first. */
  units: string[];
  unit: string;
  /** In `unit`. */
  value: number;
  /** Until then the value is exactly the step's. */
  isTouched: boolean;
}

type Food = Pick<MealIngredient, 'amount' | 'unit' | 'grams'>;

/** Each step shows in the label, which has tenths of a kilogram, and counts as a change. */
function stepOf(value: number, unit: string): number {
  if (unit === 'g' || unit === 'ml') return value < 60 ? 5 : value < 500 ? 10 : value < 1000 ? 20 : 100;
  return value < 10 ? 0.25 : 1;
}

const rounded = (value: number, unit: string) => roundToMultiple(value, stepOf(value, unit));

export function startAmount(food: Food, from: number, unit: string, preferred?: string): AmountEdit {
  const stepUnit = cookUnit(unit);
  const weight = cookWeight(food);
  const units = cookUnits(from, stepUnit, weight).slice(0, MAX_CHOICES);
  const chosen = units.find((choice) => choice === cookUnit(preferred ?? '')) ?? units[0] ?? stepUnit;
  const value = cookConvert(from, stepUnit, chosen, weight) ?? from;
  return { from, stepUnit, units, unit: chosen, value, isTouched: false };
}

/** One step less or more; never nothing. */
export function stepAmount(edit: AmountEdit, sign: -1 | 1): AmountEdit {
  const { value, unit } = edit;
  const step = stepOf(value, unit);
  // From ⅓ cup, a whole step less would be nothing, but ¼ lies between.
  const next = rounded(value + sign * step, unit) || Math.floor(value / step) * step;
  return next > 0 && next !== value ? { ...edit, value: next, isTouched: true } : edit;
}

/** Another unit is no other amount. */
export function withUnit(edit: AmountEdit, food: Food, unit: string): AmountEdit {
  return { ...edit, unit, value: cookConvert(edit.value, edit.unit, unit, cookWeight(food)) ?? edit.value };
}

/** What is to be saved, in the step's unit. */
export function changedTo({ from, stepUnit, unit, value, isTouched }: AmountEdit, food: Food): number {
  return isTouched ? (cookConvert(value, unit, stepUnit, cookWeight(food)) ?? value) : from;
}

export const isOther = (amount: number, from: number): boolean => Math.abs(amount - from) > SAME * from;
