import { type FuelFood, type FuelPhotoItem, foodKindByWords, plainWords, sumOf } from '@brovik/shared';
import { foodOfKind, foodWithKey } from '../foods/foods';
import { searchFoods, searchMenu } from '../foods/search';
import { type Amount, amountIn, changed, eachOf, served, TIMES, withoutFillers } from './amounts';
import { photoItem } from './prepared';

/** What these bring comes to what is there. */
const ADDED = /^(?:with|add|also|plus) /;
const GONE = /^(?:no|not|without|remove|minus|skip|(?:i )?(?:left|(?:didnt|did not) (?:eat|have))) /;

const IT = '(?:its|it is|it was|thats|that is|that was|theyre|they are|they were)';
const IT_IS = new RegExp(`^${IT} (?:actually |really )?(.+)$`);
const IT_IS_NOT = `(?:${IT} not|(?:it|that) (?:isnt|wasnt))`;

/** Other words for the same, as the rules below know it. */
const PLAINER: readonly [said: RegExp, plainer: string][] = [
  [/['’]/g, ''],
  [/½|\b1\/2\b/g, ' half '],
  [/¼|\b1\/4\b/g, ' quarter '],
  [/¾|\b(?:3\/4|three quarters)\b/g, ' most '],
  [/\b(?:an extra|another)\b/g, 'one more'],
  [/\bleft (?:some|a bit|a little)\b/g, 'left half'],
  [/\b(?:swap|switch|replace|change) ([a-z ]+?) (?:for|with|to|by) ([a-z ]+)/g, '$2 instead of $1'],
  [new RegExp(`${IT_IS_NOT} ([a-z ]+?),? (?:but )?${IT} ([a-z ]+)`, 'g'), '$2 instead of $1'],
  [/, ?(?=not |instead )/g, ' '],
  [/ (?=(?:no|without) )/g, ', '],
  [/(?<!iced )\b(coffee|tea) with (?=milk|cream)/g, '$1 with 2 tbsp '],
];

const JOINT = / (?:and|with) (?!a half )/;

/** The words of a name, each in the singular. */
const singulars = (text: string) =>
  plainWords(text)
    .split(' ')
    .map((word) => word.replace(/(?<=to|sh|ch)es$|(?<=[^s])s$/, ''));

function foodCalled(text: string): FuelFood | undefined {
  const kind = foodKindByWords(text);
  // The search takes also the beginnings of words, which are none here.
  return kind ? (searchFoods(singulars(text).join(' ')).foods[0] ?? foodOfKind(kind)) : undefined;
}

const kindOf = ({ name, foodKey }: FuelPhotoItem) => foodWithKey(foodKey)?.kind ?? foodKindByWords(name);

/** Where in the meal a food is that somebody names: "chicken" for the chicken breast. */
function placeOf(items: readonly FuelPhotoItem[], text: string): number {
  const said = singulars(text);
  const named = items.findIndex(({ name }) => {
    const words = singulars(name);
    return said.every((word) => words.includes(word));
  });
  if (named >= 0) return named;
  const kind = foodKindByWords(text);
  return items.findIndex((item) => kind && kind === kindOf(item));
}

type Items = readonly FuelPhotoItem[];

const RESTAURANT = /^restaurant:/;

/** Whether a dish is only made with the food: the beef of a taco. */
const isWithin = (dish: FuelPhotoItem, food: string) =>
  !JOINT.test(dish.name) &&
  singulars(dish.name).at(-1) !== singulars(food).at(-1) &&
  kindOf(dish) !== foodKindByWords(food);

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
  if (!old || !food) return undefined;
  const { x, y, grams = food.servings[0]?.grams ?? 100 } = old;
  return items.with(at, { ...photoItem(food, { grams }), ...(x !== undefined && { x, y }) });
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
  if (!item) return way === 'more' ? undefined : items;
  const now = item.count ?? (item.grams ?? 0) / eachOf(item);
  const left = way === 'more' ? now + count : now - count;
  return left > 0 ? items.with(at, changed(item, { count: left, food })) : items.toSpliced(at, 1);
}

/** "it was brown rice", where white rice stands. */
function named(items: Items, said: string): Items | undefined {
  const [, to = ''] = IT_IS.exec(said) ?? [];
  const kind = singulars(to).at(-1);
  const old = placeOf(items, to) < 0 && items.find(({ name }) => singulars(name).at(-1) === kind);
  return old ? swapped(items, old.name, to) : undefined;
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
  if (item) return items.with(at, changed(item, amount));
  if (items.length > 0 && NO_FOOD_MORE.test(amount.food)) return undefined;
  const food = foodCalled(amount.food);
  return food && [...items, served(food, amount)];
}

/** The meal after one thing that somebody said; nothing when that can't be followed. */
function after(items: Items, said: string): Items | undefined {
  const [, taken, instead] = /^(.+?) (?:not|instead of|rather than) (?:the )?(.+)$/.exec(said) ?? [];
  if (taken && instead) return swapped(items, instead, taken);
  const text = withoutFillers(said);
  const moved = named(items, said) ?? stepped(items, text);
  if (moved) return moved;
  if (GONE.test(text)) {
    const gone = withoutFillers(text.replace(GONE, ''));
    const { times = 1, food } = amountIn(gone);
    // Who left half has eaten the other half.
    if (times < 1) return withAmount(items, { times: 1 - times, food });
    const at = placeOf(items, gone);
    return at < 0 ? undefined : items.toSpliced(at, 1);
  }
  const [, from, to] = /^(.+?) (?:is|was|are|were) (?:actually |really )?(.+)$/.exec(text) ?? [];
  if (from && to) {
    const { food, ...amount } = amountIn(withoutFillers(to));
    const at = placeOf(items, from);
    const item = items[at];
    return item && !food ? items.with(at, changed(item, { ...amount, food })) : swapped(items, from, to);
  }
  return withAmount(items, amountIn(text));
}

const withoutJoints = (text: string) => text.split(JOINT).join(' ');

/** "Eggs with toast" are two foods, and "mac and cheese" is one, unless both are on the plate already. */
function apart(items: Items, part: string): string[] {
  const parts = part.split(/ and (?!a half )| (?=with )/);
  const foodIn = (text: string) => amountIn(withoutFillers(text)).food;
  if (parts.length < 2 || parts.every((each) => placeOf(items, foodIn(each)) >= 0)) return parts;
  const whole = withoutJoints(part);
  const wordsOf = (text: string) => singulars(withoutJoints(text)).sort().join();
  const isOne = searchFoods(foodIn(whole)).foods.some(
    ({ name }) => JOINT.test(name) && wordsOf(name) === wordsOf(foodIn(whole)),
  );
  return isOne ? [whole] : parts;
}

interface Followed {
  items: FuelPhotoItem[];
  /** Whether any of it could be followed. */
  any: boolean;
  /** Whether it begins with a food, not with a change of one. */
  names: boolean;
}

/** Changes a meal by what somebody says of it, such as "no rice, two eggs". */
export function followWords(items: Items, text: string): Followed {
  // "Chips and salsa" on the plate are one food.
  const names = items.map(({ name }) => [name.toLowerCase(), withoutJoints(name.toLowerCase())] as const);
  const parts = [...names, ...PLAINER]
    .reduce((said, [other, plainer]) => said.replaceAll(other, plainer), text.toLowerCase())
    .split(/[,;!?\n]|\.(?!\d)| but /)
    .map((part) => part.replace(/[^a-z0-9.%]+/g, ' ').trim())
    .filter(Boolean)
    .flatMap((part) => apart(items, part));
  let meal = items;
  const followed = parts.filter((part) => {
    const next = after(meal, part);
    // Who names what is there already has changed nothing.
    const isNew =
      next !== undefined && (next.length !== meal.length || next.some((item, at) => item !== meal[at]));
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
  };
}
