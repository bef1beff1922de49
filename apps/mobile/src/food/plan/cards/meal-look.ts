import { fmt, type Meal, sumOf } from '@brovik/shared';

const TINTS = [
  ['#FFF6EC', '#FFE3C9'],
  ['#F2FAEF', '#D9F0D3'],
  ['#F6F5FF', '#E2DEFD'],
  ['#FFF2F2', '#FDDADB'],
  ['#F0F7FF', '#D6E8FC'],
] as const;

/** The colours behind a meal's picture: the same on every screen. */
export function mealTint(name: string): readonly [string, string] {
  const sum = sumOf(Array.from(name), (character) => character.charCodeAt(0));
  return TINTS[sum % TINTS.length] ?? TINTS[0];
}

/** "35 min · 612 kcal · 48 g protein" */
export const mealMeta = ({ minutes, perServing }: Pick<Meal, 'minutes' | 'perServing'>): string =>
  `${minutes} min · ${fmt(perServing.kcal)} kcal · ${fmt(perServing.proteinG)} g protein`;
