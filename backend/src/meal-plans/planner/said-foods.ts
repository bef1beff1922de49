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
/** No mark of its own: what was said before it holds on. */
const REMARK = '!';
const MARKS = [LEAVE_OUT, HAVE_LESS, WISH_FOR, KIND, STOP, PAUSE];

const LONGEST_NAME = 4;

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

/** The foods that a text names, after what it says of them. */
export function foodsSaid(text: string): Pick<Wishes, 'without' | 'less' | 'more' | 'unknown'> & {
  others: string[];
  isTwisted: boolean;
} {
  const found = {
    /** Whether something is said of a food or of a "no" that turns it into something else. */
    isTwisted: false,
    without: [] as string[],
    less: [] as string[],
    more: [] as string[],
    unknown: [] as string[],
    others: [] as string[],
  };
  const words = `${marked(text)} ${PAUSE}`.split(/\s+/).filter(Boolean);
  let said = STOP;
  /** Whether a "no" or "less" still waits for what it is said of. */
  let isOpen = false;
  let isNamed = false;
  let end = 0;
  let isImplied = false;
  for (let at = 0; at < words.length; ) {
    const word = words[at] ?? '';
    // "Cheese is fine", "quick dinners are great", "chicken again?"
    if (isNamed && (word === REMARK || (word === 'again' && said === STOP))) found.isTwisted = true;
    // "Beef no, chicken yes", "pizza for lunch, not dinner"
    if (isOpen && word === PAUSE && found.more.length > 0) found.isTwisted = true;
    if (MARKS.includes(word)) {
      // "I don't hate fish", "not vegan", "less protein"
      if (isOpen && (word === LEAVE_OUT || word === KIND)) found.isTwisted = true;
      // "I don't want any more fish"
      if (word !== PAUSE && (!isOpen || word === HAVE_LESS)) said = word === KIND ? STOP : word;
      isOpen = word !== PAUSE && (said === LEAVE_OUT || said === HAVE_LESS);
      isNamed = word === KIND;
    }
    if (MARKS.includes(word) || SMALL_TALK.has(word) || /^\W*\d*\W*$|n't$/.test(word)) {
      at += 1;
      continue;
    }
    const names = Array.from({ length: LONGEST_NAME }, (_, less) =>
      words.slice(at, at + LONGEST_NAME - less),
    ).filter(
      (name) =>
        !name.some((part) => MARKS.includes(part)) &&
        !SMALL_TALK.has(name.at(-1) ?? '') &&
        namesIn(name.join(' ')).length === 1,
    );
    const served = names.find((name) => isServed(name.join(' ')));
    const name = served ?? names.find((one) => isFoodName(one.join(' '))) ?? [word];
    const named = name.join(' ').replace(/[^\w' -]/g, '');
    if (said === LEAVE_OUT && (served || isFoodName(named))) found.without.push(named);
    else if (said === HAVE_LESS && (served || isFoodName(named))) found.less.push(named);
    else if (served) {
      const food = named.replaceAll('-', ' ');
      // "Fish tacos" are no beef ones.
      const first = at === end && isNamed ? found.more.at(-1) : undefined;
      const hasBoth = first && wantsEach({ more: [first, food] });
      if (hasBoth && !DISHES.some(({ name }) => hasBoth({ name, goals: [] })))
        found.unknown.push(`${found.more.pop()} ${food}`);
      else found.more.push(food);
      isImplied ||= said === STOP;
    } else if (said !== STOP || isFoodName(named)) found.unknown.push(named);
    else found.others.push(named);
    if (served || isFoodName(named)) {
      // "No onions in the salad" forbids no salad, and "no fried chicken" not all chicken.
      const between = words.slice(end, at).join(' ');
      const isLess = said === LEAVE_OUT || said === HAVE_LESS;
      if (isNamed && isLess && /^$|\b(?:in|on)(?: the| my| our)?$/.test(between)) found.isTwisted = true;
      [isOpen, isNamed, end] = [false, true, at + name.length];
    }
    at += name.length;
  }
  // "The curry sounds awful" is no wish for curry.
  if (isImplied && found.others.length > 0) found.isTwisted = true;
  return found;
}
