import { clamp, type FuelFood, roundTo } from '@brovik/shared';

import { servingLabel, type WeightUnit, weightText } from '../fuel/weight-unit';

const HALF = 0.5;
const MOST_STEPPED = 20;
const MOST_TYPED = 99;

/** The largest factor of a whole meal. */
export const MAX_AMOUNT = 10;

/** A count in halves: "½", "1", "2½"; any other to a hundredth: "0.25". */
export function countText(count: number): string {
  const halves = Math.round(count / HALF);
  if (Math.abs(count / HALF - halves) > 0.01) return String(roundTo(count, 2));
  const whole = Math.floor(halves / 2);
  return halves % 2 ? `${whole || ''}½` : String(whole);
}

/** The next half step from a count. At the ends it stays, or moves the other way: see `canStep`. */
export function stepFrom(count: number, up: boolean): number {
  const halves = up ? Math.floor(count / HALF + 0.01) + 1 : Math.ceil(count / HALF - 0.01) - 1;
  return clamp(halves * HALF, HALF, MOST_STEPPED);
}

export const canStep = (count: number, up: boolean) =>
  up ? stepFrom(count, up) > count : stepFrom(count, up) < count;

/** The count that somebody types; nothing for what is none. */
export function typedCount(text: string): number | undefined {
  const count = Number(text.replace(',', '.'));
  return Number.isFinite(count) && count > 0 ? Math.min(MOST_TYPED, roundTo(count, 2)) : undefined;
}

type Serving = FuelFood['servings'][number];

/** What a food is counted in: its servings, without the bare 100 g where there are others. */
export const servingChoices = ({ servings }: FuelFood): readonly Serving[] =>
  servings.length > 1 ? servings.filter(({ label }) => label !== '100 g') : servings;

/** "1 cup (240 ml)" as "1 cup" */
export function shortServing(serving: Serving, unit: WeightUnit): string {
  const label = servingLabel(serving, unit);
  return label.replace(/\s*\(\s*[\d.,]+\s*(?:g|ml|oz)\s*\)\s*$/i, '') || label;
}

/** What stands after the count: "× cup · 240 g". */
export function servingLine(
  serving: Serving,
  { count, unit, weightless }: { count: number; unit: WeightUnit; weightless?: boolean },
): string {
  const name = shortServing(serving, unit).replace(/^1 +/, '');
  const weight = weightText(roundTo(count * serving.grams, 1), unit);
  // "1 × 100 g", "2 × oz"
  const isSaid = weightless || weight === name || weight === `${count} ${name}`;
  return `× ${name}${isSaid ? '' : ` · ${weight}`}`;
}
