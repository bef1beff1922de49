/*
 * Sorts a meal into one of a fixed set of kinds by looking for words in its name. The rules are
 * tried from top to bottom, so their order is part of the logic: "Chicken noodle soup" fits three
 * of them and is a soup. A single emoji helps out when no word fits.
 */
import type { Meal } from '@brovik/shared';

/**
 * Matches whole words only, so "rice" isn't found in "licorice". An entry may itself hold several
 * words split by |. The patterns have no i flag and expect a name in lower case.
 */
const words = (...list: string[]) => new RegExp(`\\b(?:${list.join('|')})\\b`);

/** The first that fits holds: what kind of dish it is says more than what is in it. */
const RULES = [
  ['soup', words('soups?', 'stews?', 'chowders?', 'bisque', 'broth', 'minestrone', 'gumbo')],
  ['chili', /\b(?:chill?i|chile)(?:\s*$|\s+con\b)/],
  ['curry', words('curry', 'curries', 'tikka', 'masala', 'korma', 'vindaloo', 'dh?al')],
  ['noodles', words('ramen', 'noodles?', 'pho', 'lo mein', 'pad thai', 'udon', 'soba', 'chow mein')],
  [
    'pasta',
    words(
      'pasta|spaghetti|penne|linguine|fettuccine|lasagna|orzo|gnocchi',
      'rigatoni|ziti|carbonara|bolognese|alfredo|mac',
    ),
  ],
  ['pizza', words('pizzas?', 'flatbreads?')],
  ['burger', words('burgers?', 'sliders?')],
  ['stirfry', words('stir[- ]fry', 'stirfry', 'wok', 'teriyaki')],
  ['bowl', words('bowls?', 'poke', 'quinoa', 'risotto', 'rice')],
  ['tacos', words('tacos?', 'burritos?', 'fajitas?', 'quesadillas?', 'enchiladas?', 'nachos')],
  ['sandwich', words('sandwich(?:es)?', 'wraps?', 'panini', 'subs?', 'pitas?', 'gyros?', 'melts?')],
  ['salad', words('salads?', 'slaw')],
  ['eggs', words('eggs?', 'frittata', 'shakshuka', 'omelet(?:te)?', 'quiche')],
  ['shrimp', words('shrimp', 'prawns?', 'scallops?', 'crab', 'lobster')],
  ['fish', words('salmon|fish|cod|tilapia|tuna|halibut|trout|mahi|snapper|sea bass')],
  ['chicken', words('chicken', 'turkey', 'drumsticks?', 'thighs?', 'wings')],
  ['steak', words('steaks?|beef|pork|lamb|meatballs?|meatloaf|chops?|sausages?|brisket|ribs')],
  ['stirfry', words('tofu', 'tempeh', 'veg', 'veggies?', 'vegetables?')],
] as const;

/**
 * Taken from the rules, so a new kind there widens the type by itself; the plate has no rule, as
 * it is the fallback.
 */
export type MealKind = (typeof RULES)[number][0] | 'plate';

const EMOJI: readonly [MealKind, string][] = [
  ['fish', '🐟🐠🍣'],
  ['chili', '🌶'],
  ['curry', '🍛'],
  ['chicken', '🍗🐔'],
  ['steak', '🥩🍖🥓'],
  ['shrimp', '🍤🦐'],
  ['eggs', '🍳🥚'],
  ['pasta', '🍝'],
  ['noodles', '🍜'],
  ['bowl', '🍚🥣🍙'],
  ['stirfry', '🥘🥦🥬'],
  ['soup', '🍲'],
  ['tacos', '🌮🌯'],
  ['salad', '🥗'],
  ['pizza', '🍕'],
  ['burger', '🍔'],
  ['sandwich', '🥪🥙'],
];
/**
 * Array.from splits by code point, which keeps each emoji whole where splitting by index would cut
 * it in half. "🍗🐔" gives two entries for chicken.
 */
const BY_EMOJI = new Map(EMOJI.flatMap(([kind, emoji]) => Array.from(emoji, (one) => [one, kind] as const)));

/** Which drawing a meal gets: by its name, else by its emoji, else the empty plate. */
export function mealKind({ name, emoji = '' }: Pick<Meal, 'name'> & { emoji?: string }): MealKind {
  const plain = name.toLowerCase();
  const [kind] = RULES.find(([, pattern]) => pattern.test(plain)) ?? [];
  // The same emoji may come with or without the variation selector U+FE0F, and the keys have none.
  // The whole string is looked up, so it must be exactly one emoji.
  return kind ?? BY_EMOJI.get(emoji.replaceAll('\uFE0F', '')) ?? 'plate';
}
