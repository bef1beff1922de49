import { type PortionLine, portionGrams } from '@brovik/shared';

/** "dry" for what gains weight in the pot, "raw" for what loses it: the amount is that of before. */
export function measuredAs({ cookedG, rawG, how }: PortionLine): 'dry' | 'raw' | undefined {
  if (cookedG === undefined || rawG === undefined || (how !== 'cooked' && how !== 'roasted'))
    return undefined;
  return cookedG > rawG ? 'dry' : 'raw';
}

/** What it weighs in the container. */
export function weighs({ cookedG, rawG }: PortionLine): string | undefined {
  const grams = cookedG ?? rawG;
  return grams === undefined ? undefined : `${portionGrams(grams)} g`;
}

/** What was done to it by then. */
export const cookedHow = ({ cookedG, how }: PortionLine): string | undefined =>
  cookedG === undefined ? undefined : how;
