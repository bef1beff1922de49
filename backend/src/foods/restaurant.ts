/*
 * Turns a chain's text menu into foods and spots a chain's name in what somebody typed. Menus are
 * read once, on import; each query then goes through `chainIn`, which hands back the chain
 * together with the remaining words, so that the caller can search that menu alone.
 */
import { type FuelFood, plainWords } from '@brovik/shared';

/** Its menu: a line for each item with its name, serving and grams, then calories, protein, carbs and fat of one. */
const MENU = `
Beef taco | 1 taco = 102 | 210 11 18 11
Chicken taco | 1 taco = 105 | 190 14 17 7
Bean burrito | 1 burrito = 198 | 380 14 55 11
Beef burrito | 1 burrito = 240 | 510 24 56 21
Chicken burrito bowl | 1 bowl = 420 | 620 42 66 20
Cheese quesadilla | 1 quesadilla = 170 | 470 19 39 26
Chicken quesadilla | 1 quesadilla = 210 | 530 31 40 27
Nachos supreme | 1 tray = 260 | 640 18 67 33
Chips and salsa | 1 bag = 110 | 330 4 42 16
Chips and guacamole | 1 bag = 130 | 420 5 43 26
Black beans and rice | 1 side = 150 | 190 6 34 3
Cinnamon twists | 1 bag = 45 | 180 1 27 7
Lemonade | 1 medium (20 fl oz) = 600 | 220 0 57 0
`;

interface Chain {
  name: string;
  foods: readonly FuelFood[];
}

function readItem(brand: string, line: string): FuelFood {
  const [name = '', serving = '', figures = ''] = line.split(' | ');
  const [label = '', weight = ''] = serving.split(' = ');
  const grams = Number(weight);
  // The menu gives figures for one serving, but foods hold them for 100 g: 210 kcal in a 102 g
  // taco become 210 * 100 / 102, about 205.9.
  const [kcal = 0, proteinG = 0, carbsG = 0, fatG = 0] = figures
    .split(' ')
    .map((figure) => (Number(figure) * 100) / grams);
  return {
    key: `restaurant:${plainWords(`${brand} ${name}`).replaceAll(' ', '-')}`,
    source: 'restaurant',
    name,
    brand,
    per100g: { kcal, proteinG, carbsG, fatG },
    servings: [{ label, grams }],
  };
}

const chainOf = (name: string, menu: string): Chain => ({
  name,
  foods: menu
    .trim()
    .split('\n')
    .map((line) => readItem(name, line)),
});

const CHAINS = [chainOf('Taco Town', MENU)];

/** The chain that a text names, and what else the text says: "taco town burrito". */
export function chainIn(text: string): { chain: Chain; rest: string } | undefined {
  // Joins a possessive s that stands alone to the word before it, so "taco town s" becomes "taco
  // towns", which the optional s below accepts.
  const words = plainWords(text).replace(/ s\b/g, 's');
  for (const chain of CHAINS) {
    const name = plainWords(chain.name);
    // The first space of the name is optional, so "tacotown" counts too, while the outer groups
    // demand whole words.
    const named = new RegExp(`(^| )${name.replace(' ', ' ?')}(s?)( |$)`).exec(words);
    // The match includes the spaces around it, so one goes back in to keep the neighbouring words
    // apart. The rest is empty if only the chain was named.
    if (named) return { chain, rest: words.replace(named[0], ' ').trim() };
  }
  return undefined;
}
