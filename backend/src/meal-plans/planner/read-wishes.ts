import {
  addDaysIso,
  type DayDate,
  MEAL_DAY_LABEL,
  MEAL_SLOT_IDS,
  mealDayDate,
  mealWeekday,
  plainText,
} from '@brovik/shared';
import { isFoodName } from '../kitchen/vocabulary';
import { foodsSaid } from './said-foods';
import {
  AWAY,
  CHEAPER,
  COUNTS,
  DAY_WORDS,
  DAYS_RUNNING,
  DIETS,
  EVERYWHERE,
  EXCHANGE,
  GOALS,
  LESS,
  LIMITED,
  MAIN_MEALS,
  MORE,
  NOT,
  OFTEN,
  OTHER,
  PLAINER,
  QUICKER,
  SLOT_WORDS,
  SOMETHING_SPECIAL,
  SPECIAL,
  SWAP,
  SWAP_BEGUN,
  TIMES,
  TOLD,
  VARIED,
} from './wish-words';
import { isClear, type Wishes } from './wishes';

const has = (text: string, pattern: RegExp) => text.search(pattern) >= 0;
const idsIn = <Id>(text: string, rules: readonly [RegExp, Id][]) =>
  rules.filter(([pattern]) => has(text, pattern)).map(([, id]) => id);

/** "Monday to Thursday" as all four days. */
const withEachDay = (text: string) =>
  text.replace(DAYS_RUNNING, (said, first: string, last: string) => {
    const [from, to] = [first, last].map((name) => DAY_WORDS.findIndex(([day]) => has(name, day)));
    const days = MEAL_DAY_LABEL.slice(from, (to ?? 0) + 1).join(' ');
    return days.toLowerCase() || said;
  });

const plain = (text: string) =>
  withEachDay(PLAINER.reduce((said, [other, plainer]) => said.replace(other, plainer), plainText(text)));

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
  other: false,
};

/** A wish, and its words that say nothing known. */
function read(said: string): Wishes & { others?: string[] } {
  const text = plain(said);
  if (LIMITED.some((limit) => has(text.replace(VARIED, ''), limit))) return NOTHING;
  const foods = foodsSaid(text);
  if (!foods) return NOTHING;
  const { more } = foods;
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
    slots: slots.length === 0 && has(text, SPECIAL) ? MAIN_MEALS : slots,
    days: MEAL_DAY_LABEL.flatMap((_, day) =>
      DAY_WORDS.some(([pattern, days]) => days.includes(day) && has(text, pattern)) ? [day] : [],
    ),
    away: has(text, AWAY),
    other: OTHER.test(text),
    count: COUNTS.find(([pattern]) => has(text, pattern))?.[1],
    often: more.length === 0 || OFTEN.test(text.replace(/\b(?:i|we)'d (?:like|love|prefer)\b/, '')),
    eachDay:
      /\bweek(?:day|night)s\b/.test(text) ||
      MEAL_DAY_LABEL.filter((_, day) => has(text, DAY_WORDS[day]?.[0] ?? /$^/)).length > 1,
  };
  const isExchange =
    EXCHANGE.test(text) && !isClear(wishes) && Math.max(wishes.days.length, slots.length) > 1;
  // "Tuesday tacos Thursday pizza"
  const isRunOn =
    foods.without.length + foods.less.length + more.length > 1 &&
    Math.max(wishes.days.length, slots.length) > 1 &&
    !/,|\b(?:and|or)\b/.test(text);
  if (isExchange || isRunOn) return NOTHING;
  // "No fish until Friday": what isn't understood whole changes nothing.
  const strange = foods.unknown.filter((word) => !isFoodName(word));
  return isClear(wishes) && strange.length > 0 ? { ...NOTHING, unknown: strange } : wishes;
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
  /** Says why, and asks for nothing: "no nuts, my son is allergic". */
  isReason: boolean;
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
  const isBare =
    !isUnclear && !hasKind && ![NOT, LESS, MORE, SWAP, SPECIAL].some((pattern) => has(said, pattern));
  return {
    text,
    wish,
    // Why somebody wishes for something on a day goes with the wish: "My boss comes on Sunday".
    asks: isUnclear || away || isClear(wish) || wish.unknown.length > 0 || (!isTimed && hasOthers),
    isBare,
    isReason: isBare && !isClear(wish) && wish.unknown.length === 0 && TOLD.test(said),
    isTimed,
    isTimedFirst: TIME_FIRST.test(said),
  };
}

const isBan = ({ text, wish }: Part) =>
  /^[^,]*, (?:and )?$/i.test(text) && wish.without.length + wish.less.length > 0;

const TIME_WORDS = new RegExp(
  `${TIME.source}|\\b(?:and|or|but|on|for|at|in|the|this|every|also|both|maybe|please|too|s)\\b`,
  'g',
);

/** Whether a part says more than a time. */
const says = ({ text }: Part) => /[a-z]/.test(plain(text).replace(TIME_WORDS, ''));

/** Whether a part begins another wish than the one before it. */
function areApart(before: Part, part: Part): boolean {
  // "Swap the beef and the chicken for tofu"
  if (SWAP_BEGUN.test(plain(before.text).replace(SWAP, ''))) return false;
  // "Lunches look great but the dinners are boring" is said of the dinners alone.
  const haveBoth = (of: 'days' | 'slots') => [before, part].every(({ wish }) => wish[of].length > 0);
  if ((haveBoth('days') || haveBoth('slots')) && says(before) && says(part)) return true;
  if (!before.asks || !part.asks) return false;
  // "Quicker dinners, I have no time" says why, and "cheaper dinners, and quicker" goes on about the dinners.
  const isForLess = ({ wish }: Part) => wish.cheaper || wish.quicker;
  if (isForLess(before) && isForLess(part) && part.wish.days.length + part.wish.slots.length === 0)
    return false;
  // "Olives? Hell no"
  if (/\?\s$/.test(before.text) && has(plain(part.text), NOT)) return false;
  // "Chicken on Monday, not beef"
  if (isClear(before.wish) && /^not /i.test(part.text) && (!part.isTimed || part.wish === NOTHING))
    return false;
  if (before.wish === NOTHING || part.wish === NOTHING) return true;
  // "Burgers and fries on Friday"
  if (before.isBare && part.isBare && !before.isTimed && /\w and $/i.test(before.text)) return false;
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
  for (const text of feedback.split(/(?<=[.,;!?]\s|(?<!thing)\s(?:and|but)\s)(?!or\b)/i)) {
    const before = apart.at(-1);
    if (before === undefined || areApart(partOf(before), partOf(text))) apart.push(text);
    else apart[apart.length - 1] = before + text;
  }
  const wishes = apart.filter((text) => !partOf(text).isReason);
  return wishes.length > 0 ? wishes : apart;
}
