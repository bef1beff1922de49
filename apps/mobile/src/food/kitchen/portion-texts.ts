import { cookLabel, cookNumber, foodNoun, type PortionLine, portionGrams } from '@brovik/shared';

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

/** "2 potatoes", "½ onion", "3 oz rice": the food as it is called after an amount. */
export const foodAfter = (shown: string, name: string): string =>
  `${shown} ${shown.includes(' ') ? name : foodNoun(name, cookNumber(shown))}`;

/** Before an amount that is written much rounder than it is: two onions for five are "about ½" each. */
export function aboutWord(amount: number, unit: string): string {
  const written = cookNumber(cookLabel(amount, unit).split(' ')[0] ?? '');
  return amount < 10 && Math.abs(written - amount) > 0.15 * amount ? 'about ' : '';
}
