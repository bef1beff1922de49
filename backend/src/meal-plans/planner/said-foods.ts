import { forbiddenFoods, isDishCalled } from '../kitchen/diets';
import { DISHES } from '../kitchen/dishes';
import { isFoodName, namesIn } from '../kitchen/vocabulary';
import {
  ASKS_ON,
  CHEAPER,
  COMPLAINTS,
  END,
  INSTEAD,
  KINDS,
  LESS,
  MORE,
  NOT,
  QUICKER,
  REMARKS,
  SMALL_TALK,
  SOMETHING_SPECIAL,
  SPECIAL,
  SWAP,
  TIMES,
  VARIED,
  WEATHER,
} from './wish-words';
import { type Wishes, wantsEach } from './wishes';

const LEAVE_OUT = '<';
const HAVE_LESS = '~';
const WISH_FOR = '>';
const KIND = '=';
const STOP = '|';
const PAUSE = ',';
const BEFORE_MARK = /\s+(?=[<~>=|,] )/;
/** Begins nothing new: what was said before it holds on. */
const REMARK = '!';

const NAME_LENGTHS = [4, 3, 2, 1];

/** Each sentence is read word by word, and again with every change; what users write may not fill the memory. */
const MOST_KNOWN = 2000;
const knownNames = new Map<string, boolean>();

/** Whether any dish is meant by the words. */
function isServed(food: string): boolean {
  const known = knownNames.get(food);
  if (known !== undefined) return known;
  const meets = forbiddenFoods({ diets: [], dislikes: [food] });
  const answer = DISHES.some(
    ({ name, foods }) => isDishCalled(name, [food]) || foods.some(({ grocery }) => meets(grocery)),
  );
  if (knownNames.size < MOST_KNOWN) knownNames.set(food, answer);
  return answer;
}

/** Whether the planner can keep all of it out, or never has it. */
export const isKnownFood = (text: string): boolean =>
  namesIn(text).every((name) => isServed(name) || isFoodName(name));

const replaced = (text: string, patterns: readonly RegExp[], by: string) =>
  patterns.reduce((rest, pattern) => rest.replace(pattern, by), text);

/** A text with a mark for each word that says something of the foods after it. */
function marked(text: string): string {
  const kinds = replaced(text, [COMPLAINTS, WEATHER], ` ${STOP} `);
  return replaced(
    replaced(kinds, [...KINDS, CHEAPER, QUICKER, VARIED], ` ${KIND} `).replace(
      SPECIAL,
      ` ${WISH_FOR} ${SOMETHING_SPECIAL.replace(' ', '-')} ${STOP} `,
    ),
    TIMES,
    ' then ',
  )
    .replace(SWAP, ` ${LEAVE_OUT} $1 ${PAUSE} ${WISH_FOR} `)
    .replace(INSTEAD, ` ${PAUSE} ${WISH_FOR} `)
    .replace(LESS, ` ${HAVE_LESS} `)
    .replace(NOT, ` ${LEAVE_OUT} `)
    .replace(MORE, ` ${WISH_FOR} `)
    .replace(ASKS_ON, ` ${STOP} `)
    .replace(END, ` ${PAUSE} ${STOP} `)
    .replace(REMARKS, ` ${REMARK} `)
    .replace(/,/g, ` ${PAUSE} `);
}

interface Word {
  text: string;
  /** What is served is in a dish; of other foods only the name is known. */
  is: 'served' | 'food' | 'strange' | 'small talk';
}

const isFood = (word?: Word) => word?.is === 'served' || word?.is === 'food';

/** What the words begin with, and how many of them that is: "green beans" are one food. */
function firstOf(words: readonly string[]): Word & { length: number } {
  const [first = ''] = words;
  if (SMALL_TALK.has(first) || /^\W*\d*\W*$|n't$/.test(first))
    return { text: first, is: 'small talk', length: 1 };
  const names = NAME_LENGTHS.map((length) => words.slice(0, length))
    .filter((name) => !SMALL_TALK.has(name.at(-1) ?? ''))
    .map((name) => name.join(' '))
    .filter((name) => namesIn(name).length === 1);
  const served = names.find(isServed);
  const name = served ?? names.find(isFoodName) ?? first;
  const text = name.replace(/[^\w' -]/g, '');
  const is = served ? 'served' : isFoodName(text) ? 'food' : 'strange';
  return { text, is, length: name.split(' ').length };
}

/** Each mark with the words up to the next one: "no beef, more fish" is "< beef", "," and "> fish". */
function phrasesOf(text: string): { mark: string; words: Word[] }[] {
  return `${STOP} ${marked(text)} ${PAUSE} `.split(BEFORE_MARK).map((phrase) => {
    const [mark = '', ...said] = phrase.split(/\s+/).filter(Boolean);
    const words: Word[] = [];
    for (let at = 0; at < said.length; ) {
      const word = firstOf(said.slice(at));
      words.push(word);
      at += word.length;
    }
    return { mark, words };
  });
}

const isUnwanted = (said: string) => said === LEAVE_OUT || said === HAVE_LESS;

/** Whether a phrase says something else of a food than that it should come or go. */
function isTwisted(mark: string, words: readonly Word[], said: string): boolean {
  const shape = [mark, ...words.map((word) => (isFood(word) ? 'FOOD' : word.text))].join(' ');
  return (
    // "Cheese is fine", "quick dinners are great"
    /(?:FOOD|=).* !/.test(shape) ||
    // "Chicken again?"
    (said === STOP && /(?:FOOD|=).* again\b/.test(shape)) ||
    // "No onions in the salad" forbids no salad, and "no fried chicken" not all chicken.
    (isUnwanted(said) && /FOOD(?:.* (?:in|on)(?: the| my| our)?)? FOOD/.test(shape))
  );
}

const isAnyDish = (foods: string[]) => {
  const hasEach = wantsEach({ more: foods });
  return DISHES.some(({ name }) => hasEach({ name, goals: [] }));
};

type FoodsSaid = Pick<Wishes, 'without' | 'less' | 'more' | 'unknown'> & { others: string[] };

/** Puts a word to those of which the same is said. */
function add({ without, less, more, unknown, others }: FoodsSaid, said: string, word: Word, before?: Word) {
  const { text, is } = word;
  if (is === 'small talk') return;
  if (said === LEAVE_OUT && isFood(word)) without.push(text);
  else if (said === HAVE_LESS && isFood(word)) less.push(text);
  else if (is === 'served') {
    const food = text.replaceAll('-', ' ');
    // "Fish tacos" are no beef ones.
    const kind = isFood(before) && more.at(-1);
    if (kind && !isAnyDish([kind, food])) unknown.push(`${more.pop()} ${food}`);
    else more.push(food);
  } else if (is === 'food' || said !== STOP) unknown.push(text);
  else others.push(text);
}

/** The foods that a text names, by what it says of them. Nothing where it says something else. */
export function foodsSaid(text: string): FoodsSaid | undefined {
  const found: FoodsSaid = { without: [], less: [], more: [], unknown: [], others: [] };
  let said = STOP;
  /** Whether a "no" or "less" still waits for its food. */
  let isOpen = false;
  /** Whether a dish is wished for by its name alone. */
  let isImplied = false;
  for (const { mark, words } of phrasesOf(text)) {
    // "I don't hate fish", "not vegan", "less protein"
    if (isOpen && (mark === LEAVE_OUT || mark === KIND)) return undefined;
    // "Beef no, chicken yes", "pizza for lunch, not dinner"
    if (isOpen && mark === PAUSE && found.more.length > 0) return undefined;
    // "I don't want any more fish" wants none.
    if (mark !== PAUSE && (!isOpen || mark === HAVE_LESS)) said = mark === KIND ? STOP : mark;
    if (isTwisted(mark, words, said)) return undefined;
    for (const [at, word] of words.entries()) add(found, said, word, words[at - 1]);
    isOpen = isUnwanted(said) && mark !== PAUSE && !words.some(isFood);
    isImplied ||= said === STOP && words.some(({ is }) => is === 'served');
  }
  // "The curry sounds awful" is no wish for curry.
  return isImplied && found.others.length > 0 ? undefined : found;
}
