import {
  addDaysIso,
  type DayDate,
  MEAL_DAY_LABEL,
  MEAL_SLOT_IDS,
  type Meal,
  type MealDietId,
  type MealGoalId,
  type MealSlot,
  mealDayDate,
  mealWeekday,
  plainText,
} from '@brovik/shared';
import { forbiddenFoods, isDishCalled, mentions } from '../kitchen/diets';
import { DISHES } from '../kitchen/dishes';
import { type Grocery, groceryNamed } from '../kitchen/groceries';
import { isFoodName } from '../kitchen/vocabulary';
import type { Candidate } from './candidates';

/** What a sentence asks of a week. */
export interface Wishes {
  /** Foods and dishes to leave out, and to have more of. */
  without: string[];
  more: string[];
  /** What is wished for and no dish has, or no word for a food at all. */
  unknown: string[];
  diets: MealDietId[];
  goals: MealGoalId[];
  cheaper: boolean;
  quicker: boolean;
  varied: boolean;
  /** Wished for in each of the meals, not in some. */
  everywhere: boolean;
  /** Other dishes for these slots or days. */
  slots: MealSlot[];
  days: number[];
  /** Nobody eats then. */
  away: boolean;
}

const AWAY =
  /\b(?:not|won't be|isn't|aren't|nobody(?: is|'s)?) (?:at )?home\b|\baway\b|\beat(?:ing)? out\b|\b(?:we're|we are|i'm|i am|go|going) out\b|\bout for\b|\bleftovers\b|\b(?:skip|cancel|no|don't need) (?:the )?(?:breakfast|lunch|dinner|snack|meal|cooking)s?\b/;
const CHEAPER = /\b(?:cheap\w*|budget|expensive|save money|less money|costs?|pric\w*)\b/g;
const QUICKER =
  /\b(?:quick\w*|fast\w*|eas(?:y|ier)|simpl\w*|short\w*|less (?:prep |cooking )?time|less (?:prep|cooking|work)|nothing (?:fancy|special|complicated)|no time|minutes?|busy|in a (?:hurry|rush)|(?:not|don't have|won't have) (?:much |any |the |enough )?time)\b/g;
const EVERYWHERE = /\b(?:(?:every|each)(?! week\b)|daily)\b/;
const VARIED = /\b(?:variety|varied|boring|repeat\w*|the same|mix it up)\b/g;

/** A festive dish, as the vocabulary calls it. */
const SOMETHING_SPECIAL = 'something special';
const SPECIAL =
  /\b(?:something |anything )?(?:(?:really |very |extra )?(?:special|fancy|festive|posh)|treats?|celebrat\w+|birthdays?|anniversary|romantic|date night)\b|\bsomething (?:really |very )?nice\b/g;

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
  [/\b(?:kids?|children|family)\b/g, 'family'],
];

const SLOT_WORDS: Record<MealSlot, RegExp> = {
  breakfast: /\bbreakfasts?\b|\bmornings?\b/g,
  lunch: /\blunch(?:es)?\b|\bnoon\b/g,
  dinner: /\bdinners?\b|\bsuppers?\b|\b(?:to|week)?nights?\b|\bevenings?\b/g,
  snack: /\bsnacks?\b/g,
};
const MAIN_MEALS: MealSlot[] = ['lunch', 'dinner'];
const DAY_WORDS: readonly [RegExp, days: readonly number[]][] = [
  ...MEAL_DAY_LABEL.map((name, day): [RegExp, number[]] => [
    new RegExp(`\\b${name.toLowerCase()}(?:'?s)?\\b`, 'g'),
    [day],
  ]),
  [/\bweekends?\b/g, [5, 6]],
  [/\bweek(?:day|night)s?\b/g, [0, 1, 2, 3, 4]],
];

/** "swap the rice for potatoes" */
const SWAP = /\b(?:swap(?: out)?|replace|switch|change|trade|turn)\b(.*?)\b(?:for|with|to|into|by)\b/g;
const NOT =
  /\b(?:no more|no|nothing(?: with)?|without|not|too (?:much|many)|too(?= (?:hot|spicy))|(?:sick|tired|bored) (?:of|with)|hates?|had|avoid|skip|less|fewer|remove|drop|allergic to|instead of|replace|swap(?: out)?|leave out|[a-z]+n't (?:really )?(?:like|want|eat|have|a fan of))\b/g;
const MORE =
  /\b(?:more|add|wants?|include|likes?|loves?|prefer|some|craving|with|try|make it|give (?:me|us))\b/g;
/** Where what was said before of foods ends. */
const END = /[.;!?]|\b(?:have|but|please|instead|because|since|so that)\b/g;

const LEAVE_OUT = '<';
const WISH_FOR = '>';
const STOP = '|';
const MARKS = [LEAVE_OUT, WISH_FOR, STOP];

/** Says nothing of what is to be eaten. */
const SMALL_TALK = new Set(
  `a about again all already also always am an and another any anything are as at be better brovik can could day days different
  do dish dishes each eat eating else every everything few first food foods for from get go good great had has hello hi
  how i i'd i'll i'm i've if in into is it it's its just kind last leftover leftovers let let's little lot lots lovely maybe me meal meals
  mine much my need new next nice nicer now of off often ok on one only or other our ours out over per plan really
  rest sorry so someone something soon stuff surprise swap change tastier than thank thanks that that's the
  their them then there these they thing things this those time times to today tomorrow too two twice three under up us
  use very wanna was way we week weeks we'd we'll we're we've were what when which while will
  wish would yes you your during least most instead recipe recipes cook cooking made make put
  he him his she her son daughter husband wife mom dad mother father parents friend friends`.split(/\s+/),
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
function foodsIn(text: string): Pick<Wishes, 'without' | 'more' | 'unknown'> & { others: string[] } {
  const found = {
    without: [] as string[],
    more: [] as string[],
    unknown: [] as string[],
    others: [] as string[],
  };
  const words = text.split(/[\s,]+/).filter(Boolean);
  let said = STOP;
  for (let at = 0; at < words.length; ) {
    const word = words[at] ?? '';
    if (MARKS.includes(word)) said = word;
    if (MARKS.includes(word) || SMALL_TALK.has(word) || /^\W*\d*\W*$/.test(word)) {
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

/** Understands what a user writes about the week. */
export function readWishes(feedback: string): Wishes {
  const text = plainText(feedback).replaceAll('’', "'");
  const kinds = [...DIETS, ...GOALS].map(([pattern]) => pattern);
  const foodWords = replaced(text, [...kinds, CHEAPER, QUICKER, VARIED, WEATHER], ` ${STOP} `);
  const marked = replaced(
    foodWords.replace(SPECIAL, ` ${WISH_FOR} ${SOMETHING_SPECIAL.replace(' ', '-')} ${STOP} `),
    [...DAY_WORDS.map(([pattern]) => pattern), ...Object.values(SLOT_WORDS)],
    ' ',
  )
    .replace(SWAP, ` ${LEAVE_OUT} $1 ${WISH_FOR} `)
    .replace(NOT, ` ${LEAVE_OUT} `)
    .replace(MORE, ` ${WISH_FOR} `)
    .replace(END, ` ${STOP} `);
  const { others, more, ...foods } = foodsIn(marked);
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
  };
  // "Something Norwegian on Friday" asks for more than another dish.
  return isClear(wishes) ? wishes : { ...wishes, unknown: [...wishes.unknown, ...others] };
}

/** Whether a wish is understood, beyond the meals that it is for. */
const isClear = ({ without, more, diets, goals, cheaper, quicker, varied }: Wishes): boolean =>
  [without, more, diets, goals].some(({ length }) => length > 0) || cheaper || quicker || varied;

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

const SWAP_WORD = /\b(?:swap|replace|switch|change|trade|turn)\b/;

/** "Fish on Monday and pizza on Friday" are two wishes, "no beef on Monday and Tuesday" is one. */
export function wishesApart(feedback: string): string[] {
  const isWish = (text: string) => {
    const wishes = readWishes(text);
    const isFood = isClear(wishes) || wishes.unknown.length > 0;
    return isFood && !SWAP_WORD.test(replaced(plainText(text), [SWAP], ''));
  };
  const hasDay = (text: string) => readWishes(text).days.length > 0;
  const hasTime = (text: string) => hasDay(text) || /\bweek\b/.test(plainText(text));
  /** "No ham, and pizza on Friday" wishes for pizza: a list would have no comma, or more of them. */
  const isBan = (text: string) => /^[^,]*, (?:and )?$/i.test(text) && readWishes(text).without.length > 0;
  const areApart = (before: string, part: string) =>
    isWish(before) && isWish(part) && ((hasTime(before) && hasTime(part)) || (isBan(before) && hasDay(part)));
  const apart: string[] = [];
  for (const part of feedback.split(/(?<=[.,;!]\s|\sand\s)(?!or\b)/i)) {
    const before = apart.at(-1);
    if (before === undefined || areApart(before, part)) apart.push(part);
    else apart[apart.length - 1] = before + part;
  }
  return apart;
}

/** "A different dinner": nothing but another dish is asked for. */
export const isOnlyPlace = (wishes: Wishes): boolean =>
  wishes.slots.length + wishes.days.length > 0 && !isClear(wishes) && wishes.unknown.length === 0;

export const isUnderstood = (wishes: Wishes): boolean => isClear(wishes) || isOnlyPlace(wishes);

/** The meals that the wishes speak of; all of them when no day or slot is named. */
export const isMeant = (
  { slots, days }: Wishes,
  place: { slot: MealSlot; days: readonly number[] },
): boolean =>
  (slots.length === 0 || slots.includes(place.slot)) &&
  (days.length === 0 || place.days.some((day) => days.includes(day)));

export const hasWants = ({ more, goals }: Wishes): boolean => more.length + goals.length > 0;

/** Tells which planned meals have something that is to be left out. */
export function rulesOut({ diets, without }: Wishes): (meal: Pick<Meal, 'name' | 'ingredients'>) => boolean {
  const isForbidden = forbiddenFoods({ diets, dislikes: without });
  return ({ name, ingredients }) =>
    isDishCalled(name, without) ||
    ingredients.some((food) => {
      const grocery = groceryNamed(food.name);
      return grocery !== undefined && isForbidden(grocery);
    });
}

/** A stew with chicken broth is no chicken. */
const SEASONING = /broth|sauce|paste|powder/i;

/** "Tacos" are tacos sooner than tostadas, and "potatoes" baked ones sooner than gnocchi. */
export const isCalledSo =
  ({ more }: Wishes) =>
  ({ name }: Pick<Candidate, 'name'>): boolean =>
    mentions(name, more);

/** Tells which dishes have what there is to be more of. */
export function wants({ more, goals }: Wishes): (dish: Pick<Candidate, 'name' | 'goals'>) => boolean {
  const meets = forbiddenFoods({ diets: [], dislikes: more });
  const isLiked = (grocery: Grocery) => meets(grocery) && !SEASONING.test(grocery.name);
  const liked = new Set(
    DISHES.filter(
      ({ name, foods }) => isDishCalled(name, more) || foods.some(({ grocery }) => isLiked(grocery)),
    ).map(({ name }) => name),
  );
  return (dish) =>
    (more.length === 0 || liked.has(dish.name)) && goals.every((goal) => dish.goals.includes(goal));
}
