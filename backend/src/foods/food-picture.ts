import { foodKindByWords, type MealPhoto } from '@brovik/shared';

/** What is bought to cook with and is no kind of food by itself. */
const STAPLES: readonly [kind: string, words: RegExp][] = [
  ['spices', /\b((baking|chili|curry|garlic|onion) powder|baking soda|seasoning|spices?|salt|black pepper)$/],
  ['spices', /\b(cumin|paprika|cinnamon|turmeric|nutmeg|cayenne)\b/],
  ['herbs', /\b(cilantro|parsley|basil|oregano|thyme|rosemary|dill|mint|sage|chives|bay lea(f|ves))$/],
  ['flour', /\b(flour|cornstarch|breadcrumbs|gluten)$/],
  ['beans', /\bsoy protein$/],
  ['ground_beef', /^plant-based ground$/],
  ['garlic', /\bgarlic( cloves?)?$/],
  ['ginger', /\bginger$/],
  ['chili_peppers', /\bjalape/],
];

/** What ends like another food, which somebody may not eat: egg muffins have no bread, and deli turkey is no pork. */
const ALIKE: readonly [kind: string, words: RegExp][] = [
  ['omelet', /\begg muffins$/],
  ['tofu', /\btofu .*scramble$/],
  ['turkey', /\b(deli turkey|turkey bacon|turkey cheese roll.?ups|turkey patties .*)$/],
  ['ham', /\bham and pepper rolls$/],
];

const CREDIT = {
  by: 'Microsoft, Fluent Emoji',
  license: 'MIT',
  page: 'https://github.com/microsoft/fluentui-emoji',
};

/** The drawing of a food by its photo words, if its kind is known. */
export function foodPicture(query: string, origin: string): MealPhoto | undefined {
  const kind = [...STAPLES, ...ALIKE].find(([, words]) => words.test(query))?.[0] ?? foodKindByWords(query);
  const url = `${origin}/v2/media/food/${kind}?margin=4`;
  return kind ? { url, thumb: url, ...CREDIT } : undefined;
}
