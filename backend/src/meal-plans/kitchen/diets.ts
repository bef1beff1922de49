import type { MealDietId, MealPrefs, MealSlot } from '@brovik/shared';
import type { Grocery } from './groceries';
import { meaningOf, singular } from './vocabulary';

const MEATS = ['beef', 'pork', 'lamb', 'poultry'];
const SEAFOOD = ['fish', 'shellfish'];

/** What may not be in a food, for each diet. */
const FORBIDDEN: Record<MealDietId, readonly string[]> = {
  none: [],
  vegetarian: [...MEATS, ...SEAFOOD],
  vegan: [...MEATS, ...SEAFOOD, 'dairy', 'egg', 'honey'],
  pescatarian: MEATS,
  keto: [],
  low_fodmap: ['fodmap'],
  gluten_free: ['gluten'],
  dairy_free: ['dairy'],
  nut_allergy: ['nuts'],
  no_shellfish: SEAFOOD,
  no_fish: ['fish'],
  no_pork: ['pork'],
  no_beef: ['beef'],
  no_lamb: ['lamb'],
  no_seed_oils: ['seedoil'],
};

/** The carbohydrates without fiber, in grams, that a keto day allows for one serving. */
export const KETO_CARBS_G: Record<MealSlot, number> = { breakfast: 12, lunch: 15, dinner: 15, snack: 8 };

/** Whether a name ends in the disliked words: "black beans" are beans, but olive oil is no olive. */
const isCalled = (name: string, disliked: string) => ` ${singular(name)}`.endsWith(` ${disliked}`);

export type Taste = (grocery: Grocery) => boolean;

/** Tells which foods must not be in this household's meals. */
export function forbiddenFoods({
  diets,
  dislikes,
  frozen,
}: Pick<MealPrefs, 'diets' | 'dislikes' | 'frozen'>): Taste {
  const traits = new Set(diets.flatMap((diet) => FORBIDDEN[diet]));
  const disliked = dislikes.flatMap((text) => meaningOf(text).foods);
  const isForbidden: Taste = ({ name, aisle, words }) =>
    words.some((word) => traits.has(word)) ||
    disliked.some((text) => isCalled(name, text) || words.some((word) => singular(word) === text)) ||
    (aisle === 'frozen' && frozen?.[words.includes('fruit') ? 'fruit' : 'vegetables'] === 'fresh');
  // The dishes share their foods.
  const known = new Map<Grocery, boolean>();
  return (grocery) => {
    const answer = known.get(grocery) ?? isForbidden(grocery);
    known.set(grocery, answer);
    return answer;
  };
}

/** Whether a text has one of the names in it. */
export const mentions = (text: string, names: readonly string[]): boolean =>
  names.some((name) => ` ${singular(text)} `.includes(` ${singular(name)} `));

/** A dislike may also name a dish: "curry", "soup". */
export const isDishCalled = (dish: string, names: readonly string[]): boolean =>
  names.some((name) => mentions(dish, meaningOf(name).dishes));
