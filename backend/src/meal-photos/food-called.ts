import { FOOD_KINDS, type FuelFood, type FuelPhotoItem, foodKindByWords, plainWords } from '@brovik/shared';
import { foodOfKind, foodWithKey } from '../foods/foods';
import { searchFoods } from '../foods/search';

/** Says how a food is made or where it is from, which changes nothing here. */
const DESCRIBING = new Set(
  `a an the some any my our his her own homemade home made fresh freshly leftover frozen organic plain regular normal
  mom dad mother father grandma grandmother grandpa cava big small large little medium huge nice good hot warm cold
  grilled baked roasted roast steamed boiled cooked fried pan seared sauteed sliced chopped diced shredded mashed raw
  scrambled crispy toasted buttered spicy creamy whole lean skinless boneless bowl plate piece slice handful cup glass can bottle scoop bag side of in`.split(
    /\s+/,
  ),
);

/** The words of a name, each in the singular. */
export const singulars = (text: string): string[] =>
  plainWords(text)
    .split(' ')
    .map((word) => word.replace(/(?<=to|sh|ch|ss)es$|(?<=[^s])s$/, ''));

const phrases = new Map(
  FOOD_KINDS.map(({ kind, words }) => [
    kind,
    [...new Set(words.map((word) => singulars(word).join(' ')))].sort((a, b) => b.length - a.length),
  ]),
);

/** What a text says beyond the name of a kind of food: "zebra" of "zebra steak". */
function beyond(text: string, kind: string | undefined): string[] {
  const said = ` ${singulars(text).join(' ')} `;
  const name = phrases.get(kind ?? '')?.find((phrase) => said.includes(` ${phrase} `));
  return (name ? said.replace(` ${name} `, ' ') : said)
    .split(' ')
    .filter((word) => word && !DESCRIBING.has(word));
}

/** The kind of food that a text names, when it says nothing else. */
export function kindCalled(text: string): string | undefined {
  const kind = foodKindByWords(text);
  return beyond(text, kind).length === 0 ? kind : undefined;
}

/** Whether a food of the kind is called so too: parmesan is a cheese. */
export function isAlsoCalled(kind: string | undefined, text: string): boolean {
  const name = singulars(text).join(' ');
  return (
    phrases.get(kind ?? '')?.some((phrase) => /^\S+ \S+$/.test(phrase) && phrase.endsWith(` ${name}`)) ===
    true
  );
}

/** Says that there is a meal, not what is in it. */
const ANY_MEAL =
  /^(?:(?:my|our|big|large|medium|small|little) )*(?:bowl|dish|meal|plate|lunch|dinner|leftover)$/;

/** The food that a text names. Nothing for more than a food: "zebra steak" is no steak, and "fish tacos" no beef ones. */
export function foodCalled(text: string): FuelFood | undefined {
  const kind = foodKindByWords(text);
  if (!kind || ANY_MEAL.test(singulars(text).join(' '))) return undefined;
  // The search takes also the beginnings of words, which are none here.
  const { foods, chain } = searchFoods(singulars(text).join(' '));
  const isNamed = (food: FuelFood) => {
    const words = singulars(`${food.name} ${food.brand ?? ''}`);
    return beyond(text, kind).every((word) => words.includes(word));
  };
  if (chain) return foods[0] ?? foodOfKind(kind);
  return foods.find(isNamed) ?? (kindCalled(text) ? foodOfKind(kind) : undefined);
}

/** Tofu lies beside the vegetables, and is eaten in the place of meat. */
export function aisleOf(foodKey: string | undefined) {
  const food = foodWithKey(foodKey);
  return food?.aisle === 'produce' && food.per100g.proteinG > 8 ? 'meat' : food?.aisle;
}

/** Whether it is eaten as it is, such as pancakes and pizza. */
export function isDish({ name, foodKey }: FuelPhotoItem): boolean {
  const kind = foodKindByWords(name);
  const food = foodWithKey(foodKey) ?? (kind ? foodOfKind(kind) : undefined);
  return food?.aisle === 'other';
}
