import { FOOD_KINDS, type FuelFood, plainWords } from '@brovik/shared';
import { FOODS, foodOfKind } from './foods';
import { PACKAGED } from './packaged';
import { chainIn } from './restaurant';

const MOST = 25;

/** What people log most: where several foods begin with the same letters, these are meant. */
const STAPLES = new Set([
  'Egg',
  'Banana',
  'Apple',
  'Orange',
  'Strawberries',
  'Blueberries',
  'Avocado',
  'Chicken breast, cooked',
  'Salmon, cooked',
  'Ground beef (80% lean), cooked',
  'Sirloin steak, cooked',
  'Canned tuna in water',
  'Shrimp, cooked',
  'Bacon, cooked',
  'White rice, cooked',
  'Pasta, cooked',
  'Oatmeal, cooked',
  'White bread',
  'Baked potato',
  'Sweet potato, baked',
  'Greek yogurt, nonfat',
  'Plain yogurt, whole milk',
  '2% milk',
  'Whole milk',
  'Cheddar cheese',
  'Butter',
  'Olive oil',
  'Peanut butter',
  'Almonds',
  'Broccoli, cooked',
  'Carrots, raw',
  'Tomato',
  'Green salad',
  'Coffee, black',
  'Orange juice',
  'Whey protein powder',
  'Protein shake with milk',
  'Cheese pizza',
  'Hamburger',
  'French fries',
]);

interface Entry<Food extends FuelFood = FuelFood> {
  food: Food;
  name: string;
  /** The words of what it is, without what it comes in or with: tuna in water is no water. */
  itself: readonly string[];
  /** The words of its name and brand, and each single word that its kind is called. */
  words: readonly string[];
  calledToo: readonly string[];
  bonus: number;
}

const kinds = new Map(FOOD_KINDS.map((each) => [each.kind, each]));

function entryOf(food: FuelFood & { kind?: string }): Entry {
  const calledToo = kinds.get(food.kind ?? '')?.words.map(plainWords) ?? [];
  const isUsual = food.kind !== undefined && foodOfKind(food.kind) === food;
  const singleWords = calledToo.filter((phrase) => !phrase.includes(' '));
  const [itself = food.name] = food.name.split(/ (?:in|with) |, /);
  return {
    food,
    name: plainWords(food.name),
    itself: [...plainWords(`${itself} ${food.brand ?? ''}`).split(' '), ...singleWords],
    words: [...plainWords(`${food.name} ${food.brand ?? ''}`).split(' '), ...singleWords],
    calledToo,
    bonus: (STAPLES.has(food.name) ? 25 : 0) + (isUsual ? 5 : 0),
  };
}

let index: Entry[] | undefined;

const inPlural = (word: string) => [`${word}s`, `${word}es`];
/** One and several of the same: "egg" and "eggs". */
const isSame = (a: string, b: string) => a === b || inPlural(a).includes(b) || inPlural(b).includes(a);

/** How likely a food is meant; 0 when the text doesn't name it. */
function meant({ name, words, calledToo, bonus }: Entry, text: string): number {
  const typed = text.split(' ');
  // A word of a longer phrase means something else: a "banana split" is no banana.
  const isCalled = calledToo.some(
    (phrase) => phrase.startsWith(text) && phrase.split(' ').length === typed.length,
  );
  const isNamed = typed.every((part) =>
    words.some((word) => word.startsWith(part) || inPlural(word).includes(part)),
  );
  if (!isCalled && !isNamed) return 0;
  const named = name.split(' ');
  return (
    100 +
    (isSame(name, text) ? 100 : 0) +
    (calledToo.includes(text) ? 60 : 0) +
    (typed.every((part) => named.some((word) => isSame(word, part))) ? 30 : 0) +
    (name.startsWith(text) ? 15 : 0) +
    (calledToo.some((words) => words.startsWith(text)) ? 5 : 0) +
    (typed.every((part) => name.includes(part)) ? 20 : 0) +
    bonus -
    4 * named.length
  );
}

/** Whether the whole words say what the food is: an eggplant is no egg, and a yogurt from whole milk no milk. */
function isItself({ words, itself, calledToo }: Entry, text: string): boolean {
  const typed = text.split(' ');
  const isIn = (list: readonly string[]) => (part: string) => list.some((word) => isSame(word, part));
  return calledToo.includes(text) || (typed.every(isIn(words)) && typed.some(isIn(itself)));
}

function ranked(entries: readonly Entry[], text: string): FuelFood[] {
  const found = entries
    .map((entry) => ({ entry, points: meant(entry, text) }))
    .filter(({ points }) => points > 0)
    .sort((a, b) => b.points - a.points)
    .map(({ entry }) => entry);
  // As long as the first is only begun to be typed, all that begins so may be meant.
  const [first] = found;
  const isWhole = first !== undefined && isItself(first, text);
  return found
    .filter((entry) => !isWhole || isItself(entry, text))
    .slice(0, MOST)
    .map(({ food }) => food);
}

/** How much there is of a food: "a slice of pizza", "100g chicken", "two eggs". */
const AMOUNT =
  /\b(?:\d+ ?(?:g|grams?|oz|ml|lbs?)?|an?|one|two|three|four|half|some|of|(?:cup|mug|bowl|plate|slice|piece|handful|can|bottle|scoop|tablespoon|teaspoon)s?|glass(?:es)?|tbsp|tsp|small|medium|large|big)\b/g;
const AMOUNT_FIRST = new RegExp(`^(?:${AMOUNT.source} ?)+`);

/** The foods that a text means, the likeliest first, and the restaurant chain that it names. */
export function searchFoods(query: string): { foods: FuelFood[]; chain?: string } {
  index ??= [...FOODS, ...PACKAGED].map(entryOf);
  const named = chainIn(query);
  const text = (named ? named.rest : plainWords(query)).replace(/^an? /, '');
  const entries = index;
  const find = (words: string) => (words ? ranked(entries, words) : []);
  // "2 milk" says which, "2 eggs" how many, and two peanut butter cups are no peanut butter.
  const readings = [text, text.replace(AMOUNT_FIRST, ''), plainWords(text.replace(AMOUNT, ' '))];
  const foods = readings.reduce<FuelFood[]>(
    (found, reading) => (found.length > 0 ? found : find(reading)),
    [],
  );
  return { foods, ...(named && { chain: named.chain.name }) };
}

/** What the chain in the text serves: all of it, or what else the text says. */
export function searchMenu(query: string): FuelFood[] {
  const named = chainIn(query);
  if (!named) return [];
  const { chain, rest } = named;
  return rest ? ranked(chain.foods.map(entryOf), rest) : [...chain.foods];
}
