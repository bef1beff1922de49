import { type FuelFood, fmt, roundTo } from '@brovik/shared';

import { keptChoice } from './kept-choice';

const GRAMS = { g: 1, oz: 28.3495, lb: 453.592 };

/** How food amounts are shown and typed. They are kept in grams; body weights have a unit of their own. */
export type WeightUnit = keyof typeof GRAMS;
export const WEIGHT_UNITS: readonly WeightUnit[] = ['g', 'oz', 'lb'];

export const toUnit = (grams: number, unit: WeightUnit) => grams / GRAMS[unit];
export const fromUnit = (value: number, unit: WeightUnit) => value * GRAMS[unit];

export const weightNumber = (grams: number, unit: WeightUnit) =>
  unit === 'g' ? fmt(grams) : String(roundTo(toUnit(grams, unit), unit === 'oz' ? 1 : 2));

/** "150 g", "5.3 oz", "0.33 lb" */
export const weightText = (grams: number, unit: WeightUnit) => `${weightNumber(grams, unit)} ${unit}`;

/** Whether a serving's label says no more than its grams: "100 g". */
const isBareWeight = (label: string) => /^[\d.,]+ g$/.test(label);

export const servingLabel = ({ label, grams }: FuelFood['servings'][number], unit: WeightUnit) =>
  isBareWeight(label) ? weightText(grams, unit) : label;

const kept = keptChoice('device', 'brovik.fuelWeightUnit', ['g', 'oz', 'lb']);

export const useWeightUnit = (): WeightUnit => kept.use().value;
export const setWeightUnit = kept.set;
