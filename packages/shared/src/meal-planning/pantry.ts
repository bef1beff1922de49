import { mealAmountLabel } from './amount-labels';
import { PANTRY_LEVELS, type PantryItem, type PantryLevel } from './pantry-records';
import { mealPhotoWords, wordRemover } from './photo-words';

const withoutState = wordRemover([
  'fresh',
  'frozen',
  'canned',
  'dried',
  'dry',
  'uncooked',
  'raw',
  'organic',
  'large',
  'small',
  'medium',
  'plain',
  'unsweetened',
  'chopped',
  'diced',
  'sliced',
  'cut',
  'whole',
  'extra virgin',
  'virgin',
  'low sodium',
  'reduced sodium',
  'no salt added',
  'old fashioned',
]);

/** One key for a food across meals and weeks, however a recipe words it. */
export const pantryKey = (name: string): string => withoutState(mealPhotoWords(name));

/** The level nearest to how full the pack is. */
export function pantryLevel(grams: number, packGrams: number): PantryLevel {
  const fill = grams / Math.max(1, packGrams);
  const distance = (level: { share: number }) => Math.abs(level.share - fill);
  return PANTRY_LEVELS.reduce<(typeof PANTRY_LEVELS)[number]>(
    // The tolerance leaves a tie with the lower level.
    (nearest, level) => (distance(level) < distance(nearest) - 1e-9 ? level : nearest),
    PANTRY_LEVELS[0],
  ).value;
}

export const pantryAmount = (grams: number, unit: string, gPerUnit: number): string =>
  mealAmountLabel(grams / gPerUnit, unit);

/** So much of a week's use may be missing: packs are weighed in whole grams. */
const ROUNDING = 0.01;

/** The whole weeks that the stock lasts at the last week's use. */
export const pantryWeeksLeft = ({ grams, weekGrams }: Pick<PantryItem, 'grams' | 'weekGrams'>) =>
  weekGrams ? Math.floor(grams / weekGrams + ROUNDING) : undefined;

export const pantryStock = (
  items: Readonly<Record<string, Pick<PantryItem, 'grams'>>>,
): Record<string, number> =>
  Object.fromEntries(Object.entries(items).map(([key, item]) => [key, item.grams]));
