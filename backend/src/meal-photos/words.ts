import { type FuelFood, type FuelPhotoItem, foodKindByWords, sumOf } from '@brovik/shared';
import { foodWithKey } from '../foods/foods';
import { searchFoods, searchMenu } from '../foods/search';
import { type Amount, amountIn, changed, eachOf, served, TIMES, withoutFillers } from './amounts';
import { aisleOf, foodCalled, isAlsoCalled, isDish, kindCalled, singulars } from './food-called';
import { photoItem } from './prepared';

/** What these bring comes to what is there. */
const ADDED = /^(?:with|add|also|plus) /;
const GONE =
  /^(?:no|not|without|remove|delete|take (?:off|out|away)|minus|skip|hold|there (?:isnt|arent|wasnt|werent)|(?:i )?(?:left|(?:didnt|did not) (?:eat|have))|(?:its|theyre|thats|(?:it|that|this) (?:is|was)) not|(?:it|that|this) (?:isnt|wasnt)) (?:any )?/;
/** Says nothing of the meal. */
const POLITE =
  /^(?:(?:hi|hey|hello|yes|ok|actually|oops|sorry|wrong|thanks|thank you|please|(?:can|could) you|i think|i believe) ?)+|(?: (?:please|thanks|thank you|too|as well|though|and|for (?:breakfast|lunch|dinner)|(?:on|in|with) (?:it|this|that|there)))+$|^(?:there (?:is|was|are|were)|it (?:has|had)|made|please|thanks)$/;

const IT = '(?:its|it is|it was|thats|that is|that was|theyre|they are|they were|th[eo]se (?:are|were))';
const IT_IS = new RegExp(`^${IT} (?:actually |really )?(.+)$`);
const IT_IS_NOT = `(?:${IT} not|(?:it|that) (?:isnt|wasnt))`;

/** Other words for the same, as the rules below know it. */
const PLAINER: readonly [said: RegExp, plainer: string][] = [
  [/['’]/g, ''],
  [/\bvegg?ies?\b(?! (?:burger|chip|patt|straw))/g, 'vegetables'],
  [/\b(?:you )?(?:forgot|missed)\b(?! to)/g, 'add'],
  [/\b(?:i )?left an? (?!\w+ of|quarter|half|third|bit|lot|little)([a-z ]+)/g, 'one $1 less'],
  [/\ban? (\w+) and a half\b/g, 'one and a half $1'],
  [/½|\b1\/2\b/g, ' half '],
  [/¼|\b1\/4\b/g, ' quarter '],
  // Two foods, with how much there is of each after it.
  [/(?<=\b(?!about|around|roughly|maybe)[a-z]+ \d+ ?(?:g|oz|ml)) (?=[a-z ]+ \d+ ?(?:g|oz|ml)$)/g, ', '],
  [/\b(?:made|served) with\b/g, 'with'],
  [/\b(?:2x|x2)\b/g, 'double'],
  [/\b(twice|double|half) as (?:much|many)\b/g, '$1'],
  [/ on (?=(?:\w+ )?(?:toast|bread)\b)/g, ' and '],
  [/¾|\b(?:3\/4|three quarters)\b/g, ' most '],
  [/\b(?:an extra|another)\b/g, 'one more'],
  [/\bleft (?:some|a bit|a little)\b/g, 'left half'],
  [/\b(?:swap|switch|replace|change) ([a-z ]+?) (?:for|with|to|by) ([a-z ]+)/g, '$2 instead of $1'],
  [new RegExp(`${IT_IS_NOT} ([a-z ]+?),? (?:but )?${IT} ([a-z ]+)`, 'g'), '$2 instead of $1'],
  [/^not ([a-z ]+), (?:but )?([a-z ]+)$/g, '$2 instead of $1'],
  [/, ?(?=not |instead )/g, ' '],
  [/ (?=(?:no|without|add|remove) )/g, ', '],
  [/(?<!iced )\b(coffee|tea|latte|cappuccino) with (?=(?:\w+ )?(?:milk|cream))/g, '$1 with 2 tbsp '],
];

const JOINT = / (?:and|with) (?!a half\b)/;

const kindOf = ({ name, foodKey }: FuelPhotoItem) => foodWithKey(foodKey)?.kind ?? foodKindByWords(name);

/** Where in the meal a food is that somebody names: "chicken" for the chicken breast. */
function placeOf(items: readonly FuelPhotoItem[], text: string): number {
  const said = singulars(text);
  const named = items.findIndex(({ name }) => {
    const words = singulars(name);
    return said.every((word) => words.includes(word));
  });
  if (named >= 0) return named;
  const kind = kindCalled(text);
  const ofKind = items.findIndex((item) => kind && kind === kindOf(item));
  if (ofKind >= 0) return ofKind;
  const [also, ...others] = items.filter((item) => isAlsoCalled(kindOf(item), text));
  return also && others.length === 0 ? items.indexOf(also) : -1;
}

type Items = readonly FuelPhotoItem[];

/** Whether all of a food is named, not one of the two in "Chicken and rice". */
const isAll = ({ name }: FuelPhotoItem, said: string) =>
  !JOINT.test(name) || singulars(said).length >= singulars(name).length - 1;

const RESTAURANT = /^restaurant:/;

/** Whether a dish is only made with the food: the beef of a taco. */
const isWithin = (dish: FuelPhotoItem, food: string) =>
  !/ (?:and|with) \w+$/.test(dish.name) &&
  singulars(dish.name).at(-1) !== singulars(food).at(-1) &&
  kindOf(dish) !== foodKindByWords(food) &&
  !isAlsoCalled(kindOf(dish), food);

/** The same dish with another food in it: a chicken taco for a beef taco. */
function dishWith({ name, foodKey = '' }: FuelPhotoItem, from: string, to: string): FuelFood | undefined {
  const [dish, old, instead] = [
    RESTAURANT.test(foodKey) ? foodKey.replace(RESTAURANT, '') : name,
    from,
    to,
  ].map((text) => singulars(text).join(' '));
  const wanted = dish?.replace(old ?? '', instead ?? '') ?? '';
  return searchMenu(wanted)[0] ?? searchFoods(wanted).foods[0];
}

/** The meal with one food in the place of another, as much of it as there was. */
function swapped(items: Items, from: string, to: string): Items | undefined {
  const at = placeOf(items, from);
  const old = items[at];
  if (old && isWithin(old, from)) {
    const dish = dishWith(old, from, withoutFillers(to));
    return dish && items.with(at, { ...served(dish, old), x: old.x, y: old.y });
  }
  const food = foodCalled(withoutFillers(to));
  if (!old || !food || !isAll(old, from)) return undefined;
  const { x, y, grams = food.servings[0]?.grams ?? 100 } = old;
  const item = photoItem(food, { grams });
  return item.name === old.name ? items : items.with(at, { ...item, ...(x !== undefined && { x, y }) });
}

/** "one more taco", "two eggs less" */
function stepped(items: Items, text: string): Items | undefined {
  const [, first = '', food = '', way = ''] =
    /^(\w+) (.+) (more|less|fewer)$/.exec(text.replace(/^(\w+) (more|less|fewer) (.+)$/, '$1 $3 $2')) ?? [];
  const { count = 0 } = amountIn(`${first} ${food}`);
  const at = placeOf(items, food);
  const item = items[at];
  if (!count) return undefined;
  // There can't be less of what isn't there.
  if (!item) return way === 'more' ? withAmount(items, { count, food }) : items;
  const now = item.count ?? (item.grams ?? 0) / eachOf(item);
  const left = way === 'more' ? now + count : now - count;
  return left > 0 ? items.with(at, changed(item, { count: left, food })) : items.toSpliced(at, 1);
}

/**
 * What somebody corrects who only names a food: white rice by "brown rice", the one meat there is by "it's turkey".
 * Nothing when several may be meant.
 */
function corrected(items: Items, said: string): FuelPhotoItem | undefined {
  const [, to = said] = IT_IS.exec(said) ?? [];
  const food = foodCalled(to);
  if (!food || placeOf(items, to) >= 0) return undefined;
  const words = singulars(to);
  const aisle = aisleOf(food.key);
  const isSameAisle = ({ foodKey }: FuelPhotoItem) => aisleOf(foodKey) === aisle;
  // Fried chicken is another chicken than the breast, and none than the soup.
  const named = items.filter((item) => {
    const said = singulars(item.name);
    return said.at(-1) === words.at(-1) || (said[0] === words.at(-1) && !isDish(item));
  });
  const isKin = (item: FuelPhotoItem) =>
    to === said
      ? singulars(item.name).some((word) => words.includes(word))
      : aisle === 'meat' || aisle === 'produce';
  const alike = items.filter((item) => isSameAisle(item) && isKin(item));
  return [named, alike].find(({ length }) => length === 1)?.[0];
}

/** The whole meal with so much of everything, or with so much in all. How many there are is said of what is counted. */
function withAmountOfAll(items: Items, { food, times = 1, grams, ml, count }: Amount): Items | undefined {
  if (ml) return undefined;
  if (count) {
    const countable = items.length > 1 ? items.filter((item) => item.count) : items;
    return countable.length === 1
      ? items.map((item) => (item === countable[0] ? changed(item, { count, food }) : item))
      : undefined;
  }
  const share = grams ? grams / sumOf(items, (item) => item.grams ?? 100) : times;
  return items.map((item) => changed(item, { times: share, food }));
}

/** Neither "a big plate" nor what somebody else ate comes to what is there. */
const NO_FOOD_MORE = /\b(?:plate|dish|meal|dinner|lunch|ate|shared|gave|took)\b/;

/** The meal with so much of a food, or of all that is there. */
function withAmount(items: Items, amount: Amount): Items | undefined {
  if (!amount.food) return withAmountOfAll(items, amount);
  const at = placeOf(items, amount.food);
  const item = items[at];
  // How much rice there was says nothing of the chicken in "Chicken and rice".
  if (item && !isAll(item, amount.food)) return undefined;
  if (item) return items.with(at, changed(item, amount));
  if (items.length > 0 && NO_FOOD_MORE.test(amount.food)) return undefined;
  const food = foodCalled(amount.food);
  return food && [...items, served(food, amount)];
}

/** The meal without a food, or without a part of it. */
function without(items: Items, said: string): Items | undefined {
  const gone = withoutFillers(said);
  const { times = 1, food } = amountIn(gone);
  // Who left half has eaten the other half.
  if (times < 1) return withAmount(items, { times: 1 - times, food });
  const at = placeOf(items, gone);
  const item = items[at];
  if (!item || isWithin(item, gone)) return undefined;
  const [first = '', second] = item.name.split(JOINT);
  if (!second || isAll(item, gone)) return items.toSpliced(at, 1);
  // Chicken and rice without the rice is chicken.
  const rest = singulars(first).join() === singulars(gone).join() ? second : first;
  const [left, taken] = [foodCalled(rest), foodCalled(gone)];
  if (!left?.name.toLowerCase().startsWith(rest.toLowerCase()) || !taken) return undefined;
  const grams = Math.max(10, (item.grams ?? 0) - (served(taken, {}).grams ?? 0));
  return items.with(at, { ...served(left, { grams }), x: item.x, y: item.y });
}

/** The meal after one thing that somebody said; nothing when that can't be followed. */
function after(items: Items, said: string): Items | undefined {
  if (GONE.test(said)) return without(items, said.replace(GONE, ''));
  const [, taken, instead] = /^(.+?) (?:not|instead of|rather than) (?:the )?(.+)$/.exec(said) ?? [];
  if (taken && instead) return swapped(items, instead, taken);
  const text = withoutFillers(said);
  if (GONE.test(text)) return without(items, text.replace(GONE, ''));
  const old = corrected(items, said);
  if (old) return swapped(items, old.name, IT_IS.exec(said)?.[1] ?? said);
  const moved = stepped(items, text);
  if (moved) return moved;
  // "It's turkey" adds nothing to what is there, and "it's pancakes" says all of a plate without any dish.
  const [, dish] = IT_IS.exec(said) ?? [];
  if (items.length > 0 && dish && !/\d|\bhalf\b/.test(said) && placeOf(items, text) < 0) {
    const food = foodCalled(withoutFillers(dish));
    if (!food || !isDish(served(food, {}))) return undefined;
    const [old, ...others] = items.filter(isDish);
    if (!old) return [served(food, {})];
    return others.length === 0 ? swapped(items, old.name, dish) : undefined;
  }
  const [, from, to] =
    /^(.+?) (?:is|was|are|were|weigh(?:s|ed)) (?:actually |really )?(.+)$/.exec(text) ?? [];
  if (from && to) {
    const { food, ...amount } = amountIn(withoutFillers(to));
    const at = placeOf(items, from);
    const item = items[at];
    if (item && !food) return items.with(at, changed(item, { ...amount, food }));
    // "Fried in oil" is no oil, and fried potatoes are potatoes still.
    if (/ in /.test(to)) return undefined;
    if (kindCalled(from) && kindCalled(from) === kindCalled(`${to} ${from}`)) return undefined;
    // "The rice is brown"
    return (foodCalled(`${to} ${from}`) && swapped(items, from, `${to} ${from}`)) ?? swapped(items, from, to);
  }
  return withAmount(items, amountIn(text));
}

const withoutJoints = (text: string) => text.split(JOINT).join(' ');

const foodIn = (text: string) => amountIn(withoutFillers(text)).food;

/** "Mac" and "cheese" are one food, unless one of them is on the plate already. */
function isOne(items: Items, parts: readonly string[]): boolean {
  if (parts.some((part) => placeOf(items, foodIn(part)) >= 0)) return false;
  const wordsOf = (text: string) => singulars(withoutJoints(text)).sort().join();
  const food = foodIn(withoutJoints(parts.join(' ')));
  return searchFoods(food).foods.some(({ name }) => JOINT.test(name) && wordsOf(name) === wordsOf(food));
}

/** "Eggs with toast" are two foods, and so are "mac and cheese with peas". */
function apart(items: Items, part: string): string[] {
  const [first = '', ...others] = part.split(/ and (?!a half\b)| (?=(?:with|or) )/);
  // "No rice or broccoli", "no rice and broccoli"
  const isGoneToo = (text: string) => GONE.test(first) && (/^or /.test(text) || placeOf(items, text) >= 0);
  const parts = [first, ...others.map((text) => (isGoneToo(text) ? `no ${text.replace(/^or /, '')}` : text))];
  if (parts.length > 1 && isOne(items, parts)) return [withoutJoints(part)];
  const foods: string[] = [];
  for (const text of parts) {
    const before = foods.at(-1);
    const isSame = before && !/^(?:with|or|no) /.test(text) && isOne(items, [before, text]);
    if (isSame) foods.splice(-1, 1, `${before} ${text}`);
    else foods.push(text);
  }
  return foods;
}

/** "No rice, beans or cheese" says no to all three. */
function withEachNo(items: Items, parts: readonly string[]): readonly string[] {
  const or = parts.findIndex((part) => part.startsWith('or '));
  const no = parts.findLastIndex((part, at) => at < or && GONE.test(part));
  const isList = no >= 0 && parts.slice(no + 1, or).every((part) => placeOf(items, part) >= 0);
  if (!isList) return parts;
  return parts.map((part, at) => (at > no && at <= or ? `no ${part.replace(/^or /, '')}` : part));
}

/** A part as it was written, with its capitals, its apostrophes and the "and" of "mac and cheese". */
function asWritten(part: string, text: string): string {
  const letters = [...part].map((letter) =>
    letter === ' ' ? '[^a-z0-9]+(?:(?:and|with) )?' : `${letter === '.' ? '\\.' : letter}['’]?`,
  );
  return new RegExp(letters.join(''), 'i').exec(text)?.[0] ?? part;
}

export interface Followed {
  items: FuelPhotoItem[];
  /** Whether any of it could be followed. */
  any: boolean;
  /** Whether it begins with a food, not with a change of one. */
  names: boolean;
  /** What could not be followed. */
  unread: string[];
}

/** Changes a meal by what somebody says of it, such as "no rice, two eggs". */
export function followWords(items: Items, text: string): Followed {
  // "Chips and salsa" on the plate are one food.
  const names = items.map(({ name }) => [name.toLowerCase(), withoutJoints(name.toLowerCase())] as const);
  const said = [...names, ...PLAINER]
    .reduce((all, [other, plainer]) => all.replaceAll(other, plainer), text.toLowerCase())
    .split(/[,;!?\n]|\.(?!\d)| but /)
    .map((part) =>
      part
        .replace(/[^a-z0-9.%]+/g, ' ')
        .trim()
        .replace(POLITE, ''),
    )
    .filter(Boolean)
    .flatMap((part) => apart(items, part));
  const parts = withEachNo(items, said);
  let meal = items;
  const unread: string[] = [];
  const followed = parts.filter((part) => {
    // "The chicken was smaller, maybe 100 g" says nothing of the rice.
    const isOfBefore =
      part !== parts[0] &&
      /^(?:(?:about|around|maybe|roughly|more|like) )*\d+ ?(?:g|grams|oz|ml)$/.test(part);
    const next = isOfBefore ? undefined : after(meal, part);
    // Who names what is there already has changed nothing.
    const isNew =
      next !== undefined && (next.length !== meal.length || next.some((item, at) => item !== meal[at]));
    if (!next) unread.push(asWritten(part, text));
    meal = next ?? meal;
    return isNew;
  });
  const [first = ''] = followed;
  const [times = '', article = ''] = first.split(' ');
  // "Half the rice" is a change, "half a pizza" is a meal.
  const isChange = GONE.test(first) || ADDED.test(first) || (times in TIMES && !/^an?$/.test(article));
  return {
    items: [...meal],
    any: followed.length > 0,
    names: first !== '' && first === parts[0] && !isChange,
    unread,
  };
}
