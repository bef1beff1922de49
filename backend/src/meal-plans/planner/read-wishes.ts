import {
  addDaysIso,
  type DayDate,
  MEAL_DAY_LABEL,
  MEAL_SLOT_IDS,
  type MealDietId,
  type MealGoalId,
  type MealSlot,
  mealDayDate,
  mealWeekday,
  plainText,
} from '@brovik/shared';
import { forbiddenFoods, isDishCalled } from '../kitchen/diets';
import { DISHES } from '../kitchen/dishes';
import { isFoodName } from '../kitchen/vocabulary';
import { isClear, type Wishes } from './wishes';

/** Other words for the same, as the rules below know it. */
const PLAINER: readonly [said: RegExp, plainer: string][] = [
  [/’/g, "'"],
  [/&/g, ' and '],
  [/\bcan ?not\b/g, "can't"],
  [/\b(do|does|did|is|are|would|will) not\b/g, "$1n't"],
  // Why somebody wishes for something is no wish.
  [/\b(?:because|since|so that)\b[^.;!?]*/g, ''],
];

const AWAY =
  /\b(?:not|won't be|isn't|aren't|nobody(?: is|'s)?) (?:at )?home\b|\baway\b|\beat(?:ing)? out\b|\b(?:we're|we are|i'm|i am|go|going) out\b|\bout for\b|\bleftovers\b|\b(?:skip|cancel|no|don't need) (?:the )?(?:breakfast|lunch|dinner|snack|meal|cooking)s?\b/;
const CHEAPER = /\b(?:cheap\w*|budget|expensive|save money|less money|costs?|pric\w*)\b/g;
const QUICKER =
  /\b(?:quick\w*|fast\w*|eas(?:y|ier)|simpl\w*|short\w*|less (?:prep |cooking )?time|less (?:prep|cooking|work)|nothing (?:fancy|special|complicated)|no time|minutes?|busy|in a (?:hurry|rush)|(?:not|don't have|won't have) (?:much |any |the |enough )?time)\b/g;
const EVERYWHERE = /\b(?:(?:every|each)(?! week\b)|daily)\b/;
const VARIED =
  /\b(?:variety|varied|boring|(?:don't |no )?repeat\w*|mix it up|(?:not|no|never|n't (?:want|have|eat|like)|always|(?:sick|tired|bored) of|too much of) (?:have |eat )?(?:always )?the same)\b/g;

/** "Two stir-fries", "salmon twice": as many meals. */
const COUNTS: readonly [RegExp, number][] = [
  [/\b(?:two|2)(?= [a-z])(?! (?:minutes|people|persons|of))|\btwice\b/, 2],
  [/\b(?:three|3)(?= [a-z])(?! (?:minutes|people|persons|of))/, 3],
];
/** Who has more of a food or likes it has it more than once; "soup, please" is one soup. */
const OFTEN =
  /\b(?:more|lots?|loves?|likes?|prefer|often|meals|lunches|dinners|breakfasts|snacks|instead|rather)\b/;

/** How a wish is limited in ways that nothing here can follow: what is more than asked is not what was asked. */
const LIMITED =
  /\b(?:keep(?! (?:it|things)\b)|move|only|same|rest of|other (?:days|meals)|hot (?:breakfast|lunch|dinner|meal|food)(?:e?s)?|once|except\w*|apart from|as (?:it|they) (?:is|are)|n't (?:change|touch)|leave (?!out\b)\w+ (?:alone|as)|(?:an?|one|two|three|four) (?:vegan|vegetarian|meatless|meat[- ]free)(?! \w+ on\b))\b|(?:\bnot?|n't)\b.*\bevery (?:day|night|evening|morning|meal|time)\b/;

/** A festive dish, as the vocabulary calls it. */
const SOMETHING_SPECIAL = 'something special';
const SPECIAL =
  /\b(?:something |anything )?(?:(?:really |very |extra )?(?:special|fancy|festive|posh)|treats?|celebrat\w+|birthdays?|anniversary|romantic|date night)\b|\bsomething (?:really |very )?nice\b|\bnice(?= (?:lunch|dinner|meal))/g;

const VEGETABLES = /\b(?:vegetables|veggies)\b/g;

/** Says nothing of how spicy a dish is to be. */
const WEATHER = /\b(?:so |too |very )?(?:hot|cold|warm) (?:outside|out)\b/g;

const DIETS: readonly [RegExp, MealDietId][] = [
  [/\bvegan\b/g, 'vegan'],
  [/\bvegetarian\b|\bmeatless\b|\bmeat[- ]free\b/g, 'vegetarian'],
  [/\bgluten[- ]free\b/g, 'gluten_free'],
  [/\bdairy[- ]free\b/g, 'dairy_free'],
  [/\bketo\b/g, 'keto'],
];
const GOALS: readonly [RegExp, MealGoalId][] = [
  [/\bprotein\b/g, 'high_protein'],
  [/\b(?:low|less|fewer) carbs?\b/g, 'low_carb'],
  [/\b(?:health\w*|light\w*|fiber|vegetables|veggies)\b/g, 'healthy'],
  [/\b(?:less|not so much) meat\b|\bplant[- ]based\b/g, 'plant_forward'],
  [/\b(?:comfort\w*|cozy|hearty)\b/g, 'comfort'],
  [/\b(?:kid|child|family)[- ]?friendly\b|\bfor (?:the |my |our )?(?:kids|children|family)\b/g, 'family'],
];
const KINDS = [...DIETS, ...GOALS].map(([pattern]) => pattern);

const SLOT_WORDS: Record<MealSlot, RegExp> = {
  breakfast: /\bbreakfasts?\b|\bmornings?\b/g,
  lunch: /\blunch(?:es)?\b|\bnoon\b/g,
  dinner: /\bdinners?\b|\bsuppers?\b|\b(?:to|week)?nights?\b|\bevenings?\b/g,
  snack: /\bsnacks?\b/g,
};
const MAIN_MEALS: MealSlot[] = ['lunch', 'dinner'];
const DAY_WORDS: readonly [RegExp, days: readonly number[]][] = [
  ...MEAL_DAY_LABEL.map((label) => label.toLowerCase()).map((name, day): [RegExp, number[]] => [
    new RegExp(`\\b(?:${name}|${name.slice(0, 3)}r?s?)(?:'?s)?\\b(?![- ]dried)`, 'g'),
    [day],
  ]),
  [/\bweekends?\b/g, [5, 6]],
  [/\bweek(?:day|night)s?\b/g, [0, 1, 2, 3, 4]],
];
const TIMES = [...DAY_WORDS.map(([pattern]) => pattern), ...Object.values(SLOT_WORDS)];

/** "swap the rice for potatoes" */
const SWAP = /\b(?:swap(?: out)?|replace|switch|change|trade|turn)\b([^.;!?]*?)\b(?:for|with|to|into|by)\b/g;
const SWAP_BEGUN = /\b(?:swap|replace|switch|change|trade|turn)\b/;
const LESS = /\b(?:less|fewer|not so (?:much|many)|too (?:much|many))\b/g;
const NOT =
  /\b(?:no more|no|nothing(?: with)?|without|not (?:an? )?(?:big )?fans? of|not|never|too(?= (?:hot|spicy))|(?:sick|tired|bored) (?:of|with)|hates?|had|avoid|skip|remove|drop|allergic to|instead of|rather than|than|replace|swap(?: out)?|leave out|[a-z]+n't (?:really |even )?(?:like|love|want|eat|have|put|use|include|add|need|(?:an? )?(?:big )?fans? of))\b/g;
const MORE =
  /\b(?:more|add|wants?|include|likes?|loves?|prefer|some|craving|with|try|make it|give (?:me|us))\b/g;
/** Where what was said before of foods ends. */
const END = /[.;!?]|\b(?:have|but|please|instead)\b/g;

const LEAVE_OUT = '<';
const HAVE_LESS = '~';
const WISH_FOR = '>';
const STOP = '|';
const MARKS = [LEAVE_OUT, HAVE_LESS, WISH_FOR, STOP];

/** Says nothing of what is to be eaten. */
const SMALL_TALK = new Set(
  `a about again all already also always am an and another any anything are as at be better brovik can could day days different
  do dish dishes each eat eating else every everything few first food foods for from get go good great had has hello hi
  how i i'd i'll i'm i've if in into is it it's its just kind last leftover leftovers let let's little lot lots lovely maybe me meal meals
  mine much my need new next nice nicer now of off often ok on one only or other our ours out over per plan really
  rest sorry so someone something soon stuff surprise swap change tastier than thank thanks that that's the
  their them then there these they thing things this those time times to today tomorrow too two twice three under up us
  use very wanna was way we week weeks we'd we'll we're we've were what when which while will
  wish would yes you your during least most instead recipe recipes cook cooking made make put rather keep
  he him his she her son daughter husband wife mom dad mother father parents friend friends kid kids child children family
  should look looks fine visit visits visiting come comes coming`.split(/\s+/),
);
const LONGEST_NAME = 4;

/** Whether any dish is meant by the words. */
function isServed(food: string): boolean {
  const meets = forbiddenFoods({ diets: [], dislikes: [food] });
  return DISHES.some(
    ({ name, foods }) => isDishCalled(name, [food]) || foods.some(({ grocery }) => meets(grocery)),
  );
}

/** Whether the planner can keep it out, or never has it. */
export const isKnownFood = (name: string): boolean => isServed(name) || isFoodName(name);

/** The foods that a text names, after what it says of them. */
function foodsIn(text: string): Pick<Wishes, 'without' | 'less' | 'more' | 'unknown'> & { others: string[] } {
  const found = {
    without: [] as string[],
    less: [] as string[],
    more: [] as string[],
    unknown: [] as string[],
    others: [] as string[],
  };
  const words = text.split(/[\s,]+/).filter(Boolean);
  let said = STOP;
  for (let at = 0; at < words.length; ) {
    const word = words[at] ?? '';
    if (MARKS.includes(word)) said = word;
    if (MARKS.includes(word) || SMALL_TALK.has(word) || /^\W*\d*\W*$|n't$/.test(word)) {
      at += 1;
      continue;
    }
    const names = Array.from({ length: LONGEST_NAME }, (_, less) =>
      words.slice(at, at + LONGEST_NAME - less),
    ).filter((name) => !name.some((part) => MARKS.includes(part)) && !SMALL_TALK.has(name.at(-1) ?? ''));
    const served = names.find((name) => isServed(name.join(' ')));
    const name = served ?? names.find((one) => isFoodName(one.join(' '))) ?? [word];
    const named = name.join(' ').replace(/[^\w' -]/g, '');
    if (said === LEAVE_OUT && (served || isFoodName(named))) found.without.push(named);
    else if (said === HAVE_LESS && (served || isFoodName(named))) found.less.push(named);
    else if (served) found.more.push(named.replaceAll('-', ' '));
    else if (said !== STOP || isFoodName(named)) found.unknown.push(named);
    else found.others.push(named);
    at += name.length;
  }
  return found;
}

const has = (text: string, pattern: RegExp) => text.search(pattern) >= 0;
const replaced = (text: string, patterns: readonly RegExp[], by: string) =>
  patterns.reduce((rest, pattern) => rest.replace(pattern, by), text);
const idsIn = <Id>(text: string, rules: readonly [RegExp, Id][]) =>
  rules.filter(([pattern]) => has(text, pattern)).map(([, id]) => id);

const plain = (text: string) =>
  PLAINER.reduce((said, [other, plainer]) => said.replace(other, plainer), plainText(text));

const NOTHING: Wishes = {
  without: [],
  less: [],
  more: [],
  unknown: [],
  diets: [],
  goals: [],
  cheaper: false,
  quicker: false,
  varied: false,
  everywhere: false,
  eachDay: false,
  often: false,
  slots: [],
  days: [],
  away: false,
};

/** A wish, and its words that say nothing known. */
function read(said: string): Wishes & { others?: string[] } {
  const text = plain(said);
  const foodWords = replaced(text, [...KINDS, CHEAPER, QUICKER, VARIED, WEATHER], ` ${STOP} `);
  if (LIMITED.test(text.replace(VARIED, ''))) return NOTHING;
  const marked = replaced(
    foodWords.replace(SPECIAL, ` ${WISH_FOR} ${SOMETHING_SPECIAL.replace(' ', '-')} ${STOP} `),
    TIMES,
    ' ',
  )
    .replace(SWAP, ` ${LEAVE_OUT} $1 ${WISH_FOR} `)
    .replace(LESS, ` ${HAVE_LESS} `)
    .replace(NOT, ` ${LEAVE_OUT} `)
    .replace(MORE, ` ${WISH_FOR} `)
    .replace(END, ` ${STOP} `);
  const { more, ...foods } = foodsIn(marked);
  const slots = MEAL_SLOT_IDS.filter((slot) => has(text, SLOT_WORDS[slot]));
  const named = more.filter((food) => food !== SOMETHING_SPECIAL);
  const wishes = {
    ...foods,
    // Steak for an anniversary is steak.
    more: named.length > 0 ? named : more,
    diets: idsIn(text, DIETS),
    goals: idsIn(text, GOALS),
    cheaper: has(text, CHEAPER),
    quicker: has(text, QUICKER),
    varied: has(text, VARIED),
    everywhere: has(text, EVERYWHERE),
    slots: slots.length === 0 && (has(text, SPECIAL) || has(text, VEGETABLES)) ? MAIN_MEALS : slots,
    days: MEAL_DAY_LABEL.flatMap((_, day) =>
      DAY_WORDS.some(([pattern, days]) => days.includes(day) && has(text, pattern)) ? [day] : [],
    ),
    away: has(text, AWAY),
    count: COUNTS.find(([pattern]) => has(text, pattern))?.[1],
    often: more.length === 0 || OFTEN.test(text.replace(/\b(?:i|we)'d (?:like|love|prefer)\b/, '')),
    eachDay: MEAL_DAY_LABEL.filter((_, day) => has(text, DAY_WORDS[day]?.[0] ?? /$^/)).length > 1,
  };
  const isExchange = SWAP_BEGUN.test(text) && !isClear(wishes) && wishes.days.length > 1;
  return isExchange ? NOTHING : wishes;
}

/** Understands one of the wishes that a user writes about the week. */
export function readWish(said: string): Wishes {
  const { others = [], ...wish } = read(said);
  // "Something Norwegian on Friday" asks for more than another dish.
  return isClear(wish) ? wish : { ...wish, unknown: [...wish.unknown, ...others] };
}

const SOON: readonly [said: RegExp, ahead: number, at: string][] = [
  [/\b(?:tonight|this evening)\b/gi, 0, ' night'],
  [/\btoday\b/gi, 0, ''],
  [/\btomorrow\b/gi, 1, ''],
];

/** "Pizza tonight" as it is meant on any later day: "pizza Wednesday night". */
export function withDays(feedback: string, weekStart: DayDate, today = weekStart): string {
  return SOON.reduce((text, [said, ahead, at]) => {
    const date = addDaysIso(today, ahead);
    const day = mealWeekday(date);
    return mealDayDate(weekStart, day) === date ? text.replace(said, `${MEAL_DAY_LABEL[day]}${at}`) : text;
  }, feedback);
}

interface Part {
  text: string;
  wish: Wishes;
  /** Asks for something, beyond the time that it names. */
  asks: boolean;
  /** Only goes on with a list: "and mushrooms". */
  isBare: boolean;
  isTimed: boolean;
  /** "On Friday fish": the time holds for what follows, too. */
  isTimedFirst: boolean;
}

const TIME = new RegExp(`${TIMES.map(({ source }) => source).join('|')}|\\bweek\\b`);
const TIME_FIRST = new RegExp(`^(?:and |but )?(?:(?:on|for|at|this|the|every) )*(?:${TIME.source})`);

function partOf(text: string): Part {
  const said = plain(text);
  const wish = read(text);
  const isUnclear = wish === NOTHING;
  const isTimed = TIME.test(said);
  const hasOthers = wish.others !== undefined && wish.others.length > 0;
  const { diets, goals, cheaper, quicker, varied, away } = wish;
  const hasKind = diets.length + goals.length > 0 || cheaper || quicker || varied || away;
  return {
    text,
    wish,
    // Why somebody wishes for something on a day goes with the wish: "My boss comes on Sunday".
    asks: isUnclear || away || isClear(wish) || wish.unknown.length > 0 || (!isTimed && hasOthers),
    isBare: !isUnclear && !hasKind && ![NOT, LESS, MORE, SWAP, SPECIAL].some((pattern) => has(said, pattern)),
    isTimed,
    isTimedFirst: TIME_FIRST.test(said),
  };
}

const isBan = ({ text, wish }: Part) =>
  /^[^,]*, (?:and )?$/i.test(text) && wish.without.length + wish.less.length > 0;

/** Whether a part begins another wish than the one before it. */
function areApart(before: Part, part: Part): boolean {
  // "Swap the beef and the chicken for tofu"
  if (SWAP_BEGUN.test(replaced(plain(before.text), [SWAP], ''))) return false;
  if (!before.asks || !part.asks) return false;
  if (before.wish === NOTHING || part.wish === NOTHING) return true;
  if (!isClear(before.wish) || !isClear(part.wish)) return true;
  if (before.wish.away || part.wish.away) return true;
  if (before.isTimed && part.isTimed) return true;
  // "No ham, and pizza on Friday" wishes for pizza: a list would have no comma, or more of them.
  if (part.isBare) return part.wish.days.length > 0 && isBan(before) && !/\bor\b/.test(part.text);
  if (before.isTimed) return !before.isTimedFirst;
  return part.isTimed && !/\sand\s$|^\w+, $/.test(before.text);
}

/** "Fish on Monday and pizza on Friday" are two wishes, "no beef on Monday and Tuesday" is one. */
export function wishesApart(feedback: string): string[] {
  const apart: string[] = [];
  for (const text of feedback.split(/(?<=[.,;!?]\s|\s(?:and|but)\s)(?!or\b)/i)) {
    const before = apart.at(-1);
    if (before === undefined || areApart(partOf(before), partOf(text))) apart.push(text);
    else apart[apart.length - 1] = before + text;
  }
  return apart;
}
